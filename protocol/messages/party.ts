import { as, type Fields, flag, list, record, u8, u32, when } from '../blocks.ts';
import { type DeedStatus, exchange, fromClient, fromServer, question } from '../exchange.ts';
import { displayRow, heroPick } from '../records.ts';

/** Whether the player takes invitations. Leaves the party, all queues and open invitations in any case. */
export const setAvailability = question(43, { available: flag }, { status: as<DeedStatus>(u8) });

export const QueueStatus = { stored: 0, refused: 1, locked: 2, inParty: 3 } as const;
export type QueueStatus = (typeof QueueStatus)[keyof typeof QueueStatus];

/** The complete queues of a player, each place with the equipment set that is worn there. */
export const setQueues = question(
  46,
  {
    queues: list(record({ place: u8, preset: u8 })),
    helpQueues: list(record({ floor: u8, preset: u8 })),
  },
  {
    status: as<QueueStatus>(u8),
    /** Until the player may queue again. */
    lock: when(({ status }: { status: number }) => status === QueueStatus.locked, record({ minutes: u8, seconds: u8 })),
  },
);

export const InviteStatus = { done: 0, unreachable: 1, alreadyInvited: 2, refused: 3 } as const;
export type InviteStatus = (typeof InviteStatus)[keyof typeof InviteStatus];

/** Slot 0 or 1 of the party. Player 0 withdraws the slot's invitation. */
export const invitePlayer = question(44, { slot: u8, player: u32 }, { status: as<InviteStatus>(u8) });

export const ChallengeStatus = {
  done: 0,
  unknownPlayer: 1,
  unavailable: 2,
  noFellow: 3,
  noHero: 4,
  levelTooLow: 5,
  refused: 6,
} as const;
export type ChallengeStatus = (typeof ChallengeStatus)[keyof typeof ChallengeStatus];

/** A friendly match. The preset is the arena's. */
export const challengePlayer = question(122, { player: u32, preset: u8 }, { status: as<ChallengeStatus>(u8) });

/** Who is connected at a floor from 0 to 7, or at the Grand Dungeon, which is 8 here. */
export const fetchConnected = question(
  84,
  { place: u8 },
  { players: list(record({ player: u32, minutes: u8, status: u8 })) },
);

/** What the server tells parties and their fights unasked. 11 to 40 are theirs, and a new one takes the next. */
const partyForms = {
  invitation: 11,
  slotEmptied: 12,
  memberJoined: 13,
  memberReady: 14,
  matchStart: 15,
  turn: 16,
  allyChoice: 17,
  readyCheck: 18,
  readyCheckOver: 19,
  chat: 20,
  fightEnd: 21,
  memberHero: 22,
  allyRested: 23,
  friendlyMatch: 24,
  helpReward: 25,
} as const;

export const partyPush = <F extends Fields>(name: keyof typeof partyForms, fields: F) =>
  fromServer(5, fields, partyForms[name]);

export const pushInvitation = partyPush('invitation', { inviter: u32, row: displayRow });
/** A member left, or an invited player didn't come. */
export const pushSlotEmptied = partyPush('slotEmptied', { player: u32 });
/** Slot 1 or 2, as the receiver counts. */
export const pushMemberJoined = partyPush('memberJoined', { slot: u8, player: u32, row: displayRow });
export const pushMemberReady = partyPush('memberReady', { player: u32, queues: list(u8), pick: heroPick });
/** A match is about to start; whoever isn't ready leaves all queues. */
export const pushReadyCheck = partyPush('readyCheck', { mode: u8, keeperHelp: flag });
/** The match can't begin any more, so nobody has to say whether they are ready. */
export const pushReadyCheckOver = partyPush('readyCheckOver', {});
export const pushMemberHero = partyPush('memberHero', { player: u32, pick: heroPick });
export const pushFriendlyMatch = partyPush('friendlyMatch', { challenger: u32, row: displayRow });

export const InvitationAnswer = { received: 0, accepted: 1, declined: 2 } as const;
export type InvitationAnswer = (typeof InvitationAnswer)[keyof typeof InvitationAnswer];

export const answerInvitation = fromClient(50, { answer: as<InvitationAnswer>(u8), inviter: u32 }, 1);
export const JoinResult = { joined: 0, invalid: 1 } as const;
/** The same message; only who accepts gets an answer. */
export const acceptInvitation = exchange(answerInvitation, [fromServer(50, { result: u8 }, 1)] as const);

/** A start, turn or end of a fight has come; turn 0 for the start. */
export const confirmFightPush = fromClient(50, { turn: u8 }, 2);
export const answerReadyCheck = fromClient(50, { ready: flag }, 3);
export const answerFriendlyMatch = fromClient(50, { challenger: u32, accepted: flag, preset: u8 }, 4);
