import { as, type Block, fixed, flag, record, u8, u16, when } from '../blocks.ts';
import { exchange, fromClient, fromServer, question } from '../exchange.ts';
import { rewards, turnBlock } from '../records.ts';

export const floorEntered = fromServer(31, {
  /** Without the Dungeon Keeper's room. */
  rooms: u8,
  /** Damage kind × 10 + element of the hero's adaptive skills. */
  adaptive: u8,
  heroHp: u16,
  monster: u16,
  monsterLevel: u8,
  monsterHp: u16,
  /** The portal's count before this run is paid for. */
  charges: u8,
});

/** Why a floor stays closed. */
export const FloorRefusal = { unstable: 1, noCharge: 4, notYet: 9 } as const;
export const floorRefused = fromServer(32, { reason: u8 });
export const enterFloor = exchange(fromClient(31, { dungeon: u8, floor: u8, set: u8 }), [floorEntered, floorRefused]);

/** How a run stands after a turn. */
export const RunStage = { goesOn: 1, roomWon: 2, completed: 3, defeat: 4 } as const;
export type RunStage = (typeof RunStage)[keyof typeof RunStage];

/** The one attempt of a run to capture a monster. */
export const CaptureState = { none: 0, trapSet: 1, spent: 2 } as const;
export type CaptureState = (typeof CaptureState)[keyof typeof CaptureState];

interface RunProgress {
  stage: RunStage;
  capture: CaptureState;
}

/** Stage and capture state share a byte. */
const runProgress: Block<RunProgress> = {
  read: (from) => {
    const packed = from.u8();
    return { stage: (packed % 100) as RunStage, capture: Math.floor(packed / 100) as CaptureState };
  },
  write: (to, { stage, capture }) => to.u8(capture * 100 + stage),
};

/** What both sides know of a run and a turn's answer doesn't repeat, though its form depends on it. */
interface RunForm {
  /** A player-made dungeon. */
  challenge: boolean;
  grandDungeon: boolean;
  /** The monster of the present room is a Dungeon Keeper. */
  keeperNow: boolean;
  isKeeper: (monster: number) => boolean;
}

interface TurnHead {
  progress: RunProgress;
  nextMonster?: { monster: number };
}

/** The answer to a turn of the given run. */
export const turnPlayed = (run: RunForm) => {
  const roomWon = ({ progress }: TurnHead) => progress.stage === RunStage.roomWon;
  const won = (turn: TurnHead) => roomWon(turn) || turn.progress.stage === RunStage.completed;
  const regularRoomsDone = (turn: TurnHead) =>
    roomWon(turn) ? run.isKeeper(turn.nextMonster?.monster ?? 0) : won(turn) && !run.keeperNow;
  const defeat = ({ progress }: TurnHead) => progress.stage === RunStage.defeat;
  return fromServer(35, {
    spare: fixed(u8, 0),
    progress: runProgress,
    turn: turnBlock,
    nextMonster: when(roomWon, record({ monster: u16, level: u8, maxHp: u16 })),
    captured: when(
      (turn: TurnHead) => won(turn) && turn.progress.capture === CaptureState.trapSet && !run.challenge,
      // Only 1 is a success.
      { read: (from) => from.u8() === 1, write: (to, value) => to.u8(value ? 1 : 0) } as Block<boolean>,
    ),
    /** Of the next monster, as they stood before this turn. */
    counts: when(
      (turn: TurnHead) => roomWon(turn) && !run.challenge && !run.grandDungeon,
      record({ seen: u16, killed: u16 }),
    ),
    rewards: when(won, rewards),
    newRecord: when((turn: TurnHead) => regularRoomsDone(turn) || defeat(turn), flag),
    score: when((turn: TurnHead) => won(turn) || defeat(turn), u16),
  });
};
export type TurnPlayed = ReturnType<ReturnType<typeof turnPlayed>['decode']>;

export const TurnRefusal = { skillSpent: 1, notInDungeon: 2, noCounter: 3 } as const;
export const turnRefused = fromServer(36, { code: u8 });

/** `runTurns` is the number of turns played in the run before this one, its low 8 bits. */
export const useSkillRequest = fromClient(35, { runTurns: u8, skill: u16, counter: flag });
export const useSkill = (run: RunForm) => exchange(useSkillRequest, [turnPlayed(run), turnRefused]);

export const leaveRun = fromClient(37, {});

export const TrapStatus = { set: 0, refused: 1, notCapturable: 2, captured: 3, spent: 4 } as const;
export type TrapStatus = (typeof TrapStatus)[keyof typeof TrapStatus];
export const setTrap = question(64, {}, { status: as<TrapStatus>(u8) });
