import { fetchPublished } from '../../protocol/messages/refresh.ts';
import { isListedAt } from '../../rules/maker/sets.ts';
import type { FloorIndex } from '../../rules/numbers.ts';
import { payChallenge } from '../../rules/runs.ts';
import type { PublishedDungeon } from '../../rules/values.ts';
import type { Challenge } from '../fight/soloRun.ts';
import type { Game } from '../game.ts';
import type { Asker } from '../handlers.ts';
import type { Character } from '../state/character.ts';
import { dungeonOf } from './dungeons.ts';
import { entryFee } from './standing.ts';

/** Somebody whom the player follows, or another character of the account. */
export const isFellowOf = ({ account, character }: Asker, player: number): boolean =>
  character.followedList.includes(player) || account.characters.some((own) => own?.player === player);

type Gains = Pick<PublishedDungeon, 'loot' | 'challengers' | 'completions'>;

/** What an attempt means for the maker. It means nothing once the dungeon has been collected. */
const count = (game: Game, { maker, at }: Challenge, gainsOf: (character: Character) => Partial<Gains>): void => {
  const published = game.lookAt(maker)?.pmdMaker.published;
  if (!published?.set || published.at !== at) return;
  const character = game.characterOf(maker)!;
  const { loot = 0, challengers = 0, completions = 0 } = gainsOf(character);
  character.pmdMaker = {
    ...character.pmdMaker,
    published: {
      ...published,
      loot: published.loot + loot,
      challengers: published.challengers + challengers,
      completions: published.completions + completions,
    },
  };
  game.tellChanged(game.accountOf(maker)!, fetchPublished.request.encode({}));
};

/** An attempt counts from its first turn on. */
export const beginAttempt = (asker: Asker, floor: FloorIndex, challenge: Challenge): void => {
  const { game, character } = asker;
  const { maker, at } = challenge;
  if (!isFellowOf(asker, maker)) Object.assign(character, payChallenge(character, floor));
  const listed = character.challenged.filter((one) => isListedAt(one.at, game.clock.now()));
  character.challenged = [...listed, { maker, at }];
  count(game, challenge, () => ({ challengers: 1 }));
};

export const endAttempt = (game: Game, challenge: Challenge, isWon: boolean): void => {
  const now = game.clock.now();
  count(game, challenge, (maker) => (isWon ? { completions: 1 } : { loot: entryFee(dungeonOf(maker, now)!, now) }));
};
