/*
 * Decides which things an account may use in its house, sells those that have a price, and accepts
 * or refuses a whole new arrangement. Buying adds the object's number to houseObj, and ownsObject
 * reads it there when furnish checks what is placed. Nothing is written in place: each deed gives
 * back the changed values or a status.
 */
import { type HouseLayoutRecord, type HouseObjectRecord, HouseObtainedVia } from '../../protocol/catalogues/records.ts';
import { HouseStatus, UnlockStatus } from '../../protocol/messages/house.ts';
import type { HouseObject } from '../../protocol/records.ts';
import { payCoins, payShards, shardsOf } from '../gains.ts';
import { floorsForLevel } from '../levels.ts';
import type { PlayerValues, Values } from '../values.ts';
import { fits, MOST_OBJECTS, shownObjects } from './furnishing.ts';

type Owner = Values<'purchaseData' | 'houseObj'>;

/** A house belongs to the account, so the first character's level counts, whoever plays. */
interface Objects {
  /**
   * Indexed by object number.
   */
  furniture: readonly HouseObjectRecord[];
  mainLevel: number;
}

const { hidden, free, characterSlot, money, shards } = HouseObtainedVia;

export const ownsObject = (
  { purchaseData, houseObj }: Owner,
  { furniture, mainLevel }: Objects,
  object: number,
): boolean => {
  // The number must be in the catalogue. Both callers check that first.
  const { obtainedVia, value, requiredFloor } = furniture[object]!;
  if (obtainedVia === hidden) return false;
  if (obtainedVia === characterSlot) return purchaseData.characterSlots >= value;
  // The required floor counts for free things only; what was bought stays owned whatever the
  // level.
  return houseObj.includes(object) || (obtainedVia === free && floorsForLevel(mainLevel) >= requiredFloor);
};

/** Buys something for the house, for the coins of whoever plays or the account's Shards. */
export const unlock = (
  values: Owner & Values<'basicData'>,
  objects: Objects,
  object: number,
): Partial<PlayerValues> | UnlockStatus => {
  const record = objects.furniture[object];
  if (!record || (record.obtainedVia !== money && record.obtainedVia !== shards)) return UnlockStatus.refused;
  if (floorsForLevel(objects.mainLevel) < record.requiredFloor) return UnlockStatus.refused;
  // Comes before the balance, so that an owner without money hears that the thing is owned, not
  // that it costs too much.
  if (ownsObject(values, objects, object)) return UnlockStatus.owned;
  const forCoins = record.obtainedVia === money;
  const balance = forCoins ? values.basicData.coins : shardsOf(values);
  if (balance < record.value) return UnlockStatus.tooExpensive;
  return {
    ...(forCoins ? payCoins(values, record.value) : payShards(values, record.value)),
    houseObj: [...values.houseObj, object],
  };
};

/**
 * Leaves out whether it is flipped, so an old object may be turned around where it stands.
 */
const isSame = (one: HouseObject, other: HouseObject): boolean =>
  one.object === other.object && one.x === other.x && one.y === other.y;

/**
 * Arranges the house. What stood at its place before may stay there, whatever the rules say now: otherwise an object that
 * has grown since, or can't be had any more, would lock the house.
 */
export const furnish = (
  values: Owner & Values<'houseLayout' | 'playerHouseData'>,
  { layouts, ...objects }: Objects & { layouts: readonly HouseLayoutRecord[] },
  wanted: PlayerValues['playerHouseData'],
): Values<'playerHouseData'> | HouseStatus => {
  const { playerHouseData: before, houseLayout } = values;
  const { furniture } = objects;
  const plan = layouts[wanted.layout];
  const isOwned = wanted.layout === before.layout || houseLayout.includes(wanted.layout);
  if (!plan || !isOwned || wanted.objects.length > MOST_OBJECTS) return HouseStatus.refused;
  // A shorter list means that something is unknown, hidden or placed outside. The lookups below
  // rely on every object having a record.
  if (shownObjects(plan, furniture, wanted.objects).length < wanted.objects.length) return HouseStatus.refused;

  // In another house nothing has stood before, so every object has to meet today's rules.
  const known = wanted.layout === before.layout ? before.objects : [];
  const mayStand = (placed: HouseObject, place: number): boolean => {
    const { object } = placed;
    const others = wanted.objects.filter((_, other) => other !== place);
    const countIn = (list: readonly HouseObject[]) => list.filter((one) => isSame(one, placed)).length;
    const isStatue = furniture[object]!.obtainedVia === characterSlot;
    // Asked before the exception for old objects, so a character never stands twice.
    if (isStatue && others.some((other) => other.object === object)) return false;
    // Counting keeps one old object from excusing copies: with one before and two wanted, 2 <= 1
    // fails and both have to pass the rules.
    if (countIn(wanted.objects) <= countIn(known)) return true;
    // The others include old objects, so a new thing can't overlap one that was let through.
    return ownsObject(values, objects, object) && fits(plan, furniture, others, placed);
  };
  return wanted.objects.every(mayStand) ? { playerHouseData: wanted } : HouseStatus.refused;
};
