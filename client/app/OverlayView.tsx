import type { ReactNode } from 'react';
import { ErrorBoundary } from './ErrorBoundary.tsx';
import styles from './OverlayView.module.css';
import { closeOverlaySlot, type OverlaySlot } from './overlays.ts';
import { useDialog } from './useDialog.ts';

/** A panel in the middle of a dark ground. What the panel leaves free closes it. */
export const OverlayView = ({ slot, children }: { slot: OverlaySlot; children: ReactNode }) => (
  <>
    <button type="button" className={styles.backdrop} aria-label="Close" onClick={() => closeOverlaySlot(slot)} />
    <div ref={useDialog<HTMLDivElement>(() => closeOverlaySlot(slot))} tabIndex={-1} className={styles.content}>
      <ErrorBoundary>{children}</ErrorBoundary>
    </div>
  </>
);
