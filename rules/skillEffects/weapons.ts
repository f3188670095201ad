/*
 * Rows for effects with weapons, blows, bites and charges, grouped by sound and joined at the end.
 * In a thrown row the number given to the throw and to landing or hitting has to be the same, for
 * it splits one set of images: those below it fly, and those from it on show the hit if there are
 * any. Rows 22 and 30 write out their tracks instead, with a timing of their own: the image over
 * the user hides at 250 or 300 ms, and the one over the target appears at 350 or 300 ms. Rows 9
 * and 20 move only the fighter's sprite and list no images.
 */
import { hitting, landing, thrownMirrored, thrownTurned } from './flights.ts';
import { type EffectRows, fx, nothing } from './rows.ts';
import { dropping, fading, hold, move, show } from './showings.ts';

/** Blades: sound 1. */
const blades: EffectRows = {
  7: ['a short slash', fx(7, 4), 1, nothing, show({ scale: [1.25, 1.5] })],
  19: ['two quick cuts to and fro', [...fx(19, 2), ...fx(19, 1)], 1, nothing, show({ scale: 1.4 })],
  28: ['a long sword sweeps through from the left', fx(28, 11), 1, nothing, fading(1.4, { x: [-0.35, 0.25] })],
  32: ['three slashes cross', fx(32, 8), 1, nothing, fading([1.3, 1.5])],
  53: ['a wide crescent cut', fx(53, 7), 1, nothing, show({ ms: 425, scale: [1.3, 1.6] })],
  54: ['a rising crescent cut', fx(54, 7), 1, nothing, show({ ms: 375, scale: [1.3, 1.5] })],
  61: ['a sword is raised and gleams', fx(61, 7), 1, show({ scale: 1.2, y: [0, -0.3] }), nothing],
  65: ['a backhand cut from behind', fx(65, 6), 1, nothing, show({ scale: 1.4, x: [-0.8, -1], angleY: Math.PI })],
  75: ['a storm of small slashes', fx(75, 12), 1, nothing, fading([1.3, 1.5])],
  80: [
    'a dagger stabs from behind',
    fx(80, 6),
    1,
    nothing,
    fading(1.1, { x: [-0.5, -0.9], y: [-0.15, 0], angleY: Math.PI }),
  ],
  105: ['a great red X is cut', fx(105, 10), 1, nothing, fading([1.2, 1.5])],
  133: ['an axe falls from above', fx(133, 7), 1, nothing, fading(1.3, { y: [-0.4, 0.05] })],
  154: ['a rapier thrusts', fx(154, 6), 1, nothing, show({ scale: 1.3, x: [-0.5, 0] })],
  155: ['a level cut from left to right', fx(155, 6), 1, nothing, show({ scale: 1.4, x: [-0.3, 0.2] })],
  169: ['a spiked tail lashes', fx(169, 6), 1, nothing, show({ scale: 1.4, x: [-0.35, 0.05] })],
  171: ['a sword whirls around the user', fx(171, 9), 1, show({ scale: 1.5, y: [0.05, -0.05] }), nothing],
  172: ['an axe whirls around the user', fx(172, 9), 1, show({ scale: 1.5, y: [0.05, -0.05] }), nothing],
  173: ['a flurry of spear thrusts', fx(173, 11), 1, nothing, fading(1.3, { x: [-0.3, 0] })],
  174: ['two crossed blades guard the user', fx(174, 10), 1, show({ scale: [1.1, 1.3], y: [0.1, 0] }), nothing],
  175: [
    'a sabre cuts down from the upper left',
    fx(175, 7),
    1,
    nothing,
    show({ scale: 1.4, x: [-0.2, 0.1], y: [-0.2, 0.1] }),
  ],
  201: [
    'a green venomous blade cuts down',
    fx(201, 7),
    1,
    nothing,
    show({ scale: 1.4, x: [-0.2, 0.1], y: [-0.2, 0.1] }),
  ],
  204: ['a scythe reaps', fx(204, 9), 1, nothing, show({ scale: 1.3, x: [-0.3, 0.15] })],
  205: ['a giant scythe reaps', fx(204, 9), 1, nothing, show({ scale: [1.7, 2], x: [-0.5, 0.3] })],
  206: [
    'a blade cuts upwards from below',
    fx(206, 6),
    1,
    nothing,
    show({ scale: 1.4, x: [-0.15, 0.1], y: [0.2, -0.2] }),
  ],
  207: ['a halberd hacks', fx(207, 6), 1, nothing, show({ scale: 1.4, x: [-0.3, 0] })],
  208: ['a trident thrusts', fx(208, 6), 1, nothing, show({ scale: 1.4, x: [-0.5, 0] })],
  209: ['four long claws rake', fx(209, 6), 1, nothing, show({ scale: 1.4, x: [-0.2, 0.15] })],
  210: ['a pair of horns gores', fx(210, 6), 1, nothing, show({ scale: 1.4, x: [-0.5, 0] })],
};

