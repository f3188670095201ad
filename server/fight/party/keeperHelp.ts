import type { RequestOf } from '../../../protocol/exchange.ts';
import { type askKeeperHelp, HelpStatus } from '../../../protocol/messages/partyFight.ts';
import { FightMode } from '../../../rules/enumerations.ts';
import { holdsResources, payResources } from '../../../rules/gains.ts';
import type { FloorIndex, Milliseconds } from '../../../rules/numbers.ts';
import type { Game } from '../../game.ts';
import type { Asker } from '../../handlers.ts';
import { playerOf } from '../../players/players.ts';
import type { Character } from '../../state/character.ts';
import { SUMMONER_STONE } from '../balanceTable.ts';
import { isKeeper } from '../rooms.ts';
import type { SoloRun } from '../soloRun.ts';
import { enterAs, helperSources } from './entrants.ts';
import { lineUp, standing } from './partyFight.ts';
import { runningFightOf } from './runningFights.ts';
import { beginFight, newFight } from './startPartyFight.ts';

/** How long somebody is looked for. */
const SEARCH_TIME = 30_000;
/** No stone is lost: a villager comes when nobody else does. */
const VILLAGERS_COME_AFTER = 15_000;

interface Search {
  until: Milliseconds;
  stop: () => void;
}

const searches = new WeakMap<Game, Map<number, Search>>();
const searchesIn = (game: Game): Map<number, Search> => {
  const known = searches.get(game) ?? new Map<number, Search>();
  searches.set(game, known);
  return known;
};

/** A turn, or leaving the dungeon, ends the search. */
export const stopSearch = (game: Game, player: number): void => {
  searchesIn(game).get(player)?.stop();
  searchesIn(game).delete(player);
};

/** The run of somebody who stands before a Dungeon Keeper. */
const runBeforeKeeper = ({ soloRun }: Character): SoloRun | undefined => {
  const run = soloRun?.run;
  return run && !run.over && run.roomTurns === 0 && isKeeper(run.monster.monster) ? run : undefined;
};

/** Helpers come from two floors further up. */
const HELPERS_ABOVE = 20;

const findVillager = (game: Game, floor: FloorIndex): number => {
  const gate = floor * 10 + HELPERS_ABOVE;
  const able = game.villagers.filter(
    ({ player, basicData: { level } }) => level >= gate && !runningFightOf(game, player),
  );
  const [near = []] = [able.filter(({ basicData: { level } }) => level < gate + 15), able].filter(
    ({ length }) => length > 0,
  );
  return game.chance.pick(near).player;
};

/** Both meet the Keeper, and the run of the one who called ends here. */
const meetKeeper = (game: Game, caller: number, helper: number): void => {
  const character = game.characterOf(caller);
  const run = character && runBeforeKeeper(character);
  const friend = playerOf(game, helper);
  stopSearch(game, caller);
  if (!character || !run || !friend) return;
  character.soloRun = null;
  const { dungeon, floor } = run;
  const heroes = [enterAs(character, run.hero), enterAs(friend, helperSources(friend, floor))];
  beginFight(game, {
    ...newFight(game, FightMode.dungeon, { dungeon, floor }),
    help: { caller, helper },
    rooms: 1,
    fighters: [...lineUp(heroes), ...lineUp([standing(run.monster)])],
  });
};

const pay = (
  { character }: Asker,
  ad: RequestOf<typeof askKeeperHelp>['ad'],
): typeof HelpStatus.noStones | typeof HelpStatus.limitReached | undefined => {
  if (ad) {
    const { dkHelp } = character;
    if (dkHelp.adHelps === 0) return HelpStatus.limitReached;
    character.dkHelp = { ...dkHelp, adHelps: dkHelp.adHelps - 1 };
    return undefined;
  }
  const price = [{ resource: SUMMONER_STONE, count: 1 }];
  if (!holdsResources(character, price)) return HelpStatus.noStones;
  Object.assign(character, payResources(character, price));
  return undefined;
};

/** Looks for somebody who helps against the Keeper in the next room. Asked again meanwhile, it costs nothing. */
export const askForHelp = (
  asker: Asker,
  { ad }: RequestOf<typeof askKeeperHelp>,
): { status: number; seconds?: number } => {
  const { game, character } = asker;
  const { player } = character;
  const now = game.clock.now();
  if (!character.soloRun || character.soloRun.run.over) return { status: HelpStatus.notInDungeon };
  const running = searchesIn(game).get(player);
  if (running) return { status: HelpStatus.searching, seconds: Math.ceil((running.until - now) / 1000) };
  const run = runBeforeKeeper(character);
  if (!run) return { status: HelpStatus.nobody };
  const refusal = pay(asker, ad);
  if (refusal) return { status: refusal };
  const stop = game.clock.after(VILLAGERS_COME_AFTER, () => meetKeeper(game, player, findVillager(game, run.floor)));
  searchesIn(game).set(player, { until: now + SEARCH_TIME, stop });
  return { status: HelpStatus.searching, seconds: SEARCH_TIME / 1000 };
};
