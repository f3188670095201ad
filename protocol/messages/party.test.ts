/*
 * Checks frames about parties, invitations and other players in both directions against literal
 * bytes. The second byte tells apart messages that share a number: 12, 13, 14 and 18 among the
 * pushes of message 5, and 1 to 4 among the client's answers of message 50. The reply to an
 * accepted invitation begins with 50, 1 like the answer itself, so only the direction separates
 * them.
 */
import { expect, it } from 'vitest';
import type { Frame } from '../exchange.ts';
import {
  acceptInvitation,
  answerFriendlyMatch,
  answerInvitation,
  answerReadyCheck,
  confirmFightPush,
  fetchConnected,
  InvitationAnswer,
  invitePlayer,
  pushMemberJoined,
  pushMemberReady,
  pushReadyCheck,
  pushSlotEmptied,
  setQueues,
} from './party.ts';
import { blockPlayer, suggestPlayers } from './players.ts';

/**
 * The colour has 0xff as its top byte, which isn't sent, so decoding has to put it back for the
 * rows to match.
 */
const ana = { name: 'Ana', skin: 300, colour: 0xff0073ff, level: 7, finalPath: 0, rankingFlare: 1, profileFlare: 2 };
/**
 * The name follows its length 3, skin 300 is 1, 44 and the colour is 0, 115, 255. Both rows that
 * use these bytes come from the server, so the high byte stands first.
 */
const anaBytes = [3, 65, 110, 97, 1, 44, 0, 115, 255, 7, 0, 1, 2];

/**
 * The lock is written because status 2 is `locked`; with another status the frame would end after
 * it.
 */
const frames: [string, Frame, unknown, number[]][] = [
  [
    'floors 1 and 3 and help on floor 2',
    setQueues.request,
    {
      queues: [
        { place: 0, preset: 1 },
        { place: 2, preset: 0 },
      ],
      helpQueues: [{ floor: 1, preset: 4 }],
    },
    [46, 2, 0, 1, 2, 0, 1, 1, 4],
  ],
  ['a lock of 4:31', setQueues.replies[0]!, { status: 2, lock: { minutes: 4, seconds: 31 } }, [46, 2, 4, 31]],
  ['player 258 invited into the second place', invitePlayer.request, { slot: 1, player: 258 }, [44, 1, 2, 1, 0, 0]],
  [
    'who is connected',
    fetchConnected.replies[0]!,
    { players: [{ player: 258, minutes: 3, status: 4 }] },
    [84, 1, 0, 0, 1, 2, 3, 4],
  ],
  ['a member who left', pushSlotEmptied, { player: 258 }, [5, 12, 0, 0, 1, 2]],
  ['a new member', pushMemberJoined, { slot: 2, player: 258, row: ana }, [5, 13, 2, 0, 0, 1, 2, ...anaBytes]],
  [
    'a member who is ready',
    pushMemberReady,
    { player: 258, queues: [0, 50], pick: { hero: 3, skin: 300 } },
    [5, 14, 0, 0, 1, 2, 2, 0, 50, 3, 1, 44],
  ],
  ['a ready check', pushReadyCheck, { mode: 2, keeperHelp: false }, [5, 18, 2, 0]],
  [
    'an invitation declined',
    answerInvitation,
    { answer: InvitationAnswer.declined, inviter: 258 },
    [50, 1, 2, 2, 1, 0, 0],
  ],
  ['an invitation that is over', acceptInvitation.replies[0]!, { result: 1 }, [50, 1, 1]],
  ['the seventh turn was received', confirmFightPush, { turn: 7 }, [50, 2, 7]],
  ['ready', answerReadyCheck, { ready: true }, [50, 3, 1]],
  [
    'a friendly match accepted',
    answerFriendlyMatch,
    { challenger: 258, accepted: true, preset: 5 },
    [50, 4, 2, 1, 0, 0, 1, 5],
  ],
  ['player 258 blocked', blockPlayer.request, { player: 258, block: true }, [94, 2, 1, 0, 0, 1]],
  [
    'a suggested name',
    suggestPlayers.replies[0]!,
    { players: [{ player: 258, row: ana }] },
    [96, 1, 0, 0, 1, 2, ...anaBytes],
  ],
];

it.each(frames)('%s', (_name, frame, values, bytes) => {
  expect([...frame.encode(values)]).toEqual(bytes);
  // Starts from the literal bytes, so reading is tested even where writing has the same mistake.
  expect(frame.decode(Uint8Array.from(bytes))).toEqual(values);
});
