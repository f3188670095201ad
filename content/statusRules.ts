import type { StatName } from './stats.ts';
import { statusEffects } from './statusEffects.ts';

/** Nothing to wear or eat gives the last two. */
type AffectedStat = StatName | 'Neutral Power' | 'Neutral Resistance';

/**
 * What a status effect does to its bearer, for each point of its strength. Strengths below 0 turn it round. What the
 * single ones do is told by their texts and played by their names.
 */
export type StatusRule =
  /** So many points and so many percent of the stat, so that it matters at every level. */
  | { does: 'raise'; stat: AffectedStat; points: number; percent: number }
  /** Of the greatest HP, on each turn that counts. */
  | { does: 'gainHp' | 'loseHp' | 'gainShield' | 'erode'; percent: number }
  /** Of damage: what the bearer inflicts, takes, gets back as HP, or gives back to its attacker. */
  | { does: 'inflict' | 'spare' | 'steal' | 'reflect'; percent: number }
  | { does: 'single' };

const raise = (stat: AffectedStat, points: number, percent = 0): StatusRule => ({
  does: 'raise',
  stat,
  points,
  percent,
});

const rules: Record<string, StatusRule> = {
  HP: raise('HP', 0, 10),
  Attack: raise('Attack', 12, 12),
  Magic: raise('Magic', 12, 12),
  Defense: raise('Defense', 40, 15),
  'Magic Defense': raise('Magic Defense', 40, 15),
  Agility: raise('Agility', 40, 15),
  'Critical Chance': raise('Critical Chance', 200),
  'Critical Power': raise('Critical Power', 25),
  'Heal Power': raise('Heal Power', 60),
  Evasion: raise('Evasion', 200),
  'Life Steal': { does: 'steal', percent: 10 },
  Regeneration: { does: 'gainHp', percent: 4 },
  'Water Power': raise('Water Power', 12),
  'Fire Power': raise('Fire Power', 12),
  'Earth Power': raise('Earth Power', 12),
  'Air Power': raise('Air Power', 12),
  'Neutral Power': raise('Neutral Power', 12),
  'Water Resistance': raise('Water Resistance', 12),
  'Fire Resistance': raise('Fire Resistance', 12),
  'Earth Resistance': raise('Earth Resistance', 12),
  'Air Resistance': raise('Air Resistance', 12),
  'Neutral Resistance': raise('Neutral Resistance', 12),
  Bleed: { does: 'loseHp', percent: -4 },
  Poison: { does: 'loseHp', percent: -3 },
  Thorns: { does: 'reflect', percent: 20 },
  Bulwark: { does: 'gainShield', percent: 5 },
  Haste: raise('Agility', 40, 15),
  Protection: { does: 'spare', percent: 12 },
  Might: { does: 'inflict', percent: 12 },
  Rot: { does: 'erode', percent: -4 },
};

/** By the number of the status effect. */
export const statusRules: StatusRule[] = [{ does: 'single' }];
for (const { number, name, ungraded } of statusEffects) {
  const rule = ungraded ? { does: 'single' as const } : rules[name];
  if (!rule) throw new Error(`Nobody has told what ${name} (status effect ${number}) does`);
  statusRules[number] = rule;
}
