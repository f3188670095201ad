/*
 * Applies one turn update to the stored party fight and gives back what the scene has to show for
 * it. The turn is resolved against the fight as it is still stored, and the result goes into the
 * draft. If the fight doesn't go on, rewards and rank are settled next, and a following room then
 * replaces the enemies. Each stage reads from the draft what the one before has put there, so the
 * order counts: the end is settled while the finished room is still the stored one.
 */
import {
  FightOutcome,
  type FightResult,
  RoomReward,
  TEAM_SIZE,
  type TurnUpdate,
} from '../../../protocol/messages/partyFight.ts';
import { type ArenaTier, FighterKind } from '../../../rules/enumerations.ts';
import type { TurnStep } from '../../../rules/fight/playback/turnScript.ts';
import { addRewards, noRewards, tellRewards } from '../../player/fightRewards.ts';
import type { Draft } from '../../store/draft.ts';
import { type Fighter, newFighter, type PartyFight, rested } from '../../store/fightValues.ts';
import { isKeeper, monsterFighter } from '../monsterFighter.ts';
import { type Cast, withState } from '../playback/cast.ts';
import { resolveTurn } from '../playback/resolveTurn.ts';
import { usesAfter } from '../usableSkills.ts';
import { ownNumberIn, withFighter } from './fighterNumbers.ts';
import type { FightEnd } from './partyFight.ts';
import { castOf, themeFloorOf } from './recordedFight.ts';

export interface SettledTurn {
  steps: readonly TurnStep[];
  end?: FightEnd;
  /** Who stands in the next room, as it begins. */
  nextRoom?: Cast;
}

type Teams = PartyFight['teams'];

const noChoice = newFighter().choice;
/**
 * `present` outlives the turn, while the rest of the choice goes back to that of a new fighter, so
 * that nobody starts the next turn with an old one.
 */
const withoutChoice = (fighter: Fighter): Fighter => ({
  ...fighter,
  choice: { ...noChoice, present: fighter.choice.present },
});

const storedFight = ({ read }: Pick<Draft, 'read'>) => ({
  multiFightData: read('multiFightData'),
  multiFightStatus: read('multiFightStatus'),
});

/** The new rank shows in the arena at once; the server's own answer follows. */
const rankAfter = ({ read }: Draft, rank: FightResult['rank'], won: boolean) => {
  // Without a rank the empty object makes the caller's `put` change nothing. With one, fights and
  // wins are counted up here: 10 fights with 4 wins become 11 with 5 after a victory. Running this
  // twice for one fight would count it twice, hence the check of `certain` before the call.
  if (!rank) return {};
  const { fights, wins } = read('pvpRanking');
  const { points, tierPoints } = rank;
  const tier = rank.tier as ArenaTier;
  return { pvpRanking: { points, tier, tierPoints, fights: fights + 1, wins: wins + (won ? 1 : 0) } };
};

interface Ending {
  outcome: FightOutcome;
  result?: FightResult;
  score?: number;
  newRecord?: boolean;
  nextRoom?: TurnUpdate['nextRoom'];
}

/**
 * Puts what the end of a fight or room brought into the player's bags, unless they may hold it already, and tells what
 * there is to show.
 */
export const settleEnd = (draft: Draft, ending: Ending, certain: boolean): FightEnd => {
  const { read, put } = draft;
  const { outcome, result, score = 0, newRecord = false, nextRoom } = ending;
  const fight = read('multiFightData');
  const { ownSide, ownIndex, teams, room, challenge } = fight;
  const fighter = teams[ownSide][ownIndex]!;
  // Heroes have a level of their own.
  const { level: levelBefore } = fighter.looks.hero > 0 ? read('basicData') : fighter;
  // Outcomes name the first or second team, not the player's: with `ownSide` 1, `secondTeamWon` is
  // a victory. `nextRoom` matches neither, so `won` is false then, and the result below has to
  // test for it before it may say 'lost'.
  const won = outcome === (ownSide === 0 ? FightOutcome.firstTeamWon : FightOutcome.secondTeamWon);
  const given = result?.rewards;
  // `addRewards` gets the draft to change, whereas the uncertain case only tells of the rewards,
  // starting from the level before the fight.
  const rewards = !given ? noRewards : certain ? addRewards(draft, given) : tellRewards(draft, given, levelBefore);
  const level = given?.level ?? levelBefore;
  if (certain) put(rankAfter(draft, result?.rank, won));
  put({ multiFightData: withFighter(fight, ownNumberIn(fight), (own) => ({ ...own, level })) });

  const { grandDungeon } = nextRoom ?? {};
  return {
    outcome: outcome === FightOutcome.nextRoom ? 'next' : won ? 'won' : 'lost',
    floor: room.floor,
    room: room.room + 1,
    rewards,
    level,
    ratingPoints: result?.rank?.change ?? 0,
    score,
    newRecord,
    skippedTooMany: result?.skippedTooMany ?? false,
    reward: grandDungeon?.reward ?? RoomReward.rewards,
    restPrice: grandDungeon?.restPrice ?? 0,
    challenge,
  };
};

