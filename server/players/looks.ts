/*
 * Handles what players wear and which names they report. For flares, titles and skins the rules
 * get a merged copy of account and character and return either the changed values or a number as
 * the reason against it; keep then writes the changes back to whichever of the two holds them. The
 * badge and the reports bypass the rules and change the character directly.
 */
import { catalogues } from '../../content/catalogues.ts';
import {
  LookStatus,
  reportName,
  toggleBadge,
  type WornSort,
  wearSkin,
  wearVisual,
} from '../../protocol/messages/players.ts';
import { fetchOwned, OwnedSort } from '../../protocol/messages/refresh.ts';
import { wearSkin as dress, wear } from '../../rules/players/looks.ts';
import { dayOf } from '../calendar.ts';
import { answer, receive } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';
import { collectionKeys } from '../state/account.ts';
import { playerOf } from './players.ts';

const tables = {
  [OwnedSort.titles]: catalogues.titles,
  [OwnedSort.hpFlares]: catalogues.hpFlares,
  [OwnedSort.profileFlares]: catalogues.profileFlares,
  [OwnedSort.rankingFlares]: catalogues.rankingFlares,
} satisfies Record<WornSort, readonly { minLevel: number }[]>;

/** More than one player will ever find offensive. */
const MOST_REPORTS = 500;

/** How players show themselves to others. */
export const looks = [
  answer(fetchOwned, ({ account }, { sort }) => ({ sort, numbers: account[collectionKeys[sort]] ?? [] })),

  answer(wearVisual, (asker, { sort, number }) => {
    // The sort comes from the client, so despite the complete table type the lookup may find
    // nothing.
    const table: readonly { minLevel: number }[] | undefined = tables[sort];
    if (!table) return { sort, status: LookStatus.levelTooLow };
    return { sort, status: keep(asker, wear(valuesOf(asker), { sort, number }, table[number])) };
  }),

  answer(wearSkin, (asker, { skin, red, green, blue }) => {
    // Added, not joined with |, which would give a negative number: 1, 2, 3 become 0xff010203.
    const colour = (0xff000000 + (red << 16) + (green << 8) + blue) >>> 0;
    return { accepted: keep(asker, dress(valuesOf(asker), { skin, colour }, catalogues.skins[skin])) === 0 };
  }),

  answer(toggleBadge, ({ character }) => {
    const badge = !character.basicData.communityBadge;
    // A new object takes the place of the old basicData, which stays as it was.
    character.basicData = { ...character.basicData, communityBadge: badge };
    return { badge };
  }),

  /** Whoever runs the game reads them in the accounts. */
  receive(reportName, ({ game, character }, { player }) => {
    const reported = playerOf(game, player);
    const { reportedNames } = character;
    if (!reported || player === character.player || reportedNames.length >= MOST_REPORTS) return;
    const { name } = reported.basicData;
    // Somebody who has changed their name since can be reported again under the new one.
    if (reportedNames.some((report) => report.player === player && report.name === name)) return;
    character.reportedNames = [...reportedNames, { player, name, day: dayOf(game.clock.now()) }];
  }),
];
