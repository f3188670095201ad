import {
  as,
  type Block,
  colour,
  flag,
  i8,
  list,
  record,
  str,
  times,
  u8,
  u16,
  u32,
  type ValueOf,
  when,
} from './blocks.ts';
import { MASTERY_ENTRIES } from './catalogues/enumerations.ts';

/** How other players see a player. An unknown player has an empty name. */
export const displayRow = record({
  name: str,
  skin: u16,
  colour,
  level: u8,
  finalPath: u8,
  rankingFlare: u8,
  profileFlare: u8,
});
export type DisplayRow = ValueOf<typeof displayRow>;

/** A character as its owner knows it. */
export const character = record({
  level: u8,
  levelProgress: u8,
  coins: u32,
  skin: u16,
  colour,
  name: str,
  title: u16,
  hpFlare: u8,
  profileFlare: u8,
  rankingFlare: u8,
  communityBadge: flag,
});

export const houseObject = record({ object: u16, x: u8, y: u8, flipped: flag });
export type HouseObject = ValueOf<typeof houseObject>;

/** By `MasteryEntry`. */
export const masteryPoints = times(MASTERY_ENTRIES, u8);

/** Level and progress are the character's new ones, the rest is what was gained. */
export const rewards = record({
  level: u8,
  levelProgress: u8,
  experience: u32,
  coins: u32,
  resources: list(record({ resource: u16, count: u8 })),
  equipment: list(record({ item: u16, level: u8 })),
});
export type Rewards = ValueOf<typeof rewards>;

/** What an effect entry says beside its fighter. The numbers are those of the frames. */
export const EffectKind = {
  nothing: 0,
  damage: 1,
  heal: 2,
  hpDrain: 3,
  statusDamage: 4,
  hpGain: 5,
  shield: 6,
  block: 7,
  deflect: 8,
  evade: 9,
  elementalBurst: 10,
  hpLoss: 11,
  frenzy: 12,
  lateHpGain: 13,
  piercingDamage: 14,
  burstPicture: 15,
  erosion: 16,
} as const;
export type EffectKind = (typeof EffectKind)[keyof typeof EffectKind];

const valued = new Set<number>([1, 2, 3, 4, 5, 6, 7, 11, 12, 13, 14]);
const ofKind = <T>(kind: number, block: Block<T>) => when((effect: { kind: number }) => effect.kind === kind, block);

const fightEffect = record({
  kind: as<EffectKind>(u8),
  slot: u8,
  value: when((effect: { kind: number }) => valued.has(effect.kind), u16),
  x: ofKind(EffectKind.burstPicture, i8),
  y: ofKind(EffectKind.burstPicture, u8),
  hpCap: ofKind(EffectKind.erosion, u16),
  percent: ofKind(EffectKind.erosion, i8),
});
export type FightEffect = ValueOf<typeof fightEffect>;

export interface StatusEntry {
  /** Number of the status effect; 100 to 104 set the blight. */
  status: number;
  turns: number;
  slot: number;
  /** -3 to 3 */
  strength: number;
}

/** Slot and strength share a byte. */
const statusEntry: Block<StatusEntry> = {
  read: (from) => {
    const status = from.u8();
    const turns = from.i8();
    const packed = from.u8();
    return { status, turns, slot: Math.floor(packed / 10), strength: (packed % 10) - 3 };
  },
  write: (to, { status, turns, slot, strength }) => {
    to.u8(status);
    to.i8(turns);
    to.u8(slot * 10 + strength + 3);
  },
};

const effects = record({ entries: list(fightEffect), statuses: list(statusEntry) });
export type Effects = ValueOf<typeof effects>;

/** How an action went. */
export const ActionOutcome = { normal: 0, critical: 1, evaded: 2 } as const;
export type ActionOutcome = (typeof ActionOutcome)[keyof typeof ActionOutcome];

export interface TurnAction {
  actor: number;
  target: number;
  /** The fighter's own turn opens here: its statuses count down, its shield drops. */
  turnStart: boolean;
  counter: boolean;
  outcome: ActionOutcome;
  skill: number;
  /** The skill that was used in the end, when it is another one. */
  usedSkill?: number;
  effects: Effects;
}

const turnAction: Block<TurnAction> = {
  read: (from) => {
    const a = from.u8();
    const b = from.u8();
    const target = from.u8();
    const skill = from.u16();
    return {
      actor: a % 100,
      turnStart: a >= 100,
      target,
      counter: b >= 100,
      outcome: (Math.floor(b / 10) % 10) as ActionOutcome,
      skill,
      ...(b % 10 !== 0 && { usedSkill: from.u16() }),
      effects: effects.read(from),
    };
  },
  write: (to, action) => {
    to.u8(action.actor + (action.turnStart ? 100 : 0));
    to.u8((action.counter ? 100 : 0) + action.outcome * 10 + (action.usedSkill === undefined ? 0 : 1));
    to.u8(action.target);
    to.u16(action.skill);
    if (action.usedSkill !== undefined) to.u16(action.usedSkill);
    effects.write(to, action.effects);
  },
};

export interface TurnBlock {
  /** Eroded HP bars glow. */
  frenzy: boolean;
  actions: TurnAction[];
  before: Effects;
  after: Effects;
}

export const turnBlock: Block<TurnBlock> = {
  read: (from) => {
    const head = from.u8();
    const actions = Array.from({ length: head % 100 }, () => turnAction.read(from));
    return { frenzy: head >= 100, actions, before: effects.read(from), after: effects.read(from) };
  },
  write: (to, { frenzy, actions, before, after }) => {
    to.u8(actions.length + (frenzy ? 100 : 0));
    for (const action of actions) turnAction.write(to, action);
    effects.write(to, before);
    effects.write(to, after);
  },
};

export const FightMode = { dungeon: 0, arena: 1, grandDungeon: 2 } as const;
export type FightMode = (typeof FightMode)[keyof typeof FightMode];

export const FighterKind = { runOver: -1, empty: 0, player: 1, monster: 2, hero: 3 } as const;
export type FighterKind = (typeof FighterKind)[keyof typeof FighterKind];

/** The rooms of each set in which players build dungeons. */
export const MAKER_ROOMS = 10;

/** Who fights for a player in the arena, and in which skin. */
export const heroPick = record({ hero: u8, skin: u16 });
