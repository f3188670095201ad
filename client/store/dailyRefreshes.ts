/*
 * Keeps the login rewards and the news up to date, each as a `Refresh` with the request it sends
 * and a `run` that stores the answer. `run` gives false when an answer is missing or unusable and
 * true otherwise, also when nothing is new.
 */
import { fromBytes } from '../../protocol/blocks.ts';
import { fetchNews, fetchRewardState, fetchRewardTable, newsEntry } from '../../protocol/messages/rewards.ts';
import { unpack } from '../catalogue/unpack.ts';
import { serverRequest } from '../net/request.ts';
import { dataStore } from './dataStore.ts';
import type { Refresh } from './refreshing.ts';

/** The table of rewards is fetched only when it is another one or a new day shows more of it. */
export const loginRewardsRefresh: Refresh = {
  minutes: 5,
  request: () => fetchRewardState.request.encode({}),
  run: async (options) => {
    const state = await serverRequest(fetchRewardState, {}, options);
    if (!state) return false;
    const { tableId, day, canOpen } = state;
    const held = dataStore.read('loginRewards');
    // Three outcomes: undefined when the table held still fits, null when fetching it failed,
    // otherwise the new table.
    const table =
      tableId === held.tableId && day === held.day ? undefined : await serverRequest(fetchRewardTable, {}, options);
    // Leaves before anything is stored. With the new `tableId` and `day` already in place, the
    // next run would take the old table for the current one.
    if (table === null) return false;
    await dataStore.update('loginRewards', (now) => ({
      ...now,
      ...(table && {
        kinds: table.days.map(({ kind }) => kind),
        rewards: table.days.map(({ amount = 0, resource = 0 }) => ({ amount, resource })),
      }),
      tableId,
      day,
      canOpen,
    }));
    return true;
  },
};

export const newsRefresh: Refresh = {
  minutes: 5,
  request: () => fetchNews.request.encode({ id: dataStore.read('newsData').id }),
  run: async (options) => {
    const answer = await serverRequest(fetchNews, { id: dataStore.read('newsData').id }, options);
    if (!answer) return false;
    const { id, packed } = answer;
    // The news is held already, so it isn't unpacked again and `read` keeps its value.
    if (id === dataStore.read('newsData').id) return true;
    try {
      const news = fromBytes(newsEntry, await unpack(packed));
      await dataStore.set('newsData', {
        id,
        read: false,
        title: news.title,
        body: news.body,
        picture: news.picture,
        size: { width: news.pictureWidth / 10_000, height: news.pictureHeight / 10_000, text: news.textSize / 10_000 },
        sharp: news.sharp,
        action: { areaPlusOne: news.areaPlusOne, shopItem: news.shopItem },
      });
      return true;
    } catch {
      // The old id stays stored, so the next run asks with it again.
      return false;
    }
  },
};
