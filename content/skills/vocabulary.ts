/**
 * What skills can do, in words that a designer writes and the server plays:
 *
 *   strike 20              damage with that base power, of the skill's own kind and elements
 *   strike 9 x3            several hits
 *   strike 40 piercing     goes through shields and can't be deflected
 *   strike 30 steal 40     heals the user by 40 % of the damage
 *   burst 50               sets off any blight of the target for extra damage
 *   heal 25                heals by 25 % of the greatest HP, before Heal Power
 *   shield 20, erode 10    the same share as a shield, or taken off the HP that can be recovered
 *   revive 50              brings a fallen fighter back with half its HP
 *   pay 10                 the user loses 10 % of its greatest HP, but never the last
 *   Attack -2 for 3        a status effect with its strength, for 3 turns
 *   30% Stunned for 1      one without strengths, with a chance of 30 %
 *   blight fire            sets the blight, "blight none" clears it
 *   cleanse, dispel        takes away all debuffs, or all buffs
 *
 * Several effects have semicolons between them and happen in that order. Each concerns the skill's targets unless it
 * begins with "self", "allies" or "enemies".
 * In a fight of one against one, skills for others serve the user, and skills for the fallen hit the enemy.
 */
import { statusEffects } from '../statusEffects.ts';

const receivers = ['target', 'self', 'allies', 'enemies'] as const;
export type Receiver = (typeof receivers)[number];

const blights = ['none', 'water', 'fire', 'earth', 'air'] as const;
type BlightName = (typeof blights)[number];

const shares = ['burst', 'heal', 'shield', 'erode', 'revive', 'pay'] as const;

type Deed =
  | { does: 'strike'; power: number; times: number; piercing: boolean; steals: number }
  | { does: (typeof shares)[number]; power: number }
  | { does: 'affect'; effect: number; strength: number; turns: number; chance: number }
  | { does: 'blight'; blight: BlightName }
  | { does: 'cleanse' | 'dispel' };

export type SkillEffect = Deed & { to: Receiver };

const isOneOf = <T extends string>(choices: readonly T[], word: string | undefined): word is T =>
  choices.includes(word as T);

const strikeOf = (words: string): Deed | undefined => {
  const parts = /^strike (\d+)(?: x(\d+))?( piercing)?(?: steal (\d+))?$/.exec(words);
  if (!parts) return undefined;
  const [, power, times = 1, piercing, steals = 0] = parts;
  return { does: 'strike', power: Number(power), times: Number(times), piercing: !!piercing, steals: Number(steals) };
};

const statusOf = (words: string): Deed | undefined => {
  const parts = /^(?:(\d+)% )?(.+?)(?: ([+-][123]))? for (\d+)$/.exec(words);
  if (!parts) return undefined;
  const [, chance = 100, name, strength, turns] = parts;
  const row = statusEffects.find((candidate) => candidate.name === name);
  if (!row || row.ungraded !== (strength === undefined)) return undefined;
  return {
    does: 'affect',
    effect: row.number,
    strength: Number(strength ?? 1),
    turns: Number(turns),
    chance: Number(chance),
  };
};

const deedOf = (words: string): Deed => {
  const [verb, value, ...more] = words.split(' ');
  if (verb === 'cleanse' || verb === 'dispel') return { does: verb };
  if (verb === 'blight' && isOneOf(blights, value)) return { does: verb, blight: value };
  if (isOneOf(shares, verb) && Number(value) > 0 && more.length === 0) return { does: verb, power: Number(value) };
  const deed = strikeOf(words) ?? statusOf(words);
  if (!deed) throw new Error(`"${words}" is nothing that a skill can do`);
  return deed;
};

export const readEffects = (cell: string): SkillEffect[] =>
  cell.split(';').map((part) => {
    const words = part.trim();
    const receiver = words.split(' ')[0];
    return isOneOf(receivers, receiver)
      ? { ...deedOf(words.slice(receiver.length + 1)), to: receiver }
      : { ...deedOf(words), to: 'target' };
  });
