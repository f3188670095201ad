import type { Locator, Page } from 'playwright-core';
import { tap, untilOn } from './game.ts';

/** From the village into the first fight of the first floor. */
export const enterFirstFloor = async (phone: Page): Promise<void> => {
  await tap(phone, 'Dungeon');
  await phone.getByRole('button', { name: 'Muddy Waters' }).tap();
  await tap(phone, 'Enter');
  await untilOn(phone, 'dung');
};

/** What fades away or waits behind another part takes no taps. */
export const atHand = (phone: Page, what: Locator): Locator => what.and(phone.locator(':not([inert] *)'));

const region = (phone: Page, name: string): Locator => atHand(phone, phone.getByRole('region', { name }));

/** The status effects cover the skills while a turn plays. */
export const isPlaying = (phone: Page): Locator => region(phone, 'Status');

/** Takes a turn, usually with the skill that every hero has. It still plays when this is done. */
export const strike = async (phone: Page, skill = 'Strike'): Promise<void> => {
  await tap(phone, skill);
  await tap(phone, 'Activate');
  // On a busy machine the fight may be over before anybody looks.
  const end = region(phone, 'Victory').or(region(phone, 'Defeat')).or(phone.getByRole('dialog'));
  await isPlaying(phone).or(end).first().waitFor();
};

/** Fights on until the room has ended. */
export const endRoom = async (phone: Page, skill?: string): Promise<'Victory' | 'Defeat'> => {
  const [victory, defeat] = [region(phone, 'Victory'), region(phone, 'Defeat')];
  const news = phone.getByRole('dialog', { name: /^(Level up!|Dungeon Reward)$/ });
  while (true) {
    const canChoose = phone.getByRole('region', { name: 'Status' }).and(phone.locator('[inert] *'));
    await victory.or(defeat).or(news).or(canChoose).first().waitFor({ state: 'attached' });
    if (await news.isVisible()) {
      await news.getByRole('button').last().tap();
      await news.waitFor({ state: 'hidden' });
      await victory.or(news).first().waitFor();
      continue;
    }
    if (await victory.isVisible()) return 'Victory';
    if (await defeat.isVisible()) return 'Defeat';
    await strike(phone, skill);
  }
};
