import { flag, u16 } from '../blocks.ts';
import { question } from '../exchange.ts';

/** What the player has found out about one monster. */
export const fetchMonsterCounts = question(72, { monster: u16 }, { captured: flag, seen: u16, killed: u16 });
