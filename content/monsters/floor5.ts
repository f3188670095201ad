import type { FloorMonsters } from './monsterRow.ts';

/** Twisty Trunk and Dwarf Thermae: draughts on one side, steam on the other. */
export const floor5: FloorMonsters = {
  mangrove: {
    17: {
      name: 'Knock-Knock',
      size: 'small',
      element: 'air',
      looks:
        'An upright woodpecker with an iron-hard beak as long as its body, red crest swept back, black and white wings, clinging to a bit of trunk.',
      temper: 'swift',
      skills: ['Peck', "Who's There", 'Marching Tune'],
      loot: ['Iron Beak', 'Twisty Acorn'],
      equipment: ['Woodpecker Helm'],
    },
    18: {
      name: 'Bark Knight',
      size: 'medium',
      element: 'earth',
      looks:
        'A rhinoceros beetle standing on its hind legs like a knight, brown bark armour, one long forked horn, a round wooden shield.',
      temper: 'guard',
      weakTo: ['air', 'magic'],
      skills: ['Joust', 'En Garde'],
      loot: ['Bark Plate', 'Twisty Acorn'],
      equipment: ["Bark Knight's Plate"],
    },
    19: {
      name: 'Organ Snail',
      size: 'medium',
      element: 'air',
      looks:
        'A grey snail with eyes on stalks whose shell is a spiral of brass organ pipes, tallest at the back, little puffs of air above them.',
      temper: 'caster',
      resists: [],
      skills: ['Marching Tune', 'Deep Note'],
      loot: ['Organ Pipe', 'Trunk Snail'],
      equipment: ['Snail Ocarina'],
    },
    20: {
      name: 'Windcoil',
      size: 'large',
      element: 'air',
      boss: true,
      looks:
        'A feathered serpent winding up in two wide loops, yellow and white, small wings behind the head, long whiskers, a leaf storm around its tail.',
      temper: 'swift',
      weakTo: ['earth', 'physical'],
      resists: ['air', 'magic'],
      skills: ['Tail Sweep', 'Coil of Wind', 'Shedding Season'],
      loot: ['Windcoil Plume', 'Spring Pearl', 'Summoner Stone'],
      equipment: ['Windcoil Whip', 'Windcoil Sash'],
    },
  },
  fortress: {
    49: {
      name: 'Towel Brawler',
      size: 'medium',
      element: 'water',
      looks:
        'A bare-chested dwarf as wide as he is high, big wet red beard, white towel around the hips, swinging a long-handled scrubbing brush.',
      temper: 'brute',
      weakTo: ['fire', 'magic'],
      resists: [],
      skills: ['Running Kick', 'Towel Snap', 'Lather Up'],
      loot: ['Dwarven Towel', 'Bathhouse Beer'],
    },
    50: {
      name: 'Suds',
      size: 'small',
      element: 'water',
      looks:
        'A pyramid of white and pale blue soap bubbles of different sizes, two black button eyes, a yellow rubber duck riding on top.',
      temper: 'trickster',
      resists: [],
      skills: ['Soap in the Eyes', 'Lather Up', 'Rubber Duck Dive'],
      loot: ['Stubborn Soap'],
    },
    51: {
      name: 'Sauna Wraith',
      size: 'medium',
      element: 'fire',
      looks:
        'A ghost of white steam without legs, tapering to a wisp, hollow dark eyes, pointed felt sauna hat, a wooden ladle in its hand.',
      temper: 'caster',
      resists: [],
      skills: ['More Steam', 'Birch Twigs'],
      loot: ['Bottled Steam'],
    },
    52: {
      name: 'Bathmaster Brunn',
      size: 'large',
      element: 'water',
      boss: true,
      looks:
        'A giant dwarf sitting in a round wooden tub with iron hoops, only chest, arms and knees visible, black braided beard, golden crown of taps, a plunger as a sceptre.',
      temper: 'guard',
      skills: ['Lather Up', 'Pull the Plug', 'Royal Decree'],
      loot: ['Golden Tap', 'Spring Pearl', 'Bathhouse Beer'],
      equipment: ["Ossian's Locket"],
    },
  },
  keeper: {
    69: {
      name: 'Sir Ossian',
      size: 'large',
      element: 'water',
      boss: true,
      looks:
        'A kneeling giant knight in overgrown silver armour leaning on a greatsword, no face in the visor but blue steam pouring out, a torn blue cape, barnacles on the shoulders.',
      title: 'the Oathbound',
      temper: 'brute',
      weakTo: ['fire', 'magic'],
      resists: ['water', 'physical'],
      skills: ['Pull the Plug', 'Old Vow', 'Sweep of Ages'],
      loot: ['Windcoil Plume', 'Golden Tap', 'Spring Pearl', 'Summoner Stone'],
      equipment: ["Ossian's Sabatons", "Ossian's Locket"],
    },
  },
};
