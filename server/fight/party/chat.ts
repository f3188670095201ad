import {
  CHAT_WORDS,
  type ChatMessage,
  MOST_CHAT_WORDS,
  pushChat,
  TEAM_SIZE,
} from '../../../protocol/messages/partyFight.ts';
import type { FighterNumber } from '../../../rules/numbers.ts';
import type { Game } from '../../game.ts';
import { isPlayer, type PartyFight, type PlayerFighter, teamOf } from './partyFight.ts';
import type { Part } from './runningFights.ts';

/** Older messages are gone for those who come back. */
const MOST_KEPT = 40;

/** What somebody said, by fighter number. */
export interface ChatLine extends ChatMessage {
  number: FighterNumber;
}

const hears = (game: Game, fight: PartyFight, own: PlayerFighter, { number }: ChatLine): boolean => {
  const speaker = fight.fighters[number];
  if (!isPlayer(speaker) || teamOf(number) !== teamOf(fight.fighters.indexOf(own))) return false;
  return speaker === own || !game.lookAt(own.player)?.blockedList.includes(speaker.player);
};

/** The stamp tells who it was, whatever the sender made of it. */
const stampOf = (number: FighterNumber, { stamp }: ChatMessage): number =>
  (number % TEAM_SIZE) * 10_000 + (stamp % 10_000);

/** The answer to that may have got lost. */
export const hasSaid = ({ chat }: PartyFight, number: FighterNumber, message: ChatMessage): boolean =>
  chat.some((line) => line.number === number && line.stamp === stampOf(number, message));

/** Says something to the own team. */
export const speak = (game: Game, fight: PartyFight, number: FighterNumber, message: ChatMessage): void => {
  const line = { number, stamp: stampOf(number, message), tokens: message.tokens };
  fight.chat = [...fight.chat, line].slice(-MOST_KEPT);
  for (const [place, fighter] of fight.fighters.entries()) {
    if (place === number || !isPlayer(fighter) || fighter.hasLeft || !hears(game, fight, fighter, line)) continue;
    game.pushTo(fighter.player, pushChat, { messages: [line] });
  }
};

export const isSayable = ({ tokens }: ChatMessage): boolean =>
  tokens.length > 0 && tokens.length <= MOST_CHAT_WORDS && tokens.every((token) => token < CHAT_WORDS);

/** Sends what came after the last message that a player knows. */
export const tellMissedChat = (game: Game, { fight, own }: Part, lastStamp: number): void => {
  const heard = fight.chat.filter((line) => hears(game, fight, own, line));
  const missed = heard.slice(heard.findLastIndex(({ stamp }) => stamp === lastStamp) + 1);
  if (missed.length > 0) game.pushTo(own.player, pushChat, { messages: missed });
};
