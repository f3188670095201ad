import type { LogLine } from '../../../rules/fight/playback/sceneChange.ts';
import { FighterIcon } from './FighterIcon.tsx';
import styles from './LogText.module.css';

/** A line of the fight's log, with names in the colours of their sides. */
export const LogText = ({ line }: { line: LogLine }) =>
  line.map(({ text, side, badge, isSkill }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a line only ever grows at its end
    <span key={place} className={isSkill || side ? styles.name : undefined} data-side={side}>
      {badge !== undefined && (
        <span className={styles.badge}>
          <FighterIcon slot={badge} size="2.5cqh" />
        </span>
      )}
      {text}
    </span>
  ));
