/*
 * Answers what players ask about houses: their own, and those they visit. Changes to one's own
 * house are worked out by the rules from the player's values, and `keep` turns the outcome into
 * the status of the reply. Visits and emojis go into the host's book and the asker's own account
 * instead.
 */
import { catalogues } from '../../content/catalogues.ts';
import { DeedStatus } from '../../protocol/exchange.ts';
import { leaveEmoji, saveHouse, unlockObject, visitHouse } from '../../protocol/messages/house.ts';
import { fetchHouse } from '../../protocol/messages/refresh.ts';
import { emojis } from '../../rules/house/emojis.ts';
import { furnish, unlock } from '../../rules/house/objects.ts';
import { type Asker, answer } from '../handlers.ts';
import { displayRowOf, playerOf, villagerOf } from '../players/players.ts';
import { keep, valuesOf } from '../playerValues.ts';
import { countGreeting } from './greetings.ts';
import { houseOfVillager } from './villagersHouses.ts';
import { recordVisit, rememberHost } from './visits.ts';

const { houseObjects: furniture, houseLayouts: layouts } = catalogues;

/**
 * The level is that of the character in the first slot, whichever one is playing, so that slot
 * must be filled.
 */
const objectsOf = ({ account }: Asker) => ({ furniture, mainLevel: account.characters[0]!.basicData.level });

export const house = [
  answer(fetchHouse, ({ account }) => account.playerHouseData),

  answer(saveHouse, (asker, wanted) => ({
    status: keep(asker, furnish(valuesOf(asker), { ...objectsOf(asker), layouts }, wanted)),
  })),

  answer(unlockObject, (asker, { object }) => ({
    object,
    status: keep(asker, unlock(valuesOf(asker), objectsOf(asker), object)),
  })),

  answer(visitHouse, (asker, { player }) => {
    const { game } = asker;
    const host = game.accountOf(player);
    if (host) {
      recordVisit(asker, host);
      // Slots may be empty. The index is taken before they drop out, so characters in slots 0 and
      // 2 keep those numbers.
      const characters = host.characters.flatMap((character, slot) =>
        character ? [{ slot, player: character.player, row: displayRowOf(character) }] : [],
      );
      return { ...host.playerHouseData, characters };
    }
    const villager = villagerOf(game, player);
    if (!villager) return { layout: 0, objects: [], characters: [] };
    rememberHost(asker, player);
    return { ...houseOfVillager(villager), characters: [{ slot: 0, player, row: displayRowOf(villager) }] };
  }),

  answer(leaveEmoji, (asker, { owner, emoji }) => {
    const host = asker.game.accountOf(owner);
    if (!emojis.includes(emoji) || !playerOf(asker.game, owner)) return { status: DeedStatus.refused };
    if (host) recordVisit(asker, host, emoji);
    // A villager has no account and so no book, but the greeting counts. An account counts under
    // its first character's number, so greeting two of its characters is one house.
    if (host !== asker.account) countGreeting(asker, host ? host.characters[0]!.player : owner);
    return { status: DeedStatus.done };
  }),
];
