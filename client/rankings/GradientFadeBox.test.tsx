// @vitest-environment happy-dom
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { GradientFadeBox } from './GradientFadeBox.tsx';

it('lays the gradient before over the new one, and nothing over the first', () => {
  const title = (gradient: string) => (
    <GradientFadeBox gradient={gradient}>{(shown) => <b>{shown}</b>}</GradientFadeBox>
  );
  const { rerender } = render(title('teal'));
  const shown = () => screen.getAllByText(/./, { selector: 'b' }).map(({ textContent }) => textContent);
  // Rendering again with the same gradient adds no second layer, since nothing has been put into
  // `before` yet.
  rerender(title('teal'));
  expect(shown()).toEqual(['teal']);
  rerender(title('red'));
  expect(shown()).toEqual(['red', 'teal']);
  // Only one earlier gradient is kept: red now lies on top, and teal is gone.
  rerender(title('gold'));
  expect(shown()).toEqual(['gold', 'red']);
});
