/*
 * Answers what players ask about the sets they save and the dungeon they publish. Saving and
 * publishing let a rule work out the change from the character's values, and keep stores it and
 * hands back the status. Showing and collecting a dungeon both go through published, so the coins
 * shown and the coins paid come from the same reckoning, villagers included.
 */
import { catalogues } from '../../content/catalogues.ts';
import {
  CollectStatus,
  collectDungeon,
  PublishStatus,
  publishSet,
  SaveSetStatus,
  saveMakerSet,
} from '../../protocol/messages/maker.ts';
import { fetchMakerSets, fetchPublished } from '../../protocol/messages/refresh.ts';
import { gainCoins } from '../../rules/gains.ts';
import { MAKER_LEVEL } from '../../rules/levels.ts';
import { closeDungeon, collectStatus, publish, saveSet } from '../../rules/maker/sets.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import type { PublishedDungeon } from '../../rules/values.ts';
import { type Asker, answer } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';
import { dungeonOf } from './dungeons.ts';
import { standingOf } from './standing.ts';

/** The player's published dungeon, with what villagers have made of it. */
const published = ({ game, character }: Asker): PublishedDungeon => {
  const now = game.clock.now();
  const dungeon = dungeonOf(character, now);
  return dungeon ? standingOf(dungeon, now) : newCharacterValues.pmdMaker().published;
};

const mayBuild = ({ character }: Asker): boolean => character.basicData.level >= MAKER_LEVEL;

/** Where players build dungeons. */
export const maker = [
  answer(fetchMakerSets, ({ character }) => ({
    sets: character.pmdMaker.sets.slice(1).map((set, place) => ({ set: place + 1, ...set })),
  })),

  answer(fetchPublished, (asker) => {
    // The server counts this time in milliseconds, the reply in seconds.
    const { at, ...dungeon } = published(asker);
    return { ...dungeon, at: at / 1000 };
  }),

  answer(saveMakerSet, (asker, set) => {
    if (!mayBuild(asker)) return { status: SaveSetStatus.refused };
    return { status: keep(asker, saveSet(valuesOf(asker), set, catalogues.monsters)) };
  }),

  answer(publishSet, (asker, { place }) => {
    if (!mayBuild(asker)) return { status: PublishStatus.refused };
    const { clock, chance } = asker.game;
    // A place counts from 0 and a set from 1, so place 0 publishes set 1. The luck later seeds the
    // random numbers for the villagers who come.
    const wish = { set: place + 1, now: clock.now(), luck: chance.whole(0, 2 ** 32 - 1) };
    return { status: keep(asker, publish(valuesOf(asker), wish, catalogues.monsters)) };
  }),

  answer(collectDungeon, (asker) => {
    const dungeon = published(asker);
    const status = collectStatus(dungeon, asker.game.clock.now());
    if (status !== CollectStatus.collected) return { status };
    // The loot was read while the dungeon was still open. Paying and closing are kept together, so
    // that no dungeon stays open after its coins were paid.
    keep(asker, { ...gainCoins(asker.character, dungeon.loot), ...closeDungeon(asker.character) });
    return { status, coins: dungeon.loot };
  }),
];
