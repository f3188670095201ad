/*
 * Maps effect numbers to rows of words, image paths, a sound and what plays over the user and over
 * each target. A Showing in a row has no images counted yet: index.ts calls it with the number of
 * paths, so a run without a stated last image ends at the row's own last one. Rows that join
 * images with a moving sprite call the Showing themselves and write the number by hand: vanishing
 * passes 3 and so needs sets of three images, and row 77 passes 6. A pair like images: [10, 0]
 * plays eleven images backwards, from 10.99 down to 0.
 */
import { conjuredAhead, landing, streaming, thrownTurned } from './flights.ts';
import { type EffectRows, fx, nothing } from './rows.ts';
import { fading, hold, move, type Showing, show } from './showings.ts';
import type { PropertyTimeline } from './timeline.ts';

/** Holy light: sound 7. */
const light: EffectRows = {
  12: ['a healing cross rises in green light', fx(12, 7), 7, nothing, show({ scale: 1.3, y: [0.1, -0.15] })],
  70: [
    'a heart of light leaves the user and heals the target',
    fx(70, 9),
    7,
    fading([1.2, 0.8], { seen: 250, images: [0, 3] }),
    fading([0.8, 1.3], { wait: 250, images: [4, 8] }),
  ],
  98: ['a column of holy light', fx(98, 11), 7, nothing, fading(1.5)],
};

/** Blessings: sound 18. */
const blessings: EffectRows = {
  11: ['a ring of golden stars', fx(11, 8), 18, nothing, show({ scale: [1, 1.4] })],
  18: ['a golden sword rises: courage', fx(18, 7), 18, nothing, fading(1.1, { y: [0.15, -0.25] })],
  43: ['a war horn sounds', fx(43, 9), 18, show({ scale: 1.2, x: -1, angleY: Math.PI }), nothing],
  46: ['a halo comes to rest over the head', fx(46, 8), 18, nothing, show({ scale: 1.5 })],
  50: ["an angel's wings unfold", fx(50, 8), 18, nothing, fading([1.3, 1.5])],
  64: ['a lucky clover tumbles up', fx(64, 5), 18, fading(0.9, { x: [-0.15, 0.15], y: [0.1, -0.4] }), nothing],
  119: ['a crown of light descends', fx(119, 13), 18, nothing, fading(1.1, { y: [-0.7, -0.3] })],
  121: ['a golden chalice pours out light', fx(121, 17), 18, nothing, fading(1.3, { y: [-0.25, -0.1] })],
  122: ['a book of spells turns its pages', fx(122, 15), 18, conjuredAhead(15, 1.1, 500), nothing],
  132: ['a sun rises behind the user', fx(132, 13), 18, fading(1.4, { y: [0.3, -0.15] }), nothing],
};

/** Enchantments of body and gear, for better or worse: sound 12. */
const enchantments: EffectRows = {
  21: ['a violet rune flares up', fx(21, 5), 12, nothing, show({ scale: [1, 1.3] })],
  27: ['an evil eye opens and sinks into the target', fx(27, 5), 12, nothing, fading(1.1, { y: [-0.4, 0] })],
  59: ['a sword of light plunges down', fx(59, 16), 12, nothing, show({ scale: 1.5, y: [-0.3, 0] })],
  71: ['a violet skull sinks onto the target: a hex', fx(71, 9), 12, nothing, fading(1.1, { y: [-0.5, -0.05] })],
  100: ['chains wrap around the target', fx(100, 10), 12, nothing, fading([1.5, 1.2])],
  101: ['a magic circle turns under the user', fx(101, 7), 12, fading([1.2, 1.5]), nothing],
  108: ['an hourglass turns: time slows', fx(108, 7), 12, nothing, fading(1)],
  109: ['a sound alone', [], 12, nothing, nothing],
  142: ['runes gather into armour around the user', fx(142, 11), 12, fading([1.5, 1.2]), nothing],
  143: [
    'a crystal ball glows before the user',
    fx(143, 10),
    12,
    fading([0.9, 1.1], { x: [-0.7, -0.6], angleY: Math.PI }),
    nothing,
  ],
  165: ['an evil eye opens and rises out of the target', fx(27, 5), 12, nothing, fading(1.1, { y: [0, -0.5] })],
  190: ['a sword cracks: less Attack', fx(190, 8), 12, nothing, fading(0.9, { ms: 550 })],
  191: ['a great sword cracks: far less Attack', fx(190, 8), 12, nothing, fading([1.2, 1.5], { ms: 550 })],
  192: ['a wand goes out: less Magic', fx(192, 10), 12, nothing, fading(0.9, { ms: 550 })],
  193: ['a great wand goes out: far less Magic', fx(192, 10), 12, nothing, fading([1.2, 1.5], { ms: 550 })],
  194: ['armour cracks: less Defense', fx(194, 8), 12, nothing, fading(0.9, { ms: 550 })],
  195: ['great armour cracks: far less Defense', fx(194, 8), 12, nothing, fading([1.2, 1.5], { ms: 550 })],
  196: ['a ball and chain: less Agility', fx(196, 7), 12, nothing, fading(0.9, { ms: 550 })],
  197: ['a great ball and chain: far less Agility', fx(196, 7), 12, nothing, fading([1.2, 1.5], { ms: 550 })],
  199: ["the user's armour of runes dissolves", fx(142, 11), 12, fading([1.2, 1.6], { images: [10, 0] }), nothing],
};

