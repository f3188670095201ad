/*
 * Opens today's chest and shows the player what was in it. takeDailyReward sends the request
 * through playerAction; once the deed is done, gainReward books the reward and showWhatWasInside
 * plays the lid, the dialog and the refresh of the login rewards in that order. The opening flag
 * of dailyChest is on for that whole stretch. Where the answer got lost, the reward is worked out
 * from the login rewards in the store instead.
 */
import { DeedStatus } from '../../protocol/exchange.ts';
import { type DailyReward, openDailyChest, RewardKind } from '../../protocol/messages/rewards.ts';
import { gainReward } from '../../rules/rewards.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { type Question, showConfirmDialog } from '../app/confirmDialog.ts';
import { covering } from '../app/covering.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { playerAction } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { mischievousKid, undelivered } from '../app/speakers.ts';
import { resourceAt } from '../catalogue/tables.ts';
import { COINS, SHARDS } from '../pictures/currencyIcons.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { pause } from '../platform/pause.ts';
import { dataStore } from '../store/dataStore.ts';
import { valuesIn } from '../store/playerValues.ts';
import { motion } from '../views/motion.ts';
import { newsCorner, refreshLoginRewards } from './newsCorner.ts';

/** Until the lid is up and the player has seen it. */
const OPENING = 1_750;

export const dailyChest = screenState(() => ({
  /** The lid goes up. */
  opening: false,
}));

/**
 * Being a Record over RewardKind, this fails to compile when a new kind has no icon. Only
 * resources use the number: 12 gives resources/12.png.
 */
const icons: Record<RewardKind, (resource: number) => string> = {
  [RewardKind.shards]: () => SHARDS,
  [RewardKind.resource]: (resource) => `resources/${resource}.png`,
  [RewardKind.coins]: () => COINS,
};

export const rewardIcon = ({ kind, resource = 0 }: DailyReward): string => icons[kind](resource);

/**
 * Whatever is neither a resource nor shards reads as coins, so a further kind needs a case of its
 * own here; the compiler won't ask for it.
 */
const found = ({ kind, resource = 0, amount }: DailyReward): string => {
  if (kind === RewardKind.resource) return `${amount} ${resourceAt(resource).name}`;
  return `${amount} ${kind === RewardKind.shards ? 'Shards' : 'Coins'}`;
};

const whatWasInside = (reward: DailyReward): Question => ({
  title: 'Daily Reward',
  message: `You opened the chest and found ${found(reward)} inside!`,
  icon: rewardIcon(reward),
  button: 'Nice!',
});

const remarks = [
  "I want to open a cool reward chest too!\nIt's unfair!",
  'Did you like the reward? I bet you did!',
  "Oh, you can keep that reward. I don't need it!",
  'This stupid rule that reward chests are only for adults...',
  "The Village Chief told me he's keeping all my reward chests for when I'm able to open them!",
  "I'm sure I'll find a cool sword in my reward chest one day!",
  "I can't wait to see the look on your face when you open an empty reward chest!",
  "You don't have to be all grinning just because you opened a reward chest, you know.",
  "If you don't need that reward you can always give it to me, you know.",
  'I wonder where the Village Chief finds all these reward chests...',
];

/**
 * Looks for a cover only after the second has passed, since something may have opened over the
 * screen meanwhile; then the remark is dropped, not put off.
 */
const remarkOnIt = async (): Promise<void> => {
  await pause(1_000);
  if (covering.get()) return;
  // The random number stays below 1, so with ten remarks the index runs from 0 to 9 and the entry
  // is there.
  const remark = remarks[Math.floor(Math.random() * remarks.length)]!;
  showNpcMessage({ ...mischievousKid(remark, 4), givesWay: true });
};

const showWhatWasInside = async (reward: DailyReward): Promise<void> => {
  dailyChest.put({ opening: true });
  playSoundEffect(MenuSound.prize);
  // Without motion there is no lid to wait for, and the dialog comes at once.
  if (motion() !== 'still') await pause(OPENING);
  await showConfirmDialog(whatWasInside(reward));
  // The rewards may have been fetched less than ten minutes ago, which would pass for fresh
  // although the chest has just changed them; always gets round that.
  const refreshed = await refreshLoginRewards({ always: true });
  // Comes after the refresh and also when that failed, or the chest would stay open on the screen.
  dailyChest.put({ opening: false });
  if (refreshed) remarkOnIt();
  logAnalyticsEvent('daily_reward_get', { dayNumber: newsCorner.day });
};

/** Opens today's chest. */
export const takeDailyReward = playerAction({
  exchange: openDailyChest,
  request: () => ({}),
  answers: {
    [DeedStatus.done]: {
      // The bags hold it at once, whatever becomes of the show.
      store: ({ read }, { reward }) => gainReward(valuesIn(read), reward!),
      after: ({ reward }) => showWhatWasInside(reward!),
    },
  },
  otherwise: { say: undelivered(), refresh: ['loginRewards'] },
  lost: {
    in: ['loginRewards', 'purchaseData', 'resourceData', 'basicData'],
    answer: (_given, { loginRewards: { day } }) => {
      const { day: next, kinds, rewards } = dataStore.read('loginRewards');
      // The day handed in is compared with the one in the store now. With 3 handed in and 4 in the
      // store, the chest of day 3 was opened, so its kind and reward are those at index 3. If the
      // day hasn't risen, the result is false and no reward is made up.
      return next > day && { status: DeedStatus.done, reward: { kind: kinds[day]!, ...rewards[day]! } };
    },
  },
});
