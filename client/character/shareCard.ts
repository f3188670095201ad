/*
 * Hides the menu's buttons, turns the card into a picture and shares it, then brings the buttons
 * back.
 */
import { lines, npcLines } from '../net/npcLines.ts';
import { pause } from '../platform/pause.ts';
import { sharePicture } from '../platform/sharing.ts';
import { dataStore } from '../store/dataStore.ts';
import { characterMenuState } from './characterMenu.ts';

/** Until the buttons are gone. */
const REDRAWING = 50;

/** Twice as wide as the screen. */
const SCALE = 2;

export const CARD_ID = 'character-card';

/**
 * "Ann B!" becomes "AnnB.png"; a name with nothing left becomes "character.png".
 */
const fileName = (name: string): string => `${name.replace(/[^\p{L}\p{N}_-]/gu, '') || 'character'}.png`;

/** Shares a picture of the character menu. */
export const shareCharacterCard = async (): Promise<void> => {
  characterMenuState.put({ capturingCard: true });
  try {
    await pause(REDRAWING);
    // The library is loaded when first needed, so a failed load is reported as a connection
    // problem.
    const painter = await import('html-to-image').catch(() => undefined);
    if (!painter) return npcLines.announce(lines.checkConnection);
    const picture = await painter.toBlob(document.getElementById(CARD_ID)!, { pixelRatio: SCALE });
    if (picture) await sharePicture(picture, fileName(dataStore.read('basicData').name));
  } finally {
    // Runs after early returns and errors too; otherwise the buttons would stay hidden.
    characterMenuState.put({ capturingCard: false });
  }
};
