/*
 * Changes one room of a dungeon set, from offering the monsters to storing the server's answer.
 * The picker opens a side panel with the monsters that fit, and a choice there becomes a move of
 * set, room and monster. The move is turned into the whole set, since that is what the server is
 * sent, and the same calculation runs again for the store once the server has saved it. Until then
 * the stored rooms stay as they were.
 */
import { SaveSetStatus, saveMakerSet } from '../../protocol/messages/maker.ts';
import { floorOfRooms, monstersForRoom, openRooms, saveSet, withMonster } from '../../rules/maker/sets.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { type Outcome, playerAction } from '../app/playerAction.ts';
import { closePanel, openSidePanel } from '../app/sidePanel.ts';
import { beastTamer, messenger, undelivered } from '../app/speakers.ts';
import { catalogues, monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import type { Read } from '../store/keys.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';
import { pmdMakerModel } from './pmdMaker.ts';

interface Room {
  set: number;
  /** From 0; the last one is the boss's. */
  room: number;
}

/**
 * Adds this panel to the shared list of panel values, so that openSidePanel can check what it is
 * given under this name.
 */
declare module '../app/panels.tsx' {
  interface PanelValues {
    pmdMaker: Room & { monsters: readonly number[] };
  }
}

/** Offers the monsters that may live in a room of the selected set. */
export const openRoomPicker = (room: number): void => {
  const { selectedSet: set } = pmdMakerModel;
  // Rooms count from 0, so with 4 open ones, 0 to 3 pass and a tap on 4 does nothing.
  if (room >= openRooms(dataStore.read('pmdMaker').sets[set]!, catalogues.monsters).length) return;
  const monsters = monstersForRoom(playerValues, { set, room }, catalogues.monsters);
  if (monsters.length > 0) openSidePanel('pmdMaker', { set, room, monsters });
  else showNpcMessage(beastTamer('You have no monsters available of the selected floor'));
};

interface Move extends Room {
  /** 0 leaves the room empty. */
  monster: number;
}

/**
 * Reads through the function it is given, so that the request and the later store step share one
 * calculation. The extra value of the set goes along unchanged.
 */
const setAfter = (read: Read, { set, ...move }: Move) => {
  const { rooms, extra } = read('pmdMaker').sets[set]!;
  return { set, rooms: withMonster(rooms, move, catalogues.monsters), extra };
};

/** Whatever came of it, the player is back in the maker. */
const back = <A>(outcome: Outcome<Move, A>): Outcome<Move, A> => ({
  sound: MenuSound.tap,
  after: closePanel,
  ...outcome,
});

/** Lets a monster into a room. One of another floor takes the whole dungeon there, and the others leave. */
export const setRoomMonster = playerAction({
  exchange: saveMakerSet,
  request: (move: Move) => setAfter(dataStore.read, move),
  ask: ({ set, room, monster }) => {
    const { floor } = monsterAt(monster);
    // The room in question counts as empty, so the monster that is about to be replaced has no say
    // in the floor.
    const others = dataStore.read('pmdMaker').sets[set]!.rooms.with(room, 0);
    const before = floorOfRooms(others, catalogues.monsters);
    // No question when a room is emptied, the floor stays the same or nobody else would have to
    // leave. With rooms 1, 2, 3, 4 of floor 1, a monster of floor 3 for the second room leaves 1,
    // 3 and 4 as others, so the player is asked.
    if (monster === 0 || floor === before || others.every((other) => other === 0)) return undefined;
    // The title speaks of the dungeon as it stands, not of the monster: going from floor 1 to 3,
    // it is too low.
    return {
      title: floor < before ? 'Floor too high' : 'Floor too low',
      message: `Summoning this monster will make your dungeon of floor ${floor}.\nThe other monsters will be removed.`,
      icon: `monsters/${monster}.png`,
      button: 'Okay',
    };
  },
  answers: {
    [SaveSetStatus.saved]: back({
      store: ({ read }, _answer, move) => changesOf(saveSet(valuesIn(read), setAfter(read, move), catalogues.monsters)),
    }),
    [SaveSetStatus.refused]: back({ say: undelivered() }),
    [SaveSetStatus.notCaptured]: back({
      say: beastTamer("Sorry, I can't find that monster anywhere.."),
      refresh: ['bestiaryData'],
    }),
    [SaveSetStatus.published]: back({
      say: messenger('It would seem this dungeon is already published'),
      refresh: ['pmdPublishedDung'],
    }),
  },
  otherwise: back({}),
  unanswered: back({ say: undelivered(), refresh: ['pmdMaker'] }),
});
