import { nameOf, readTable, text, whole } from './table.ts';
import { tints } from './tints.ts';

/** What the server watches during a room. `amount` is the number that the description tells. */
const challengeRules = {
  turnsAtMost: 'The room is won within that many turns.',
  nobodyFalls: 'No fighter of the team is defeated.',
  noSkillTwiceInARow: 'No fighter uses a skill that it used the turn before.',
  noHealing: 'No fighter of the team uses a skill that heals.',
  noCounters: 'No fighter of the team counters.',
  burstsAtLeast: 'The team causes that many elemental bursts.',
  differentSkillsAtLeast: 'Each fighter uses that many different skills.',
  hpNeverBelow: 'The HP of no fighter of the team falls below that many percent.',
  noShields: 'No fighter of the team gains a shield.',
  criticalHitsAtLeast: 'The team lands that many critical hits.',
} as const;

/** What the old gods like to see in the rooms of the Grand Dungeon. */
export const challenges = readTable(
  { name: text, rule: nameOf(challengeRules), amount: whole, sign: text, tint: nameOf(tints), description: text },
  `
number | name | rule | amount | sign | tint | description
1 | Short Visit | turnsAtMost | 6 | stopwatch | gold | Win this room within 6 turns. The gods have other appointments.
2 | Everybody Home | nobodyFalls | | three-friends | earth | Nobody may fall in this room. Count twice.
3 | No Encores | noSkillTwiceInARow | | cycle | violet | Never use the same skill twice in a row.
4 | Walk It Off | noHealing | | bandage-roll | blood | Use no skill that heals. It is only a scratch.
5 | Bad Manners | noCounters | | riposte | fire | Never counter. Let them finish, then hit them.
6 | Fireworks | burstsAtLeast | 2 | firework-rocket | water | Cause at least 2 elemental bursts.
7 | Variety Show | differentSkillsAtLeast | 3 | juggler | pink | Each of you uses at least 3 different skills.
8 | Glass Half Full | hpNeverBelow | 50 | glass-heart | ice | Nobody's HP may fall below half.
9 | Nothing to Hide Behind | noShields | | broken-shield | stone | Nobody may gain a shield.
10 | Critical Acclaim | criticalHitsAtLeast | 2 | laurels | air | Land at least 2 critical hits. The audience is demanding.
`,
);
