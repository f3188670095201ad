import type { FloorMonsters } from './monsterRow.ts';

/** Tangled Roots and Iron Pools: webs above, rust below. */
export const floor4: FloorMonsters = {
  mangrove: {
    13: {
      name: 'Seamstress Spider',
      size: 'medium',
      element: 'air',
      looks:
        'A round violet spider with eight long angled legs, a white hourglass on its back, a silver needle and thread in its two front legs.',
      temper: 'trickster',
      weakTo: ['earth'],
      resists: [],
      skills: ['Needlework', 'Made to Measure'],
      loot: ['Spider Silk'],
    },
    14: {
      name: 'Trufflesnout',
      size: 'medium',
      element: 'earth',
      looks:
        'A stocky brown boar in side view, bristles standing up along its back like a comb, two big curved tusks, a mushroom on its snout.',
      temper: 'brute',
      skills: ['Stampede', 'Headbutt', 'Marching Tune'],
      loot: ['Boar Tusk', 'Truffle'],
      equipment: ['Truffle Pouch'],
    },
    15: {
      name: 'Puffball Piper',
      size: 'small',
      element: 'air',
      looks:
        'A white round puffball mushroom on thin legs, cheeks blown up, playing a curved wooden pipe; yellow spores float off its head.',
      temper: 'caster',
      weakTo: ['earth'],
      resists: [],
      skills: ['Whistling Spores', 'Marching Tune'],
      loot: ['Loud Spore'],
    },
    16: {
      name: 'Tanglefather',
      size: 'large',
      element: 'air',
      boss: true,
      looks:
        'A hollow tree stump walking on a dozen roots, jagged broken top like a crown, glowing yellow eyes and mouth inside the hollow, two branches as arms.',
      temper: 'guard',
      weakTo: ['earth'],
      resists: ['water'],
      skills: ['Root Cause', 'Rooted to the Spot'],
      loot: ['Tangled Log', 'Captured Breeze'],
      equipment: ['Root Greaves'],
    },
  },
  fortress: {
    45: {
      name: 'Rust Jelly',
      size: 'small',
      element: 'water',
      looks:
        'A floating jellyfish with a bell of riveted rust-red iron like a helmet, thin chains hanging down as tentacles, two light blue eyes.',
      temper: 'caster',
      skills: ['Static Hug', 'Cold Bell', 'Lather Up'],
      loot: ['Rusty Chain', 'Tentacle Tip'],
      equipment: ['Jelly Lamp'],
    },
    46: {
      name: 'Anvil Tortoise',
      size: 'medium',
      element: 'earth',
      looks:
        'A short-legged dark green tortoise in side view carrying a grey blacksmith anvil as its shell, horn of the anvil pointing left.',
      temper: 'guard',
      weakTo: [],
      resists: ['magic'],
      skills: ['Slam Shut', 'Curl Up'],
      loot: ['Anvil Shell'],
      equipment: ['Tortoise Mail'],
    },
    47: {
      name: 'Nailpike',
      size: 'medium',
      element: 'water',
      looks:
        'A long silver pike leaping in an arc, underbite with needle teeth, a row of iron nails as its back fin, a bent fork for a tail.',
      temper: 'swift',
      weakTo: ['earth'],
      resists: ['water', 'fire'],
      skills: ['Snap', 'Homework', 'Fork Out', 'Bad Luck Stare'],
      loot: ['Fin Nail', 'Pike Roe'],
    },
    48: {
      name: 'Auntie Anchor',
      size: 'large',
      element: 'water',
      boss: true,
      looks:
        'A huge dark blue octopus with a bulbous head and a knitted red cap, eight arms spread, two of them swinging rusty anchors.',
      temper: 'brute',
      weakTo: ['air'],
      resists: ['water', 'magic'],
      skills: ['Anchors Away', "Auntie's Wave", 'Sink In'],
      loot: ["Auntie's Anchor", 'Captured Breeze', 'Tentacle Tip'],
      equipment: ["Auntie's Spare Anchor", 'Knitted Red Cap'],
    },
  },
  keeper: {
    68: {
      name: 'Zephrael',
      size: 'large',
      element: 'air',
      boss: true,
      looks:
        'A white porcelain mask without a body, surrounded by six feathered golden wings, a ring of small storm clouds turning around it, yellow light from the eye holes.',
      title: 'the Unmasked',
      temper: 'caster',
      weakTo: ['earth'],
      resists: ['air', 'water', 'magic'],
      skills: ['Storm in a Halo', 'Six Wings, One Mind', 'From the Sun', 'Absolution'],
      loot: ['Tangled Log', "Auntie's Anchor", 'Captured Breeze', 'Summoner Stone'],
      equipment: ["Zephrael's Storm Ring"],
    },
  },
};
