/*
 * Lists the skins for the hero the player has picked, and changes skin by sending the same hero
 * again with another one.
 */
import { heroSkins } from '../../rules/arena.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { closePanel } from '../app/sidePanel.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { catalogues, heroAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { ownPick, selectHero } from './arenaModel.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    heroSkin: object;
  }
}

export const heroSkinChoices = (): number[] =>
  heroSkins(heroAt(ownPick().hero), dataStore.read('skins'), catalogues.skins);

const busy = new BusyFlag();

/** Dresses the hero of the player, and puts the picker away. */
export const pickHeroSkin = (skin: number): Promise<unknown> =>
  busy.during(async () => {
    const { hero, skin: worn } = ownPick();
    // Tapping the skin already worn sends nothing and just closes the picker. When the change
    // fails, as it does while the player is queued, the picker stays open without a sound.
    if (skin !== worn && !(await selectHero(hero, skin))) return;
    playSoundEffect(MenuSound.tap);
    closePanel();
  });