/** Heavy blows: sound 2. */
const blows: EffectRows = {
  8: ['a plain hit', fx(8, 5), 2, nothing, { sub1icon: [move(0, 4.99, 500)], sub1scale: [move(1.25, 1.5, 500)] }],
  25: ['a thrown war hammer', fx(25, 7), 2, thrownTurned(4), landing(4)],
  36: ['a giant hammer comes down', fx(36, 11), 2, nothing, show({ scale: 1.5, y: [-0.3, 0] })],
  55: ['a shock wave spreads', fx(55, 7), 2, nothing, fading([1, 1.8])],
  56: [
    'the ground shakes under both and throws up dust',
    fx(56, 8),
    2,
    show({ scale: 1.3, y: 0.1 }),
    show({ scale: 1.5, y: 0.1 }),
  ],
  66: ['a giant boot stamps', fx(66, 7), 2, nothing, dropping(0.6, 1.3)],
  99: ['a fist hits hard', fx(99, 7), 2, nothing, fading([1.1, 1.5])],
  104: ['the chains around the target burst', fx(100, 10), 2, nothing, fading([1.2, 1.6], { images: [9, 0] })],
  147: ['a thrown barrel', fx(147, 7), 2, thrownTurned(4), landing(4, { scale: 1.2 })],
  148: ['a hurled spiked ball', fx(148, 8), 2, thrownTurned(4), landing(4, { scale: 1.2 })],
  185: ['an anvil drops', fx(185, 7), 2, nothing, dropping(0.8, 1.2)],
};

/** Bows: sound 6. */
const arrows: EffectRows = {
  41: ['an arrow', fx(41, 9), 6, thrownMirrored(4), landing(4)],
  42: ['a rain of arrows', fx(42, 8), 6, nothing, show({ scale: 1.5, y: [-0.25, 0.05] })],
  62: ['an arrow that explodes', fx(62, 12), 6, thrownMirrored(4, { fades: false }), hitting(4, [1.2, 1.7])],
};

/** Thrown blades: sound 9. */
const thrownBlades: EffectRows = {
  22: [
    'a thrown dagger',
    ['fx/22.png'],
    9,
    {
      sub1icon: [hold(0, 250), hold(-1, 250)],
      sub1angle: [hold(-Math.PI, 500)],
      sub1scale: [hold(1, 500)],
      sub1opacity: [hold(1, 200), move(1, 0, 50), hold(0, 250)],
      sub1x: [move(0, -0.12, 100), move(-0.12, 0.8, 250), hold(0, 150)],
    },
    {
      sub1icon: [hold(-1, 350), hold(0, 150)],
      sub1scale: [hold(1, 500)],
      sub1opacity: [hold(0, 350), move(0, 1, 50), hold(1, 100)],
      sub1x: [hold(0, 350), move(-0.8, -0.225, 150)],
    },
  ],
  30: [
    'a javelin',
    fx(30, 9),
    9,
    {
      sub1icon: [move(0, 4.99, 125), move(4, 5.99, 175), hold(-1, 200)],
      sub1angleY: [hold(Math.PI, 500)],
      sub1scale: [hold(1.25, 500)],
      sub1x: [hold(-1, 125), move(-1, 0.6, 175), hold(0, 200)],
      sub1opacity: [hold(1, 250), move(1, 0, 50), hold(0, 200)],
    },
    {
      sub1icon: [hold(-1, 300), hold(5, 50), move(6, 8.99, 100), hold(8, 50)],
      sub1opacity: [hold(0, 300), move(0, 1, 50), hold(1, 150)],
      sub1scale: [hold(1, 500)],
      sub1x: [hold(0, 300), move(-0.6, 0.4, 200)],
    },
  ],
  34: ['a throwing star', fx(34, 10), 9, thrownMirrored(5), landing(5)],
  120: ['a hail of throwing knives', fx(120, 17), 9, nothing, fading(1.4)],
  126: ['a boomerang', fx(126, 18), 9, thrownTurned(8), landing(8)],
  145: ['a whirl of blades closes in', fx(145, 17), 9, nothing, fading([1.7, 1.1])],
  211: ['a whirling chakram', fx(211, 18), 9, thrownTurned(8), landing(8, { scale: 1.2 })],
  212: ['a chakram spins on the spot and saws', fx(211, 8), 9, nothing, show({ scale: [1.2, 1.6] })],
};

