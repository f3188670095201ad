/*
 * Pins the arena pick to its bytes: message 55, hero 3, then skin 300 as 44, 1, low byte first.
 */
import { checkFrames } from '../testing/checkFrames.ts';
import { pickHero } from './arena.ts';

checkFrames([['hero 3 with skin 300', pickHero.request, { hero: 3, skin: 300 }, [55, 3, 44, 1]]]);
