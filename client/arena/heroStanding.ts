import { dataStore } from '../store/dataStore.ts';

interface HeroStanding {
  owned: boolean;
  /** Everybody may fight with them this week. */
  inRotation: boolean;
  /** They stay for another week. */
  kept: boolean;
  /** They can still win a Dragon Badge this week. */
  badgeLeft: boolean;
  /** This week's, as far as they count. */
  fights: number;
  fightsToKeep: number;
}

/** How the player stands with a hero. The arena may not know them yet. */
export const heroStanding = (hero: number): HeroStanding => {
  const { heroes, badgesPerFighter, fightsToKeep } = dataStore.read('arenaWeeklyData');
  const row = heroes[hero];
  const owned = dataStore.read('heroes').includes(hero);
  if (!row) return { owned, inRotation: false, kept: false, badgeLeft: true, fights: 0, fightsToKeep: 20 };
  const { inRotation, kept, badges, fights } = row;
  const badgeLeft = badges < badgesPerFighter;
  return { owned, inRotation, kept, badgeLeft, fights: Math.min(fights, fightsToKeep), fightsToKeep };
};
