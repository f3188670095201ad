import { DAY, type Milliseconds } from '../rules/numbers.ts';

/** Server days begin at 00:00 UTC and are counted from 1970 on. */
export const dayOf = (time: Milliseconds): number => Math.floor(time / DAY);

export const startOfDay = (day: number): Milliseconds => day * DAY;

/** Weeks begin on Monday, whose number is 0. Day 0 was a Thursday. */
export const weekOf = (day: number): number => Math.floor((day + 3) / 7);
export const dayOfWeek = (day: number): number => (day + 3) % 7;
export const startOfWeek = (week: number): Milliseconds => startOfDay(week * 7 - 3);
