/*
 * Checks when a player's phone rings, with a test push service in place of the real ones and a
 * clock that moves by hand. Before each test Ana and Bea sign up on a new server, and Bea's phone
 * is tied to her account. Tests then close or silence Bea's game, let Ana do something that
 * concerns her, and read what reaches the phone. The phone hands out its messages in order, so an
 * unwanted one would turn up in place of the one expected next.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { logout } from '../../protocol/messages/login.ts';
import { savePushToken } from '../../protocol/messages/notices.ts';
import {
  acceptInvitation,
  answerInvitation,
  challengePlayer,
  InvitationAnswer,
  invitePlayer,
  pushInvitation,
  setQueues,
} from '../../protocol/messages/party.ts';
import { fetchMeals } from '../../protocol/messages/refresh.ts';
import { optionOrder } from '../../rules/newPlayer.ts';
import { control } from '../testing/controls.ts';
import { startPushService, type TestBrowser } from '../testing/pushService.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer, type TestServer } from '../testing/testServer.ts';
import { tellNews } from './topics.ts';

let server: TestServer;
let service: Awaited<ReturnType<typeof startPushService>>;
let ana: TestPlayer;
let bea: TestPlayer;
let phone: TestBrowser;

const newPlayer = async (name: string): Promise<TestPlayer> => {
  const player = await TestPlayer.signUp(server, name);
  control(server.game, { give: { player: player.character.player, level: 30 } });
  return player;
};
const name = async (player: TestPlayer, token: string) => (await player.ask(savePushToken, { token })).result;
const idOf = ({ character }: TestPlayer): number => character.player;
/**
 * Closing the socket isn't enough: the server has to notice it first, or it would still take the
 * player for connected and wait for an answer before it calls.
 */
const leave = async (player: TestPlayer): Promise<void> => {
  player.socket.close();
  await player.closed;
  await vi.waitFor(() => expect(server.game.plays(player.character)).toBe(false));
};
/**
 * Gives a new TestPlayer on a new connection. Tests have to put it in place of the old one, whose
 * socket is closed.
 */
const comeBack = ({ login: { login } }: TestPlayer) =>
  TestPlayer.connect(server, { sID: login!.secureId, sSec: login!.secureCode });
const invite = async (slot = 0) => (await ana.ask(invitePlayer, { slot, player: idOf(bea) })).status;
const pass = (minutes: number) => control(server.game, { moveClock: { minutes } });

beforeEach(async () => {
  service = await startPushService();
  server = await startTestServer({ pushServices: [service.origin] });
  [ana, bea] = [await newPlayer('Ana'), await newPlayer('Bea')];
  phone = service.newBrowser();
  // The phone gets its token from the server first. Bea's client then names that token, which ties
  // the phone to her account.
  expect(await name(bea, await phone.leave(server))).toBe(0);
});

