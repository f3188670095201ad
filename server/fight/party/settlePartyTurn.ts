import { catalogues } from '../../../content/catalogues.ts';
import { FightOutcome, type FightResult, RoomReward } from '../../../protocol/messages/partyFight.ts';
import type { Rewards } from '../../../protocol/records.ts';
import { FightMode } from '../../../rules/enumerations.ts';
import { countMonster } from '../../../rules/runs.ts';
import { addTitles, gainTitles } from '../../gains.ts';
import type { Game } from '../../game.ts';
import type { Asker } from '../../handlers.ts';
import { countRun, recordDepth, recordFloorScore } from '../../rankings/recordScore.ts';
import type { Character } from '../../state/character.ts';
import { rewards as bounty, grandDungeonParty } from '../balanceTable.ts';
import { experienceFrom } from '../experience.ts';
import { type Loot, lootOf, lootTogether, noLoot } from '../loot.ts';
import { payOut } from '../payOut.ts';
import type { Encounter } from '../rooms.ts';
import { endMeal } from '../settleTurn.ts';
import { FIGHT_LOCK, lockQueues } from './locks.ts';
import { encountersIn, type PartyFight, type PlayerFighter } from './partyFight.ts';
import type { PlayedPartyTurn } from './playPartyTurn.ts';

/** How a turn ended for one player. */
export interface PlayersEnd {
  result?: FightResult;
  newRecord?: boolean;
  score?: number;
}

export const askerFor = (game: Game, player: number): Asker | undefined => {
  const account = game.accountOf(player);
  const character = account?.characters.find((one) => one?.player === player);
  return account && character ? { game, account, character } : undefined;
};

/** Turns in which somebody lets the others wait before the queues are closed to them. */
const MOST_IDLE_IN_A_ROW = 3;

/** Too many for a share of the loot. */
export const skippedTooMany = ({ idle }: PlayerFighter, turns: number): boolean =>
  idle.inRoom >= 2 && idle.inRoom * 2 >= turns;

export const nothingGained = ({ basicData: { level, levelProgress } }: Character): Rewards => ({
  level,
  levelProgress,
  experience: 0,
  coins: 0,
  resources: [],
  equipment: [],
});

/** What waits behind a won room of the Grand Dungeon. */
export const rewardAfter = (room: number): RoomReward => {
  if (room % grandDungeonParty.checkpointEvery === 0) return RoomReward.checkpoint;
  return room % grandDungeonParty.rewardsEvery === 0 ? RoomReward.rewards : RoomReward.none;
};

/** Challenge Tokens for a rest behind that room. */
export const restPriceAt = (room: number): number =>
  grandDungeonParty.firstRestPrice + Math.floor(room / grandDungeonParty.checkpointEvery) - 1;

const lootFor = ({ game }: Asker, beaten: readonly Encounter[], isLastRoom: boolean): Loot => {
  const loot = lootTogether(...beaten.map((encounter) => lootOf(encounter, game.chance)));
  if (!isLastRoom) return loot;
  const level = Math.max(...beaten.map((encounter) => encounter.level));
  return { ...loot, experience: loot.experience + Math.round(experienceFrom(level) * bounty.partyFloor) };
};

const payForRoom = (
  asker: Asker,
  fighter: PlayerFighter,
  { fight, beaten, regularRoomsDone }: PlayedPartyTurn,
): FightResult => {
  const idle = skippedTooMany(fighter, fight.roomTurns);
  const loot = idle ? noLoot() : lootFor(asker, beaten, regularRoomsDone);
  if (fight.mode !== FightMode.grandDungeon) {
    return { skippedTooMany: idle, rewards: idle ? nothingGained(asker.character) : payOut(asker, loot) };
  }
  const { challengeToken } = grandDungeonParty;
  const token = { resource: challengeToken, count: 1 };
  const gathered = lootTogether(
    fighter.gathered,
    loot,
    !idle && fight.challenge?.kept ? { ...noLoot(), resources: [token] } : noLoot(),
  );
  const isPaid = rewardAfter(fight.room) !== RoomReward.none;
  fighter.gathered = isPaid ? noLoot() : gathered;
  return { skippedTooMany: idle, ...(isPaid && { rewards: payOut(asker, gathered) }) };
};

const winRoom = (asker: Asker, fighter: PlayerFighter, played: PlayedPartyTurn): PlayersEnd => {
  const { game, account, character } = asker;
  const { mode, floor, room, help } = played.fight;
  for (const { monster } of played.beaten) {
    Object.assign(character, countMonster(character, monster, 'killed'));
    const { title } = catalogues.monsters[monster]!;
    if (title > 0) addTitles(game, account, [title]);
  }
  const result = payForRoom(asker, fighter, played);
  const { score } = fighter;
  if (mode === FightMode.grandDungeon) {
    return { result, score, newRecord: recordDepth(character, 'party', room, score) };
  }
  if (help || !played.regularRoomsDone) return { result, score, newRecord: false };
  character.completedFloors = Math.max(character.completedFloors, floor + 1);
  return { result, score, newRecord: recordFloorScore(character, 'party', floor, score) };
};

/** A lost floor counts for the boards too, with the rooms that were won. */
const loseFight = ({ game, account, character }: Asker, fighter: PlayerFighter, { mode, floor, help }: PartyFight) => {
  if (mode === FightMode.dungeon && !help) recordFloorScore(character, 'party', floor, fighter.score);
  character.lostRuns += 1;
  gainTitles(game, account, 'defeats', character.lostRuns);
};

/** Everything that a turn in a dungeon brings to one player, and what they are told of it. */
export const settleDungeonTurn = (
  game: Game,
  before: PartyFight,
  played: PlayedPartyTurn,
  fighter: PlayerFighter,
): PlayersEnd => {
  const asker = askerFor(game, fighter.player);
  if (!asker) return {};
  const { character } = asker;
  if (before.turn === 1 && !before.help) {
    endMeal(character);
    countRun(character, 'party', before.floor);
  }
  if (before.roomTurns === 0) {
    for (const { monster } of encountersIn(before)) Object.assign(character, countMonster(character, monster, 'seen'));
  }
  if (fighter.idle.inARow === MOST_IDLE_IN_A_ROW) lockQueues(game, character, FIGHT_LOCK);
  if (played.outcome === FightOutcome.secondTeamWon) loseFight(asker, fighter, played.fight);
  return played.beaten.length > 0 ? winRoom(asker, fighter, played) : {};
};
