import type { FloorMonsters } from './monsterRow.ts';

/** Root Lianas and Cinder Foothills: things that hang, drop and roll. */
export const floor2: FloorMonsters = {
  mangrove: {
    5: {
      name: 'Dangleshanks',
      size: 'medium',
      element: 'air',
      looks:
        'A thin grey monkey hanging by its tail from a liana at the top edge, very long arms reaching down, white face, cheeky grin.',
      temper: 'swift',
      skills: ['Boomerang Banana', 'Swing and Slap', 'Lucky Penny'],
      loot: ['Liana Rope', 'Liana Banana'],
      equipment: ["Dangler's Bow"],
    },
    6: {
      name: 'Broody Marsh Hen',
      size: 'small',
      element: 'water',
      looks:
        'A fat blue-grey hen sitting on a nest of reeds with three pale eggs, wings angrily spread, red comb, wide open beak.',
      temper: 'brute',
      weakTo: ['fire', 'magic'],
      skills: ['Peck', 'Angry Feathers', 'Bad Luck Stare'],
      loot: ['Down Tuft', 'Fresh Egg'],
      equipment: ["Hen's Alarm Bell"],
    },
    7: {
      name: 'Snapdarling',
      size: 'medium',
      element: 'earth',
      looks:
        'A flytrap plant: a thin curved green stem with two leaves, on top one big round pink trap with white teeth and long eyelashes.',
      temper: 'trickster',
      skills: ['Sprout Teeth', 'Flutter Lashes'],
      loot: ['Snapping Petal'],
    },
    8: {
      name: 'The Knotted One',
      size: 'large',
      element: 'earth',
      boss: true,
      looks:
        'A great ball of tangled dark green lianas with one big amber eye in the middle, six loose vine ends reaching out like tentacles.',
      temper: 'trickster',
      skills: ['Swing and Slap', 'Thorny Embrace', 'Rooted to the Spot'],
      loot: ['Stubborn Knot', 'Amber Eye'],
      equipment: ['Vine Corset'],
    },
  },
  fortress: {
    37: {
      name: 'Cliffside Critic',
      size: 'medium',
      element: 'earth',
      looks:
        'A shaggy charcoal goat standing with all four hooves on one pointed rock, enormous curled horns, long beard, disapproving eyes.',
      temper: 'guard',
      weakTo: ['air', 'magic'],
      skills: ['Bad Luck Stare', 'Headbutt', 'Constructive Criticism'],
      loot: ['Disapproving Horn', 'Goat Cheese'],
    },
    38: {
      name: 'Hotfoot Newt',
      size: 'small',
      element: 'fire',
      looks:
        'A black newt with orange spots, low and long, walking on its toes because its feet burn, a row of flames along its back.',
      temper: 'caster',
      skills: ['Hot Feet', 'Curl Up'],
      loot: ['Newt Scale'],
      equipment: ['Hot Newt Slippers'],
    },
    39: {
      name: 'Tumblecoal',
      size: 'small',
      element: 'fire',
      looks:
        'An armadillo rolled into a perfect ball of coal plates, red glow in the cracks, only a snout and two small claws peek out.',
      temper: 'guard',
      weakTo: ['water'],
      skills: ['Roll Over', 'Curl Up'],
      loot: ['Hot Coal'],
    },
    40: {
      name: 'Grim and Grum',
      size: 'large',
      element: 'earth',
      boss: true,
      looks:
        'A broad hill giant with two heads on one body, one bald and angry, one long-haired and asleep, brown fur skirt, a tree trunk in each hand.',
      temper: 'brute',
      skills: ['Grim Drops Something', 'Grum Turns Over', 'Loud Yawn'],
      loot: ["Giant's Odd Sock", 'Amber Eye'],
      equipment: ["Grum's Sleeping Cap"],
    },
  },
  keeper: {
    66: {
      name: 'Velissa',
      size: 'large',
      element: 'air',
      boss: true,
      looks:
        'A gigantic moth with spread wings that fill the picture, each wing with a big eye pattern in gold and violet, white fur collar, a stone ring floating behind her head.',
      title: 'the Unblinking',
      temper: 'caster',
      weakTo: ['earth'],
      skills: ['Dust of Dreams', 'Wing Beat', 'Lights Out', 'Sweep Aside'],
      loot: ['Stubborn Knot', "Giant's Odd Sock", 'Amber Eye', 'Summoner Stone'],
      equipment: ['Moth-Fur Mantle', "Velissa's Eyespots"],
    },
  },
};
