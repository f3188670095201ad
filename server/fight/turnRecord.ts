import { catalogues } from '../../content/catalogues.ts';
import { EffectKind, type Effects, type FightEffect, type TurnAction, type TurnBlock } from '../../protocol/records.ts';
import type { Blight } from '../../rules/enumerations.ts';
import { applyEffect, applyEffects, applyStatus, type Fighters, openOwnTurn } from '../../rules/fight/applyTurn.ts';
import type { FighterNumber } from '../../rules/numbers.ts';

export const countsOnSourceTurns = (effect: number): boolean =>
  catalogues.statusEffects[effect]?.countsOnSourceTurns ?? false;

/** Status entries from here on set a blight. */
const BLIGHTS = 100;
/** Shortens any status effect to nothing. */
const ENDED = -100;
const MOST = 65_535;

const nothing = (): Effects => ({ entries: [], statuses: [] });

/** What happens to a fighter as it is told to the players. */
type Happening = Omit<FightEffect, 'slot'>;

/** Writes down what happens in a turn, and knows how the fighters stand after it. */
export class TurnRecord {
  readonly turn: TurnBlock = { frenzy: false, actions: [], before: nothing(), after: nothing() };
  /** As players see them before the part that is being written. */
  fighters: Fighters;
  /**
   * As they are at this very moment. A status effect whose last turn it is has just left the players' sight and still
   * holds until the action is over, so that "for 1 turn" is one turn.
   */
  now: Fighters;
  private effects: Effects;
  private source: FighterNumber = 0;

  constructor(fighters: Fighters) {
    this.fighters = fighters;
    this.now = fighters;
    this.effects = this.turn.before;
  }

  private write(effects: Effects, source: FighterNumber, happen: () => void): void {
    this.effects = effects;
    this.source = source;
    happen();
    this.fighters = applyEffects(this.fighters, effects, source);
    this.now = this.fighters;
  }

  before = (happen: () => void): void => this.write(this.turn.before, 0, happen);
  after = (happen: () => void): void => this.write(this.turn.after, 0, happen);

  /** The fighter's turn. `happen` may still change what the action is told to be. */
  action = (actor: FighterNumber, happen: (action: TurnAction) => void): void => {
    const action: TurnAction = {
      actor,
      target: actor,
      turnStart: true,
      counter: false,
      outcome: 0,
      skill: 0,
      effects: nothing(),
    };
    this.turn.actions.push(action);
    const statuses = this.fighters.map((fighter) => fighter.statuses);
    this.fighters = openOwnTurn(this.fighters, actor, countsOnSourceTurns);
    this.now = this.fighters.map((fighter, number) => ({ ...fighter, statuses: statuses[number]! }));
    this.write(action.effects, actor, () => happen(action));
  };

  happens = (slot: FighterNumber, { value, ...happening }: Happening): void => {
    const effect = { ...happening, slot, ...(value !== undefined && { value: Math.min(MOST, value) }) };
    this.effects.entries.push(effect);
    this.now = applyEffect(this.now, effect);
  };

  affect = (slot: FighterNumber, status: number, strength: number, turns: number): void => {
    const entry = { status, strength, turns, slot };
    this.effects.statuses.push(entry);
    this.now = applyStatus(this.now, entry, this.source);
  };

  end = (slot: FighterNumber, isOver: (effect: number, strength: number) => boolean): void => {
    for (const { effect, strength } of this.now[slot]!.statuses) {
      if (isOver(effect, strength)) this.affect(slot, effect, strength, ENDED);
    }
  };

  setBlight = (slot: FighterNumber, blight: Blight): void => {
    if (this.now[slot]!.blight !== blight) this.affect(slot, BLIGHTS + blight, 0, 0);
  };

  erode = (slot: FighterNumber, percent: number): void => {
    const hpCap = Math.max(1, Math.floor((this.now[slot]!.maxHp * (100 - percent)) / 100));
    this.happens(slot, { kind: EffectKind.erosion, hpCap, percent });
  };
}
