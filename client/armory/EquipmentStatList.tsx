import { LAST_PIECE_LEVEL } from '../../rules/armory/forging.ts';
import { equipmentAt, statusEffectAt } from '../catalogue/tables.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './EquipmentStatList.module.css';

interface Props {
  item: number;
  /** 0 to 4. */
  level: number;
  /** A CSS length. */
  size?: string;
  /** All in one line. */
  inline?: boolean;
}

/** What a piece adds to the stats at a level. */
export const EquipmentStatList = ({ item, level, size = 'min(6cqw, 3cqh)', inline = false }: Props) => (
  <ul className={styles.stats} data-inline={inline} style={{ fontSize: size }}>
    {equipmentAt(item).stats[Math.min(LAST_PIECE_LEVEL - 1, Math.max(0, level))]?.map(({ stat, value }) => (
      <li key={stat}>
        <GameIcon source={`se/${stat}.png`} label={statusEffectAt(stat).name} width="1em" height="1em" />
        {value > 0 ? '+' : '-'}
        {Math.abs(value)}
      </li>
    ))}
  </ul>
);
