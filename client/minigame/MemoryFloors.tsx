/*
 * Lets the player pick a floor for the memory game, showing those that are open at the current
 * level. A floor that is free or affordable goes on to pickFloor; on others the tap makes the
 * smith say that the player is too poor. Everything is read from the store while rendering, so the
 * buttons follow a change in level, resources or free attempts.
 */
import { observer } from 'mobx-react-lite';
import { MemoryPay } from '../../protocol/messages/minigame.ts';
import { floorLevelGates, isFloorOpen } from '../../rules/dungeons.ts';
import { heldForMemory, memoryFloors, memoryPrices } from '../../rules/minigame.ts';
import type { FloorIndex } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { playerValues } from '../store/playerValues.ts';
import { ChoiceButton } from './ChoiceButton.tsx';
import styles from './MemoryFloors.module.css';
import { memoryGame } from './memoryGame.ts';
import { isFreeOn, paymentFor, pickFloor } from './payment.ts';
import { tooPoorLine } from './smithLines.ts';

/**
 * Only the usual price is asked for, since extra time is settled on the payment screen. A greyed
 * button still takes taps, so the click handler has to ask this again.
 */
const canPlayOn = (floor: FloorIndex): boolean =>
  isFreeOn(floor) || heldForMemory(playerValues, paymentFor(floor)) >= memoryPrices[MemoryPay.usual];

/** The floor decides how many cards there are, and what can be won. */
export const MemoryFloors = observer(() => (
  <div className={styles.floors}>
    {dataStore.read('minigameFree').attempts > 0 && (
      <header className={styles.free}>
        <h2>Free Attempt</h2>
        <p>Pick a Floor to start playing!</p>
      </header>
    )}
    {floorLevelGates.map(
      (gate, floor) =>
        isFloorOpen(floor, currentLevel()) && (
          <div key={gate} className={styles.floor}>
            <ChoiceButton
              label={`Floor ${floor + 1}`}
              enabled={canPlayOn(floor)}
              width="36cqw"
              height="6.5cqh"
              fontSize="3cqh"
              onClick={() => (canPlayOn(floor) ? pickFloor(floor) : memoryGame.say(tooPoorLine))}
            />
            {2 * memoryFloors[floor]!.pairs} cards
          </div>
        ),
    )}
  </div>
));
