/*
 * Takes the server, the line or single files away from a built game with a running service worker,
 * and checks that open and new pages get over it. The tests work on a private copy of the site,
 * because some of them delete files or publish a new release into it. Most follow one pattern:
 * wait until the device has what it needs, break something, look at what the page says, repair it
 * and see the page go on.
 */
import { cp, mkdtemp, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BUILD } from '../protocol/messages/login.ts';
import { pushNotice } from '../protocol/messages/notices.ts';
import { nameRelease } from '../scripts/release.ts';
import { buildInto } from './buildInto.ts';
import { answer, enterAsGuest, startGame, type TestGame, tap, untilKept, untilOn } from './game.ts';
import { layLine } from './line.ts';

let site: string;
let game: TestGame;

/** A copy of the built game, since a new release takes its place here. */
beforeEach(async () => {
  // The variable is read for the copy before it is stubbed; the other way round, the folder would
  // be copied into itself.
  site = await mkdtemp(join(tmpdir(), 'emberholt-site-'));
  await cp(process.env.EMBERHOLT_SITE ?? 'dist', site, { recursive: true });
  vi.stubEnv('EMBERHOLT_SITE', site);
  game = await startGame({ workers: true });
});

afterEach(async () => {
  // The server closes before its folder goes. The variable is restored too, or the next test would
  // copy from a folder that no longer exists.
  await game.close();
  vi.unstubAllEnvs();
  await rm(site, { recursive: true });
});

const releaseOf = (page: Page) => page.evaluate(() => document.documentElement.dataset.release);

/**
 * A picture that can't be decoded makes this reject instead of giving false, so a test fails
 * either way.
 */
const showsPicture = (page: Page, name: string): Promise<boolean> =>
  page
    .getByRole('img', { name, exact: true })
    .locator('img')
    .evaluate((image: HTMLImageElement) => image.decode().then(() => image.naturalWidth > 0));

it('opens without a server, says so, and goes on when the server is back', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Ana' });
  // The reload below has no server to ask, so the device must have its files by now.
  await untilKept(phone);
  await game.stopServer();
  await phone.reload();
  await phone.getByText('Check your internet connection and try again!').waitFor();
  await untilOn(phone, 'login');
  expect(await showsPicture(phone, 'Emberholt')).toBe(true);
  await game.startServer();
  await tap(phone, 'Connect');
  await untilOn(phone, 'mainMenu');
});

it('asks again for what a broken line keeps from a newcomer, and says so when it was opened anew', async () => {
  // With a file that never comes, the game is never all there.
  await rm(join(site, 'assets/catalogues/0.bin'));
  const phone = await game.newPhone();
  await untilOn(phone, 'login');
  // A fetch passes through the worker only once the worker controls the page, and the first load
  // begins without one.
  await phone.waitForFunction(() => navigator.serviceWorker.controller);
  await game.stopServer();
  // Listens before the fetch starts, so that the failure can't slip by. The fetch itself isn't
  // awaited yet: it can't succeed while the server is down.
  const isBroken = phone.context().waitForEvent('requestfailed');
  const licences = phone.evaluate(() => fetch('/assets/app/licences.txt').then(({ ok }) => ok));
  await isBroken;
  // One request has failed by now, so a good answer to the same fetch shows that it was sent
  // again.
  await game.startServer();
  expect(await licences).toBe(true);

  await game.stopServer();
  // What has come by now may be enough to begin.
  await phone.evaluate(async () => Promise.all((await caches.keys()).map((name) => caches.delete(name))));
  await phone.reload();
  await phone.locator('[data-cut-off]').waitFor();
  await game.startServer();
  await untilOn(phone, 'login');
});

it('sends for the worker once more when it broke off together with the first files', async () => {
  // Moved aside, so that asking for the worker fails at first even where the line holds.
  const worker = join(site, 'serviceWorker.js');
  await rename(worker, `${worker}.late`);
  const line = await layLine(game.url);
  line.breakAfter(50_000);
  const phone = await game.newPhone(line.url);
  await phone.locator('[data-cut-off]').waitFor();
  // The test doesn't reload the page itself: this waits for the page to do so, and must listen
  // before the line is mended.
  const nextPage = phone.waitForResponse((response) => response.request().isNavigationRequest());
  // The worker is back before the line is, so the first request that gets through finds it.
  await rename(`${worker}.late`, worker);
  line.mend();
  expect((await nextPage).fromServiceWorker()).toBe(true);
  await untilOn(phone, 'login');
});

/** What players get when the game's code and one bundle of pictures have changed. */
const publishRelease = async (): Promise<void> => {
  // Another value in the build changes the code.
  await buildInto(site, { VITE_SUPPORT_MAIL: 'new@emberholt.example' });
  const pictures = join(site, 'assets/pictures');
  const [changed, ...unchanged] = (await readdir(pictures)).filter((file) => file.endsWith('.pictures'));
  const manifest = await readFile(join(pictures, 'pictures.json'), 'utf8');
  // The bundle gets a new name in the manifest and on disk, and both must agree. Its content stays
  // as it was.
  await writeFile(join(pictures, 'pictures.json'), manifest.replace(changed!, 'first-0123456789ab.pictures'));
  await rename(join(pictures, changed!), join(pictures, 'first-0123456789ab.pictures'));
  // Comes after the renaming and before the removal, so that it meets the new names and a full
  // folder.
  await nameRelease(site);
  // Nobody who has them may ask for them again.
  for (const file of unchanged) await rm(join(pictures, file));
};

it('moves on to a new release, while pages of the old one keep working', async () => {
  const earlier = await game.newPhone();
  await untilOn(earlier, 'login');
  await untilKept(earlier);
  // Pages of one context share caches and worker, like tabs on one device.
  const device = earlier.context();
  await publishRelease();

  const later = await device.newPage();
  await later.goto(game.url);
  await untilOn(later, 'login');
  await untilKept(later);
  // Noted while online, to compare with what opens without a server.
  const release = await releaseOf(later);
  expect(await releaseOf(earlier)).not.toBe(release);

  // Its code wasn't loaded yet, and the server no longer has it.
  await tap(earlier, 'Settings');
  await earlier.getByText('Get in touch').waitFor();
  expect(await releaseOf(earlier)).not.toBe(release);

  // No page of the old release may be left when the caches are counted, since such a page could
  // still need its own. The removal runs in the background, hence the poll.
  await earlier.close();
  await later.close();
  await game.stopServer();
  const offline = await device.newPage();
  await offline.goto(game.url);
  await untilOn(offline, 'login');
  expect([await releaseOf(offline), await showsPicture(offline, 'Emberholt')]).toEqual([release, true]);
  await expect.poll(() => offline.evaluate(() => caches.keys())).toEqual([`emberholt-${release}`]);
});

it('loads an open page anew when the server wants a later build', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Ana' });
  await untilKept(phone);
  const release = await releaseOf(phone);
  await publishRelease();
  // The notice is lost and the line cut with it, so the phone has to connect again and meets a
  // server that wants BUILD + 1.
  const cut = { frame: [pushNotice.kind], cut: true };
  game.control({ leastBuild: BUILD + 1, lose: cut, notice: { notice: 0, minutes: 5 } });
  await phone.getByRole('dialog', { name: 'Update Required' }).waitFor();
  // The new release would be of that build.
  game.control({ leastBuild: BUILD });
  await answer(phone, 'Update');
  await untilOn(phone, 'mainMenu');
  // The tap has loaded the page anew and brought the published release, with the player still
  // signed in.
  expect(await releaseOf(phone)).not.toBe(release);
});
