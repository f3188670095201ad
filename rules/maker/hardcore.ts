import { MASTERY_ENTRIES, type MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import type { SkillRecord } from '../../protocol/catalogues/records.ts';
import { PickStatus } from '../../protocol/messages/maker.ts';
import { sum } from '../lists.ts';
import { entriesBefore, pointsBeforeEntry } from '../mastery/nodes.ts';
import { isAffinity, mostPoints } from '../mastery/points.ts';
import { FLOOR_COUNT, type FloorIndex } from '../numbers.ts';
import type { Values } from '../values.ts';

/**
 * In other players' dungeons, everybody has the mastery points of the floor. So players pick the skills that they take
 * along, and each pick asks for the points that lead to it.
 */

type Skills = readonly Pick<SkillRecord, 'masteryEntry' | 'unlockPoints'>[];

interface Picker {
  floor: FloorIndex;
  masteryData: readonly number[];
  skills: Skills;
}

const POINTS_PER_FLOOR = 15;
const budgetOf = (floor: FloorIndex): number => (floor + 1) * POINTS_PER_FLOOR;

const isFull = (entry: MasteryEntry, points: readonly number[]): boolean => points[entry] === mostPoints[entry];

/** The two paths that a mixed one comes from; one of them has to be full. */
const parentsOf = (entry: MasteryEntry): readonly MasteryEntry[] | undefined => {
  const before = entriesBefore[entry];
  return before?.length === 2 ? before : undefined;
};

/** The paths that lead to one that isn't mixed. */
const wayTo = (entry: MasteryEntry): MasteryEntry[] =>
  (entriesBefore[entry] ?? []).flatMap((before) => [before, ...wayTo(before)]);

/** The points that picks ask for, by `MasteryEntry`. */
const demandOf = (picks: readonly number[], { masteryData, skills }: Picker): number[] => {
  const demand: number[] = Array(MASTERY_ENTRIES).fill(0);
  const raise = (entry: MasteryEntry, points: number) => {
    demand[entry] = Math.max(demand[entry]!, points);
  };
  const entries = new Set(picks.map((skill) => skills[skill]!.masteryEntry));
  for (const skill of picks) raise(skills[skill]!.masteryEntry, skills[skill]!.unlockPoints);
  for (const entry of entries)
    if (!parentsOf(entry)) for (const before of wayTo(entry)) raise(before, mostPoints[before]!);
  // A mixed path is reached over the one that the other picks lean on more.
  for (const entry of entries) {
    const [one, other] = (parentsOf(entry) ?? []).filter((parent) => isFull(parent, masteryData));
    if (one === undefined) continue;
    if (other === undefined || demand[one]! > demand[other]!) raise(one, mostPoints[one]!);
    else if (demand[other]! > demand[one]!) raise(other, mostPoints[other]!);
  }
  return demand;
};

/** The character's points in an entry, as far as the floor allows them. */
const pointsIn = (entry: MasteryEntry, { floor, masteryData }: Picker): number =>
  Math.max(0, Math.min(masteryData[entry]!, budgetOf(floor) - pointsBeforeEntry(entry)));

/** From here on a mixed path is open, whichever way the other picks lean. */
const LEANS_ENOUGH = 40;

/** What a skill asks for beyond the points that the picks ask for already. */
const costOf = (skill: number, demand: readonly number[], picker: Picker): number => {
  const { masteryEntry, unlockPoints } = picker.skills[skill]!;
  const parents = parentsOf(masteryEntry);
  if (!parents) {
    return unlockPoints + pointsBeforeEntry(masteryEntry) - sum(wayTo(masteryEntry).map((entry) => demand[entry]!));
  }
  const [one, other] = parents.map((parent) => demand[parent]!);
  if (one! < LEANS_ENOUGH && one === other) return Number.POSITIVE_INFINITY;
  const lacking = parents.map((parent) => {
    const most = mostPoints[parent]!;
    return pointsIn(parent, picker) === most ? most - demand[parent]! : most;
  });
  return unlockPoints + Math.min(...lacking);
};

interface HardcoreChoice {
  /** Every skill that the floor's points can teach this character, path by path. */
  usable: number[];
  /** The picks, with the skills that come with them. */
  picks: number[];
  /** What may still be picked. */
  allowed: number[];
}

const usableOn = (picker: Picker): number[] =>
  picker.skills
    .flatMap(({ masteryEntry, unlockPoints }, skill) => {
      const points = isAffinity(masteryEntry) ? 0 : pointsIn(masteryEntry, picker);
      return points > 0 && unlockPoints <= points ? [skill] : [];
    })
    .sort((one, other) => {
      const [first, second] = [picker.skills[one]!, picker.skills[other]!];
      return first.masteryEntry - second.masteryEntry || first.unlockPoints - second.unlockPoints;
    });

/** What players can choose from after some picks. */
export const hardcoreChoice = (picks: readonly number[], picker: Picker): HardcoreChoice => {
  const usable = usableOn(picker);
  const demand = demandOf(picks, picker);
  const left = Math.max(0, budgetOf(picker.floor) - sum(demand));
  const others = usable.filter((skill) => !picks.includes(skill));
  const demanded = (skill: number) => demand[picker.skills[skill]!.masteryEntry]!;
  const comesAlong = (skill: number) => demanded(skill) >= picker.skills[skill]!.unlockPoints;
  return {
    usable,
    picks: [...picks, ...others.filter(comesAlong)],
    allowed: others.filter((skill) => !comesAlong(skill) && demanded(skill) + left >= costOf(skill, demand, picker)),
  };
};

/** Takes a skill along or leaves it behind. One that the other picks bring along stays. */
export const togglePick = (picks: readonly number[], skill: number, picker: Picker): HardcoreChoice => {
  const isAllowed = () => hardcoreChoice(picks, picker).allowed.includes(skill);
  const toggled = picks.includes(skill)
    ? picks.filter((other) => other !== skill)
    : isAllowed()
      ? [...picks, skill]
      : picks;
  return hardcoreChoice(toggled, picker);
};

/** Keeps the picks for a floor. */
export const pickSkills = (
  { masteryData, hardcoreSkills }: Values<'masteryData' | 'hardcoreSkills'>,
  { floor, skills: picks }: { floor: FloorIndex; skills: number[] },
  skills: Skills,
): Values<'hardcoreSkills'> | PickStatus => {
  if (floor >= FLOOR_COUNT || new Set(picks).size < picks.length) return PickStatus.refused;
  const picker = { floor, masteryData, skills };
  const usable = usableOn(picker);
  if (!picks.every((skill) => usable.includes(skill))) return PickStatus.refused;
  if (sum(demandOf(picks, picker)) > budgetOf(floor)) return PickStatus.refused;
  return { hardcoreSkills: hardcoreSkills.with(floor, picks) };
};
