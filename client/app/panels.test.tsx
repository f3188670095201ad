// @vitest-environment happy-dom
import { act, render } from '@testing-library/react';
import { type ComponentType, useState } from 'react';
import { expect, it, onTestFinished, vi } from 'vitest';
import type { Route } from './navigation.ts';
import { closeOverlaySlot, openPanel } from './overlays.ts';
import { type PanelTable, providePanels } from './panels.tsx';
import { Root } from './Root.tsx';
import { SidePanelLayer } from './SidePanelLayer.tsx';
import { closePanel, openSidePanel } from './sidePanel.ts';

/** Keeps what it was first opened with, as a panel does that fetches something. */
const Panel = ({ player }: { player?: string }) => <output>{useState(player)[0]}</output>;

it.each([
  ['panel', openPanel, closeOverlaySlot],
  ['side panel', openSidePanel, closePanel],
])('a %s begins anew with each opening', async (_name, open, close) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  providePanels(async () => ({ about: async () => Panel }) as unknown as PanelTable);
  const pages = { login: SidePanelLayer } as unknown as Record<Route, ComponentType>;
  const { container, unmount } = render(<Root pages={pages} />);
  const shown = async () => {
    await act(() => vi.advanceTimersByTimeAsync(50));
    return [...container.querySelectorAll('output')].map(({ textContent }) => textContent);
  };

  open('about', { player: 'Ana' });
  expect(await shown()).toEqual(['Ana']);
  open('about', { player: 'Ben' });
  expect(await shown()).toEqual(['Ben']);
  close();
  expect(await shown()).toEqual(['Ben']);
  open('about', { player: 'Cid' });
  expect(await shown()).toEqual(['Cid']);
  close();
  unmount();
});