describe('a player who has closed the game', () => {
  it('hears of an invitation, and finds it', async () => {
    await leave(bea);
    expect(await invite()).toBe(0);
    const { notification, data, timeToLive } = await phone.next();
    expect(notification.title).toBe('Party Invite');
    expect(notification.body).toContain('party invitation from Ana');
    expect(timeToLive).toBe(25);
    // The message carries the frame without its first byte, the kind. With the kind put back, it
    // decodes like a frame from the connection.
    const frame = Uint8Array.of(pushInvitation.kind, ...JSON.parse(data.nData!));
    expect(pushInvitation.decode(frame)).toMatchObject({ inviter: idOf(ana), row: { level: 30 } });
    bea = await comeBack(bea);
    const accept = { answer: InvitationAnswer.accepted, inviter: idOf(ana) };
    expect(await bea.ask(acceptInvitation, accept)).toMatchObject({ result: 0 });
  });

  it('is called once by somebody who invites again and again', async () => {
    await leave(bea);
    for (let times = 0; times < 3; times++) {
      expect(await invite()).toBe(0);
      // Inviting player 0 takes the invitation back, so each round asks anew.
      await ana.ask(invitePlayer, { slot: 0, player: 0 });
    }
    pass(1);
    expect(await invite()).toBe(0);
    const [first, second] = [await phone.next(), await phone.next()];
    // The two messages lie a minute apart, so the second and third invitation of the loop didn't
    // ring.
    expect(Number(second.data.sentAt) - Number(first.data.sentAt)).toBeGreaterThanOrEqual(60);
  });

  it('is called by one party invitation at a time, whoever it is from, until they have answered or its time is over', async () => {
    const [cora, dora, emma] = [await newPlayer('Cora'), await newPlayer('Dora'), await newPlayer('Emma')];
    const inviteBy = async (...players: TestPlayer[]) => {
      for (const player of players) {
        expect(await player.ask(invitePlayer, { slot: 0, player: idOf(bea) })).toMatchObject({ status: 0 });
      }
    };
    const ring = async () => {
      const { title, body } = (await phone.next()).notification;
      return `${title} from ${body.match(/from ([a-z]+)/i)![1]}`;
    };
    for (const player of [bea, cora]) player.character.heroPick = { hero: 1, skin: 1 };
    bea.character.followedList = [idOf(cora)];
    await leave(bea);
    await inviteBy(ana, cora);
    await cora.ask(challengePlayer, { player: idOf(bea), preset: 0 });
    // Cora's party invitation stays silent, because Ana's rang first and is still open. Her
    // friendly match isn't counted among the invitations and rings beside it.
    expect([await ring(), await ring()]).toEqual(['Party Invite from Ana', 'Friendly Match Invite from Cora']);
    bea = await comeBack(bea);
    await bea.tell(answerInvitation, { answer: InvitationAnswer.declined, inviter: idOf(ana) });
    await leave(bea);
    await inviteBy(dora, emma);
    // An invitation lasts 25 seconds. After 30, Dora's no longer keeps others silent and Ana's
    // rings, while Emma's came too early.
    control(server.game, { moveClock: { seconds: 30 } });
    await inviteBy(ana);
    expect([await ring(), await ring()]).toEqual(['Party Invite from Dora', 'Party Invite from Ana']);
  });

  it('can be invited for half an hour, if they want to and can be reached', async () => {
    await leave(bea);
    pass(29);
    expect(await invite()).toBe(0);
    // By now 31 minutes have passed since Bea left, one more than allowed.
    pass(2);
    expect(await invite()).not.toBe(0);
    bea = await comeBack(bea);
    // She has only just left, so it is this switch that keeps the invitation out, not the half
    // hour.
    bea.character.available = false;
    await leave(bea);
    expect(await invite()).not.toBe(0);
  });

  it('hears nothing on a device that somebody else has by now, or nobody', async () => {
    const cora = await newPlayer('Cora');
    // The same phone has the same token, so naming it for Cora takes it away from Bea, who can't
    // be reached any more.
    expect(await name(cora, await phone.leave(server))).toBe(0);
    await leave(bea);
    expect(await invite()).not.toBe(0);
    // Logging out frees the phone from Cora too, and it then belongs to nobody.
    await cora.tell(logout, { secureId: cora.login.login!.secureId });
    expect(server.game.devices.canReach(server.game.accountOf(idOf(cora))!)).toBe(false);
  });

  it('is forgotten by a device that is gone', async () => {
    phone.isGone = true;
    await leave(bea);
    // The invitation itself still succeeds, since the server learns that the device is gone only
    // when it tries to send. That is why the next check has to wait.
    expect(await invite()).toBe(0);
    await vi.waitFor(() => expect(server.game.devices.canReach(server.game.accountOf(idOf(bea))!)).toBe(false));
  });
});

describe('a player whose game is open', () => {
  it('is called when it says nothing for three seconds', async () => {
    await bea.ask(setQueues, { queues: [{ place: 0, preset: 0 }], helpQueues: [] });
    await ana.ask(setQueues, { queues: [{ place: 0, preset: 0 }], helpQueues: [] });
    // The first step gives the queues time to bring the two together, the second is the silence
    // after which the phone rings. They are separate because the three seconds start only when the
    // question is asked.
    control(server.game, { moveClock: { seconds: 20 } });
    control(server.game, { moveClock: { seconds: 3 } });
    // The time to live counts from the question and not from the ringing, so the three seconds of
    // silence are already taken off. The call for a match that has begun would last far longer.
    expect(await phone.next()).toMatchObject({ notification: { title: 'Multiplayer Dungeon' }, timeToLive: 12 });
  });

  it('is left alone when it answers, when nobody waits any more, and by what a login tells', async () => {
    await invite();
    // Any message will do as a sign of life. It needn't have to do with the invitation.
    await bea.ask(fetchMeals, {});
    control(server.game, { moveClock: { seconds: 3 } });
    await ana.ask(invitePlayer, { slot: 0, player: 0 });
    await invite(1);
    // Bea stays silent this time, but the invitation is gone when the three seconds are over, so
    // there is nothing left to call her for.
    await ana.ask(invitePlayer, { slot: 1, player: 0 });
    control(server.game, { moveClock: { seconds: 3 } });
    await invite();
    // The new connection differs from the one that the invitation went to, and whoever has logged
    // in since counts as having heard.
    bea = await comeBack(bea);
    control(server.game, { moveClock: { seconds: 3 } });
    bea.character.followedList = [idOf(ana)];
    ana.character.heroPick = { hero: 1, skin: 1 };
    bea.character.heroPick = { hero: 1, skin: 1 };
    await ana.ask(challengePlayer, { player: idOf(bea), preset: 0 });
    control(server.game, { moveClock: { seconds: 3 } });
    // The friendly match is the first thing to arrive, which shows that none of the three
    // invitations before it rang.
    expect(await phone.next()).toMatchObject({ notification: { title: 'Friendly Match Invite' } });
  });
});

