import type { ReactNode } from 'react';
import { type CornerPlace, cornerLook } from './corner.ts';

interface Props extends CornerPlace {
  /** What it holds is not at its usual value. */
  highlighted: boolean;
  children: ReactNode;
}

/** A tab in the lower corner of a screen that holds a control, such as a filter. */
export const CornerTab = ({ highlighted, children, ...place }: Props) => (
  <div {...cornerLook(place, highlighted)}>{children}</div>
);
