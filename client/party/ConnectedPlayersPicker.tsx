/*
 * Lists the given players as rows that can be followed and invited, and leaves out those whose
 * status is offline. The corner button flips a filter in a screenState, which narrows the list to
 * available players. The list is worked out anew on each render from the props and that filter, so
 * nothing else has to be kept in step.
 */
import { observer } from 'mobx-react-lite';
import { PlayerStatus } from '../../rules/enumerations.ts';
import { GRAND_DUNGEON_PLACE } from '../../rules/numbers.ts';
import { screenState } from '../app/screenState.ts';
import { dataStore } from '../store/dataStore.ts';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { PickerPage } from '../views/PickerPage.tsx';
import styles from './ConnectedPlayersPicker.module.css';
import { FellowRow } from './FellowRow.tsx';
import { type Acquaintance, shownStatus } from './invitations.ts';
import { PlayerStatusDot } from './PlayerStatusDot.tsx';

/** Stays from one opening to the next. */
const filter = screenState(() => ({ availableOnly: false }));

interface Props {
  place: number;
  players: readonly Acquaintance[];
}

/** Who was at a floor lately, for somebody who looks for company. */
export const ConnectedPlayersPicker = observer(({ place, players }: Props) => {
  const available = players.filter((player) => shownStatus(player) === PlayerStatus.available);
  // With the filter on but nobody available, the whole list shows instead of an empty page. The
  // button is not shown then, but the filter keeps its value and takes hold again once somebody is
  // available.
  const shown = filter.availableOnly && available.length > 0 ? available : players;
  const toggle = () => filter.put({ availableOnly: !filter.availableOnly });
  return (
    <PickerPage
      header={
        <>
          <h1>
            <span className={styles.title}>Recently Online Adventurers</span>
          </h1>
          <p>{place === GRAND_DUNGEON_PLACE ? 'Grand Dungeon' : `Floor ${place + 1}`}</p>
        </>
      }
      entries={shown.filter(({ status }) => status !== PlayerStatus.offline)}
      keyOf={({ player }) => player}
      entryHeight="25.2cqw"
      ordered
      corners={
        <CornerToggleButton
          label="Available adventurers only"
          bottom="2.5cqh"
          fade={250}
          shown={available.length > 0}
          on={filter.availableOnly}
          onClick={toggle}
        >
          <PlayerStatusDot status={PlayerStatus.available} size="4cqh" />
        </CornerToggleButton>
      }
    >
      {(player) => {
        // The player's other characters can be in the list too. Their rows get no Invite action.
        const isOwn = dataStore.playerIdsOfSlots().includes(player.player);
        return (
          <div className={styles.row} data-own={isOwn}>
            <FellowRow {...player} shows="follow" isOwn={isOwn} />
          </div>
        );
      }}
    </PickerPage>
  );
});
