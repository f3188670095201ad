import type { Effect } from '../effect.ts';

/** The sounds of weapons, spells and what befalls a fighter, from number 1. */
export const fightEffects: Effect[] = [
  {
    means: 'a blade cuts',
    layers: [
      { noise: [1500, 4200], ms: 100, rise: 40, narrow: 1.5 },
      { noise: [3400, 1000], ms: 150, at: 75, volume: 0.9 },
      { tone: 'triangle', pitch: [700, 260], ms: 90, at: 75, volume: 0.35 },
      { play: 'bell', notes: 'c7', at: 78, volume: 0.2 },
    ],
  },
  {
    means: 'a heavy blow',
    layers: [
      { play: 'greatDrum', notes: 'a4' },
      { play: 'handDrum', notes: 'a4' },
      { noise: [1700, 450], ms: 150, volume: 0.9 },
      { tone: 'square', pitch: [420, 130], ms: 170, volume: 0.5 },
    ],
  },
  {
    means: 'evaded',
    level: -4,
    layers: [
      { noise: [700, 2800], ms: 130, rise: 55, narrow: 2.5 },
      { noise: [2600, 800], ms: 150, rise: 40, at: 110, narrow: 2.5, volume: 0.8 },
    ],
  },
  {
    means: 'shield gained',
    level: -2,
    layers: [
      { tone: 'triangle', pitch: [392, 784], ms: 190, rise: 60, volume: 0.7 },
      { play: 'bell', notes: 'd5 a5', step: 70, volume: 0.6 },
    ],
  },
  {
    means: 'a shield takes all',
    level: -1,
    layers: [
      { play: 'handDrum', notes: 'a4', volume: 0.8 },
      { play: 'bell', notes: 'a4', volume: 0.9 },
      { noise: [2400, 1400], ms: 50, volume: 0.6 },
    ],
  },
  {
    means: 'an arrow leaves the bow and hits',
    layers: [
      { play: 'pizzicato', notes: 'd4', hold: 60, volume: 0.9 },
      { noise: [2600, 1700], ms: 270, rise: 50, at: 40, narrow: 5, volume: 0.6 },
      { play: 'woodBlock', notes: 'a4', at: 320, volume: 0.8 },
      { noise: [1800, 600], ms: 90, at: 320, volume: 0.8 },
    ],
  },
  {
    means: 'holy light',
    level: -1,
    layers: [
      { play: 'musicBox', notes: 'd5 f#5 a5 d6', step: 45, volume: 0.6 },
      { play: 'ocarina', notes: 'd6', at: 60, hold: 230, volume: 0.35 },
      { play: 'ocarina', notes: 'a5', at: 60, hold: 230, volume: 0.35 },
    ],
  },
  {
    means: 'a shield breaks',
    layers: [
      { noise: [3800, 1600], ms: 190, volume: 0.9 },
      { play: 'bell', notes: 'a6 e6 c6 f#5', step: 32, volume: 0.45 },
    ],
  },
  {
    means: 'a thrown blade whirls and hits',
    layers: [
      { noise: [1000, 2000], ms: 110, rise: 25, narrow: 3, volume: 0.7 },
      { noise: [1200, 2400], ms: 110, rise: 40, at: 110, narrow: 3, volume: 0.7 },
      { noise: [1400, 2800], ms: 110, rise: 40, at: 220, narrow: 3, volume: 0.7 },
      { noise: [3200, 900], ms: 120, at: 330, volume: 0.9 },
      { play: 'bell', notes: 'a6', at: 330, volume: 0.3 },
    ],
  },
  {
    means: 'teeth and claws',
    layers: [
      { noise: [2500, 900], ms: 80 },
      { tone: 'saw', pitch: [520, 180], ms: 80, volume: 0.4 },
      { noise: [2800, 800], ms: 110, at: 130 },
      { tone: 'saw', pitch: [620, 150], ms: 110, at: 130, volume: 0.4 },
    ],
  },
  {
    means: 'a fighter rushes in',
    layers: [
      { noise: [500, 2600], ms: 250, rise: 190, narrow: 1.5, volume: 0.8 },
      { tone: 'triangle', pitch: [260, 640], ms: 240, rise: 90, volume: 0.4 },
      { play: 'handDrum', notes: 'a4', at: 235 },
      { noise: [1500, 500], ms: 120, at: 235, volume: 0.8 },
    ],
  },
  {
    means: 'an enchantment, for better or worse',
    level: -1,
    layers: [
      { play: 'whistle', notes: 'd5 f5 a5 c6 e6', step: 42, hold: 30, volume: 0.7 },
      { tone: 'triangle', pitch: [1319, 1175], ms: 280, at: 210, rise: 8, wobble: [0.6, 14], volume: 0.5 },
    ],
  },
  {
    means: 'elemental burst',
    level: 1,
    layers: [
      { play: 'greatDrum', notes: 'a4' },
      { noise: [3000, 450], ms: 300, volume: 1.1 },
      { tone: 'pulse', pitch: [880, 165], ms: 180, volume: 0.5 },
      { play: 'musicBox', notes: 'd5 f5 a5 d6', step: 25, volume: 0.4 },
    ],
  },
  {
    means: 'a strike glances off',
    level: -1,
    layers: [
      { noise: [4000, 3000], ms: 35, volume: 0.6 },
      { play: 'bell', notes: 'b5', volume: 0.7 },
      { tone: 'triangle', pitch: [1300, 2100], ms: 160, at: 40, volume: 0.35 },
    ],
  },
  {
    means: 'venom, bleeding and other damage by statuses',
    level: -2,
    layers: [
      { tone: 'pulse', pitch: [440, 370], ms: 65, volume: 0.7 },
      { tone: 'pulse', pitch: [370, 311], ms: 65, at: 75, volume: 0.7 },
      { tone: 'pulse', pitch: [311, 220], ms: 130, at: 150, volume: 0.7 },
      { noise: [2600, 1500], ms: 260, rise: 30, volume: 0.3 },
    ],
  },
  {
    means: 'HP gained',
    level: -2,
    layers: [
      { play: 'ocarina', notes: 'g5 b5 d6', step: 60, hold: 50, volume: 0.6 },
      { play: 'musicBox', notes: 'g5 b5 d6', step: 60, volume: 0.6 },
    ],
  },
  {
    means: 'critical hit',
    level: 2,
    layers: [
      { play: 'greatDrum', notes: 'a4' },
      { noise: [3800, 900], ms: 200, volume: 1.1 },
      { tone: 'square', pitch: [900, 150], ms: 170, volume: 0.6 },
      { play: 'bell', notes: 'd6', volume: 0.4 },
    ],
  },
  {
    means: 'a blessing',
    level: -1,
    layers: [
      { play: 'horn', notes: 'd4 a4 d5', step: 75, hold: 90, volume: 0.7 },
      { play: 'horn', notes: 'f#5', at: 225, hold: 110, volume: 0.5 },
      { play: 'musicBox', notes: 'd6 a6', step: 75, at: 225, volume: 0.35 },
    ],
  },
  {
    means: 'a song',
    level: -1,
    layers: [
      { play: 'harp', notes: 'a4 c5 e5 a5 g5', step: 70, hold: 140 },
      { play: 'handDrum', notes: 'a4', volume: 0.4 },
    ],
  },
  {
    means: 'shadows and spirits',
    level: -1,
    layers: [
      { tone: 'reed', pitch: [494, 294], ms: 460, rise: 25, wobble: [0.8, 9], volume: 0.6 },
      { tone: 'reed', pitch: [523, 277], ms: 460, rise: 25, wobble: [0.8, 7], volume: 0.5 },
      { noise: [900, 500], ms: 400, rise: 120, narrow: 3, volume: 0.4 },
    ],
  },
  {
    means: 'HP drained',
    level: -1,
    layers: [
      { tone: 'saw', pitch: [660, 196], ms: 270, rise: 60, wobble: [1, 18], volume: 0.4 },
      { noise: [2200, 600], ms: 270, rise: 130, narrow: 2.5, volume: 0.6 },
    ],
  },
  // The four elements begin alike, each with its own note of one chord: some skills play them in turn.
  {
    means: 'water',
    layers: [
      { play: 'musicBox', notes: 'd5', volume: 0.5 },
      { noise: [700, 1500], ms: 400, rise: 110, volume: 0.35 },
      { tone: 'sine', pitch: [480, 1050], ms: 70, at: 40, volume: 0.6 },
      { tone: 'sine', pitch: [620, 1350], ms: 60, at: 130, volume: 0.6 },
      { tone: 'sine', pitch: [430, 900], ms: 80, at: 210, volume: 0.6 },
      { tone: 'sine', pitch: [700, 1500], ms: 50, at: 310, volume: 0.5 },
    ],
  },
  {
    means: 'fire',
    layers: [
      { play: 'musicBox', notes: 'f5', volume: 0.5 },
      { noise: [500, 1300], ms: 420, rise: 110, volume: 0.9 },
      { tone: 'saw', pitch: [150, 320], ms: 350, rise: 110, wobble: [2, 37], volume: 0.3 },
      { noise: [3800, 3000], ms: 25, at: 120, volume: 0.7 },
      { noise: [3400, 2800], ms: 20, at: 200, volume: 0.6 },
      { noise: [3900, 3000], ms: 25, at: 265, volume: 0.5 },
    ],
  },
  {
    means: 'earth',
    layers: [
      { play: 'musicBox', notes: 'a4', volume: 0.5 },
      { noise: [500, 300], ms: 420, rise: 60, volume: 0.9 },
      { play: 'greatDrum', notes: 'a4', at: 60, volume: 0.7 },
      { play: 'handDrum', notes: 'a4', at: 170, volume: 0.7 },
      { play: 'woodBlock', notes: 'a4', at: 235, volume: 0.5 },
      { play: 'handDrum', notes: 'a4', at: 290, volume: 0.5 },
    ],
  },
  {
    means: 'wind and lightning',
    layers: [
      { play: 'musicBox', notes: 'a5', volume: 0.5 },
      { noise: [800, 2600], ms: 260, rise: 140, narrow: 4 },
      { noise: [2600, 1000], ms: 280, rise: 70, at: 190, narrow: 4 },
      { tone: 'pulse', pitch: [1500, 500], ms: 110, at: 230, wobble: [5, 70], volume: 0.35 },
    ],
  },
  {
    means: 'defeated',
    layers: [
      { tone: 'square', pitch: [520, 130], ms: 280, wobble: [0.7, 16], volume: 0.6 },
      { play: 'greatDrum', notes: 'a4', at: 200, volume: 0.8 },
      { play: 'ocarina', notes: 'd5 a5', step: 90, at: 260, hold: 70, volume: 0.4 },
    ],
  },
];
