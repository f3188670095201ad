import { makeAutoObservable } from 'mobx';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { mostFirst } from '../../rules/mostFirst.ts';
import { OWN_ARENA_LEVEL } from '../../rules/party.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { screenEntered } from '../app/places.ts';
import { closePanel, openSidePanel } from '../app/sidePanel.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { ownPick, selectHero } from './arenaModel.ts';
import { showHeroDetail } from './heroDetail.ts';
import { heroStanding } from './heroStanding.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    arenaHero: object;
  }
}

const HERO_CHAMBER = 1;

export const openHeroPicker = (): void => {
  openSidePanel('arenaHero', {});
  screenEntered(TutorialPlace.arena, HERO_CHAMBER);
};

/** Hero 0 is the character itself. */
export const isUsable = (hero: number): boolean => {
  if (hero === 0) return currentLevel() >= OWN_ARENA_LEVEL;
  const { owned, inRotation, kept } = heroStanding(hero);
  return owned || inRotation || kept;
};

/** The character, then those who can fight for the player, and first among them who still has a badge to win. */
export const heroChoices = (): number[] => {
  const { heroes } = dataStore.read('arenaWeeklyData');
  const owned = dataStore.read('heroes');
  const order = mostFirst<number>(
    (hero) => owned.includes(hero),
    (hero) => heroes[hero]?.kept ?? false,
    (hero) => heroes[hero]?.inRotation ?? false,
    (hero) => -(heroes[hero]?.badges ?? 0),
    (hero) => hero,
  );
  const [own, ...others] = catalogues.heroes.keys();
  return [own!, ...others.toSorted(order)];
};

/** Whom the player has marked. The server hears of them when the picker closes. */
export class HeroChoice {
  private readonly before = ownPick().hero;
  hero = this.before;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  private mark(hero: number): void {
    this.hero = hero;
  }

  /** Marks somebody. Whoever is marked already, or can't fight for the player, is told about. */
  tap(hero: number): void {
    if (hero === 0 && !isUsable(0)) showNpcMessage(lobbyGirl('Reach level 100 to become your own hero!'));
    else if (!isUsable(hero) || hero === this.hero) showHeroDetail(hero);
    else {
      this.mark(hero);
      playSoundEffect(MenuSound.tap);
    }
  }

  async close(): Promise<void> {
    if (this.hero !== this.before) await selectHero(this.hero);
    closePanel();
    screenEntered(TutorialPlace.arena);
  }
}
