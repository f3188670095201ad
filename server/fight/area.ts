/*
 * Answers a player's requests in a solo run: entering, playing a turn, setting the trap and
 * leaving. The run lives on the character together with the reply to its last turn, so a repeated
 * request gets that same reply and plays nothing. A new turn is first checked, then played, then
 * stored on the character, and only then settled.
 */
import { catalogues } from '../../content/catalogues.ts';
import {
  CaptureState,
  enterFloor,
  floorRefused,
  leaveRun,
  setTrap,
  TrapStatus,
  TurnRefusal,
  turnRefused,
  useSkillRequest,
} from '../../protocol/messages/soloFight.ts';
import { CAPTURE_LEVEL } from '../../rules/levels.ts';
import { type Asker, answer, type Handler, receive, respond } from '../handlers.ts';
import type { Character } from '../state/character.ts';
import { enter, reasonAgainst } from './entry.ts';
import type { OpenRun } from './openRun.ts';
import { stopSearch } from './party/keeperHelp.ts';
import { closeRun, settleTurn } from './settleTurn.ts';
import { playSoloTurn, refusalOf, type SoloRun } from './soloRun.ts';

const playTurn = (asker: Asker, run: SoloRun, skill: number, counter: boolean): Uint8Array => {
  const { game, character } = asker;
  // Has to be read before the turn is settled, which may raise the number of completed floors.
  // With none completed, floor 0 is a first time.
  const isFirstTime = run.floor >= character.completedFloors;
  const played = playSoloTurn(run, { skill, counter }, isFirstTime, game.chance);
  // A trap is used up once its monster is beaten, whether or not it caught it.
  const capture = played.beaten && run.capture === CaptureState.trapSet ? CaptureState.spent : run.capture;
  // The turn counts before anything is paid for it. Whatever goes wrong then, it can't be paid twice.
  const open: OpenRun = { run: { ...played.run, capture } };
  character.soloRun = open;
  const reply = settleTurn(asker, run, played);
  // Kept as text next to the run, and with the number of turns before this one, since that is what
  // a repeated request names.
  open.lastReply = { turnsBefore: run.turns, frame: Buffer.from(reply).toString('base64') };
  return reply;
};

/** A trap that stands already was asked for by a call whose answer got lost. */
const trapStatus = ({ soloRun, bestiaryData, basicData }: Character): TrapStatus => {
  if (!soloRun || soloRun.run.over || soloRun.run.challenge) return TrapStatus.refused;
  if (basicData.level < CAPTURE_LEVEL) return TrapStatus.refused;
  const { monster, capture } = soloRun.run;
  if (!catalogues.monsters[monster.monster]!.capturable) return TrapStatus.notCapturable;
  if (bestiaryData[monster.monster]!.captured) return TrapStatus.captured;
  // What remains is a trap that is free or already set. Both answer `set`, and setting it twice
  // changes nothing.
  return capture === CaptureState.spent ? TrapStatus.spent : TrapStatus.set;
};

export const soloFight: Handler[] = [
  answer(enterFloor, (asker, { dungeon, floor, set }) => {
    const reason = reasonAgainst(asker, dungeon, floor, set);
    return reason === undefined ? enter(asker, { dungeon, floor }, set) : { kind: floorRefused.kind, reason };
  }),

  respond(useSkillRequest, (asker, { runTurns, skill, counter }) => {
    const open = asker.character.soloRun;
    // Comes before all other checks, so that the reply to a run's final turn can still be fetched
    // after the run is over. Turn numbers arrive modulo 256: turn 300 is asked for as 44.
    if (open?.lastReply && open.lastReply.turnsBefore % 256 === runTurns) {
      return Buffer.from(open.lastReply.frame, 'base64');
    }
    if (!open || open.run.over || open.run.turns % 256 !== runTurns) {
      return turnRefused.encode({ code: TurnRefusal.notInDungeon });
    }
    const code = refusalOf(open.run, skill, counter);
    // A refused skill leaves the search going. Only a turn that will be played ends it.
    if (code === undefined) stopSearch(asker.game, asker.character.player);
    return code === undefined ? playTurn(asker, open.run, skill, counter) : turnRefused.encode({ code });
  }),

  receive(leaveRun, (asker) => {
    stopSearch(asker.game, asker.character.player);
    closeRun(asker);
  }),

  answer(setTrap, ({ character }) => {
    const status = trapStatus(character);
    // The status is `set` only if there is a run, so `soloRun` can't be missing here.
    if (status === TrapStatus.set) character.soloRun!.run.capture = CaptureState.trapSet;
    return { status };
  }),
];
