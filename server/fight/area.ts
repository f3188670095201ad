import { catalogues } from '../../content/catalogues.ts';
import {
  CaptureState,
  enterFloor,
  floorEntered,
  floorRefused,
  leaveRun,
  RunStage,
  setTrap,
  turnPlayed,
  turnRefused,
  useSkillRequest,
} from '../../protocol/messages/soloFight.ts';
import { isFloorOpen } from '../../rules/dungeons.ts';
import { FLOOR_COUNT, type FloorIndex, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { addTitles, gainTitles } from '../gains.ts';
import { type Asker, answer, type Handler, receive, respond } from '../handlers.ts';
import { countRun, recordDepth, recordFloorScore } from '../rankings/recordScore.ts';
import { rechargePortals } from '../refreshes/portals.ts';
import type { Character } from '../state/character.ts';
import { lootOf } from './loot.ts';
import { closeTrap, payOut } from './payOut.ts';
import { type Encounter, roomCountOf } from './rooms.ts';
import { beginRun, heroOf, isKeeper, type PlayedTurn, playSoloTurn, refusalOf, type SoloRun } from './soloRun.ts';

const EntryRefusal = { unstable: 1, noCharge: 4, notYet: 9 } as const;
const NOT_IN_A_DUNGEON = 2;
const MOST_CHALLENGES = 5;
const SETS = 9;

const isPlace = (dungeon: number, floor: FloorIndex): boolean =>
  floor === GRAND_DUNGEON ? dungeon === 1 : (dungeon === 1 || dungeon === 2) && floor < FLOOR_COUNT;

const chargesOf = ({ game, character }: Asker, floor: FloorIndex): number => {
  const { floors, grandDungeon } = rechargePortals(character, game.clock.now());
  return floor === GRAND_DUNGEON ? grandDungeon : floors[floor]!;
};

/** Both sides take the charge with the first turn. */
const takeCharge = (asker: Asker, floor: FloorIndex): void => {
  if (chargesOf(asker, floor) === 0) return;
  const { portals } = asker.character;
  if (floor === GRAND_DUNGEON) portals.grandDungeon -= 1;
  else portals.floors[floor]! -= 1;
};

const reasonAgainst = (asker: Asker, dungeon: number, floor: FloorIndex, set: number): number | undefined => {
  const { basicData, completedFloors } = asker.character;
  if (!isPlace(dungeon, floor) || set >= SETS) return EntryRefusal.unstable;
  if (!isFloorOpen(floor, basicData.level)) return EntryRefusal.notYet;
  if (floor !== GRAND_DUNGEON && floor > completedFloors) return EntryRefusal.notYet;
  return chargesOf(asker, floor) > 0 ? undefined : EntryRefusal.noCharge;
};

const enter = (asker: Asker, dungeon: number, floor: FloorIndex, set: number) => {
  const { game, character } = asker;
  const hero = {
    level: character.basicData.level,
    masteryData: [...character.masteryData],
    equipmentSet: character.dungEquipSet[set]!.map((piece) => ({ ...piece })),
    meals: [...character.meals],
  };
  const run = beginRun({ dungeon, floor }, hero, game.chance);
  character.soloRun = { run };
  const { adaptive } = heroOf(run);
  return {
    kind: floorEntered.kind,
    rooms: roomCountOf(floor),
    adaptive: (adaptive.magic ? 10 : 0) + adaptive.element,
    heroHp: run.heroState.maxHp,
    monster: run.monster.monster,
    monsterLevel: run.monster.level,
    monsterHp: run.monsterState.maxHp,
    charges: chargesOf(asker, floor),
  };
};

const count = (character: Character, monster: number, key: 'seen' | 'killed'): void => {
  const known = character.bestiaryData[monster]!;
  character.bestiaryData[monster] = { ...known, [key]: Math.min(65_535, known[key] + 1) };
};

const endMeal = (character: Character): void => {
  character.meals = character.meals.map(() => 0);
};

/** What a run leaves behind once the rooms before the Dungeon Keeper's are done. */
const completeFloor = (character: Character, { floor }: SoloRun): void => {
  endMeal(character);
  if (floor === GRAND_DUNGEON) return;
  character.completedFloors = Math.max(character.completedFloors, floor + 1);
  character.challengeData[floor] = Math.min(MOST_CHALLENGES, character.challengeData[floor]! + 1);
};

const recordRun = (character: Character, { floor, room, score }: SoloRun): boolean =>
  floor === GRAND_DUNGEON
    ? recordDepth(character, 'solo', room, score)
    : recordFloorScore(character, 'solo', floor, score);

/** What a beaten monster brings. */
const winRoom = (asker: Asker, beaten: Encounter, isTrapped: boolean) => {
  const { game, account, character } = asker;
  const captured = isTrapped && closeTrap(asker, beaten);
  count(character, beaten.monster, 'killed');
  const { title } = catalogues.monsters[beaten.monster]!;
  if (title > 0) addTitles(game, account, [title]);
  return { captured, rewards: payOut(asker, lootOf(beaten, game.chance)) };
};

const loseRun = ({ game, account, character }: Asker): void => {
  endMeal(character);
  character.lostRuns += 1;
  gainTitles(game, account, 'defeats', character.lostRuns);
};

/** Everything that follows from a turn, and how the player is told. */
const settleTurn = (asker: Asker, before: SoloRun, played: PlayedTurn): Uint8Array => {
  const { character } = asker;
  const { run, turn, stage, beaten, regularRoomsDone } = played;
  const { seen, killed } = character.bestiaryData[run.monster.monster]!;
  if (before.turns === 0) {
    takeCharge(asker, run.floor);
    countRun(character, 'solo', run.floor);
  }
  if (before.roomTurns === 0) count(character, before.monster.monster, 'seen');
  const gains = beaten && winRoom(asker, beaten, before.capture === CaptureState.trapSet);
  if (regularRoomsDone) completeFloor(character, run);
  if (stage === RunStage.defeat) loseRun(asker);
  const newRecord = (regularRoomsDone || run.over) && recordRun(character, run);

  const form = {
    challenge: false,
    grandDungeon: run.floor === GRAND_DUNGEON,
    keeperNow: isKeeper(before.monster.monster),
    isKeeper,
  };
  return turnPlayed(form).encode({
    progress: { stage, capture: before.capture },
    turn,
    nextMonster: { ...run.monster, maxHp: run.monsterState.maxHp },
    counts: { seen, killed },
    ...gains,
    newRecord,
    score: run.score,
  });
};

const playTurn = (asker: Asker, run: SoloRun, skill: number, counter: boolean): Uint8Array => {
  const { game, character } = asker;
  const isFirstTime = run.floor >= character.completedFloors;
  const played = playSoloTurn(run, { skill, counter }, isFirstTime, game.chance);
  const reply = settleTurn(asker, run, played);
  const capture = played.beaten && run.capture === CaptureState.trapSet ? CaptureState.spent : run.capture;
  const lastReply = { turnsBefore: run.turns, frame: Buffer.from(reply).toString('base64') };
  character.soloRun = { run: { ...played.run, capture }, lastReply };
  return reply;
};

const TrapStatus = { set: 0, refused: 1, notCapturable: 2, captured: 3, spent: 4 } as const;

const trapStatus = ({ soloRun, bestiaryData }: Character): number => {
  if (!soloRun || soloRun.run.over) return TrapStatus.refused;
  const { monster, capture } = soloRun.run;
  if (!catalogues.monsters[monster.monster]!.capturable) return TrapStatus.notCapturable;
  if (bestiaryData[monster.monster]!.captured) return TrapStatus.captured;
  return capture === CaptureState.none ? TrapStatus.set : TrapStatus.spent;
};

export const soloFight: Handler[] = [
  answer(enterFloor, (asker, { dungeon, floor, set }) => {
    const reason = reasonAgainst(asker, dungeon, floor, set);
    return reason === undefined ? enter(asker, dungeon, floor, set) : { kind: floorRefused.kind, reason };
  }),

  respond(useSkillRequest, (asker, { runTurns, skill, counter }) => {
    const open = asker.character.soloRun;
    if (open?.lastReply && open.lastReply.turnsBefore % 256 === runTurns) {
      return Buffer.from(open.lastReply.frame, 'base64');
    }
    if (!open || open.run.over || open.run.turns % 256 !== runTurns) {
      return turnRefused.encode({ code: NOT_IN_A_DUNGEON });
    }
    const code = refusalOf(open.run, skill, counter);
    return code === undefined ? playTurn(asker, open.run, skill, counter) : turnRefused.encode({ code });
  }),

  receive(leaveRun, ({ character }) => {
    if (character.soloRun && character.soloRun.run.turns > 0) endMeal(character);
    character.soloRun = null;
  }),

  answer(setTrap, ({ character }) => {
    const status = trapStatus(character);
    if (status === TrapStatus.set) character.soloRun!.run.capture = CaptureState.trapSet;
    return { status };
  }),
];
