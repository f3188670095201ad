import { makeAutoObservable, observableRef, observableStruct } from 'mobx';
import { Blight } from '../../../rules/enumerations.ts';
import type { FighterStatus } from '../../../rules/fight/applyTurn.ts';
import { atRest, type FighterChange, type SlotEffect } from '../../../rules/fight/playback/sceneChange.ts';
import type { FighterNumber } from '../../../rules/numbers.ts';
import { type Fighter, newFighter } from '../../store/fightValues.ts';

/** A fighter as the scene shows it at this moment. The stored fight may already be a room ahead. */
export class ShownFighter implements Required<FighterChange> {
  /** Who stands here: name, picture, level. What a turn changes is in the fields below. */
  fighter: Fighter = newFighter();
  maxHp = 0;
  currentHp = 0;
  shield = 0;
  erosion = 0;
  hpCap = 0;
  blight: Blight = Blight.none;
  statuses: readonly FighterStatus[] = [];

  slotEffect: SlotEffect = atRest.slotEffect;
  flashEffect = 0;
  flashPotency = 0;
  damageShown = 0;
  drainShown = 0;
  healShown = 0;
  shieldShown = 0;

  actedThisTurn = false;
  chosenSkill = 0;
  targetSlot: FighterNumber = 0;

  /**
   * Keys for views. The HP bar starts afresh with each arrival, and the same effect or number can show twice in a row.
   */
  arrivals = 0;
  effectsPlayed = 0;
  flashesShown = 0;
  numbersShown = 0;

  constructor() {
    makeAutoObservable(this, { fighter: observableRef, statuses: observableStruct, slotEffect: observableRef });
  }

  /** Another fighter comes here. */
  enter(fighter: Fighter, statuses: readonly FighterStatus[]): void {
    this.correct(fighter, statuses);
    this.arrivals++;
  }

  /** The same fighter stands otherwise than the scene took it to. */
  correct(fighter: Fighter, statuses: readonly FighterStatus[]): void {
    const { maxHp, hp: currentHp, shield, blight, erosion, hpCap } = fighter.vitals;
    Object.assign(this, { ...atRest, fighter, maxHp, currentHp, shield, blight, erosion, hpCap, statuses });
  }

  change(values: FighterChange): void {
    Object.assign(this, values);
    if (values.slotEffect?.effect) this.effectsPlayed++;
    if (values.flashEffect) this.flashesShown++;
    if (values.damageShown || values.drainShown || values.healShown || values.shieldShown) this.numbersShown++;
  }
}
