import type { RequestOf } from '../../../protocol/exchange.ts';
import { type askKeeperHelp, HelpStatus } from '../../../protocol/messages/partyFight.ts';
import { FightMode, Resource } from '../../../rules/enumerations.ts';
import { gainResources, holdsResources, payResources } from '../../../rules/gains.ts';
import { newCharacterValues } from '../../../rules/newPlayer.ts';
import type { FloorIndex, Milliseconds } from '../../../rules/numbers.ts';
import { helpLevelGate } from '../../../rules/party.ts';
import type { Game } from '../../game.ts';
import type { Asker } from '../../handlers.ts';
import { queueUp } from '../../party/queues.ts';
import { answerFor, askWhetherReady } from '../../party/readyCheck.ts';
import { isFreeVillager } from '../../party/villageCompany.ts';
import { playerOf } from '../../players/players.ts';
import { keyRequest } from '../../refreshes/keyedValues.ts';
import type { Character } from '../../state/character.ts';
import { isKeeper } from '../rooms.ts';
import type { SoloRun } from '../soloRun.ts';
import { enterAs, helperSources } from './entrants.ts';
import { lineUp, standing } from './partyFight.ts';
import { newFight } from './playPartyTurn.ts';
import { isFighting, isTakenUp } from './runningFights.ts';
import { beginFight } from './startPartyFight.ts';

/** How long somebody is looked for. */
const SEARCH_TIME = 30_000;
/** Nobody is asked after that, since an answer takes time too. */
const ASKING_TIME = 10_000;
const LOOK_EVERY = 2_000;
/** No stone is lost: a villager comes when nobody else does. */
const VILLAGERS_COME_AFTER = 15_000;

interface Search {
  floor: FloorIndex;
  began: Milliseconds;
  /** In place of a stone. */
  paidWithAd: boolean;
  /** Live players who were asked. */
  asked: number[];
  stop: () => void;
}

const secondsLeft = ({ began }: Search, now: Milliseconds): number =>
  Math.max(0, Math.ceil((began + SEARCH_TIME - now) / 1000));

const searches = new WeakMap<Game, Map<number, Search>>();
const searchesIn = (game: Game): Map<number, Search> => {
  const known = searches.get(game) ?? new Map<number, Search>();
  searches.set(game, known);
  return known;
};

const endSearch = (game: Game, player: number): Search | undefined => {
  const search = searchesIn(game).get(player);
  searchesIn(game).delete(player);
  search?.stop();
  return search;
};

const aStone = [{ resource: Resource.summonerStone, count: 1 }];

/** The stone, or the call that an ad may pay for. A new day may have brought that one back already. */
const giveBack = (game: Game, player: number, { paidWithAd }: Search): void => {
  const character = game.characterOf(player);
  if (!character) return;
  if (paidWithAd) {
    const { dkHelp } = character;
    character.dkHelp = { ...dkHelp, adHelps: Math.min(dkHelp.adHelps + 1, newCharacterValues.dkHelp().adHelps) };
  } else {
    Object.assign(character, gainResources(character, aStone));
  }
  game.tellChanged(game.accountOf(player)!, keyRequest(paidWithAd ? 'dkHelp' : 'resourceData'));
};

/** A turn, or leaving the dungeon, ends the search. One that brought nobody in all its time costs nothing. */
export const stopSearch = (game: Game, player: number): void => {
  const search = endSearch(game, player);
  if (search && secondsLeft(search, game.clock.now()) === 0) giveBack(game, player, search);
};

/** No helper may take somebody out of a fight with others. The next call costs them nothing. */
const callOffSearch = (game: Game, player: number): void => {
  const search = endSearch(game, player);
  if (search) giveBack(game, player, search);
};

/** Somebody goes into a fight with others, and waits for no other one. */
export const endWaiting = (game: Game, player: number): void => {
  answerFor(game, player, 'withdrawn');
  const { queues, helpQueues } = game.standings.of(player);
  game.standings.change(player, { lastQueues: queues.map(({ place }) => place) });
  queueUp(game, player, { places: [], helpFloors: helpQueues });
  callOffSearch(game, player);
};

