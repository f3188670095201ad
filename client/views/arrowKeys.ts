import type { KeyboardEvent } from 'react';

/** Leads the keyboard from one button of a group to the next, and from the last to the first. */
export const stepWith = (back: string, onward: string) => (event: KeyboardEvent<HTMLElement>) => {
  if (event.key !== back && event.key !== onward) return;
  event.preventDefault();
  const buttons = [...event.currentTarget.querySelectorAll('button')];
  const next = buttons.indexOf(event.target as HTMLButtonElement) + (event.key === onward ? 1 : -1);
  buttons.at(next % buttons.length)?.focus();
};
