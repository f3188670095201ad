/** A word of descriptions that stands for a rule of the fight. */
export interface Keyword {
  /** As players read it. */
  word: string;
  /** The mark that was written right behind it. */
  mark: string;
  /**
   * The name of a picture with its folder, such as "se/13.png".
   */
  icon: string;
  title: string;
  message: string;
}

/**
 * Leaves out the word and its mark, because several written forms share one explanation.
 */
type Explanation = Pick<Keyword, 'icon' | 'title' | 'message'>;

/**
 * `explained` looks these up by key. A key that is missing here would go unnoticed by the type
 * checker, and the keyword would come out without icon, title and message.
 */
const explanations: Record<string, Explanation> = {
  physical: {
    icon: 'se/2.png',
    title: 'Physical Damage',
    message:
      'This skill inflicts physical damage, which is empowered by your Attack value.\n\nThe target will reduce the damage taken according to their Defense value.',
  },
  magic: {
    icon: 'se/3.png',
    title: 'Magic Damage',
    message:
      'This skill inflicts magic damage, which is empowered by your Magic value.\n\nThe target will reduce the damage taken according to their Magic Defense value.',
  },
  'weapon-based': {
    icon: 'icons/35.png',
    title: 'Weapon-Based Damage',
    message:
      "This skill's element is determined by the equipment you wear in the Weapon Slot.\n\nChanging your equipment allows you to change this skill's element as well.",
  },
  piercing: {
    icon: 'se/33.png',
    title: 'Piercing Damage',
    message: "This skill inflicts piercing damage, which can't be deflected and goes through shields.",
  },
  heal: {
    icon: 'se/9.png',
    title: 'Healing Skill',
    message:
      "This skill has a healing component.\n\nIt is empowered by your Heal Power, but the bonus healing is reduced by an average of the target's Defense and Magic Defense.",
  },
  steal: {
    icon: 'se/11.png',
    title: 'Life Steal',
    message: 'This skill heals you for some of the damage inflicted.\n\nIt is empowered by your Heal Power.',
  },
};

/**
 * Returns an entry for the map, from the written form to its keyword. The word stays as written,
 * so "Heals" and "steal" keep their case and ending while sharing the text of their group. The
 * mark is empty, so these forms match only where nothing else is attached to them.
 */
const explained = (written: string, explanation: string): [string, Keyword] => [
  written,
  { word: written, mark: '', ...explanations[explanation]! },
];

/** Each element with the one whose blight it bursts. */
const elements = [
  ['Water', 'Air'],
  ['Fire', 'Water'],
  ['Earth', 'Fire'],
  ['Air', 'Earth'],
] as const;

/**
 * Builds the entries of one element, given by its position in `elements`. That position also picks
 * the pictures: Fire is 1, which gives "se/14.png" for damage and "icons/21.1.png" for healing.
 */
const ofElement = (element: number): [string, Keyword][] => {
  // The second name is the blight that this element's healing bursts: for Fire it is Water.
  const [name, burst] = elements[element]!;
  const word = name.toLowerCase();
  const damage = {
    word,
    icon: `se/${13 + element}.png`,
    title: `${name} Damage`,
    message: `This skill inflicts ${word} damage, which is empowered by your ${name} Power.`,
  };
  // Descriptions write "fire-heal", but players read "Fire Heal", so the word differs from the key
  // here.
  const heal = {
    word: `${name} Heal`,
    icon: `icons/21.${element}.png`,
    title: `${name} Heal`,
    message: `This pure healing skill will change the target's blight to the ${name} element.\n\nIt can burst a target with ${burst} blight for additional healing.`,
  };
  // `readDescription` splits only at blanks and line breaks, so a mark stays attached to its word
  // and must be part of the key. "water," is found as a whole, gives the keyword "water", and the
  // comma is then added back as plain text. Each further form, such as a word before another mark,
  // needs an entry of its own.
  return [
    [word, { ...damage, mark: '' }],
    [`${word},`, { ...damage, mark: ',' }],
    [`${word}-heal`, { ...heal, mark: '' }],
    [`${word}-heal.`, { ...heal, mark: '.' }],
  ];
};

/** By the word as descriptions write it, with its mark. */
export const keywords: ReadonlyMap<string, Keyword> = new Map([
  ...['physical', 'magic', 'weapon-based', 'piercing'].map((written) => explained(written, written)),
  ...['Heals', 'heals', 'Heal', 'heal'].map((written) => explained(written, 'heal')),
  ...['Steals', 'steals', 'Steal', 'steal'].map((written) => explained(written, 'steal')),
  ...elements.flatMap((_, element) => ofElement(element)),
]);
