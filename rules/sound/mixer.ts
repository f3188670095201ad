import { addHall, type Hall } from './hall.ts';
import { instruments } from './instruments.ts';
import type { Clip } from './lengths.ts';
import { type Note, type Player, pitchOf, readLine, type Section } from './notation.ts';
import { playNote } from './playNote.ts';
import { heardFrom, lowPassStep, noiseAt, samplesIn, withoutDeep } from './waves.ts';

export interface Score<Name extends string = string> {
  hall: Hall;
  players: Record<Name, Player>;
  sections: Section<Name>[];
}

/** What still rings when a piece is over. It is heard when the piece starts again. */
const tail = 4;
/** How loud a piece is on a phone: near what samples can hold, since the game plays music softly. */
const loudness = 0.066;

/** Both sides of a piece. */
export function playScore(score: Score, clips: readonly Clip[]): Float32Array<ArrayBuffer>[] {
  const length = samplesIn(Math.max(...clips.map(([, end]) => end)));
  const left = new Float32Array(length + samplesIn(tail));
  const right = new Float32Array(left.length);
  const intoHall = new Float32Array(left.length);
  const played = new Map<string, Float32Array>();
  let start = 0;
  for (const section of score.sections) {
    for (const [name, line] of Object.entries(section.lines)) {
      const player = score.players[name]!;
      const { instrument, place = 0, hall = 0.3, from } = player;
      const volume = player.volume * instruments[instrument].level;
      const toLeft = volume * Math.cos(((place + 1) * Math.PI) / 4);
      const toRight = volume * Math.sin(((place + 1) * Math.PI) / 4);
      for (const note of readLine(line!, section, from)) {
        const known = `${instrument} ${note.height} ${note.seconds.toFixed(3)}`;
        let wave = played.get(known);
        if (!wave) {
          wave = playNote(instruments[instrument], pitchOf(note.height), note.seconds);
          played.set(known, wave);
        }
        const { late, firm } = touchOf(note);
        const first = samplesIn(start + note.start + late);
        lay(wave, left, first, note.volume * firm * toLeft);
        lay(wave, right, first, note.volume * firm * toRight);
        lay(wave, intoHall, first, note.volume * firm * volume * hall);
      }
    }
    start += section.seconds;
  }
  addHall(score.hall, intoHall, left, right);
  const sides = [left, right].map((side) => {
    brighten(side);
    return circle(side, length);
  });
  level(sides);
  return sides;
}

/**
 * Nobody plays two notes quite alike, and an hour of notes that are would tire. The same note at the same place of a bar
 * is: else the bars before the jumps would differ.
 */
function touchOf({ height, place }: Note): { late: number; firm: number } {
  const chance = 97 * height + Math.round(96 * place);
  return { late: 0.006 * (1 + noiseAt(chance)), firm: 1 + 0.14 * noiseAt(chance + 1) };
}

function lay(wave: Float32Array, over: Float32Array, first: number, volume: number): void {
  const count = Math.min(wave.length, over.length - first);
  for (let i = 0; i < count; i++) over[first + i]! += wave[i]! * volume;
}

/** Lays what rings on after the end over the beginning. */
function circle(side: Float32Array<ArrayBuffer>, length: number): Float32Array<ArrayBuffer> {
  const whole = side.slice(0, length);
  for (let i = length; i < side.length; i++) whole[i - length]! += side[i]!;
  return whole;
}

/** Tunes a side to a phone's speaker: less of what it can't play, more of what makes it clear. */
function brighten(side: Float32Array): void {
  const deepest = lowPassStep(140);
  const middle = lowPassStep(1200);
  let deep = 0;
  let dull = 0;
  for (let i = 0; i < side.length; i++) {
    deep += (side[i]! - deep) * deepest;
    const heard = side[i]! - deep;
    dull += (heard - dull) * middle;
    side[i] = heard + 0.6 * (heard - dull);
  }
}

/** Brings a piece to the common loudness. */
function level(sides: Float32Array[]): void {
  let energy = 0;
  for (const side of sides) for (const value of withoutDeep(side, heardFrom)) energy += value ** 2;
  const volume = loudness / Math.sqrt(energy / (2 * sides[0]!.length));
  for (const side of sides) for (let i = 0; i < side.length; i++) side[i] = soften(side[i]! * volume);
}

/** Rounds off what is too loud for the speaker, and leaves the rest nearly as it is. */
function soften(value: number): number {
  const within = Math.max(-1.5, Math.min(1.5, value));
  return within - (4 / 27) * within * within * within;
}
