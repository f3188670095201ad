/*
 * Runs the server's side of Armory Memory: it takes payment, gives gifts and rewards, and judges
 * by the clock whether a win still counts. The last game is kept in the character's memoryGame,
 * which a start replaces, a win fills with its reward and a loss clears. A fight or a new
 * connection only marks that game, and the next start reads the mark to decide whether it is free.
 */
import { catalogues } from '../../content/catalogues.ts';
import { EquipmentSource } from '../../protocol/catalogues/records.ts';
import { endMemory, MemoryStatus, startMemory } from '../../protocol/messages/minigame.ts';
import { gainPiece, ownsPiece, type Piece } from '../../rules/gains.ts';
import { type MemoryStart, memoryPieces, payForMemory } from '../../rules/minigame.ts';
import type { FloorIndex } from '../../rules/numbers.ts';
import { equipmentLevel } from '../fight/loot.ts';
import { isFighting } from '../fight/party/runningFights.ts';
import { countPieces } from '../gains.ts';
import { type Asker, answer, atNewDay, respond, whenComing } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import type { Character } from '../state/character.ts';
import { isOpen, mayBeginAnew, newMemoryGame } from './openGame.ts';

const piecesFrom = (source: EquipmentSource, floor: FloorIndex): number[] =>
  memoryPieces(floor, catalogues.equipment).filter((item) => catalogues.equipment[item]!.source === source);

const gain = (asker: Asker, piece: Piece): Piece => {
  keep(asker, gainPiece(valuesOf(asker), piece));
  countPieces(asker);
  return piece;
};

/** For somebody who has nothing of that floor to wear. */
const giftFor = (asker: Asker, floor: FloorIndex): Piece | undefined => {
  // Pieces of every source on this floor count as something to wear, while the gift itself is
  // picked from the craft pieces alone.
  const ownsSome = memoryPieces(floor, catalogues.equipment).some((item) =>
    ownsPiece(asker.character, { item, level: 0 }),
  );
  if (ownsSome) return undefined;
  return gain(asker, { item: asker.game.chance.pick(piecesFrom(EquipmentSource.craft, floor)), level: 0 });
};

const start = (asker: Asker, wish: MemoryStart): { status: MemoryStatus; gift?: Piece } => {
  const { game, account, character } = asker;
  const now = game.clock.now();
  const last = character.memoryGame;
  if (last?.floor === wish.floor && mayBeginAnew(last, now)) {
    // This start skips the payment and hands out the old gift again without gaining it twice. With
    // 'done' the new game can't be begun anew for free, so each payment allows one such start.
    character.memoryGame = newMemoryGame(wish, now, { gift: last.gift, anew: 'done' });
    // The player takes it to cost something again.
    for (const key of ['minigameFree', 'resourceData'] as const) game.tellChanged(account, keyRequest(key));
    return { status: MemoryStatus.started, gift: last.gift };
  }
  // Payment comes first. If it is refused, there is no gift, and the last game stays as it was.
  const status = keep(asker, payForMemory(valuesOf(asker), wish, catalogues.resources));
  if (status !== MemoryStatus.started) return { status };
  const gift = giftFor(asker, wish.floor);
  character.memoryGame = newMemoryGame(wish, now, { gift, anew: 'notYet' });
  return { status, gift };
};

/** A win that is told again brings the same piece, not another one. */
const rewardOf = (asker: Asker, seconds: number): Piece | undefined => {
  const { game, character } = asker;
  const { memoryGame } = character;
  if (!memoryGame) return undefined;
  // With a gift the clock allows ten minutes, which says little about the play itself, so the told
  // seconds must also fit the player's time. Storing the reward closes the game, and later wins
  // skip this branch.
  if (isOpen(memoryGame, game.clock.now()) && !(memoryGame.gift && seconds > memoryGame.seconds)) {
    const item = game.chance.pick(piecesFrom(EquipmentSource.memory, memoryGame.floor));
    memoryGame.reward = gain(asker, { item, level: equipmentLevel(game.chance) });
  }
  return memoryGame.reward;
};

/**
 * Only 'notYet' moves on. A game that is 'done' stays so, however many matches or broken
 * connections follow.
 */
const letBeginAnew = ({ memoryGame }: Character): void => {
  if (memoryGame?.anew === 'notYet') memoryGame.anew = 'now';
};

/** Armory Memory. The cards lie on the player's table; the server keeps the till and the time. */
export const minigame = [
  answer(startMemory, start),

  respond(endMemory.request, (asker, { lost, seconds }) => {
    const { game, character } = asker;
    // A win without a reward is answered with item 0. A loss gets no reply, and it clears the game
    // unless there is a fight or a reward that may have to be told again.
    if (!lost) return endMemory.replies[0]!.encode(rewardOf(asker, seconds) ?? { item: 0, level: 0 });
    // Whoever was ready for a match is called away from the cards.
    if (isFighting(game, character.player)) letBeginAnew(character);
    else if (!character.memoryGame?.reward) character.memoryGame = null;
    return undefined;
  }),

  atNewDay([keyRequest('minigameFree')], ({ characters }) => {
    // Tops up to one free attempt and doesn't add one: 0 becomes 1, but 3 stay 3.
    for (const character of characters) {
      if (character) character.minigameFree.attempts = Math.max(1, character.minigameFree.attempts);
    }
  }),

  // A connection that broke in silence is noticed by the next one.
  whenComing(({ character }) => letBeginAnew(character)),
];
