import {
  EffectKind,
  type Effects,
  type FightEffect,
  type StatusEntry,
  type TurnBlock,
} from '../../protocol/records.ts';
import type { Blight } from '../enumerations.ts';
import type { FighterNumber } from '../numbers.ts';

/** A status effect on a fighter. */
export interface FighterStatus {
  effect: number;
  /** -3 to 3 */
  strength: number;
  turns: number;
  /** The fighter that applied it. */
  source: FighterNumber;
}

/** What a turn can change about a fighter. */
export interface FighterState {
  maxHp: number;
  hp: number;
  shield: number;
  blight: Blight;
  /** In percent. */
  erosion: number;
  /** The most HP that erosion leaves. HP and shield together never exceed it. */
  hpCap: number;
  statuses: readonly FighterStatus[];
}

/** By fighter number: two in a solo fight, six in a party fight, the first half of them one side. */
export type Fighters = readonly FighterState[];

/** Status entries from here on set the blight. */
const BLIGHT_ENTRIES = 100;
const LAST_BLIGHT: Blight = 4;
/** A status effect that only one fighter of a side can have. */
export const PROMINENCE = 26;

export const newFighterState = (maxHp: number): FighterState => ({
  maxHp,
  hp: maxHp,
  shield: 0,
  blight: 0,
  erosion: 0,
  hpCap: maxHp,
  statuses: [],
});

export const areOnOneSide = (fighters: Fighters, one: FighterNumber, other: FighterNumber): boolean =>
  one < fighters.length / 2 === other < fighters.length / 2;

/** Keeps HP and shield below the cap. A fallen fighter has no status effects. */
export const withinLimits = (fighter: FighterState): FighterState => {
  const hpCap = fighter.hpCap || fighter.maxHp;
  const hp = Math.max(0, Math.min(hpCap, fighter.hp));
  const shield = Math.min(fighter.shield, hpCap - hp);
  return { ...fighter, hpCap, hp, shield, statuses: hp > 0 ? fighter.statuses : [] };
};

const gainHp = (fighter: FighterState, hp: number) => withinLimits({ ...fighter, hp: fighter.hp + hp });

const takeDamage = (fighter: FighterState, damage: number): FighterState => {
  const absorbed = Math.min(fighter.shield, damage);
  return withinLimits({ ...fighter, shield: fighter.shield - absorbed, hp: fighter.hp - (damage - absorbed) });
};

type Change = (fighter: FighterState, value: number, effect: FightEffect) => FighterState;

const losesHp: Change = (fighter, value) => gainHp(fighter, -value);
const recovers: Change = (fighter, value) => (fighter.hp > 0 ? gainHp(fighter, value) : fighter);

/** Kinds that are missing only show something. */
const changes: Partial<Record<EffectKind, Change>> = {
  [EffectKind.damage]: takeDamage,
  [EffectKind.heal]: gainHp,
  [EffectKind.hpDrain]: gainHp,
  [EffectKind.statusDamage]: losesHp,
  [EffectKind.hpGain]: recovers,
  [EffectKind.shield]: (fighter, value) => withinLimits({ ...fighter, shield: fighter.shield + value }),
  [EffectKind.block]: takeDamage,
  [EffectKind.hpLoss]: takeDamage,
  [EffectKind.frenzy]: losesHp,
  [EffectKind.lateHpGain]: recovers,
  [EffectKind.piercingDamage]: losesHp,
  [EffectKind.erosion]: (fighter, _value, { hpCap = 0, percent = 0 }) =>
    withinLimits({ ...fighter, erosion: percent, hpCap }),
};

const withFighter = (fighters: Fighters, number: FighterNumber, fighter: FighterState): Fighters =>
  fighters[number] === fighter ? fighters : fighters.with(number, fighter);

export const applyEffect = (fighters: Fighters, effect: FightEffect): Fighters => {
  const fighter = fighters[effect.slot];
  const change = changes[effect.kind];
  if (!fighter || !change) return fighters;
  return withFighter(fighters, effect.slot, change(fighter, effect.value ?? 0, effect));
};

/** The same effect in the same strength lasts as long as the longer of the two. Turns below 0 shorten it. */
const mergeStatus = (statuses: readonly FighterStatus[], change: FighterStatus): readonly FighterStatus[] => {
  if (change.effect === 0 || change.turns === 0) return statuses;
  const place = statuses.findIndex(({ effect, strength }) => effect === change.effect && strength === change.strength);
  const present = statuses[place];
  if (!present) return change.turns > 0 ? [change, ...statuses] : statuses;
  const turns = change.turns > 0 ? Math.max(present.turns, change.turns) : present.turns + change.turns;
  return turns > 0 ? statuses.with(place, { ...present, turns }) : statuses.toSpliced(place, 1);
};

export const applyStatus = (fighters: Fighters, entry: StatusEntry, source: FighterNumber): Fighters => {
  const { slot, status: effect, strength, turns } = entry;
  const target = fighters[slot];
  if (!target) return fighters;
  if (effect >= BLIGHT_ENTRIES) {
    const blight = effect - BLIGHT_ENTRIES;
    return blight > LAST_BLIGHT ? fighters : fighters.with(slot, { ...target, blight: blight as Blight });
  }
  const others =
    effect === PROMINENCE
      ? fighters.map((fighter, number) =>
          areOnOneSide(fighters, number, slot)
            ? { ...fighter, statuses: fighter.statuses.filter((status) => status.effect !== PROMINENCE) }
            : fighter,
        )
      : fighters;
  if (target.hp === 0) return others;
  const statuses = mergeStatus(others[slot]!.statuses, { effect, strength, turns, source });
  return others.with(slot, { ...target, statuses });
};

export const applyEffects = (fighters: Fighters, { entries, statuses }: Effects, source: FighterNumber): Fighters =>
  statuses.reduce(
    (before, entry) => applyStatus(before, entry, source),
    entries.reduce<Fighters>(applyEffect, fighters),
  );

/** Whether the turns of a status effect count down at the turns of the fighter that applied it. */
type CountsOnSourceTurns = (effect: number) => boolean;

/** What happens before a fighter acts for the first time in a turn: status effects count down and its shield drops. */
export const openOwnTurn = (
  fighters: Fighters,
  actor: FighterNumber,
  countsOnSourceTurns: CountsOnSourceTurns,
): Fighters =>
  fighters.map((fighter, number) => {
    const statuses = fighter.statuses.flatMap((status) => {
      const counts = countsOnSourceTurns(status.effect) ? status.source === actor : number === actor;
      if (!counts) return [status];
      return status.turns > 1 ? [{ ...status, turns: status.turns - 1 }] : [];
    });
    return number === actor ? { ...fighter, statuses, shield: 0 } : { ...fighter, statuses };
  });

/** The fighters after a turn. An action of a fallen fighter does nothing. */
export const applyTurn = (fighters: Fighters, turn: TurnBlock, countsOnSourceTurns: CountsOnSourceTurns): Fighters => {
  let now = applyEffects(fighters, turn.before, 0);
  for (const { actor, turnStart, effects } of turn.actions) {
    if (turnStart) now = openOwnTurn(now, actor, countsOnSourceTurns);
    if ((now[actor]?.hp ?? 0) > 0) now = applyEffects(now, effects, actor);
  }
  return applyEffects(now, turn.after, 0);
};
