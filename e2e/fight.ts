import type { Locator, Page } from 'playwright-core';
import { tap, untilOn } from './game.ts';

/** The skill that every hero has. */
const STRIKE = 'Strike';

/** From the village into the first fight of the first floor. */
export const enterFirstFloor = async (phone: Page): Promise<void> => {
  await tap(phone, 'Dungeon');
  await phone.getByRole('button', { name: 'Muddy Waters' }).tap();
  await tap(phone, 'Enter');
  await untilOn(phone, 'dung');
};

/** Takes a turn. It still plays when this is done. */
export const strike = async (phone: Page): Promise<void> => {
  await tap(phone, STRIKE);
  await tap(phone, 'Activate');
};

const canBeTapped = (target: Locator): Promise<boolean> =>
  target.tap({ trial: true, timeout: 300 }).then(
    () => true,
    () => false,
  );

/** Fights on until the room has ended. */
export const endRoom = async (phone: Page): Promise<'Victory' | 'Defeat'> => {
  const skill = phone.getByRole('button', { name: STRIKE, exact: true });
  while (true) {
    for (const end of ['Victory', 'Defeat'] as const) {
      if (await phone.getByRole('region', { name: end }).isVisible()) return end;
    }
    if (await canBeTapped(skill)) await strike(phone);
  }
};
