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
    },
    2: {
      name: 'Pinchpenny',
      size: 'small',
      element: 'water',
      looks:
        'A flat teal crab with eyes on stalks; the left claw is as big as the body and holds up a copper coin, the right one is tiny.',
    },
    3: {
      name: 'Pepper Snake',
      size: 'medium',
      element: 'fire',
      looks:
        'A bright red snake, lower half coiled, upper half raised in an S; yellow belly, green stalk on its head like a chilli pepper.',
    },
    4: {
      name: 'Old Bogjaw',
      size: 'large',
      element: 'water',
      boss: true,
      looks:
        'A long, low crocodile with its mouth wide open, dark green, moss and a small sapling on its back, a splintered oar between its teeth.',
    },
  },
  fortress: {
    33: {
      name: 'Cinderwhisker',
      size: 'small',
      element: 'fire',
      looks:
        'A grey rat sitting up on its hind legs, huge round ears, glowing orange whiskers, a long tail that ends in a burning ember.',
    },
    34: {
      name: 'Leggy Birdy',
      size: 'medium',
      element: 'earth',
      looks:
        'A tiny round ash-grey bird body on two very long, muscular orange legs, short beak, three upright feathers on the head.',
    },
    35: {
      name: 'Singed Scarecrow',
      size: 'medium',
      element: 'fire',
      looks:
        'A scarecrow on a single pole, arms stretched out like a cross, sack face with stitched grin, straw hat with a burning brim.',
    },
    36: {
      name: 'Sootgut the Tollman',
      size: 'large',
      element: 'earth',
      boss: true,
      looks:
        'A pear-shaped grey ogre with a huge belly and a tiny head, red vest, a striped toll barrier over his shoulder like a club.',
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
    },
  },
};
