import { fetchPublished } from '../../protocol/messages/refresh.ts';
import { isListedAt } from '../../rules/maker/sets.ts';
import type { FloorIndex } from '../../rules/numbers.ts';
import { payChallenge } from '../../rules/runs.ts';
import type { Challenge } from '../fight/soloRun.ts';
import type { Game } from '../game.ts';
import type { Asker } from '../handlers.ts';
import { dungeonOf } from './dungeons.ts';
import { defeatFee, entryFee } from './standing.ts';

/** Somebody whom the player follows, or another character of the account. */
export const isFellowOf = ({ account, character }: Asker, player: number): boolean =>
  character.followedList.includes(player) || account.characters.some((own) => own?.player === player);

/** What each thing that happens there brings the maker. */
const fees = { challengers: entryFee, defeats: defeatFee, completions: () => 0 };

/** Tells the maker what an attempt has come to. It means nothing once the dungeon has been collected. */
const count = (game: Game, { maker, at }: Challenge, happened: keyof typeof fees): void => {
  const published = game.lookAt(maker)?.pmdMaker.published;
  if (!published?.set || published.at !== at) return;
  const character = game.characterOf(maker)!;
  const now = game.clock.now();
  character.pmdMaker = {
    ...character.pmdMaker,
    published: {
      ...published,
      [happened]: (published[happened] ?? 0) + 1,
      loot: published.loot + fees[happened](dungeonOf(character, now)!, now),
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
  count(game, challenge, 'challengers');
};

export const endAttempt = (game: Game, challenge: Challenge, isWon: boolean): void =>
  count(game, challenge, isWon ? 'completions' : 'defeats');
