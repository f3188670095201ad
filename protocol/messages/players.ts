import { flag, i16, list, record, str, toEnd, u8, u16, u32, when } from '../blocks.ts';
import { question } from '../exchange.ts';
import { displayRow } from '../records.ts';

/** Names and looks of up to 25 players, in the order of the request. `given` is 0 when there are none. */
export const fetchPlayers = question(
  60,
  { batch: u8, players: list(u32) },
  { batch: u8, given: u8, rows: when((reply: { given: number }) => reply.given > 0, toEnd(displayRow)) },
  { width: 'u8', of: (request) => request.batch },
);

/** A reply without a player says that there is none. So it can't be told by its player which request it answers. */
export const fetchProfile = question(
  85,
  { player: u32 },
  {
    player: u32,
    profile: when(
      (reply: { player: number }) => reply.player > 0,
      record({
        profileFlare: u8,
        title: u16,
        /** This year minus the year of the first play. */
        years: u8,
        month: u8,
        equipmentPercent: u8,
        bestiaryPercent: u8,
        rankPoints: i16,
        fights: u16,
        /** Arena tier + 10 × division. */
        rank: u8,
        record: u8,
        best: when(
          (profile: { record: number }) => profile.record > 0,
          record({ place: u8, score: u16, position: u16 }),
        ),
        mastery: list(record({ entry: u8, points: u8 })),
        blocked: flag,
        badge: flag,
      }),
    ),
  },
);

export const FollowResult = { unfollowed: 0, followed: 1, refused: 2, listFull: 3 } as const;

/** Follows a player, or no longer. */
export const toggleFollow = question(61, { player: u32 }, { result: u8 });

/** Keeps somebody's invitations, challenges and chat away, or no longer. */
export const blockPlayer = question(94, { player: u32, block: flag }, { status: u8 });

/** Asks for a player by the exact name, but for capitals; player 0 is nobody. */
export const findPlayer = question(45, { name: str }, { player: u32 });

/** Brings players whose names begin with a text, an exact match first. */
export const suggestPlayers = question(96, { text: str }, { players: list(record({ player: u32, row: displayRow })) });
