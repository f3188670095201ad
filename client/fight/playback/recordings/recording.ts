/*
 * Turns short calls into complete turn records, so that a sample turn can be written by hand. Each
 * builder spreads its defaults first and the caller's extras last, so an extra wins over a
 * default. Effect entries and status changes go into actions, actions into a turn, and the turn
 * stands beside its cast in a recording. Nothing here works out damage or checks that the numbers
 * fit the fighters.
 */
import {
  ActionOutcome,
  EffectKind,
  type FightEffect,
  type StatusEntry,
  type TurnAction,
  type TurnBlock,
} from '../../../../protocol/records.ts';
import { FighterKind } from '../../../../rules/enumerations.ts';
import type { FighterNumber } from '../../../../rules/numbers.ts';
import { type Fighter, newFighter } from '../../../store/fightValues.ts';
import type { Cast } from '../cast.ts';

/** A turn to look at without a server, with everybody who takes part in it. */
export interface Recording {
  title: string;
  cast: Cast;
  turn: TurnBlock;
}

/** Strength and turns of a status effect, by its number. */
type Statuses = Record<number, [strength: number, turns: number]>;

export const hero = (name: string, skin: number, vitals: Partial<Fighter['vitals']> = {}): Fighter =>
  fighter(FighterKind.player, 1, { name, sprite: skin, picture: `skins/${skin}.png` }, vitals);

/**
 * The number serves as id, sprite and picture alike, whereas a hero's id is 1 whatever the skin.
 */
export const monster = (name: string, number: number, vitals: Partial<Fighter['vitals']> = {}): Fighter =>
  fighter(FighterKind.monster, number, { name, sprite: number, picture: `monsters/${number}.png` }, vitals);

const fighter = (
  kind: FighterKind,
  id: number,
  looks: Partial<Fighter['looks']>,
  vitals: Partial<Fighter['vitals']>,
): Fighter => {
  const empty = newFighter();
  // Later defaults build on maxHp: { hp: 120 } gives 120 of 200 with hpCap 200, and { maxHp: 80 }
  // gives 80 for all three.
  const { maxHp = 200, hp = maxHp, hpCap = maxHp } = vitals;
  // The three resolved values must come last in vitals, or those of the empty fighter would stand
  // wherever the caller left one out.
  return {
    ...empty,
    kind,
    id,
    level: 12,
    looks: { ...empty.looks, ...looks },
    vitals: { ...empty.vitals, ...vitals, maxHp, hp, hpCap },
  };
};

/**
 * The test is against undefined, so a value of 0 is kept, while an omitted one leaves no key at
 * all.
 */
export const entry = (
  kind: keyof typeof EffectKind,
  slot: FighterNumber,
  value?: number,
  more: Partial<FightEffect> = {},
): FightEffect => ({ kind: EffectKind[kind], slot, ...(value !== undefined && { value }), ...more });

/**
 * Object keys arrive as strings, hence Number. They come in ascending order, however the caller
 * wrote them, and a status can appear once per call.
 */
export const statuses = (slot: FighterNumber, changes: Statuses): StatusEntry[] =>
  Object.entries(changes).map(([status, [strength, turns]]) => ({ status: Number(status), strength, turns, slot }));

interface How extends Partial<TurnAction> {
  statuses?: StatusEntry[];
}

/**
 * The statuses are taken out of the extras because they belong inside effects. Passing effects as
 * an extra replaces entries and statuses together.
 */
export const uses = (
  actor: FighterNumber,
  skill: number,
  target: FighterNumber,
  entries: FightEffect[] = [],
  { statuses = [], ...how }: How = {},
): TurnAction => ({
  actor,
  skill,
  target,
  turnStart: true,
  counter: false,
  outcome: ActionOutcome.normal,
  effects: { entries, statuses },
  ...how,
});

/**
 * An extra before or after replaces the whole block, so it has to bring both entries and statuses.
 */
export const turn = (actions: TurnAction[], more: Partial<TurnBlock> = {}): TurnBlock => ({
  frenzy: false,
  actions,
  before: { entries: [], statuses: [] },
  after: { entries: [], statuses: [] },
  ...more,
});
