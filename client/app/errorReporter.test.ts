/*
 * Hands errors to the reporter and compares what reaches the mocked sender with what reaches the
 * console. Both mocks serve all tests, so their calls are cleared before each one.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { reportError } from './errorReporter.ts';

const sent = vi.hoisted(() => vi.fn());
vi.mock('../net/errorReport.ts', () => ({ sendErrorReport: sent }));
const logged = vi.spyOn(console, 'debug').mockImplementation(() => {});

beforeEach(() => {
  sent.mockClear();
  logged.mockClear();
});

// All words of an entry must occur: "Platform player" without "already exists" is still reported.
it.each([
  ['Error: Connection aborted by peer', 0],
  ['Platform player 7 already exists', 0],
  ['Platform player 7 is missing', 1],
  ['x is not a function', 1],
])('%s', (text, reports) => {
  reportError(new Error(text));
  expect(sent).toHaveBeenCalledTimes(reports);
});

it('keeps logins out of the log and the report', () => {
  const error = new Error("Can't open 'wss://emberholt.example/game?api=2.5.4&sID=player&sSec=hidden&key=secret'");
  reportError(error);
  const told = JSON.stringify([sent.mock.calls, logged.mock.calls]);
  // The names stay and only the values go. The closing quote ends the last one.
  expect(told).toContain('api=2.5.4&sID=&sSec=&key=');
  expect(told).not.toMatch(/hidden|secret|=player/);
});

it('logs everything in pieces and sends the beginning', () => {
  const error = new Error('Long');
  error.stack = 'x'.repeat(1_200);
  reportError(error);
  // 47 characters of heading and 1,200 of stack make pieces of 500, 500 and 247.
  const pieces = logged.mock.calls.map(([piece]) => piece.length);
  expect(pieces.slice(0, 2)).toEqual([500, 500]);
  expect(logged.mock.calls.flat().join('')).toContain(error.stack);
  expect(sent.mock.calls[0]![0]).toHaveLength(800);
});

it('survives whatever was thrown', () => {
  // None of these has a stack, so the reporter takes one of its own.
  for (const thrown of [undefined, null, 'text', { odd: true }]) reportError(thrown);
  expect(sent).toHaveBeenCalledTimes(4);
});
