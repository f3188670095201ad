import { TEAM_SIZE } from '../../protocol/messages/partyFight.ts';
import { ARENA, MINUTE, type Milliseconds, type Place } from '../../rules/numbers.ts';
import { countFirst } from '../rankings/ranking.ts';

/** Somebody alone, or a whole party, who waits for a match at a place. */
export interface Group {
  players: readonly number[];
  place: Place;
  /** Since when all of them do. */
  since: Milliseconds;
  /** In the arena: their rank points, on average. */
  rank: number;
}

/** Who is asked for a match. Villagers take the places that are left. */
export interface Pairing {
  place: Place;
  /** The first one's turn has come. The others go with them. */
  groups: readonly Group[];
  /** How many play. */
  size: number;
}

/** Live players come first. Villagers step in for those who don't come in this time. */
const PATIENCE = 20_000;
/** A tier and a half. Whoever is further off is no match in the arena. */
const NEAR = 150;
/** Until then a villager would have come, if any had time at all. Now a match with anybody is better than none. */
const VERY_LONG = 5 * MINUTE;

/** When somebody's prospects change though nobody has come or gone. */
export const turningPoints = ({ since }: Group): Milliseconds[] => [since + PATIENCE, since + VERY_LONG];

const countIn = (groups: readonly Pick<Group, 'players'>[]): number =>
  groups.reduce((sum, { players }) => sum + players.length, 0);

export const playersIn = (groups: readonly Pick<Group, 'players'>[]): number[] =>
  groups.flatMap(({ players }) => players);

export const missingIn = ({ groups, size }: Pairing): number => size - countIn(groups);

const isParty = ({ players }: Group): boolean => players.length > 1;

/** A party enters as it is. Others meet two more. */
const forDungeon = (here: readonly Group[], place: Place): Pairing => {
  const party = here.find(isParty);
  return party
    ? { place, groups: [party], size: party.players.length }
    : { place, groups: here.slice(0, TEAM_SIZE), size: TEAM_SIZE };
};

/** Two teams have room for two parties, and for others beside them. */
const fits = (groups: readonly Group[], one: Group): boolean =>
  countIn(groups) + one.players.length <= 2 * TEAM_SIZE && !(isParty(one) && groups.filter(isParty).length === 2);

/** Somebody in the arena, and whoever else has room. The first come first. */
const matchOf = (group: Group, others: readonly Group[]): Pairing => {
  const groups = [group];
  for (const other of others) {
    if (fits(groups, other)) groups.push(other);
  }
  return { place: ARENA, groups, size: 2 * TEAM_SIZE };
};

/**
 * For each who waits in the arena, those who are near, the nearest first, and of these whoever waits longest. Thousands may
 * wait. Of each size, only so many as have room are looked at, so that nobody alone gets lost among parties of two. When the
 * nearest don't fill both teams, the largest may: nobody alone keeps two parties apart.
 */
const forArena = (here: readonly Group[], now: Milliseconds): Pairing[] => {
  const ranked = here.toSorted((one, other) => one.rank - other.rank);
  const sizes = Array.from({ length: TEAM_SIZE }, (_, index) => {
    const size = index + 1;
    const most = Math.floor((2 * TEAM_SIZE - 1) / size);
    return { most, alike: ranked.filter(({ players }) => players.length === size) };
  });
  return ranked.map((group) => {
    const reach = now - group.since < VERY_LONG ? NEAR : Infinity;
    const distance = ({ rank }: Group) => Math.abs(rank - group.rank);
    const around = sizes.flatMap(({ most, alike }) => {
      const place = countFirst(alike, ({ rank }) => rank < group.rank);
      return alike.slice(Math.max(0, place - most), place + most + 1);
    });
    const near = around
      .filter((other) => other !== group && distance(other) <= reach)
      .sort((one, other) => distance(one) - distance(other) || one.since - other.since);
    const nearest = matchOf(group, near);
    if (missingIn(nearest) === 0) return nearest;
    const bySize = near.toSorted((one, other) => other.players.length - one.players.length);
    const largest = matchOf(group, bySize);
    return missingIn(largest) === 0 ? largest : nearest;
  });
};

/** Who plays with whom next. Whoever waits longest comes first. `villagersAt` tells how many have time for a place. */
export const nextPairing = (
  waiting: readonly Group[],
  now: Milliseconds,
  villagersAt: (place: Place) => number,
): Pairing | undefined => {
  const inLine = waiting.toSorted((one, other) => one.since - other.since);
  const places = [...new Set(inLine.map(({ place }) => place))];
  const pairings = places.flatMap((place) => {
    const here = inLine.filter((group) => group.place === place);
    return place === ARENA ? forArena(here, now) : [forDungeon(here, place)];
  });
  pairings.sort(({ groups: [one] }, { groups: [other] }) => one!.since - other!.since);
  const full = pairings.find((pairing) => missingIn(pairing) === 0);
  if (full) return full;
  const late = pairings.filter(({ groups: [first] }) => now - first!.since >= PATIENCE);
  const villagers = new Map([...new Set(late.map(({ place }) => place))].map((place) => [place, villagersAt(place)]));
  return late.find((pairing) => missingIn(pairing) <= villagers.get(pairing.place)!);
};

type Ranked = Pick<Group, 'players' | 'rank'>;

/** Two teams of like strength. Nobody is parted from their party, and villagers are on both sides. */
export const evenTeams = (groups: readonly Ranked[], villagers: readonly Ranked[] = []): number[][] => {
  const all = [...groups, ...villagers];
  const strengthOf = (team: Ranked[]) => team.reduce((sum, { players, rank }) => sum + players.length * rank, 0);
  const villagersIn = (team: Ranked[]) => team.filter((one) => villagers.includes(one)).length;
  const apart = (teams: Ranked[][], measure: (team: Ranked[]) => number) =>
    Math.abs(measure(teams[0]!) - measure(teams[1]!));
  // Each bit of a number says on which side somebody is.
  const ways = Array.from({ length: 2 ** all.length }, (_, way) =>
    [1, 0].map((side) => all.filter((_group, position) => ((way >> position) & 1) === side)),
  );
  const [best] = ways
    .filter((teams) => teams.every((team) => countIn(team) === TEAM_SIZE))
    .toSorted(
      (one, other) =>
        apart(one, villagersIn) - apart(other, villagersIn) || apart(one, strengthOf) - apart(other, strengthOf),
    );
  return best!.map(playersIn);
};
