/*
 * Describes the setting of a trap as a playerAction: a check against stored values, a question to
 * the player, the exchange, and what to store and say for each answer. The state shared with the
 * rest of the run is `capture` in dungItems, which beginRun puts back to none.
 */
import { CaptureState, setTrap, TrapStatus } from '../../../protocol/messages/soloFight.ts';
import { learnOf } from '../../../rules/runs.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { closeOverlaySlot } from '../../app/overlays.ts';
import { playerAction, refusal } from '../../app/playerAction.ts';
import { beastTamer, portalKeeper, undelivered } from '../../app/speakers.ts';
import { monsterAt } from '../../catalogue/tables.ts';
import { dataStore } from '../../store/dataStore.ts';
import type { Read } from '../../store/keys.ts';
import { valuesIn } from '../../store/playerValues.ts';

/**
 * The check and the server's answers share these lines, so the player reads the same words
 * whichever of them refuses.
 */
const notCapturable = beastTamer("This monster can't be captured");
const captured = beastTamer('You have already captured this monster');
const spent = portalKeeper('You can only attempt to capture a monster once per dungeon run');

/**
 * The spread carries the other fields of dungItems along, such as the meals.
 */
const withCapture = (read: Read, capture: CaptureState) => ({ dungItems: { ...read('dungItems'), capture } });

/** Sets a trap for the monster of the present room. Whether it snaps shows when the monster is knocked out. */
export const attemptCapture = playerAction({
  exchange: setTrap,
  request: () => ({}),
  check: () => {
    const { id } = dataStore.read('dungFightData').monster;
    // The order decides which reason is heard: in a run whose attempt is used up, a monster
    // captured earlier gets the line about the single attempt.
    if (!monsterAt(id).capturable) return refusal(notCapturable);
    if (dataStore.read('dungItems').capture !== CaptureState.none) return refusal(spent);
    // A missing bestiary entry gives undefined, which refuses nothing.
    return dataStore.read('bestiaryData')[id]?.captured && refusal(captured);
  },
  sound: MenuSound.tap,
  ask: () => ({
    message: 'Do you want to attempt to capture this monster?\nYou can only do this once per dungeon.',
    icon: 'icons/53.png',
    greyscale: true,
    button: 'Capture',
  }),
  answers: {
    [TrapStatus.set]: {
      store: ({ read }) => withCapture(read, CaptureState.trapSet),
      say: portalKeeper('The trap is set. Knock it out so we can try to capture it!'),
      // This belongs to a trap that was set; the other answers don't close the overlay.
      after: () => closeOverlaySlot(0),
    },
    [TrapStatus.refused]: { say: undelivered(4) },
    [TrapStatus.notCapturable]: { say: notCapturable },
    [TrapStatus.captured]: {
      // The server may know of a capture that the store lacks. Noting it here lets the check
      // refuse the next attempt without asking.
      store: ({ read }) => learnOf(valuesIn(read), read('dungFightData').monster.id, { captured: true }),
      say: captured,
    },
    [TrapStatus.spent]: { store: ({ read }) => withCapture(read, CaptureState.spent), say: spent },
  },
  unanswered: {},
});
