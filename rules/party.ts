import { floorLevelGates, isFloorOpen } from './dungeons.ts';
import { FightMode } from './enumerations.ts';
import { MapAreas, mapAreaTable } from './mapAreas.ts';
import { ARENA, type FloorIndex, GRAND_DUNGEON, type Milliseconds, type Place } from './numbers.ts';

/** Others can be met from the level on that opens the multiplayer portal. */
export const PARTY_LEVEL = mapAreaTable[MapAreas.multi]!.level;
export const ARENA_LEVEL = mapAreaTable[MapAreas.arena]!.level;
/** Great adventurers fight in the arena themselves. Others need a hero. */
export const OWN_ARENA_LEVEL = 100;
/** From then on players offer to help others against Dungeon Keepers. */
export const HELPER_LEVEL = 30;
/** Whoever helps against a floor's Dungeon Keeper is beyond that floor. */
const HELP_LEVELS = 20;

export const hasArenaFighter = (level: number, hero: number): boolean => hero > 0 || level >= OWN_ARENA_LEVEL;

/** Whether somebody may fight with others at a place. */
export const mayQueueAt = (place: Place, { level, hero }: { level: number; hero: number }): boolean =>
  place === ARENA ? level >= ARENA_LEVEL && hasArenaFighter(level, hero) : isFloorOpen(place as FloorIndex, level);

export const helpLevelGate = (floor: FloorIndex): number => (floorLevelGates[floor] ?? Infinity) + HELP_LEVELS;

export const fightModeAt = (place: Place): FightMode => {
  if (place === ARENA) return FightMode.arena;
  return place === GRAND_DUNGEON ? FightMode.grandDungeon : FightMode.dungeon;
};

const keeperCall = {
  title: 'Dungeon Keeper Help',
  what: 'A player needs your help against a Dungeon Keeper!',
  icon: 'icons/109.png',
};

interface MatchWords {
  title: string;
  what: string;
  begins: string;
  icon: string;
}

const matches: Record<number, MatchWords> & { [FightMode.dungeon]: MatchWords } = {
  [FightMode.dungeon]: {
    title: 'Multiplayer Dungeon',
    what: 'A multiplayer dungeon is starting - get ready!',
    begins: 'A multiplayer dungeon is starting..',
    icon: 'icons/43.png',
  },
  [FightMode.arena]: {
    title: 'PvP Match',
    what: 'A Dragons Arena match is starting - get ready!',
    begins: 'A Dragons Arena match is starting..',
    icon: 'icons/77.png',
  },
  [FightMode.grandDungeon]: {
    title: 'Grand Dungeon',
    what: 'A Grand Dungeon is starting - get ready!',
    begins: 'A Grand Dungeon is starting..',
    icon: 'icons/87.png',
  },
};

/** What players hear when everybody is ready. */
export const matchBegins = (mode: number): { title: string; message: string; icon: string } => {
  const { title, begins, icon } = matches[mode] ?? matches[FightMode.dungeon];
  return { title, message: begins, icon };
};

interface PartyQuestion {
  title: string;
  message: string;
  /** How long players have for an answer. */
  time: Milliseconds;
}

/** What players are asked while others wait for them. The system tells title and message when they look away. */
export const partyQuestions = {
  invitation: (name: string): PartyQuestion => ({
    title: 'Party Invite',
    message: `You received a party invitation from ${name}.\n\nDo you wish to join this adventurer?`,
    time: 25_000,
  }),
  friendlyMatch: (name: string): PartyQuestion => ({
    title: 'Friendly Match Invite',
    message: `You received an invite to a Friendly Match from ${name}.\n\nDo you wish to test your ability against this adventurer?`,
    time: 15_000,
  }),
  ready: (mode: number, keeperHelp: boolean): PartyQuestion & { icon: string } => {
    const { title, what, icon } = keeperHelp ? keeperCall : (matches[mode] ?? matches[FightMode.dungeon]);
    return {
      title,
      message: `${what}\n\nIf you refuse, you will leave all queues.`,
      icon,
      time: 15_000,
    };
  },
};
