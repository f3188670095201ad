import { u8, u16 } from '../blocks.ts';
import { question } from '../exchange.ts';

export const SyncStatus = { inStep: 0, oneTurnMissed: 1, outOfStep: 2, noFight: 3 } as const;

/** Compares what a player knows of the fight with the server's. Zeros alone ask for the whole fight. */
export const syncFight = question(
  48,
  { turn: u8, slot: u8, hpFirstTeam: u16, hpSecondTeam: u16, chatStamp: u16 },
  { status: u8 },
);
