import type { SkinRecord } from '../../protocol/catalogues/records.ts';
import { LookStatus, type WornSort } from '../../protocol/messages/players.ts';
import { OwnedSort } from '../../protocol/messages/refresh.ts';
import type { Colour } from '../numbers.ts';
import { masteryPathFlags } from '../stats/masteryGains.ts';
import type { PlayerValues, Values } from '../values.ts';

/** Where each sort is owned, and what a character wears of it. */
export const wornSorts = {
  [OwnedSort.titles]: { owned: 'titles', worn: 'title' },
  [OwnedSort.hpFlares]: { owned: 'flaresHP', worn: 'hpFlare' },
  [OwnedSort.profileFlares]: { owned: 'flaresProfile', worn: 'profileFlare' },
  [OwnedSort.rankingFlares]: { owned: 'flaresRanking', worn: 'rankingFlare' },
} as const satisfies Record<WornSort, { owned: keyof PlayerValues; worn: keyof PlayerValues['basicData'] }>;

/** Everybody owns them together with the account, but a character must have reached the level. */
export const wear = (
  values: Values<'basicData' | 'titles' | 'flaresHP' | 'flaresProfile' | 'flaresRanking'>,
  { sort, number }: { sort: WornSort; number: number },
  row: { minLevel: number } | undefined,
): Values<'basicData'> | LookStatus => {
  const { owned, worn } = wornSorts[sort];
  const { basicData } = values;
  if (!row || !values[owned].includes(number)) return LookStatus.notOwned;
  if (basicData.level < row.minLevel) return LookStatus.levelTooLow;
  return { basicData: { ...basicData, [worn]: number } };
};

type Skin = Pick<SkinRecord, 'path' | 'free'>;

/** A free skin comes with its path; others are bought, found or won. */
const hasSkin = ({ skins }: Values<'skins'>, number: number, { free }: Skin): boolean => free || skins.includes(number);

/** What a character can put on, by number: skins of the paths that have points, or of the given ones, by `PathCode`. */
export const skinsForPaths = (
  values: Values<'skins' | 'masteryData'>,
  table: readonly Skin[],
  pathFlags = masteryPathFlags(values.masteryData),
): number[] =>
  table.flatMap((skin, number) =>
    number > 0 && pathFlags[skin.path] && hasSkin(values, number, skin) ? [number] : [],
  );

export const wearSkin = (
  values: Values<'basicData' | 'masteryData' | 'skins'>,
  { skin, colour }: { skin: number; colour: Colour },
  row: Skin | undefined,
): Values<'basicData'> | LookStatus => {
  if (!row || skin < 1 || !hasSkin(values, skin, row)) return LookStatus.notOwned;
  if (!masteryPathFlags(values.masteryData)[row.path]) return LookStatus.withoutPath;
  return { basicData: { ...values.basicData, skin, colour } };
};
