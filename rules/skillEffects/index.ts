import { elements } from './elements.ts';
import { fightEvents } from './fightEvents.ts';
import type { EffectRow } from './rows.ts';
import { spells } from './spells.ts';
import type { SkillEffect } from './timeline.ts';
import { weapons } from './weapons.ts';

export type { AniP, PropertyTimeline, SkillEffect, TweenSegment } from './timeline.ts';
export { restingValues, timelineDuration } from './timeline.ts';

/** Shown in every fight, or by the first skills: their frames have to be there before it begins. */
const loadedBeforeFights = new Set([1, 2, 3, 4, 5, 6, 12, 13, 15, 16, 17, 33, 69, 106, 107, 110, 111, 112, 113]);

const noEffect: SkillEffect = { looks: 'nothing', frames: [], timelines: [], soundNumber: 0, precache: false };

function effectOfRow([looks, frames, soundNumber, ...parts]: EffectRow, number: number): SkillEffect {
  const timelines = parts.map((part) => (typeof part === 'function' ? part(frames.length) : part));
  return { looks, frames, timelines, soundNumber, precache: loadedBeforeFights.has(number) };
}

const rows = { ...fightEvents, ...weapons, ...elements, ...spells };

/** What a fighter's sprite and the images over it do, by effect number. */
export const skillEffects: readonly SkillEffect[] = [
  noEffect,
  ...Object.entries(rows).map(([number, row]) => effectOfRow(row, Number(number))),
];

const PLAIN_HIT = 8;

/** A newer server may name effects that this version doesn't have yet: they look like a plain hit. */
export const effectOf = (number: number): SkillEffect => skillEffects[number] ?? skillEffects[PLAIN_HIT]!;
