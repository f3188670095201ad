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

const SLEEP: Ramp = [0xff1c2036, 0xff262c45, 0xff353c57, 0xff4a526b, 0xff646c80, 0xff858b97];

interface Place {
  area: number;
  frames: number;
  /** What never moves; an area without it is drawn whole in each frame. */
  still?: (tile: Bitmap) => void;
  moves: (tile: Bitmap, frame: number) => void;
  locked: boolean;
}

const PLACES: Place[] = [
  { area: 2, frames: 6, still: dungeon, moves: dungeonMoves, locked: false },
  { area: 3, frames: 6, still: armory, moves: armoryMoves, locked: false },
  { area: 4, frames: 6, still: house, moves: houseMoves, locked: false },
  { area: 5, frames: 6, still: mastery, moves: masteryMoves, locked: false },
  { area: 6, frames: 6, moves: canteen, locked: true },
  { area: 7, frames: 4, still: bestiary, moves: bestiaryMoves, locked: true },
  { area: 8, frames: 6, still: maker, moves: makerMoves, locked: true },
  { area: 9, frames: 6, still: challenge, moves: challengeMoves, locked: true },
  { area: 10, frames: 6, still: leaderboard, moves: leaderboardMoves, locked: false },
  { area: 11, frames: 6, still: shop, moves: shopMoves, locked: false },
  { area: 12, frames: 6, still: arena, moves: arenaMoves, locked: true },
  { area: 13, frames: 6, moves: grandDungeon, locked: true },
  { area: 14, frames: 6, still: multiplayer, moves: multiplayerMoves, locked: true },
];

function tile(...painters: ((tile: Bitmap) => void)[]): Bitmap {
  const bitmap = new Bitmap(SIDE, SIDE);
  for (const paint of painters) paint(bitmap);
  return bitmap;
}

function laid(below: Bitmap, above: Bitmap): Bitmap {
  below.draw(above, 0, 0);
  return below;
}

/** A place that isn't open yet: its fires are out, and the dusk lies over it. */
function asleep(bitmap: Bitmap): Bitmap {
  return bitmap.map((colour) => {
    if (colour >>> 24 === 0 || colour === INK) return colour;
    if (EMBER.includes(colour)) return SLEEP[0]!;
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
  for (const { area, frames, still, moves, locked } of PLACES) {
    if (still) pictures.push({ name: `background/map/area/${area}b.png`, draw: () => tile(still).outlined(INK) });
    for (let frame = 0; frame < frames; frame++) {
      const draw = () => {
        const drawn = tile((bitmap) => moves(bitmap, frame));
        return still ? drawn : drawn.outlined(INK);
      };
      pictures.push({ name: `background/map/area/${area}.${frame}.png`, draw });
    }
    if (!locked) continue;
    const sleeping = still ?? ((bitmap: Bitmap) => moves(bitmap, 0));
    const closed = () => asleep(tile(sleeping).outlined(INK));
    const lock = () => tile(padlock).outlined(INK);
    const name = `background/map/areaLocked/${area}`;
    if (still) pictures.push({ name: `${name}b.png`, draw: closed }, { name: `${name}.png`, draw: lock });
    else pictures.push({ name: `${name}.png`, draw: () => laid(closed(), lock()) });
  }
  return pictures;
}
