/*
 * Checks who gets in and with which codes: guests, players with a sign-in, and devices that were
 * logged in before. Clients connect to a test server with the query of a real login, and the
 * replies are compared with what the server then accepts. The later tests cover refused logins,
 * logging out and what is kept on disk. Codes from one login are reused in the next, so the order
 * of connections within a test matters.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import v8 from 'node:v8';
import { describe, expect, it, vi } from 'vitest';
import {
  BUILD,
  LoginKind,
  LoginStatus,
  linkAccount,
  loginReply,
  logout,
  SignUpStatus,
  signUp,
} from '../../protocol/messages/login.ts';
import { fetchKey } from '../../protocol/messages/refresh.ts';
import { borrowFolder } from '../testing/borrow.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer, type TestServer } from '../testing/testServer.ts';

/**
 * An empty key of the guest kind means somebody new, who is asked for a character instead of being
 * looked up.
 */
const newGuest = { key: '', type: String(LoginKind.guestCode) };
const storedLogin = ({ login: { login } }: TestPlayer) => ({ sID: login!.secureId, sSec: login!.secureCode });
const character = { path: 2, colour: 0xff0073ff, name: 'Ana' };

const tokenFor = async (server: TestServer, name: string): Promise<string> => {
  const body = JSON.stringify({ service: 'google', name });
  return (await fetch(`${server.url}/sign-in`, { method: 'POST', body })).text();
};

describe('a guest', () => {
  it('gets a character, a name with digits and the code that leads back from any device', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.connect(server, newGuest);
    expect(ana.login.status).toBe(LoginStatus.noCharacter);
    // The refusal leaves the connection open, so the next request can sign up after all.
    expect(await ana.ask(signUp, { ...character, name: '' })).toMatchObject({ status: SignUpStatus.refused });
    expect(await ana.ask(signUp, character)).toMatchObject({ status: SignUpStatus.accepted });
    // The codes and the player come in a second login reply after the sign-up, which replaces the
    // first one here.
    ana.login = await ana.next(loginReply);
    const { guestCode, player, guest } = ana.login.login!;
    expect(guest).toBe(true);
    expect(guestCode).toMatch(/^[a-zA-Z0-9]{36,45}$/);
    expect(ana.character.basicData).toMatchObject({ name: expect.stringMatching(/^Ana\d{4}$/), skin: 3, level: 1 });

    // The code alone opens the same account from a device without stored codes, and the client
    // gets it back to keep.
    const elsewhere = await TestPlayer.connect(server, { key: guestCode, type: '5' });
    expect(elsewhere.login.login).toMatchObject({ player, guestCode });
    // The first connection is told why it ends before it closes.
    expect(await ana.next(loginReply)).toMatchObject({ status: LoginStatus.loggedInElsewhere });
    await ana.closed;
    // The newer connection is the one that stays and is still answered.
    expect(await elsewhere.ask(fetchKey, { key: 18 })).toMatchObject({ key: 18 });

    const again = await TestPlayer.connect(server, storedLogin(ana));
    // Empty texts tell the client to keep the codes it has.
    const unchanged = { player, secureId: '', secureCode: '', guestCode: '' };
    // The login by code made the other device the last one, so this one hears that somebody played
    // elsewhere. The next login comes from the same device again and hears false.
    expect(again.login.login).toMatchObject({ ...unchanged, playedElsewhere: true });
    const atOnce = await TestPlayer.connect(server, storedLogin(ana));
    expect(atOnce.login.login).toMatchObject({ ...unchanged, playedElsewhere: false });
  });

  it('has to wait while the server has no memory left for more accounts', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const { memoryLimit } = server.game;
    // Replaces the heap numbers for a single look and puts the real ones back at once, so the rest
    // of the test runs with the true memory.
    const use = (share: number) => {
      const heap = { ...v8.getHeapStatistics(), used_heap_size: share * 2e9, heap_size_limit: 2.05e9 };
      const spy = vi.spyOn(v8, 'getHeapStatistics').mockReturnValue(heap);
      memoryLimit.look();
      spy.mockRestore();
    };
    const bea = await TestPlayer.connect(server, newGuest);
    // After 0.91 a fall to 0.88 doesn't open the village again; 0.8 further down does. Ana, who
    // already has an account, gets in all the while.
    for (const share of [0.91, 0.88]) {
      use(share);
      expect(await bea.ask(signUp, character)).toMatchObject({ status: SignUpStatus.villageFull });
      expect((await TestPlayer.connect(server, storedLogin(ana))).login.status).toBe(LoginStatus.loggedIn);
    }
    use(0.8);
    expect(await bea.ask(signUp, character)).toMatchObject({ status: SignUpStatus.accepted });
    // Three looks and two refused sign-ups leave just two lines in the log.
    expect(server.logged).toHaveLength(2);
  });

  it('can link a sign-in, which takes the place of the code', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const code = ana.login.login!.guestCode;
    // The villagers' names count as taken too. The test asks in upper case, which must make no
    // difference.
    const taken = server.game.villagers[3]!.basicData.name;
    const link = async (name: string, token: string) =>
      (await ana.ask(linkAccount, { type: LoginKind.google, name, token })).status;
    const token = await tokenFor(server, 'ana@example.org');
    // The made-up token is refused with 1. The taken name after it gives 3 and changes nothing, so
    // the same token still links in the third try.
    expect(await link('Ana', 'made up')).toBe(1);
    expect(await link(taken.toUpperCase(), token)).toBe(3);
    expect(await link('AnaTheFirst', token)).toBe(0);
    // The account has no guest code any more, and only an account with one can link.
    expect(await link('AnaTheSecond', token)).toBe(1);
    // The hash was emptied by the link, so the old code finds nobody.
    expect((await TestPlayer.connect(server, { key: code, type: '5' })).login.status).toBe(
      LoginStatus.unknownCredentials,
    );
    // The token that linked the account now opens it, with the same player under the new name.
    const signedIn = await TestPlayer.connect(server, { key: token, type: '2' });
    expect(signedIn.login.login).toMatchObject({ guest: false, player: ana.login.login!.player });
    expect(signedIn.character.basicData.name).toBe('AnaTheFirst');
  });
});

