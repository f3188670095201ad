import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';

export interface Affinity {
  name: string;
  description: string;
  /** What the Elder says when points go there. */
  cheer: string;
  entry: MasteryEntry;
  /** Number of its sign. The tile shows the same one in white. */
  icon: number;
  /** From the middle of its tile outwards. */
  colours: readonly [string, string];
}

export const affinities: readonly Affinity[] = [
  {
    name: 'Will',
    description: 'Harness the flow and unleash your true power.',
    cheer: 'The force is strong with you',
    entry: MasteryEntry.will,
    icon: 69,
    colours: ['#2db7f7', '#0056eb'],
  },
  {
    name: 'Strength',
    description: 'Strike your enemies down with powerful hits.',
    cheer: 'Your training has paid off',
    entry: MasteryEntry.strength,
    icon: 68,
    colours: ['var(--gold)', '#ba1313'],
  },
  {
    name: 'Endurance',
    description: 'Stand your ground firmly, and win your fights with ease.',
    cheer: "You're growing stronger by the day",
    entry: MasteryEntry.endurance,
    icon: 70,
    colours: ['var(--teal)', '#14961a'],
  },
  {
    name: 'Dexterity',
    description: 'Hit first, and aim for that critical strike.',
    cheer: 'I could barely see you move',
    entry: MasteryEntry.dexterity,
    icon: 71,
    colours: ['var(--yellow)', '#c48d0c'],
  },
];
