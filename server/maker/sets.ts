import { catalogues } from '../../content/catalogues.ts';
import { CollectStatus, collectDungeon, publishSet, saveMakerSet } from '../../protocol/messages/maker.ts';
import { fetchMakerSets, fetchPublished } from '../../protocol/messages/refresh.ts';
import { gainCoins } from '../../rules/gains.ts';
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

/** Where players build dungeons. */
export const maker = [
  answer(fetchMakerSets, ({ character }) => ({
    sets: character.pmdMaker.sets.slice(1).map((set, place) => ({ set: place + 1, ...set })),
  })),

  answer(fetchPublished, (asker) => {
    const { at, ...dungeon } = published(asker);
    return { ...dungeon, at: at / 1000 };
  }),

  answer(saveMakerSet, (asker, set) => ({ status: keep(asker, saveSet(valuesOf(asker), set, catalogues.monsters)) })),

  answer(publishSet, (asker, { place }) => {
    const wish = { set: place + 1, now: asker.game.clock.now() };
    return { status: keep(asker, publish(valuesOf(asker), wish, catalogues.monsters)) };
  }),

  answer(collectDungeon, (asker) => {
    const dungeon = published(asker);
    const status = collectStatus(dungeon, asker.game.clock.now());
    if (status !== CollectStatus.collected) return { status };
    keep(asker, { ...gainCoins(asker.character, dungeon.loot), ...closeDungeon(asker.character) });
    return { status, coins: dungeon.loot };
  }),
];
