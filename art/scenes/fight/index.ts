/*
 * Turns the drawing functions of the fight scenes into a list of named pictures. `fightPictures`
 * gives each floor two entries, the full scene and the strip cut from it for the menu, and adds
 * the arena, the dungeon, the fog and the platforms. Nothing is drawn while the floor entries are
 * built, as they only hold functions to call later.
 */
import { Bitmap } from '../../bitmap.ts';
import type { Picture } from '../../picture.ts';
import { box, ellipse, fill } from '../brush.ts';
import { dragonDen, dwarfThermae, ironPools, steamLaboratories } from './fortressHalls.ts';
import { ashenOutskirt, cinderFoothills, fireabyssBridge, grottoEntrance } from './fortressOutside.ts';
import { arena, grandDungeon } from './halls.ts';
import { foliageVillage, gnarledBranches, twistyTrunk, verdantCrown } from './mangroveCrown.ts';
import { haglyRoots, muddyWaters, rootLianas, tangledRoots } from './mangroveRoots.ts';
import { platformPictures } from './platforms.ts';
import { WIDTH } from './stage.ts';

/** The floors of both dungeons, from the first to the eighth. */
const MURKY_MANGROVE = [
  muddyWaters,
  rootLianas,
  haglyRoots,
  tangledRoots,
  twistyTrunk,
  gnarledBranches,
  foliageVillage,
  verdantCrown,
];
/**
 * Position decides the file name, so swapping two entries gives each floor the other's picture.
 */
const INFIRENAL_FORTRESS = [
  ashenOutskirt,
  cinderFoothills,
  grottoEntrance,
  ironPools,
  dwarfThermae,
  steamLaboratories,
  fireabyssBridge,
  dragonDen,
];

/**
 * Three times as wide as high, one pixel in from each side. A WIDTH of 200 gives 198 by 66; other
 * widths should keep WIDTH - 2 divisible by 3.
 */
const STRIP = { left: 1, top: 4, width: WIDTH - 2, height: (WIDTH - 2) / 3 };

/** The part of a fight's scene that its floor shows in the dungeon's menu. */
function strip(scene: Bitmap): Bitmap {
  const cut = new Bitmap(STRIP.width, STRIP.height);
  // Negative offsets move the scene up and left, so its pixel at 1, 4 lands on 0, 0 of the strip.
  cut.draw(scene, -STRIP.left, -STRIP.top);
  return cut;
}

/** Lies over the floors that a hero has not reached. */
function fog(): Bitmap {
  const veil = new Bitmap(STRIP.width, STRIP.height);
  // The first byte of the fog's colours is below ff, from 80 to b0, which keeps the veil
  // translucent.
  fill(veil, box(0, 0, STRIP.width, STRIP.height), 0x80384458);
  for (const [colour, height, size, step, shift] of [
    [0x90485670, 16, 15, 37, 0],
    [0xa0586880, 38, 17, 43, 20],
    [0xb06c7c94, 62, 18, 39, 8],
  ] as const) {
    // Clouds begin before the left edge and go on past the right one. Each is 3 * size wide, more
    // than its step, 45 against 37 in the first row, so the rows have no gaps.
    for (let x = shift - 20; x < STRIP.width + 20; x += step) {
      fill(veil, ellipse(x, height, size * 1.5, size * 0.5), colour);
      fill(veil, ellipse(x + 12, height - size * 0.35, size * 0.8, size * 0.45), colour);
    }
  }
  return veil;
}

export function fightPictures(): Picture[] {
  const floors = [MURKY_MANGROVE, INFIRENAL_FORTRESS].flatMap((dungeon, number) =>
    dungeon.flatMap((draw, floor) => {
      // Both indexes count from 0 and the names from 1: `muddyWaters` becomes D1F1.png and
      // `dragonDen` D2F8.png.
      const name = `D${number + 1}F${floor + 1}.png`;
      return [
        { name: `background/fight/${name}`, draw },
        { name: `background/menu/${name}`, draw: () => strip(draw()) },
      ];
    }),
  );
  return [
    ...floors,
    { name: 'background/fight/arena.png', draw: arena },
    { name: 'background/fight/gd.png', draw: grandDungeon },
    { name: 'background/menu/fog.png', draw: fog },
    ...platformPictures(),
  ];
}
