/*
 * Checks that each skill with effects does in a played turn what its description says. One path
 * plays the skill through `playTurn`; the other plays a turn without choices and applies the
 * description to that result, sentence by sentence, through the table of forms. Both end as the
 * same plain readings, which are then compared. Fixed luck and a fixed line-up make the two turns
 * comparable. A second test compares the hp left with and without a raised stat.
 */
import { expect, it } from 'vitest';
import { type Skill, skills } from '../../content/skills.ts';
import { statusEffects } from '../../content/statusEffects.ts';
import { Element, StatId } from '../../protocol/catalogues/records.ts';
import { Blight } from '../../rules/enumerations.ts';
import { type FighterState, newFighterState } from '../../rules/fight/applyTurn.ts';
import { targetCandidates } from '../../rules/fight/skillTargets.ts';
import { sum } from '../../rules/lists.ts';
import { Chance } from '../chance.ts';
import { strikes } from './balanceTable.ts';
import type { Combatant } from './combatant.ts';
import type { Choice } from './fight.ts';
import { playTurn } from './playTurn.ts';

/** Three against three, the last of each side fallen. Everybody misses something and has something to lose. */
const USER = 0;
const ALLIES = [0, 1, 2];
const ENEMIES = [3, 4, 5];
const FALLEN = [2, 5];
const MAX_HP = 10_000;
const burden = { effect: StatId.healPower, strength: -3, turns: 9, source: USER };
/**
 * Same effect with opposite strength: the two cancel where strengths are added up, yet losing
 * buffs or debuffs takes away just one of them.
 */
const blessing = { ...burden, strength: 3 };

const fighters = [0, 1, 2, 3, 4, 5].map((number): FighterState => {
  const fallen = FALLEN.includes(number);
  // Half of the hp leaves room for both healing and damage to show.
  return { ...newFighterState(MAX_HP), ...(fallen ? { hp: 0 } : { hp: 5000, statuses: [burden, blessing] }) };
});

/** The user acts last, so that no turn has passed yet for what it brings. */
const combatants = fighters.map((_, number): Combatant => {
  // Assigning by index keeps this an array addressed by stat id, which `stats.with` relies on
  // further down.
  const stats = Object.values(StatId).reduce<number[]>((all, stat) => Object.assign(all, { [stat]: 0 }), []);
  stats[StatId.agility] = number === USER ? -1000 : 0;
  return { stats, adaptive: { magic: false, element: Element.neutral }, skills: [] };
});

/** Nobody evades or strikes critically, and whatever has a chance happens. */
const luck = Object.assign(new Chance(1), { next: () => 0.06 });
/**
 * With luck at 0.06 this is 1 - 0.88 * `strikes.spread`, so expected damage sits near the low end
 * of the range.
 */
const spread = 1 + (2 * luck.next() - 1) * strikes.spread;

/** What somebody who reads a description expects to see of a fighter. */
interface Reading {
  hp: number;
  shield: number;
  hpCap: number;
  statuses: string[];
}
const readingOf = ({ hp, shield, hpCap, statuses }: FighterState): Reading => ({
  hp,
  shield,
  hpCap,
  statuses: statuses.map(({ effect, strength, turns }) => `${effect} ${strength} for ${turns}`).sort(),
});

/** "Attack-2" or "Stunned", as descriptions mention status effects. */
const statusNamed = (word: string): string => {
  // "Attack-2" gives "Attack" and -2; "Stunned" has no grade and counts as strength 1.
  const [, name, strength = 1] = /^(.*?)([+-]\d)?$/.exec(word)!;
  const { number } = statusEffects.find((row) => (row.keyword || row.name) === name)!;
  return `${number} ${Number(strength)}`;
};

const hits: Record<string, number> = { twice: 2, 'three times': 3, 'four times': 4 };
/**
 * The second word of a status line is its strength: "12 -3 for 9" has sign -1.
 */
const keeps = (sign: number) => (status: string) => Math.sign(Number(status.split(' ')[1])) === sign;

const share = (percent: string) => (MAX_HP * Number(percent)) / 100;

/** What each sentence promises for one of those whom it is about. The words are those that stand in brackets. */
type Promised = (who: { fighter: Reading; user: Reading }, ...words: string[]) => void;
/**
 * The first form that fits a sentence decides, so the row that changes nothing stands last.
 */
const sentences: [form: RegExp, happen: Promised][] = [
  [
    /^Inflicts (\d+) .*damage(?: to every enemy)?(?: (twice|three times|four times))?, raised by .*?\.(?: Steals (\d+)% of it)?/,
    ({ fighter, user }, power, times = '', stolen = '0') => {
      const damage = Number(power) * spread * (hits[times] ?? 1);
      fighter.hp -= damage;
      // Runs once for each fighter hit, so the user gains from every one of them.
      user.hp += (damage * Number(stolen)) / 100;
    },
  ],
  [/^Sets off any blight for (\d+) more damage/, ({ fighter }, power) => (fighter.hp -= Number(power) * spread)],
  [/^Heals .* by (\d+)% HP/, ({ fighter }, percent) => (fighter.hp += share(percent!))],
  [/ recovers? (\d+)% HP by /, ({ fighter }, percent) => (fighter.hp += share(percent!))],
  [/^Whoever has fallen rises with (\d+)% HP/, ({ fighter }, percent) => (fighter.hp = share(percent!))],
  [/^You lose (\d+)% HP/, ({ fighter }, percent) => (fighter.hp -= share(percent!))],
  [
    / gains? a shield of up to (\d+)% HP, but no more than was lost/,
    ({ fighter }, percent) => (fighter.shield += share(percent!)),
  ],
  [/ can recover (\d+)% less HP/, ({ fighter }, percent) => (fighter.hpCap -= share(percent!))],
  [/ rid of all debuffs/, ({ fighter }) => (fighter.statuses = fighter.statuses.filter(keeps(1)))],
  [/ loses all buffs/, ({ fighter }) => (fighter.statuses = fighter.statuses.filter(keeps(-1)))],
  [
    / (?:gets?|chance of) (.*) for (\d+) turns?/,
    ({ fighter }, mentions, turns) => {
      fighter.statuses.push(...mentions!.split(' ').map((word) => `${statusNamed(word)} for ${turns}`));
    },
  ],
  [/blight\.$|^Needs a fallen|^In a duel/, () => {}],
];

