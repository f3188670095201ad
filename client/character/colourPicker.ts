import type { Colour } from '../../rules/numbers.ts';
import { openPanel, overlayGone } from '../app/overlays.ts';
import { OneByOne } from '../platform/oneByOne.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    colourPicker: {
      /** The look that is shown in the colour; 0 for none. */
      skin: number;
      colour: Colour;
      onPick: (colour: Colour) => void;
    };
  }
}

const SLOT = 1;
const oneByOne = new OneByOne();

/** Lets the player choose a colour. What was picked counts when the player closes the panel, not when another page does. */
export const showColourPicker = (skin: number, colour: Colour): Promise<Colour> =>
  oneByOne.run(async () => {
    let chosen = colour;
    let current = colour;
    const onPick = (picked: Colour) => {
      current = picked;
    };
    const onClose = () => {
      chosen = current;
    };
    openPanel('colourPicker', { skin, colour, onPick }, { slot: SLOT, onClose });
    await overlayGone(SLOT);
    return chosen;
  });
