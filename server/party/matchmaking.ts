import { TEAM_SIZE } from '../../protocol/messages/partyFight.ts';
import { ARENA, type Milliseconds, type Place } from '../../rules/numbers.ts';

/** Somebody alone, or a whole party, who waits for a match at a place. */
export interface Group {
  players: readonly number[];
  place: Place;
  /** Since when all of them do. */
  since: Milliseconds;
}

export interface Pairing {
  place: Place;
  teams: readonly (readonly number[])[];
  /** Villagers take the places that are left. */
  takesVillagers: boolean;
}

/** Live players come first. Villagers step in for those who don't come in this time. */
export const PATIENCE = 20_000;

const isReady = (groups: readonly Group[], now: Milliseconds): boolean =>
  groups.length > 0 && now - groups[0]!.since >= PATIENCE;

type Teams = Omit<Pairing, 'place'>;

/** A party enters as it is. Others meet two more. */
const forDungeon = (groups: readonly Group[], now: Milliseconds): Teams | undefined => {
  const party = groups.find(({ players }) => players.length > 1);
  if (party) return { teams: [party.players], takesVillagers: false };
  const first = groups.slice(0, TEAM_SIZE);
  if (first.length < TEAM_SIZE && !isReady(first, now)) return undefined;
  return { teams: [first.flatMap(({ players }) => players)], takesVillagers: true };
};

/** Nobody is parted from their party. Whoever comes next joins the smaller team. */
const forArena = (groups: readonly Group[], now: Milliseconds): Teams | undefined => {
  const teams: number[][] = [[], []];
  for (const { players } of groups) {
    const [smaller] = teams.toSorted((one, other) => one.length - other.length);
    if (smaller!.length + players.length <= TEAM_SIZE) smaller!.push(...players);
  }
  const areFull = teams.every(({ length }) => length === TEAM_SIZE);
  return areFull || isReady(groups, now) ? { teams, takesVillagers: true } : undefined;
};

/** Who plays with whom next. Whoever waits longest comes first. */
export const nextPairing = (groups: readonly Group[], now: Milliseconds): Pairing | undefined => {
  const inLine = groups.toSorted((one, other) => one.since - other.since);
  for (const place of new Set(inLine.map(({ place }) => place))) {
    const here = inLine.filter((group) => group.place === place);
    const teams = place === ARENA ? forArena(here, now) : forDungeon(here, now);
    if (teams) return { place, ...teams };
  }
  return undefined;
};
