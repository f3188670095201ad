import { expect, it } from 'vitest';
import type { Frame } from '../exchange.ts';
import { LookStatus, reportName, toggleBadge, wearSkin, wearVisual } from './players.ts';
import { OwnedSort } from './refresh.ts';

it.each<[string, Frame, unknown, number[]]>([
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
])('%s travels as told', (_name, frame, values, bytes) => {
  expect([...frame.encode(values)]).toEqual(bytes);
  expect(frame.decode(Uint8Array.from(bytes))).toEqual(values);
});
