/** One row of each catalogue. Row N of a catalogue is the thing with number N; row 0 is a placeholder. */
import type {
  Element,
  ElementCode,
  EquipmentSource,
  Events,
  FinalPath,
  FloorNumber,
  HouseObtainedVia,
  MasteryEntry,
  MonsterElementCode,
  MonsterKind,
  PathCode,
  ShopItemTypes,
  SizeClass,
  SkillKind,
  SlotKind,
  StatId,
  TargetKind,
  Tiles,
} from './enumerations.ts';

export * from './enumerations.ts';

/** PNG bytes that an update brought; absent when the picture ships with the game. */
export type PictureBytes = Uint8Array;

export interface StatValue {
  stat: StatId;
  /** May be negative. */
  value: number;
}

export interface ResourceAmount {
  resource: number;
  amount: number;
}

/** How dangerous a monster is, each 0 to 5. */
export interface Ratings {
  damage: number;
  sustain: number;
  debuff: number;
}

export interface SkillRecord {
  name: string;
  description: string;
  elements: ElementCode[];
  /** The first decides on countering; physical then magic is mixed. */
  kinds: SkillKind[];
  /** The Counter outline stays neutral. */
  plainCounter: boolean;
  targetKind: TargetKind;
  /** Uses in a run or fight, 0 for no limit. */
  uses: number;
  /** The mastery entry whose points teach the skill, 0 for none. */
  masteryEntry: MasteryEntry;
  unlockPoints: number;
  /** Number of the visual effect. */
  effect: number;
  picture?: PictureBytes;
}

export interface ShopItemRecord {
  kind: ShopItemTypes;
  listed: boolean;
  /** Number of the skin, hero, flare or resource that it sells. */
  target: number;
  /** In Shards. */
  price: number;
  /** 0 for none. */
  salePrice: number;
  /** Seconds since the epoch. */
  saleEnd: number;
  /** In Dragon Badges, 0 when not sold for badges. */
  badgePrice: number;
  limitedEdition: boolean;
  /** Lists show the highest first. */
  order: number;
  /** Of a skin chest. */
  event: Events;
  /** Of a resource: units given, and units the player may hold. */
  units: number;
  maxUnits: number;
  /** Of a skin chest. */
  name: string;
  description: string;
  /** Of a skin chest: picture sources, "" for none, and the pictures' bytes where an update brought them. */
  frames: string[];
  frameImages: (PictureBytes | undefined)[];
}

export interface SkinRecord {
  name: string;
  description: string;
  path: PathCode;
  /** Owned by everyone of the path. */
  free: boolean;
  event: Events;
  picture?: PictureBytes;
  backPicture?: PictureBytes;
}

export interface ResourceRecord {
  name: string;
  description: string;
  /** 0 to 5. */
  tier: number;
  /** Known from that floor on. */
  floor: FloorNumber;
  hidden: boolean;
  food: boolean;
  picture?: PictureBytes;
}

export interface EquipmentRecord {
  name: string;
  floor: FloorNumber;
  source: EquipmentSource;
  slotKind: SlotKind;
  element: Element;
  event: Events;
  /** One list for each of the five levels. */
  stats: StatValue[][];
  recipe: ResourceAmount[];
  hidden: boolean;
  picture?: PictureBytes;
}

export interface MonsterRecord {
  name: string;
  floor: FloorNumber;
  /** In a challenge run. */
  level: number;
  sizeClass: SizeClass;
  boss: boolean;
  hidden: boolean;
  capturable: boolean;
  kind: MonsterKind;
  /** Title of a Dungeon Keeper, else 0. */
  title: number;
  /** 1 or 2, 0 for none. */
  dungeon: number;
  ratings: Ratings;
  attacks: MonsterElementCode[];
  weaknesses: MonsterElementCode[];
  resistances: MonsterElementCode[];
  /** Numbers of what it drops. */
  resources: number[];
  equipment: number[];
  picture?: PictureBytes;
  backPicture?: PictureBytes;
}

/** Row 0 stands for the player's own character. */
export interface HeroRecord {
  name: string;
  subtitle: string;
  description: string;
  skin: number;
  /** 32-bit ARGB. */
  colour: number;
  finalPath: FinalPath;
  /** Base path 1 to 3, for the shop's filter. */
  group: number;
  /** The element whose pictures own-element skills take. */
  variant: Element;
  /** Mastery points by `MasteryEntry`. */
  points: number[];
}