/** Songs: sound 19. */
const songs: EffectRows = {
  23: [
    'two notes dance over to the target',
    [...fx(23, 2), ...fx(23, 2)],
    19,
    nothing,
    fading(1, { x: [-0.5, 0], y: [0.1, -0.2] }),
  ],
  45: ['notes circle the user and each target', fx(45, 10), 19, show({ scale: [1, 1.4] }), show({ scale: [1, 1.4] })],
  49: ['a drum beats for the user and each target', fx(49, 3), 19, fading([1, 1.3]), fading([1, 1.3])],
  74: ['the user plays a lyre', fx(74, 10), 19, fading(1.1), nothing],
  76: ['a lulling spiral of notes turns', fx(76, 10), 19, nothing, fading([1.5, 1.1], { angle: [0, 2 * Math.PI] })],
  118: ['a shrill scream', fx(118, 11), 19, nothing, fading([1.2, 1.7])],
};

/** Shadows and spirits: sound 20. */
const shadows: EffectRows = {
  48: ['shadows gather around the user', fx(48, 7), 20, fading([1.5, 1.2]), nothing],
  72: ['a bat circles the user', fx(72, 4), 20, fading(0.9, { x: [-0.6, -1], angleY: Math.PI }), nothing],
  123: [
    'skulls circle the user in a long ritual',
    fx(123, 12),
    20,
    fading(1.4, { ms: 1000, y: [0.05, -0.1] }),
    nothing,
  ],
  131: [
    "a raven lands on the user's shoulder",
    fx(131, 8),
    20,
    fading(0.9, { x: [0.6, 0.2], y: [-0.6, -0.25] }),
    nothing,
  ],
  138: ['a violet eye stares', ['fx/138.0.png'], 20, nothing, fading([0.8, 1.5], { ms: 325 })],
  139: ['the user shows a dark mask', ['fx/139.0.png'], 20, fading([0.8, 1.3], { ms: 325 }), nothing],
  158: ['a ghost sinks into the target', fx(158, 9), 20, nothing, fading([1.3, 1], { y: [-0.6, 0] })],
  161: ['a ghost is pulled out of the target', fx(158, 9), 20, nothing, fading([1, 1.3], { y: [0, -0.6] })],
  203: ["dead men's hands reach up", fx(203, 12), 20, nothing, fading(1.4, { y: [0.2, 0.05] })],
  218: ['a fireball collapses into darkness', fx(149, 12), 20, nothing, show({ scale: [1.7, 0.8], images: [11, 0] })],
};

