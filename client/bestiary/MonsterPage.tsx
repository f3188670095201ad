/*
 * Lays out the page of one monster from its catalogue record and the player's bestiaryData. The
 * name and picture need a sighting or a capture, the ratings need a capture. When the page is
 * opened with a capture action, the trap takes the place of the ratings until the monster is
 * captured.
 */
import { observer } from 'mobx-react-lite';
import { CAPTURE_LEVEL } from '../../rules/levels.ts';
import { monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { textGradient } from '../views/colours.ts';
import { FittingLine } from '../views/FittingLine.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { CheckGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import type { MonsterPanelValues } from './bestiaryEntry.ts';
import { CaptureBlock } from './CaptureBlock.tsx';
import { MonsterCountsPanel } from './MonsterCountsPanel.tsx';
import styles from './MonsterPage.module.css';
import { MonsterRatings } from './MonsterRatings.tsx';
import { MonsterStatsPanel } from './MonsterStatsPanel.tsx';

/**
 * For the names of bosses; the others get silver.
 */
const gold = textGradient(['var(--white)', '#f5c400', '#635000'], [0.2, 0.65, 1]);
const silver = textGradient(['var(--white)', '#d5e8e7', 'var(--grey)'], [0.2, 0.65, 1]);

/** A monster as the player knows it: a shadow, a rumour, or an open book once it is captured. */
export const MonsterPage = observer(({ monster, capture }: MonsterPanelValues) => {
  const { name, boss, capturable, ratings } = monsterAt(monster);
  // A monster that the player never met has no entry, which reads as not seen and not captured.
  const { seen = 0, captured = false } = dataStore.read('bestiaryData')[monster] ?? {};
  // The same rule as on the cards of the list, so that a monster hidden there isn't given away
  // here.
  const unknown = seen === 0 && !captured;
  const shownName = unknown ? '???' : name;
  // True only when the caller passed a capture action and there is still something to capture.
  // Then the ratings and their hint are left out, and the trap appears from CAPTURE_LEVEL on;
  // below that level neither shows. Once captured, the page looks the same as outside a fight.
  const inFight = capture !== undefined && !captured;
  return (
    <article className={styles.page} aria-label={shownName} data-boss={boss}>
      <h2 className={styles.title}>
        <FittingLine>
          <OutlinedText outline={2} gradient={boss ? gold : silver}>
            {shownName}
          </OutlinedText>
        </FittingLine>
      </h2>
      <div className={styles.head}>
        <div className={styles.picture}>
          <GameIcon
            source={`monsters/${monster}.png`}
            width="min(25cqw, 14cqh)"
            height="min(25cqw, 14cqh)"
            tint={unknown ? 'var(--grey)' : undefined}
          />
          {captured && (
            <span className={styles.captured} role="img" aria-label="Captured">
              <CheckGlyph />
            </span>
          )}
        </div>
        <MonsterCountsPanel monster={monster} />
      </div>
      {!inFight && (
        <div className={styles.ratings}>
          {captured ? (
            <MonsterRatings ratings={ratings} width="40cqw" height="2.5cqh" />
          ) : (
            <p>{capturable ? 'Capture this monster to see its stats.' : "This monster can't be captured."}</p>
          )}
        </div>
      )}
      <MonsterStatsPanel monster={monster} />
      {inFight && currentLevel() >= CAPTURE_LEVEL && <CaptureBlock onClick={capture} />}
    </article>
  );
});