/** Teeth and beaks: sound 10. */
const bites: EffectRows = {
  10: ['jaws snap shut', fx(10, 2), 10, nothing, show({ scale: [1.5, 1.2] })],
  14: ['a flurry of scratches', [...fx(14, 3), ...fx(14, 3)], 10, nothing, show({ ms: 375, scale: [1.2, 1.4] })],
  52: ['a beak pecks and pecks', [...fx(52, 3), ...fx(52, 3)], 10, nothing, show({ ms: 375, scale: 1.2 })],
  159: ["a wolf's fangs bite", fx(159, 8), 10, nothing, show({ scale: [1.5, 1.2] })],
  162: ['a dark maw swallows the target', fx(162, 8), 10, nothing, show({ scale: [1.3, 1.5] })],
  167: [
    'the user vanishes; a dark maw swallows the target',
    fx(162, 8),
    10,
    { mainOpacity: [move(1, 0, 150), hold(0, 250), move(0, 1, 100)] },
    show({ scale: [1.5, 1.8] }),
  ],
};

/** Rushing in: sound 11. */
const charges: EffectRows = {
  9: [
    'the user rams its opponents',
    [],
    11,
    { mainX: [move(0, 0.15, 120), move(0.15, -0.8, 130), hold(-0.8, 50), move(-0.8, 0, 200)] },
    nothing,
  ],
  20: [
    'the user blurs, strikes out of nowhere and is back',
    [],
    11,
    {
      mainOpacity: [move(1, 0, 150), hold(0, 100), move(0, 1, 50), hold(1, 100), move(0, 1, 100)],
      mainX: [move(0, -0.3, 150), hold(-0.3, 100), hold(-0.8, 150), hold(0, 100)],
    },
    nothing,
  ],
  24: [
    'the user charges behind a shield',
    ['fx/24.png'],
    11,
    {
      ...show({ scale: 0.9, fade: [60, 100] })(1),
      mainX: [move(0, 0.1, 120), move(0.1, -0.7, 130), hold(-0.7, 50), move(-0.7, 0, 200)],
      sub1x: [move(-0.25, -0.15, 120), move(-0.15, -0.95, 130), hold(-0.95, 50), move(-0.95, -0.25, 200)],
    },
    nothing,
  ],
  153: ['a fist comes from the left', ['fx/153.0.png'], 11, nothing, fading([1, 1.3], { x: [-0.8, 0], y: 0 })],
  156: [
    'a fist comes from above left',
    ['fx/153.0.png'],
    11,
    nothing,
    fading([1, 1.3], { x: [-0.5, 0], y: [-0.7, 0] }),
  ],
  157: ['a fist comes from below', ['fx/153.0.png'], 11, nothing, fading([1, 1.5], { x: [-0.4, 0.1], y: [0.5, -0.2] })],
};

/**
 * Row 8 has to stay: index.ts falls back on it for numbers it doesn't know. Elements and spells
 * are merged after this table, so a number used there too would replace the row here. To trace a
 * throw, take row 25 with seven images, four in flight: images 0 to 3.99 run over the user for 240
 * ms, the target's side holds image 3 for 60 ms while it comes in, then 4 to 6.99 fill the last
 * 200 ms. In row 24 each corner of sub1x is that of mainX less 0.25, with equal durations, so a
 * change to one track needs the same change in the other.
 */
export const weapons: EffectRows = { ...blades, ...blows, ...arrows, ...thrownBlades, ...bites, ...charges };
