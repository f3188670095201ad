import type { Game } from '../../game.ts';
import { table } from '../../state/table.ts';
import { livePlayersOf, numberOf, type PartyFight, type PlayerFighter, playersOf } from './partyFight.ts';

const playerIds = (fighters: PlayerFighter[]): number[] =>
  fighters.filter(({ hasLeft }) => !hasLeft).map(({ player }) => player);

/** Fights of several players, until each of them has seen the end. */
export const partyFights = table({
  name: 'partyFights',
  complete: (stored) => stored as PartyFight,
  steps: [
    /** Once all turns of a room counted for everybody. */
    (fight: PartyFight) => {
      for (const { idle } of playersOf(fight)) idle.chances = fight.roomTurns;
    },
  ],
  keys: {
    /** Somebody who is in the middle of it, a villager too. */
    fighter: (fight: PartyFight) => (fight.over ? [] : playerIds(playersOf(fight))),
    /** Somebody who hasn't seen how it ended. */
    curious: (fight: PartyFight) => (fight.over ? playerIds(livePlayersOf(fight).filter(({ news }) => news)) : []),
  },
});

/** Somebody's part in a fight. */
export interface Part {
  fight: PartyFight;
  number: number;
  own: PlayerFighter;
}

const partOf = ({ store }: Game, way: 'fighter' | 'curious', player: number): Part | undefined => {
  const fights = store.of(partyFights);
  const fight = fights.change(fights.find(way, player));
  if (!fight) return undefined;
  const number = numberOf(fight, player);
  return { fight, number, own: fight.fighters[number] as PlayerFighter };
};

/** The fight that somebody is in the middle of, a villager too. */
export const runningPartOf = (game: Game, player: number): Part | undefined => partOf(game, 'fighter', player);

export const runningFightOf = (game: Game, player: number): PartyFight | undefined =>
  runningPartOf(game, player)?.fight;

/** For reading alone. */
export const isFighting = ({ store }: Game, player: number): boolean =>
  store.of(partyFights).find('fighter', player) !== undefined;

/** As `fetchParty` tells it: 0 without a fight to come back to, else its mode + 1. */
export const matchOf = (game: Game, player: number): number => {
  const part = runningPartOf(game, player) ?? endedPartOf(game, player);
  return part ? part.fight.mode + 1 : 0;
};

/** A fight that is over, while the player hasn't seen how it ended. */
export const endedPartOf = (game: Game, player: number): Part | undefined => partOf(game, 'curious', player);

/** Has no time for others: fights, or watches how the fight ends. */
export const isTakenUp = (game: Game, player: number): boolean => {
  const { store, lookAt, plays } = game;
  if (isFighting(game, player)) return true;
  const character = store.of(partyFights).find('curious', player) && lookAt(player);
  return character !== undefined && plays(character);
};

export const keepFight = ({ store }: Game, fight: PartyFight): void => {
  store.of(partyFights).add(fight);
};

export const dropFight = ({ store }: Game, fight: PartyFight): void => store.of(partyFights).remove(fight);
