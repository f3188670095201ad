import { FinalPath } from '../../protocol/catalogues/enumerations.ts';
import type { DisplayRow } from '../../protocol/records.ts';
import { completedFinalPath } from '../../rules/mastery/points.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { DEFAULT_COLOUR } from '../../rules/numbers.ts';
import { dataStore } from './dataStore.ts';
import type { PlayerRows, ProfileRow, StoredDisplayRow } from './values.ts';

/** How long what we know of another player counts as new. */
const FRESH_FOR: Record<keyof PlayerRows, number> = { displayData: 300_000, profileData: 900_000 };

const isFresh = (kind: keyof PlayerRows, playerId: number): boolean => {
  const row = dataStore.rowOf(kind, playerId);
  // The clock may have been ahead when the row came.
  return row !== undefined && Math.abs(Date.now() - row.readAt) < FRESH_FOR[kind];
};

const nobody: StoredDisplayRow = {
  readAt: 0,
  name: '',
  skin: 1,
  colour: DEFAULT_COLOUR,
  level: 1,
  finalPath: 0,
  rankingFlare: 0,
  profileFlare: 0,
};

/** What the device knows of an own character, better than any row that came for it. */
const ownCharacter = (playerId: number) => {
  const slot = playerId > 0 ? dataStore.playerIdsOfSlots().indexOf(playerId) : -1;
  if (slot < 0) return undefined;
  const basicData = dataStore.readForSlot('basicData', slot);
  if (basicData.name === '') return undefined;
  // Points of the others come only when somebody looks at them.
  const isPlayed = slot === dataStore.currentSlot;
  return { ...basicData, isPlayed, masteryData: dataStore.readForSlot('masteryData', slot) };
};

/** How a player looks to others, or what stands in for somebody of whom nothing is known yet. */
export const displayRowOf = (playerId: number): StoredDisplayRow => {
  const row = dataStore.rowOf('displayData', playerId) ?? nobody;
  const own = ownCharacter(playerId);
  if (!own) return row;
  const { name, skin, colour, level, rankingFlare, profileFlare, isPlayed, masteryData } = own;
  const finalPath = completedFinalPath(masteryData) || (isPlayed ? FinalPath.none : row.finalPath);
  return { ...row, name, skin, colour, level, finalPath, rankingFlare, profileFlare };
};

export const isDisplayRowFresh = (playerId: number): boolean => isFresh('displayData', playerId);

/** Stores rows as they came with a message. */
export const setDisplayRows = (rows: Iterable<readonly [playerId: number, row: DisplayRow]>): Promise<void> =>
  dataStore.setRows(
    'displayData',
    [...rows].map(([playerId, row]) => [playerId, { ...row, readAt: Date.now() }]),
  );

export const newProfileRow = (): ProfileRow => ({
  readAt: Date.now(),
  profileFlare: 0,
  title: 0,
  firstPlay: { year: new Date().getFullYear(), month: 1 },
  collected: { equipment: 0, bestiary: 0 },
  arena: { points: 0, fights: 0, tier: 0, division: 4 },
  record: { kind: 0, floor: 0, score: 0, position: 0 },
  mastery: newCharacterValues.masteryData(),
  communityBadge: false,
  blocked: false,
});

/** The values of a player's profile card, once they have been fetched. */
export const profileRowOf = (playerId: number): ProfileRow | undefined => {
  const row = dataStore.rowOf('profileData', playerId);
  const own = row && ownCharacter(playerId);
  if (!own) return row;
  const { title, profileFlare, communityBadge, isPlayed, masteryData } = own;
  return { ...row, title, profileFlare, communityBadge, mastery: isPlayed ? masteryData : row.mastery };
};

export const isProfileRowFresh = (playerId: number): boolean => isFresh('profileData', playerId);

export const setProfileRow = (playerId: number, row: ProfileRow): Promise<void> =>
  dataStore.setRows('profileData', [[playerId, row]]);

/** Has a player's profile fetched again when it is next looked at. Until then it stays as it is. */
export const expirePlayerInfo = async (playerId: number): Promise<void> => {
  const row = profileRowOf(playerId);
  if (row) await setProfileRow(playerId, { ...row, readAt: Date.now() - FRESH_FOR.profileData - 1 });
};
