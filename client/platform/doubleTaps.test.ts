// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest';
import { ignoreSlips } from './doubleTaps.ts';

// Its listener stays for all the tests and remembers the last tap that counted.
ignoreSlips();

let used: string[];
beforeEach(() => {
  used = [];
  document.body.innerHTML = '<button id="skill"><b>Strike</b></button><button id="use">Activate</button>';
  for (const button of document.querySelectorAll('button')) button.onclick = () => used.push(button.id);
});

/**
 * Never set back between tests, since the listener still knows the earlier test's tap. A first tap
 * 1000 ms later is past the 300 ms and counts.
 */
let now = 0;
const tap = (where: string, { after = 100, x = 50, detail = 1 } = {}) => {
  now += after;
  const event = new MouseEvent('click', { bubbles: true, cancelable: true, clientX: x, clientY: 50, detail });
  // An event's own time is read-only and real, so a property of the object itself hides it.
  Object.defineProperty(event, 'timeStamp', { value: now });
  document.querySelector(where)!.dispatchEvent(event);
};

// Without changes the second tap comes 100 ms later on the same spot. At x 90 it is 40 pixels
// away, more than the 24 of a finger.
it.each([
  ['the second half of a double tap', {}, ['skill']],
  ['a tap that takes its time', { after: 350 }, ['skill', 'use']],
  ['a quick tap elsewhere', { x: 90 }, ['skill', 'use']],
  ['a key', { detail: 0 }, ['skill', 'use']],
])('%s on the button that has come up', (_, second, expected) => {
  tap('b', { after: 1_000 });
  tap('#use', second);
  expect(used).toEqual(expected);
});

// A tap on the letters belongs to the button around them. The taps on the other come 100 and 200
// ms after the last that counted: a slip isn't remembered, so it doesn't extend the time.
it('counts every quick tap on one button, and none of a third on another', () => {
  tap('#skill', { after: 1_000 });
  tap('b');
  tap('#use');
  tap('#use');
  expect(used).toEqual(['skill', 'skill']);
});
