import { catalogues } from '../../content/catalogues.ts';
import { SHIFT } from '../../content/monsters/stats.ts';
import { monsters } from '../../content/monsters.ts';
import { Element, EquipmentSource, Events, MasteryEntry, SlotKind, StatId } from '../../protocol/catalogues/records.ts';
import { mean } from '../../rules/lists.ts';
import { pointsForLevel } from '../../rules/mastery/points.ts';
import type { StatSources } from '../../rules/stats/statTotals.ts';
import { type Entry, entriesTo, spendPoints } from '../players/spendPoints.ts';

export interface Way {
  /** Where the points go, one after the other. */
  entries: readonly Entry[];
  affinities: [Entry, Entry];
  /** What a point of each stat is worth when the equipment is chosen. */
  wants: Wants;
}
type Wants = Partial<Record<StatId, number>>;

const toughness: Wants = { [StatId.hp]: 0.7, [StatId.defense]: 0.8, [StatId.magicDefense]: 0.5 };
const fighterWants: Wants = { ...toughness, [StatId.attack]: 1, [StatId.criticalChance]: 0.15 };
const casterWants: Wants = { ...toughness, [StatId.magic]: 1, [StatId.healPower]: 0.1 };

/** What players commonly make of each final path. Up to the fourth floor, they are what their base path makes of them. */
export const ways = {
  Ranger: { entries: entriesTo.ranger, affinities: ['strength', 'dexterity'], wants: fighterWants },
  Assassin: { entries: entriesTo.assassin, affinities: ['strength', 'dexterity'], wants: fighterWants },
  Berserker: { entries: entriesTo.berserker, affinities: ['strength', 'endurance'], wants: fighterWants },
  Warden: { entries: entriesTo.warden, affinities: ['strength', 'endurance'], wants: fighterWants },
  Druid: { entries: entriesTo.druid, affinities: ['will', 'endurance'], wants: casterWants },
  Necromancer: { entries: entriesTo.necromancer, affinities: ['will', 'endurance'], wants: casterWants },
  Monk: { entries: entriesTo.monk, affinities: ['strength', 'dexterity'], wants: fighterWants },
  Bard: { entries: entriesTo.bard, affinities: ['will', 'endurance'], wants: casterWants },
  Guardian: { entries: entriesTo.guardian, affinities: ['strength', 'endurance'], wants: fighterWants },
} satisfies Record<string, Way>;
/** Three who go together. */
export const companions = [ways.Ranger, ways.Berserker, ways.Druid];

export type PathName = keyof typeof ways;

/** What somebody of a level has made of all points. */
export const spend = (level: number, { entries, affinities: [first, second] }: Way): number[] => {
  const budget = pointsForLevel(level);
  const points = spendPoints(budget, entries);
  points[MasteryEntry[first]] = Math.min(100, Math.ceil(budget * 0.6));
  points[MasteryEntry[second]] = budget - points[MasteryEntry[first]]!;
  return points;
};

const SLOT_KINDS = [1, 2, 3, 4, 5, 6, 7];

const MOST_LEVEL = 4;
const common: readonly EquipmentSource[] = [EquipmentSource.craft, EquipmentSource.monsters];

/** Points of damage in a hundred that a weapon gains or loses by its element on a floor. */
const welcomeOf = (element: Element, floor: number): number => {
  const living = monsters.filter((monster) => monster.floor === floor && !monster.hidden);
  const sides = living.map(({ number }) => {
    const { weaknesses, resistances } = catalogues.monsters[number]!;
    const has = (codes: readonly number[]) => (element !== Element.neutral && codes.includes(element) ? SHIFT : 0);
    return has(weaknesses) - has(resistances);
  });
  return mean(sides);
};

/**
 * The best piece for each slot that the smith makes or monsters drop on a floor; level from 0. Pieces of the floor before
 * have been upgraded once more, and some are still the better ones.
 */
export const dress = (floor: number, level: number, wants: Wants): { item: number; level: number }[] => {
  const levelOn: Record<number, number> = { [floor]: level, [floor - 1]: Math.min(MOST_LEVEL, level + 1) };
  const worn = SLOT_KINDS.map(() => ({ item: 0, level: 0, worth: 0 }));
  for (const [item, piece] of catalogues.equipment.entries()) {
    const held = levelOn[piece.floor];
    if (item === 0 || held === undefined || piece.hidden || !common.includes(piece.source)) continue;
    if (piece.event !== Events.none) continue;
    const welcome = piece.slotKind === SlotKind.weapon ? welcomeOf(piece.element, floor) : 0;
    const worth = piece.stats[held]!.reduce((sum, { stat, value }) => sum + value * (wants[stat] ?? 0), welcome);
    const place = piece.slotKind - 1;
    if (worth > worn[place]!.worth) worn[place] = { item, level: held, worth };
  }
  return worn.map(({ item, level }) => ({ item, level }));
};

/** The wants of those who have spent the most points on a base path. */
export const wantsOf = (masteryData: readonly number[]): Wants => {
  const spent = ({ entries: [base] }: Way) => masteryData[MasteryEntry[base!]]!;
  return Object.values(ways).reduce((one, other) => (spent(other) > spent(one) ? other : one)).wants;
};

/** An adventurer of a level; floor 0 is no equipment. */
export const adventurerOf = (way: Way, level: number, gear: { floor: number; level: number }): StatSources => ({
  level,
  masteryData: spend(level, way),
  equipmentSet: dress(gear.floor, gear.level, way.wants),
  meals: [0, 0, 0],
});
