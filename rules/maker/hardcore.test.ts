/*
 * Checks the picking of skills for a dungeon's floor on a small table of lessons, where a skill's
 * number is its place in the table. The choice tests tap one skill after the other, each tap
 * starting from the picks of the last, while the server tests hand over finished lists. Random
 * taps tie both together: whatever tapping leaves has to be saved.
 */
import { describe, expect, it } from 'vitest';
import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { PickStatus } from '../../protocol/messages/maker.ts';
import { newCharacterValues } from '../newPlayer.ts';
import { hardcoreChoice, pickSkills, togglePick } from './hardcore.ts';

const { rogue, advancedRogue, ranger, warrior, rogueWarrior } = MasteryEntry;

/** Named by their numbers: path by path, what so many points teach. */
const lessons: [entry: MasteryEntry, points: number][] = [
  [MasteryEntry.will, 0],
  ...[1, 5, 15, 30, 40].map((points): [MasteryEntry, number] => [rogue, points]),
  ...[10, 20].map((points): [MasteryEntry, number] => [advancedRogue, points]),
  ...[10, 20].map((points): [MasteryEntry, number] => [ranger, points]),
  ...[1, 15, 40].map((points): [MasteryEntry, number] => [warrior, points]),
  ...[10, 45].map((points): [MasteryEntry, number] => [rogueWarrior, points]),
];
const skills = lessons.map(([masteryEntry, unlockPoints]) => ({ masteryEntry, unlockPoints }));
/**
 * Gives -1 for a pair that isn't in the table.
 */
const skillOf = (entry: MasteryEntry, points: number) =>
  lessons.findIndex(([path, at]) => path === entry && at === points);

const mastery = (points: Partial<Record<keyof typeof MasteryEntry, number>>) =>
  Object.entries(points).reduce(
    (data, [entry, spent]) => data.with(MasteryEntry[entry as keyof typeof MasteryEntry], spent),
    newCharacterValues.masteryData(),
  );
const master = mastery({ rogue: 50, advancedRogue: 25, ranger: 25, warrior: 50, rogueWarrior: 50 });

const entriesUsable = (floor: number, masteryData = master) => [
  ...new Set(hardcoreChoice([], { floor, masteryData, skills }).usable.map((skill) => lessons[skill]![0])),
];

describe('a floor', () => {
  it('allows what so many points could teach, and the character has learnt', () => {
    // Floor 0 gives 15 points: rogue stops at the 14 learnt, warrior is cut from 50 to 15.
    const picker = { floor: 0, masteryData: mastery({ rogue: 14, warrior: 50 }), skills };
    expect(hardcoreChoice([], picker).usable).toEqual([
      skillOf(rogue, 1),
      skillOf(rogue, 5),
      skillOf(warrior, 1),
      skillOf(warrior, 15),
    ]);
  });

  it('opens advanced, mixed and final paths one after the other', () => {
    // Floor 2 has 45 points, too few for what starts after 50; the 60 of floor 3 leave 10 there.
    expect(entriesUsable(2)).toEqual([rogue, warrior]);
    expect(entriesUsable(3)).toEqual([rogue, advancedRogue, warrior, rogueWarrior]);
    // Ranger starts after 50 + 25: floor 4 leaves it 0 points, floor 5 leaves 15.
    expect(entriesUsable(4)).not.toContain(ranger);
    expect(entriesUsable(5)).toContain(ranger);
  });
});

describe('a pick', () => {
  const pick = (floor: number, ...wanted: number[]) => {
    const picker = { floor, masteryData: master, skills };
    return wanted.reduce((choice, skill) => togglePick(choice.picks, skill, picker), hardcoreChoice([], picker));
  };

  it('brings along what lies on its way', () => {
    const { picks } = pick(5, skillOf(ranger, 10));
    const before = lessons.flatMap(([entry, points], skill) =>
      entry === rogue || (entry === advancedRogue && points <= 25) ? [skill] : [],
    );
    // The tapped skill stands before those that came along, hence the sorting.
    expect(picks.toSorted((one, other) => one - other)).toEqual([...before, skillOf(ranger, 10)]);
  });

  it('leaves only what can still be paid', () => {
    // 30 of 45 points are spent, so 15 are left.
    const { allowed } = pick(2, skillOf(rogue, 30));
    // Rogue 40 costs just the 10 points beyond 30; the lower rogue skills came along already.
    expect(allowed).toEqual([skillOf(rogue, 40), skillOf(warrior, 1), skillOf(warrior, 15)]);
  });

  it('of a mixed path needs one of its two paths', () => {
    const mixed = skillOf(rogueWarrior, 10);
    // At 0 to 0 neither path leads, which makes the cost infinite.
    expect(pick(3).allowed).not.toContain(mixed);
    // One rogue point settles the way: 10 + 49 points are asked for, and 59 of 60 are left.
    expect(pick(3, skillOf(rogue, 1)).allowed).toContain(mixed);
    expect(pick(3, skillOf(rogue, 1), mixed).picks).toContain(skillOf(rogue, 40));
  });

  it('that others need stays, and one that isn’t allowed never comes', () => {
    const advanced = pick(3, skillOf(advancedRogue, 10));
    // Rogue 5 goes and comes back at once, at another place, as the advanced path asks for all 50
    // rogue points.
    expect(pick(3, skillOf(advancedRogue, 10), skillOf(rogue, 5)).picks.length).toBe(advanced.picks.length);
    expect(pick(0, skillOf(rogue, 15), skillOf(warrior, 1)).picks).not.toContain(skillOf(warrior, 1));
  });
});

describe('the server', () => {
  const save = (floor: number, picks: number[], masteryData = master) =>
    pickSkills({ masteryData, hardcoreSkills: newCharacterValues.hardcoreSkills() }, { floor, skills: picks }, skills);

  it('keeps whatever players can come to by tapping', () => {
    // The fixed seed repeats the same taps in each run.
    let seed = 7;
    const random = (below: number) => {
      seed = (seed * 48_271) % 2_147_483_647;
      return seed % below;
    };
    for (let player = 0; player < 60; player++) {
      // Half of them lack a full warrior path, so only rogue can open the mixed one.
      const picker = { floor: random(8), masteryData: player % 2 ? master : master.with(warrior, 30), skills };
      let { picks } = hardcoreChoice([], picker);
      for (let tap = 0; tap < 25; tap++) {
        picks = togglePick(picks, random(skills.length), picker).picks;
        expect(save(picker.floor, picks, picker.masteryData), `${picker.floor}: ${picks}`).toBeTypeOf('object');
      }
    }
  });

  // Number 999 has to fail as unusable before its record is read for the points. Both skills at 15
  // are usable alone on floor 0, but together they ask for 30 of its 15 points.
  it.each([
    ['a skill that the character hasn’t learnt', 7, [skillOf(rogue, 15)], mastery({ rogue: 14 })],
    ['a skill that the floor doesn’t allow', 0, [skillOf(rogue, 30)], master],
    ['more than the floor has points for', 0, [skillOf(rogue, 15), skillOf(warrior, 15)], master],
    ['a skill twice', 0, [skillOf(rogue, 1), skillOf(rogue, 1)], master],
    ['what is no skill', 0, [999], master],
    ['no floor', 8, [], master],
  ])('refuses %s', (_, floor, picks, masteryData) => {
    expect(save(floor, picks, masteryData)).toBe(PickStatus.refused);
  });
});
