import { fetchMonsterCounts } from '../../protocol/messages/bestiary.ts';
import { answer } from '../handlers.ts';

const noCounts = { seen: 0, killed: 0, captured: false };

/** What players have found out about monsters. */
export const bestiary = [
  answer(fetchMonsterCounts, ({ character }, { monster }) => character.bestiaryData[monster] ?? noCounts),
];
