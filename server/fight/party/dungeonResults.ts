/*
 * Books what a turn in a dungeon brings to one player. settleDungeonTurn is where it starts: it
 * counts the run and the monsters met by the fight as it stood before the turn, then books a
 * defeat, and goes on to winRoom and payForRoom if monsters were beaten. Character, account and
 * the loot gathered by the fighter are changed in place, so settling the same turn twice would pay
 * twice. What comes back is what the player is told about result, score and record.
 */
import { catalogues } from '../../../content/catalogues.ts';
import { FightOutcome, type FightResult, pushHelpReward, RoomReward } from '../../../protocol/messages/partyFight.ts';
import { FightMode, Resource } from '../../../rules/enumerations.ts';
import { gainShards } from '../../../rules/gains.ts';
import type { FloorIndex } from '../../../rules/numbers.ts';
import { countMonster } from '../../../rules/runs.ts';
import type { Chance } from '../../chance.ts';
import { eventAt } from '../../events/seasonalEvent.ts';
import { huntTokens } from '../../events/tokenHunt.ts';
import { addTitles, gainTitles } from '../../gains.ts';
import type { Asker } from '../../handlers.ts';
import { findFurniture } from '../../house/finds.ts';
import { countRun, recordDepth, recordFloorScore } from '../../rankings/recordScore.ts';
import { keyRequest } from '../../refreshes/keyedValues.ts';
import { rewards as bounty, grandDungeonParty } from '../balanceTable.ts';
import { experienceFrom } from '../experience.ts';
import { type Loot, lootOf, lootTogether, noLoot } from '../loot.ts';
import { payOut } from '../payOut.ts';
import { type Encounter, monsterNumbered } from '../rooms.ts';
import { encountersIn, type PartyFight, type PlayerFighter } from './partyFight.ts';
import { nothingGained, type PlayersEnd, skippedTooMany } from './playersEnd.ts';
import type { PlayedPartyTurn } from './playPartyTurn.ts';

/** What waits behind a won room of the Grand Dungeon. */
export const rewardAfter = (room: number): RoomReward => {
  // Comes first, since a room can be a multiple of both numbers, and then the checkpoint has to
  // win.
  if (room % grandDungeonParty.checkpointEvery === 0) return RoomReward.checkpoint;
  return room % grandDungeonParty.rewardsEvery === 0 ? RoomReward.rewards : RoomReward.none;
};

/** Challenge Tokens for a rest behind that room. */
export const restPriceAt = (room: number): number =>
  grandDungeonParty.firstRestPrice + Math.floor(room / grandDungeonParty.checkpointEvery) - 1;

/** Shards for having helped, as often as the day allows. */
const thankHelper = ({ game, account, character }: Asker, floor: FloorIndex): void => {
  const { shardsPerHelp, helpsPerFloor, given } = character.dkHelp;
  // Help is counted for each floor on its own; a helper who has reached the limit gets neither
  // shards nor a push.
  if (given[floor]! >= helpsPerFloor) return;
  character.dkHelp = { ...character.dkHelp, given: given.with(floor, given[floor]! + 1) };
  Object.assign(account, gainShards(account, shardsPerHelp));
  game.pushTo(character.player, pushHelpReward, { shards: shardsPerHelp });
  for (const key of ['dkHelp', 'purchaseData'] as const) game.tellChanged(account, keyRequest(key));
};

/** Of three monsters, an ordinary one is left to the others. */
const sharedOut = (beaten: readonly Encounter[], chance: Chance): readonly Encounter[] => {
  if (beaten.length === 1) return beaten;
  const left = chance.pick(beaten.filter(({ monster }) => monsterNumbered(monster).rank === 'ordinary'));
  // Compares the encounters as objects, not by monster number, so of two monsters of the same kind
  // just one is dropped.
  return beaten.filter((encounter) => encounter !== left);
};

const lootFor = ({ game }: Asker, beaten: readonly Encounter[], isLastRoom: boolean): Loot => {
  const event = eventAt(game.clock.now())?.event;
  const left = sharedOut(beaten, game.chance);
  const loot = lootTogether(...left.map((encounter) => lootOf(encounter, game.chance, event)));
  if (!isLastRoom) return loot;
  // The highest level among all the beaten counts, even if it is that of the monster left to the
  // others. The list must not be empty, or the maximum would be -Infinity; settleDungeonTurn comes
  // here only with beaten monsters.
  const level = Math.max(...beaten.map((encounter) => encounter.level));
  return { ...loot, experience: loot.experience + Math.round(experienceFrom(level) * bounty.partyFloor) };
};

