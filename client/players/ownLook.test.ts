/*
 * Tests which looks are offered and in what order, what is sent when one is worn, and what happens
 * when it is refused or no answer comes. The setup gives the character level 20 and mastery points
 * on the warrior's path, with small catalogues in which a record's place is its number. The
 * expected lists below are made of those places.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { MasteryEntry, PathCode } from '../../protocol/catalogues/enumerations.ts';
import type { SkinRecord, TitleRecord } from '../../protocol/catalogues/records.ts';
import { LookStatus, wearSkin, wearVisual } from '../../protocol/messages/players.ts';
import { fetchOwned, OwnedSort } from '../../protocol/messages/refresh.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { sidePanel } from '../app/sidePanel.ts';
import { undelivered } from '../app/speakers.ts';
import { replaceCatalogue, skinAt, titleAt } from '../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { closeLookPicker, lookChoices, openLookPicker, skinFilter, wearLook, wearOwnSkin } from './ownLook.ts';

const skin = (path: PathCode, free: boolean): SkinRecord => ({ ...skinAt(0), path, free });
const title = (minLevel: number, hiddenUntilOwned = false): TitleRecord => ({
  ...titleAt(0),
  minLevel,
  hiddenUntilOwned,
});

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  const { rogue, warrior, mage } = PathCode;
  // Skins 0 and 1 are free for rogues and 2 for warriors; 3, 4 and 5 are not free and belong to a
  // warrior, a mage and a rogue. The character owns those last three.
  replaceCatalogue('skins', [
    skin(rogue, true),
    skin(rogue, true),
    skin(warrior, true),
    skin(warrior, false),
    skin(mage, false),
    skin(rogue, false),
  ]);
  replaceCatalogue('titles', [title(1), title(5), title(20), title(1, true), title(10), title(50)]);
  await dataStore.updateMany((read) => ({
    basicData: { ...read('basicData'), name: 'Ana', level: 20, skin: 2 },
    masteryData: read('masteryData').with(MasteryEntry.warrior, 9),
    skins: [3, 4, 5],
    titles: [0, 1],
  }));
  // The filter keeps its value until somebody changes it, so each test starts from "all".
  skinFilter.put({ path: 0 });
  await vi.runAllTimersAsync();
});

it('offers what can be worn first', () => {
  // 3 and 2 fit the warrior, the one that isn't free first. 4 and 5 are owned but belong to other
  // paths. 0 and 1 are free skins of a path the character lacks, so they don't appear.
  expect(lookChoices[OwnedSort.skins]()).toEqual([3, 2, 4, 5]);
  skinFilter.put({ path: PathCode.mage });
  expect(lookChoices[OwnedSort.skins]()).toEqual([4]);
  // Owned titles 1 and 0 lead with levels 5 and 1, then 2 and 4 with 20 and 10. Title 3 is hidden
  // until owned, and 5 needs level 50.
  expect(lookChoices[OwnedSort.titles]()).toEqual([1, 0, 2, 4]);
});

it('wears what the server lets the player wear', async () => {
  server.answer(wearVisual, ({ sort }) => ({ sort, status: LookStatus.worn }));
  server.answer(wearSkin, { accepted: true });
  await wearLook({ sort: OwnedSort.titles, number: 1 });
  await wearOwnSkin({ skin: 3, colour: 0xff0073ff });
  // The same wish again is stopped by the check, which is why only one request is expected below.
  await wearOwnSkin({ skin: 3, colour: 0xff0073ff });
  expect(dataStore.read('basicData')).toMatchObject({ title: 1, skin: 3, colour: 0xff0073ff });
  // 0x00, 0x73 and 0xff become 0, 115 and 255; the highest byte isn't sent.
  expect(server.received(wearSkin.request)).toEqual([{ skin: 3, red: 0, green: 115, blue: 255 }]);
});

it('says why something cannot be worn, without asking', async () => {
  // Skin 4 is owned, but it is a mage's, so the refusal comes from the path and not from
  // ownership.
  wearOwnSkin({ skin: 4, colour: 0 });
  await vi.advanceTimersByTimeAsync(100);
  expect(npcMessages.shown?.text).toBe("You don't have the Path required to use this.");
  expect(server.received(wearSkin.request)).toEqual([]);
});

it('stores nothing without an answer, and looks again at what the server knows better', async () => {
  server.answer(wearSkin, () => {
    server.drop();
    return null;
  });
  await wearOwnSkin({ skin: 3, colour: 0xff0073ff });
  expect(dataStore.read('basicData').skin).toBe(2);

  server.answer(wearVisual, ({ sort }) => ({ sort, status: LookStatus.notOwned }));
  // Requests for owned things may have gone out already, so only those after this count are looked
  // at.
  const before = server.received(fetchOwned.request).length;
  await wearLook({ sort: OwnedSort.titles, number: 1 });
  expect(server.received(fetchOwned.request).slice(before)).toContainEqual({ sort: OwnedSort.titles });
  await vi.waitUntil(() => npcMessages.shown?.text === undelivered().text);
});

it('opens for whoever has a path, and leaves nothing new behind', async () => {
  // The lists stand by `OwnedSort`. The one with 7 belongs to the heroes and has to survive the
  // closing.
  await dataStore.set('newUnlockables', [[3], [7], [], [], [2], []]);
  openLookPicker();
  expect(sidePanel.open?.name).toBe('lookPicker');
  closeLookPicker();
  expect(dataStore.read('newUnlockables')).toEqual([[], [7], [], [], [], []]);
  // Without a point in any mastery there is no path, hence no skin to wear, and the picker stays
  // shut.
  await dataStore.set('masteryData', Array(19).fill(0));
  openLookPicker();
  expect(sidePanel.open).toBeUndefined();
});
