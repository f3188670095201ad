/*
 * Pins areas beside area 2 through a real connection, and checks both the status and what the
 * server keeps.
 */
import { expect, it } from 'vitest';
import { setMapPin } from '../../protocol/messages/village.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

it('keeps an area beside another one when the player may go there and it stands there only once', async () => {
  const ana = await TestPlayer.signUp(await startTestServer(), 'Ana');
  const pin = async (area: number, side: number, pin: number) => (await ana.ask(setMapPin, { area, side, pin })).status;

  expect(await pin(2, 0, 11)).toBe(0);
  expect(await pin(2, 1, 10)).toBe(0);
  expect(ana.character.mapPins[2]).toEqual({ left: 11, right: 10 });

  // Each fails for one reason on the right side of area 2; 11 does because it already stands on
  // the left.
  const [itself, otherSide, aboveLevel, noPlace, noArea, noSide] = [2, 11, 12, 1, 15, 4] as const;
  for (const refused of [itself, otherSide, aboveLevel, noPlace, noArea]) expect(await pin(2, 1, refused)).toBe(1);
  expect(await pin(2, 2, noSide)).toBe(1);
  expect(await pin(15, 0, 4)).toBe(1);
  // Refusals must leave both earlier pins untouched.
  expect(ana.character.mapPins[2]).toEqual({ left: 11, right: 10 });
});
