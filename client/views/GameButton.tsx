import styles from './GameButton.module.css';
import { OutlinedText } from './OutlinedText.tsx';

interface Props {
  label: string;
  onClick: () => void;
  /** A greyed button still takes taps, so that it can say why it is grey. */
  enabled?: boolean;
  /** Takes no taps yet, and looks as always. */
  disabled?: boolean;
  /** CSS lengths, such as "47.5cqw". */
  width: string;
  height: string;
  fontSize: string;
  fontWeight?: number;
  lineHeight?: number;
  gradient?: string;
  radius?: string;
  /** The label's, while enabled. */
  outline?: number;
  /** The colours slide to and fro, to invite players to go on. */
  sliding?: boolean;
}

export const GameButton = ({
  label,
  onClick,
  enabled = true,
  disabled,
  outline = 1.5,
  gradient,
  radius,
  sliding,
  ...text
}: Props) => (
  <button
    type="button"
    className={`${enabled ? styles.button : styles.greyed} ${sliding ? styles.sliding : ''}`}
    aria-disabled={!enabled}
    disabled={disabled}
    onClick={onClick}
    style={{ ...text, background: gradient, borderRadius: radius }}
  >
    <OutlinedText outline={enabled ? outline : 0.5}>{label}</OutlinedText>
  </button>
);
