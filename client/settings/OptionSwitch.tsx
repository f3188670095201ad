import { observer } from 'mobx-react-lite';
import { dataStore } from '../store/dataStore.ts';
import type { Options } from '../store/values.ts';
import styles from './OptionSwitch.module.css';
import { setOption } from './options.ts';

export const OptionSwitch = observer(({ label, option }: { label: string; option: keyof Options }) => {
  const on = dataStore.read('optionData')[option];
  return (
    <button type="button" role="switch" aria-checked={on} className={styles.row} onClick={() => setOption(option, !on)}>
      <span className={styles.label}>{label}</span>
      <span className={styles.track}>
        <span className={styles.thumb} />
      </span>
    </button>
  );
});
