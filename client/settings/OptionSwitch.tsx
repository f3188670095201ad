/*
 * Ties one option in the store to a switch: the observer follows the stored value, and a flip goes
 * through setOption, which also saves it to the server.
 */
import { observer } from 'mobx-react-lite';
import { dataStore } from '../store/dataStore.ts';
import type { Options } from '../store/values.ts';
import { SwitchRow } from '../views/SwitchRow.tsx';
import { setOption } from './options.ts';

export const OptionSwitch = observer(({ label, option }: { label: string; option: keyof Options }) => (
  <SwitchRow label={label} on={dataStore.read('optionData')[option]} onChange={(on) => setOption(option, on)} />
));
