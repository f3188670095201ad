/*
 * Checks how reply frames find the requests they answer. The table tries the id comparison alone,
 * and the later tests put questions into a WaitingRequests, feed it frames made by hand and await
 * the promises. A frame starts with its kind, followed by the id where there is one, high byte
 * first, and then the fields.
 */
import { expect, it } from 'vitest';
import { u8, u16 } from '../../protocol/blocks.ts';
import { question } from '../../protocol/exchange.ts';
import { enterFloor } from '../../protocol/messages/soloFight.ts';
import { matchReplyId, WaitingRequests } from './waitingRequests.ts';

// For u16 the id is cut to what two bytes hold: 65,836 % 65,536 is 300, which is 1 * 256 + 44. For
// u8 it is not cut, so 263 does not match a 7.
it.each([
  ['any frame when there is no id', undefined, 'u16', [9], true],
  ['one byte', 7, 'u8', [9, 7], true],
  ['one byte that is missing', 7, 'u8', [9], false],
  ['one byte can not hold the id', 263, 'u8', [9, 7], false],
  ['two bytes, high first', 300, 'u16', [9, 1, 44], true],
  ['two bytes, low first', 300, 'u16', [9, 44, 1], false],
  ['two bytes of which one is missing', 300, 'u16', [9, 1], false],
  ['two bytes hold the lower part of the id', 65_836, 'u16', [9, 1, 44], true],
  ['four bytes', 1, 'u32', [9, 0, 0, 0, 1, 5, 5], true],
  ['four bytes with the highest bit', 0xffff0001, 'u32', [9, 255, 255, 0, 1], true],
  ['four bytes of which one is missing', 1, 'u32', [9, 0, 0, 0], false],
] as const)('matches replies by id: %s', (_name, id, width, frame, matches) => {
  expect(matchReplyId(id, width, Uint8Array.from(frame))).toBe(matches);
});

const state = question(9, {}, { state: u8 });
const named = question(9, { id: u16 }, { id: u16, state: u8 }, { width: 'u16', of: ({ id }) => id });

it('gives a frame to the oldest request that accepts it, and to no other', async () => {
  const requests = new WaitingRequests();
  // Id 2 is added first, so the frames for id 1 have to pass over it.
  const [second, first, another] = [
    requests.add(named, { id: 2 }),
    requests.add(named, { id: 1 }),
    requests.add(named, { id: 1 }),
  ];
  expect(requests.answer(Uint8Array.of(9, 0, 1, 5))).toBe(true);
  expect(requests.answer(Uint8Array.of(9, 0, 1, 6))).toBe(true);
  // Both requests with id 1 are gone by now, and the one left has id 2.
  expect(requests.answer(Uint8Array.of(9, 0, 1, 7))).toBe(false);
  expect(requests.answer(Uint8Array.of(8, 0, 2, 7))).toBe(false);
  // Settles the request with id 2 as null. Without this, the Promise.all below would wait forever.
  requests.endAll();
  expect(await Promise.all([first, another, second])).toEqual([
    { kind: 9, id: 1, state: 5 },
    { kind: 9, id: 1, state: 6 },
    null,
  ]);
});

it('tells the kinds of answers apart and takes a short one for none', async () => {
  const requests = new WaitingRequests();
  const refused = requests.add(enterFloor, { dungeon: 1, floor: 0, set: 0 });
  requests.answer(Uint8Array.of(32, 9));
  expect(await refused).toEqual({ kind: 32, reason: 9 });
  const short = requests.add(state, {});
  expect(requests.answer(Uint8Array.of(9))).toBe(true);
  expect(await short).toBeNull();
});
