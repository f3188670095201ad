import type { CSSProperties, ReactNode } from 'react';
import styles from './OutlinedText.module.css';

interface Props {
  children: ReactNode;
  /** How thick the stroke is, in points of the screen. Half of it lies outside the letters. */
  outline?: number;
  outlineColour?: string;
  className?: string;
  style?: CSSProperties;
}

/** Text that stays readable on any ground. */
export const OutlinedText = ({ children, outline = 1.5, outlineColour, className = '', style }: Props) => (
  <span
    className={`${styles.outlined} ${className}`}
    style={{ WebkitTextStrokeWidth: `${outline}px`, WebkitTextStrokeColor: outlineColour, ...style }}
  >
    {children}
  </span>
);