describe('a signed-in player', () => {
  it('is asked for a character once, whose name nobody else has', async () => {
    const server = await startTestServer();
    const key = await tokenFor(server, 'Bea');
    const bea = await TestPlayer.connect(server, { key, type: '2' });
    expect(bea.login.status).toBe(LoginStatus.noCharacter);
    // Nobody else has signed up on this server, yet the name is taken.
    expect(await bea.ask(signUp, { ...character, name: 'wren' })).toMatchObject({ status: SignUpStatus.nameTaken });
    expect(await bea.ask(signUp, { ...character, name: 'Bea' })).toMatchObject({ status: SignUpStatus.accepted });
    const { login } = await bea.next(loginReply);
    expect(login).toMatchObject({ guest: false, guestCode: '' });
    // A sign-in as "bea" leads to the account made as "Bea", so no second character is asked for.
    const again = await TestPlayer.connect(server, { key: await tokenFor(server, 'bea'), type: '2' });
    expect(again.login.login?.player).toBe(login!.player);
    // A token is good only for the kind of login it was made for.
    expect((await TestPlayer.connect(server, { key, type: '4' })).login.status).toBe(LoginStatus.unknownCredentials);
  });

  it('needs a service: nobody gets in by a name alone unless the server allows it', async () => {
    const server = await startTestServer({ signInByName: false });
    const answer = await fetch(`${server.url}/sign-in`, { method: 'POST', body: '{"service":"google","name":"Bea"}' });
    expect(answer.status).toBe(403);
  });
});

describe('a login', () => {
  // Each row names a case, the status it ends with and a function that runs after the sign-up. It
  // returns changes to the login query, or changes the server and returns an empty object through
  // `&& {}`. A build of "x" becomes NaN, which is not at least the lowest build and so asks for an
  // update.
  it.each([
    ['a wrong code', LoginStatus.unknownCredentials, () => ({ sSec: 'wrong' })],
    ['an old build', LoginStatus.updateRequired, () => ({ build: '524' })],
    ['no build', LoginStatus.updateRequired, () => ({ build: 'x' })],
    [
      'maintenance',
      LoginStatus.maintenance,
      (server: TestServer) => Object.assign(server.game, { maintenance: true }) && {},
    ],
    [
      'a block',
      LoginStatus.blocked,
      (server: TestServer) => Object.assign([...server.game.accounts.values()][0]!, { blocked: true }) && {},
    ],
  ])('ends with %s', async (_name, status, change) => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const other = await TestPlayer.connect(server, { ...storedLogin(ana), ...change(server) });
    expect(other.login).toMatchObject({ status, minBuild: BUILD });
    await other.closed;
  });

  it('ends with a logout, on that device alone', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const phone = await TestPlayer.connect(server, { key: ana.login.login!.guestCode, type: '5' });
    const bea = await TestPlayer.signUp(server, 'Bea');
    // Bea names a device that isn't hers; the server looks through her own devices only, so this
    // logs nobody out.
    await bea.tell(logout, { secureId: phone.login.login!.secureId });
    await phone.tell(logout, { secureId: phone.login.login!.secureId });
    expect((await TestPlayer.connect(server, storedLogin(phone))).login.status).toBe(LoginStatus.unknownCredentials);
    // Logging out the phone removed one device, and the first one still has its codes.
    expect((await TestPlayer.connect(server, storedLogin(ana))).login.status).toBe(LoginStatus.loggedIn);
  });

  it('leaves nothing in the file or the log that would open the account', async () => {
    const data = borrowFolder();
    const server = await startTestServer({ data });
    const ana = await TestPlayer.signUp(server, 'Ana');
    // Raw bytes in place of a message end the connection, so the log that is searched below covers
    // this as well.
    ana.send(Uint8Array.of(155, 2));
    await ana.closed;
    // Closed before reading, so that whatever is written on closing is searched too.
    await server.close();
    // With latin1 each byte becomes one character, so text inside the binary file can be found.
    const kept = readFileSync(join(data, 'game.db'), 'latin1') + server.logged.join();
    // Shows that the account really is in what was read; otherwise the two checks below would pass
    // on an empty file.
    expect(kept).toContain('Ana');
    expect(kept).not.toContain(ana.login.login!.secureCode);
    expect(kept).not.toContain(ana.login.login!.guestCode);
  });
});
