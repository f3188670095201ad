/*
 * Asks before it turns the shop's notifications on or off, then lets the messenger confirm the
 * choice. The present setting picks the dialog and the reply.
 */
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { messenger } from '../app/speakers.ts';
import { setOption } from '../settings/options.ts';
import { dataStore } from '../store/dataStore.ts';
import { BellGlyph, BellOffGlyph } from '../views/glyphs.ts';

const large = (color: string) => ({ color, fontSize: '15cqh' });

const invitation = {
  header: <BellOffGlyph style={large('#e8a710')} />,
  message: '\nBe the first to know when a discount or a promotion is available in the Shop!',
  button: 'Enable',
};
const warning = {
  header: <BellGlyph style={large('var(--green)')} />,
  message:
    '\nIf you choose to disable them you will no longer be notified of discounts, promotions and new items available in the Shop.',
  button: 'Disable',
};

/** Lets players choose whether they hear of the shop's offers. */
export const togglePromotions = async (): Promise<void> => {
  // Read once, before the dialog is awaited, so that the question, the stored value and the reply
  // rest on the same state.
  const on = dataStore.read('optionData').promotions;
  if (!(await showConfirmDialog({ title: 'Shop Promotions\nNotifications', ...(on ? warning : invitation) }))) return;
  // Awaited so that the messenger doesn't speak before this has finished; if it fails, nothing is
  // said.
  await setOption('promotions', !on);
  showNpcMessage(
    messenger(on ? 'Should you change your mind, let me know!' : "I'll let you know when something is available!"),
  );
};
