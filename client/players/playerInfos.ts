import { fetchPlayers } from '../../protocol/messages/players.ts';
import { serverRequest } from '../net/request.ts';
import { OneByOne } from '../platform/oneByOne.ts';
import { dataStore } from '../store/dataStore.ts';
import { isDisplayRowFresh, setDisplayRows } from '../store/playerRows.ts';

const BATCH = 25;

const readAt = (player: number): number => dataStore.rowOf('displayData', player)?.readAt ?? 0;

/** Those of whom we know nothing new, the least known first. */
const outdated = (players: readonly number[]): number[] =>
  [...new Set(players)]
    .filter((player) => player > 0 && !isDisplayRowFresh(player))
    .sort((one, other) => readAt(one) - readAt(other));

/** Whoever waits for their turn may find that the one before has asked for the same players. */
const oneByOne = new OneByOne();

/** Brings names and looks of players up to date, before or while a view shows them. False when some didn't come. */
export const fetchPlayerInfos = (
  players: readonly number[],
  { show = true, awaited = show }: { show?: boolean; awaited?: boolean } = {},
): Promise<boolean> =>
  oneByOne.run(async () => {
    const ids = outdated(players);
    const rows = [];
    let complete = true;
    for (let batch = 0; batch * BATCH < ids.length; batch++) {
      const asked = ids.slice(batch * BATCH, (batch + 1) * BATCH);
      const answer = await serverRequest(fetchPlayers, { batch, players: asked }, { show, awaited });
      complete &&= answer !== null;
      for (const [place, row] of (answer?.rows ?? []).slice(0, asked.length).entries()) {
        rows.push([asked[place]!, row] as const);
      }
    }
    if (rows.length > 0) await setDisplayRows(rows);
    return complete;
  });
