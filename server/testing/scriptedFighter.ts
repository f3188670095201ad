/*
 * Plays party fights inside the test's own process: messages are encoded, handled by the dispatch
 * within a store step, and their answers decoded. Pushed frames come back through a small
 * connection object into hear, which may drop them. From these the fighter keeps its own copy of
 * the fight: a match start loads it whole, a pushed turn moves it on by one, and sync finds out
 * what was lost and repairs it. strike chooses from that copy alone, so after a lost frame it may
 * act on an outdated fight until the next sync.
 */
import { catalogues } from '../../content/catalogues.ts';
import { MonsterKind, TargetKind } from '../../protocol/catalogues/records.ts';
import { type AnswerOf, type Exchange, type Frame, isFrame } from '../../protocol/exchange.ts';
import { SignUpStatus } from '../../protocol/messages/login.ts';
import {
  ChoiceStatus,
  chooseSkill,
  FightOutcome,
  type FightRecord,
  type FightResult,
  pushFightEnd,
  pushMatchStart,
  pushTurn,
  SyncStatus,
  syncFight,
  TEAM_SIZE,
  type TurnUpdate,
} from '../../protocol/messages/partyFight.ts';
import { FighterKind, type FightMode } from '../../rules/enumerations.ts';
import { applyTurn, type FighterState, type Fighters, newFighterState } from '../../rules/fight/applyTurn.ts';
import { slotOf } from '../../rules/fight/slots.ts';
import { openAccount } from '../accounts/signUp.ts';
import * as areas from '../areas.ts';
import type { Connection } from '../connections/connection.ts';
import { Dispatch } from '../dispatch.ts';
import { teamOf } from '../fight/party/partyFight.ts';
import { reachLevel } from '../gains.ts';
import type { Game } from '../game.ts';
import type { Asker } from '../handlers.ts';

const countsOnSourceTurns = (effect: number) => catalogues.statusEffects[effect]?.countsOnSourceTurns ?? false;

/**
 * The numbers left out of a record have defaults: no hp means full, no hpCap means maxHp, no
 * shield means 0. A fighter with maxHp 500 and no hp so starts at 500, while an empty place
 * without hp gets 0 and counts as fallen.
 */
const stateOf = ({ fighters, vitals }: FightRecord): Fighters =>
  vitals.map(({ blight, shield = 0, hp, erosion, hpCap, statuses }, number): FighterState => {
    const fighter = fighters[number]!;
    const maxHp = fighter.kind === FighterKind.empty ? 0 : fighter.maxHp;
    return {
      maxHp,
      hp: hp ?? maxHp,
      shield,
      blight: blight as FighterState['blight'],
      erosion,
      hpCap: hpCap ?? maxHp,
      statuses: statuses.map(({ status, ...rest }) => ({ effect: status, ...rest })),
    };
  });

const isKeeper = (monster: number) => catalogues.monsters[monster]?.kind === MonsterKind.keeper;

/**
 * Plays party fights as a client does, from nothing but what it is sent: what it loses, it has to find out by itself.
 * Without a socket, so that thousands of fights fit into a test.
 */
export class ScriptedFighter {
  mode: FightMode = 0;
  /** 0 to 5, as far as known. */
  number = -1;
  /**
   * Compared modulo 256 in apply, so a fight may run past turn 255.
   */
  turn = 0;
  /**
   * Both teams in one list: the first from 0, the second from TEAM_SIZE. Empty places stay in it,
   * since the index is the fighter's number.
   */
  fighters: Fighters = [];
  skills: readonly number[] = [];
  outcome = 0;
  /** How often the whole fight had to be fetched. */
  loads = 0;
  /** Everything that was paid, once for each time that it was told. */
  readonly results: FightResult[] = [];
  readonly frames: Uint8Array[] = [];

  /**
   * isLost is asked once for each pushed frame. Answers to ask don't pass through it, so sync
   * works even when every push is lost.
   */
  constructor(
    private readonly dispatch: Dispatch,
    readonly asker: Asker,
    private readonly isLost: () => boolean = () => false,
  ) {
    // Frames can arrive from here on, so the fields above must have their values already.
    this.connect();
  }

