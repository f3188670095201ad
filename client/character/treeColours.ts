import type { TreeIndex } from '../../rules/stats/masteryPaths.ts';
import { textGradient } from '../views/colours.ts';

interface TreeColours {
  light: string;
  main: string;
  dark: string;
}

/** By the number of the mastery tree. */
export const treeColourSets: Record<TreeIndex, TreeColours> = {
  0: { light: '#fff345', main: '#e6d600', dark: '#d1b200' },
  1: { light: '#ff4d4d', main: '#f50505', dark: '#ba1313' },
  2: { light: '#4faaff', main: '#0073ff', dark: '#0056eb' },
  3: { light: '#fab71b', main: '#e8a710', dark: '#c48d0c' },
  4: { light: '#32fa39', main: '#02d108', dark: '#14961a' },
  5: { light: '#a025f7', main: '#8b14e0', dark: '#6e07b8' },
};

/** Runs down the names of a tree and its paths. */
export const treeGradient = (tree: TreeIndex): string => {
  const { light, main, dark } = treeColourSets[tree];
  return textGradient([light, main, dark], [0, 0.5, 1]);
};
