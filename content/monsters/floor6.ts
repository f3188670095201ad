import type { FloorMonsters } from './monsterRow.ts';

/** Gnarled Branches and Steam Laboratories: thieves, stingers and things that should have stayed drawings. */
export const floor6: FloorMonsters = {
  mangrove: {
    21: {
      name: 'Branch Bandit',
      size: 'small',
      element: 'air',
      looks:
        'A squirrel standing upright with a black eye mask, tail bigger than its body, a loot sack over the shoulder and a slingshot in one paw.',
      temper: 'swift',
      resists: [],
      skills: ['Frantic Scratching', 'Exploding Acorn', "It Wasn't Me"],
      loot: ['Bandit Mask', 'Gnarled Berry'],
      equipment: ["Bandit's Loot Sack"],
    },
    22: {
      name: 'Upside-Downer',
      size: 'medium',
      element: 'air',
      looks:
        'A big bat hanging head down from a branch at the top edge, wings wrapped around itself like a dark violet coat, pointed ears at the bottom, red eyes.',
      temper: 'trickster',
      weakTo: ['air', 'magic'],
      skills: ['Bat Out of Sight', 'Red Drink', 'Wrapped in Shadow'],
      loot: ['Bat Wing', 'Gnarled Berry'],
      equipment: ['Upside-Down Cape'],
    },
    23: {
      name: 'Hive Lancer',
      size: 'medium',
      element: 'earth',
      looks:
        'A yellow and black striped wasp flying in side view, narrow waist, four clear wings, its sting a long steel lance pointing left, tiny plumed helmet.',
      temper: 'swift',
      skills: ["Who's There", 'Sting', 'En Garde'],
      loot: ['Lance Sting', 'Branch Honey'],
      equipment: ["Lancer's Plume"],
    },
    24: {
      name: 'Judge Hootsworth',
      size: 'large',
      element: 'air',
      boss: true,
      looks:
        'A massive barrel-shaped owl in black robes, curled white judge wig around a flat face with huge orange eyes, a wooden gavel in one talon.',
      temper: 'trickster',
      weakTo: ['fire'],
      resists: [],
      skills: ['Objection', 'Sentence Passed', 'Night Sitting'],
      loot: ['Overruled Gavel', "Philosopher's Gravel"],
      equipment: ['The Last Word'],
    },
  },
  fortress: {
    53: {
      name: 'Tick-Tock Hound',
      size: 'medium',
      element: 'fire',
      looks:
        'A brass clockwork dog in side view, thin jointed legs, visible cogwheel in its ribs, a big wind-up key standing on its back, one red lamp eye.',
      temper: 'brute',
      resists: [],
      skills: ['Static Hug', 'Loose Cogwheel', 'Running Late'],
      loot: ['Tick-Tock Cog'],
      equipment: ['Clockwork Buckler'],
    },
    54: {
      name: 'Homunculus to Go',
      size: 'small',
      element: 'water',
      looks:
        'A tall glass jar with a cork, filled with green liquid, a pink big-headed imp inside pressing its face on the glass; two tiny feet stick out below.',
      temper: 'trickster',
      skills: ['Face Against the Glass', 'Spilled Contents'],
      loot: ['Vacant Jar'],
    },
    55: {
      name: 'Tenured Gnome',
      size: 'small',
      element: 'fire',
      looks:
        'A little gnome in a white laboratory coat down to the ground, round goggles, white hair standing up in a burnt tuft, a smoking flask held high.',
      temper: 'caster',
      weakTo: ['earth', 'air'],
      resists: [],
      skills: ['Peer Review', 'Successful Experiment'],
      loot: ['Scorched Goggles', 'Laboratory Coffee'],
    },
    56: {
      name: 'Boilermaw',
      size: 'large',
      element: 'water',
      boss: true,
      looks:
        'A barrel-shaped copper boiler on two piston legs, furnace door as a mouth full of fire, a round pressure gauge as its only eye, chimney with steam, pincer arms.',
      temper: 'guard',
      weakTo: ['fire', 'air'],
      skills: ['More Steam', 'Overpressure', 'Curl Up'],
      loot: ['Pressure Valve', "Philosopher's Gravel", 'Laboratory Coffee', 'Summoner Stone'],
      equipment: ['The Eleventh Hour'],
    },
  },
  keeper: {
    70: {
      name: 'Quarterpast',
      size: 'large',
      element: 'water',
      boss: true,
      looks:
        'A giant round clock face with Roman marks carried on eight jointed brass spider legs, the two hands form a frown, a pendulum with a blue crystal hanging below.',
      title: 'the Punctual',
      temper: 'trickster',
      weakTo: ['air'],
      resists: ['water', 'physical'],
      skills: ['Second Hand', 'Rush Hour', 'Running Late', 'Cold Bell'],
      loot: ['Overruled Gavel', 'Pressure Valve', "Philosopher's Gravel", 'Summoner Stone'],
      equipment: ['Legs of Quarterpast', 'The Eleventh Hour'],
    },
  },
};
