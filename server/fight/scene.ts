import { type Element, StatId } from '../../protocol/catalogues/records.ts';
import { EffectKind } from '../../protocol/records.ts';
import type { Blight } from '../../rules/enumerations.ts';
import { areOnOneSide } from '../../rules/fight/applyTurn.ts';
import type { FighterNumber } from '../../rules/numbers.ts';
import type { Chance } from '../chance.ts';
import { type Fighting, statNow } from './amounts.ts';
import type { Combatant, PassiveMoment } from './combatant.ts';
import { has, single } from './statuses.ts';
import type { TurnRecord } from './turnRecord.ts';

/** Something that a final passive may answer to. */
interface Moment {
  of: FighterNumber;
  moment: PassiveMoment;
  concerned: FighterNumber;
}

const TAKEN_BY_SHIELD: readonly EffectKind[] = [EffectKind.damage, EffectKind.block, EffectKind.hpLoss];

/** The fighters in the middle of a turn, and the simple things that can happen to them. */
export class Scene {
  /** What has happened since the last answers. */
  moments: Moment[] = [];

  constructor(
    readonly record: TurnRecord,
    readonly combatants: readonly (Combatant | undefined)[],
    readonly chance: Chance,
  ) {}

  stateOf = (number: FighterNumber) => this.record.now[number]!;
  fighting = (number: FighterNumber): Fighting => ({
    combatant: this.combatants[number]!,
    state: this.stateOf(number),
  });
  isAlive = (number: FighterNumber): boolean => this.stateOf(number).hp > 0;
  agility = (number: FighterNumber): number => statNow(this.fighting(number), StatId.agility);

  living = (): FighterNumber[] => this.record.now.flatMap(({ hp }, number) => (hp > 0 ? [number] : []));
  private livingOf = (side: FighterNumber, friendly: boolean) =>
    this.living().filter((number) => areOnOneSide(this.record.now, side, number) === friendly);
  alliesOf = (number: FighterNumber): FighterNumber[] => this.livingOf(number, true);
  enemiesOf = (number: FighterNumber): FighterNumber[] => this.livingOf(number, false);

  /** What chance has decided, unless a test has settled it for the first adventurer. */
  decide = (result: 'critical' | 'evaded' | 'burst', actor: FighterNumber, byChance: boolean): boolean =>
    actor === 0 ? this.chance.settle(result, () => byChance) : byChance;

  note = (of: FighterNumber, moment: PassiveMoment, concerned: FighterNumber): void => {
    this.moments.push({ of, moment, concerned });
  };

  /** Takes HP, but not the last of somebody undying. Returns how much there was to take. */
  lose = (number: FighterNumber, amount: number, kind: EffectKind): number => {
    const state = this.stateOf(number);
    const most = state.hp + (TAKEN_BY_SHIELD.includes(kind) ? state.shield : 0);
    const value = has(state, single.undying) ? Math.min(amount, most - 1) : amount;
    this.record.happens(number, { kind, value });
    return Math.min(value, most);
  };

  gain = (number: FighterNumber, amount: number, kind: EffectKind): void => {
    if (amount > 0 && !has(this.stateOf(number), single.withered)) this.record.happens(number, { kind, value: amount });
  };

  /** Players are told what there was room for: HP and shield together never exceed all HP. */
  shield = (number: FighterNumber, amount: number): void => {
    const { hp, shield, hpCap } = this.stateOf(number);
    const value = Math.min(Math.round(amount), hpCap - hp - shield);
    if (value > 0) this.record.happens(number, { kind: EffectKind.shield, value });
  };

  setBlight = (number: FighterNumber, blight: Blight): void => {
    if (!has(this.stateOf(number), single.attuned)) this.record.setBlight(number, blight);
  };

  showBurst = (number: FighterNumber, element: Element): void => {
    this.record.happens(number, { kind: EffectKind.elementalBurst });
    this.record.happens(number, { kind: EffectKind.burstPicture, x: element, y: 1 });
  };
}
