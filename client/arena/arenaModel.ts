import { PickStatus, pickHero } from '../../protocol/messages/arena.ts';
import type { HeroPick } from '../../rules/arena.ts';
import { ARENA, type Milliseconds } from '../../rules/numbers.ts';
import { closeOverlaySlot } from '../app/overlays.ts';
import { playerAction } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { heroAt } from '../catalogue/tables.ts';
import { lines } from '../net/npcLines.ts';
import { toggleQueue } from '../party/queues.ts';
import { OneByOne } from '../platform/oneByOne.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeGet } from '../store/synchronisation.ts';

export const arenaModel = screenState(() => ({
  /** When the player last tapped "Ready" or "Cancel". */
  lastToggleTime: 0 as Milliseconds,
}));

export const ownPick = (): HeroPick => dataStore.read('partyStatus').own.pick;
export const isQueuedForArena = (): boolean => dataStore.read('partyStatus').own.queues.includes(ARENA);

/** Waits for a match, or no longer. */
export const toggleArenaQueue = async (): Promise<void> => {
  arenaModel.put({ lastToggleTime: Date.now() });
  await storeGet('partyStatus');
  await toggleQueue(ARENA);
};

const sendPick = playerAction({
  exchange: pickHero,
  request: (pick: HeroPick) => pick,
  answers: {
    [PickStatus.stored]: {
      store: ({ read }, _answer, { hero, skin }) => {
        const { own, members } = read('partyStatus');
        return { partyStatus: { own: { ...own, pick: { hero, skin } }, members } };
      },
      after: () => closeOverlaySlot(),
    },
  },
  // A week may have ended meanwhile, and with it the stay of a hero.
  otherwise: { say: lines.checkConnection, refresh: ['arenaWeeklyData', 'partyStatus'] },
  unanswered: { say: lines.checkConnection },
});

const oneByOne = new OneByOne();

/** Chooses who fights for the player, in their usual skin unless another is given. True when the server agrees. */
export const selectHero = (hero: number, skin = hero > 0 ? heroAt(hero).skin : 0): Promise<boolean> =>
  oneByOne.run(async () => {
    await storeGet('partyStatus');
    if (isQueuedForArena()) return false;
    return (await sendPick({ hero, skin }))?.status === PickStatus.stored;
  });
