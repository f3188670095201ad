/*
 * A text box whose text lives with the parent: each keystroke goes out through `onChange` and
 * returns as `value`. Enter submits that value and then drops the focus, which hides an on-screen
 * keyboard. Buttons beside the input hide the keyboard or empty the text.
 */
import { type KeyboardEvent, useRef } from 'react';
import { ClearGlyph, KeyboardGlyph } from './glyphs.ts';
import styles from './TextInputBox.module.css';

interface Props {
  value: string;
  onChange: (value: string) => void;
  /** Shows while nothing is typed, and names the box. */
  hint: string;
  /**
   * Limits what players type, not a longer `value` that the parent sets.
   */
  maxLength: number;
  /** Runs when the player is done typing; then the keyboard goes. */
  onSubmit?: (value: string) => void | Promise<void>;
  /** CSS lengths. */
  width?: string;
  fontSize?: string;
  underline?: string;
}

const hideKeyboard = () => (document.activeElement as HTMLElement | null)?.blur();

/** Where players type names and codes. */
export const TextInputBox = ({
  value,
  onChange,
  hint,
  maxLength,
  onSubmit,
  width = '70cqw',
  fontSize = '3cqh',
  underline = 'var(--white)',
}: Props) => {
  const input = useRef<HTMLInputElement>(null);

  const submit = async (event: KeyboardEvent) => {
    // While an input method is composing, Enter confirms the characters and must not submit half a
    // word.
    if (event.key !== 'Enter' || event.nativeEvent.isComposing) return;
    // Awaited, so the focus stays in the box until a promise from `onSubmit` is fulfilled.
    await onSubmit?.(value);
    hideKeyboard();
  };

  return (
    <div className={styles.box} style={{ width, borderColor: underline }}>
      <button type="button" className={styles.hide} aria-label="Hide keyboard" onClick={hideKeyboard}>
        <KeyboardGlyph />
      </button>
      <input
        ref={input}
        className={styles.input}
        style={{ fontSize }}
        value={value}
        onChange={(event) => onChange(event.target.value)}
        onKeyDown={submit}
        placeholder={hint}
        aria-label={hint}
        maxLength={maxLength}
        enterKeyHint="done"
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect="off"
        spellCheck={false}
      />
      {value && (
        <button
          type="button"
          aria-label="Clear"
          onClick={() => {
            onChange('');
            // This button disappears with the text, so the input takes the focus back and typing
            // can go on.
            input.current?.focus();
          }}
        >
          <ClearGlyph />
        </button>
      )}
    </div>
  );
};
