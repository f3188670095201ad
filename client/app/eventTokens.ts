/*
 * Turns what the server pushes about event tokens into something the player sees, and then brings
 * the stored event data up to date. The outcome of a push picks the way: a find goes through
 * `tokenDialog`, which decides between a dialog and a passing message, while a full purse gets a
 * notice. Pushes for an unknown event, or with another outcome, do nothing.
 */
import { pushEventToken, TokenOutcome } from '../../protocol/messages/notices.ts';
import { type GameEvent, gameEventOf } from '../../rules/events.ts';
import { Speaker } from '../../rules/speakers.ts';
import { onServerPush } from '../net/connection.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { type Question, showConfirmDialog } from './confirmDialog.ts';
import { showNpcMessage } from './npcMessages.ts';

const HEAD_TO_SHOP = '\n\nHead over to the Shop to check the amount owned and trade them for cool skins!';

/**
 * With a step of 50, a total of 100 fits and 120 doesn't. A step of 0 never fits.
 */
const isMultiple = (total: number, step: number): boolean => step > 0 && total % step === 0;

/** What is worth a dialog; any other find is only mentioned. */
const tokenDialog = ({ name, token, tokenIcon, rareTokenIcon }: GameEvent, found: number, total: number) => {
  // How many tokens a discounted skin and a chest cost, from the stored event data.
  const { discountTokens, chestTokens } = dataStore.read('eventData').numbers;
  const dialog = (message: string, more?: Question): Question => ({
    title: `${name} Event`,
    icon: tokenIcon,
    button: 'Great!',
    message,
    ...more,
  });
  // The order decides, as the first match wins. A rare find comes before everything, even when the
  // total also reaches a price.
  if (found >= 2) {
    const message = `You found a rare ${token}, worth ${found} ${token}s!${HEAD_TO_SHOP}`;
    return dialog(message, { icon: rareTokenIcon, button: 'Yay!' });
  }
  if (total === 1) return dialog(`You found ${found} ${token}!${HEAD_TO_SHOP}`);
  const reached = `You reached ${total} ${token}s!\n\nIt's enough to buy a discounted ${name}`;
  // If a skin costs 50 and a chest 25, a total of 100 speaks of the skin, 75 of the chest, and 80
  // gets no dialog.
  if (isMultiple(total, discountTokens)) return dialog(`${reached} skin at the Shop!`);
  if (isMultiple(total, chestTokens)) return dialog(`${reached} Event Chest at the Shop!`);
  return undefined;
};

const onEventTokenFound = async (event: GameEvent, found: number, total: number): Promise<void> => {
  // A find for an event other than the stored one is dropped, and its total isn't written either.
  if (dataStore.read('eventData').event !== event.number) return;
  const dialog = tokenDialog(event, found, total);
  // Not awaited, so the total is stored while the dialog is still open or waiting its turn.
  if (dialog) showConfirmDialog(dialog);
  else {
    showNpcMessage({
      text: `You found a ${event.token}, for a total of ${total}! Keep going!`,
      speaker: Speaker.none,
      name: `${event.name} Event`,
      portrait: event.tokenIcon,
      level: 4,
    });
  }
  // The server's total replaces the stored one. Adding `found` to it would count the find twice.
  await dataStore.update('eventData', (data) => ({ ...data, tokens: total }));
  await storeRefresh('eventData', { show: false });
};

const showEventTokenLimitNotice = async ({ name, token, tokenIcon }: GameEvent): Promise<void> => {
  // Awaited, unlike the dialog for a find: the refresh begins only once the player has closed the
  // notice.
  await showConfirmDialog({
    title: `${name} Event`,
    message: `You have reached the maximum amount of ${token}s you can hold!\n\nHead over to the Shop to trade them for a cool skin before you can go back to finding more!`,
    icon: tokenIcon,
    greyscale: true,
  });
  await storeRefresh('eventData');
};

/** During an event, the server tells what the player finds. */
export const listenToEventTokens = (): (() => void) =>
  onServerPush(pushEventToken, ({ event: number, outcome, found = 0, total = 0 }) => {
    const event = gameEventOf(number);
    if (!event) return;
    if (outcome === TokenOutcome.found) onEventTokenFound(event, found, total);
    else if (outcome === TokenOutcome.atLimit) showEventTokenLimitNotice(event);
  });
