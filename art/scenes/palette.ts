/*
 * Holds the shared colours as 0xAARRGGBB numbers, all fully opaque. Drawing code picks shades by
 * index, and the ramps differ in length: STONE, WOOD and EMBER have six steps, LAVA four, the
 * others five.
 */
import type { Colour } from '../bitmap.ts';

/** A material's colours, from its deepest shadow to its brightest light. */
export type Ramp = readonly Colour[];

export const INK: Colour = 0xff17121f;

export const STONE: Ramp = [0xff242536, 0xff3a3d52, 0xff575d72, 0xff7f8694, 0xffafb4b5, 0xffdedccb];
export const WOOD: Ramp = [0xff2c1a24, 0xff4c2c2c, 0xff733f2e, 0xff9d5f38, 0xffc78a4c, 0xffeab976];
export const PLASTER: Ramp = [0xff5a4350, 0xff8a6558, 0xffbd9068, 0xffe2bd85, 0xfff6dfae];
export const RED: Ramp = [0xff45192c, 0xff6f2433, 0xff9f3838, 0xffcb5740, 0xffec8655];
export const BLUE: Ramp = [0xff1d2347, 0xff2b3b70, 0xff3d5c9c, 0xff5c8bc4, 0xff95c2e0];
export const VIOLET: Ramp = [0xff2a1a46, 0xff46296f, 0xff6b3f9c, 0xff9a62c6, 0xffcf9be6];
export const GREEN: Ramp = [0xff12302f, 0xff1d4a3c, 0xff336c47, 0xff5a9350, 0xff97bd60];
export const GOLD: Ramp = [0xff5b3420, 0xff935a25, 0xffd0912f, 0xfff5c445, 0xffffeb94];
/**
 * The locked village areas compare points with these exact values to put fires out, so another
 * material sharing one of them would go dark too.
 */
export const EMBER: Ramp = [0xff7a1f22, 0xffc23b20, 0xfff0701f, 0xffffab2e, 0xffffe07a, 0xfffff6cf];
export const TEAL: Ramp = [0xff10424c, 0xff157a78, 0xff1bc49e, 0xff49ebc6, 0xffc4fff0];
export const LAVA: Ramp = [0xff8a2018, 0xffd4441c, 0xffff8a24, 0xffffd05a];
