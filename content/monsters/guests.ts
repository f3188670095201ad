import type { MonsterRows } from './monsterRow.ts';

/** Stands in for a monster where there is none, and has no card in the bestiary. */
export const strawAdventurer: MonsterRows = {
  87: {
    name: 'Straw Adventurer',
    unlisted: true,
    size: 'medium',
    element: 'neutral',
    looks:
      'A training dummy of straw on a wooden post with a crossbar, painted red and white target on its chest, a bucket as a helmet, a wooden sword tied to one arm.',
    temper: 'guard',
    weakTo: ['fire'],
    resists: [],
    skills: ['Strike'],
    loot: ['Scorched Straw'],
  },
};

/** Nobody may know about this one yet. */
export const whatSleepsBelow: MonsterRows = {
  88: {
    name: 'What Sleeps Below',
    hidden: true,
    size: 'large',
    element: 'neutral',
    looks:
      'Only the top of something huge rising from a crack in the ground: a dark smooth dome with one closed eyelid as wide as the picture and five finger tips on the edge.',
    temper: 'brute',
    skills: ['Wrapped in Shadow', "Pilgrim's Chant"],
    loot: ['Key to Below'],
    equipment: ['Crown From Below'],
  },
};
