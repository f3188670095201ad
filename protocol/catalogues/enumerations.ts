/** The fixed choices that catalogue rows are made of. Their numbers travel and are stored: never renumber. */

export const Element = { water: 0, fire: 1, earth: 2, air: 3, neutral: 4 } as const;
export type Element = (typeof Element)[keyof typeof Element];

/**
 * Elements as skills and monsters list them. In skills, `own` and `ownVariant` stand for the fighter's own element.
 * In a monster's lists, the numbers 4 to 6 mean `physical`, `magic` and `healing` instead.
 */
export const ElementCode = { water: 0, fire: 1, earth: 2, air: 3, neutral: 4, own: 5, ownVariant: 6 } as const;
export type ElementCode = (typeof ElementCode)[keyof typeof ElementCode];

export const MonsterElementCode = {
  water: 0,
  fire: 1,
  earth: 2,
  air: 3,
  physical: 4,
  magic: 5,
  healing: 6,
} as const;
export type MonsterElementCode = (typeof MonsterElementCode)[keyof typeof MonsterElementCode];

/** Also the numbers of the status effects that raise or lower each stat. */
export const StatId = {
  hp: 1,
  attack: 2,
  magic: 3,
  defense: 4,
  magicDefense: 5,
  agility: 6,
  criticalChance: 7,
  criticalPower: 8,
  healPower: 9,
  evasion: 10,
  waterPower: 13,
  firePower: 14,
  earthPower: 15,
  airPower: 16,
  neutralPower: 17,
  waterResistance: 18,
  fireResistance: 19,
  earthResistance: 20,
  airResistance: 21,
  neutralResistance: 22,
} as const;
export type StatId = (typeof StatId)[keyof typeof StatId];

export const SlotKind = { head: 1, chest: 2, waist: 3, legs: 4, weapon: 5, offHand: 6, accessory: 7 } as const;
export type SlotKind = (typeof SlotKind)[keyof typeof SlotKind];

export const EquipmentSource = { monsters: 0, craft: 1, challenge: 2, memory: 3 } as const;
export type EquipmentSource = (typeof EquipmentSource)[keyof typeof EquipmentSource];

/** What a skill does first. From `heal` on, skills can't be used as counters. */
export const SkillKind = { adaptive: 0, physical: 1, magic: 2, heal: 3, shield: 4, support: 5, hindrance: 6 } as const;
export type SkillKind = (typeof SkillKind)[keyof typeof SkillKind];

export const TargetKind = {
  self: 0,
  enemy: 1,
  otherAlly: 2,
  ally: 3,
  selfForAllAllies: 4,
  fallenAlly: 5,
  fallenEnemy: 6,
  otherAllySlot: 7,
  enemySlot: 8,
  allySlot: 9,
  enemyForAllEnemies: 10,
} as const;
export type TargetKind = (typeof TargetKind)[keyof typeof TargetKind];

export const MonsterKind = { ordinary: 0, unlisted: 1, keeper: 3 } as const;
export type MonsterKind = (typeof MonsterKind)[keyof typeof MonsterKind];

export const SizeClass = { small: 0, medium: 1, large: 2 } as const;
export type SizeClass = (typeof SizeClass)[keyof typeof SizeClass];

export const Events = { none: 0, halloween: 1, christmas: 2, easter: 3, summer: 4 } as const;
export type Events = (typeof Events)[keyof typeof Events];

/** The member names are part of the data: a shop item is named by its kind's text and a number. */
export const ShopItemTypes = {
  notValid: 0,
  skin: 1,
  eqSet: 2,
  beastMaster: 3,
  masteryReset: 4,
  nameChange: 5,
  hero: 6,
  flareHP: 7,
  flareProfile: 8,
  flareRanking: 9,
  skinChest: 10,
  resource: 11,
  characterSlot: 12,
  houseExpansion: 13,
} as const;
export type ShopItemTypes = (typeof ShopItemTypes)[keyof typeof ShopItemTypes];

export const Tiles = { blocked: 0, free: 1, usableWall: 2, object: 3 } as const;
export type Tiles = (typeof Tiles)[keyof typeof Tiles];

export const HouseObtainedVia = {
  hidden: 0,
  unobtainable: 1,
  free: 2,
  characterSlot: 3,
  money: 4,
  shards: 5,
  drop: 6,
} as const;
export type HouseObtainedVia = (typeof HouseObtainedVia)[keyof typeof HouseObtainedVia];

/** The path a skin belongs to; `all` fits every path and stands for no choice in filters. */
export const PathCode = {
  all: 0,
  rogue: 1,
  warrior: 2,
  mage: 3,
  ranger: 4,
  assassin: 5,
  berserker: 6,
  warden: 7,
  druid: 8,
  necromancer: 9,
  monk: 10,
  bard: 11,
  guardian: 12,
} as const;
export type PathCode = (typeof PathCode)[keyof typeof PathCode];

export const FinalPath = {
  none: 0,
  ranger: 1,
  assassin: 2,
  berserker: 3,
  warden: 4,
  druid: 5,
  necromancer: 6,
  monk: 7,
  bard: 8,
  guardian: 9,
} as const;
export type FinalPath = (typeof FinalPath)[keyof typeof FinalPath];

/** Places in a list of mastery points, such as `masteryData` or a hero's `points`. */
export const MasteryEntry = {
  will: 0,
  strength: 1,
  endurance: 2,
  dexterity: 3,
  rogue: 4,
  advancedRogue: 5,
  ranger: 6,
  assassin: 7,
  warrior: 8,
  advancedWarrior: 9,
  berserker: 10,
  warden: 11,
  mage: 12,
  advancedMage: 13,
  druid: 14,
  necromancer: 15,
  rogueWarrior: 16,
  mageRogue: 17,
  warriorMage: 18,
} as const;
export type MasteryEntry = (typeof MasteryEntry)[keyof typeof MasteryEntry];

export const MASTERY_ENTRIES = Object.keys(MasteryEntry).length;

/** 1 to 8 are floors, 9 and 10 belong to the Grand Dungeon. */
export type FloorNumber = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10;
