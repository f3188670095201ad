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
    },
    74: {
      name: 'Ember Choir',
      size: 'small',
      element: 'fire',
      looks:
        'Three floating flames side by side, small, big, small, each with a singing face, the middle one holds a sheet of music.',
    },
    75: {
      name: 'Loam Idol',
      size: 'medium',
      element: 'earth',
      looks:
        'A tall long-faced stone head with heavy brow and long ears walking on two tiny feet, moss on top, a green gem in its forehead.',
    },
    76: {
      name: 'Hollow Herald',
      size: 'medium',
      element: 'air',
      looks:
        'A skeleton with tattered golden wings, a white tunic and a long straight trumpet held up to the left, a small banner hanging from it.',
    },
    77: {
      name: 'Footnote',
      size: 'small',
      element: 'neutral',
      looks:
        'An open ancient book flying with its covers as wings, torn pages as a tail, a single blue eye in the middle of the text, ink dripping down.',
    },
    78: {
      name: 'Ilmara, Who Was the Tide',
      size: 'large',
      element: 'water',
      boss: true,
      looks:
        'A goddess with blue skin whose long hair is one huge curling wave above her, pearl crown, lower body a column of water, a shell horn in her hand.',
    },
    79: {
      name: 'Pyrrhan, Who Was the Hearth',
      size: 'large',
      element: 'fire',
      boss: true,
      looks:
        'A four-armed god sitting cross-legged in the air, dark skin with glowing orange lines, flame instead of hair, a pot, a poker, a bellows and a loaf of bread in his hands.',
    },
  },
  10: {
    80: {
      name: 'Prism Wolf',
      size: 'medium',
      element: 'neutral',
      looks:
        'A howling wolf made of large clear crystal triangles, sitting with its muzzle raised, rainbow glints along its back.',
    },
    81: {
      name: 'Collection Box',
      size: 'medium',
      element: 'neutral',
      looks:
        'A temple treasure chest with its lid open as a toothy mouth, long red tongue with coins on it, gold bands, four short lion feet.',
    },
    82: {
      name: 'Dusk Watcher',
      size: 'medium',
      element: 'air',
      looks:
        'A big floating eyeball with a violet iris, heavy stone eyelid above, a bundle of thin dark nerves hanging down, a small golden halo.',
    },
    83: {
      name: 'Late Pilgrim',
      size: 'medium',
      element: 'earth',
      looks:
        'A walking skeleton bent under a towering backpack with pans, bedroll and souvenirs, wide-brimmed hat with a shell, a long walking stick.',
    },
    84: {
      name: 'Unfinished Saint',
      size: 'large',
      element: 'earth',
      looks:
        'A statue carved only down to the chest, below it still a rough square block of stone, folded hands, wooden scaffolding on one side, chisel stuck in the shoulder.',
    },
    85: {
      name: 'Oruun, Who Was the Mountain',
      size: 'large',
      element: 'earth',
      boss: true,
      looks:
        'A hunched giant who is a mountain: shoulders of grey rock with pine trees, snow on the head, a waterfall as a beard, fists resting on the ground.',
    },
    86: {
      name: 'Aelith, Who Was the Sky',
      size: 'large',
      element: 'air',
      boss: true,
      looks:
        'A faceless floating goddess in a wide cloak of night sky with stars that billows to both sides, the sun in her left hand, the moon in her right, thin golden crown of rays.',
    },
  },
};
