import type { FloorMonsters } from './monsterRow.ts';

/** Muddy Waters and Ashen Outskirt: everything here has been underestimated once. */
export const floor1: FloorMonsters = {
  mangrove: {
    1: {
      name: 'Mudlump',
      size: 'small',
      element: 'water',
      looks:
        'A dripping heap of brown mud, wider than high, two round yellow eyes, one cattail standing on top like a feather on a hat.',
      temper: 'guard',
      skills: ['Mud Splash', 'Sink In'],
      loot: ['Warm Mud', 'Swamp Onion'],
    },
    2: {
      name: 'Pinchpenny',
      size: 'small',
      element: 'water',
      looks:
        'A flat teal crab with eyes on stalks; the left claw is as big as the body and holds up a copper coin, the right one is tiny.',
      temper: 'guard',
      skills: ['Pinch, Pinch', 'Lucky Penny'],
      loot: ['Crab Claw'],
      equipment: ['Life Buoy'],
    },
    3: {
      name: 'Pepper Snake',
      size: 'medium',
      element: 'fire',
      looks:
        'A bright red snake, lower half coiled, upper half raised in an S; yellow belly, green stalk on its head like a chilli pepper.',
      temper: 'swift',
      skills: ['Peppered Bite', 'Smolder', 'Curl Up'],
      loot: ['Red Snakeskin', 'Snake Fillet'],
    },
    4: {
      name: 'Old Bogjaw',
      size: 'large',
      element: 'water',
      boss: true,
      looks:
        'A long, low crocodile with its mouth wide open, dark green, moss and a small sapling on its back, a splintered oar between its teeth.',
      temper: 'brute',
      skills: ['Snap', 'Tail Sweep', 'Sink In'],
      loot: ['Mossy Tooth', 'Portal Pebble', 'Snake Fillet', 'Summoner Stone'],
      equipment: ['Bogjaw Girdle', 'Painted Shell'],
    },
  },
  fortress: {
    33: {
      name: 'Cinderwhisker',
      size: 'small',
      element: 'fire',
      looks:
        'A grey rat sitting up on its hind legs, huge round ears, glowing orange whiskers, a long tail that ends in a burning ember.',
      temper: 'swift',
      skills: ['Frantic Scratching', 'Smolder', 'Bad Luck Stare'],
      loot: ['Ember Whisker'],
      equipment: ['Ember Twig'],
    },
    34: {
      name: 'Leggy Birdy',
      size: 'medium',
      element: 'earth',
      looks:
        'A tiny round ash-grey bird body on two very long, muscular orange legs, short beak, three upright feathers on the head.',
      temper: 'swift',
      skills: ['Peck', 'Running Kick', 'Marching Tune'],
      loot: ['Ruffled Feather', 'Birdy Leg'],
      equipment: ['Birdy Stilts'],
    },
    35: {
      name: 'Singed Scarecrow',
      size: 'medium',
      element: 'fire',
      looks:
        'A scarecrow on a single pole, arms stretched out like a cross, sack face with stitched grin, straw hat with a burning brim.',
      temper: 'caster',
      weakTo: ['water', 'fire'],
      skills: ['Smolder', 'Friend of Crows'],
      loot: ['Scorched Straw', 'Swamp Onion'],
      equipment: ["Scarecrow's Lantern", 'Singed Straw Hat', 'Grinning Gourd'],
    },
    36: {
      name: 'Sootgut the Tollman',
      size: 'large',
      element: 'earth',
      boss: true,
      looks:
        'A pear-shaped grey ogre with a huge belly and a tiny head, red vest, a striped toll barrier over his shoulder like a club.',
      temper: 'brute',
      skills: ['Unpaid Toll', 'Bad Luck Stare'],
      loot: ['Toll Coin', 'Portal Pebble', 'Summoner Stone'],
      equipment: ["Tollman's Waistcoat", 'Candy Crook'],
    },
  },
  keeper: {
    65: {
      name: 'Murgh',
      size: 'large',
      element: 'water',
      boss: true,
      looks:
        'A colossal hippopotamus of black mud seen from the side, a rune-lit stone ring around its neck like a collar, water lilies on its back, blue glowing eyes.',
      title: 'the Patient',
      temper: 'guard',
      weakTo: ['air'],
      resists: ['earth'],
      skills: ['Mud Splash', 'Sink In'],
      loot: ['Mossy Tooth', 'Toll Coin', 'Portal Pebble', 'Summoner Stone'],
      equipment: ['Collar of Murgh'],
    },
  },
};
