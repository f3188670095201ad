import { measureBusy, slowDown, untilQuiet } from './slowPhone.ts';
import { intoFight } from './stillstand.ts';
import { areas, backToMap, tap } from './taps.ts';
import { inVillage } from './village.ts';

/** What a page still has to do after it was opened has come to an end. */
const MOMENT = 2_000;
/** All that moves on the world map begins anew after so many milliseconds. */
const ROUND = 3_000;
/** A page that is busier than this, in percent, is looked at again: once in a while the browser tidies up its memory. */
const BUSY = 2;

/** How much of the time each page keeps the main thread busy while nobody does anything, in percent, the busiest first. */
export const measureRest = (): Promise<[page: string, share: number][]> =>
  inVillage(async (phone, session, game) => {
    const shares: [string, number][] = [];
    const rest = async (name: string, [page, device] = [phone, session]) => {
      await page.waitForTimeout(MOMENT);
      const look = () => measureBusy(device, () => page.waitForTimeout(ROUND));
      const share = await look();
      shares.push([name, share > BUSY ? Math.min(share, await look()) : share]);
    };
    await untilQuiet(session);
    await rest('World map');
    for (const [area] of areas) {
      await tap(phone, area);
      await rest(area[0]);
      await backToMap(phone);
    }
    for (const way of intoFight) {
      await tap(phone, way);
      await phone.waitForTimeout(MOMENT);
    }
    await rest('Fight');
    const stranger = await game.newPhone();
    // The rest of the game comes behind its first page.
    await stranger.waitForLoadState('networkidle');
    const device = await stranger.context().newCDPSession(stranger);
    await slowDown(device);
    await rest('Login page', [stranger, device]);
    return shares.toSorted(([, a], [, b]) => b - a);
  });
