import { makeAutoObservable, observableRef } from 'mobx';
import { HouseObtainedVia } from '../../protocol/catalogues/records.ts';
import type { HouseObject } from '../../protocol/records.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { fits, inOrder, MOST_OBJECTS, shownObjects } from '../../rules/house/furnishing.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { screenEntered } from '../app/places.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { chief } from '../app/speakers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { gameModelsReset } from '../net/accountData.ts';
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
class HouseState {
  editing = false;
  changed: House | undefined;
  /** What the player saw when the first change was made. */
  before: House | undefined;
  selected: HouseObject | undefined;
  carried: Carried | undefined;
  /** While the house is on its way to the server, it stays as it is. */
  readonly saving = new BusyFlag();

  constructor() {
    makeAutoObservable(
      this,
      { saving: false, changed: observableRef, before: observableRef, selected: observableRef, carried: observableRef },
      { autoBind: true },
    );
  }

  /** What this version of the game can show of it. */
  get stored(): House {
    const { layout, objects } = dataStore.read('playerHouseData');
    const plan = catalogues.houseLayouts[layout];
    const { houseObjects } = catalogues;
    return { layout, objects: plan ? inOrder(houseObjects, shownObjects(plan, houseObjects, objects)) : [] };
  }

  get house(): House {
    return this.changed ?? this.stored;
  }

  /** Nothing may be overwritten in a house that this version doesn't know. */
  get isKnown(): boolean {
    return this.house.layout < catalogues.houseLayouts.length;
  }

  get hasChanges(): boolean {
    return this.changed !== undefined;
  }

  /** What is carried, apart from where: it changes with every cell, and the whole house would be drawn anew. */
  get carriedObject(): number | undefined {
    return this.carried?.object;
  }

  get carriedFrom(): HouseObject | undefined {
    return this.carried?.from;
  }

  /** Whether what is carried may stand where it is now. */
  get carriedFits(): boolean {
    const { carried, house } = this;
    const plan = catalogues.houseLayouts[house.layout];
    if (!carried?.cell || !plan) return false;
    const others = house.objects.filter((other) => !isSamePlace(other, carried.from));
    return fits(plan, catalogues.houseObjects, others, { object: carried.object, ...carried.cell });
  }

  edit(editing: boolean): void {
    if (editing === this.editing || (editing && !this.isKnown)) return;
    this.editing = editing;
    this.discard();
    screenEntered(editing ? TutorialPlace.none : TutorialPlace.house);
  }

  /** Shows the house as it is stored. */
  discard(): void {
    this.changed = undefined;
    this.before = undefined;
    this.selected = undefined;
    this.carried = undefined;
  }

  /** Only in edit mode can objects be chosen. */
  select(placed: HouseObject | undefined): void {
    this.selected = this.editing ? placed : undefined;
  }

  private put(objects: HouseObject[], selected: HouseObject | undefined): void {
    const { layout } = this.house;
    const next = { layout, objects: inOrder(catalogues.houseObjects, objects) };
    this.before ??= this.stored;
    this.changed = isSameHouse(next, this.before) ? undefined : next;
    if (!this.changed) this.before = undefined;
    this.selected = selected;
  }

  private get others(): HouseObject[] {
    return this.house.objects.filter((other) => !isSamePlace(other, this.selected));
  }

  flipSelected(): void {
    const { selected } = this;
    if (this.saving.isUp || !selected || !catalogues.houseObjects[selected.object]!.flippable) return;
    const flipped = { ...selected, flipped: !selected.flipped };
    this.put([...this.others, flipped], flipped);
  }

  removeSelected(): void {
    if (!this.saving.isUp && this.selected) this.put(this.others, undefined);
  }

  /** Takes something in hand. False while nothing may be changed. */
  pickUp(carried: Omit<Carried, 'cell'>, cell?: Cell): boolean {
    if (!this.editing || this.saving.isUp) return false;
    this.selected = undefined;
    this.carried = { ...carried, cell };
    return true;
  }

  carryTo(cell: Cell | undefined): void {
    const { carried } = this;
    if (carried && (cell?.x !== carried.cell?.x || cell?.y !== carried.cell?.y)) this.carried = { ...carried, cell };
  }

  /** It stays where it is, or goes back to where it was. */
  putDown(): void {
    const { carried, carriedFits } = this;
    this.carried = undefined;
    if (!carried?.cell || !carriedFits) return;
    const others = this.house.objects.filter((other) => !isSamePlace(other, carried.from));
    if (!carried.from && !hasRoomFor(carried.object, others)) {
      showNpcMessage(noMore);
      return;
    }
    const placed = { object: carried.object, ...carried.cell, flipped: carried.flipped };
    this.put([...others, placed], placed);
  }

  putBack(): void {
    this.carried = undefined;
  }
}

/** A character stands in the house once, and the server counts only so far. */
const hasRoomFor = (object: number, others: readonly HouseObject[]): boolean =>
  others.length < MOST_OBJECTS &&
  (catalogues.houseObjects[object]!.obtainedVia !== HouseObtainedVia.characterSlot ||
    others.every((other) => other.object !== object));

export const houseState = new HouseState();

gameModelsReset.listen(() => houseState.edit(false));
