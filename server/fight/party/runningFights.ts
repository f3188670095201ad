import type { Game } from '../../game.ts';
import { numberOf, type PartyFight, type PlayerFighter } from './partyFight.ts';

/** Somebody's part in a fight. */
export interface Part {
  fight: PartyFight;
  number: number;
  own: PlayerFighter;
}

const partIn = (fight: PartyFight, player: number): Part | undefined => {
  const number = numberOf(fight, player);
  const own = fight.fighters[number] as PlayerFighter | undefined;
  return own && !own.hasLeft ? { fight, number, own } : undefined;
};

const partsOf = ({ state }: Game, player: number): Part[] =>
  state.partyFights.flatMap((fight) => partIn(fight, player) ?? []);

/** The fight that somebody is in the middle of, a villager too. */
export const runningPartOf = (game: Game, player: number): Part | undefined =>
  partsOf(game, player).find(({ fight }) => !fight.over);

export const runningFightOf = (game: Game, player: number): PartyFight | undefined =>
  runningPartOf(game, player)?.fight;

/** As `fetchParty` tells it: 0 without a running fight, else its mode + 1. */
export const matchOf = (game: Game, player: number): number => {
  const part = runningPartOf(game, player);
  return part ? part.fight.mode + 1 : 0;
};

/** A fight that is over, while the player may not know how it ended. */
export const endedPartOf = (game: Game, player: number): Part | undefined =>
  partsOf(game, player).find(({ fight, own }) => fight.over && own.news);

export const keepFight = ({ state }: Game, fight: PartyFight): void => {
  state.partyFights.push(fight);
};

export const dropFight = ({ state }: Game, fight: PartyFight): void => {
  state.partyFights = state.partyFights.filter((other) => other !== fight);
};
