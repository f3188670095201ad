import { type ReactNode, useEffect, useRef } from 'react';
import { useDialog } from '../app/useDialog.ts';
import { useGrown } from './grown.ts';
import { PanelCloseButton } from './PanelCloseButton.tsx';
import { PulsingRing } from './PulsingIconButton.tsx';
import styles from './SlideInMenuButton.module.css';

interface Props {
  label: string;
  /** The upper corner where it stands. */
  side?: 'left' | 'right';
  open: boolean;
  /** Whoever opens and closes it is heard, too. */
  onToggle: (open: boolean) => void;
  /** There is something new inside. */
  attention?: boolean;
  /** The picture that shows while it is closed. */
  face: ReactNode;
  /** The panel; it shows once it has grown. */
  children: ReactNode;
  /** A CSS colour for the frame. */
  colour: string;
  /** CSS lengths of the open panel. */
  width?: string;
  height?: string;
}

const Menu = ({ label, onClose, children }: { label: string; onClose: () => void; children: ReactNode }) => (
  <div
    ref={useDialog<HTMLDivElement>(onClose)}
    className={styles.content}
    role="dialog"
    aria-label={label}
    tabIndex={-1}
  >
    {children}
    <div className={styles.foot}>
      <PanelCloseButton onClick={onClose} />
    </div>
  </div>
);

/** A picture in an upper corner of the screen that grows into a panel. */
export const SlideInMenuButton = ({
  label,
  side = 'right',
  open,
  onToggle,
  attention,
  face,
  children,
  colour,
  width = '100cqw',
  height = '100cqh',
}: Props) => {
  const grown = useGrown(open);
  const button = useRef<HTMLButtonElement>(null);
  const wasOpen = useRef(open);
  // The panel had the keyboard's attention, and its button takes it back.
  useEffect(() => {
    if (wasOpen.current && !open) button.current!.focus({ preventScroll: true });
    wasOpen.current = open;
  }, [open]);

  return (
    <div className={styles.corner} data-side={side} data-open={open} style={{ color: colour }}>
      {attention && !open && <PulsingRing />}
      <div className={styles.panel} style={open ? { width, height } : undefined}>
        {open ? (
          grown && (
            <Menu label={label} onClose={() => onToggle(false)}>
              {children}
            </Menu>
          )
        ) : (
          <button
            ref={button}
            type="button"
            aria-label={label}
            aria-expanded={false}
            className={styles.face}
            onClick={() => onToggle(true)}
          >
            {face}
          </button>
        )}
      </div>
    </div>
  );
};
