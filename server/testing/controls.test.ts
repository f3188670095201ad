import { expect, it } from 'vitest';
import { LoginStatus, loginReply } from '../../protocol/messages/login.ts';
import { pushEventToken, pushNotification } from '../../protocol/messages/notices.ts';
import { pushKeyChanged } from '../../protocol/messages/refresh.ts';
import { control, type TestControls } from './controls.ts';
import { TestPlayer } from './testPlayer.ts';
import { startTestServer } from './testServer.ts';

it('gives things to the one that is meant, with what comes with a level', async () => {
  const server = await startTestServer();
  const [ana, bea] = [await TestPlayer.signUp(server, 'Ana'), await TestPlayer.signUp(server, 'Bea')];
  ana.character.dungEquipSet[2]![4] = { item: 7, level: 0 };
  const give = {
    player: 'Ana',
    level: 100,
    coins: 2_000_000_000,
    shards: 5,
    points: { 4: 50 },
    resources: { 3: 250 },
    equipment: { 7: 3 },
    owned: { 0: [30, 31] },
  };
  control(server.game, { give });
  await ana.next(pushKeyChanged);
  expect(ana.character).toMatchObject({
    basicData: { level: 100, coins: 1_000_000_000 },
    minigameFree: { attempts: 8 },
    masteryData: expect.arrayContaining([50]),
  });
  expect(ana.character.resourceData[3]).toEqual({ count: 100, seen: true });
  expect(ana.character.dungEquipSet[2]![4]).toEqual({ item: 7, level: 2 });
  const account = server.game.accountOf(ana.character.player)!;
  expect(account.purchaseData).toMatchObject({ linkedShards: 5, unlinkedShards: 100 });
  expect(account).toMatchObject({ skins: [30, 31], titles: [0, 9, 10, 11, 12], flaresHP: [0, 5, 6, 7, 8, 14] });
  expect(bea.character.basicData.level).toBe(1);
});

it('reaches everybody who is there with notices and dismissals', async () => {
  const server = await startTestServer();
  const [ana, bea] = [await TestPlayer.signUp(server, 'Ana'), await TestPlayer.signUp(server, 'Bea')];
  control(server.game, {
    moveClock: { to: '2027-10-20' },
    notification: { title: 'Hello', text: 'there' },
    eventToken: { count: 3, player: bea.character.player },
  });
  expect(await ana.next(pushNotification)).toMatchObject({ title: 'Hello' });
  expect(await bea.next(pushEventToken)).toMatchObject({ event: 1, outcome: 0, found: 3, total: 3 });
  control(server.game, { block: { player: 'Ana', blocked: true } });
  expect(await ana.next(loginReply)).toMatchObject({ status: LoginStatus.blocked });
  control(server.game, { maintenance: true });
  expect(await bea.next(loginReply)).toMatchObject({ status: LoginStatus.maintenance });
  await Promise.all([ana.closed, bea.closed]);
});

it.each([
  [{ moveclock: {} }, 'only these controls'],
  [{ force: { miracle: true } }, 'can be forced'],
  [{ force: { dailyRewardAmount: true } }, 'can be forced'],
  [{ give: { player: 'Zed' } }, 'Nobody is called Zed'],
])('tells what is wrong with %j', async (wanted, message) => {
  const { game } = await startTestServer();
  expect(() => control(game, wanted as TestControls)).toThrow(message);
});
