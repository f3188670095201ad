import type { MonsterRows } from './monsterRow.ts';

/** What the old gods left behind when they moved out. Each floor ends with two of them. */
export const grandDungeonMonsters: Record<9 | 10, MonsterRows> = {
  9: {
    73: {
      name: 'Tidal Statue',
      size: 'large',
      element: 'water',
      looks:
        'A white marble bust of a bearded man from the hips up, no legs, standing in a splash of blue water, cracked, one arm missing, a golden trident in the other.',
      temper: 'guard',
      skills: ["Auntie's Wave", 'Marble Trident', 'Statuesque'],
      loot: ['Marble Finger', 'Temple Tile'],
    },
    74: {
      name: 'Ember Choir',
      size: 'small',
      element: 'fire',
      looks:
        'Three floating flames side by side, small, big, small, each with a singing face, the middle one holds a sheet of music.',
      temper: 'caster',
      weakTo: ['water', 'earth'],
      resists: ['fire', 'magic'],
      skills: ['Boil Over', 'Three-Part Harmony', 'Long Sermon'],
      loot: ['Choir Flame'],
      equipment: ['Choir Book'],
    },
    75: {
      name: 'Loam Idol',
      size: 'medium',
      element: 'earth',
      looks:
        'A tall long-faced stone head with heavy brow and long ears walking on two tiny feet, moss on top, a green gem in its forehead.',
      temper: 'guard',
      skills: ['Hut Kick', 'Stone Face'],
      loot: ['Idol Face', 'Temple Tile', 'Temple Grape'],
    },
    76: {
      name: 'Hollow Herald',
      size: 'medium',
      element: 'air',
      looks:
        'A skeleton with tattered golden wings, a white tunic and a long straight trumpet held up to the left, a small banner hanging from it.',
      temper: 'swift',
      skills: ['Wing Beat', 'Fanfare', 'Good News'],
      loot: ['Hollow Trumpet', 'Sacrificial Wine'],
      equipment: ["Herald's Knot"],
    },
    77: {
      name: 'Footnote',
      size: 'small',
      element: 'neutral',
      looks:
        'An open ancient book flying with its covers as wings, torn pages as a tail, a single blue eye in the middle of the text, ink dripping down.',
      temper: 'trickster',
      skills: ['See Appendix', 'Erratum'],
      loot: ['Torn Footnote', 'Ambrosia Crust'],
    },
    78: {
      name: 'Ilmara, Who Was the Tide',
      size: 'large',
      element: 'water',
      boss: true,
      looks:
        'A goddess with blue skin whose long hair is one huge curling wave above her, pearl crown, lower body a column of water, a shell horn in her hand.',
      temper: 'caster',
      skills: ['Dropped Boat', 'Spring Tide', 'Ebb'],
      loot: ['Curl of the Tide', 'Godspark', 'Challenge Token'],
      equipment: ["Ilmara's Gown"],
    },
    79: {
      name: 'Pyrrhan, Who Was the Hearth',
      size: 'large',
      element: 'fire',
      boss: true,
      looks:
        'A four-armed god sitting cross-legged in the air, dark skin with glowing orange lines, flame instead of hair, a pot, a poker, a bellows and a loaf of bread in his hands.',
      temper: 'brute',
      skills: ['Bread and Fire', 'Too Many Cooks', 'Stock Cube'],
      loot: ['Hearth Ash', 'Ambrosia Crust', 'Godspark', 'Challenge Token'],
      equipment: ["Pyrrhan's Poker"],
    },
  },
  10: {
    80: {
      name: 'Prism Wolf',
      size: 'medium',
      element: 'neutral',
      looks:
        'A howling wolf made of large clear crystal triangles, sitting with its muzzle raised, rainbow glints along its back.',
      temper: 'swift',
      skills: ['Close the Window', 'First Head Bites', 'Splitting Light', 'Gone Again'],
      loot: ['Prism Fang'],
    },
    81: {
      name: 'Collection Box',
      size: 'medium',
      element: 'neutral',
      looks:
        'A temple treasure chest with its lid open as a toothy mouth, long red tongue with coins on it, gold bands, four short lion feet.',
      temper: 'brute',
      skills: ['Snap', 'Swallow the Offering', 'New Taxes'],
      loot: ['Offering Key', 'Moon Cake'],
    },
    82: {
      name: 'Dusk Watcher',
      size: 'medium',
      element: 'air',
      looks:
        'A big floating eyeball with a violet iris, heavy stone eyelid above, a bundle of thin dark nerves hanging down, a small golden halo.',
      temper: 'trickster',
      weakTo: ['physical'],
      resists: ['air', 'magic'],
      skills: ['Erratum', 'Long Look'],
      loot: ["Watcher's Lash", 'Fallen Star'],
    },
    83: {
      name: 'Late Pilgrim',
      size: 'medium',
      element: 'earth',
      looks:
        'A walking skeleton bent under a towering backpack with pans, bedroll and souvenirs, wide-brimmed hat with a shell, a long walking stick.',
      temper: 'trickster',
      skills: ['Souvenirs', 'Are We There Yet', "Pilgrim's Chant"],
      loot: ["Pilgrim's Shell", "Pilgrim's Sausage"],
    },
    84: {
      name: 'Unfinished Saint',
      size: 'large',
      element: 'earth',
      looks:
        'A statue carved only down to the chest, below it still a rough square block of stone, folded hands, wooden scaffolding on one side, chisel stuck in the shoulder.',
      temper: 'guard',
      skills: ['Sentence Passed', 'Almost Holy', 'Absolution'],
      loot: ["Saint's Chisel", 'Manna'],
    },
    85: {
      name: 'Oruun, Who Was the Mountain',
      size: 'large',
      element: 'earth',
      boss: true,
      looks:
        'A hunched giant who is a mountain: shoulders of grey rock with pine trees, snow on the head, a waterfall as a beard, fists resting on the ground.',
      temper: 'guard',
      skills: ['Hut Kick', 'Landslide', 'Snowed In', 'Stone Face'],
      loot: ['Mountain Heart', 'Name of a God', 'Challenge Token'],
      equipment: ["Oruun's Fist"],
    },
    86: {
      name: 'Aelith, Who Was the Sky',
      size: 'large',
      element: 'air',
      boss: true,
      looks:
        'A faceless floating goddess in a wide cloak of night sky with stars that billows to both sides, the sun in her left hand, the moon in her right, thin golden crown of rays.',
      temper: 'caster',
      skills: ['Thunderhead', 'Three Judgments', 'Wrapped in Shadow'],
      loot: ['Thread of Night', 'Fallen Star', 'Name of a God', 'Challenge Token'],
      equipment: ["Aelith's Crescent"],
    },
  },
};
