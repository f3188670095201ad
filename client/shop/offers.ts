import { makeAutoObservable } from 'mobx';
import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import { mostFirst } from '../../rules/mostFirst.ts';
import { type Goods, isHeld } from '../../rules/shop/purchases.ts';
import { catalogues, heroAt, skinAt } from '../catalogue/tables.ts';
import { playerValues } from '../store/playerValues.ts';
import { shopState } from './shopState.ts';

/** Something on a shelf. */
export interface Offer extends Goods {
  /** It can't be bought: the player has it, or as much of it as there can be. */
  held: boolean;
  /** What is neither owned nor for sale only shows that it exists. */
  available: boolean;
}

const { skin, hero, skinChest, flareHP, flareProfile, flareRanking, notValid } = ShopItemTypes;
const flares: readonly ShopItemTypes[] = [flareHP, flareProfile, flareRanking];
const others: readonly ShopItemTypes[] = [skin, hero, skinChest, notValid, ...flares];

const by = (...values: ((offer: Offer) => number | boolean)[]) =>
  mostFirst<Offer>(({ record }) => record.order, ...values);

const isForSale = ({ record }: Goods): boolean => record.listed && record.price > 0;
const price = ({ record }: Goods): number => record.price;

/** What lies on each shelf, as the player's own things and filters stand. */
class Offers {
  constructor() {
    makeAutoObservable(this);
  }

  private get all(): Offer[] {
    return catalogues.shopItems.flatMap((record, item) => {
      const goods = { item, record };
      if (record.kind === notValid) return [];
      const held = isHeld(playerValues, goods);
      const available = isForSale(goods) || held;
      // Looks stay on the shelf so that players know what else there is.
      return isForSale(goods) || record.kind === skin || flares.includes(record.kind)
        ? [{ ...goods, held, available }]
        : [];
    });
  }

  private of(kinds: readonly ShopItemTypes[]): Offer[] {
    return this.all.filter(({ record }) => kinds.includes(record.kind));
  }

  get skins(): Offer[] {
    const { skinFilter } = shopState;
    return this.of([skin])
      .filter(({ record }) => skinFilter === 0 || skinAt(record.target).path === skinFilter)
      .toSorted(
        by(
          ({ available }) => available,
          ({ held }) => !held,
          ({ item }) => item,
        ),
      );
  }

  get chests(): Offer[] {
    return this.of([skinChest]).toSorted(by());
  }

  get flares(): Offer[] {
    return this.of(flares).toSorted(
      by(
        ({ available }) => available,
        ({ record }) => record.limitedEdition,
        price,
      ),
    );
  }

  get extras(): Offer[] {
    return this.all.filter(({ record }) => !others.includes(record.kind)).toSorted(by());
  }

  /** Those who have a row already: each table is updated by itself. */
  get heroes(): Offer[] {
    const { heroFilter } = shopState;
    return this.of([hero])
      .filter(({ record }) => record.target < catalogues.heroes.length)
      .filter(({ record }) => heroFilter === 0 || heroAt(record.target).group === heroFilter)
      .toSorted(by(price));
  }

  at(item: number): Offer | undefined {
    return this.all.find((offer) => offer.item === item);
  }
}

export const offers = new Offers();
