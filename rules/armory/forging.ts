import { type EquipmentRecord, EquipmentSource } from '../../protocol/catalogues/records.ts';
import { ForgeStatus } from '../../protocol/messages/armory.ts';
import { Resource } from '../enumerations.ts';
import { type Amount, gainPiece, holdsResources, payCoins, payResources } from '../gains.ts';
import { floorsForLevel } from '../levels.ts';
import { FLOOR_COUNT } from '../numbers.ts';
import type { Values } from '../values.ts';

/** What the smith makes, and what it costs. */

type Recipe = Pick<EquipmentRecord, 'floor' | 'source' | 'recipe' | 'hidden'>;

/** Pieces have five, as players count them; 0 is not owned. */
export const LAST_PIECE_LEVEL = 5;

/** By floor, for the first level. Every further one costs as much more. */
export const coinsByFloor = [17, 35, 192, 861, 3032, 9836, 39_615, 178_787, 1_236_170, 1_236_170];

/** Challenge Tokens that pieces from the Grand Dungeon take to get better, by the level that the piece has. */
const tokensByLevel = [0, 1, 1, 1, 2];

export const shownLevelOf = ({ equipData }: Values<'equipData'>, item: number): number =>
  equipData[item]?.shownLevel ?? 0;

/** What the next level costs, the first one included. */
export const priceOfNext = ({ floor, recipe }: Recipe, shownLevel: number): { coins: number; resources: Amount[] } => {
  const tokens = floor > FLOOR_COUNT ? tokensByLevel[shownLevel]! : 0;
  return {
    coins: coinsByFloor[floor - 1]! * (shownLevel + 1),
    resources: [
      ...recipe.map(({ resource, amount }) => ({ resource, count: amount * (shownLevel + 1) })),
      ...(tokens > 0 ? [{ resource: Resource.challengeToken, count: tokens }] : []),
    ],
  };
};

/** Whether the smith can make the next level of a piece now; `done` if so. */
export const forgeStatus = (
  values: Values<'basicData' | 'resourceData' | 'equipData'>,
  item: number,
  piece: Recipe,
): ForgeStatus => {
  const { level, coins } = values.basicData;
  const shownLevel = shownLevelOf(values, item);
  if (piece.source !== EquipmentSource.craft || piece.hidden) return ForgeStatus.refused;
  if (piece.floor > floorsForLevel(level) || shownLevel >= LAST_PIECE_LEVEL) return ForgeStatus.refused;
  const price = priceOfNext(piece, shownLevel);
  if (!holdsResources(values, price.resources)) return ForgeStatus.resourcesMissing;
  return price.coins > coins ? ForgeStatus.coinsMissing : ForgeStatus.done;
};

/** Nobody knows a piece before owning it, but for those whose resources have all been seen. */
export const isUndiscovered = (
  values: Values<'resourceData' | 'equipData'>,
  item: number,
  { source, recipe }: Recipe,
): boolean => {
  const canBeMade =
    source === EquipmentSource.craft && recipe.every(({ resource }) => values.resourceData[resource]?.seen);
  return shownLevelOf(values, item) === 0 && !canBeMade;
};

/** Makes a piece, or the next level of one that has reached `shownLevel`. */
export const forge = (
  values: Values<'basicData' | 'resourceData' | 'equipData' | 'dungEquipSet'>,
  { item, shownLevel }: { item: number; shownLevel: number },
  piece: Recipe,
): Partial<Values<'basicData' | 'resourceData' | 'equipData' | 'dungEquipSet'>> | ForgeStatus => {
  if (shownLevelOf(values, item) !== shownLevel) return ForgeStatus.otherLevel;
  const status = forgeStatus(values, item, piece);
  if (status !== ForgeStatus.done) return status;
  const price = priceOfNext(piece, shownLevel);
  const { equipData = values.equipData, ...worn } = gainPiece(values, { item, level: shownLevel });
  return {
    ...payCoins(values, price.coins),
    ...payResources(values, price.resources),
    ...worn,
    // The player sees it become better, so only a first one is new.
    equipData: equipData.with(item, { shownLevel: shownLevel + 1, isNew: shownLevel === 0 }),
  };
};
