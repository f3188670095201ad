/*
 * Checks what a change of page does to the navigation state, the overlays and the side panel, and
 * where a running solo fight redirects it. All of these live in shared modules, so the setup
 * returns to the login page first.
 */
import { beforeEach, expect, it } from 'vitest';
import { dataStore } from '../store/dataStore.ts';
import { navigateTo, navigationState } from './navigation.ts';
import { overlays, showOverlay } from './overlays.ts';
import { openSidePanel, sidePanel } from './sidePanel.ts';

beforeEach(async () => {
  await dataStore.clearAll();
  navigateTo('login');
  // Cleared last, since `navigateTo` itself adds the page it leaves.
  navigationState.routeHistory.length = 0;
});

const fight = (monsterHp: number) =>
  dataStore.update('dungFightData', (now) => ({
    ...now,
    hero: { ...now.hero, vitals: { ...now.hero.vitals, hp: 10 } },
    monster: { ...now.monster, vitals: { ...now.monster.vitals, hp: monsterHp } },
  }));

it('takes away what belongs to the page that is left', () => {
  showOverlay('a panel');
  showOverlay('another', { slot: 1 });
  openSidePanel('about', {});
  // Going to the page that is already open returns early, so both overlays stay.
  navigateTo('login');
  expect(overlays.slots).toEqual([expect.anything(), expect.anything()]);
  navigateTo('signUp');
  expect(overlays.slots).toEqual([undefined, undefined]);
  expect(sidePanel.open).toBeUndefined();
  expect(navigationState).toMatchObject({ route: 'signUp', routeHistory: ['login'] });
});

it('leads from the village back into a fight that is not over', async () => {
  await fight(5);
  navigateTo('mainMenu');
  // With 5 hit points left to the monster, the way to the village ends in the fight; with 0 it is
  // free.
  expect(navigationState.route).toBe('dung');
  await fight(0);
  navigateTo('mainMenu');
  expect(navigationState).toMatchObject({ route: 'mainMenu', routeHistory: ['login', 'dung'] });
});
