import { type Block, toBytes } from '../../protocol/blocks.ts';
import { fetchKey, type KeyedValue, keyedValues } from '../../protocol/messages/refresh.ts';
import { newCreatures } from '../dungeon/newCreatures.ts';
import { rechargePortals } from '../dungeon/portals.ts';
import { eventDataOf } from '../events/seasonalEvent.ts';
import { type Asker, answer } from '../handlers.ts';
import { receiveCallers } from '../house/callers.ts';
import { countDungeons } from '../maker/lists.ts';
import { playerOf } from '../players/players.ts';
import { availabilityOf, presentByPlace } from '../players/presence.ts';

type KeyName = keyof typeof keyedValues;

/** Each value that has no message of its own. */
const values: { [K in KeyName]: (asker: Asker) => KeyedValue<K> } = {
  basicData: ({ character }) => character.basicData,
  // Statistics know an account by its main character.
  purchaseData: ({ account }) => ({ ...account.purchaseData, analyticsId: account.characters[0]?.player ?? 0 }),
  resourceData: ({ character }) => character.resourceData,
  equipData: ({ character }) => character.equipData,
  bestiaryData: ({ character }) => character.bestiaryData,
  gdData: ({ game, character }) => ({
    charges: rechargePortals(character, game.clock.now()).grandDungeon,
    ...character.grandDungeonBests,
    ...newCreatures(game.clock.now()),
  }),
  challengeData: ({ character }) => character.challengeData,
  pmdCount: countDungeons,
  // Players see the sum of the last two places.
  connPlayers: ({ game }) => [...presentByPlace(game).map(({ length }) => Math.min(255, length)), 0],
  dkHelp: ({ character }) => character.dkHelp,
  minigameFree: ({ character }) => character.minigameFree,
  eventData: ({ game, account }) => eventDataOf(account, game.clock.now()),
  eventDailyPlayed: ({ account }) => account.eventDailyPlayed,
  dungEquipPresets: ({ character }) => character.dungEquipPresets,
  multiEquipPresets: ({ character }) => character.multiEquipPresets,
  hardcoreSkills: ({ character }) => character.hardcoreSkills,
  mapPins: ({ character }) => character.mapPins,
  tutorialData: ({ character }) => character.tutorialData,
  followedList: ({ character }) => character.followedList,
  followedAv: ({ game, character }) =>
    character.followedList.map((player) => availabilityOf(game, playerOf(game, player))),
  houseObj: ({ account }) => account.houseObj,
  houseLayout: ({ account }) => account.houseLayout,
  playerHouseVisits: ({ game, account }) => {
    receiveCallers(game, account);
    // Whoever has left for good has no name any more.
    return account.playerHouseVisits.filter(({ visitor }) => playerOf(game, visitor));
  },
  transactionData: ({ account }) => account.transactionData,
};

const names = new Map(Object.entries(keyedValues).map(([name, { key }]) => [key, name as KeyName]));

/** A value as it travels; empty for a number that stands for none. */
const encode = (asker: Asker, key: number): Uint8Array => {
  const name = names.get(key);
  return name ? toBytes(keyedValues[name].block as Block<unknown>, values[name](asker)) : new Uint8Array();
};

/** The request that brings the value of a data key, to tell players that it changed. */
export const keyRequest = (name: KeyName): Uint8Array => fetchKey.request.encode({ key: keyedValues[name].key });

export const keyed = [answer(fetchKey, (asker, { key }) => ({ key, value: encode(asker, key) }))];
