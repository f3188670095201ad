// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeAll, expect, it } from 'vitest';
import { closeAllPopups, closeOverlaySlot, overlays } from '../app/overlays.ts';
import { type PanelTable, providePanels } from '../app/panels.tsx';
import { ColourPickerPanel } from './ColourPickerPanel.tsx';
import { showColourPicker } from './colourPicker.ts';

// Registers just the one panel that these tests open, hence the cast to the full table.
beforeAll(() => providePanels(async () => ({ colourPicker: async () => ColourPickerPanel }) as PanelTable));
afterEach(cleanup);

/**
 * Opening a panel is asynchronous, so this waits until slot 1 is filled. It renders the slot's
 * view itself, then clicks the colours in the order given.
 */
const pick = async (...colours: string[]): Promise<void> => {
  await expect.poll(() => overlays.slots[1]).toBeDefined();
  render(overlays.slots[1]!.view);
  for (const name of colours) fireEvent.click(await screen.findByRole('button', { name }));
};

// Both picks only replace the current colour; closing the slot makes the last one, #704be7, the
// result with full alpha.
it('gives the colour that was picked last', async () => {
  const colour = showColourPicker(1, 0xff000001);
  await pick('#6faf26', '#704be7');
  closeOverlaySlot(1);
  expect(await colour).toBe(0xff704be7);
});

// The second call waits its turn. `closeAllPopups` discards the pick, and the second panel, closed
// without one, returns its own starting colour.
it('gives the old colour back when another page takes the panel away, and then opens for who waited', async () => {
  const colour = showColourPicker(0, 0xff000001);
  const next = showColourPicker(0, 0xff000002);
  await pick('#6faf26');
  closeAllPopups();
  expect(await colour).toBe(0xff000001);
  await expect.poll(() => overlays.slots[1]).toBeDefined();
  closeOverlaySlot(1);
  expect(await next).toBe(0xff000002);
});
