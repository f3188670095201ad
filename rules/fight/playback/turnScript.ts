import type { SkillRecord, StatusEffectRecord } from '../../../protocol/catalogues/records.ts';
import type { StatusEntry } from '../../../protocol/records.ts';
import type { FighterNumber } from '../../numbers.ts';
import { effectOf } from '../../skillEffects/index.ts';
import type { FighterStatus, Fighters } from '../applyTurn.ts';
import { atRest, type FighterChange, type LogLine, type LogSpan, type SceneChange } from './sceneChange.ts';

/** The catalogue rows that a turn speaks of. */
export interface TurnTables {
  skillAt: (number: number) => Pick<SkillRecord, 'name' | 'effect' | 'targetKind'>;
  statusEffects: readonly Pick<StatusEffectRecord, 'countsOnSourceTurns'>[];
}

/** What changes on the scene at one moment of a turn, and the fight sound that begins then. */
export interface TurnStep extends SceneChange {
  /** Milliseconds since the turn began to play. */
  at: number;
  sound?: number;
}

const FLASH_TIME = 500;
/** In a party fight the eye needs a moment to find the fighters. */
const FIND_TIME = 250;

/** Writes down what the scene shows of a turn, one thing after the other. What waits moves the time on. */
export class TurnScript {
  time = 0;
  /** Who was seen to block in this turn. Once is enough. */
  readonly blocking = new Set<FighterNumber>();
  private readonly steps: TurnStep[] = [];
  /** How what shows for a moment only will end, by fighter and kind. */
  private readonly endings = new Map<string, TurnStep>();
  private readonly flashesUntil = new Map<FighterNumber, number>();
  private logLines: readonly LogLine[] = [];
  private lineIsOpen = false;
  private actionSlots: readonly FighterNumber[] = [];
  private shownStatuses: readonly (readonly FighterStatus[])[];

  constructor(
    /** As the turn has left them so far. */
    public fighters: Fighters,
    private readonly names: readonly LogSpan[],
    readonly tables: TurnTables,
    /** How long the visuals of one effect entry show. */
    readonly effectTime: number,
  ) {
    this.shownStatuses = fighters.map(({ statuses }) => statuses);
  }

  get stepsInOrder(): readonly TurnStep[] {
    return this.steps.toSorted((one, other) => one.at - other.at);
  }

  isAlive = (slot: FighterNumber): boolean => this.fighters[slot]!.hp > 0;

  wait(milliseconds: number): void {
    this.time += milliseconds;
  }

  show(change: SceneChange): void {
    this.steps.push({ at: this.time, ...change });
  }

  change(slot: FighterNumber, values: FighterChange): void {
    this.show({ fighters: new Map([[slot, values]]) });
  }

  /** Shows something for a time. The next thing of its kind over the same fighter takes its place. */
  private showFor(time: number, slot: FighterNumber, values: FighterChange, rest: FighterChange, sound = 0): void {
    const name = `${slot} ${Object.keys(rest)}`;
    const ending = this.endings.get(name);
    if (ending && ending.at > this.time) this.steps.splice(this.steps.indexOf(ending), 1);
    const end = { at: this.time + time, fighters: new Map([[slot, rest]]) };
    this.steps.push({ at: this.time, fighters: new Map([[slot, values]]), ...(sound > 0 && { sound }) }, end);
    this.endings.set(name, end);
  }

  startEffect(slot: FighterNumber, effect: number, part: 0 | 1 = 0, time = this.effectTime): void {
    const { slotEffect } = atRest;
    this.showFor(time, slot, { slotEffect: { effect, part } }, { slotEffect }, effectOf(effect).soundNumber);
  }

  /** The same, and waits until it is over. */
  playEffect(slot: FighterNumber, effect: number, part: 0 | 1 = 0, time = this.effectTime): void {
    this.startEffect(slot, effect, part, time);
    this.wait(time);
  }

  popUp(
    slot: FighterNumber,
    number: 'damageShown' | 'drainShown' | 'healShown' | 'shieldShown',
    value: number,
    time = this.effectTime,
  ): void {
    this.showFor(time, slot, { [number]: value }, { [number]: 0 });
    this.wait(time);
  }

  /** Announces new status effects one by one, beside whatever else plays. */
  flash(slot: FighterNumber, entries: readonly StatusEntry[]): void {
    let at = Math.max(this.time, this.flashesUntil.get(slot) ?? 0);
    const step = (flashEffect: number, flashPotency: number) =>
      this.steps.push({ at, fighters: new Map([[slot, { flashEffect, flashPotency }]]) });
    for (const { status, strength } of entries) {
      step(status, strength);
      at += FLASH_TIME;
      step(0, 0);
    }
    this.flashesUntil.set(slot, at);
  }

  /** Brings the status effects on the scene up to date. */
  showStatuses(): void {
    for (const [slot, { statuses }] of this.fighters.entries())
      if (statuses !== this.shownStatuses[slot]) this.change(slot, { statuses });
    this.shownStatuses = this.fighters.map(({ statuses }) => statuses);
  }

  /** Goes on in the open log line. */
  say(...spans: LogSpan[]): void {
    const lines = this.logLines;
    this.logLines = this.lineIsOpen ? lines.with(-1, [...lines.at(-1)!, ...spans]) : [...lines, spans];
    this.lineIsOpen = true;
    this.show({ logLines: this.logLines });
  }

  sayOf(slot: FighterNumber, text: string): void {
    this.say(this.names[slot]!, { text });
  }

  /** The line that stands for the whole action. */
  sayAction(actor: FighterNumber, ...spans: LogSpan[]): void {
    const latestLine = [this.names[actor]!, ...spans];
    this.say(...latestLine);
    this.show({ latestLine });
  }

  endLine(): void {
    this.lineIsOpen = false;
  }

  /** Shows who takes part in an action, the actor first. */
  beginAction(slots: readonly FighterNumber[]): void {
    this.actionSlots = [...new Set(slots)].filter((slot) => slot < this.fighters.length);
    this.show({ actionSlots: this.actionSlots });
    if (this.fighters.length > 2) this.wait(FIND_TIME);
  }

  /** Some take part whom the action didn't name. */
  join(slots: readonly FighterNumber[]): void {
    if (slots.some((slot) => !this.actionSlots.includes(slot))) this.beginAction([...this.actionSlots, ...slots]);
  }
}
