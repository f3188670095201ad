/*
 * Sends back gestures through the real `followBackGesture`, with only the device replaced. The
 * mock catches the listener, which `goBack` then calls, and notes each time the next gesture may
 * leave. The listener is registered once for all tests, so they share its busy flag as well as the
 * route and the dialogs. Each test must therefore answer what it opens.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { pause } from '../platform/pause.ts';
import { secureStorageRead, secureStorageWrite } from '../platform/secureStorage.ts';
import { followBackGesture } from './backButton.ts';
import { dialogs, showConfirmDialog } from './confirmDialog.ts';
import { navigateTo, navigationState } from './navigation.ts';
import { npcMessages } from './npcMessages.ts';
import { waitOverlay } from './waitOverlay.ts';

/**
 * Hoisted, since `vi.mock` moves above the imports and its factory needs this object there.
 */
const device = vi.hoisted(() => ({ goBack: (): void => {}, mayLeave: [] as number[] }));
vi.mock('../platform/backGesture.ts', () => ({
  onBackGesture: (listener: () => void) => {
    device.goBack = listener;
  },
  letNextGestureLeave: (within: number) => device.mayLeave.push(within),
}));

/**
 * Takes three seconds of the fake clock, long enough for a second gesture to find it still
 * running.
 */
const leaveDungeon = vi.fn(() => pause(3_000));
let hasUnsavedFurniture = false;
// The village answers by the flag and the dungeon with its own action. Other routes give false and
// fall through to the page's own action.
followBackGesture((route) => (route === 'mainMenu' ? hasUnsavedFurniture : route === 'dung' && leaveDungeon()));

const wait = (time: number) => vi.advanceTimersByTimeAsync(time);
const goBack = () => {
  device.goBack();
  return wait(0);
};

beforeEach(async () => {
  vi.useFakeTimers();
  await wait(20_000);
  // Emptied after the wait, so that only gestures of the test itself count.
  device.mayLeave = [];
  waitOverlay.hide();
});

it('lets players out of the village at the second wave, when it comes soon and no room holds them', async () => {
  navigateTo('mainMenu');
  hasUnsavedFurniture = true;
  await goBack();
  expect(device.mayLeave).toEqual([]);
  hasUnsavedFurniture = false;
  await goBack();
  expect(npcMessages.shown?.text).toContain('Are you heading out?');
  expect(device.mayLeave).toEqual([1_500]);
});

it('asks before it goes back to the accounts, and forgets who wanted to sign in', async () => {
  await secureStorageWrite('gToken', 'a token');
  navigateTo('signUp');
  await goBack();
  // Comes while the first question is open. Had it asked again, another dialog would stand there
  // after the no.
  await goBack();
  dialogs.shown!.answer(false);
  await wait(0);
  expect([navigationState.route, dialogs.shown]).toEqual(['signUp', undefined]);
  await goBack();
  dialogs.shown!.answer(true);
  // As long as the page waits for a device that doesn't delete.
  await wait(1_500);
  expect([navigationState.route, await secureStorageRead('gToken')]).toEqual(['login', '']);
});

it('asks nothing while a new character is on its way, or its question open', async () => {
  navigateTo('signUp');
  // Asked outside a gesture, so the busy flag is free and only the check for an open dialog holds
  // the gesture back.
  const creating = showConfirmDialog({ message: 'Are you sure?', button: 'Confirm' });
  await wait(0);
  await goBack();
  dialogs.shown!.answer(true);
  expect(await creating).toBe(true);
  waitOverlay.show();
  await goBack();
  waitOverlay.hide();
  navigateTo('mainMenu');
  // Time for a question that had queued up to show itself.
  await wait(20_000);
  expect(dialogs.shown).toBeUndefined();
});

it('runs what a page brings once at a time, and nothing on other pages', async () => {
  navigateTo('dung');
  await goBack();
  await goBack();
  expect(leaveDungeon).toHaveBeenCalledTimes(1);
  await wait(3_000);
  // Neither the room nor `ownActions` has anything for this route.
  navigateTo('multi');
  await goBack();
  expect([leaveDungeon.mock.calls.length, device.mayLeave, dialogs.shown]).toEqual([1, [], undefined]);
});
