import type { Effect } from '../effect.ts';

/** The sounds of buttons, panels and rewards, from number 1. They share the village's key. */
export const menuEffects: Effect[] = [
  {
    means: 'sample of the volume slider',
    layers: [{ play: 'musicBox', notes: 'g5 d6', step: 70 }],
  },
  {
    means: 'entering a dungeon floor',
    layers: [
      { play: 'greatDrum', notes: 'a4' },
      { noise: [350, 900], ms: 480, rise: 200, volume: 0.5 },
      { play: 'horn', notes: 'd4 a4', step: 130, hold: 300, volume: 0.5 },
    ],
  },
  {
    means: 'a run is lost',
    layers: [
      { play: 'reedPipe', notes: 'a4 g4 f4', step: 250, hold: 220, volume: 0.8 },
      { play: 'reedPipe', notes: 'd4', at: 750, hold: 480, volume: 0.8 },
      { play: 'bell', notes: 'd4', at: 750, volume: 0.5 },
    ],
  },
  {
    means: 'a panel is put away',
    level: -6,
    layers: [{ play: 'lute', notes: 'd5 g4', step: 50, hold: 40 }],
  },
  {
    means: 'click: tab, page, choice',
    level: -6,
    layers: [
      { play: 'woodBlock', notes: 'a4', volume: 0.5 },
      { play: 'pizzicato', notes: 'b5', hold: 30 },
    ],
  },
  {
    means: 'refusal',
    level: -3,
    layers: [
      { tone: 'pulse', pitch: [349, 330], ms: 90, rise: 6 },
      { tone: 'pulse', pitch: [277, 247], ms: 170, rise: 6, at: 110 },
    ],
  },
  {
    means: 'mastery point spent',
    layers: [
      { play: 'harp', notes: 'd5 g5 b5 d6', step: 70, hold: 300 },
      { play: 'bell', notes: 'g5', at: 280, volume: 0.6 },
      { noise: [2500, 5000], ms: 450, rise: 250, volume: 0.12, narrow: 3 },
    ],
  },
  {
    means: 'chest opened',
    layers: [
      { play: 'woodBlock', notes: 'a4', volume: 0.6 },
      { tone: 'pulse', pitch: [140, 260], ms: 240, rise: 60, wobble: [3, 31], volume: 0.22, at: 40 },
      { play: 'musicBox', notes: 'g4 b4 d5 g5 b5 d6 g6', step: 60, at: 280 },
      { play: 'horn', notes: 'g4', at: 640, hold: 450, volume: 0.4 },
      { play: 'horn', notes: 'd5', at: 640, hold: 450, volume: 0.35 },
    ],
  },
  {
    means: 'affinity point spent',
    layers: [{ play: 'musicBox', notes: 'd5 a5 d6', step: 55 }],
  },
  {
    means: 'a piece of equipment is put on or taken off',
    level: -2,
    layers: [
      { noise: [900, 2600], ms: 110, rise: 40, volume: 0.6 },
      { play: 'bell', notes: 'e6 b6', step: 35, at: 80, volume: 0.3 },
    ],
  },
  {
    means: 'something is laid down',
    level: -5,
    layers: [
      { play: 'handDrum', notes: 'a4', volume: 0.7 },
      { play: 'pizzicato', notes: 'd5', hold: 40, volume: 0.6 },
    ],
  },
  {
    means: 'purchase or trade done',
    layers: [
      { play: 'musicBox', notes: 'a6 e6 a6', step: 62 },
      { play: 'bell', notes: 'd6', at: 124, volume: 0.4 },
    ],
  },
  {
    means: 'queues sent',
    layers: [
      { noise: [700, 3200], ms: 220, rise: 140, volume: 0.4 },
      { play: 'horn', notes: 'd5 g5', step: 90, hold: 110, volume: 0.8 },
    ],
  },
  {
    means: 'panel, dialog, button',
    level: -7,
    layers: [
      { tone: 'triangle', pitch: [620, 520], ms: 45, volume: 0.5 },
      { play: 'lute', notes: 'g5', hold: 50 },
    ],
  },
  {
    means: 'chat message received',
    level: -2,
    layers: [{ play: 'whistle', notes: 'd6 b5', step: 80, hold: 50 }],
  },
  {
    means: 'last seconds of a countdown',
    level: -1,
    layers: [
      { play: 'woodBlock', notes: 'a4' },
      { play: 'musicBox', notes: 'a5', volume: 0.4 },
    ],
  },
  {
    means: 'tick of rising experience',
    level: -6,
    layers: [{ tone: 'square', pitch: [880, 1175], ms: 70, volume: 0.5 }],
  },
];