/** The players go on as they are, unless a Dungeon Keeper waits. */
const enterRoom = (draft: Draft, { monsters, grandDungeon }: NonNullable<TurnUpdate['nextRoom']>): void => {
  const { read, put } = draft;
  const fight = read('multiFightData');
  const statuses = read('multiFightStatus');
  const floor = themeFloorOf({ mode: fight.mode, floor: fight.room.floor });
  // Empty entries become blank fighters instead of being dropped, because the position in the team
  // makes up the fighter number.
  const enemies = monsters.map((entry) =>
    entry.kind === FighterKind.empty ? newFighter() : monsterFighter(entry.monster, entry.level, entry.maxHp, floor),
  );
  const keeperWaits = enemies.some(({ kind, id }) => kind === FighterKind.monster && isKeeper(id));
  const [players] = fight.teams;
  // Before a keeper the room number stays, skill uses and statuses are cleared and the players are
  // rested. Otherwise the number rises by one and players keep their statuses; only the enemies'
  // lists, from `TEAM_SIZE` on, are emptied for the newcomers.
  put({
    multiFightData: {
      ...fight,
      roomTurns: 0,
      room: { ...fight.room, room: fight.room.room + (keeperWaits ? 0 : 1), skipUsed: false },
      challenge: { id: grandDungeon?.challenge ?? 0, kept: true },
      skills: keeperWaits ? { ...fight.skills, uses: [] } : fight.skills,
      teams: [keeperWaits ? players.map(rested) : players, enemies],
    },
    multiFightStatus: statuses.map((list, number) => (number >= TEAM_SIZE || keeperWaits ? [] : list)),
  });
};

/**
 * Puts a turn into the stored fight, with everything that it pays and brings. When it isn't `certain` whether the
 * player's values hold that already, only the fight itself changes.
 */
export const settlePartyTurn = (draft: Draft, update: TurnUpdate, certain: boolean): SettledTurn => {
  const { read, put } = draft;
  const { turn, outcome, block, nextRoom, challengeKept } = update;
  const fight = read('multiFightData');
  const after = resolveTurn(block, castOf(storedFight(draft)));

  // Resolved fighters come in one flat list, the second team after the first: with three to a
  // team, slot 1 of side 1 is number 4.
  const teamAfter = (team: readonly Fighter[], side: 0 | 1) =>
    team.map((fighter, slot) => withoutChoice(withState(fighter, after.fighters[side * TEAM_SIZE + slot]!)));
  const [first, second] = fight.teams;
  const teams: Teams = [teamAfter(first, 0), teamAfter(second, 1)];
  // Must be stored before the end is settled, since `settleEnd` and `enterRoom` build on the fight
  // they read from the draft and would otherwise bring back the old vitals.
  put({
    multiFightData: {
      ...fight,
      turn,
      roomTurns: fight.roomTurns + 1,
      room: { ...fight.room, skipped: false, fightEnded: block.frenzy },
      challenge: { ...fight.challenge, kept: challengeKept ?? fight.challenge.kept },
      skills: { ...fight.skills, uses: [...usesAfter(fight.skills.uses, after.choices[ownNumberIn(fight)]!)] },
      teams,
    },
    multiFightStatus: after.fighters.map(({ statuses }) => [...statuses]),
  });
  if (outcome === FightOutcome.goesOn) return { steps: after.steps };

  const end = settleEnd(draft, update, certain);
  if (!nextRoom) return { steps: after.steps, end };
  enterRoom(draft, nextRoom);
  // The cast is read again after `enterRoom`, so it holds the new enemies, while `steps` still
  // belong to the room that was left.
  return { steps: after.steps, end, nextRoom: castOf(storedFight(draft)) };
};
