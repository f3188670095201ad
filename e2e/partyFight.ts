import type { Page } from 'playwright-core';
import { atHand } from './fight.ts';
import { tap } from './game.ts';

export const result = (phone: Page, name: RegExp) => atHand(phone, phone.getByRole('region', { name }));
export const strike = (phone: Page) => atHand(phone, phone.getByRole('button', { name: 'Strike' }));

/** The turn may be played before the choice is made. */
const HURRY = 10_000;
/** Others take their time to choose, and then the turn plays. */
const PATIENCE = 120_000;

/** Chooses the skill that every hero has, and an enemy that still stands. */
export const choose = async (phone: Page): Promise<void> => {
  await strike(phone).tap({ timeout: HURRY });
  await phone.getByRole('button', { name: 'Activate' }).waitFor({ timeout: HURRY });
  await phone.locator('[data-own="false"][data-dimmed="false"] > button').first().dispatchEvent('click');
  await phone.getByRole('button', { name: 'Confirm your skill!' }).tap({ timeout: HURRY });
};

/** Fights on until the last room has ended, and closes what each room brought. */
export const fightOn = async (phone: Page, onChoice?: () => void): Promise<void> => {
  const end = result(phone, /^(Victory|Defeat)$/);
  const room = result(phone, /^Room won$/);
  // A tap on a fighter that came too late to choose it.
  const explanation = phone.getByRole('dialog', { name: /Blight$/ });
  while (true) {
    await end.or(room).or(strike(phone)).or(explanation).first().waitFor({ timeout: PATIENCE });
    if (await end.isVisible()) return;
    if (await explanation.isVisible()) await tap(phone, 'Close');
    else if (await room.isVisible()) await tap(phone, 'Next');
    else await choose(phone).then(onChoice, () => undefined);
  }
};
