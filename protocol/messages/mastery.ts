import { as, u8 } from '../blocks.ts';
import type { MasteryEntry } from '../catalogues/enumerations.ts';
import { question } from '../exchange.ts';

export const SpendStatus = { added: 0, refused: 1 } as const;
export type SpendStatus = (typeof SpendStatus)[keyof typeof SpendStatus];

/** Puts points into an affinity or a path. */
export const spendPoints = question(22, { entry: as<MasteryEntry>(u8), points: u8 }, { status: as<SpendStatus>(u8) });

export const ResetStatus = { done: 0, noPotion: 2, nothingSpent: 3 } as const;
export type ResetStatus = (typeof ResetStatus)[keyof typeof ResetStatus];

/** Takes all points back. The server knows whether it costs a potion. */
export const resetMastery = question(65, {}, { status: as<ResetStatus>(u8) });
