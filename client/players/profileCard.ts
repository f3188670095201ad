import { observable, runInAction } from 'mobx';
import type { AnswerOf } from '../../protocol/exchange.ts';
import { fetchProfile } from '../../protocol/messages/players.ts';
import type { ArenaTier } from '../../rules/enumerations.ts';
import type { FloorIndex } from '../../rules/numbers.ts';
import { openPanel, overlays } from '../app/overlays.ts';
import { screenCovered } from '../app/places.ts';
import { lines, npcLines } from '../net/npcLines.ts';
import { serverRequest } from '../net/request.ts';
import { serverNow } from '../net/serverClock.ts';
import { OneByOne } from '../platform/oneByOne.ts';
import { dataStore } from '../store/dataStore.ts';
import { isProfileRowFresh, newProfileRow, profileRowOf, setProfileRow } from '../store/playerRows.ts';
import type { ProfileRow } from '../store/values.ts';
import { fetchPlayerInfos } from './playerInfos.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    profileCard: {
      player: number;
      /** A profile flare to try on in place of the player's own. */
      flare?: number;
    };
  }
}

type Profile = NonNullable<AnswerOf<typeof fetchProfile>['profile']>;

const toRow = ({ record, best, rank, ...profile }: Profile): ProfileRow => {
  const row = newProfileRow();
  for (const { entry, points } of profile.mastery) if (entry < row.mastery.length) row.mastery[entry] = points;
  const { place = 0, score = 0, position = 0 } = best ?? {};
  return {
    ...row,
    profileFlare: profile.profileFlare,
    title: profile.title,
    firstPlay: { year: new Date(serverNow()).getUTCFullYear() - profile.years, month: profile.month },
    collected: { equipment: profile.equipmentPercent, bestiary: profile.bestiaryPercent },
    arena: {
      points: profile.rankPoints,
      fights: profile.fights,
      tier: (rank % 10) as ArenaTier,
      division: Math.floor(rank / 10),
    },
    record: { kind: record, floor: place as FloorIndex, score, position },
    communityBadge: profile.badge,
    blocked: profile.blocked,
  };
};

const missing = observable.map<number, 'unknown' | 'gone'>();

/** Why there is no profile, or none any more, as far as somebody has looked for it. */
export const missingProfileOf = (player: number) => missing.get(player);

/** An answer about nobody doesn't say who was asked for, so questions go out one after the other. */
const oneByOne = new OneByOne();

/** Brings a player's profile up to date. False when there is no such player or no answer, which `show` tells. */
export const fetchPlayerProfile = (player: number, { show = true } = {}): Promise<boolean> =>
  oneByOne.run(async () => {
    if (player === 0) return false;
    if (isProfileRowFresh(player)) return true;
    // The card is there already, and nothing may cover it while it fills in.
    const answer = await serverRequest(fetchProfile, { player }, { show: false, awaited: show });
    if (!answer && show) npcLines.announce(lines.checkConnection);
    if (!answer?.profile) {
      runInAction(() => missing.set(player, answer ? 'gone' : 'unknown'));
      return false;
    }
    runInAction(() => missing.delete(player));
    await setProfileRow(answer.player, toRow(answer.profile));
    return answer.player === player;
  });

/** Brings up to date what a player's card shows. */
export const fetchCard = (player: number): Promise<unknown> =>
  Promise.all([
    fetchPlayerProfile(player, { show: !profileRowOf(player) }),
    fetchPlayerInfos([player], { show: false }),
  ]);

/** The card lies over a panel from which it was opened. */
const freeSlot = () => (overlays.slots[0] ? 1 : 0);

/** Shows who a player is, at once. What isn't known yet fills in. */
export const openPlayerProfile = (player: number, onClose?: () => void): void => {
  if (player === 0) return;
  fetchCard(player);
  const comeBack = screenCovered();
  const close = () => {
    comeBack();
    onClose?.();
  };
  openPanel('profileCard', { player }, { slot: freeSlot(), onClose: close });
};

/** Shows the own card with a flare that the player may buy. */
export const tryProfileFlare = async (flare: number): Promise<void> => {
  const player = dataStore.playerIdOfSlot();
  if (player === 0) return;
  const fetched = fetchCard(player);
  if (!profileRowOf(player)) await fetched;
  openPanel('profileCard', { player, flare }, { slot: freeSlot() });
};
