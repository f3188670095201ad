import { cpSync, readdirSync, readFileSync, truncateSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'libsql';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { LoginStatus, type loginReply } from '../../protocol/messages/login.ts';
import { fetchKey, fetchMeals } from '../../protocol/messages/refresh.ts';
import { startServer } from '../startServer.ts';
import { borrowFolder } from '../testing/borrow.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer, type TestServer } from '../testing/testServer.ts';
import { newAccount } from './account.ts';
import { newCharacter } from './character.ts';
import { GameDatabase } from './database.ts';
import { Store } from './store.ts';
import { table } from './table.ts';

let data: string;

beforeEach(() => {
  data = borrowFolder();
});

type LoggedIn = NonNullable<ReturnType<typeof loginReply.decode>['login']>;
const login = ({ secureId, secureCode }: LoggedIn) => ({ sID: secureId, sSec: secureCode });

/** What somebody else does to the file while no server runs. */
const tamper = (statement: string): void => {
  const file = new Database(join(data, 'game.db'));
  file.exec(statement);
  file.close();
};

describe('the game is kept', () => {
  it('with everything that a player has been told', async () => {
    const server = await startTestServer({ data });
    const ana = await TestPlayer.signUp(server, 'Ana');
    ana.character.basicData.coins = 77;
    await ana.ask(fetchMeals, {});
    // As after a power cut: what wasn't committed by now is gone.
    const { database } = server.game.store as unknown as { database: GameDatabase };
    const write = vi.spyOn(database, 'write').mockImplementation(() => undefined);
    await server.close();
    write.mockRestore();
    const back = await TestPlayer.connect(await startTestServer({ data }), login(ana.login.login!));
    expect(back.character.basicData.coins).toBe(77);
  });

  it('but for one damaged account, whose owner may come back later', async () => {
    const server = await startTestServer({ data });
    const [ana, bea] = [await TestPlayer.signUp(server, 'Ana'), await TestPlayer.signUp(server, 'Bea')];
    const { name } = ana.character.basicData;
    await server.close();
    tamper('UPDATE accounts SET value = substr(value, 1, 900) WHERE id = 1');

    const again = await startTestServer({ data });
    expect(again.logged).toEqual([expect.stringMatching(/^Row 1 of accounts is damaged/)]);
    const codes = [login(ana.login.login!), { key: ana.login.login!.guestCode, type: '5' }];
    for (const query of codes) {
      expect((await TestPlayer.connect(again, query)).login.status).toBe(LoginStatus.tryLater);
    }
    expect(again.game.accounts.isTaken('name', name.toLowerCase())).toBe(true);
    expect((await TestPlayer.connect(again, login(bea.login.login!))).login.status).toBe(LoginStatus.loggedIn);
    const { player } = (await TestPlayer.signUp(again, 'Cy')).character;
    expect(player).toBe(bea.login.login!.player + 1);
  });

  it('as earlier servers left it in one file', async () => {
    const account = newAccount(0);
    account.characters[0] = newCharacter(70_000, 0, 0, 'Ana', 0);
    account.guestCodeHash = 'known';
    const old = JSON.parse(JSON.stringify(account));
    delete old.purchaseData.houseExpansions;
    old.characters[0].equipData = [0, 3];
    old.characters[0].recipeData = [0, 1, 0, 1];
    old.eventTokens.tokens = 12;
    const accounts = [{ devices: [{ id: 'phone' }] }, old];
    writeFileSync(join(data, 'game.json'), JSON.stringify({ version: 1, nextPlayer: 70_005, accounts }));

    const { game } = await startTestServer({ data });
    const found = game.accounts.find('guestCode', 'known')!;
    expect(found.purchaseData.houseExpansions).toBe(0);
    expect([found.itemsFound, found.characters[0]!.mealsEaten]).toEqual([12, 2]);
    expect(found.characters[0]!.equipData.slice(0, 3).map(({ shownLevel }) => shownLevel)).toEqual([0, 3, 0]);
    expect(game.state.nextPlayer).toBe(70_005);
    expect(game.accounts.mayBeDamaged('device', 'phone')).toBe(true);
    expect(readdirSync(data)).not.toContain('game.json');
  });

  it('in the form that it has by now', () => {
    const before = table({ name: 'pets', complete: (stored) => stored as { name: string } });
    const now = table({
      name: 'pets',
      complete: (stored) => stored as { names: string[] },
      steps: [
        (pet) => {
          pet.names = [pet.name];
        },
        (pet) => pet.names.push('the Second'),
      ],
    });
    const open = (act: (store: Store) => void) => {
      const database = new GameDatabase(data, false);
      const store = new Store(database, () => undefined);
      act(store);
      store.close();
    };
    open((store) => store.of(before).add({ name: 'Rex' }));
    for (let time = 0; time < 2; time++) {
      open((store) => {
        const [pet] = store.of(now).values();
        expect(pet!.names).toEqual(['Rex', 'the Second']);
        store.of(now).change(pet);
      });
    }
    expect(() => open((store) => store.of(before))).toThrow('newer server');
  });
});

describe('the server ends with a line that says what is wrong', () => {
  const start = () => startServer({ data, log: () => undefined });

  it.each([
    ['other files', () => writeFileSync(join(data, 'letters.txt'), 'Dear Ana'), 'holds other files'],
    ['no database', () => writeFileSync(join(data, 'game.db'), 'Dear Ana, '.repeat(100)), 'is damaged'],
    ['half an old game', () => writeFileSync(join(data, 'game.json'), '{"accounts":['), 'is damaged'],
  ])('about %s', async (_name, prepare, line) => {
    prepare();
    await expect(start()).rejects.toThrow(line);
  });

  it('about a game that was emptied', async () => {
    await (await startTestServer({ data })).close();
    truncateSync(join(data, 'game.db'), 0);
    await expect(start()).rejects.toThrow('is empty');
  });

  it('about a game of which a part is lost', async () => {
    await (await startTestServer({ data })).close();
    const file = join(data, 'game.db');
    writeFileSync(file, readFileSync(file).fill(0, 4096));
    await expect(start()).rejects.toThrow('is damaged');
  });

  it('about another server', async () => {
    await startTestServer({ data });
    await expect(start()).rejects.toThrow('another server has its game there');
  });
});

describe('while the disk is full', () => {
  const statusOf = async ({ url }: TestServer) => (await fetch(`${url}/status`)).text();

  it('nobody is told anything that could be lost, and everybody hears of it afterwards', async () => {
    const server = await startTestServer({ data });
    const ana = await TestPlayer.signUp(server, 'Ana');
    const write = vi.spyOn(GameDatabase.prototype, 'write').mockImplementation(() => {
      throw Object.assign(new Error('full'), { code: 'SQLITE_FULL' });
    });
    onTestFinished(() => write.mockRestore());
    ana.character.basicData.coins = 77;
    const answer = ana.ask(fetchKey, { key: 0 });
    await vi.waitUntil(() => server.logged.length > 0);
    expect(server.logged[0]).toContain('the disk is full');
    expect(await statusOf(server)).toBe('maintenance');
    const late = await TestPlayer.connect(server, login(ana.login.login!));
    expect(late.login.status).toBe(LoginStatus.maintenance);
    expect(await Promise.race([answer, late.closed.then(() => 'none yet')])).toBe('none yet');

    write.mockRestore();
    expect(await answer).toBeTruthy();
    expect(await statusOf(server)).toBe('ok');
    expect(server.logged).toHaveLength(2);
  });

  it('the server ends with one line, and all that players know is there afterwards', async () => {
    const server = await startTestServer({ data });
    const ana = await TestPlayer.signUp(server, 'Ana');
    const fail = () => {
      throw Object.assign(new Error('full'), { code: 'SQLITE_FULL' });
    };
    const exec = vi.spyOn(Database.prototype, 'exec').mockImplementation(fail);
    await server.close();
    exec.mockRestore();
    expect(server.logged).toEqual([expect.stringContaining('the disk is full')]);
    // Only the end of its process would unlock the file.
    const copy = join(data, 'copy');
    cpSync(join(data, 'game.db'), join(copy, 'game.db'));
    cpSync(join(data, 'game.db-wal'), join(copy, 'game.db-wal'));
    const back = await TestPlayer.connect(await startTestServer({ data: copy }), login(ana.login.login!));
    expect(back.login.status).toBe(LoginStatus.loggedIn);
  });
});
