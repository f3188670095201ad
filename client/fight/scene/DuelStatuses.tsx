import { observer } from 'mobx-react-lite';
import { Blight } from '../../../rules/enumerations.ts';
import { showBlightInfo } from '../fighterInfo.tsx';
import type { ShownFighter } from '../playback/shownFighter.ts';
import { BlightBadge } from './BlightBadge.tsx';
import { BlightGlow } from './BlightGlow.tsx';
import styles from './DuelStatuses.module.css';
import { FighterStatusRow } from './FighterStatuses.tsx';
import { StatusTitle } from './StatusTitle.tsx';

const Statuses = observer(({ shown, onRight = false }: { shown: ShownFighter; onRight?: boolean }) => (
  <FighterStatusRow statuses={shown.statuses} onRight={onRight} />
));

const Badge = ({ blight }: { blight: Blight }) => (
  <button type="button" className={styles.badge} inert={blight === Blight.none} onClick={() => showBlightInfo(blight)}>
    <BlightBadge blight={blight} />
  </button>
);

interface Props {
  own: ShownFighter;
  enemy: ShownFighter;
  /** Whether anybody sees it. */
  open: boolean;
}

/** Blights and status effects of one fighter against one: what counts while a turn plays. */
export const DuelStatuses = observer(({ own, enemy, open }: Props) => (
  <section className={styles.panel} aria-label="Status">
    {open && <BlightGlow blights={[own.blight, enemy.blight]} />}
    <StatusTitle own={own.blight} enemy={enemy.blight} />
    <div className={styles.rows}>
      <Statuses shown={own} />
      <Statuses shown={enemy} onRight />
    </div>
    <div className={styles.badges}>
      <Badge blight={own.blight} />
      <Badge blight={enemy.blight} />
    </div>
  </section>
));
