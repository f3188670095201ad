/*
 * Holds the fixed bonuses that mastery points unlock and tells which of them a mastery list has
 * reached. A perk's number is its place in the table, which callers use to look up its gains, so
 * moving a row changes what a number means. `unlockedPerks` skips row 0 whatever its points are,
 * and counts a missing entry as 0 points.
 */
import { MasteryEntry, StatId, type StatValue } from '../../protocol/catalogues/records.ts';

interface PathPerk {
  name: string;
  /**
   * Only text: the numbers in it are not read from `gains`, so the two must be changed together.
   */
  effectText: string;
  flavourText: string;
  /** Whose points unlock it. */
  entry: MasteryEntry;
  /**
   * Compared with that one entry, not with the whole tree: 30 points in `rogue` and 20 in
   * `advancedRogue` unlock numbers 1 and 3, but not 2, which needs 50 in `rogue`.
   */
  points: number;
  /**
   * `computeStatBonuses` adds these without its level scale, so 70 Attack stays 70 on a lower
   * floor.
   */
  gains: StatValue[];
}

type Gain = [stat: keyof typeof StatId, value: number];

/**
 * Turns the names of entry and stats into their numbers. Without gains the list is empty, as in
 * row 0.
 */
const perk = (
  entry: keyof typeof MasteryEntry,
  points: number,
  name: string,
  effectText: string,
  flavourText: string,
  ...gains: Gain[]
): PathPerk => ({
  name,
  effectText,
  flavourText,
  entry: MasteryEntry[entry],
  points,
  gains: gains.map(([stat, value]) => ({ stat: StatId[stat], value })),
});

/** What paths give besides skills. Nobody gets number 0. */
export const pathPerkTable: readonly PathPerk[] = [
  perk('will', 150, '', '', ''),
  perk('rogue', 25, 'No Mercy', '+70 Attack', 'Mow them down.', ['attack', 70]),
  perk('rogue', 50, 'Keen Eye', '+200 Crit Chance', "They won't see it coming.", ['criticalChance', 200]),
  perk(
    'advancedRogue',
    25,
    'Fleet Footwork',
    '+50 Attack and +20 Agility',
    'First come, first served.',
    ['attack', 50],
    ['agility', 20],
  ),
  perk('warrior', 25, 'Stone Skin', '+100 HP', 'Stand your ground firmly.', ['hp', 100]),
  perk(
    'warrior',
    50,
    'Stone Will',
    '+7% elemental resistances',
    "Ain't no weaknesses.",
    ['waterResistance', 7],
    ['fireResistance', 7],
    ['earthResistance', 7],
    ['airResistance', 7],
  ),
  perk(
    'advancedWarrior',
    25,
    'Stone Strike',
    '+50 Attack and +40 Defense',
    'Retaliate against any strike.',
    ['attack', 50],
    ['defense', 40],
  ),
  perk('mage', 25, 'Heals Please', '+85 Heal Power', "They're never enough.", ['healPower', 85]),
  perk(
    'mage',
    50,
    'The Wand Chooses the Wizard',
    '+7% elemental powers',
    'Mages do it better.',
    ['waterPower', 7],
    ['firePower', 7],
    ['earthPower', 7],
    ['airPower', 7],
  ),
  perk(
    'advancedMage',
    25,
    'Magic Core',
    '+50 Magic and +40 Magic Defense',
    'Harnessing the true magic.',
    ['magic', 50],
    ['magicDefense', 40],
  ),
  perk('rogueWarrior', 25, 'Snake Nimbleness', '+70 Evasion', 'Hit me if you can.', ['evasion', 70]),
  perk(
    'mageRogue',
    25,
    'Heads and Tails',
    '+25 Magic, +25 Attack, +65 Crit Chance and +30 Heal Power',
    'Master all ways.',
    ['attack', 25],
    ['magic', 25],
    ['criticalChance', 65],
    ['healPower', 30],
  ),
  perk(
    'warriorMage',
    25,
    'Tank, You',
    '+70 HP, +35 Defense and +35 Magic Defense',
    "You'll live forever.",
    ['hp', 70],
    ['defense', 35],
    ['magicDefense', 35],
  ),
];

/** Numbers of the perks that a mastery list has unlocked. */
export const unlockedPerks = (points: readonly number[]): number[] =>
  pathPerkTable.flatMap((row, number) => (number > 0 && (points[row.entry] ?? 0) >= row.points ? [number] : []));
