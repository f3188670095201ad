/*
 * Lays down field by field how catalogue rows become bytes and come back. Small blocks for
 * choices, ratios and pictures are combined into one block per row, which serves both directions,
 * so reading and writing follow the same order. `catalogueBytes.ts` picks a block from `rowForms`
 * by catalogue name and puts each row behind its length. House objects go without that length, so
 * their fields stand apart in `houseObjectFields`, behind a byte that is handled there. Swapping
 * two fields changes the format for every game that reads it.
 */
import { as, type Block, colour, flag, i8, i16, list, record, str, str16, times, u8, u16, u32 } from '../blocks.ts';
import {
  type Catalogues,
  type Element,
  type ElementCode,
  EquipmentSource,
  Events,
  type FinalPath,
  type FloorNumber,
  MASTERY_ENTRIES,
  type MasteryEntry,
  type MonsterElementCode,
  MonsterKind,
  type PathCode,
  type PictureBytes,
  Polarity,
  ShopItemTypes,
  type SizeClass,
  type SkillKind,
  type SlotKind,
  type StatId,
  TargetKind,
  Tiles,
} from './records.ts';

/** A choice that an older game doesn't know reads as the one that does the least. */
const choice = <T extends number>(choices: Record<string, T>, fallback: T): Block<T> => {
  // Built once for each block and not at each read. Membership counts, not a range: `MonsterKind`
  // has 0, 1 and 3, so a 2 reads as `ordinary`.
  const known = new Set<number>(Object.values(choices));
  return {
    read: (from) => {
      // The byte is used up even when its value is unknown, so the fields behind it still line up.
      const value = from.u8();
      return known.has(value) ? (value as T) : fallback;
    },
    // Writing doesn't check the number; one outside the choices comes back as the fallback.
    write: (to, value) => to.u8(value),
  };
};

/** A part or a ratio, exact to a millionth. */
const fraction: Block<number> = {
  read: (from) => from.u32() / 1e6,
  // Rounding matters because the product can fall just beside a whole number. 0.75 travels as
  // 750000, while a third comes back as 0.333333. Values must be between 0 and about 4294.97 to
  // fit 32 bits.
  write: (to, value) => to.u32(Math.round(value * 1e6)),
};

/** PNG bytes behind their number; none when the picture ships with the game. */
const picture: Block<PictureBytes | undefined> = {
  read: (from) => {
    const length = from.u16();
    // Length 0 means no picture, so an empty array that was written comes back as undefined.
    return length > 0 ? from.raw(length) : undefined;
  },
  write: (to, bytes) => {
    // The length has two bytes, which limits a picture to 65535 bytes. It is written even without
    // a picture, since the reader expects it in any case.
    to.u16(bytes?.length ?? 0);
    if (bytes) to.raw(bytes);
  },
};

/**
 * `as` is given only a type, which is gone at run time, so unlike `choice` it can't replace an
 * unknown number.
 */
const floor = as<FloorNumber>(u8);
/**
 * Signed, since a stat value may be negative. Equipment holds one such list per level, food
 * recipes a single one for their effects.
 */
const statValues = list(record({ stat: as<StatId>(u8), value: i16 }));
/**
 * Shared by equipment recipes and food ingredients; an amount can be 255 at most.
 */
const resourceAmounts = list(record({ resource: u16, amount: u8 }));
/**
 * Kept apart from the element list of skills, because 4 to 6 have other meanings for monsters.
 */
const monsterElements = list(as<MonsterElementCode>(u8));

/**
 * Plain fields and not yet a record, so that `animatedFlare` can spread them in front of its
 * animation. A field added here would therefore land in the middle of profile and ranking flare
 * rows, not at their end.
 */
const flare = { name: str, description: str16, minLevel: u8, picture };

/** In the order in which updates have always told a flare: its animation follows the flare itself. */
const animatedFlare = record({
  ...flare,
  animation: record({
    frameCount: u8,
    frameSequence: list(u8),
    durationMs: u16,
    activeFraction: fraction,
    frameImages: list(picture),
  }),
});

