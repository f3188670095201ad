/*
 * Runs the game's daily copying against real folders, a real database and a real or replaced `cp`
 * command. Most tests put a shell script in the place of `cp`, which lets them hold a copy half
 * made or have it fail at will. They then look at what lies in the `copies` folder, at what the
 * server logged, and at whether a second server can open the result. Each test gets a folder of
 * its own, and the server has to start in it before anything else is put there, since
 * `GameDatabase` refuses a folder with other files but no game.
 */
import { chmodSync, copyFileSync, existsSync, mkdirSync, readdirSync, statSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { fromBytes } from '../../protocol/blocks.ts';
import { LoginStatus } from '../../protocol/messages/login.ts';
import { fetchKey, keyedValues } from '../../protocol/messages/refresh.ts';
import { advanceTutorial } from '../../protocol/messages/village.ts';
import { borrowFolder } from '../testing/borrow.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';
import { GameDatabase } from './database.ts';

let data: string;
let copies: string;

beforeEach(() => {
  data = borrowFolder();
  copies = join(data, 'copies');
});

/** Puts another command in the place of `cp`, which may do as `/bin/cp`. Gives back its file. */
const replaceCp = (script: string): string => {
  const folder = borrowFolder();
  const cp = join(folder, 'cp');
  writeFileSync(cp, `#!/bin/sh\n${script}\n`);
  chmodSync(cp, 0o755);
  // The folder comes first in `PATH`, so `cp` is found there, while `sleep` and `dd` are still
  // found further on. A script has to call `/bin/cp` by its full path, or it would start itself
  // again.
  vi.stubEnv('PATH', `${folder}${delimiter}${process.env.PATH}`);
  onTestFinished(() => void vi.unstubAllEnvs());
  return cp;
};

/** From the file's second half, it takes what is there once the test has put a file beside it. */
const SLOWLY = '/bin/cp "$@"; until [ -e "$0.go" ]; do sleep 0.02; done; dd if="$2" of="$3" skip=8 seek=8 conv=notrunc';

const today = `${new Date().toISOString().slice(0, 10)}.db`;
/**
 * Places count from 1, but the stored list from 0, so this one is read at index 2.
 */
const PLACE = 3;
/** So much changes meanwhile that the game would usually put it into its file. */
const [PLAYERS, STEPS] = [8, 150];

it('holds the whole game as it was, though players go on while it is made', async () => {
  const cp = replaceCp(SLOWLY);
  const server = await startTestServer({ data });
  const players = await Promise.all(Array.from({ length: PLAYERS }, () => TestPlayer.signUp(server, 'Ana')));
  const stepOn = ({ ask }: TestPlayer) => ask(advanceTutorial, { place: PLACE });
  const { key, block } = keyedValues.tutorialData;
  const stepsOf = async ({ ask }: TestPlayer) => fromBytes(block, (await ask(fetchKey, { key })).value)[PLACE - 1];
  // This round has to be over before the copy begins: it is the one step that each player must
  // have in it.
  await Promise.all(players.map(stepOn));

  // Not awaited, because the script holds the copy open until its `.go` file is there.
  const copied = server.game.store.copyDaily();
  await vi.waitUntil(() => existsSync(join(copies, '.unfinished')));
  // 150 rounds of 8 players make 1,200 steps. If they got into `game.db` now, `dd` would put pages
  // from after them beside a first page from before them.
  for (let step = 0; step < STEPS; step++) await Promise.all(players.map(stepOn));
  writeFileSync(`${cp}.go`, '');
  await copied;
  // `.unfinished` is gone too, since it was renamed to the day's name.
  expect(readdirSync(copies)).toEqual([today]);
  expect(statSync(join(copies, today)).mode).toBe(statSync(join(data, 'game.db')).mode);

  // Only the one file is taken along, under the name by which a server looks for it, so whatever
  // was missing from it would show.
  const folder = borrowFolder();
  copyFileSync(join(copies, today), join(folder, 'game.db'));
  const then = await startTestServer({ data: folder });
  for (const player of players) {
    const { secureId: sID, secureCode: sSec } = player.login.login!;
    // 1 is the step from before the copy; with the later ones it would be 151.
    expect(await stepsOf(await TestPlayer.connect(then, { sID, sSec }))).toBe(1);
  }
});

it.each([
  ['the game is put away', (database: GameDatabase) => database.close()],
  [
    'nothing more can be written',
    (database: GameDatabase) => {
      // The column is `NOT NULL`, so SQLite refuses the row. `write` then rolls back and gives up
      // the copy to make room.
      const row = { version: 0, keys: '', value: null as unknown as string };
      expect(() => database.write([{ table: 'pets', id: 1, row }])).toThrow();
    },
  ],
])('is thrown away when %s before it is whole', async (_name, happen) => {
  replaceCp(SLOWLY);
  const database = new GameDatabase(data, false);
  const copied = database.copyDaily();
  await vi.waitUntil(() => existsSync(join(copies, '.unfinished')));
  happen(database);
  // The `.go` file never comes, so this ends only because the command is killed. An aborted copy
  // resolves quietly instead of throwing.
  await copied;
  expect(readdirSync(copies)).toEqual([]);
});

it('can fail, and still the game is put away whole in its one file', async () => {
  const server = await startTestServer({ data });
  // A plain file where the folder belongs makes `mkdirSync` fail with `EEXIST`, which `reasonOf`
  // puts as "it is a file".
  writeFileSync(copies, '');
  await server.game.store.copyDaily();
  expect(server.logged).toEqual(["Today's copy of the game can't be made: it is a file."]);
  await TestPlayer.signUp(server, 'Ana');
  await server.close();

  const folder = borrowFolder();
  // Ana signed up after the failed copy. `game.db` alone has her because `close` leaves the WAL
  // mode and so brings everything into it.
  copyFileSync(join(data, 'game.db'), join(folder, 'game.db'));
  expect((await startTestServer({ data: folder })).game.accounts.size).toBe(1);
});

it('takes the place of the oldest one, once each day', async () => {
  const { game, logged } = await startTestServer({ data });
  mkdirSync(copies);
  const before = ['.unfinished', ...[1, 2, 3, 4, 5, 6].map((day) => `2026-05-0${day}.db`), 'notes.txt'];
  for (const name of before) writeFileSync(join(copies, name), '');
  await game.store.copyDaily();
  // A second copy on the same day would now fail and be logged, so an empty log shows that none
  // was tried.
  replaceCp('exit 1');
  await game.store.copyDaily();
  // Six old copies and today's make seven. Five stay, so days 1 and 2 go, and `slice(3, 7)` is
  // days 3 to 6. `notes.txt` stays because its name isn't that of a copy.
  expect(readdirSync(copies).sort()).toEqual([...before.slice(3, 7), today, 'notes.txt']);
  expect(logged).toEqual([]);
});

it('keeps nobody from playing when there is no room for it', async () => {
  // `$3` is the unfinished file, as the arguments are `-p`, the source and the target. What goes
  // to stderr becomes the reason in the log.
  replaceCp('echo half > "$3"; echo "No space left on device" >&2; exit 1');
  const server = await startTestServer({ data });
  await server.game.store.copyDaily();
  expect(server.logged).toEqual(["Today's copy of the game can't be made: No space left on device."]);
  expect(readdirSync(copies)).toEqual([]);
  expect((await TestPlayer.signUp(server, 'Ana')).login.status).toBe(LoginStatus.loggedIn);
});