  /**
   * The connection is registered before the dispatch hears of the arrival, so whatever is pushed
   * during that step can already reach hear.
   */
  connect(): void {
    const { game, account, character } = this.asker;
    const push: Connection['push'] = (frame, values) => this.hear(frame.encode(values));
    const connection = { push, send: () => undefined, close: () => this.disconnect() };
    game.online.set(account, { character, connection: connection as unknown as Connection });
    game.store.step(() => this.dispatch.come(this.asker));
  }

  /**
   * The copy of the fight stays as it was. After another connect it may be outdated until a match
   * start or a sync.
   */
  disconnect(): void {
    const { game, account } = this.asker;
    game.online.delete(account);
    game.store.step(() => this.dispatch.leave(this.asker));
  }

  /** Sends a message that has no answer. */
  tell<V>(message: Frame<number, V>, values: V): void {
    this.asker.game.store.step(() => this.dispatch.handle(this.asker, message.encode(values)));
  }

  /** Everything of one form that the server has told unasked. */
  heard = <V>(message: Frame<number, V>): V[] =>
    this.frames.filter((frame) => isFrame(message, frame)).map(message.decode);

  /**
   * The first byte of an answer is its kind, which picks the form to decode it with. A message
   * without an answer belongs in tell, as this one throws then.
   */
  ask<Q, A extends { kind: number }>({ request, replies }: Exchange<Q, A>, values: Q): AnswerOf<Exchange<Q, A>> {
    const { store } = this.asker.game;
    const answer = store.step(() => this.dispatch.handle(this.asker, request.encode(values)))!;
    return replies.find(({ kind }) => kind === answer[0])!.decode(answer) as A;
  }

  private hear(frame: Uint8Array): void {
    if (this.isLost()) return;
    this.frames.push(frame);
    if (isFrame(pushMatchStart, frame)) this.load(pushMatchStart.decode(frame));
    // Without a loaded fight there is nothing to apply a turn to.
    if (isFrame(pushTurn, frame) && this.fighters.length > 0) this.apply(pushTurn.decode(frame).update);
    if (isFrame(pushFightEnd, frame)) this.end(pushFightEnd.decode(frame));
  }

  private load(record: FightRecord): void {
    this.mode = record.mode;
    this.turn = record.turn;
    this.fighters = stateOf(record);
    this.skills = record.skills.map(({ skill }) => skill);
    const { player } = this.asker.character;
    // Stays -1 when the record doesn't list this player, and strike then does nothing.
    this.number = record.fighters.findIndex((one) => one.kind === FighterKind.player && one.player === player);
    this.outcome = 0;
  }

  /**
   * Plays no block: the fighters keep the hp that the last applied turn left them.
   */
  private end({ turn, outcome, result }: Pick<TurnUpdate, 'turn' | 'outcome' | 'result'>): void {
    this.turn = turn;
    this.outcome = outcome;
    if (result) this.results.push(result);
  }

  private apply(update: TurnUpdate): void {
    // Turns wrap at 256: from 255 to 0 gives (0 - 255 + 256) % 256 = 1, the next turn. A repeated
    // turn gives 0, and one that is late by one gives 255, so neither is played twice.
    const newer = (update.turn - this.turn + 256) % 256;
    // The last turn was known already, but not that it was the last one.
    if (newer === 0 && this.isInFight && !update.nextRoom && update.outcome > 0) this.end(update);
    // More than one turn ahead can't be played from here; the next sync brings the whole fight.
    if (newer !== 1) return;
    // Comes before the change of rooms, because the team takes the hp left by this turn along.
    this.fighters = applyTurn(this.fighters, update.block, countsOnSourceTurns);
    if (update.result) this.results.push(update.result);
    this.turn = update.turn;
    const { nextRoom } = update;
    if (!nextRoom) {
      this.outcome = update.outcome;
      return;
    }
    // Places without a monster get 0, so that the others keep their numbers.
    const enemies = nextRoom.monsters.map((one) => newFighterState(one.kind === FighterKind.monster ? one.maxHp : 0));
    const keeperNext = nextRoom.monsters.some((one) => one.kind === FighterKind.monster && isKeeper(one.monster));
    // Before a keeper the team starts afresh from its maxHp; otherwise it goes on as it is.
    const team = this.fighters.slice(0, TEAM_SIZE).map((one) => (keeperNext ? newFighterState(one.maxHp) : one));
    this.fighters = [...team, ...enemies];
  }

