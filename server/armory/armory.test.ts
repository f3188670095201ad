/*
 * Follows one belt through a test server, from missing materials to the forge, into an equipment
 * set and out again. A second test needs no server: it compares expected blows with and without a
 * weapon, straight from the fight rules.
 */
import { expect, it } from 'vitest';
import { catalogues } from '../../content/catalogues.ts';
import { MasteryEntry, SlotKind } from '../../protocol/catalogues/records.ts';
import {
  clearSet,
  craftItem,
  equipItem,
  ForgeStatus,
  renameSet,
  SetStatus,
  upgradeItem,
} from '../../protocol/messages/armory.ts';
import { fetchEquipmentSets, fetchSetLabels } from '../../protocol/messages/refresh.ts';
import { BASIC_SKILL } from '../../rules/fight/usableSkills.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { adventurer, healthy, monster } from '../fight/combatant.ts';
import { expectedBlow } from '../fight/fight.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

const SNAKESKIN_BELT = 5;

it('makes a piece, makes it better, and keeps where it is worn', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const { done, coinsMissing, resourcesMissing, otherLevel } = ForgeStatus;
  const craft = async () => (await ana.ask(craftItem, { item: SNAKESKIN_BELT })).status;
  const upgrade = async (level: number) => (await ana.ask(upgradeItem, { item: SNAKESKIN_BELT, level })).status;

  // Ana has neither the resources nor the coins yet, so this also settles which of the two is
  // reported first.
  expect(await craft()).toBe(resourcesMissing);
  const { recipe } = catalogues.equipment[SNAKESKIN_BELT]!;
  const resources = Object.fromEntries(recipe.map(({ resource }) => [resource, 20]));
  control(server.game, { give: { player: 'Ana', resources } });
  expect(await craft()).toBe(coinsMissing);
  control(server.game, { give: { player: 'Ana', coins: 60 } });
  // The second try finds the belt already there at level 0, so it can't be made anew.
  expect([await craft(), await craft()]).toEqual([done, otherLevel]);

  const wear = async (item: number, levelOrSlot: number) =>
    (await ana.ask(equipItem, { set: 1, item, levelOrSlot })).status;
  // The belt is still at level 0, so wearing it at level 1 is refused.
  expect([await wear(SNAKESKIN_BELT, 1), await wear(SNAKESKIN_BELT, 0)]).toEqual([SetStatus.refused, SetStatus.done]);
  // `upgrade(1)` asks for level 2 and fails, as the belt is at 0; `upgrade(0)` brings it to 1.
  expect([await upgrade(1), await upgrade(0)]).toEqual([otherLevel, done]);
  // 17 coins for making the belt and 34 for the upgrade leave 9. The tries that failed cost
  // nothing.
  expect(ana.character.basicData.coins).toBe(60 - 17 - 34);
  expect((await ana.ask(renameSet, { set: 1, label: 'Snakes' })).status).toBe(SetStatus.done);

  // Slot kinds count from 1 but places in a set from 0, so index 2 is slot kind 3, the one emptied
  // further down.
  const waist = async () => (await ana.ask(fetchEquipmentSets, {})).sets[1]![2];
  // It was put on at level 0: a worn piece follows its upgrade.
  expect(await waist()).toEqual({ item: SNAKESKIN_BELT, level: 1 });
  expect((await ana.ask(fetchSetLabels, {})).labels[1]).toBe('Snakes');
  expect((await ana.ask(clearSet, { set: 1 })).status).toBe(SetStatus.done);
  expect(await waist()).toEqual({ item: 0, level: 0 });
  // Clearing the set didn't take the belt away from Ana. It is put on again so that taking off a
  // single slot has something to remove.
  expect(await wear(SNAKESKIN_BELT, 1)).toBe(SetStatus.done);
  expect(await wear(0, 3)).toBe(SetStatus.done);
  expect(await waist()).toEqual({ item: 0, level: 0 });
});

it('makes a first weapon that hits most monsters of the first floor harder than bare hands', () => {
  const weapon = catalogues.equipment.findIndex(({ name }) => name === 'Crabclaw Hatchet');
  // Item 0 in the weapon slot stands for bare hands. All else stays equal between two calls for
  // the same monster, so only the weapon makes a difference.
  const blowOn = (monsterId: number, item: number) => {
    const equipmentSet = Array(7)
      .fill({ item: 0, level: 0 })
      .with(SlotKind.weapon - 1, { item, level: 0 });
    const masteryData = newCharacterValues.masteryData().with(MasteryEntry.warrior, 2);
    const combatants = [adventurer({ level: 2, masteryData, equipmentSet, meals: [] }), monster(monsterId, 2)];
    return expectedBlow({ combatants, fighters: combatants.map(healthy), turns: 0 }, 0, 1, BASIC_SKILL);
  };
  // The index is the monster's number, which a plain filter would lose. Row 0 is left out.
  const firstMonsters = catalogues.monsters.flatMap(({ floor, dungeon, hidden }, number) =>
    number > 0 && floor === 1 && dungeon === 1 && !hidden ? [number] : [],
  );
  // Harder means by more than a fifth. Of ten monsters, six would have to pass; an empty list
  // fails, since 0 isn't greater than 0.
  const better = firstMonsters.filter((number) => blowOn(number, weapon) > 1.2 * blowOn(number, 0));
  expect(better.length).toBeGreaterThan(firstMonsters.length / 2);
});
