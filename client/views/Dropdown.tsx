import { reaction } from 'mobx';
import { type ReactNode, type ToggleEvent, useEffect, useId, useRef, useState } from 'react';
import { dialogs } from '../app/confirmDialog.ts';
import { overlays } from '../app/overlays.ts';
import { stepWith } from './arrowKeys.ts';
import styles from './Dropdown.module.css';

export interface Option<T> {
  value: T;
  /** Names the option where it shows a picture. */
  name: string;
  view: ReactNode;
}

interface Props<T> {
  /** What is chosen here, such as "Element". */
  label: string;
  options: readonly Option<T>[];
  selected: T;
  onChange: (value: T) => void;
  enabled?: boolean;
  /** Stands before the chosen option. */
  icon?: ReactNode;
}

const step = stepWith('ArrowUp', 'ArrowDown');

/** The chosen option; a tap opens the list of all. An option that isn't in the list shows as the first one. */
export const Dropdown = <T extends string | number>({
  label,
  options,
  selected,
  onChange,
  enabled = true,
  icon,
}: Props<T>) => {
  const id = useId();
  const button = useRef<HTMLButtonElement>(null);
  const list = useRef<HTMLDivElement>(null);
  /** Most lists are never opened, and hold many pictures. */
  const [wasOpened, setWasOpened] = useState(false);
  const shown = options.find(({ value }) => value === selected) ?? options[0]!;

  // An open list lies above everything, also above what the player has to answer.
  useEffect(
    () =>
      reaction(
        () => [dialogs.shown, overlays.slots],
        () => list.current?.hidePopover?.(),
      ),
    [],
  );

  /** Opens the list over the button, as far as the screen leaves room. */
  const place = ({ newState }: ToggleEvent) => {
    if (newState !== 'open') return;
    const { left, top } = button.current!.getBoundingClientRect();
    const { offsetWidth, offsetHeight, style } = list.current!;
    style.left = `${Math.max(0, Math.min(left, innerWidth - offsetWidth))}px`;
    style.top = `${Math.max(0, Math.min(top, innerHeight - offsetHeight))}px`;
    list.current!.querySelector<HTMLElement>('[aria-selected="true"]')?.focus();
  };

  return (
    <>
      <button
        ref={button}
        type="button"
        aria-label={`${label}: ${shown.name}`}
        aria-haspopup="listbox"
        data-caption={label}
        disabled={!enabled}
        popoverTarget={id}
        className={styles.button}
      >
        {icon}
        {shown.view}
      </button>
      <div
        ref={list}
        id={id}
        popover="auto"
        role="listbox"
        aria-label={label}
        className={styles.list}
        onBeforeToggle={() => setWasOpened(true)}
        onToggle={place}
        onKeyDown={step}
        onClick={({ target, currentTarget }) => target === currentTarget && currentTarget.hidePopover()}
      >
        {wasOpened &&
          options.map(({ value, name, view }) => (
            <button
              key={value}
              type="button"
              role="option"
              aria-label={name}
              aria-selected={value === shown.value}
              className={styles.option}
              popoverTarget={id}
              popoverTargetAction="hide"
              onClick={() => onChange(value)}
            >
              {view}
            </button>
          ))}
      </div>
    </>
  );
};
