import { stats } from '../../content/stats.ts';
import { statusEffects } from '../../content/statusEffects.ts';
import { type StatusRule, statusRules } from '../../content/statusRules.ts';
import { Polarity, StatId } from '../../protocol/catalogues/records.ts';
import type { FighterState, FighterStatus } from '../../rules/fight/applyTurn.ts';
import { ATTUNED } from '../../rules/fight/bursts.ts';

const numberOf = (name: string): number => {
  const row = statusEffects.find((effect) => effect.name === name);
  if (!row) throw new Error(`There is no status effect "${name}"`);
  return row.number;
};

/** Effects that each have a rule of their own. */
export const single = {
  stunned: numberOf('Stunned'),
  prominence: numberOf('Prominence'),
  immunity: numberOf('Immunity'),
  marked: numberOf('Marked'),
  focused: numberOf('Focused'),
  withered: numberOf('Withered'),
  undying: numberOf('Undying'),
  piercing: numberOf('Piercing'),
  attuned: ATTUNED,
  asleep: numberOf('Asleep'),
};

/** What a counter brings. */
export const PROTECTION = numberOf('Protection');

export const has = ({ statuses }: FighterState, effect: number): boolean =>
  statuses.some((status) => status.effect === effect);

/** -1 for a debuff, 1 for a buff, 0 for neither. */
export const goodness = (effect: number, strength: number): -1 | 0 | 1 => {
  const { polarity, ungraded } = statusEffects[effect - 1]!;
  if (polarity !== 'bySign') return Polarity[polarity] === Polarity.buff ? 1 : -1;
  return ungraded ? 0 : strength > 0 ? 1 : -1;
};

type Rule<D> = Extract<StatusRule, { does: D }>;
type Share = Exclude<StatusRule, { does: 'raise' | 'single' }>['does'];

/** What the status effects of a fighter do together, in percent. */
export const sumOf = (statuses: readonly FighterStatus[], does: Share): number => {
  let sum = 0;
  for (const { effect, strength } of statuses) {
    const rule = statusRules[effect];
    if (rule?.does === does) sum += strength * (rule as Rule<Share>).percent;
  }
  return sum;
};

interface Raise {
  stat: StatId;
  points: number;
  percent: number;
}

const statIds: Record<Rule<'raise'>['stat'], StatId> = {
  ...(Object.fromEntries(Object.entries(stats).map(([name, { id }]) => [name, id])) as Record<
    keyof typeof stats,
    StatId
  >),
  'Neutral Power': StatId.neutralPower,
  'Neutral Resistance': StatId.neutralResistance,
};

const raises: (Raise | undefined)[] = statusRules.map((rule) =>
  rule.does === 'raise' ? { stat: statIds[rule.stat], points: rule.points, percent: rule.percent } : undefined,
);

/** A stat as the status effects leave it. */
export const raised = (stat: StatId, value: number, statuses: readonly FighterStatus[]): number => {
  let change = 0;
  for (const { effect, strength } of statuses) {
    const raise = raises[effect];
    if (raise?.stat !== stat) continue;
    // Attack and Magic below 0 leave only a part of the damage: points count as much less there.
    const points = value < 0 ? raise.points * (1 + value / 100) : raise.points + (value * raise.percent) / 100;
    change += strength * points;
  }
  return value + change;
};