/** What fight events show too, as skills of their own: sounds 4, 8 and 15. */
const states: EffectRows = {
  13: ['bubbles of venom', fx(13, 3), 15, nothing, show({ scale: [1, 1.2] })],
  125: ['a block of ice encloses the target and shatters', fx(125, 15), 8, nothing, fading(1.4, { y: 0 })],
  179: ['a steel shield for the user', fx(3, 7), 4, show({ scale: [0.9, 1.25] }), nothing],
  180: [
    'a steel shield for the user and each target',
    fx(3, 7),
    4,
    show({ scale: [0.9, 1.25] }),
    show({ scale: [0.9, 1.25] }),
  ],
  181: ["the target's shield breaks to pieces", fx(33, 8), 8, nothing, fading([1.3, 1.8])],
};

/** The sprite fades behind a puff of something. */
const vanishing: PropertyTimeline = {
  ...fading([1, 1.5], { y: [0.1, -0.1] })(3),
  mainOpacity: [hold(1, 100), move(1, 0, 150), hold(0, 250)],
};

/**
 * Spread into a row, the pair fills the user's and the target's place, in this order. Four rows
 * can share it because both are functions that build a new timeline at each call. The first shows
 * images 0 to 4 over the user and has faded out at 240 ms, just when the second stops hiding. That
 * one holds image 4 for 60 ms while it moves from -0.8 to -0.15, then has 200 ms left. Since all
 * five images belong to the flight, it starts again at 0 and runs to 4.99; row 198, with three of
 * five in flight, goes on from 3 instead.
 */
const wisp: [user: Showing, target: Showing] = [conjuredAhead(5, 0.9), landing(5, { scale: 1.1 })];

/** Without a sound. */
const silent: EffectRows = {
  57: [
    'the target blinks out and is back',
    [],
    0,
    nothing,
    { mainOpacity: [move(1, 0, 150), hold(0, 200), move(0, 1, 150)] },
  ],
  68: ['the user vanishes in a puff of smoke', fx(68, 3), 0, vanishing, nothing],
  77: [
    'the user leaps out of sight and leaves dust',
    fx(77, 6),
    0,
    {
      ...fading(1.2, { y: 0.2 })(6),
      mainY: [hold(0, 50), move(0, -1, 200), hold(-1, 250)],
      mainOpacity: [hold(1, 150), move(1, 0, 100), hold(0, 250)],
    },
    nothing,
  ],
  79: ['a sticky web is spat', fx(79, 13), 0, ...streaming(4, 1.2)],
  124: ['snow falls', fx(124, 15), 0, nothing, fading(1.4, { y: [-0.15, 0.05] })],
  127: ['the hand of stone holds on', fx(127, 2, 8), 0, nothing, fading(1.4, { y: 0 })],
  129: ['a seed lies in wait', fx(129, 1), 0, nothing, fading(1.2, { y: 0.05 })],
  160: ['a thrown smoke bomb', fx(160, 4), 0, thrownTurned(2), landing(2, { ms: 600, scale: 1.5 })],
  186: ['a wisp of water is sent over', fx(186, 5), 0, ...wisp],
  187: ['a wisp of fire is sent over', fx(187, 5), 0, ...wisp],
  188: ['a wisp of earth is sent over', fx(188, 5), 0, ...wisp],
  189: ['a wisp of air is sent over', fx(189, 5), 0, ...wisp],
  198: ['a bolt of magic', fx(198, 5), 0, conjuredAhead(3), landing(3, { scale: 1.3 })],
  200: ['the user vanishes in whirling leaves', fx(200, 3), 0, vanishing, nothing],
  202: ['the user vanishes in a flock of bats', fx(202, 3), 0, vanishing, nothing],
  213: ['the target sleeps: Z, Z, Z', fx(213, 9), 0, nothing, fading(1.1)],
};

/**
 * A number may stand in one group only, as a later spread replaces an earlier row without a word;
 * the same holds when index.ts merges this table after the others. The order of the groups is
 * otherwise free, because whole-number keys are listed in ascending order. The merged numbers must
 * also run on from 1 without a gap, since an effect is found by its place in the array: without
 * row 213, effect 214 would move to place 213, and all after it would shift too. That is why a row
 * like 109 has its place though it has no images and moves nothing.
 */
export const spells: EffectRows = {
  ...light,
  ...blessings,
  ...enchantments,
  ...songs,
  ...shadows,
  ...states,
  ...silent,
};
