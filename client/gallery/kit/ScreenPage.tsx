/*
 * Shows a title bar with two tabs above a pair of layers, where the selected tab decides which
 * layer is the first choice.
 */
import { useState } from 'react';
import { EmptyNote } from '../../views/EmptyNote.tsx';
import { EitherLayer } from '../../views/FadingLayer.tsx';
import { SlidingTabBar } from '../../views/SlidingTabBar.tsx';
import { TitleBar } from '../../views/TitleBar.tsx';

/**
 * The tabs differ in their names alone. Their order matters, because the page refers to them by
 * index.
 */
const tabs = ['Empty', 'Full'].map((name) => ({ name, width: '30cqw', gradient: 'var(--violet)' }));

/** The frame of a screen with a list, and what stands there without one. */
export const ScreenPage = () => {
  // An index into `tabs`: 0 is "Empty" and picks the first note, while any other value picks the
  // second.
  const [tab, setTab] = useState(0);
  return (
    <>
      <EitherLayer
        isFirst={tab === 0}
        first={<EmptyNote>There is nothing here yet.</EmptyNote>}
        second={<EmptyNote>There is everything.</EmptyNote>}
      />
      <TitleBar height="15cqh" titleSize="5cqh">
        <SlidingTabBar label="List" tabs={tabs} selected={tab} onChange={setTab} height="5cqh" />
        <h2>Title</h2>
      </TitleBar>
    </>
  );
};
