import { titles } from '../../content/titles.ts';
import { gainTitles } from '../gains.ts';
import type { Asker } from '../handlers.ts';

/** Whoever has left emojis in so many houses has all the titles for it. */
const MOST_GREETED = Math.max(...titles.map(({ reason, amount }) => (reason === 'visits' ? amount : 0)));

/** Each house counts once, be it a villager's. */
export const countGreeting = ({ game, account }: Asker, house: number): void => {
  const { greetedHouses } = account;
  if (greetedHouses.includes(house) || greetedHouses.length >= MOST_GREETED) return;
  account.greetedHouses = [...greetedHouses, house];
  gainTitles(game, account, 'visits', account.greetedHouses.length);
};
