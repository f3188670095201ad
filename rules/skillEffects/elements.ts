/*
 * Describes how skills of water, fire, earth and air look and sound, as rows by effect number. A
 * row holds a description, its pictures from `fx`, a sound, what is shown at the user and what is
 * shown at the target, with `nothing` for a side that stays empty. `streaming` is spread because
 * it fills both sides at once. Effect 40 calls its helpers with 8, the second number of its `fx`,
 * since it must have their finished showings before it can add angles to them.
 */
import { conjuredAhead, hitting, landing, streaming, thrownMirrored, thrownTurned } from './flights.ts';
import { type EffectRows, fx, nothing } from './rows.ts';
import { fading, hold, move, show } from './showings.ts';

/** Sound 22. */
const water: EffectRows = {
  60: [
    'a ball of water is lobbed and splashes',
    fx(60, 10),
    22,
    thrownMirrored(4, { arc: 0.3 }),
    hitting(4, [1.2, 1.5]),
  ],
  78: ['a lump of ice is lobbed and freezes the target', fx(78, 10), 22, thrownMirrored(4, { arc: 0.3 }), hitting(4)],
  81: ['an aura of water', fx(81, 7), 22, fading([1.2, 1.4]), nothing],
  85: ['a jet of water', fx(85, 12), 22, thrownMirrored(6, { scale: 1.2 }), landing(6, { scale: 1.3 })],
  86: ['a lance of ice', fx(86, 12), 22, thrownMirrored(6), landing(6, { scale: 1.2 })],
  93: ['a wave breaks over the target', fx(93, 8), 22, nothing, fading(1.5)],
  166: ['a giant wave breaks over the target', fx(93, 8), 22, nothing, fading([1.8, 2.2])],
  176: ['healing rain from a small cloud', fx(176, 10), 22, nothing, fading(1.3)],
  177: ['a bubble forms around the user', fx(177, 6), 22, show({ scale: [0.9, 1.4], x: -1, angleY: Math.PI }), nothing],
  178: [
    'a bubble drifts over and bursts',
    fx(177, 6),
    22,
    thrownMirrored(4, { scale: 0.8 }),
    landing(4, { scale: 1.2 }),
  ],
  182: ['a sea serpent of water', fx(182, 12), 22, thrownMirrored(6, { scale: 1.2 }), landing(6, { scale: 1.4 })],
};

/** Sound 23. */
const fire: EffectRows = {
  26: ['a ball of fire', fx(26, 7), 23, thrownTurned(4), landing(4, { scale: 1.2 })],
  29: [
    'a bomb with a burning fuse',
    fx(29, 4),
    23,
    thrownTurned(3, { arc: 0.35 }),
    landing(3, { arc: 0.35, ms: 550, scale: 1.3 }),
  ],
  39: [
    'the user sparks a flame, the target burns',
    fx(39, 10),
    23,
    fading([0.8, 1.2], { seen: 250, images: [0, 3] }),
    hitting(4, 1.3),
  ],
  58: ['a great ball of fire explodes', fx(58, 15), 23, thrownMirrored(6, { scale: 1.3 }), hitting(6, [1.4, 2])],
  67: ['a pillar of fire', fx(67, 12), 23, nothing, show({ scale: 1.6, y: [0, -0.15] })],
  82: ['an aura of flames', fx(82, 7), 23, fading([1.2, 1.4]), nothing],
  87: ['small flames lick up the target', fx(87, 9), 23, nothing, fading(1.2)],
  88: ['an explosion', fx(88, 9), 23, nothing, fading([1.2, 1.8])],
  96: ['a ring of fire tightens', fx(96, 9), 23, nothing, fading([1.7, 1.1])],
  140: ['lava bursts from the ground', fx(140, 13), 23, nothing, fading(1.5)],
  141: ['warm embers and a phoenix feather heal', fx(141, 12), 23, nothing, fading(1.3)],
  144: ['a whip of fire lashes from behind', fx(144, 13), 23, nothing, fading(1.5, { x: [-0.8, -1], angleY: Math.PI })],
  149: ['a fireball swells and bursts on the spot', fx(149, 12), 23, nothing, fading([1, 1.5])],
  150: ["a dragon's breath of fire", fx(150, 13), 23, ...streaming(6)],
  151: [
    'fire is torn from the target and flares up over the user',
    fx(149, 12),
    23,
    fading([0.8, 1.4], { wait: 250, images: [4, 11] }),
    fading([1.2, 0.6], { seen: 250, images: [5, 0] }),
  ],
  152: ['a blast of hot steam', fx(152, 13), 23, ...streaming(6)],
  214: ['a giant fireball swells and bursts on the spot', fx(149, 12), 23, nothing, show({ scale: [1.5, 2.3] })],
  215: [
    'a phoenix flies and bursts into flames',
    fx(215, 15),
    23,
    thrownMirrored(6, { scale: 1.3 }),
    hitting(6, [1.3, 1.8]),
  ],
  217: [
    'a burning skull flies and bursts into flames',
    fx(217, 15),
    23,
    thrownMirrored(6, { scale: 1.2 }),
    hitting(6, [1.3, 1.8]),
  ],
};

