/*
 * Marks the floors where help against a Dungeon Keeper counts, and explains the reward in a dialog
 * on a tap. The player's level gives the range of floors, and the dkHelp data tells whether
 * today's help there is done. Badge and dialog draw the same Reward, so the tick or the sparkle
 * agrees in both.
 */
import { observer } from 'mobx-react-lite';
import { floorsForLevel } from '../../rules/levels.ts';
import type { FloorIndex } from '../../rules/numbers.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { SHARDS } from '../pictures/currencyIcons.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { AnimatedIcon } from '../views/AnimatedIcon.tsx';
import { sparkle } from '../views/animatedIcons.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { CheckGlyph } from '../views/glyphs.ts';
import styles from './KeeperHelpBadge.module.css';

/** The Shard that help brings, or brought already. `size` is a CSS length. */
const Reward = ({ size, isDone }: { size: string; isDone: boolean }) => (
  <span className={styles.reward} style={{ fontSize: size }}>
    <GameIcon source={SHARDS} width="1em" height="1em" />
    {isDone ? <CheckGlyph className={styles.done} /> : <AnimatedIcon icon={sparkle} width="1.1em" height="1.1em" />}
  </span>
);

const explain = (isDone: boolean, shards: number): void => {
  const header = <Reward size="13.5cqh" isDone={isDone} />;
  // One gives "1 Shard", three give "3 Shards".
  const reward = `${shards} Shard${shards > 1 ? 's' : ''}`;
  showConfirmDialog(
    isDone
      ? {
          header,
          title: 'Help Complete',
          message:
            'You successfully helped a player defeat a Dungeon Keeper of this Floor!\n\nCheck back tomorrow for more rewards.',
        }
      : {
          header,
          title: 'Help Wanted',
          message: `\n\nHelp a player defeat a Dungeon Keeper of this Floor and gain ${reward}!`,
        },
  );
};

/** Whether help on a floor still brings a reward today. Floors far below the player's bring none. */
export const KeeperHelpBadge = observer(({ floor }: { floor: FloorIndex }) => {
  const floors = floorsForLevel(currentLevel());
  // Leaves a window of five floors below the player's highest. With 10 floors these are the
  // indices 3 to 7, which players see as Floor 4 to Floor 8. With few floors the lower bound is
  // negative and cuts nothing off: 4 floors leave 0 and 1.
  if (floor < floors - 7 || floor >= floors - 2) return null;
  const { given, helpsPerFloor, shardsPerHelp } = dataStore.read('dkHelp');
  // Help is counted for each floor on its own, so one floor can be done while the next still
  // brings a reward.
  const isDone = given[floor]! >= helpsPerFloor;
  return (
    <button
      type="button"
      aria-label={isDone ? 'Help Complete' : 'Help Wanted'}
      className={styles.badge}
      onClick={() => explain(isDone, shardsPerHelp)}
    >
      <Reward size="3.25cqh" isDone={isDone} />
    </button>
  );
});