  /** What a client does every few seconds: it compares one pair of fighters. */
  sync(slot = this.turn % TEAM_SIZE): number {
    // The pair changes with the turn, so a difference in another pair can stay unnoticed for a
    // while. A missing fighter counts as 0.
    const [hpFirstTeam, hpSecondTeam] = [this.fighters[slot]?.hp ?? 0, this.fighters[TEAM_SIZE + slot]?.hp ?? 0];
    const request = { turn: this.turn, slot, hpFirstTeam, hpSecondTeam, chatStamp: 0 };
    const { status, missed, fight } = this.ask(syncFight(this.mode), request);
    // Takes the same way as a pushed turn, which also covers an end that was missed.
    if (status === SyncStatus.oneTurnMissed) this.apply(missed!.update);
    if (status === SyncStatus.outOfStep) {
      this.load(fight!);
      this.loads++;
    }
    return status;
  }

  get isInFight(): boolean {
    return this.outcome === FightOutcome.goesOn;
  }

  /** Strikes the weakest enemy with the last skill that still works. */
  strike(): void {
    // A fallen fighter has 0 hp and an unknown number finds nobody, so both stop here.
    if (!this.isInFight || !this.fighters[this.number]?.hp) return;
    const ownSide = teamOf(this.number);
    // Of enemies with 300, 0 and 120 hp, the fallen one is left out and the one with 120 is
    // chosen. Equal ones keep their order, so the lower number wins.
    const [weakest] = this.fighters
      .flatMap(({ hp }, number) => (hp > 0 && teamOf(number) !== ownSide ? [{ hp, number }] : []))
      .sort((one, other) => one.hp - other.hp);
    if (!weakest) return;
    const target = slotOf(weakest.number, ownSide);
    // filter makes a new list, so reverse leaves the order of skills alone.
    const strikes = this.skills.filter((skill) => catalogues.skills[skill]!.targetKind === TargetKind.enemy).reverse();
    // The server decides what works: each refusal leads to the skill before it, and if all are
    // refused, no choice is made.
    for (const skill of strikes) {
      const wish = { skill, target, counter: false, confirm: true, turn: this.turn };
      if (this.ask(chooseSkill, wish).status === ChoiceStatus.accepted) return;
    }
  }
}

/** New players of a level who play by script. */
export const gatherFighters = (
  game: Game,
  names: readonly string[],
  level: number,
  isLost?: () => boolean,
): ScriptedFighter[] => {
  const dispatch = new Dispatch(game, Object.values(areas).flat());
  return names.map((name) => {
    const outcome = openAccount(game, {}, { path: 1, colour: 0xff112233, name });
    if (outcome.status !== SignUpStatus.accepted) throw new Error(`${name} was refused`);
    const { account } = outcome;
    const character = account.characters[0]!;
    // Done before the fighter connects, so it comes online with its level reached.
    reachLevel(game, account, character, level);
    return new ScriptedFighter(dispatch, { game, account, character }, isLost);
  });
};

/** The same player on another server, such as one that has started again. */
export const returnTo = (game: Game, { asker }: ScriptedFighter): ScriptedFighter => {
  // The other game has its own account and character objects, so they are looked up by player. The
  // new fighter knows no fight yet, and loses no frames.
  const { player } = asker.character;
  const account = game.accountOf(player)!;
  const character = game.characterOf(player)!;
  return new ScriptedFighter(new Dispatch(game, Object.values(areas).flat()), { game, account, character });
};

export const playersOf = (fighters: readonly ScriptedFighter[]): number[] =>
  fighters.map(({ asker }) => asker.character.player);
