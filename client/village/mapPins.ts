/*
 * Lists the areas that may be pinned beside a home area and has the server confirm a choice.
 * `pinChoices` finds the candidates for a slot; `chooseMapPin` sends the chosen one and then
 * writes it into the local pins, from which the bar takes its tabs.
 */
import { setMapPin } from '../../protocol/messages/village.ts';
import { mapAreaTable } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playerAction } from '../app/playerAction.ts';
import { closePanel } from '../app/sidePanel.ts';
import { dataStore } from '../store/dataStore.ts';
import { isAreaOpen } from './areaLevels.ts';
import { selectAreaTab } from './villageMap.ts';

/** A place in the bar, beside a home area. */
export interface PinSlot {
  area: MapArea;
  side: 'left' | 'right';
}

declare module '../app/panels.tsx' {
  interface PanelValues {
    mapPin: PinSlot;
  }
}

/** No area stands on both sides. */
export const pinChoices = ({ area, side }: PinSlot): MapArea[] => {
  // The pin on the opposite side. The slot's own present pin isn't sorted out, so it can be
  // offered again.
  const other = dataStore.read('mapPins')[area]![side === 'left' ? 'right' : 'left'];
  return mapAreaTable.flatMap(({ mapPlace }, pin) =>
    mapPlace && isAreaOpen(pin) && pin !== area && pin !== other ? [pin] : [],
  );
};

export const chooseMapPin = playerAction({
  exchange: setMapPin,
  request: ({ area, side, pin }: PinSlot & { pin: MapArea }) => ({ area, side: side === 'left' ? 0 : 1, pin }),
  // A pin that already stands there needs no request.
  check: ({ area, side, pin }) => dataStore.read('mapPins')[area]![side] === pin && {},
  answers: {
    0: {
      store: ({ read }, _answer, { area, side, pin }) => {
        const mapPins = read('mapPins');
        return { mapPins: mapPins.with(area, { ...mapPins[area]!, [side]: pin }) };
      },
      sound: MenuSound.tap,
      // `selectAreaTab` looks the area up in the stored pins, so it shows the new one only once
      // `store` has run.
      after: (_answer, { side }) => {
        selectAreaTab(side);
        closePanel();
      },
    },
  },
});
