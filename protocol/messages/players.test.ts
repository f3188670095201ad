/*
 * Pins the bytes of profile, look, badge and report messages, in requests as well as replies. Byte
 * order follows the sender: title 300 is 1, 44 in the profile reply but 44, 1 in the request to
 * wear it.
 */
import { checkFrames } from '../testing/checkFrames.ts';
import { fetchProfile, LookStatus, reportName, toggleBadge, wearSkin, wearVisual } from './players.ts';
import { OwnedSort } from './refresh.ts';

// In the profile, -12 rank points are 255, 244 in two's complement. As `record` is 0, `best` takes
// no bytes, and the count of `mastery` follows directly.
checkFrames([
  [
    'the profile of player 258',
    fetchProfile.replies[0]!,
    {
      player: 258,
      profile: {
        profileFlare: 3,
        title: 300,
        years: 2,
        month: 5,
        equipmentPercent: 40,
        bestiaryPercent: 60,
        rankPoints: -12,
        fights: 30,
        rank: 42,
        record: 0,
        mastery: [{ entry: 4, points: 50 }],
        blocked: false,
        badge: true,
      },
    },
    [85, 0, 0, 1, 2, 3, 1, 44, 2, 5, 40, 60, 255, 244, 0, 30, 42, 0, 1, 4, 50, 0, 1],
  ],
  ['title 300', wearVisual.request, { sort: OwnedSort.titles, number: 300 }, [118, 2, 44, 1]],
  [
    'a frame that is not owned',
    wearVisual.replies[0]!,
    { sort: OwnedSort.profileFlares, status: LookStatus.notOwned },
    [118, 4, 2],
  ],
  ['a skin in blue', wearSkin.request, { skin: 5, red: 0, green: 115, blue: 255 }, [23, 5, 0, 0, 115, 255]],
  ['a skin that is worn', wearSkin.replies[0]!, { accepted: true }, [23, 1]],
  ['a badge', toggleBadge.replies[0]!, { badge: true }, [17, 1]],
  ['a name that offends', reportName, { player: 258 }, [95, 2, 1, 0, 0]],
]);
