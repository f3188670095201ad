import { as, flag, ifAnyLeft, record, toEnd, u8, u16 } from '../blocks.ts';
import { question } from '../exchange.ts';

/** What a game of Armory Memory is played for. More resources bring more time. */
export const MemoryPay = { free: 0, usual: 1, extraTime: 2 } as const;
export type MemoryPay = (typeof MemoryPay)[keyof typeof MemoryPay];

export const MemoryStatus = { started: 0, refused: 1, noFreeAttempt: 2, resourcesDiffer: 3 } as const;
export type MemoryStatus = (typeof MemoryStatus)[keyof typeof MemoryStatus];

/**
 * Begins a game. Each resource stands there as often as it is paid. Whoever has no equipment of the floor yet gets a
 * piece as a gift.
 */
export const startMemory = question(
  110,
  { floor: u8, pay: as<MemoryPay>(u8), resources: toEnd(u16) },
  { status: as<MemoryStatus>(u8), gift: ifAnyLeft(record({ item: u16, level: u8 })) },
);

/** Ends it. Only a win is answered, with the piece that it brings; item 0 for none. */
export const endMemory = question(111, { lost: flag, seconds: u8 }, { item: u16, level: u8 });
