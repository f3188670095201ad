/*
 * Checks that skills, status effects, monsters and equipment, which are written in separate
 * tables, agree with each other and with the limits of the game. Most tests gather the offenders
 * into a list and expect it to be empty, so that a failure names them. Two ways of indexing meet
 * here: the lists of skills and status effects are reached with number - 1, while the catalogues
 * and monsterPlay are reached with the number itself.
 */
import { describe, expect, test } from 'vitest';
import {
  ElementCode,
  EquipmentSource,
  MasteryEntry,
  MonsterKind,
  Polarity,
  SkillKind,
  TargetKind,
} from '../protocol/catalogues/records.ts';
import { skillEffects } from '../rules/skillEffects/index.ts';
import { catalogues } from './catalogues.ts';
import { monsters } from './monsters.ts';
import { monsterPlay } from './play.ts';
import { type Skill, skills } from './skills.ts';
import { statusEffects } from './statusEffects.ts';

const called = ({ name, number }: { name: string; number: number }) => `${name} (${number})`;

describe('skills', () => {
  test('fill each place of the mastery trees exactly once', () => {
    const base = [1, 5, 15, 30, 40];
    const mixed = [10, 15, 20, 35, 45];
    // Each of the three groups has 5 places in its first entry, 3 in the next and 2 in each of its
    // two last, 12 together; with 5 for each of the entries 16 to 18 that makes 3 × 12 + 3 × 5 =
    // 51.
    const places = [4, 8, 12]
      .flatMap((entry) => [
        ...base.map((points) => [entry, points]),
        ...[10, 15, 20].map((points) => [entry + 1, points]),
        ...[entry + 2, entry + 3].flatMap((final) => [10, 20].map((points) => [final, points])),
      ])
      .concat([16, 17, 18].flatMap((entry) => mixed.map((points) => [entry, points])));
    const taken = skills.filter(({ points }) => points > 0).map(({ masteryEntry, points }) => [masteryEntry, points]);

    // Both sides are sorted as text, so the order of the skills is free, but a place left empty
    // and a place taken twice both fail.
    expect(taken.map(String).sort()).toEqual(places.map(String).sort());
  });

  test('1 to 5 are the ones that take the element of the fighter, and the first is everybody’s', () => {
    const own = skills.filter(({ elements }) => elements[0]! >= ElementCode.own).map(({ number }) => number);
    const firsts = [2, 3, 4].map((number) => [skills[number - 1]!.masteryEntry, skills[number - 1]!.points]);

    expect(own).toEqual([1, 2, 3, 4, 5]);
    expect(firsts).toEqual([
      [MasteryEntry.rogue, 1],
      [MasteryEntry.warrior, 1],
      [MasteryEntry.mage, 1],
    ]);
    expect(skills[0]).toMatchObject({ points: 0, uses: 0, targetKind: TargetKind.enemy });
  });

  test('show each effect that no event of the fight shows, once', () => {
    const events = new Set([0, 1, 2, 3, 4, 5, 6, 15, 16, 17, 33, 69, 106, 107, 110, 111, 112, 113, 114, 115, 116, 117]);
    // The index in skillEffects is the number of the effect. What remains after leaving out the
    // events has to be shown by some skill.
    const free = skillEffects.map((_, number) => number).filter((number) => !events.has(number));

    const shown = skills.map(({ effect }) => effect).filter((effect) => effect > 0);
    // Sorting needs the comparison, as the default would put 10 before 9. Duplicates are kept, so
    // an effect shown by two skills fails as well.
    expect(shown.sort((a, b) => a - b)).toEqual(free);
  });

  test('cover all that the game can show of them', () => {
    // This sort compares as text, so the checks against Object.values hold only while those values
    // are listed in that order; a code of 10 would come before 2.
    const covered = <T>(of: (skill: Skill) => T[]) => [...new Set(skills.flatMap(of))].sort();

    expect(covered(({ targetKind }) => [targetKind])).toHaveLength(Object.keys(TargetKind).length);
    expect(covered(({ kinds }) => kinds)).toEqual(Object.values(SkillKind));
    expect(covered(({ elements }) => elements)).toEqual(Object.values(ElementCode));
    expect(covered(({ elements }) => [elements.length])).toEqual([1, 2]);
    expect(covered(({ kinds }) => [kinds.length])).toEqual([1, 2]);
    const words = new Set(skills.flatMap(({ description }) => description.split(/[ \n]/)));
    for (const keyword of 'physical magic weapon-based piercing Heals Steals water, fire, earth air adaptive'.split(
      ' ',
    )) {
      // A keyword with a comma is also met by the bare word: "water" counts for "water,", but not
      // the other way round.
      expect(
        [...words].some((word) => word === keyword || `${word},` === keyword),
        keyword,
      ).toBe(true);
    }
    for (const element of ['water', 'fire', 'earth', 'air']) expect(words).toContain(`${element}-heal.`);
  });

  /** How the game finds status effects in a text: word by word, the first effect whose form is inside. */
  const mentions = (description: string): string[] =>
    description.split(/[ \n]/).flatMap((word) => {
      // The order of statusEffects decides when several forms fit the same word, and a word yields
      // one mention at most.
      for (const { name, keyword, ungraded } of statusEffects) {
        // These two are never reported, so a skill that affects either of them could not pass the
        // test below.
        if (name === 'HP' || name === 'Agility') continue;
        const strengths = ungraded || keyword === '' ? [''] : ['+1', '-1', '+2', '-2', '+3', '-3'];
        const found = strengths.find((strength) => word.includes((keyword || name) + strength));
        // An empty string is a hit too, namely for forms without a strength, so the test must be
        // against undefined. Such a hit counts as +1.
        if (found !== undefined) return [`${name} ${found || '+1'}`];
      }
      return [];
    });

  test('mention exactly the status effects that they bring', () => {
    for (const skill of skills) {
      const brought = skill.effects.flatMap((effect) =>
        effect.does === 'affect'
          ? [`${statusEffects[effect.effect - 1]!.name} ${effect.strength > 0 ? '+' : ''}${effect.strength}`]
          : [],
      );
      // The lists are compared in order and with repeats, so a text must mention its effects in
      // the same sequence as the skill brings them.
      expect(mentions(skill.description), called(skill)).toEqual(brought);
    }
  });

  test('bring effects that are always bad with a negative strength, others never', () => {
    const wrong = skills.filter(({ effects }) =>
      effects.some((effect) => {
        if (effect.does !== 'affect') return false;
        const { polarity, ungraded } = statusEffects[effect.effect - 1]!;
        // The text of an ungraded effect shows no strength and is read as +1, so any other
        // strength would go unseen by the player.
        if (ungraded) return effect.strength !== 1;
        return polarity !== 'bySign' && Polarity[polarity] !== (effect.strength < 0 ? Polarity.debuff : Polarity.buff);
      }),
    );
    expect(wrong.map(called)).toEqual([]);
  });
});

