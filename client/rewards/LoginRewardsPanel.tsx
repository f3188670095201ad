/*
 * Shows a week of daily chests as a strip of days, with the chosen day's chest below. `stateOf`
 * derives from `loginRewards` whether a day is opened, today's or closed, and that one answer
 * decides the strip's look, its spoken labels and which detail component is drawn. The chosen day
 * lives in `newsCorner`, so a press on the strip changes it there and both halves follow. Opening
 * itself is left to `takeDailyReward`.
 */
import { observer } from 'mobx-react-lite';
import { RewardKind } from '../../protocol/messages/rewards.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { chief } from '../app/speakers.ts';
import { resourceAt } from '../catalogue/tables.ts';
import { COINS, SHARDS } from '../pictures/currencyIcons.ts';
import { dataStore } from '../store/dataStore.ts';
import { textGradient } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { LoginRewardCountdown } from '../views/LoginRewardCountdown.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { Chest } from './Chest.tsx';
import { dailyChest, rewardIcon, takeDailyReward } from './dailyChest.ts';
import styles from './LoginRewardsPanel.module.css';
import { newsCorner, pickDay } from './newsCorner.ts';

const DAYS = 7;
/**
 * Days count from 0 in here and in the store. Only the words for the player add 1.
 */
const days = Array.from({ length: DAYS }, (_, day) => day);
/**
 * Gives `icons/91.0.png` to `icons/91.13.png`, from closed to open, in the order that `Chest`
 * expects.
 */
const chestFrames = Array.from({ length: 14 }, (_, frame) => `icons/91.${frame}.png`);
const gold = textGradient(['var(--white)', '#f5c400', '#635000'], [0, 0.5, 1]);

type DayState = 'opened' | 'today' | 'closed';
const stateNames: Record<DayState, string> = { opened: 'opened', today: 'waits for you', closed: 'not yet' };

/**
 * With `rewards.day` at 2 and `canOpen` true, days 0 and 1 are opened, 2 is today's and 3 to 6 are
 * closed. When `canOpen` is false, day 2 counts as closed too, since it is then the next one to
 * come.
 */
const stateOf = (day: number): DayState => {
  const rewards = dataStore.read('loginRewards');
  if (day < rewards.day) return 'opened';
  return day === rewards.day && rewards.canOpen ? 'today' : 'closed';
};

/**
 * The record must name every `RewardKind`, so a new kind doesn't compile until it has a picture
 * here.
 */
const kindIcons: Record<RewardKind, string> = {
  [RewardKind.shards]: SHARDS,
  [RewardKind.resource]: 'icons/5.png',
  [RewardKind.coins]: COINS,
};

/** What sort of thing a day's chest holds. */
export const RewardKindIcon = observer(({ day, size }: { day: number; size: string }) => (
  <GameIcon source={kindIcons[dataStore.read('loginRewards').kinds[day] ?? 0]} width={size} height={size} />
));

/**
 * A percentage in `translate` is measured by the element's own width. For day 3 the light moves by
 * 300%, so it meets the right button only as long as its width equals that of one day.
 */
const DayStrip = observer(() => (
  <div className={styles.days}>
    <div
      className={styles.light}
      data-state={stateOf(newsCorner.day)}
      style={{ translate: `${100 * newsCorner.day}%` }}
    />
    {days.map((day) => (
      <button
        key={day}
        type="button"
        aria-label={`Day ${day + 1}, ${stateNames[stateOf(day)]}`}
        aria-pressed={day === newsCorner.day}
        className={styles.day}
        data-state={stateOf(day)}
        onClick={() => pickDay(day)}
      >
        <RewardKindIcon day={day} size="70%" />
        <span className={styles.dot} />
      </button>
    ))}
  </div>
));

/**
 * Used for opened days only. It relies on `kinds` and `rewards` both having an entry for such a
 * day, and would throw if `rewards` had none.
 */
const OpenedReward = observer(({ day }: { day: number }) => {
  const { kinds, rewards } = dataStore.read('loginRewards');
  const kind = kinds[day]!;
  const { amount, resource } = rewards[day]!;
  // Functions, so that only the words for the actual kind are made. `resourceAt` is thus never
  // asked about a reward of Shards or Coins.
  const words: Record<RewardKind, () => string> = {
    [RewardKind.shards]: () => `${amount} Shards`,
    [RewardKind.resource]: () => `${amount} x ${resourceAt(resource).name}`,
    [RewardKind.coins]: () => `${amount} Coins`,
  };
  return (
    <div className={styles.reward}>
      <GameIcon source={rewardIcon({ kind, resource })} width="8cqh" height="8cqh" />
      <div>
        <p>Day {day + 1}</p>
        <OutlinedText gradient={gold}>{words[kind]()}</OutlinedText>
      </div>
    </div>
  );
});

/**
 * Takes no `day`, because the chest that can be opened is the one of the current day.
 * `dailyChest.opening` starts the animation, not the press itself.
 */
const TodaysChest = observer(() => (
  <button type="button" className={styles.chest} onClick={() => takeDailyReward()}>
    <Chest frames={chestFrames} opening={dailyChest.opening} size="10cqh" swing="3.5cqw" />
    <span>Open the chest to get your reward!</span>
  </button>
));

const ClosedChest = ({ day }: { day: number }) => (
  <button
    type="button"
    className={styles.reward}
    onClick={() => showNpcMessage(chief('This reward is for another day!'))}
  >
    <GameIcon source="icons/91.png" width="8cqh" height="8cqh" />
    <p>Day {day + 1}</p>
  </button>
);

/**
 * A change of state swaps the whole component, for instance from today's chest to the opened
 * reward. Between two days in the same state the component stays and just gets another `day`.
 */
const details = { opened: OpenedReward, today: TodaysChest, closed: ClosedChest };

/** A chest for each day of the week. */
export const LoginRewardsPanel = observer(() => {
  const { day } = newsCorner;
  const Detail = details[stateOf(day)];
  return (
    <section aria-label="Login Rewards" className={styles.panel}>
      <header>
        <OutlinedText className={styles.title}>Login Rewards</OutlinedText>
        {dataStore.read('loginRewards').canOpen ? <p>Get new rewards every day!</p> : <LoginRewardCountdown />}
      </header>
      <DayStrip />
      <div className={styles.detail}>
        <Detail day={day} />
      </div>
    </section>
  );
});