const payForRoom = (
  asker: Asker,
  fighter: PlayerFighter,
  { fight, beaten, length, regularRoomsDone }: PlayedPartyTurn,
): FightResult => {
  const idle = skippedTooMany(fighter);
  const loot = idle ? noLoot() : lootFor(asker, beaten, regularRoomsDone);
  if (!idle)
    findFurniture(
      asker,
      beaten.map(({ monster }) => monster),
      length,
    );
  if (fight.mode !== FightMode.grandDungeon) {
    return { skippedTooMany: idle, rewards: idle ? nothingGained(asker.character) : payOut(asker, loot) };
  }
  const token = { resource: Resource.challengeToken, count: 1 };
  // Somebody idle gets nothing for this room, but keeps what earlier rooms have gathered.
  const gathered = lootTogether(
    fighter.gathered,
    loot,
    !idle && fight.challenge?.kept ? { ...noLoot(), resources: [token] } : noLoot(),
  );
  const isPaid = rewardAfter(fight.room) !== RoomReward.none;
  // What is paid out below has to leave the fighter, or the next room with rewards would pay it
  // again.
  fighter.gathered = isPaid ? noLoot() : gathered;
  return { skippedTooMany: idle, ...(isPaid && { rewards: payOut(asker, gathered) }) };
};

const winRoom = (asker: Asker, fighter: PlayerFighter, played: PlayedPartyTurn): PlayersEnd => {
  const { game, account, character } = asker;
  const { mode, floor, room, help } = played.fight;
  // Kills and titles count also for somebody who skipped too many turns; loot, furniture and the
  // thanks for helping are what they miss.
  for (const { monster } of played.beaten) {
    Object.assign(character, countMonster(character, monster, 'killed'));
    const { title } = catalogues.monsters[monster]!;
    if (title > 0) addTitles(game, account, [title]);
  }
  const result = payForRoom(asker, fighter, played);
  const { score } = fighter;
  if (help?.helper === fighter.player && !result.skippedTooMany) thankHelper(asker, floor);
  if (mode === FightMode.grandDungeon) {
    if (rewardAfter(room) === RoomReward.checkpoint) huntTokens(asker, floor, 'party', played.length);
    // The next room is entered at once.
    return { result, score, newRecord: recordDepth(character, 'party', room + 1, score) };
  }
  const endsRun = played.regularRoomsDone || played.fight.over;
  // A fight with a helper, or a room in the middle of a run, completes no floor and writes no
  // floor score.
  if (help || !endsRun) return { result, score, newRecord: false };
  if (played.regularRoomsDone) {
    // floor is an index from 0, completedFloors a number of floors: winning at index 3 gives 4,
    // while somebody who already has 6 keeps 6.
    character.completedFloors = Math.max(character.completedFloors, floor + 1);
    huntTokens(asker, floor, 'party', played.length);
  }
  return { result, score, newRecord: recordFloorScore(character, 'party', floor, score) };
};

/** A lost floor counts for the boards too, with the rooms that were won. Who leaves has lost. */
export const loseDungeon = (
  { game, account, character }: Asker,
  { score }: PlayerFighter,
  { mode, floor, help, room }: PartyFight,
): void => {
  // A fight with a helper stays off the boards, yet it counts as a lost run below.
  if (mode === FightMode.dungeon && !help) recordFloorScore(character, 'party', floor, score);
  if (mode === FightMode.grandDungeon) recordDepth(character, 'party', room, score);
  character.lostRuns += 1;
  gainTitles(game, account, 'defeats', character.lostRuns);
};

/** Everything that a turn in a dungeon brings to one player. */
export const settleDungeonTurn = (
  asker: Asker,
  before: PartyFight,
  played: PlayedPartyTurn,
  fighter: PlayerFighter,
): PlayersEnd => {
  const { character } = asker;
  // This and the next check read the fight from before the turn: a run is counted with its first
  // turn, and the monsters of a room are seen with the first turn played there.
  if (before.turn === 1 && !before.help) countRun(character, 'party', before.floor);
  if (before.roomTurns === 0) {
    for (const { monster } of encountersIn(before)) Object.assign(character, countMonster(character, monster, 'seen'));
  }
  if (played.outcome === FightOutcome.secondTeamWon) loseDungeon(asker, fighter, played.fight);
  return played.beaten.length > 0 ? winRoom(asker, fighter, played) : {};
};
