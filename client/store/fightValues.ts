import type { Element, SizeClass } from '../../protocol/catalogues/records.ts';
import { Blight, FighterKind, FightMode } from '../../rules/enumerations.ts';
import { type Colour, DEFAULT_COLOUR, type FloorIndex, type OwnFirstSlot } from '../../rules/numbers.ts';

export interface Fighter {
  kind: FighterKind;
  /** Number of the player, monster or hero; 1 for the hero of a solo fight. */
  id: number;
  level: number;
  looks: {
    name: string;
    picture: string;
    colour: Colour;
    sizeClass: SizeClass;
    /** The arena hero that a player fights as, 0 for none. */
    hero: number;
    /** 0 to 2 within the own team. */
    position: number;
    /** Skin or monster number. */
    sprite: number;
    /** For monsters the theme of the event or floor. */
    hpFlare: number;
  };
  vitals: {
    maxHp: number;
    hp: number;
    shield: number;
    blight: Blight;
    /** Of adaptive skills: 0 physical, else magic. */
    damageKind: number;
    element: Element;
    /** In percent. */
    erosion: number;
    /** The most HP that erosion leaves. */
    hpCap: number;
  };
  choice: {
    /** 0 for none, or `SKIPPED_TURN`. */
    skill: number;
    target: OwnFirstSlot;
    counter: boolean;
    /** False once the player has dropped out. */
    present: boolean;
    confirmed: boolean;
  };
}

export const newFighter = (): Fighter => ({
  kind: FighterKind.empty,
  id: 0,
  level: 1,
  looks: {
    name: '',
    picture: '',
    colour: DEFAULT_COLOUR,
    sizeClass: 1,
    hero: 0,
    position: 0,
    sprite: 0,
    hpFlare: 0,
  },
  vitals: { maxHp: 0, hp: 0, shield: 0, blight: Blight.none, damageKind: 0, element: 4, erosion: 0, hpCap: 0 },
  choice: { skill: 0, target: 0, counter: false, present: true, confirmed: false },
});

/** Heroes meet a Dungeon Keeper in their best shape. */
export const rested = (hero: Fighter): Fighter => {
  const { maxHp } = hero.vitals;
  return { ...hero, vitals: { ...hero.vitals, hp: maxHp, shield: 0, blight: 0, erosion: 0, hpCap: maxHp } };
};

/** A status effect on a fighter. */
/** A fight is under way while both fighters have HP. */
export interface SoloFight {
  run: {
    dungeon: number;
    floor: FloorIndex;
    /** From 1. */
    room: number;
    /** One more once the Dungeon Keeper comes. */
    roomCount: number;
    runTurns: number;
    /** From 1. */
    roomTurn: number;
    score: number;
    /** Who made the dungeon that is challenged, 0 for an ordinary run. */
    makerId: number;
    fightEnded: boolean;
    /** Somebody was asked for help against the Dungeon Keeper. */
    helpPending: boolean;
  };
  hero: Fighter;
  monster: Fighter;
}

export const newSoloFight = (): SoloFight => ({
  run: {
    dungeon: 1,
    floor: 0,
    room: 1,
    roomCount: 0,
    runTurns: 0,
    roomTurn: 1,
    score: 0,
    makerId: 0,
    fightEnded: false,
    helpPending: false,
  },
  hero: newFighter(),
  monster: newFighter(),
});

export interface PartyFight {
  mode: FightMode;
  /** The last turn that was applied, one byte. */
  turn: number;
  roomTurns: number;
  /** By fighter number. */
  order: number[];
  /** 0 for the server's first team, 1 for its second. */
  ownSide: 0 | 1;
  /** 0 to 2 within the own team. */
  ownIndex: number;
  room: {
    floor: FloorIndex;
    /** From 0. */
    room: number;
    roomCount: number;
    /** The one skip of this room is spent. */
    skipUsed: boolean;
    /** The own fighter skips this turn. */
    skipped: boolean;
    dungeon: number;
    fightEnded: boolean;
    /** In seconds. */
    turnLength: number;
  };
  /** Of the Grand Dungeon; 0 for none. */
  challenge: { id: number; kept: boolean };
  skills: {
    /** The own skills in the server's order. */
    ids: number[];
    /** By skill number. */
    uses: number[];
  };
  teams: [Fighter[], Fighter[]];
}

const newTeam = (): Fighter[] => [newFighter(), newFighter(), newFighter()];

export const newPartyFight = (): PartyFight => ({
  mode: FightMode.dungeon,
  turn: 0,
  roomTurns: 1,
  order: [0, 1, 2, 3, 4, 5],
  ownSide: 0,
  ownIndex: 0,
  room: {
    floor: 0,
    room: 0,
    roomCount: 0,
    skipUsed: false,
    skipped: false,
    dungeon: 1,
    fightEnded: false,
    turnLength: 40,
  },
  challenge: { id: 0, kept: true },
  skills: { ids: [], uses: [] },
  teams: [newTeam(), newTeam()],
});
