import { setImmediate as aMoment } from 'node:timers/promises';
import { shopSales } from '../../content/shopItems.ts';
import { gameEventOf } from '../../rules/events.ts';
import { optionOrder } from '../../rules/newPlayer.ts';
import { DAY, HOUR, type Milliseconds } from '../../rules/numbers.ts';
import { dayOf, startOfWeek, weekOf } from '../calendar.ts';
import { eventAt } from '../events/seasonalEvent.ts';
import type { Game } from '../game.ts';
import type { Account, TopicName } from '../state/account.ts';

/** Nobody is woken up. */
const DAYTIME = { from: 9, to: 21 };
/** Players who are told at the same time. Nobody who plays waits for more of them to be written to. */
const AT_ONCE = 3;
/** Accounts that are looked at while everybody else waits. */
const PORTION = 200;

/** News for those who haven't seen it by themselves. */
interface Topic {
  name: TopicName;
  began: Milliseconds;
  title: string;
  text: string;
  sprite: string;
}

const eventNews = (now: Milliseconds): Topic[] => {
  const running = eventAt(now);
  const event = running && now < running.huntEnds && gameEventOf(running.event);
  if (!event) return [];
  const { name, token, tokenIcon } = event;
  const text = `The ${name} event has begun! Find each ${token} that is hidden in the dungeons, and trade them for rewards at the Shop.`;
  return [{ name: 'events', began: running.began, title: `${name} Event`, text, sprite: tokenIcon }];
};

const longestSale = Math.max(...shopSales.map(({ saleHours }) => saleHours)) * HOUR;

const salesNews = (now: Milliseconds): Topic[] => {
  const began = startOfWeek(weekOf(dayOf(now)));
  if (now >= began + longestSale) return [];
  const text = "This week's discounts are here! The best ones don't last long.";
  return [{ name: 'promotions', began, title: 'Shop Promotions', text, sprite: 'icons/2.png' }];
};

const lastSeen = ({ devices, characters }: Account): Milliseconds =>
  Math.max(...devices.map(({ lastUsed }) => lastUsed), ...characters.map((character) => character?.lastSeen ?? 0));

/** What a player who is away would want to hear now. */
const newsFor = ({ clock, online }: Game, account: Account, topics: readonly Topic[]): Topic | undefined => {
  const { told, optionData } = account;
  if (online.has(account) || clock.now() - told.last < DAY) return undefined;
  return topics.find(
    ({ name, began }) => optionData[optionOrder.indexOf(name)] && began > Math.max(told[name], lastSeen(account)),
  );
};

const hourIn = (timeZone: string, now: Milliseconds): number =>
  Number(new Intl.DateTimeFormat('en', { timeZone, hour: 'numeric', hourCycle: 'h23' }).format(now));

/** Tells players who are away what has begun, each when it is day where they are. Ends when all of them know. */
export const tellNews = async (game: Game): Promise<void> => {
  const now = game.clock.now();
  const topics = [...eventNews(now), ...salesNews(now)];
  const hours = new Map<string, number>();
  const isDay = ({ timeZone }: { timeZone: string }): boolean => {
    const hour = hours.get(timeZone) ?? hourIn(timeZone, now);
    hours.set(timeZone, hour);
    return hour >= DAYTIME.from && hour < DAYTIME.to;
  };
  const isDue = (account: Account): Topic | undefined =>
    account.devices.some(({ push }) => push && isDay(push)) ? newsFor(game, account, topics) : undefined;

  const line = game.accounts.values();
  let looked = 0;
  const tellEach = async () => {
    for (const account of line) {
      // Whoever isn't told before the server ends hears it after its next start.
      if (game.devices.isClosed) return;
      if (++looked % PORTION === 0) await aMoment();
      const topic = isDue(account);
      if (!topic) continue;
      game.attempt(() => {
        const { told } = game.accounts.change(account);
        told[topic.name] = topic.began;
        told.last = game.clock.now();
      });
      await game.devices.tell(account, topic, isDay);
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, tellEach));
};
