// @vitest-environment happy-dom
import { cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { Root } from './Root.tsx';

/**
 * One page for all routes, so the test holds whichever route is current.
 */
const Village = () => <p>The village</p>;
const pages = { login: Village, signUp: Village, mainMenu: Village, dung: Village, multi: Village, minigame: Village };
/**
 * Throws while it renders, which is where an error boundary can catch it.
 */
const FailingGuide = () => {
  throw new Error('This browser knows less than others');
};

afterEach(cleanup);

it('goes on without a guide that fails', () => {
  // Keeps the expected error out of the test's output.
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  render(<Root pages={pages} Guide={FailingGuide} />);
  expect(screen.getByText('The village')).toBeTruthy();
  expect(screen.queryByRole('alert')).toBeNull();
});
