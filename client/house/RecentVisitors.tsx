/*
 * Lists the visits stored under `playerHouseVisits`, with the emoji that each visitor left. The
 * rows draw what the store knows of a player, while an effect fetches the details of the visitors.
 * The list turns inert while the house is being edited and when there are no visits.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ChoiceRow } from '../fight/scene/ChoiceRow.tsx';
import { PlayerRow } from '../players/PlayerRow.tsx';
import { fetchPlayerInfos } from '../players/playerInfos.ts';
import { openPlayerProfile } from '../players/profileCard.ts';
import { dataStore } from '../store/dataStore.ts';
import { displayRowOf } from '../store/playerRows.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { houseState } from './houseState.ts';
import styles from './RecentVisitors.module.css';

const WIDTH = '60cqw';

const VisitorRow = observer(({ visitor, emoji }: { visitor: number; emoji: number }) => {
  // Without an emoji this is false, which React draws as nothing. Otherwise the same element
  // stands on both sides of the row.
  const reaction = emoji > 0 && (
    <ChoiceRow icons={[emoji]} size={`calc(0.1 * ${WIDTH})`} colour={displayRowOf(visitor).colour} />
  );
  return (
    <PlayerRow
      player={visitor}
      width={WIDTH}
      action={{ label: 'Profile of', act: () => openPlayerProfile(visitor) }}
      left={reaction}
      right={reaction}
    />
  );
});

/** Who has looked in lately. */
export const RecentVisitors = observer(() => {
  const visits = dataStore.read('playerHouseVisits');
  // A string compares by its content, so the effect below runs again when the visitors or their
  // order change, but not for a new array with the same ids. Visitors 7 and 8 give "7,8".
  const visitors = visits.map(({ visitor }) => visitor).join();
  useEffect(() => {
    // Splitting an empty string would give one visitor with the number 0, so nothing is fetched
    // without visits.
    if (visitors) fetchPlayerInfos(visitors.split(',').map(Number), { show: false });
  }, [visitors]);
  return (
    <aside aria-label="Recent Visitors" className={styles.visitors} inert={houseState.editing || visits.length === 0}>
      <OutlinedText className={styles.heading}>Recent Visitors</OutlinedText>
      <div className={styles.list}>
        {visits.map(({ visitor, emoji }) => (
          <VisitorRow key={visitor} visitor={visitor} emoji={emoji} />
        ))}
      </div>
    </aside>
  );
});
