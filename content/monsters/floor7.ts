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
      temper: 'guard',
      skills: ['Neighborhood Watch', 'For the Village'],
      loot: ['Thorn Spear', 'Village Cabbage'],
    },
    26: {
      name: 'Nothing-to-See',
      size: 'medium',
      element: 'earth',
      looks:
        'A chameleon on a twig, tail curled in a spiral, bulging cone eye, casque on its head, half of its body painted like a brick wall, tongue out to the left.',
      temper: 'swift',
      skills: ['Gone Again', 'Tongue Out of Nowhere'],
      loot: ['Unseen Scale'],
    },
    27: {
      name: 'Roc Fledgling',
      size: 'large',
      element: 'air',
      looks:
        'An enormous fluffy yellow chick still sitting in the lower half of its cracked speckled egg, stubby wings, wide open hungry beak.',
      temper: 'brute',
      skills: ['Peck', 'Deep Note', 'Shedding Season'],
      loot: ['Roc Down', 'Roc Egg'],
    },
    28: {
      name: 'Mayor Mossbeard',
      size: 'large',
      element: 'earth',
      boss: true,
      looks:
        'A tall old tree with a face in the bark, round leafy crown under a black top hat, long moss beard, golden chain of office, a walking cane.',
      temper: 'guard',
      weakTo: ['air'],
      resists: ['water'],
      skills: ['Falling Leaves', 'Public Holiday', 'New Taxes'],
      loot: ['Mayoral Moss', 'Living Ember', 'Village Cabbage'],
      equipment: ["Mayor's Tailcoat"],
    },
  },
  fortress: {
    57: {
      name: 'Xorn',
      size: 'medium',
      element: 'earth',
      looks:
        'A barrel of rough brown stone with three short legs and three arms spread evenly around it, a wide mouth opening at the very top, salt crystals on its skin.',
      temper: 'guard',
      resists: ['earth', 'fire', 'physical'],
      skills: ['Three-Armed Bandit', 'Old Salt', 'Sink In'],
      loot: ['Xorn Pebble'],
    },
    58: {
      name: 'Ampoule Peddler',
      size: 'small',
      element: 'water',
      looks:
        'A stooped goblin in a long scorched coat under a wooden rack twice his height, full of small glass bottles in all colours, ringing a hand bell.',
      temper: 'caster',
      skills: ['Free Sample', 'No Refunds', 'Lucky Penny'],
      loot: ["Ard's Ampoule"],
      equipment: ["Peddler's Free Sample"],
    },
    59: {
      name: 'Drafty Harpy',
      size: 'medium',
      element: 'fire',
      looks:
        'A harpy in flight with raised orange-tipped wings in a V, woman’s head with wild black hair, feathered body, big talons hanging down.',
      temper: 'swift',
      weakTo: ['air'],
      skills: ['Angry Feathers', 'Close the Window', 'Shedding Season'],
      loot: ['Harpy Talon', 'Abyss Pepper'],
      equipment: ['Harpy Headdress'],
    },
    60: {
      name: 'Bridgeburner',
      size: 'large',
      element: 'fire',
      boss: true,
      looks:
        'A broad red demon with goat legs, bull horns and a burning beard, a broken piece of rope bridge over his shoulder, planks dangling from it.',
      temper: 'brute',
      weakTo: ['earth', 'air'],
      skills: ['Burning Rope', 'Mind the Gap', 'Broken Chains'],
      loot: ['Bridge Plank', 'Living Ember', 'Abyss Pepper', 'Summoner Stone'],
      equipment: ['Burnt Bridge', "Demon's Kilt Pin"],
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
      title: 'the Unchained',
      temper: 'brute',
      weakTo: ['air'],
      skills: ['Anchors Away', 'Burning Rope', 'Overpressure', 'Broken Chains'],
      loot: ['Mayoral Moss', 'Bridge Plank', 'Living Ember', 'Summoner Stone'],
      equipment: ['Hooves of Asterkhan', "Asterkhan's Nose Ring"],
    },
  },
};
