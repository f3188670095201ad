import {
  as,
  type Block,
  by,
  colour,
  type Fields,
  fixed,
  flag,
  i8,
  i16,
  ifAnyLeft,
  ifDone,
  latin,
  list,
  nothing,
  oneOf,
  record,
  str,
  times,
  u8,
  u16,
  u32,
  type ValueOf,
  when,
} from '../blocks.ts';
import { type DeedStatus, question } from '../exchange.ts';
import { FighterKind, FightMode, type Rewards, rewards, turnBlock } from '../records.ts';
import { partyPush } from './party.ts';

/**
 * Fighters are numbered through both teams: the first team has 0 to 2, the second 3 to 5. Only where it says "slot", the
 * three places of the own team are meant.
 */
export const TEAM_SIZE = 3;
/** Deadlines are seconds since the server's day began, and begin anew after so many. */
export const HALF_DAY = 43_200;

export interface Choice {
  target: number;
  /** Can't be changed any more. Until then allies merely see it. */
  confirmed: boolean;
  counter: boolean;
}

/** Three digits of one byte. */
const choice: Block<Choice> = {
  read: (from) => {
    const packed = from.u8();
    return { target: packed % 10, confirmed: packed % 100 >= 10, counter: packed >= 100 };
  },
  write: (to, { target, confirmed, counter }) => to.u8(target + (confirmed ? 10 : 0) + (counter ? 100 : 0)),
};

const arenaOnly = <T>(mode: FightMode, block: Block<T>) => when(() => mode === FightMode.arena, block);
const monsterFighter = record({ monster: u16, level: u8, maxHp: u16 });
const looks = { level: u8, maxHp: u16, name: latin, skin: u16, colour, hpFlare: u8 };

/** Damage kind × 10 + element of the fighter's adaptive skills. */
const adaptive = u8;

const fighter = (mode: FightMode) =>
  oneOf({
    [FighterKind.empty]: record({}),
    /** `hero` is the arena's. */
    [FighterKind.player]: record({ player: u32, ...looks, hero: arenaOnly(mode, u8), adaptive }),
    [FighterKind.monster]: monsterFighter,
    [FighterKind.hero]: record({ hero: u8, ...looks, adaptive }),
  });
export type FighterEntry = ValueOf<ReturnType<typeof fighter>>;

const fighterStatus = record({ status: u8, strength: i8, turns: u8, source: i8 });

/** How a fighter stands. HP and cap are left out while they are at the maximum. */
export interface Vitals {
  blight: number;
  /** Whoever reads none keeps what was known before. */
  shield?: number;
  hp?: number;
  erosion: number;
  hpCap?: number;
  statuses: ValueOf<typeof fighterStatus>[];
}

const statusList = list(fighterStatus);
const vitals: Block<Vitals> = {
  read: (from) => {
    const packed = from.u8();
    const shield = packed % 100 >= 10 ? from.u16() : undefined;
    const hp = packed >= 100 ? from.u16() : undefined;
    const erosion = from.u8();
    const hpCap = erosion > 0 ? from.u16() : undefined;
    return {
      blight: packed % 10,
      ...(shield !== undefined && { shield }),
      ...(hp !== undefined && { hp }),
      erosion,
      ...(hpCap !== undefined && { hpCap }),
      statuses: statusList.read(from),
    };
  },
  write: (to, { blight, shield, hp, erosion, hpCap, statuses }) => {
    to.u8(blight + (shield === undefined ? 0 : 10) + (hp === undefined ? 0 : 100));
    if (shield !== undefined) to.u16(shield);
    if (hp !== undefined) to.u16(hp);
    to.u8(erosion);
    if (erosion > 0) to.u16(hpCap ?? 0);
    statusList.write(to, statuses);
  },
};

const inMode =
  (...modes: FightMode[]) =>
  ({ mode }: { mode: FightMode }) =>
    modes.includes(mode);

/** A whole fight as one of its players sees it. Rooms and floors count from 0. */
const fightFields = {
  mode: as<FightMode>(u8),
  room: when(inMode(FightMode.dungeon, FightMode.grandDungeon), u8),
  place: when(inMode(FightMode.dungeon), record({ floor: u8, rooms: u8, dungeon: u8 })),
  /** The own team stands in the order of these, lowest first. */
  order: times(2 * TEAM_SIZE, u8),
  fighters: by(({ mode }: { mode: FightMode }) => times(2 * TEAM_SIZE, fighter(mode))),
  /** 0 for none. */
  challenge: when(inMode(FightMode.grandDungeon), u8),
  /** In seconds. */
  turnLength: u8,
  turn: u8,
  vitals: times(2 * TEAM_SIZE, vitals),
  /** Every usable skill of the receiving player, with the uses spent. */
  skills: list(record({ skill: u16, uses: u8 })),
} satisfies Fields;
const fightRecord = record(fightFields);
export type FightRecord = ValueOf<typeof fightRecord>;

