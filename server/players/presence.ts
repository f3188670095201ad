import type { KeyedValue } from '../../protocol/messages/refresh.ts';
import { PlayerStatus } from '../../rules/enumerations.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import {
  DAY,
  GRAND_DUNGEON,
  GRAND_DUNGEON_PLACE,
  LONG_UNSEEN,
  MINUTE,
  type Milliseconds,
} from '../../rules/numbers.ts';
import { PARTY_LEVEL } from '../../rules/party.ts';
import { randomNumbers } from '../chance.ts';
import { isTakenUp } from '../fight/party/runningFights.ts';
import type { Game } from '../game.ts';
import { lookAtAll } from '../lookAtAll.ts';
import type { Character } from '../state/character.ts';
import type { Player } from './players.ts';
import type { Villager } from './villagers.ts';

/** What somebody does, and how many minutes ago they were last seen. */
type Whereabouts = KeyedValue<'followedAv'>[number];

const seenAgo = (time: Milliseconds): number => {
  const minutes = Math.floor(time / MINUTE);
  return minutes > 30 ? LONG_UNSEEN : Math.max(0, minutes);
};

/** Villagers keep their hours, and do something else every ten minutes. */
const villagerAt = ({ player, habit }: Villager, now: Milliseconds): Whereabouts => {
  const minutes = Math.floor(now / MINUTE);
  const sinceStart = (minutes - habit.from * 60) % (DAY / MINUTE);
  const { offline, available, inParty, busy, unavailable } = PlayerStatus;
  const over = sinceStart - habit.hours * 60;
  if (over >= 0) return { status: offline, minutes: seenAgo(over * MINUTE) };
  const mood = randomNumbers(player, Math.floor(minutes / 10))();
  return { status: mood < 0.55 ? available : mood < 0.7 ? inParty : mood < 0.85 ? busy : unavailable, minutes: 0 };
};

/** Players who look into another application for a while keep their party and their place in the queues. */
const isAway = ({ standings }: Game, player: number): boolean =>
  standings.isQueued(player) || standings.companionsOf(player).length > 0;

/** Whoever has just closed the game may want to come back for others. */
const CALLED_BACK_WITHIN = 30 * MINUTE;

const canBeCalled = (game: Game, character: Character, now: Milliseconds): boolean => {
  const account = game.accounts.find('player', character.player)!;
  const isLastPlayed = !game.online.has(account) && account.characters[account.slot] === character;
  const isRecent = now - character.lastSeen < CALLED_BACK_WITHIN;
  return character.available && isLastPlayed && isRecent && game.devices.canReach(account);
};

const characterAt = (game: Game, character: Character, now: Milliseconds): Whereabouts => {
  const { offline, available, unavailable } = PlayerStatus;
  const plays = game.plays(character);
  const minutes = plays ? 0 : seenAgo(now - character.lastSeen);
  if (!plays && !isAway(game, character.player) && !canBeCalled(game, character, now))
    return { status: offline, minutes };
  return { status: character.available ? available : unavailable, minutes };
};

/** What somebody does with others, if anything. */
const companyOf = (game: Game, player: number): PlayerStatus | undefined => {
  if (isTakenUp(game, player)) return PlayerStatus.busy;
  return game.standings.companionsOf(player).length > 0 ? PlayerStatus.inParty : undefined;
};

/** Whoever plays with others does nothing else, whatever they were in the mood for. */
export const whereaboutsOf = (game: Game, player: Player | undefined): Whereabouts => {
  const now = game.clock.now();
  if (!player) return { status: PlayerStatus.offline, minutes: LONG_UNSEEN };
  const { status, minutes } = 'habit' in player ? villagerAt(player, now) : characterAt(game, player, now);
  return { status: companyOf(game, player.player) ?? status, minutes };
};

/** As players see those whom they follow: whoever is with others is busy. */
export const availabilityOf = (game: Game, player: Player | undefined): Whereabouts => {
  const { status, minutes } = whereaboutsOf(game, player);
  return { status: status === PlayerStatus.inParty ? PlayerStatus.busy : status, minutes };
};

/** Somebody who is there, and what they do. */
export interface Present extends Whereabouts {
  player: number;
  /** Could come at once. Beginners can't. */
  hasTime: boolean;
}

const lookAround = (game: Game): Present[][] => {
  const { available, unavailable, offline } = PlayerStatus;
  const places = Array.from({ length: GRAND_DUNGEON_PLACE + 1 }, (): Present[] => []);
  const see = ({ player, basicData }: Player, mood: number): void => {
    const status = companyOf(game, player) ?? mood;
    const present = { player, status, minutes: 0, hasTime: status === available && basicData.level >= PARTY_LEVEL };
    // The Grand Dungeon begins behind the last floor.
    const highest = Math.min(GRAND_DUNGEON_PLACE, floorsForLevel(basicData.level) - 1);
    places[highest]!.push(present);
    for (const { place } of game.standings.of(player).queues) {
      const queue = place === GRAND_DUNGEON ? GRAND_DUNGEON_PLACE : place;
      if (queue !== highest) places[queue]?.push(present);
    }
  };
  for (const { character } of game.online.values()) {
    // Whoever has just begun anew is nobody until their client connects again.
    if (game.plays(character)) see(character, character.available ? available : unavailable);
  }
  const now = game.clock.now();
  for (const villager of game.villagers) {
    const { status } = villagerAt(villager, now);
    if (status !== offline) see(villager, status);
  }
  return places;
};

const lookAtPlayers = lookAtAll(({ size }: Game['online']) => size, lookAround);

/**
 * Who is connected, by where others meet them: at the highest floor that they know, and wherever they are queued. Among
 * many, some may have left within the last second.
 */
export const presentByPlace = (game: Game): Present[][] => lookAtPlayers(game, game.online);