export interface ChallengeRecord {
  name: string;
  description: string;
  picture?: PictureBytes;
}

/** Row N belongs to final path N. */
interface FinalPassiveRecord {
  name: string;
  description: string;
}

/** Whether an effect is good or bad for its bearer. */
export const Polarity = { bySign: 0, debuff: 1, buff: 2 } as const;
export type Polarity = (typeof Polarity)[keyof typeof Polarity];

export interface StatusEffectRecord {
  name: string;
  /** The word by which descriptions mention it, "" for none. */
  keyword: string;
  /** "||swap||" gives way to the word for the strength. */
  buffText: string;
  debuffText: string;
  /** Has no strengths and is neither buff nor debuff. */
  ungraded: boolean;
  /** Its turns count down at the turns of the fighter who applied it. */
  countsOnSourceTurns: boolean;
  polarity: Polarity;
  picture?: PictureBytes;
}

export interface FlareRecord {
  name: string;
  description: string;
  minLevel: number;
  picture?: PictureBytes;
}

export interface FlareAnimation {
  frameCount: number;
  /** 1 to 100 frame numbers in playing order. */
  frameSequence: number[];
  /** Length of one loop. */
  durationMs: number;
  /** Part of the loop, 0 to 1, in which frames play. */
  activeFraction: number;
  frameImages: (PictureBytes | undefined)[];
}

export interface AnimatedFlareRecord extends FlareRecord {
  animation: FlareAnimation;
}

export interface TitleRecord {
  name: string;
  description: string;
  condition: string;
  minLevel: number;
  /** The condition is shown as "Secret". */
  secretCondition: boolean;
  hiddenUntilOwned: boolean;
}

export interface FoodRecipeRecord {
  name: string;
  /** From 1. */
  tier: number;
  ingredients: ResourceAmount[];
  effects: StatValue[];
}

export interface HouseObjectRecord {
  name: string;
  description: string;
  obtainedVia: HouseObtainedVia;
  /** Character slot or price, by `obtainedVia`. */
  value: number;
  requiredFloor: number;
  /** -1 carpet, 0 standing, 1 on top. */
  layer: number;
  footprintColumns: number;
  footprintRows: number;
  flippable: boolean;
  /** Every cell under it must be of this kind. */
  requiredTile: Tiles;
  picture?: PictureBytes;
}

export interface HouseLayoutRun {
  start: number;
  length: number;
  tile: Tiles;
  object: number;
}

export interface HouseLayoutRow {
  freeCount: number;
  freeStart: number;
  runs: HouseLayoutRun[];
}

export interface HouseLayoutRecord {
  name: string;
  description: string;
  /** 0 for the smallest. */
  size: number;
  /** House height as a part of the screen's height. */
  heightFactor: number;
  /** House width divided by its height. */
  aspect: number;
  columns: number;
  rows: HouseLayoutRow[];
  picture?: PictureBytes;
}

/** The catalogues by the number that names them in messages and packed files. */
export const CatalogueKind = {
  skills: 0,
  shopItems: 1,
  skins: 2,
  resources: 3,
  equipment: 4,
  monsters: 5,
  heroes: 6,
  challenges: 7,
  finalPassives: 8,
  statusEffects: 9,
  hpFlares: 10,
  profileFlares: 11,
  rankingFlares: 12,
  titles: 13,
  foodRecipes: 14,
  houseObjects: 15,
  houseLayouts: 16,
} as const;
export type CatalogueName = keyof typeof CatalogueKind;
export type CatalogueKind = (typeof CatalogueKind)[CatalogueName];

/** All catalogues together, each as its list of rows. */
export interface Catalogues {
  skills: SkillRecord[];
  shopItems: ShopItemRecord[];
  skins: SkinRecord[];
  resources: ResourceRecord[];
  equipment: EquipmentRecord[];
  monsters: MonsterRecord[];
  heroes: HeroRecord[];
  challenges: ChallengeRecord[];
  finalPassives: FinalPassiveRecord[];
  statusEffects: StatusEffectRecord[];
  hpFlares: FlareRecord[];
  profileFlares: AnimatedFlareRecord[];
  rankingFlares: AnimatedFlareRecord[];
  titles: TitleRecord[];
  foodRecipes: FoodRecipeRecord[];
  houseObjects: HouseObjectRecord[];
  houseLayouts: HouseLayoutRecord[];
}
