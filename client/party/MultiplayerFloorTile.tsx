/*
 * Draws one floor of the multiplayer menu, for matches or for Dungeon Keeper help. Two states meet
 * here: the ticks in multiplayerMenuState are what the player is choosing, and the queues in
 * partyStatus are where they wait already. A tap changes the ticks alone, through toggleFloor. The
 * tab decides which queue, which level gate and which extras the tile uses.
 */
import { observer } from 'mobx-react-lite';
import { floorLevelGates, isFloorOpen } from '../../rules/dungeons.ts';
import type { Colour, FloorIndex } from '../../rules/numbers.ts';
import { helpLevelGate } from '../../rules/party.ts';
import { HiddenEventItem } from '../shop/HiddenEventItem.tsx';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { displayRowOf } from '../store/playerRows.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { ConnectedAdventurersBadge } from './ConnectedAdventurersBadge.tsx';
import { KeeperHelpBadge } from './KeeperHelpBadge.tsx';
import styles from './MultiplayerFloorTile.module.css';
import { MenuTab, multiplayerMenuState, toggleFloor } from './multiplayerMenu.ts';

interface Look {
  skin: number;
  colour: Colour;
}

/** Who of the party waits on a floor, the player first. */
const waitingOn = (floor: FloorIndex, tab: MenuTab): Look[] => {
  const { own, members } = dataStore.read('partyStatus');
  // The two queues are kept apart, so waiting for a match on a floor does not show on its help
  // tile.
  const isWaiting = (tab === MenuTab.help ? own.helpQueues : own.queues).includes(floor);
  // In the help tab nobody but the player can appear. With the player and one member queued for a
  // floor, its match tile shows two icons and its help tile none.
  const others = tab === MenuTab.help ? [] : members.filter(({ queues }) => queues.includes(floor));
  // The player's look comes from basicData, that of the others from their display rows.
  return [...(isWaiting ? [dataStore.read('basicData')] : []), ...others.map(({ playerId }) => displayRowOf(playerId))];
};

interface Props {
  floor: FloorIndex;
  /** The floors of both tabs look alike. */
  tab: MenuTab;
}

/** A floor on which players wait for others, or to be called for help. */
export const MultiplayerFloorTile = observer(({ floor, tab }: Props) => {
  const level = currentLevel();
  const isHelp = tab === MenuTab.help;
  // Decides only whether the badge with the connected adventurers is there. Whether the floor can
  // be ticked depends on the gate below.
  const isOpen = isFloorOpen(floor, level);
  // Help has level gates of its own, so a floor can be closed in one tab and open in the other.
  // The gate is also the level written on a closed tile.
  const gate = isHelp ? helpLevelGate(floor) : floorLevelGates[floor]!;
  const canQueue = level >= gate;
  const { queues, helpQueues } = dataStore.read('partyStatus').own;
  const isQueued = (isHelp ? helpQueues : queues).includes(floor);
  return (
    <div
      className={styles.tile}
      data-tab={isHelp ? 'help' : 'matches'}
      data-queued={isQueued}
      data-ticked={multiplayerMenuState.ticks[tab]!.includes(floor)}
      data-closed={!canQueue}
    >
      <button
        type="button"
        aria-label={`Floor ${floor + 1}`}
        aria-pressed={multiplayerMenuState.ticks[tab]!.includes(floor)}
        disabled={!canQueue}
        className={styles.tick}
        onClick={() => toggleFloor(floor)}
      />
      <span className={styles.side}>{isOpen && <ConnectedAdventurersBadge place={floor} />}</span>
      <span className={styles.name}>
        Floor {floor + 1}
        {!canQueue && <small>(Level {gate}+)</small>}
        <span className={styles.waiting}>
          {waitingOn(floor, tab).map(({ skin, colour }, place) => (
            <GameIcon
              // biome-ignore lint/suspicious/noArrayIndexKey: two may look alike
              key={place}
              source={`skins/${skin}.png`}
              width="4cqh"
              height="4cqh"
              recolour={colour}
            />
          ))}
        </span>
      </span>
      <span className={styles.side}>{isHelp && <KeeperHelpBadge floor={floor} />}</span>
      {!isHelp && (
        <span className={styles.token}>
          <HiddenEventItem place={floor} mode="party" />
        </span>
      )}
    </div>
  );
});
