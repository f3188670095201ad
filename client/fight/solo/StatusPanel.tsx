/*
 * Shows the blights and status effects of both fighters side by side, the hero's on the left. All
 * of it comes from fightPlayback, so the panel changes with the playback. The two blights also set
 * the colours of the panel through CSS variables. soloFightController decides just whether the
 * glow is drawn; the rest of the panel is there even while it is closed.
 */
import { observer } from 'mobx-react-lite';
import { Blight } from '../../../rules/enumerations.ts';
import { clipShapes } from '../../views/clipShapes.ts';
import { showBlightInfo } from '../fighterInfo.tsx';
import { fightPlayback } from '../playback/fightPlayback.ts';
import { BlightBadge } from '../scene/BlightBadge.tsx';
import { BlightGlow } from '../scene/BlightGlow.tsx';
import { blightColours } from '../scene/blightColours.ts';
import { FighterStatusRow } from '../scene/FighterStatuses.tsx';
import styles from './StatusPanel.module.css';
import { soloFightController } from './soloFightController.ts';

/**
 * One flag picks both the fighter and the side, so the two can't come apart.
 */
const Statuses = observer(({ onRight = false }: { onRight?: boolean }) => (
  <FighterStatusRow statuses={fightPlayback.fighters[onRight ? 1 : 0]!.statuses} onRight={onRight} />
));

/**
 * Without a blight the badge keeps its place, but `inert` stops taps, so no information is opened
 * for Blight.none.
 */
const Badge = ({ blight }: { blight: Blight }) => (
  <button type="button" className={styles.badge} inert={blight === Blight.none} onClick={() => showBlightInfo(blight)}>
    <BlightBadge blight={blight} />
  </button>
);

/** Blights and status effects of both fighters: what counts while a turn plays. */
export const StatusPanel = observer(() => {
  // The cast relies on the playback holding exactly two fighters, the hero first.
  const [hero, monster] = fightPlayback.fighters.map(({ blight }) => blight) as [Blight, Blight];
  return (
    <section
      className={styles.panel}
      aria-label="Status"
      style={{ '--hero': blightColours[hero], '--monster': blightColours[monster], '--edge': clipShapes.topNotch }}
    >
      {soloFightController.statusPanelOpen && <BlightGlow blights={[hero, monster]} />}
      <h2 className={styles.title}>Status</h2>
      <div className={styles.line} />
      <div className={styles.rows}>
        <Statuses />
        <Statuses onRight />
      </div>
      <div className={styles.badges}>
        <Badge blight={hero} />
        <Badge blight={monster} />
      </div>
    </section>
  );
});
