import type { StatValue } from '../../protocol/catalogues/records.ts';
import { statusEffectAt } from '../catalogue/tables.ts';
import { GameIcon } from './GameIcon.tsx';
import { OutlinedText } from './OutlinedText.tsx';
import styles from './StatGainChip.module.css';
import { showStatInfo } from './statInfo.ts';

/** What something adds to a stat, as high as the text around it is large. A tap explains the stat. */
export const StatGainChip = ({ stat, value }: StatValue) => (
  <button
    type="button"
    aria-label={`+${value} ${statusEffectAt(stat).name}`}
    className={styles.chip}
    onClick={() => showStatInfo(stat)}
  >
    <GameIcon source={`se/${stat}.png`} width="1em" height="1em" />
    <OutlinedText outline={2}>+{value}</OutlinedText>
  </button>
);
