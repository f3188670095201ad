import { as, u8 } from '../blocks.ts';
import { type DeedStatus, question } from '../exchange.ts';

/** A villager has explained the next thing in a place, from 1 to 18. */
export const advanceTutorial = question(25, { place: u8 }, { status: as<DeedStatus>(u8) });
/** Lets the villagers explain everything again. */
export const resetTutorial = question(26, {}, { status: as<DeedStatus>(u8) });

/** Puts an area into the bar beside a home area: side 0 left, 1 right. */
export const setMapPin = question(121, { area: u8, side: u8, pin: u8 }, { status: as<DeedStatus>(u8) });
