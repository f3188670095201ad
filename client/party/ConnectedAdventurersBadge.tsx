import { observer } from 'mobx-react-lite';
import { GRAND_DUNGEON_PLACE } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import { AdventurersGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './ConnectedAdventurersBadge.module.css';
import { showConnectedPlayers } from './connectedPlayers.ts';

const MANY = 200;
/** The first floors are on the screen from the start. */
const LIT = 3;

/** How many are at a floor, or at the Grand Dungeon (8), right now. A tap shows who. */
export const ConnectedAdventurersBadge = observer(({ place }: { place: number }) => {
  const counts = dataStore.read('connPlayers');
  const count = (counts[place] ?? 0) + (place === GRAND_DUNGEON_PLACE ? (counts[place + 1] ?? 0) : 0);
  return (
    <button
      type="button"
      aria-label={`${count} connected adventurers`}
      className={styles.badge}
      data-spot={place < LIT ? 'adventurers' : undefined}
      data-empty={count === 0}
      onClick={() => showConnectedPlayers(place)}
    >
      <OutlinedText>{count > MANY ? `${MANY}+` : count}</OutlinedText>
      <AdventurersGlyph />
    </button>
  );
});
