import { challenges } from '../../../content/challenges.ts';
import { effectsOfSkill } from '../../../content/play.ts';
import { TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import { ActionOutcome, EffectKind, type TurnBlock } from '../../../protocol/records.ts';
import type { Fighters } from '../../../rules/fight/applyTurn.ts';
import type { Chance } from '../../chance.ts';
import { burstsOf } from '../score.ts';

/** What the old gods have seen in a room, so far. */
interface Seen {
  turns: number;
  bursts: number;
  criticalHits: number;
  /** By slot, in the order of their use. */
  skills: number[][];
  counters: boolean;
  shields: boolean;
  falls: boolean;
  /** The least that somebody's HP fell to, in percent. */
  leastHp: number;
}

/** A wish of theirs for one room. */
export interface Challenge {
  number: number;
  kept: boolean;
  seen: Seen;
}

const nothingSeen = (): Seen => ({
  turns: 0,
  bursts: 0,
  criticalHits: 0,
  skills: Array.from({ length: TEAM_SIZE }, () => []),
  counters: false,
  shields: false,
  falls: false,
  leastHp: 100,
});

/** Another one than in the last room. */
export const newChallenge = (last: number, chance: Chance): Challenge => ({
  number: chance.pick(challenges.filter(({ number }) => number !== last)).number,
  kept: true,
  seen: nothingSeen(),
});

const heals = (skill: number): boolean =>
  effectsOfSkill(skill).some(({ does }) => does === 'heal' || does === 'revive');

/** Whether a wish can still be kept; those who ask for something have to wait for it until the room is won. */
const stands: Record<
  (typeof challenges)[number]['rule'],
  (seen: Seen, amount: number, room: { won: boolean; standing: boolean[] }) => boolean
> = {
  turnsAtMost: ({ turns }, amount, { won }) => turns < amount || (won && turns === amount),
  nobodyFalls: ({ falls }) => !falls,
  noSkillTwiceInARow: ({ skills }) => skills.every((used) => used.every((skill, place) => skill !== used[place - 1])),
  noHealing: ({ skills }) => !skills.flat().some(heals),
  noCounters: ({ counters }) => !counters,
  burstsAtLeast: ({ bursts }, amount, { won }) => !won || bursts >= amount,
  differentSkillsAtLeast: ({ skills }, amount, { won, standing }) =>
    !won || skills.every((used, slot) => !standing[slot] || new Set(used).size >= amount),
  hpNeverBelow: ({ leastHp }, amount) => leastHp >= amount,
  noShields: ({ shields }) => !shields,
  criticalHitsAtLeast: ({ criticalHits }, amount, { won }) => !won || criticalHits >= amount,
};

const afterTurn = (seen: Seen, { actions, before, after }: TurnBlock, was: Fighters, is: Fighters): Seen => {
  const own = actions.filter(({ actor, skill }) => actor < TEAM_SIZE && skill > 0);
  const effects = [before, ...actions.map((action) => action.effects), after].flatMap(({ entries }) => entries);
  const hurt = is.slice(0, TEAM_SIZE).filter(({ hp }, slot) => hp < was[slot]!.hp);
  return {
    turns: seen.turns + 1,
    bursts: seen.bursts + burstsOf({ actions: own }, [3, 4, 5]),
    criticalHits: seen.criticalHits + own.filter(({ outcome }) => outcome === ActionOutcome.critical).length,
    skills: seen.skills.map((used, slot) => [
      ...used,
      ...own.filter(({ actor }) => actor === slot).map(({ skill }) => skill),
    ]),
    counters: seen.counters || own.some(({ counter }) => counter),
    shields: seen.shields || effects.some(({ kind, slot }) => kind === EffectKind.shield && slot < TEAM_SIZE),
    falls: seen.falls || hurt.some(({ hp }) => hp === 0),
    leastHp: Math.min(seen.leastHp, ...hurt.map(({ hp, maxHp }) => (100 * hp) / maxHp)),
  };
};

/** What becomes of a challenge with a turn. One that has failed stays so. */
export const watchTurn = (
  { number, kept, seen: seenBefore }: Challenge,
  turn: TurnBlock,
  was: Fighters,
  is: Fighters,
  won: boolean,
): Challenge => {
  const { rule, amount } = challenges.find((row) => row.number === number)!;
  const seen = afterTurn(seenBefore, turn, was, is);
  const standing = is.slice(0, TEAM_SIZE).map(({ hp }) => hp > 0);
  return { number, seen, kept: kept && stands[rule](seen, amount, { won, standing }) };
};
