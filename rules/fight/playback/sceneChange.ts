import type { Blight } from '../../enumerations.ts';
import type { FighterNumber, OwnFirstSlot } from '../../numbers.ts';
import type { FighterStatus } from '../applyTurn.ts';

/** A piece of a log line. */
export interface LogSpan {
  text: string;
  /** A fighter's name, in the colour of its side. */
  side?: 'own' | 'enemy';
  /** The badge that stands before a fighter's name in a party fight. */
  badge?: OwnFirstSlot;
  isSkill?: true;
}
export type LogLine = readonly LogSpan[];

/** An effect over a fighter: its number, 0 for none, and its part: 0 for the one who acts, 1 for a target. */
export interface SlotEffect {
  effect: number;
  part: 0 | 1;
}

/** Of a fighter over whom nothing shows. */
export const atRest = {
  slotEffect: { effect: 0, part: 0 } satisfies SlotEffect,
  flashEffect: 0,
  flashPotency: 0,
  damageShown: 0,
  drainShown: 0,
  healShown: 0,
  shieldShown: 0,
} as const;

/** What a turn changes about a fighter on the scene, step by step. */
export interface FighterChange {
  currentHp?: number;
  shield?: number;
  /** In percent. */
  erosion?: number;
  /** The most HP that erosion leaves. */
  hpCap?: number;
  blight?: Blight;
  statuses?: readonly FighterStatus[];

  slotEffect?: SlotEffect;
  /** A status effect that the fighter just got, 0 for none, and its strength. */
  flashEffect?: number;
  flashPotency?: number;
  /** The number that pops up over the fighter, 0 for none. */
  damageShown?: number;
  drainShown?: number;
  healShown?: number;
  shieldShown?: number;

  actedThisTurn?: boolean;
  /** The skill chosen for the turn that plays, 0 for none, and whom it aims at. */
  chosenSkill?: number;
  targetSlot?: FighterNumber;
}

/** What changes on the scene at one moment of a turn. */
export interface SceneChange {
  /** The turn is over. */
  playbackStartedAt?: 0;
  fightEnded?: boolean;
  fighters?: ReadonlyMap<FighterNumber, FighterChange>;
  logLines?: readonly LogLine[];
  latestLine?: LogLine;
  actionSlots?: readonly FighterNumber[];
}
