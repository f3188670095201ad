import { computed } from 'mobx';
import { StatId } from '../../protocol/catalogues/enumerations.ts';
import { computeStatBonuses } from '../../rules/stats/statTotals.ts';
import { statOf } from '../../rules/stats/statVector.ts';
import { catalogues } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { characterMenuState } from './characterMenu.ts';

/** The stats in the equipment set that the menu shows. */
const bonuses = computed(() =>
  computeStatBonuses(
    {
      level: currentLevel(),
      masteryData: dataStore.read('masteryData'),
      equipmentSet: dataStore.read('dungEquipSet')[characterMenuState.set],
      meals: dataStore.read('dungItems').meals,
    },
    catalogues,
  ),
);

/** The total, or the character's own part with what the equipment adds. */
export const shownStat = (stat: StatId): { value: number; equipment?: number } => {
  const { own, equipment, total } = bonuses.get();
  if (!characterMenuState.statDetailsShown) return { value: statOf(total, stat) };
  return { value: statOf(own, stat), equipment: statOf(equipment, stat) };
};

interface StatRow {
  stat: StatId;
  icon: string;
}

const row = (stat: StatId, icon: number): StatRow => ({ stat, icon: `icons/${icon}.png` });

/** A row of the panel on each side, from the top. `inner` is how far it ends from the middle, `width` how long it is. */
export const statRows: readonly { left: StatRow; right: StatRow; inner: string; top: string; width: string }[] = [
  { left: row(StatId.attack, 14), right: row(StatId.magic, 15), inner: '5.75cqh', top: '0.35cqh', width: '37.5cqw' },
  {
    left: row(StatId.defense, 16),
    right: row(StatId.magicDefense, 17),
    inner: '7.25cqh',
    top: '3.45cqh',
    width: '34.4cqw',
  },
  { left: row(StatId.hp, 13), right: row(StatId.healPower, 21), inner: '7.45cqh', top: '7.5cqh', width: '33.25cqw' },
  {
    left: row(StatId.criticalChance, 23),
    right: row(StatId.evasion, 28),
    inner: '6.45cqh',
    top: '10.6cqh',
    width: '35.5cqw',
  },
  {
    left: row(StatId.criticalPower, 37),
    right: row(StatId.agility, 18),
    inner: '4.45cqh',
    top: '13.75cqh',
    width: '40cqw',
  },
];
