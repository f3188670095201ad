/*
 * Lists the account's drastic actions in a folding section. Each entry pairs a label with the
 * function that a tap runs, and deleting stands out as a coloured button among plain ones.
 */
import { FoldingSection } from '../settings/FoldingSection.tsx';
import { LabelButton } from '../views/LabelButton.tsx';
import styles from './DangerZoneSection.module.css';
import { deleteAccount, requestMergeCode, resetTutorial, showResetAccountInfo } from './dangerZone.ts';

/**
 * The reset of the tutorial is wrapped so that the click event isn't passed to it as an argument.
 * Deleting must stay the bare function, because the list below recognises it by identity.
 */
const ways = [
  { label: 'Reset Account', act: showResetAccountInfo },
  { label: 'Delete Account', act: deleteAccount },
  { label: 'Reset Tutorial', act: () => resetTutorial() },
  { label: 'Merge Account', act: requestMergeCode },
];

/** What can't be undone. */
export const DangerZoneSection = () => (
  <FoldingSection title="Danger Zone" colour="var(--red)">
    {ways.map(({ label, act }) =>
      act === deleteAccount ? (
        <LabelButton key={label} label={label} colour="#ba1313" width="60cqw" onClick={act} />
      ) : (
        <button key={label} type="button" className={styles.way} onClick={act}>
          {label}
        </button>
      ),
    )}
  </FoldingSection>
);
