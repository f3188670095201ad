/*
 * Builds the list of pictures for the village's areas, open and locked. PLACES pairs each area
 * with its painters, and the map table says how many frames it has and at which level it opens.
 * Painting waits until a picture's draw function is called, and each call starts on a fresh square
 * tile. Still and moving parts become separate pictures where a place has both.
 */
import { mapAreaTable } from '../../../rules/mapAreas.ts';
import { Bitmap } from '../../bitmap.ts';
import type { Picture } from '../../picture.ts';
import { stamp } from '../brush.ts';
import { EMBER, GOLD, INK, type Ramp, STONE } from '../palette.ts';
import {
  challenge,
  challengeMoves,
  dungeon,
  dungeonMoves,
  grandDungeon,
  multiplayer,
  multiplayerMoves,
} from './gates.ts';
import {
  arena,
  arenaMoves,
  bestiary,
  bestiaryMoves,
  leaderboard,
  leaderboardMoves,
  maker,
  makerMoves,
  mastery,
  masteryMoves,
} from './halls.ts';
import { armory, armoryMoves, canteen, house, houseMoves, shop, shopMoves } from './homes.ts';

/** An area is drawn 0.35 of the map's width wide, so its points are as large as the map's. */
const SIDE = 70;

/**
 * Six shades from dark to light, which replace the colours of a locked place by brightness.
 */
const SLEEP: Ramp = [0xff1c2036, 0xff262c45, 0xff353c57, 0xff4a526b, 0xff646c80, 0xff858b97];

interface Place {
  area: number;
  /** What never moves; an area without it is drawn whole in each frame. */
  still?: (tile: Bitmap) => void;
  /**
   * Gets the frame's number, counted from 0; a locked area without a still part is drawn with
   * frame 0.
   */
  moves: (tile: Bitmap, frame: number) => void;
}

const PLACES: Place[] = [
  { area: 2, still: dungeon, moves: dungeonMoves },
  { area: 3, still: armory, moves: armoryMoves },
  { area: 4, still: house, moves: houseMoves },
  { area: 5, still: mastery, moves: masteryMoves },
  { area: 6, moves: canteen },
  { area: 7, still: bestiary, moves: bestiaryMoves },
  { area: 8, still: maker, moves: makerMoves },
  { area: 9, still: challenge, moves: challengeMoves },
  { area: 10, still: leaderboard, moves: leaderboardMoves },
  { area: 11, still: shop, moves: shopMoves },
  { area: 12, still: arena, moves: arenaMoves },
  { area: 13, moves: grandDungeon },
  { area: 14, still: multiplayer, moves: multiplayerMoves },
];

function tile(...painters: ((tile: Bitmap) => void)[]): Bitmap {
  const bitmap = new Bitmap(SIDE, SIDE);
  // Painters share the one bitmap, so a later one covers an earlier one.
  for (const paint of painters) paint(bitmap);
  return bitmap;
}

function laid(below: Bitmap, above: Bitmap): Bitmap {
  // Draws into the lower bitmap itself and hands that same one back.
  below.draw(above, 0, 0);
  return below;
}

/** A place that isn't open yet: its fires are out, and the dusk lies over it. */
function asleep(bitmap: Bitmap): Bitmap {
  return bitmap.map((colour) => {
    // Empty points stay empty, and INK stays as it is so that the outline keeps its darkness.
    if (colour >>> 24 === 0 || colour === INK) return colour;
    if (EMBER.includes(colour)) return SLEEP[0]!;
    // The weights add up to 10, so grey runs from 0 to 255. GOLD[3] has 245, 196 and 69, which
    // gives 185.3; divided by 44 and rounded down, that is step 4.
    const grey = (((colour >>> 16) & 255) * 3 + ((colour >>> 8) & 255) * 5 + (colour & 255) * 2) / 10;
    return SLEEP[Math.min(SLEEP.length - 1, Math.floor(grey / 44))]!;
  });
}

function padlock(bitmap: Bitmap): void {
  stamp(
    bitmap,
    28,
    27,
    [
      '....sssss....',
      '...sstttss...',
      '..ss.....ss..',
      '..ss.....ss..',
      '..st.....st..',
      '..st.....st..',
      'lyyyyyyyyyyyo',
      'lyyyyyyyyyyyo',
      'lyyyykkkyyyyo',
      'lyyyykkkyyyyo',
      'lyyyyykyyyyyo',
      'lyyyyykyyyyyo',
      'lyyyyyyyyyyoo',
      '.ooooooooooo.',
    ],
    { s: STONE[4]!, t: STONE[3]!, l: GOLD[4]!, y: GOLD[2]!, o: GOLD[1]!, k: INK },
  );
}

export function areaPictures(): Picture[] {
  const pictures: Picture[] = [];
  for (const { area, still, moves } of PLACES) {
    const { level, mapPlace } = mapAreaTable[area]!;
    if (still) pictures.push({ name: `background/map/area/${area}b.png`, draw: () => tile(still).outlined(INK) });
    for (let frame = 0; frame < mapPlace!.animation.frames; frame++) {
      const draw = () => {
        const drawn = tile((bitmap) => moves(bitmap, frame));
        // Frames that lie over a still picture get no outline of their own; a place drawn whole
        // needs it here.
        return still ? drawn : drawn.outlined(INK);
      };
      pictures.push({ name: `background/map/area/${area}.${frame}.png`, draw });
    }
    // Areas of level 1 get no locked pictures.
    if (level === 1) continue;
    const sleeping = still ?? ((bitmap: Bitmap) => moves(bitmap, 0));
    // The outline is added before the colours are dimmed, so asleep meets it as INK and leaves it
    // alone.
    const closed = () => asleep(tile(sleeping).outlined(INK));
    const lock = () => tile(padlock).outlined(INK);
    const name = `background/map/areaLocked/${area}`;
    // With a still part, the dimmed place takes the b name and the padlock the plain one. Without
    // it, both are merged into a single picture.
    if (still) pictures.push({ name: `${name}b.png`, draw: closed }, { name: `${name}.png`, draw: lock });
    else pictures.push({ name: `${name}.png`, draw: () => laid(closed(), lock()) });
  }
  return pictures;
}
