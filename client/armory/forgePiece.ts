/*
 * Sends an order to the smith and books its result. forgePiece looks up the piece's shown level
 * and passes it on as the order, to craft for a piece that isn't owned and to upgrade otherwise.
 * Both actions share the check, the answer table, the handling of a lost answer and one busy flag,
 * and differ in the message sent and the smith's thanks.
 */
import { craftItem, ForgeStatus, upgradeItem } from '../../protocol/messages/armory.ts';
import { forge } from '../../rules/armory/forging.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { BusyFlag, type Outcome, playerAction, refusal } from '../app/playerAction.ts';
import { smith, undelivered } from '../app/speakers.ts';
import { equipmentAt } from '../catalogue/tables.ts';
import { changesOf, valuesIn } from '../store/playerValues.ts';
import { pieceState } from './pieces.ts';

/** A piece, and the level that it has; 0 for one that isn't owned. */
interface Order {
  item: number;
  shownLevel: number;
}

const busy = new BusyFlag();

/**
 * Gives false when the order may go out, else the smith's refusal: the piece must be discovered
 * and its forging status must be done.
 */
const check = ({ item }: Order) => {
  const { undiscovered, forging } = pieceState(item);
  return (undiscovered || forging !== ForgeStatus.done) && refusal(smith("I can't work on this item now"));
};

/**
 * The order keeps the level from before the exchange, so a higher one now proves that the smith
 * did the work: ordered at 2 and now at 3 counts as done.
 */
const lost = {
  in: ['equipData', 'resourceData', 'basicData', 'dungEquipSet'],
  answer: ({ item, shownLevel }: Order) => pieceState(item).shownLevel > shownLevel && { status: ForgeStatus.done },
} as const;

const answersWith = (thanks: string): Record<number, Outcome<Order, object>> => {
  const short = {
    say: smith("It seems you don't have the necessary resources for this craft!"),
    refresh: ['resourceData'],
  } as const;
  return {
    [ForgeStatus.done]: {
      // The new values come from the forging rule, applied to the stored values and the order; the
      // answer itself isn't used.
      store: ({ read }, _answer, order) => changesOf(forge(valuesIn(read), order, equipmentAt(order.item))),
      say: smith(thanks),
    },
    [ForgeStatus.otherLevel]: { say: undelivered(), refresh: ['equipData'] },
    [ForgeStatus.resourcesMissing]: short,
    [ForgeStatus.upgradeResourcesMissing]: short,
    [ForgeStatus.coinsMissing]: {
      say: smith("You don't have enough money for this, come back another time!"),
      refresh: ['basicData'],
    },
  };
};

const craft = playerAction({
  exchange: craftItem,
  request: ({ item }: Order) => ({ item }),
  check,
  sound: MenuSound.tap,
  answers: answersWith("Here's your new equipment!"),
  lost,
  busy,
});

const upgrade = playerAction({
  exchange: upgradeItem,
  // Levels in the message count from 0, shown ones from 1: a piece shown at level 3 goes out as 2.
  request: ({ item, shownLevel }: Order) => ({ item, level: shownLevel - 1 }),
  check,
  sound: MenuSound.tap,
  answers: answersWith('There you go! Make good use of it'),
  lost,
  busy,
});

/** The smith makes a piece, or the next level of one that the player has. */
export const forgePiece = (item: number): Promise<unknown> => {
  const { shownLevel } = pieceState(item);
  return (shownLevel > 0 ? upgrade : craft)({ item, shownLevel });
};
