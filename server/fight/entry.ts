/*
 * Decides whether a character may enter a floor and begins the solo run there. reasonAgainst has
 * to be asked first, as enter and openRun check nothing themselves. openRun ends whatever the
 * character was busy with, stores the new run on the character and returns what the client has to
 * show; enter adds the rooms and charges.
 */
import { FloorRefusal, floorEntered } from '../../protocol/messages/soloFight.ts';
import { isFloorOpen } from '../../rules/dungeons.ts';
import { MOST_EQUIPMENT_SETS } from '../../rules/equipmentSets.ts';
import { FLOOR_COUNT, type FloorIndex, GRAND_DUNGEON } from '../../rules/numbers.ts';
import type { Asker } from '../handlers.ts';
import { chargesOf } from './charges.ts';
import { adaptiveByte } from './combatant.ts';
import { stopSearch } from './party/keeperHelp.ts';
import { type Place, roomCountOf } from './rooms.ts';
import { closeRun } from './settleTurn.ts';
import { beginRun, type Challenge, heroOf } from './soloRun.ts';

/**
 * The Grand Dungeon exists only under dungeon 1.
 */
const isPlace = (dungeon: number, floor: FloorIndex): boolean =>
  floor === GRAND_DUNGEON ? dungeon === 1 : (dungeon === 1 || dungeon === 2) && floor < FLOOR_COUNT;

/** Why somebody can't enter, if so. */
export const reasonAgainst = (asker: Asker, dungeon: number, floor: FloorIndex, set: number): number | undefined => {
  const { basicData, completedFloors } = asker.character;
  if (!isPlace(dungeon, floor) || set >= MOST_EQUIPMENT_SETS) return FloorRefusal.unstable;
  if (!isFloorOpen(floor, basicData.level)) return FloorRefusal.notYet;
  // Floors count from 0, so after 3 completed floors, 0 to 3 are open.
  if (floor !== GRAND_DUNGEON && floor > completedFloors) return FloorRefusal.notYet;
  return chargesOf(asker, floor) > 0 ? undefined : FloorRefusal.noCharge;
};

/** Opens a run and tells who stands there. In other players' dungeons, everybody is as strong as the floor allows. */
export const openRun = (asker: Asker, place: Place, set: number, challenge?: Challenge) => {
  const { game, character } = asker;
  stopSearch(game, character.player);
  // Has to come before soloRun is overwritten below, or the old run could no longer be closed.
  closeRun(asker);
  // Copied, so that later changes to the character's points, equipment or meals don't reach into
  // the run.
  const hero = {
    level: character.basicData.level,
    masteryData: [...character.masteryData],
    equipmentSet: character.dungEquipSet[set]!.map((piece) => ({ ...piece })),
    meals: [...character.meals],
    ...(challenge && { levelSync: place.floor + 1 }),
  };
  const run = beginRun(place, hero, game.chance, challenge);
  character.soloRun = { run };
  return {
    adaptive: adaptiveByte(heroOf(run)),
    heroHp: run.heroState.maxHp,
    monster: run.monster.monster,
    monsterLevel: run.monster.level,
    monsterHp: run.monsterState.maxHp,
  };
};

/**
 * No charge is taken here, only counted.
 */
export const enter = (asker: Asker, place: Place, set: number) => ({
  kind: floorEntered.kind,
  rooms: roomCountOf(place.floor),
  ...openRun(asker, place, set),
  charges: chargesOf(asker, place.floor),
});
