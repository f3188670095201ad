import type { SoloRun } from './soloRun.ts';

/** A run with the answer to its last turn, in case that gets lost on the way. */
export interface OpenRun {
  run: SoloRun;
  /** The turns that had been played before it, and the frame in Base64. */
  lastReply?: { turnsBefore: number; frame: string };
}
