import { HouseObtainedVia } from '../../protocol/catalogues/records.ts';
import type { HouseObject } from '../../protocol/records.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { fits, inOrder, MOST_OBJECTS, shownObjects } from '../../rules/house/furnishing.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { screenEntered } from '../app/places.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { chief } from '../app/speakers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import type { StoredValues } from '../store/values.ts';

type House = StoredValues['playerHouseData'];

interface Cell {
  x: number;
  y: number;
}

/** An object on its way through the house. */
interface Carried {
  object: number;
  flipped: boolean;
  /** Where it stood; nothing for a new one. */
  from: HouseObject | undefined;
  /** Where it would come to stand now, if anywhere. */
  cell: Cell | undefined;
}

export const isSamePlace = (one: HouseObject | undefined, other: HouseObject | undefined): boolean =>
  one?.object === other?.object && one?.x === other?.x && one?.y === other?.y;

const isSameObject = (one: HouseObject, other: HouseObject): boolean =>
  isSamePlace(one, other) && one.flipped === other.flipped;

export const isSameHouse = (one: House, other: House): boolean =>
  one.layout === other.layout &&
  one.objects.length === other.objects.length &&
  one.objects.every((placed, i) => isSameObject(placed, other.objects[i]!));

const noMore = chief("You can't add any more of this item");

/**
 * The player's house: as it is stored, until the player has changed something. What the server or another device makes of
 * it then waits until the changes are saved or discarded.
 */
export const houseState = screenState(() => ({
  editing: false,
  changed: undefined as House | undefined,
  /** What the player saw when the first change was made. */
  before: undefined as House | undefined,
  selected: undefined as HouseObject | undefined,
  carried: undefined as Carried | undefined,
  /** What this version of the game can show of it. */
  get stored(): House {
    const { layout, objects } = dataStore.read('playerHouseData');
    const plan = catalogues.houseLayouts[layout];
    const { houseObjects } = catalogues;
    return { layout, objects: plan ? inOrder(houseObjects, shownObjects(plan, houseObjects, objects)) : [] };
  },
  get house(): House {
    return this.changed ?? this.stored;
  },
  /** Nothing may be overwritten in a house that this version doesn't know. */
  get isKnown(): boolean {
    return this.house.layout < catalogues.houseLayouts.length;
  },
  get hasChanges(): boolean {
    return this.changed !== undefined;
  },
  /** What is carried, apart from where: it changes with every cell, and the whole house would be drawn anew. */
  get carriedObject(): number | undefined {
    return this.carried?.object;
  },
  get carriedFrom(): HouseObject | undefined {
    return this.carried?.from;
  },
  /** Whether what is carried may stand where it is now. */
  get carriedFits(): boolean {
    const { carried, house } = this;
    const plan = catalogues.houseLayouts[house.layout];
    if (!carried?.cell || !plan) return false;
    const others = house.objects.filter((other) => !isSamePlace(other, carried.from));
    return fits(plan, catalogues.houseObjects, others, { object: carried.object, ...carried.cell });
  },
}));

/** Up while the house is on its way to the server. It stays as it is then. */
export const saving = new BusyFlag();

/** Begins or ends the edit mode with the house as it is stored. */
export const editHouse = (editing: boolean): void => {
  if (editing === houseState.editing || (editing && !houseState.isKnown)) return;
  houseState.reset({ editing });
  screenEntered(editing ? TutorialPlace.none : TutorialPlace.house);
};

export const discardChanges = (): void => houseState.reset({ editing: houseState.editing });

/** Only in edit mode can objects be chosen. */
export const selectObject = (placed: HouseObject | undefined): void =>
  houseState.put({ selected: houseState.editing ? placed : undefined });

const furnish = (objects: HouseObject[], selected: HouseObject | undefined): void => {
  const { house, stored, before = stored } = houseState;
  const next = { layout: house.layout, objects: inOrder(catalogues.houseObjects, objects) };
  const isBack = isSameHouse(next, before);
  houseState.put({ selected, changed: isBack ? undefined : next, before: isBack ? undefined : before });
};

const withoutObject = (placed: HouseObject | undefined): HouseObject[] =>
  houseState.house.objects.filter((other) => !isSamePlace(other, placed));

export const flipSelected = (): void => {
  const { selected } = houseState;
  if (saving.isUp || !selected || !catalogues.houseObjects[selected.object]!.flippable) return;
  const flipped = { ...selected, flipped: !selected.flipped };
  furnish([...withoutObject(selected), flipped], flipped);
};

export const removeSelected = (): void => {
  const { selected } = houseState;
  if (!saving.isUp && selected) furnish(withoutObject(selected), undefined);
};

/** Takes something in hand. False while nothing may be changed. */
export const pickUp = (carried: Omit<Carried, 'cell'>, cell?: Cell): boolean => {
  if (!houseState.editing || saving.isUp) return false;
  houseState.put({ selected: undefined, carried: { ...carried, cell } });
  return true;
};

export const carryTo = (cell: Cell | undefined): void => {
  const { carried } = houseState;
  if (carried && (cell?.x !== carried.cell?.x || cell?.y !== carried.cell?.y)) {
    houseState.put({ carried: { ...carried, cell } });
  }
};

export const putBack = (): void => houseState.put({ carried: undefined });

/** A character stands in the house once, and the server counts only so far. */
const hasRoomFor = (object: number, others: readonly HouseObject[]): boolean =>
  others.length < MOST_OBJECTS &&
  (catalogues.houseObjects[object]!.obtainedVia !== HouseObtainedVia.characterSlot ||
    others.every((other) => other.object !== object));

/** It stays where it is, or goes back to where it was. */
export const putDown = (): void => {
  const { carried, carriedFits } = houseState;
  putBack();
  if (!carried?.cell || !carriedFits) return;
  const others = withoutObject(carried.from);
  if (!carried.from && !hasRoomFor(carried.object, others)) {
    showNpcMessage(noMore);
    return;
  }
  const placed = { object: carried.object, ...carried.cell, flipped: carried.flipped };
  furnish([...others, placed], placed);
};
