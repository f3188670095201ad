/**
 * Shows how fights turn out: `npm run balance`, `npm run balance 20000` for more runs, or `npm run balance 2000 arena` for
 * one of the tables.
 */

import { showArena, showGrandDungeon, showKeeperHelp, showParties } from './simulation/partyTables.ts';
import { showSolo } from './simulation/soloTable.ts';

const [runsWanted = '10000', wanted] = process.argv.slice(2);
const runs = Number(runsWanted);

/** Each with the part of the runs that its fights can have without taking much longer than the others. */
const tables: Record<string, () => void | Promise<void>> = {
  solo: () => showSolo(runs),
  parties: () => showParties(runs / 10),
  keepers: () => showKeeperHelp(runs / 10),
  grandDungeon: () => showGrandDungeon(runs / 40),
  arena: () => showArena(runs / 10),
};

const start = performance.now();
for (const [name, show] of Object.entries(tables)) if (!wanted || wanted === name) await show();
console.log(`\n${((performance.now() - start) / 1000).toFixed(1)} s`);
