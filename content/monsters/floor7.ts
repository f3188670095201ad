import type { FloorMonsters } from './monsterRow.ts';

/** Foliage Village and Fireabyss Bridge: somebody else's home, and the only way across. */
export const floor7: FloorMonsters = {
  mangrove: {
    25: {
      name: 'Leafling Guard',
      size: 'small',
      element: 'earth',
      looks:
        'A small person made of a green leaf bud, acorn helmet, a thorn spear taller than itself and a big round leaf as a shield.',
    },
    26: {
      name: 'Nothing-to-See',
      size: 'medium',
      element: 'earth',
      looks:
        'A chameleon on a twig, tail curled in a spiral, bulging cone eye, casque on its head, half of its body painted like a brick wall, tongue out to the left.',
    },
    27: {
      name: 'Roc Fledgling',
      size: 'large',
      element: 'air',
      looks:
        'An enormous fluffy yellow chick still sitting in the lower half of its cracked speckled egg, stubby wings, wide open hungry beak.',
    },
    28: {
      name: 'Mayor Mossbeard',
      size: 'large',
      element: 'earth',
      boss: true,
      looks:
        'A tall old tree with a face in the bark, round leafy crown under a black top hat, long moss beard, golden chain of office, a walking cane.',
    },
  },
  fortress: {
    57: {
      name: 'Xorn',
      size: 'medium',
      element: 'earth',
      looks:
        'A barrel of rough brown stone with three short legs and three arms spread evenly around it, a wide mouth opening at the very top, salt crystals on its skin.',
    },
    58: {
      name: 'Ampoule Pedlar',
      size: 'small',
      element: 'water',
      looks:
        'A stooped goblin in a long scorched coat under a wooden rack twice his height, full of small glass bottles in all colours, ringing a hand bell.',
    },
    59: {
      name: 'Draught Harpy',
      size: 'medium',
      element: 'fire',
      looks:
        'A harpy in flight with raised orange-tipped wings in a V, woman’s head with wild black hair, feathered body, big talons hanging down.',
    },
    60: {
      name: 'Bridgeburner',
      size: 'large',
      element: 'fire',
      boss: true,
      looks:
        'A broad red demon with goat legs, bull horns and a burning beard, a broken piece of rope bridge over his shoulder, planks dangling from it.',
    },
  },
  keeper: {
    71: {
      name: 'Asterkhan',
      size: 'large',
      element: 'fire',
      boss: true,
      looks:
        'A giant black minotaur with lava cracks in his chest, one horn broken, a whole iron castle gate as a shield on his left arm, a burning chain with a ball in his right hand.',
    },
  },
};
