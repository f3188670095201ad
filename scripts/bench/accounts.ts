/*
 * Fills a game with made-up accounts whose progress differs as that of real players would.
 * `populate` runs `settleDown` once for each account, in a store step of its own: it signs up a
 * guest, draws a level, lets `growUp` fill in what fits that level, and for some lets
 * `buildDungeon` publish a dungeon. The random draws all come from the game's own `chance`, so
 * adding, removing or reordering one changes what later accounts get.
 */
import { catalogues } from '../../content/catalogues.ts';
import { roomsPerFloor } from '../../rules/dungeons.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { FIRST_BONUS, TIME_OUT } from '../../rules/maker/sets.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { FLOOR_COUNT } from '../../rules/numbers.ts';
import { openAccount } from '../../server/accounts/signUp.ts';
import type { Game } from '../../server/game.ts';
import { names } from '../../server/players/names.ts';
import { recordFloorScore } from '../../server/rankings/recordScore.ts';
import type { Character } from '../../server/state/character.ts';

/** How many accounts are written at once. */
const PORTION = 1_000;
/** One player in so many has a dungeon open to others. */
const BUILDERS = 15;

/**
 * A monster's number is its index in the catalogue, so it is noted while filtering; afterwards the
 * indexes would have shifted. Entry 0 is left out because 0 means an empty room.
 */
const monsters = catalogues.monsters.flatMap((monster, number) =>
  number > 0 && !monster.hidden && monster.capturable ? [{ ...monster, number }] : [],
);
const pieces = catalogues.equipment.flatMap(({ hidden, floor }, item) => (hidden ? [] : [{ item, floor }]));

/** Many begin, and few stay to the end. */
const levelOf = (game: Game): number => Math.min(100, 1 + Math.floor(104 * game.chance.next() ** 1.4));

const buildDungeon = ({ chance, clock }: Game, character: Character, floors: number): void => {
  const floor = chance.whole(1, Math.min(floors, FLOOR_COUNT));
  const living = (boss: boolean) => monsters.filter((one) => one.floor === floor && one.boss === boss);
  // One fewer than the floor has rooms, as the last is kept for the boss.
  const ordinary = Array.from({ length: roomsPerFloor[floor - 1]! - 1 }, () => chance.pick(living(false)).number);
  const { sets } = newCharacterValues.pmdMaker();
  // With four rooms on the floor, places 0 to 2 hold ordinary monsters, place 3 the boss, and the
  // rest fall back to 0.
  const rooms = sets[1]!.rooms.map((_, room) => [...ordinary, chance.pick(living(true)).number][room] ?? 0);
  // Some moment within the last `TIME_OUT`, cut to a whole second: 12,345,678 becomes 12,345,000.
  const at = Math.floor((clock.now() - chance.next() * TIME_OUT) / 1000) * 1000;
  character.pmdMaker = {
    published: { set: 1, at, bonus: FIRST_BONUS, loot: 0, challengers: 0, completions: 0 },
    sets: sets.with(1, { rooms, extra: 1 }),
  };
};

/** Lets somebody have fought for a while: they wear and know about half of what they could. */
const growUp = (game: Game, character: Character, level: number): void => {
  const { chance } = game;
  const floors = floorsForLevel(level);
  // Draws anew at each call, and only for floors within reach, so ask once for each thing.
  const isKnown = (floor: number) => floor <= floors && chance.next() < 0.5;
  character.basicData = { ...character.basicData, level, coins: level * chance.whole(0, 1_000) };
  // The highest floor reached is not completed yet: five open floors give 4.
  character.completedFloors = Math.min(floors, FLOOR_COUNT) - 1;
  for (const { item, floor } of pieces) {
    if (isKnown(floor)) character.equipData[item] = { shownLevel: chance.whole(1, 5), isNew: false };
  }
  for (const { number, floor } of monsters) {
    const seen = chance.whole(1, 50);
    // One fewer killed than seen, so a monster seen once has not been killed.
    if (isKnown(floor)) character.bestiaryData[number] = { seen, killed: seen - 1, captured: chance.next() < 0.3 };
  }
  const fights = level < 20 ? 0 : chance.whole(0, level);
  character.pvpRanking = { ...character.pvpRanking, fights, points: chance.whole(0, 5 * fights) };
  // Floors count from 0 here, but from 1 in the catalogues. The highest open floor can have a
  // score too, though it does not count as completed.
  for (let floor = 0; floor < Math.min(floors, FLOOR_COUNT); floor++) {
    for (const mode of ['solo', 'party'] as const) {
      if (chance.next() < 0.5) recordFloorScore(character, mode, floor, chance.whole(1, 20_000));
    }
  }
};

/** Opens an account as players have it, and gives back its login code. */
const settleDown = (game: Game, isBuilder: boolean): string => {
  const wanted = { path: game.chance.whole(0, 2), colour: 0xff112233, name: game.chance.pick(names) };
  const outcome = openAccount(game, {}, wanted);
  if (outcome.status !== 0) throw new Error('A guest was refused.');
  const character = outcome.account.characters[0]!;
  // A draw of 0.5 gives level 40, and draws close to 1 are capped at 100.
  const level = levelOf(game);
  growUp(game, character, level);
  if (isBuilder) buildDungeon(game, character, floorsForLevel(level));
  return outcome.codes.guestCode;
};

/** Fills the village, and gives back the login codes of all who live there. */
export const populate = async (game: Game, count: number): Promise<string[]> => {
  const codes: string[] = [];
  while (codes.length < count) {
    // The count before the push decides, so the first account is a builder, then the sixteenth;
    // 1,000 accounts hold 67.
    codes.push(game.store.step(() => settleDown(game, codes.length % BUILDERS === 0)));
    if (codes.length % PORTION === 0) await new Promise<void>(game.store.whenSafe);
  }
  return codes;
};