/** How a fight stands after a turn. */
export const FightOutcome = { goesOn: 0, firstTeamWon: 1, secondTeamWon: 2, nextRoom: 3 } as const;
export type FightOutcome = (typeof FightOutcome)[keyof typeof FightOutcome];

/** What waits before a room of the Grand Dungeon. */
export const RoomReward = { none: 0, rewards: 1, checkpoint: 2 } as const;
export type RoomReward = (typeof RoomReward)[keyof typeof RoomReward];

const rank = record({ change: i16, points: i16, tier: u8, tierPoints: u8 });

export interface FightResult {
  /** Then the rewards are empty. */
  skippedTooMany: boolean;
  rewards?: Rewards;
  /** The arena's. */
  rank?: ValueOf<typeof rank>;
}

const result = <F extends Fields>(fields: F) => record(fields) as unknown as Block<FightResult | undefined>;
const arenaResult = result({ rewards, skippedTooMany: flag, rank });
const rewardedResult = result({ skippedTooMany: flag, rewards });
const unrewardedResult = result({ skippedTooMany: flag });
const noResult = nothing as Block<FightResult | undefined>;

interface TurnHead {
  outcome: FightOutcome;
  nextRoom?: { grandDungeon?: { reward: RoomReward } };
}

/** The losers of a dungeon get no result, and in the Grand Dungeon some rooms bring no rewards. */
const resultAfter = (mode: FightMode, { outcome, nextRoom }: TurnHead) => {
  if (outcome === FightOutcome.goesOn) return noResult;
  if (mode === FightMode.arena) return arenaResult;
  if (outcome === FightOutcome.secondTeamWon) return noResult;
  return nextRoom?.grandDungeon?.reward === RoomReward.none ? unrewardedResult : rewardedResult;
};

const turnFields = (mode: FightMode) => {
  const scored = ({ outcome }: TurnHead) =>
    mode !== FightMode.arena && (outcome === FightOutcome.firstTeamWon || outcome === FightOutcome.nextRoom);
  const inGrandDungeon = () => mode === FightMode.grandDungeon;
  return {
    turn: u8,
    /** When the next choice is due, see `HALF_DAY`. */
    deadline: u16,
    challengeKept: when(inGrandDungeon, flag),
    outcome: as<FightOutcome>(u8),
    block: turnBlock,
    nextRoom: when(
      ({ outcome }: TurnHead) => outcome === FightOutcome.nextRoom,
      record({
        monsters: times(TEAM_SIZE, oneOf({ [FighterKind.empty]: record({}), [FighterKind.monster]: monsterFighter })),
        grandDungeon: when(
          inGrandDungeon,
          record({
            challenge: u8,
            reward: as<RoomReward>(u8),
            restPrice: when(({ reward }: { reward: RoomReward }) => reward === RoomReward.checkpoint, u8),
          }),
        ),
      }),
    ),
    result: by((head: TurnHead) => resultAfter(mode, head)),
    newRecord: when(scored, flag),
    score: when(scored, u16),
  } satisfies Fields;
};
const turnUpdates = {
  [FightMode.dungeon]: record(turnFields(FightMode.dungeon)),
  [FightMode.arena]: record(turnFields(FightMode.arena)),
  [FightMode.grandDungeon]: record(turnFields(FightMode.grandDungeon)),
};
/** A resolved turn of a party fight, and what it led to. */
export type TurnUpdate = ValueOf<(typeof turnUpdates)[FightMode]>;

export const pushMatchStart = partyPush('matchStart', fightFields);

export const pushTurn = partyPush('turn', {
  mode: as<FightMode>(u8),
  update: by(({ mode }: { mode: FightMode }) => turnUpdates[mode]),
});

/** `slot` is the ally's. */
export const pushAllyChoice = partyPush('allyChoice', { slot: u8, skill: u16, choice });

/** The sender's slot × 10,000 + minute × 100 + second. */
const chatStamp = u16;
export const pushChat = partyPush('chat', { messages: list(record({ stamp: chatStamp, tokens: list(u8) })) });

/** The fight ended without a turn, because the other side left. */
export const pushFightEnd = partyPush('fightEnd', {
  mode: as<FightMode>(u8),
  turn: u8,
  outcome: as<FightOutcome>(u8),
  result: by(({ mode, outcome }: { mode: FightMode; outcome: FightOutcome }) => resultAfter(mode, { outcome })),
});

export const pushAllyRested = partyPush('allyRested', { slot: u8, hp: u16 });
/** For helping against a Dungeon Keeper; already paid. */
export const pushHelpReward = partyPush('helpReward', { shards: u8 });

