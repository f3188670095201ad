/*
 * Buys a hero by hero number: it finds the hero's offer, turns to the hero shelf and hands over to
 * buyOrUse, or refuses if there is no offer.
 */
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { closePanel } from '../app/sidePanel.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { chief } from '../app/speakers.ts';
import { buyOrUse } from './buying.ts';
import { offers } from './offers.ts';
import { shopState } from './shopState.ts';

/** Lets the player buy a hero from wherever they have met them. */
export const buyHero = async (hero: number): Promise<void> => {
  // buyOrUse takes a shop number, so the hero number won't do.
  const offer = offers.heroes.find(({ record }) => record.target === hero);
  if (!offer) {
    showNpcMessage(chief('This Hero might not be available right now.'));
    playSoundEffect(MenuSound.refusal);
    return;
  }
  closePanel();
  shopState.put({ shelf: 'hero' });
  await buyOrUse(offer.item);
};
