import { pickHero } from './arena.ts';
import { checkFrames } from './checkFrames.ts';

checkFrames([['hero 3 with skin 300', pickHero.request, { hero: 3, skin: 300 }, [55, 3, 44, 1]]]);
