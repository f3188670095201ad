import { u8 } from '../blocks.ts';
import { question } from '../exchange.ts';

/** A villager has explained the next thing in a place, from 1 to 18. */
export const advanceTutorial = question(25, { place: u8 }, { status: u8 });
/** Lets the villagers explain everything again. */
export const resetTutorial = question(26, {}, { status: u8 });