/** The run of somebody who stands before a Dungeon Keeper. */
const runBeforeKeeper = ({ soloRun }: Character): SoloRun | undefined => {
  const run = soloRun?.run;
  return run && !run.over && run.roomTurns === 0 && isKeeper(run.monster.monster) ? run : undefined;
};

/** Somebody who has offered help on that floor and has time for it. */
const findHelper = (game: Game, { floor, asked }: Search, caller: number): number | undefined =>
  game.standings.whoever('helpsAt', floor).find((player) => {
    const character = game.lookAt(player);
    const isFree = !isTakenUp(game, player) && !asked.includes(player) && player !== caller;
    return isFree && character !== undefined && game.plays(character);
  });

const NEAR = 15;

/** Undefined while all who could help are busy. */
const findVillager = (game: Game, floor: FloorIndex): number | undefined => {
  const gate = helpLevelGate(floor);
  const able = game.villagers.filter((one) => one.basicData.level >= gate && isFreeVillager(game, one));
  const near = able.filter(({ basicData: { level } }) => level < gate + NEAR);
  return able.length > 0 ? game.chance.pick(near.length > 0 ? near : able).player : undefined;
};

/** Both meet the Keeper, and the run of the one who called ends here, if it isn't over already. */
const meetKeeper = (game: Game, caller: number, helper: number): void => {
  const character = game.characterOf(caller);
  const run = character && runBeforeKeeper(character);
  const friend = playerOf(game, helper);
  endSearch(game, caller);
  if (!character || !run || !friend) return;
  character.soloRun = null;
  const { dungeon, floor } = run;
  const heroes = [enterAs(character, run.hero), enterAs(friend, helperSources(friend, floor))];
  beginFight(game, {
    ...newFight(FightMode.dungeon, { dungeon, floor }, game.chance),
    help: { caller, helper },
    rooms: 1,
    fighters: [...lineUp(heroes), ...lineUp([standing(run.monster, 2)])],
  });
  // Only now: a match for which the caller was asked may begin at once, with villagers who have time.
  for (const player of [caller, helper]) endWaiting(game, player);
};

/** Live players come first. */
const look = (game: Game, caller: number, search: Search): void => {
  const again = () => look(game, caller, search);
  const passed = game.clock.now() - search.began;
  const helper = passed < ASKING_TIME ? findHelper(game, search, caller) : undefined;
  const villager = passed >= VILLAGERS_COME_AFTER ? findVillager(game, search.floor) : undefined;
  if (helper !== undefined) {
    search.asked.push(helper);
    search.stop = askWhetherReady(game, { players: [helper], place: search.floor, keeperHelp: true }, (ready) => {
      if (searchesIn(game).get(caller) !== search) return;
      if (ready.length > 0) meetKeeper(game, caller, helper);
      else again();
    });
  } else if (villager !== undefined) {
    meetKeeper(game, caller, villager);
  } else {
    const untilVillagers = VILLAGERS_COME_AFTER - passed;
    search.stop = game.clock.after(untilVillagers > 0 ? Math.min(LOOK_EVERY, untilVillagers) : LOOK_EVERY, again);
  }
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
  if (!holdsResources(character, aStone)) return HelpStatus.noStones;
  Object.assign(character, payResources(character, aStone));
  return undefined;
};

/** Looks for somebody who helps against the Keeper in the next room. Asked again meanwhile, it costs nothing. */
export const askForHelp = (
  asker: Asker,
  { ad }: RequestOf<typeof askKeeperHelp>,
): { status: HelpStatus; seconds?: number } => {
  const { game, character } = asker;
  const { player } = character;
  const now = game.clock.now();
  if (!character.soloRun || character.soloRun.run.over) return { status: HelpStatus.notInDungeon };
  const running = searchesIn(game).get(player);
  if (running) return { status: HelpStatus.searching, seconds: secondsLeft(running, now) };
  const run = runBeforeKeeper(character);
  if (!run || isFighting(game, player)) return { status: HelpStatus.nobody };
  const refusal = pay(asker, ad);
  if (refusal) return { status: refusal };
  const search: Search = {
    floor: run.floor,
    began: now,
    paidWithAd: ad !== undefined,
    asked: [],
    stop: () => undefined,
  };
  searchesIn(game).set(player, search);
  look(game, player, search);
  return { status: HelpStatus.searching, seconds: secondsLeft(search, now) };
};
