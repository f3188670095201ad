import type { MasteryNode } from '../../rules/mastery/nodes.ts';
import { pathPerkTable } from '../../rules/stats/pathPerks.ts';
import { catalogues, finalPassiveAt, skillAt } from '../catalogue/tables.ts';

/** What a node of the trees brings, by its number in the table that has it. */
interface NodeGift {
  kind: 'Skill' | 'Passive' | 'Final Passive';
  name: string;
  description: string;
  flavour?: string;
  /** In a fight; 0 for as often as it likes. */
  uses?: number;
  picture: string;
  /** The same in the round. */
  roundPicture: string;
}

/** They take the fighter's own element and have a picture for each. */
const isAdaptive = (skill: number): boolean => skillAt(skill).elements[0]! > 4;

export const giftOf = ({ kind, entry, points, finalPath }: MasteryNode): NodeGift => {
  if (kind === 'finalPassive') {
    const picture = `passives/f${finalPath}`;
    return {
      kind: 'Final Passive',
      ...finalPassiveAt(finalPath),
      picture: `${picture}.png`,
      roundPicture: `${picture}r.png`,
    };
  }
  if (kind === 'perk') {
    const number = pathPerkTable.findIndex((perk) => perk.entry === entry && perk.points === points);
    const { name, effectText, flavourText } = pathPerkTable[number]!;
    return {
      kind: 'Passive',
      name,
      description: effectText,
      flavour: flavourText,
      picture: `passives/${number}.png`,
      roundPicture: `passives/${number}r.png`,
    };
  }
  const number = catalogues.skills.findIndex((skill) => skill.masteryEntry === entry && skill.unlockPoints === points);
  const { name, description, uses } = skillAt(number);
  const first = points === 1 ? '.4' : '';
  return {
    kind: 'Skill',
    name,
    description,
    uses,
    picture: `skills/${number}${isAdaptive(number) ? '.4' : ''}.png`,
    roundPicture: `skills/${number}${first}r.png`,
  };
};