/** Somebody else if possible, and somebody who needs it. */
const targetOf = ({ targetKind, description }: Skill): number => {
  const places = fighters.map(({ hp }) => ({ taken: true, alive: hp > 0 }));
  const others = targetCandidates(targetKind, places, USER).filter((number) => number !== USER);
  // The fallen one stands last on its side: of candidates 1 and 2, a skill that mentions the
  // fallen gets 2, another gets 1.
  return (description.includes('fallen') ? others.at(-1) : others[0]) ?? USER;
};

const play = (blight: Blight, choices: Choice[] = [], taking = combatants) => {
  const blighted = fighters.map((fighter, number) => (ENEMIES.includes(number) ? { ...fighter, blight } : fighter));
  return playTurn({ fighters: blighted, combatants: taking, turns: 1 }, choices, luck).fight.fighters;
};

const useOf = (skill: Skill): Choice => ({ skill: skill.number, target: targetOf(skill), counter: false });

/** Whom a sentence is about. Somebody who has just risen belongs to everybody. */
const subjectsOf = (sentence: string, readings: readonly Reading[], target: number): number[] => {
  // Looks at the readings as earlier sentences left them, not at the fighters before the turn.
  const standing = (side: number[]) => side.filter((number) => readings[number]!.hp > 0);
  if (/^You|^Heals you/.test(sentence)) return [USER];
  if (sentence.startsWith('Every ally')) return standing(ALLIES);
  return /every enemy|^Sets off/i.test(sentence) ? standing(ENEMIES) : [target];
};

/** The fighters after a turn of which only the skill's description is known. */
const read = (skill: Skill): Reading[] => {
  // The turn without choices already contains whatever passes by itself, such as status turns
  // running down.
  const readings = play(Blight.none).map(readingOf);
  // Splits at line breaks and between sentences, but keeps "Steals" with the sentence before it,
  // because the stolen part is reckoned from that damage.
  for (const sentence of skill.description.split(/\n|(?<=\.) (?=[A-Z])(?!Steals)/)) {
    // A sentence that fits no form throws here, so new wording in a description needs a row in the
    // table.
    const [form, happen] = sentences.find(([form]) => form.test(sentence))!;
    for (const number of subjectsOf(sentence, readings, targetOf(skill))) {
      happen({ fighter: readings[number]!, user: readings[USER]! }, ...form.exec(sentence)!.slice(1));
    }
  }
  // Sorted again because sentences append statuses after the first sorting.
  return readings.map((reading) => ({ ...reading, statuses: reading.statuses.sort() }));
};

const doing = skills.filter(({ effects }) => effects.length > 0);

it.each(doing.map((skill) => [skill.name, skill] as const))('%s does what it says', (_, skill) => {
  // The blight is there only to be set off; the expected side starts without one and takes the
  // extra damage from the sentence.
  const blight = skill.description.includes('any blight') ? Blight.earth : Blight.none;
  const seen = play(blight, [useOf(skill)]).map(readingOf);
  // Precision -1 lets hp differ by less than 5, enough for rounding; shield, cap and statuses must
  // match exactly.
  expect(seen).toEqual(read(skill).map((reading) => ({ ...reading, hp: expect.closeTo(reading.hp, -1) })));
});

it.each([
  ['Attack', StatId.attack],
  ['Magic', StatId.magic],
])('%s raises the damage of the skills that say so', (name, stat) => {
  const [user, ...others] = combatants;
  // `with` returns a copy, so the shared combatants keep their zeros for the comparison.
  const stats = user!.stats.with(stat, 100);
  // Whatever follows the fighter goes with the greater of the two.
  const strong = [{ ...user!, stats, adaptive: { ...user!.adaptive, magic: stat === StatId.magic } }, ...others];
  const hpLeft = (skill: Skill, taking: Combatant[]) =>
    sum(play(Blight.none, [useOf(skill)], taking).map(({ hp }) => hp));
  // Hp is summed over all six fighters, so a smaller sum means that the stat added damage.
  const raised = skills.filter((skill) => hpLeft(skill, strong) < hpLeft(skill, combatants));
  // `[^.]*` keeps the search within one sentence.
  const saying = skills.filter(({ description }) => new RegExp(`raised by [^.]*${name}`).test(description));
  expect(raised.map((skill) => skill.name)).toEqual(saying.map((skill) => skill.name));
});