/** Sound 24. */
const earth: EffectRows = {
  35: [
    'a boulder is lifted and dropped on the target',
    fx(35, 2),
    24,
    fading([0.8, 1.5], { seen: 300, images: [0, 0] }),
    show({ wait: 300, scale: 1.3, fade: [30, 0], images: [1, 1], x: [-0.4, 0], y: [-0.8, 0] }),
  ],
  37: ['plates of stone close around the user', fx(37, 10), 24, show({ scale: [1.6, 1.2] }), nothing],
  44: ['a spike of rock shoots up', fx(44, 9), 24, nothing, show({ scale: 1.4, y: [0.15, 0] })],
  47: [
    'a boulder rolls over and shatters',
    fx(47, 15),
    24,
    thrownMirrored(8, { fades: false, scale: 1.1 }),
    hitting(8, [1.2, 1.6]),
  ],
  51: ['roots seize the target', fx(51, 9), 24, nothing, show({ scale: 1.3, y: [0.15, 0] })],
  83: ['an aura of leaves', fx(83, 7), 24, fading([1.2, 1.4]), nothing],
  89: ['rocks fall', fx(89, 8), 24, nothing, fading(1.5)],
  90: ['a thorny vine grows around the target', fx(90, 7), 24, nothing, fading(1.3)],
  97: ['the user grows a skin of bark', fx(97, 7), 24, fading([1.1, 1.25]), nothing],
  128: ['a hand of stone rises and grabs', fx(127, 10), 24, nothing, fading(1.4, { y: [0.2, 0] })],
  130: ['a seed splits and thorns shoot out', fx(129, 7), 24, nothing, fading([1.2, 1.5], { y: 0.05 })],
  136: ['a mushroom puffs poisonous spores', fx(136, 7), 24, nothing, fading([1.1, 1.4])],
  137: ['mud splashes over the target', fx(137, 8), 24, nothing, fading(1.4)],
  163: ['roots run through the ground and burst out', fx(163, 14), 24, ...streaming(7)],
  164: ['the ground cracks open from the user to the target', fx(164, 14), 24, ...streaming(7)],
  168: ['quicksand drags the target down', fx(168, 8), 24, nothing, fading(1.3, { y: [0.1, 0.2] })],
  183: ['a healing flower opens', fx(183, 10), 24, nothing, fading([0.9, 1.2])],
  184: ['a giant healing flower opens', fx(183, 10), 24, nothing, fading([1.4, 1.9])],
  216: ['green crystals grow out of the ground', fx(216, 11), 24, nothing, show({ scale: 1.4, y: [0.1, 0] })],
  219: ['a cloud of golden pollen', fx(219, 9), 24, nothing, fading([1.1, 1.5])],
  220: ['a scorpion stings', fx(220, 10), 24, nothing, fading(1.3)],
  221: ['a vine whips', fx(221, 8), 24, nothing, fading(1.4)],
  222: ['sharp leaves slice', fx(222, 8), 24, nothing, fading([1.3, 1.5])],
};

/** Sound 25. */
const air: EffectRows = {
  31: ['a whirlwind', fx(31, 10), 25, nothing, fading([1.2, 1.5])],
  38: [
    'sparks gather over the user, lightning strikes the target',
    fx(38, 14),
    25,
    fading([1, 1.3], { seen: 250, images: [0, 5] }),
    fading(1.6, { wait: 250, images: [6, 13] }),
  ],
  40: [
    'a hawk dives',
    fx(40, 8),
    25,
    {
      ...thrownMirrored(4, { arc: 0.25 })(8),
      sub1angle: [hold(0, 100), move(0, -Math.PI / 6, 200), hold(0, 200)],
    },
    { ...landing(4, { arc: 0.5, scale: 1.3 })(8), sub1angle: [hold(Math.PI / 4, 370), hold(0, 130)] },
  ],
  63: ['a blade of wind', fx(63, 3), 25, thrownMirrored(3, { scale: 1.2 }), landing(3, { scale: 1.4 })],
  73: [
    'a tornado is called and rolls over the target',
    fx(73, 13),
    25,
    conjuredAhead(6, 1.2),
    fading(1.5, { wait: 250, images: [6, 12], x: [-0.8, 0.2] }),
  ],
  84: ['an aura of wind', fx(84, 7), 25, fading([1.2, 1.4]), nothing],
  91: ['a ball of lightning', fx(91, 10), 25, thrownMirrored(5), hitting(5, [1.2, 1.6], true)],
  92: ['a thundercloud drifts over and strikes', fx(92, 15), 25, thrownMirrored(5), hitting(5, 1.5, true)],
  94: ['a bolt of lightning strikes', fx(94, 12), 25, nothing, fading(1.6)],
  95: ['sparks crackle over the target', fx(95, 7), 25, nothing, fading(1.2)],
  102: ['wings of wind lift the user', fx(102, 12), 25, fading([1.2, 1.5]), nothing],
  103: ['feathers fly like darts', fx(103, 10), 25, thrownMirrored(5, { scale: 1.1 }), hitting(5, 1.4, true)],
  134: ['three bolts of lightning strike in turn', fx(134, 13), 25, nothing, fading(1.6)],
  135: ['a gust at the back drives the user on', fx(135, 8), 25, fading(1.3, { x: [0.4, -0.1] }), nothing],
  146: ['a soft breeze with blossoms heals', fx(146, 9), 25, nothing, fading([1.2, 1.4])],
  170: ['a thunderclap', fx(170, 11), 25, nothing, fading([1.1, 1.9])],
};

/**
 * The four tables share no number; if one appeared twice, the later table would silently win. A
 * row's number needn't be that of its pictures: 214 shows those of 149 at a larger scale. Ranges
 * in `images` count from 0, so the 14 of effect 38 are split into 0 to 5 for the user and 6 to 13
 * for the target. There `seen` and `wait` are both 250, so the strike begins as the sparks end;
 * change them together. Effect 151 runs the other way: the target's images go back from 5 to 0,
 * and the user's follow.
 */
export const elements: EffectRows = { ...water, ...fire, ...earth, ...air };
