import type { FloorMonsters } from './monsterRow.ts';

/** Verdant Crown and Dragon Den: the landlords. */
export const floor8: FloorMonsters = {
  mangrove: {
    29: {
      name: 'Petal Reaper',
      size: 'medium',
      element: 'earth',
      looks:
        'A slender pink and white mantis with petals for hips, triangular head, two raised folded arms that are long curved scythes.',
      temper: 'swift',
      skills: ['Harvest', 'Pollen Veil'],
      loot: ['Reaper Petal', 'Crown Nectar'],
      equipment: ['Petal Scythe'],
    },
    30: {
      name: 'Crownstag',
      size: 'large',
      element: 'earth',
      looks:
        'A proud white stag in side view, antlers like two small trees with green leaves and red blossoms, golden hooves, a fern for a tail.',
      temper: 'brute',
      resists: [],
      skills: ['Royal Bow', 'Spring Breeze'],
      loot: ['Blossoming Antler', 'Crown Nectar'],
      equipment: ['Stag Leather Boots'],
    },
    31: {
      name: 'Spore Bishop',
      size: 'medium',
      element: 'air',
      looks:
        'A mushroom with a tall pointed red cap like a bishop’s mitre, white stalk as a robe, swinging a smoking censer on a chain, closed eyes.',
      temper: 'trickster',
      skills: ['Whistling Spores', 'Pollen Veil', 'Absolution', 'Ring of Saints'],
      loot: ['Blessed Spore'],
      equipment: ['Spore Miter'],
    },
    32: {
      name: 'Skymother Roc',
      size: 'large',
      element: 'air',
      boss: true,
      looks:
        'A gigantic eagle with wings spread to both edges, brown and gold, hooked beak, a whole fishing boat clutched in its talons.',
      temper: 'swift',
      weakTo: ['earth'],
      resists: ['air'],
      skills: ['Deep Note', 'From the Sun', 'Dropped Boat', 'Spring Breeze'],
      loot: ['Skymother Plume', "Infirena's Monocle"],
      equipment: ["Skymother's Cloak"],
    },
  },
  fortress: {
    61: {
      name: 'Hoardling',
      size: 'small',
      element: 'fire',
      looks:
        'A chubby red baby dragon lying on its back on a heap of gold coins, tiny wings, round belly, hugging a goblet.',
      temper: 'guard',
      weakTo: ['water', 'earth'],
      skills: ['Hiccup', 'Mine, Mine, Mine'],
      loot: ['Molten Coin', 'Dragonfruit'],
      equipment: ["Hoardling's Purse"],
    },
    62: {
      name: 'Wyrm Chaplain',
      size: 'medium',
      element: 'fire',
      looks:
        'A lean lizard priest in a dark red hooded robe, only the snout and two yellow eyes visible, a tall candlestick with five burning candles as a staff.',
      temper: 'caster',
      weakTo: ['water', 'earth'],
      resists: [],
      skills: ['Ring of Candles', 'Long Sermon'],
      loot: ['Wyrm Candle'],
      equipment: ['Wyrm Hymnal'],
    },
    63: {
      name: 'Hound in Triplicate',
      size: 'large',
      element: 'fire',
      looks:
        'A muscular black dog in side view with three heads fanned out, each with a different collar colour, red eyes, flames on its ankles.',
      temper: 'brute',
      skills: ['First Head Bites', 'All Heads Agree'],
      loot: ['Spare Collar', 'Hoard Ham'],
    },
    64: {
      name: 'Infirena',
      size: 'large',
      element: 'fire',
      boss: true,
      looks:
        'A mighty crimson dragon sitting upright, long S-shaped neck, four horns, folded bat wings rising behind, golden belly plates, reading glasses on its snout.',
      temper: 'caster',
      weakTo: ['water', 'earth', 'magic'],
      resists: [],
      skills: ['Tail Sweep', 'Fine Print', "Dragon's Breath", 'Rent Is Due'],
      loot: ['Dragon Scale', "Infirena's Monocle", 'Hoard Ham', 'Summoner Stone'],
      equipment: ["Hoardling's Purse"],
    },
  },
  keeper: {
    72: {
      name: 'Solenne',
      size: 'large',
      element: 'fire',
      boss: true,
      looks:
        'A towering slim figure in a long white robe with gold hem, a burning lantern in place of the head, long thin hands, holding an upright key as tall as a spear.',
      title: 'the Last Lantern',
      temper: 'trickster',
      weakTo: ['water', 'earth'],
      resists: ['fire', 'physical'],
      skills: ['Stock Cube', 'Borrowed Flame', 'Last Lantern', 'Close the Window'],
      loot: ['Skymother Plume', 'Dragon Scale', "Infirena's Monocle", 'Summoner Stone'],
      equipment: ["Solenne's Wick"],
    },
  },
};
