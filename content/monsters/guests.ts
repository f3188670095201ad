import type { MonsterRows } from './monsterRow.ts';

/** Monsters that belong to no room: a stand-in without a bestiary card, and one that nobody may know about yet. */
export const guestMonsters: MonsterRows = {
  87: {
    name: 'Straw Adventurer',
    size: 'medium',
    element: 'neutral',
    looks:
      'A training dummy of straw on a wooden post with a crossbar, painted red and white target on its chest, a bucket as a helmet, a wooden sword tied to one arm.',
  },
  88: {
    name: 'What Sleeps Below',
    size: 'large',
    element: 'neutral',
    looks:
      'Only the top of something huge rising from a crack in the ground: a dark smooth dome with one closed eyelid as wide as the picture and five finger tips on the edge.',
  },
};
