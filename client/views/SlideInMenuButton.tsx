import { type ReactNode, useEffect, useRef } from 'react';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { useGrown } from './grown.ts';
import { PanelCloseButton } from './PanelCloseButton.tsx';
import { PulsingRing } from './PulsingIconButton.tsx';
import styles from './SlideInMenuButton.module.css';

interface Props {
  label: string;
  open: boolean;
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

/** A picture in the upper right corner that grows into a panel. */
export const SlideInMenuButton = ({
  label,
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

  const panel = useRef<HTMLDivElement>(null);
  const toggled = useRef(false);
  // The button that had the keyboard's attention is gone; the first one of what came in its place takes it over.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the buttons change when it has grown or closes
  useEffect(() => {
    if (toggled.current) panel.current!.querySelector('button')?.focus();
  }, [grown]);

  const toggle = () => {
    toggled.current = true;
    onToggle(!open);
    playSoundEffect(MenuSound.tap);
  };
  return (
    <div className={styles.corner} data-open={open} style={{ color: colour }}>
      {attention && !open && <PulsingRing />}
      <div ref={panel} className={styles.panel} style={open ? { width, height } : undefined}>
        {open ? (
          grown && (
            <div className={styles.content}>
              {children}
              <div className={styles.close}>
                <PanelCloseButton onClick={toggle} />
              </div>
            </div>
          )
        ) : (
          <button type="button" aria-label={label} aria-expanded={false} className={styles.face} onClick={toggle}>
            {face}
          </button>
        )}
      </div>
    </div>
  );
};
