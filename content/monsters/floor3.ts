import type { FloorMonsters } from './monsterRow.ts';

/** Hag-ly Roots and Grotto-esque Entrance: household goods with opinions, and doors that bite. */
export const floor3: FloorMonsters = {
  mangrove: {
    9: {
      name: 'Apprentice Toad',
      size: 'small',
      element: 'water',
      looks:
        'A wide green toad with warts and a pale throat, a pointed violet witch hat far too big for it, a twig as a wand in its mouth.',
      temper: 'caster',
      resists: [],
      skills: ['Homework', 'Hop, Croak, Hop'],
      loot: ['Toad Tooth', 'Toadstool'],
    },
    10: {
      name: 'Simmerpot',
      size: 'medium',
      element: 'fire',
      looks:
        'A round black cauldron walking on three short iron legs, green brew boiling over the rim, two eyes floating in the brew, a ladle sticking out.',
      temper: 'caster',
      weakTo: ['water'],
      resists: ['physical'],
      skills: ['Boil Over', 'Stock Cube'],
      loot: ['Cauldron Shard', "Witch's Thyme"],
    },
    11: {
      name: 'Runaway Broom',
      size: 'medium',
      element: 'air',
      looks:
        'A tall thin broom standing upright on its yellow bristles like on a skirt, two twig arms, two angry eyes near the top of the handle.',
      temper: 'swift',
      skills: ['Sweep Aside', 'Spring Cleaning'],
      loot: ['Broom Bristle'],
    },
    12: {
      name: 'Hag Marrowroot',
      size: 'medium',
      element: 'earth',
      boss: true,
      looks:
        'A bent old witch with a hump, long pointed nose and chin, moss-green shawl, hair of roots that reaches the ground, a bone staff with a lantern.',
      temper: 'trickster',
      weakTo: ['fire'],
      resists: ['earth'],
      skills: ['Root Cause', 'Hex of Itching', 'I See a Tall Stranger'],
      loot: ['Marrowroot', 'Bottled Cackle', 'Toadstool', "Witch's Thyme", 'Summoner Stone'],
      equipment: ["Marrowroot's Hood"],
    },
  },
  fortress: {
    41: {
      name: 'Doorstop Gargoyle',
      size: 'small',
      element: 'earth',
      looks:
        'A squat grey stone gargoyle crouching with its chin on its fists, short bat wings half open, stubby horns, bored face.',
      temper: 'guard',
      skills: ['Loud Yawn', 'Stone Elbow'],
      loot: ['Gargoyle Chip'],
      equipment: ['Doorstop'],
    },
    42: {
      name: 'Shimmerhide Bull',
      size: 'large',
      element: 'water',
      looks:
        'A heavy bull in side view with its head lowered, hide of pale blue crystal facets, dark hooves, long white horns pointing left.',
      temper: 'brute',
      skills: ['Headbutt', 'Stampede', 'Marching Tune'],
      loot: ['Shimmering Hide', 'Marbled Steak'],
      equipment: ['Bullhide Breastplate'],
    },
    43: {
      name: 'Lamplighter Worm',
      size: 'small',
      element: 'fire',
      looks:
        'A pale segmented worm rising out of a hole in the ground, bent at the top like a street lamp, a glowing yellow lantern hanging from its head.',
      temper: 'trickster',
      weakTo: ['water'],
      skills: ['Glow', 'Lights Out'],
      loot: ['Worm Lantern'],
    },
    44: {
      name: 'The Door',
      size: 'large',
      element: 'earth',
      boss: true,
      looks:
        'A rectangular arched stone gate with a grumpy face: two window eyes, the open wooden door is the mouth with an iron portcullis as teeth, two stone arms at the sides.',
      temper: 'guard',
      weakTo: ['fire'],
      resists: ['earth', 'physical'],
      skills: ['Slam Shut', "We Don't Want Any"],
      loot: ['Grumpy Knocker', 'Bottled Cackle', 'Summoner Stone'],
      equipment: ['Peephole Shield', 'Portcullis Skirt'],
    },
  },
  keeper: {
    67: {
      name: 'Grindlehut',
      size: 'large',
      element: 'earth',
      boss: true,
      looks:
        'A crooked wooden hut with a thatched roof and smoking chimney on two huge scaly bird legs, a round glowing green door as its mouth, two lit windows as eyes.',
      title: 'the Housebroken',
      temper: 'brute',
      skills: ['Grum Turns Over', 'Hut Kick', 'Boil Over', 'Lights Out'],
      loot: ['Marrowroot', 'Grumpy Knocker', 'Bottled Cackle', 'Summoner Stone'],
      equipment: ['Chicken Legs', 'Key to Grindlehut'],
    },
  },
};
