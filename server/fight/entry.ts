import { FloorRefusal, floorEntered } from '../../protocol/messages/soloFight.ts';
import { isFloorOpen } from '../../rules/dungeons.ts';
import { MOST_EQUIPMENT_SETS } from '../../rules/equipmentSets.ts';
import { FLOOR_COUNT, type FloorIndex, GRAND_DUNGEON } from '../../rules/numbers.ts';
import type { Asker } from '../handlers.ts';
import { rechargePortals } from '../refreshes/portals.ts';
import { adaptiveByte } from './combatant.ts';
import { roomCountOf } from './rooms.ts';
import { beginRun, heroOf } from './soloRun.ts';

const isPlace = (dungeon: number, floor: FloorIndex): boolean =>
  floor === GRAND_DUNGEON ? dungeon === 1 : (dungeon === 1 || dungeon === 2) && floor < FLOOR_COUNT;

const chargesOf = ({ game, character }: Asker, floor: FloorIndex): number => {
  const { floors, grandDungeon } = rechargePortals(character, game.clock.now());
  return floor === GRAND_DUNGEON ? grandDungeon : floors[floor]!;
};

/** Both sides take the charge with the first turn. */
export const takeCharge = (asker: Asker, floor: FloorIndex): void => {
  if (chargesOf(asker, floor) === 0) return;
  const { portals } = asker.character;
  if (floor === GRAND_DUNGEON) portals.grandDungeon -= 1;
  else portals.floors[floor]! -= 1;
};

/** Why somebody can't enter, if so. */
export const reasonAgainst = (asker: Asker, dungeon: number, floor: FloorIndex, set: number): number | undefined => {
  const { basicData, completedFloors } = asker.character;
  if (!isPlace(dungeon, floor) || set >= MOST_EQUIPMENT_SETS) return FloorRefusal.unstable;
  if (!isFloorOpen(floor, basicData.level)) return FloorRefusal.notYet;
  if (floor !== GRAND_DUNGEON && floor > completedFloors) return FloorRefusal.notYet;
  return chargesOf(asker, floor) > 0 ? undefined : FloorRefusal.noCharge;
};

export const enter = (asker: Asker, dungeon: number, floor: FloorIndex, set: number) => {
  const { game, character } = asker;
  const hero = {
    level: character.basicData.level,
    masteryData: [...character.masteryData],
    equipmentSet: character.dungEquipSet[set]!.map((piece) => ({ ...piece })),
    meals: [...character.meals],
  };
  const run = beginRun({ dungeon, floor }, hero, game.chance);
  character.soloRun = { run };
  return {
    kind: floorEntered.kind,
    rooms: roomCountOf(floor),
    adaptive: adaptiveByte(heroOf(run)),
    heroHp: run.heroState.maxHp,
    monster: run.monster.monster,
    monsterLevel: run.monster.level,
    monsterHp: run.monsterState.maxHp,
    charges: chargesOf(asker, floor),
  };
};