/** How a row of each catalogue is written. New fields go to the end: older games don't read that far. */
export const rowForms: { [K in Exclude<keyof Catalogues, 'houseObjects'>]: Block<Catalogues[K][number]> } = {
  skills: record({
    name: str,
    description: str16,
    elements: list(as<ElementCode>(u8)),
    kinds: list(as<SkillKind>(u8)),
    plainCounter: flag,
    targetKind: choice(TargetKind, TargetKind.enemy),
    uses: u8,
    masteryEntry: as<MasteryEntry>(u8),
    unlockPoints: u8,
    effect: u16,
    picture,
  }),
  shopItems: record({
    kind: choice(ShopItemTypes, ShopItemTypes.notValid),
    listed: flag,
    target: u16,
    price: u16,
    salePrice: u16,
    saleEnd: u32,
    badgePrice: u8,
    limitedEdition: flag,
    order: u16,
    event: choice(Events, Events.none),
    units: u8,
    maxUnits: u8,
    name: str,
    description: str16,
    frames: list(str),
    frameImages: list(picture),
  }),
  skins: record({
    name: str,
    description: str16,
    path: as<PathCode>(u8),
    free: flag,
    event: choice(Events, Events.none),
    picture,
    backPicture: picture,
  }),
  resources: record({ name: str, description: str16, tier: u8, floor, hidden: flag, food: flag, picture }),
  equipment: record({
    name: str,
    floor,
    source: choice(EquipmentSource, EquipmentSource.monsters),
    slotKind: as<SlotKind>(u8),
    element: as<Element>(u8),
    event: choice(Events, Events.none),
    stats: list(statValues),
    recipe: resourceAmounts,
    hidden: flag,
    picture,
  }),
  monsters: record({
    name: str,
    floor,
    level: u8,
    sizeClass: as<SizeClass>(u8),
    boss: flag,
    hidden: flag,
    capturable: flag,
    kind: choice(MonsterKind, MonsterKind.ordinary),
    title: u16,
    dungeon: u8,
    ratings: record({ damage: u8, sustain: u8, debuff: u8 }),
    attacks: monsterElements,
    weaknesses: monsterElements,
    resistances: monsterElements,
    resources: list(u16),
    equipment: list(u16),
    picture,
    backPicture: picture,
  }),
  heroes: record({
    name: str,
    subtitle: str,
    description: str16,
    skin: u16,
    colour,
    finalPath: as<FinalPath>(u8),
    group: u8,
    variant: as<Element>(u8),
    points: times(MASTERY_ENTRIES, u8),
  }),
  challenges: record({ name: str, description: str16, picture }),
  finalPassives: record({ name: str, description: str16 }),
  statusEffects: record({
    name: str,
    keyword: str,
    buffText: str16,
    debuffText: str16,
    ungraded: flag,
    countsOnSourceTurns: flag,
    polarity: choice(Polarity, Polarity.bySign),
    picture,
  }),
  hpFlares: record(flare),
  profileFlares: animatedFlare,
  rankingFlares: animatedFlare,
  titles: record({
    name: str,
    description: str16,
    condition: str16,
    minLevel: u8,
    secretCondition: flag,
    hiddenUntilOwned: flag,
  }),
  foodRecipes: record({ name: str, tier: u8, ingredients: resourceAmounts, effects: statValues }),
  houseLayouts: record({
    name: str,
    description: str16,
    size: u8,
    heightFactor: fraction,
    aspect: fraction,
    columns: u8,
    rows: list(
      record({
        freeCount: u8,
        freeStart: u8,
        runs: list(record({ start: u8, length: u8, tile: choice(Tiles, Tiles.blocked), object: u16 })),
      }),
    ),
    picture,
  }),
};

/** The fields of a house object behind the byte that tells how to get it. */
export const houseObjectFields = record({
  name: str,
  description: str16,
  unused: u8,
  requiredFloor: u8,
  layer: i8,
  footprintColumns: u8,
  footprintRows: u8,
  flippable: flag,
  requiredTile: u8,
  value: u32,
  picture,
});
