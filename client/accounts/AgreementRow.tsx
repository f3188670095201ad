/*
 * Shows the agreement to the terms as a row with a tick box. A tap only asks; the tick follows the
 * shared agreement state, which the observer watches.
 */
import { observer } from 'mobx-react-lite';
import { CheckedGlyph, UncheckedGlyph } from '../views/glyphs.ts';
import styles from './AgreementRow.module.css';
import { agreement, askToAgree } from './agreement.ts';

/** Ticks itself when the player agrees to the terms that it opens. */
export const AgreementRow = observer(() => {
  // Read during the render, so that a change of the agreement renders the row again.
  const { agreed } = agreement;
  return (
    <button type="button" aria-pressed={agreed} className={styles.row} onClick={() => askToAgree()}>
      <span className={styles.box}>{agreed ? <CheckedGlyph /> : <UncheckedGlyph />}</span>
      <span>
        I agree to the <u>Terms of Use</u> and <u>Privacy Policy</u>.
      </span>
    </button>
  );
});
