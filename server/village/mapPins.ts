/*
 * Answers the request to pin an area to the left or right of another, checking everything before
 * it changes the character.
 */
import { DeedStatus } from '../../protocol/exchange.ts';
import { setMapPin } from '../../protocol/messages/village.ts';
import { mapAreaTable } from '../../rules/mapAreas.ts';
import { answer } from '../handlers.ts';

/** Which areas stand beside a home area. None stands there twice. */
export const mapPins = [
  answer(setMapPin, ({ character: { basicData, mapPins } }, { area, side, pin }) => {
    const pins = mapPins[area];
    const { level, mapPlace } = mapAreaTable[pin] ?? {};
    // An unknown pin has no mapPlace either, so it is refused before its missing level could
    // matter.
    if (!pins || side > 1 || !mapPlace || basicData.level < level!) return { status: DeedStatus.refused };
    const [own, other] = side === 0 ? (['left', 'right'] as const) : (['right', 'left'] as const);
    // Pinning the same area again on its own side is accepted.
    if (pin === area || pin === pins[other]) return { status: DeedStatus.refused };
    pins[own] = pin;
    return { status: DeedStatus.done };
  }),
];
