/*
 * Gives a player, now and then, a piece of furniture that belongs to the floor of a monster just
 * beaten. The object is theirs at once and their client hears that the list changed, while the
 * notice in words waits until the last turn has been seen.
 */
import { catalogues } from '../../content/catalogues.ts';
import { HouseObtainedVia } from '../../protocol/catalogues/records.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { onceSeen } from '../fight/turnLength.ts';
import type { Asker } from '../handlers.ts';
import { notify } from '../notices/notifications.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';

const SELDOM = 0.02;

const { houseObjects, monsters } = catalogues;

/** Some monsters leave more than loot: things for the house, which can't be bought. `lastTurn` is how long that played. */
export const findFurniture = (
  { game, account, character: { player } }: Asker,
  beaten: readonly number[],
  lastTurn: Milliseconds,
): void => {
  const floors: number[] = beaten.map((monster) => monsters[monster]!.floor);
  const left = houseObjects.flatMap(({ obtainedVia, requiredFloor }, object) =>
    obtainedVia === HouseObtainedVia.drop && floors.includes(requiredFloor) && !account.houseObj.includes(object)
      ? [object]
      : [],
  );
  // Nothing is drawn when the player already owns all that these floors can leave. Otherwise about
  // one call in fifty brings something.
  if (left.length === 0 || !game.chance.settle('furnitureFound', () => game.chance.next() < SELDOM)) return;
  const object = game.chance.pick(left);
  account.houseObj = [...account.houseObj, object];
  game.tellChanged(account, keyRequest('houseObj'));
  onceSeen(game, lastTurn, () => {
    // This may run later, when the account could be gone, so it is looked up again.
    const finder = game.accountOf(player);
    if (!finder) return;
    notify(game, finder, {
      title: 'A find for your House',
      text: `The monster left something behind: ${houseObjects[object]!.name}! You can place it in your House.`,
      sprite: `buildings/house/objects/${object}.png`,
    });
  });
};
