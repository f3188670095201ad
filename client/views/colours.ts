import { FinalPath, type PathCode } from '../../protocol/catalogues/enumerations.ts';
import type { Colour } from '../../rules/numbers.ts';
import { masteryPathInfos, type TreeIndex } from '../../rules/stats/masteryPaths.ts';

/** Colours that belong to numbers. Those with a name of their own stand in `theme.css`. */

/** By element: water, fire, earth, air, none. */
export const elementColours = ['var(--blue)', 'var(--red)', 'var(--green)', 'var(--yellow)', 'var(--white)'] as const;

/** By element, from dark to light. */
export const elementGradients: readonly (readonly [string, string, string])[] = [
  ['#0056eb', 'var(--blue)', '#4faaff'],
  ['#ba1313', 'var(--red)', '#ff4d4d'],
  ['#14961a', 'var(--green)', '#32fa39'],
  ['#d1b200', 'var(--yellow)', '#fff345'],
  ['rgb(var(--white-rgb) / 30%)', 'rgb(var(--white-rgb) / 50%)', 'rgb(var(--white-rgb) / 70%)'],
];

/** The same with a still lighter end, for the names of floors and pieces. */
export const floorColours: readonly (readonly string[])[] = [
  [...elementGradients[0]!, '#73bbff'],
  [...elementGradients[1]!, '#ff7575'],
  [...elementGradients[2]!, '#57ff5d'],
  [...elementGradients[3]!, '#fff673'],
  elementGradients[4]!,
];

const [water, fire, earth, air] = elementGradients;

/** By mastery tree, from dark to light. */
export const treeColours = [
  air!,
  fire!,
  water!,
  ['#c48d0c', '#e8a710', '#fab71b'],
  earth!,
  ['#6e07b8', '#8b14e0', '#a025f7'],
] as const;

/** By tier of loot, ranks and equipment levels, from Bronze to Master: light and dark. */
export const tierColours = [
  ['#e28800', '#9c5402'],
  ['#d5e8e7', 'var(--grey)'],
  ['#f5c400', '#635000'],
  ['#00e08e', '#528272'],
  ['#ae69c7', '#496391'],
  ['var(--teal)', 'var(--blue)'],
] as const;

/** The colours of a character's level, a pair for every twenty. */
export const levelColours = (level: number): readonly [string, string] =>
  tierColours[Math.min(5, Math.max(0, Math.floor(level / 20)))]!;

/** By tier of resources and floors, from top to bottom of a text. */
export const tierGradients = tierColours.map(([light, dark], tier) => [
  'var(--white)',
  light,
  tier === 5 ? '#a025f7' : dark,
]) as readonly (readonly [string, string, string])[];

/** Two floors share a tier; 0 stands for no floor. */
export const floorGradient = (floor: number): readonly string[] =>
  floor < 1 ? ['var(--white)', 'var(--white)'] : tierGradients[Math.min(5, (floor - 1) >> 1)]!;

/**
 * Colours that run down a text, for `OutlinedText`. The stops say where each of them is reached, from 0 near the top of
 * the letters to 1 near their foot.
 */
export const textGradient = (colours: readonly string[], stops: readonly number[]): string =>
  `linear-gradient(${colours.map((colour, place) => `${colour} ${23 + 45 * stops[place]!}%`).join(', ')})`;

/** Of what belongs to a path, by its `PathCode`. */
export const pathColour = (path: PathCode): string => {
  const info = masteryPathInfos[path - 1];
  return info ? treeColours[info.treeIndex][1] : 'var(--white)';
};

/** The same by `FinalPath`, which stand behind the three base paths. */
export const finalPathColour = (path: FinalPath): string =>
  path === FinalPath.none ? 'var(--white)' : pathColour((path + 3) as PathCode);

/** Runs down the names of a mastery tree and its paths. */
export const treeGradient = (tree: TreeIndex): string => textGradient(treeColours[tree].toReversed(), [0, 0.5, 1]);

/** A colour that is kept or sent as a number, for style sheets. */
export const cssColour = (colour: Colour): string => `#${(colour & 0xffffff).toString(16).padStart(6, '0')}`;
