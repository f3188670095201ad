/*
 * Tells the server which places and help floors the player wants to wait at, and keeps
 * `partyStatus` in step with the answer. `toggleQueue` and `leaveAllQueues` both go through
 * `updateQueues`, which takes the complete wanted lists and not a change to them. The store takes
 * the new lists in only with the `stored` answer; with `inParty`, an unexpected answer or none,
 * `partyStatus` is refreshed instead.
 */
import { PresetMode } from '../../protocol/messages/armory.ts';
import { QueueStatus, setQueues } from '../../protocol/messages/party.ts';
import { toggled } from '../../rules/lists.ts';
import { ARENA, type FloorIndex, type GRAND_DUNGEON, type Place } from '../../rules/numbers.ts';
import { hasArenaFighter } from '../../rules/party.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { playerAction, refusal } from '../app/playerAction.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { clearFloor } from '../dungeon/dungeonMenu.ts';
import { lines } from '../net/npcLines.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { equipmentPreset } from '../player/equipmentSets.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';

/**
 * Both lists are the whole wish: a place that is missing here is one the player leaves.
 */
interface Queues {
  queues: readonly Place[];
  helpQueues: readonly FloorIndex[];
}

/** Half a minute and more counts as another one. */
const lockTime = ({ minutes, seconds }: { minutes: number; seconds: number }): string => {
  if (minutes + seconds === 0) return 'You are currently unable to queue up.';
  // 4 minutes and 31 seconds become 5 minutes, 4 minutes and 30 seconds stay 4. Seconds are named
  // only if this gives 0, so 0 minutes and 20 seconds read "20 seconds".
  const rounded = seconds > 30 ? minutes + 1 : minutes;
  const time = rounded === 0 ? `${seconds} seconds` : `${rounded} minutes`;
  return `You will not be able to queue up for the next ${time}.`;
};

/** Waits for matches at these places and no others. */
export const updateQueues = playerAction({
  exchange: setQueues,
  request: ({ queues, helpQueues }: Queues) => ({
    queues: queues.map((place) => ({ place, preset: equipmentPreset(place, PresetMode.party) })),
    helpQueues: helpQueues.map((floor) => ({ floor, preset: equipmentPreset(floor, PresetMode.keeperHelp) })),
  }),
  check: ({ queues, helpQueues }) => {
    const { hero } = dataStore.read('partyStatus').own.pick;
    // Looks at the whole list, so while the arena is in it, a change to another place is refused
    // too if there is no fighter.
    if (queues.includes(ARENA) && !hasArenaFighter(currentLevel(), hero))
      return refusal({ ...lobbyGirl('Pick a Hero first!'), givesWay: true });
    // Comes after the refusal, which stays without this sound, as does leaving the last queue.
    if (queues.length + helpQueues.length > 0) playSoundEffect(MenuSound.queues);
    return undefined;
  },
  answers: {
    [QueueStatus.stored]: {
      store: ({ read }, _answer, { queues, helpQueues }) => {
        const { own, members } = read('partyStatus');
        // Replaces only the two lists; the rest of `own` and the members must be carried over.
        return { partyStatus: { own: { ...own, queues: [...queues], helpQueues: [...helpQueues] }, members } };
      },
      after: (_answer, { queues, helpQueues }) => {
        clearFloor();
        // `floors` holds `queues` unfiltered, so the arena appears there as well as in `arena`. No
        // queues give "[]".
        logAnalyticsEvent('multiplayerQueueChanged', {
          floors: `[${queues.join(', ')}]`,
          arena: String(queues.includes(ARENA)),
          helpQ: `[${helpQueues.join(', ')}]`,
        });
      },
    },
    [QueueStatus.locked]: {
      // An answer without a lock counts as zero time, for which `lockTime` has a sentence that
      // names no duration.
      after: ({ lock = { minutes: 0, seconds: 0 } }) =>
        showConfirmDialog({
          title: 'Multiplayer Lock',
          message: `${lockTime(lock)}\n\nThis can be due to a number of reasons, like leaving or going AFK during a multiplayer game or refusing too many ready checks in a row.`,
          icon: 'icons/43.png',
          greyscale: true,
        }),
    },
    [QueueStatus.inParty]: {
      say: lobbyGirl("You can't queue up for the DK Help when you are in a party!"),
      refresh: ['partyStatus'],
    },
  },
  otherwise: { say: { ...lines.checkConnection, level: 4 }, refresh: ['partyStatus'] },
  unanswered: { refresh: ['partyStatus'] },
});

/** Gets ready at a place, or no longer. For the arena and the Grand Dungeon. */
export const toggleQueue = (place: typeof ARENA | typeof GRAND_DUNGEON): Promise<unknown> => {
  const { queues, helpQueues } = dataStore.read('partyStatus').own;
  // The help queues go along unchanged, because empty ones would leave them.
  return updateQueues({ queues: toggled(queues, place), helpQueues });
};

export const leaveAllQueues = (): Promise<unknown> => updateQueues({ queues: [], helpQueues: [] });
