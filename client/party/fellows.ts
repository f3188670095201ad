/*
 * Puts the followed players in order for a list and counts those who could join at once.
 * `followedList` and `followedAv` belong together by position, so both functions match them by
 * place before anything is filtered or sorted.
 */
import { PlayerStatus } from '../../rules/enumerations.ts';
import { LONG_UNSEEN } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import type { Acquaintance } from './invitations.ts';
import { isInParty } from './partyState.ts';

const UNKNOWN = { status: PlayerStatus.offline, minutes: LONG_UNSEEN };
/** Whoever was seen so lately is there. */
const JUST_NOW = 3;

/**
 * Two and three minutes both give 0, eight gives 5. Among equals the sort below puts the higher
 * status number first.
 */
const absence = ({ minutes }: Acquaintance): number => Math.max(minutes - JUST_NOW, 0);

/** The players whom the player follows, those first who can be met soonest. */
export const fellowsInOrder = (): Acquaintance[] => {
  const availabilities = dataStore.read('followedAv');
  const fellows = dataStore
    .read('followedList')
    .map((player, place) => ({ player, ...(availabilities[place] ?? UNKNOWN) }));
  // The availabilities may be fewer than the players. With five followed and three known, the last
  // two go to the end, unless they are in the party.
  const [known, unknown] = [fellows.slice(0, availabilities.length), fellows.slice(availabilities.length)];
  const others = known.filter(({ player }) => !isInParty(player));
  return [
    ...fellows.filter(({ player }) => isInParty(player)),
    ...others
      .filter(({ status }) => status !== PlayerStatus.offline)
      .sort((one, other) => absence(one) - absence(other) || other.status - one.status),
    ...others.filter(({ status }) => status === PlayerStatus.offline).reverse(),
    ...unknown.filter(({ player }) => !isInParty(player)),
  ];
};

/** Fellows who would come at once, and aren't there already. */
export const availableFellows = (): number => {
  const followed = dataStore.read('followedList');
  const isReady = ({ status, minutes }: Omit<Acquaintance, 'player'>) =>
    status === PlayerStatus.available && minutes < 5;
  // `place` is still the position in `followedAv` here, so it finds the right player in
  // `followed`.
  return dataStore.read('followedAv').filter((one, place) => isReady(one) && !isInParty(followed[place]!)).length;
};