describe('the address of a device', () => {
  it('is taken from browsers alone', async () => {
    const other = service.newBrowser();
    const { keys } = other.subscription();
    const refused = 'refused with 400';
    // Each endpoint breaks a rule of its own: a wrong scheme, a port, a user name, a host that
    // only contains or resembles a known one, or too great a length.
    for (const endpoint of [
      'http://127.0.0.1:8000/test',
      'https://127.0.0.1/',
      'http://fcm.googleapis.com/fcm/send/1',
      'https://fcm.googleapis.com:8443/fcm/send/1',
      'https://fcm.googleapis.com@evil.example/',
      'https://me@fcm.googleapis.com/fcm/send/1',
      'https://evil.example/fcm.googleapis.com',
      'https://evil-push.apple.com/',
      'https://push.apple.com.evil.example/',
      'file:///etc/passwd',
      'none',
      `https://fcm.googleapis.com/${'1'.repeat(1_000)}`,
    ]) {
      expect(await other.leave(server, { endpoint }), endpoint).toBe(refused);
    }
    const secret = { auth: keys.auth };
    // Both keys have to be there and fit. A p256dh key is a point on the P-256 curve, far longer
    // than four characters.
    for (const wrong of [{}, secret, { ...secret, p256dh: 'AAAA' }, { p256dh: keys.p256dh, auth: '' }]) {
      expect(await other.leave(server, { keys: wrong })).toBe(refused);
    }
    for (const endpoint of [
      'https://fcm.googleapis.com/fcm/send/1',
      'https://updates.push.services.mozilla.com/wpush/v2/1',
      'https://web.push.apple.com/1',
      'https://wns2-db5p.notify.windows.com/w/?token=1',
    ]) {
      // What an accepted subscription gets back is its token, 64 hexadecimal digits. Subdomains
      // and queries in the endpoint are fine.
      expect(await other.leave(server, { endpoint }), endpoint).toMatch(/^[0-9a-f]{64}$/);
    }
  });

  it('has the same token each time, is forgotten after five minutes, and there are never too many', async () => {
    const other = service.newBrowser();
    const token = await other.leave(server);
    // The token follows from the subscription, so another time zone doesn't change it.
    expect(await other.leave(server, { timeZone: 'Asia/Tokyo' })).toBe(token);
    pass(6);
    // After six minutes a token that no account has claimed is as unknown as one that never
    // existed.
    expect([await name(bea, token), await name(bea, 'made up')]).toEqual([2, 2]);
    const tokens = [];
    for (let i = 0; i < 120; i++) tokens.push(await service.newBrowser().leave(server));
    expect(tokens.at(-1)).toBe('refused with 400');
    // Players who come from the same place as the others aren't kept out.
    expect(await name(bea, await phone.leave(server))).toBe(0);
  });
});

describe('news', () => {
  /** Looks at the given time whether there is something to tell. */
  const lookAt = (...times: string[]) =>
    times.reduce(async (before, time) => {
      // Each look waits for the one before, because all of them share one clock and have to happen
      // in the given order.
      await before;
      control(server.game, { moveClock: { to: `2027-${time}Z` } });
      await tellNews(server.game);
    }, Promise.resolve());
  const heard = async () => {
    const { notification, data, timeToLive } = await phone.next();
    expect(timeToLive).toBe(24 * 3600);
    // sentAt is in seconds, Date takes milliseconds. The slice leaves month, day and time, such as
    // 10-18T07:00.
    return [notification.title, new Date(Number(data.sentAt) * 1000).toISOString().slice(5, 16)];
  };
  const choose = (option: 'events' | 'promotions', on: boolean) => {
    // Options are kept by position, so the index has to come from optionOrder.
    server.game.accountOf(idOf(bea))!.optionData[optionOrder.indexOf(option)] = on;
  };

  it('reach those who are away, by day, one a day and each once', async () => {
    await lookAt('10-17T12:00');
    bea = await comeBack(bea);
    choose('promotions', true);
    await leave(bea);
    // Rome is two hours ahead. A week later there are sales that nobody has told her of, on whatever day it is.
    await lookAt('10-18T06:59', '10-18T07:00', '10-18T12:00', '10-25T20:30', '10-26T10:00', '10-26T12:00');
    // 06:59 is 08:59 in Rome and still too early, 07:00 is nine o'clock. At noon she knows
    // already, and 20:30 on the 25th is 22:30, too late, so the sales wait for the next day.
    expect(await heard()).toEqual(['Halloween Event', '10-18T07:00']);
    expect(await heard()).toEqual(['Shop Promotions', '10-26T10:00']);
  });

  it('wait for the next start when the server ends before everybody knows', async () => {
    await leave(bea);
    // Nothing can be sent once the devices are closed. The event must not be noted as told then,
    // or she would never hear of it.
    server.game.devices.close();
    await lookAt('10-18T12:00');
    expect(server.game.accountOf(idOf(bea))!.told.events).toBe(0);
  });

  it('leave out whoever was there since, and what they have switched off', async () => {
    // Bea is still connected at this first look, and by the second she has been there since the
    // event began, so Halloween never rings.
    await lookAt('10-18T12:00');
    bea = await comeBack(bea);
    await leave(bea);
    await lookAt('10-20T12:00');
    choose('events', false);
    await lookAt('12-15T12:00');
    choose('events', true);
    await lookAt('12-16T12:00');
    // Christmas still arrives on the 16th, so the look on the 15th, with events switched off,
    // wasn't counted as telling her.
    expect(await heard()).toEqual(['Christmas Event', '12-16T12:00']);
  });
});