describe('status effects', () => {
  test('have the numbers and names of the stats that they change', () => {
    const names = catalogues.statusEffects.map(({ name }) => name);

    expect(names.slice(1, 11).join()).toBe(
      'HP,Attack,Magic,Defense,Magic Defense,Agility,Critical Chance,Critical Power,Heal Power,Evasion',
    );
    // Water, at index 0, belongs to 13 and 18, and Neutral, at index 4, to 17 and 22.
    for (const [element, name] of ['Water', 'Fire', 'Earth', 'Air', 'Neutral'].entries()) {
      expect([names[13 + element], names[18 + element]]).toEqual([`${name} Power`, `${name} Resistance`]);
    }
    expect([names[11], names[26], names[27], names[33]]).toEqual(['Life Steal', 'Prominence', 'Immunity', 'Piercing']);
  });

  test('without a keyword have a name of one word', () => {
    // Texts are searched word by word, so a name with a space in it could never be found unless a
    // keyword replaces it.
    const unnamed = statusEffects.filter(({ name, keyword }) => keyword === '' && name.includes(' '));
    expect(unnamed.map(called)).toEqual([]);
  });
});

describe('monsters', () => {
  const records = catalogues.monsters;
  const visible = monsters.filter(({ hidden }) => !hidden);

  test('fill the rooms of each floor, with an ordinary one first and a boss in each dungeon', () => {
    const rooms = [3, 3, 4, 4, 4, 5, 5, 5];
    for (const [index, least] of rooms.entries()) {
      const floor = index + 1;
      const capturable = records.filter((monster) => monster.capturable && monster.floor === floor);
      const ordinary = capturable.filter(({ boss }) => !boss);

      expect(ordinary.length, `ordinary monsters of floor ${floor}`).toBeGreaterThanOrEqual(least);
      expect(capturable.filter(({ boss }) => boss).map(({ dungeon }) => dungeon)).toEqual([1, 2]);
      expect(records.find((monster) => monster.floor === floor)!.boss, `first of floor ${floor}`).toBe(false);
      expect(records.filter((monster) => monster.floor === floor && monster.kind === MonsterKind.keeper)).toHaveLength(
        1,
      );
    }
    // The comparisons bind tighter than !==, so this finds monsters up to floor 8 without a
    // dungeon and later ones that have one.
    const homeless = visible.filter(({ floor, dungeon }) => dungeon > 0 !== floor <= 8);
    expect(homeless.map(called)).toEqual([]);
  });

  test('of the Keepers alone bear titles, stay free and bring equipment', () => {
    for (const [number, record] of records.entries()) {
      const isKeeper = record.kind === MonsterKind.keeper;
      // The number is in both lists only so that a failure tells which monster it is.
      expect([number, record.title > 0]).toEqual([number, isKeeper]);
      if (isKeeper) expect([record.boss, record.capturable, record.equipment.length > 0]).toEqual([true, false, true]);
    }
  });

  test('can all hurt somebody', () => {
    // A monster without skills counts as harmless too, as every is true for an empty list.
    const harmless = visible.filter(({ number }) =>
      monsterPlay[number]!.skills.every((skill) => skills[skill - 1]!.effects.every(({ does }) => does !== 'strike')),
    );
    expect(harmless.map(called)).toEqual([]);
  });

  test('have their Keeper as the toughest of each floor, within two bytes of HP', () => {
    for (let floor = 1; floor <= 8; floor++) {
      const hp = visible
        .filter((monster) => monster.floor === floor)
        .map(({ number, level, keeper }) => ({ keeper, hp: monsterPlay[number]!.statsAt(level).HP }))
        .sort((one, other) => other.hp - one.hp);
      expect(hp[0], `floor ${floor}`).toMatchObject({ keeper: true });
      // The list runs from the highest HP down, so checking its first entry covers the whole
      // floor. Two bytes hold up to 65,535.
      expect(hp[0]!.hp).toBeLessThan(65_536);
    }
  });

  test('drop every piece that is said to be dropped, but for one that nobody knows the source of', () => {
    const sources = new Set(visible.flatMap(({ number }) => records[number]!.equipment));
    const unexplained = catalogues.equipment
      .map((piece, number) => ({ ...piece, number }))
      .filter(({ source, hidden, number }) => source === EquipmentSource.monsters && !hidden && !sources.has(number));

    // The list must match exactly: giving this piece to a monster fails the test just as another
    // piece without a source does.
    expect(unexplained.map(({ name }) => name)).toEqual(['Crown From Below']);
    for (const piece of sources) expect(catalogues.equipment[piece]!.source).toBe(EquipmentSource.monsters);
  });
});
