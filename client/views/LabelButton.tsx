import type { CSSProperties, ReactNode } from 'react';
import styles from './LabelButton.module.css';
import { OutlinedText } from './OutlinedText.tsx';

interface Props {
  /** A CSS colour. */
  colour: string;
  label: string;
  /** Shows in place of the label, which then only names the button. */
  children?: ReactNode;
  onClick: () => void;
  /** CSS lengths. */
  width?: string;
  height?: string;
  radius?: string;
  textStyle?: CSSProperties;
}

/** A button in one colour. A label that is too long fades out at the edge. */
export const LabelButton = ({
  colour,
  label,
  children,
  onClick,
  width = '40cqw',
  height = '5cqh',
  radius = '2.5px',
  textStyle,
}: Props) => (
  <button
    type="button"
    className={styles.button}
    aria-label={label}
    onClick={onClick}
    style={{ width, height, borderRadius: radius, background: colour }}
  >
    {children ?? (
      <OutlinedText className={styles.label} style={textStyle}>
        {label}
      </OutlinedText>
    )}
  </button>
);