export const ChoiceStatus = {
  accepted: 0,
  wrongTurn: 1,
  skillSpent: 2,
  noFight: 3,
  alreadyConfirmed: 4,
  tooLate: 5,
  refused: 6,
} as const;
export type ChoiceStatus = (typeof ChoiceStatus)[keyof typeof ChoiceStatus];

/**
 * `target` alone is seen from the player: 0 to 2 for the own side, 3 to 5 for the other. `turn` is the last one that the
 * player knows. A confirmed choice without a skill skips the turn.
 */
export const chooseSkill = question(
  47,
  { skill: u16, target: u8, counter: flag, confirm: flag, turn: u8 },
  {
    status: as<ChoiceStatus>(u8),
    confirmed: when(
      ({ status }: { status: number }) => status === ChoiceStatus.alreadyConfirmed,
      record({ skill: u16, target: u8, counter: flag }),
    ),
  },
);

export const SyncStatus = { inStep: 0, oneTurnMissed: 1, outOfStep: 2, noFight: 3 } as const;
export type SyncStatus = (typeof SyncStatus)[keyof typeof SyncStatus];

/** One digit for each slot, the first in the hundreds. */
const presence: Block<boolean[]> = {
  read: (from) => {
    const packed = from.u8();
    return [100, 10, 1].map((digit) => Math.floor(packed / digit) % 10 === 1);
  },
  write: (to, present) => to.u8(present.reduce((packed, here) => packed * 10 + (here ? 1 : 0), 0)),
};

const syncStatus = (wanted: number) => (reply: { status: number }) => reply.status === wanted;

/**
 * Compares what a player knows of a fight with the server's. Zeros alone ask for the whole fight. The missed turn has
 * the form of the fight's mode.
 */
export const syncFight = (mode: FightMode) =>
  question(
    48,
    { turn: u8, slot: u8, hpFirstTeam: u16, hpSecondTeam: u16, chatStamp },
    {
      status: as<SyncStatus>(u8),
      team: when(
        syncStatus(SyncStatus.inStep),
        ifAnyLeft(
          record({
            deadline: u16,
            choices: times(TEAM_SIZE, record({ skill: u16, choice })),
            present: presence,
            skipSpent: flag,
          }),
        ),
      ),
      missed: when(
        syncStatus(SyncStatus.oneTurnMissed),
        record({ spare: fixed(u8, 0), update: turnUpdates[mode] as Block<TurnUpdate> }),
      ),
      fight: when(syncStatus(SyncStatus.outOfStep), fightRecord),
    },
  );

export const leaveFight = question(49, {}, { result: u8 });
export const FIGHT_LEFT = 1;

export interface ChatMessage {
  stamp: number;
  /** Places in the table of the chat's words. */
  tokens: number[];
}
/** So many words fit into a message. */
export const MOST_CHAT_WORDS = 6;
/** So many places has their table, `inlineIconTable`. The server refuses others. */
export const CHAT_WORDS = 110;

/** The stamp stands between the tokens and their number. */
const sentMessage: Block<ChatMessage> = {
  read: (from) => {
    const count = from.u8();
    return { stamp: from.u16(), tokens: Array.from({ length: count }, () => from.u8()) };
  },
  write: (to, { stamp, tokens }) => {
    to.u8(tokens.length);
    to.u16(stamp);
    for (const token of tokens) to.u8(token);
  },
};
export const sendChat = question(40, { message: sentMessage }, { status: as<DeedStatus>(u8) });

export const RestStatus = { rested: 0, refused: 1, noTokens: 2 } as const;
export type RestStatus = (typeof RestStatus)[keyof typeof RestStatus];
export const restAtCheckpoint = question(19, {}, { status: as<RestStatus>(u8) });

/** Brings the queues and presets that led into this fight, and the hero picked for it. */
export const playAgain = question(
  97,
  {},
  {
    queues: list(record({ queue: u8, preset: u8 })),
    pick: record({ hero: u8, skin: when(({ hero }: { hero: number }) => hero > 0, u16) }),
  },
);

export const HelpStatus = {
  searching: 0,
  nobody: 1,
  notInDungeon: 2,
  runOver: 3,
  noStones: 4,
  limitReached: 5,
} as const;
export type HelpStatus = (typeof HelpStatus)[keyof typeof HelpStatus];

/** An ad pays when there is one, else a Summoner Stone. Repeated during a search it costs nothing. */
export const askKeeperHelp = question(
  38,
  { ad: ifAnyLeft(record({ mark: fixed(u8, 1), personalized: flag, spare: fixed(u8, 0), response: str })) },
  { status: as<HelpStatus>(u8), seconds: ifDone(u8) },
);
