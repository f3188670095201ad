/*
 * Holds the explanations of the stats and shows one in a dialog on request. The texts are put
 * together once, when the module loads; small builders supply the sentences that several stats
 * share, so a change in a builder reaches all stats that use it. Title and icon are looked up by
 * the stat only when the dialog opens.
 */
import { StatId } from '../../protocol/catalogues/enumerations.ts';
import { explain } from '../app/confirmDialog.ts';
import { statusEffectAt } from '../catalogue/tables.ts';

/**
 * The "also" refers back to a sentence about reduced damage, so this belongs behind one. `heals`
 * opens the sentence and needs a capital and a plural.
 */
const healsToo = (heals: string): string => `${heals} on you also gain less from Heal Power.`;

/**
 * `skills` stands in the middle of sentences and is passed in lower case, `name` with capitals.
 * The figures describe a halving every 500 points: 50% is left at 500, 25% at 1000.
 */
const defense = (name: string, skills: string): string =>
  `${name} reduces the damage you take from ${skills} skills.\nIt also increases your chances to deflect ${skills} skills by 10% every 100 points (0.1% each).\n\nDamage is reduced by 50% at 500 ${name}, by 75% at 1000 and so on.\n${healsToo('Healing skills')}`;

/**
 * Takes the element with a capital and lowers it within the sentence: "Water" gives "Water Power
 * increases the overall water damage".
 */
const power = (element: string): string =>
  `${element} Power increases the overall ${element.toLowerCase()} damage of your skills by 1% for each point.`;

const resistance = (element: string): string =>
  `${element} Resistance reduces the ${element.toLowerCase()} damage you take by 1% for each point.\n\n${healsToo(`${element} heals`)}`;

/**
 * Partial, because not every stat needs a text. One that is missing here simply opens no dialog.
 */
const explanations: Partial<Record<StatId, string>> = {
  [StatId.hp]: 'HP determines how much damage you can take before fainting in battle.',
  [StatId.attack]: 'Attack increases the base damage of your physical skills by 1% for each point.',
  [StatId.magic]: 'Magic increases the base damage of your magic skills by 1% for each point.',
  [StatId.defense]: defense('Defense', 'physical'),
  [StatId.magicDefense]: defense('Magic Defense', 'magic'),
  [StatId.agility]: 'Agility increases your chances of being the first to attack.',
  [StatId.criticalChance]:
    'Critical Chance increases your chances to critically strike by 5% every 100 points (0.05% each).\n\nSkills have a basic chance of critically striking even when you have no Critical Chance.',
  [StatId.criticalPower]:
    "Critical Power increases the damage of your critical strikes by 1% for each point.\n\nIt also increases the power of your critical heals by 1% of additional max HP every 10 points. This bonus healing doesn't scale with your Heal Power.",
  [StatId.healPower]:
    'Heal Power increases the effect of healing and life stealing skills by 33% every 100 points (0.33% each).',
  [StatId.evasion]:
    'Evasion increases your chances to evade an attack by 5% every 100 points (0.05% each).\n\nFighters have a basic chance of evading attacks even when they have no Evasion.',
  [StatId.waterPower]: power('Water'),
  [StatId.firePower]: power('Fire'),
  [StatId.earthPower]: power('Earth'),
  [StatId.airPower]: power('Air'),
  [StatId.waterResistance]: resistance('Water'),
  [StatId.fireResistance]: resistance('Fire'),
  [StatId.earthResistance]: resistance('Earth'),
  [StatId.airResistance]: resistance('Air'),
};

/** Tells what a stat is good for. Any tap closes it. */
export const showStatInfo = (stat: StatId): void => {
  // The catalogue is asked for a name only once a text is found, so a stat without one ends here.
  const message = explanations[stat];
  if (message) explain({ title: statusEffectAt(stat).name, message, icon: `se/${stat}.png` });
};
