import { as, u8, u16 } from '../blocks.ts';
import { question } from '../exchange.ts';

export const PickStatus = { stored: 0, refused: 1 } as const;
export type PickStatus = (typeof PickStatus)[keyof typeof PickStatus];

/** Who fights for the player in the arena, and in which skin. Hero 0, without a skin, is the character itself. */
export const pickHero = question(55, { hero: u8, skin: u16 }, { status: as<PickStatus>(u8) });
