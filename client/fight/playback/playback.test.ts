/*
 * Checks that a recorded turn reaches the same end however it is played, and that its steps come
 * in the expected order and at the expected times. Each recording goes through `resolveTurn`,
 * whose steps are either read as text by `story` or played by a `TurnPlayer` on a fresh
 * `FightPlayback`. Fake timers replace the clock, so tests can let the device sleep, lag or change
 * its time. The catalogues are replaced once for all tests, which is why expected lines name
 * skills by number.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { type SkillRecord, type StatusEffectRecord, TargetKind } from '../../../protocol/catalogues/records.ts';
import { applyTurn } from '../../../rules/fight/applyTurn.ts';
import type { LogLine } from '../../../rules/fight/playback/sceneChange.ts';
import { turnFits } from '../../../rules/fight/playback/scriptTurn.ts';
import { replaceCatalogue, skillAt, statusEffectAt } from '../../catalogue/tables.ts';
import { statesOf, withState } from './cast.ts';
import { FightPlayback } from './fightPlayback.ts';
import { partyRecordings } from './recordings/partyRecordings.ts';
import type { Recording } from './recordings/recording.ts';
import { soloRecordings } from './recordings/soloRecordings.ts';
import { resolveTurn } from './resolveTurn.ts';
import { TurnPlayer } from './turnPlayer.ts';

const recordings = [...soloRecordings, ...partyRecordings];
const POISON = 24;
/**
 * Has to equal the number of the fireball in the party recordings, because only this skill is
 * given all enemies as its target.
 */
const FIREBALL = 30;

beforeAll(() => {
  // All skills share one effect, 58, and differ in name and target kind alone. The stories below
  // therefore show 58 for whichever skill is used, with part 0 on the actor and part 1 on a
  // target.
  const skill = (number: number): SkillRecord => ({
    ...skillAt(-1),
    name: `Skill ${number}`,
    effect: 58,
    targetKind: number === FIREBALL ? TargetKind.enemyForAllEnemies : TargetKind.enemy,
  });
  const status = (number: number): StatusEffectRecord => ({
    ...statusEffectAt(-1),
    countsOnSourceTurns: number === POISON,
  });
  // The position in the array is the skill's number, so a recording may use 0 to 69; a higher one
  // needs a longer array.
  replaceCatalogue(
    'skills',
    Array.from({ length: 70 }, (_, number) => skill(number)),
  );
  replaceCatalogue(
    'statusEffects',
    Array.from({ length: 41 }, (_, number) => status(number)),
  );
});

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const sounds: number[] = [];
const stage = ({ cast }: Recording) => {
  const scene = new FightPlayback();
  scene.load(cast, false);
  // The list of sounds is shared by all stages, so it starts empty with each new one. A test that
  // compares sounds over time has to copy it first.
  sounds.length = 0;
  return { scene, player: new TurnPlayer(scene, (sound) => sounds.push(sound)) };
};

/** What a fighter is in the end, with nothing left over it. */
const standing = (scene: FightPlayback) =>
  scene.fighters.map(
    ({
      fighter: _,
      arrivals,
      effectsPlayed,
      flashesShown,
      numbersShown,
      actedThisTurn,
      chosenSkill,
      targetSlot,
      ...values
    }) => values,
  );
const textOf = (lines: readonly LogLine[]) => lines.map((line) => line.map(({ text }) => text).join(''));

describe.each(recordings)('$title', (recording) => {
  const { cast, turn } = recording;

  it('ends alike at normal speed, at once and after a restart', async () => {
    const { fighters, steps } = resolveTurn(turn, cast);
    // `applyTurn` works out the same turn without any playback, as a second opinion on the
    // fighters. Its callback has to agree with `countsOnSourceTurns` in the replaced catalogue,
    // which is true for `POISON` alone.
    expect(fighters).toEqual(applyTurn(statesOf(cast), turn, (effect) => effect === POISON));

    const played = stage(recording);
    const end = vi.fn();
    played.player.play(steps).then(end);
    expect(end).not.toHaveBeenCalled();
    await vi.runAllTimersAsync();
    expect(end).toHaveBeenCalled();

    const skipped = stage(recording);
    skipped.player.play(steps);
    // No timer is advanced for this player: `finish` alone has to bring in all remaining steps.
    skipped.player.finish();

    const after = {
      ...cast,
      fighters: cast.fighters.map((fighter, slot) => withState(fighter, fighters[slot]!)),
      statuses: fighters.map(({ statuses }) => [...statuses]),
    };
    // Loads the outcome directly, as for somebody who comes back after the turn. Both played
    // scenes must match this one, apart from the traces of playing that `standing` leaves out.
    const restarted = stage({ ...recording, cast: after });

    expect(standing(played.scene)).toEqual(standing(restarted.scene));
    expect(standing(skipped.scene)).toEqual(standing(restarted.scene));
    expect(textOf(played.scene.logLines)).toEqual(textOf(skipped.scene.logLines));
    expect([played.scene.playbackStartedAt, skipped.scene.playbackStartedAt]).toEqual([0, 0]);
  });
});

/** What begins when: lines, effects and numbers, each with the fighter it is about. */
const story = (title: string, options?: { brief: boolean }): string[] => {
  const { cast, turn } = recordings.find((recording) => recording.title === title)!;
  // Within a step the line comes first, then what each fighter shows, then the end. Steps without
  // any of these leave no text, and `over` needs a start time of exactly 0, not a missing one.
  return resolveTurn(turn, cast, options).steps.flatMap(({ at, fighters, latestLine, playbackStartedAt }) => [
    ...(latestLine?.length ? [`${at}: ${textOf([latestLine])}`] : []),
    ...[...(fighters ?? [])].flatMap(([slot, { slotEffect, damageShown, shieldShown, flashEffect }]) => [
      ...(slotEffect?.effect ? [`${at}: effect ${slotEffect.effect}/${slotEffect.part} on ${slot}`] : []),
      ...(damageShown ? [`${at}: -${damageShown} on ${slot}`] : []),
      ...(shieldShown ? [`${at}: shield ${shieldShown} on ${slot}`] : []),
      ...(flashEffect ? [`${at}: status ${flashEffect} on ${slot}`] : []),
    ]),
    ...(playbackStartedAt === 0 ? [`${at}: over`] : []),
  ]);
};

describe('tells one thing after the other', () => {
  it('of a critical hit', () => {
    expect(story('A critical hit')).toEqual([
      '0: effect 2/0 on 0',
      '375: Mira uses Skill 6! Critical hit! ',
      '375: effect 58/0 on 0',
      '375: effect 58/1 on 1',
      '875: effect 1/0 on 1',
      '875: -88 on 1',
      '1250: over',
    ]);
  });

  it('of a defeat, which leaves the fallen no turn, and briefly without animations', () => {
    expect(story('A defeat', { brief: true })).toEqual([
      '0: Mira uses Skill 3! ',
      '0: effect 1/0 on 1',
      '0: -51 on 1',
      '325: effect 107/0 on 1',
      '825: over',
    ]);
  });

  it('of a shield that breaks: the number is the whole damage', () => {
    expect(story('A shield that breaks').slice(3)).toEqual([
      '500: effect 33/1 on 0',
      '875: effect 1/0 on 0',
      '875: -30 on 0',
      '1250: over',
    ]);
  });

  // The fireball's 38 exceeds the 35 HP of number 4, who falls at 1500. The recorded action of 4
  // is then passed over: Mudlump's at 3275 is followed directly by Tolo's at 4400. Number 5 evades
  // and gets effect 5 but no 58.
  it('of a party, where each fighter has to be found first and evaders see no fire', () => {
    expect(story('Three against three')).toEqual([
      '250: Mira uses Skill 30! ',
      '250: effect 58/0 on 0',
      '250: effect 58/1 on 3',
      '250: effect 58/1 on 4',
      '750: effect 1/0 on 3',
      '750: -38 on 3',
      '1125: effect 1/0 on 4',
      '1125: -38 on 4',
      '1500: effect 107/0 on 4',
      '2000: effect 5/0 on 5',
      '3275: Mudlump uses Skill 53! ',
      '3275: effect 58/0 on 3',
      '3275: effect 58/1 on 1',
      '3775: effect 1/0 on 1',
      '3775: -18 on 1',
      '4400: Tolo uses Skill 19! ',
      '4400: effect 58/1 on 1',
      '4900: status 2 on 0',
      '4900: status 2 on 1',
      '6150: Pepper Snake tries to use Skill 55. ',
      '6150: effect 5/0 on 1',
      '6525: over',
    ]);
  });
});

describe('the player of turns', () => {
  const [first, second] = soloRecordings as [Recording, Recording];
  const steps = ({ cast, turn }: Recording) => resolveTurn(turn, cast).steps;

  it('catches up when the device has slept, and keeps the noise to itself', async () => {
    const { scene, player } = stage(first);
    player.play(steps(first));
    const heard = [...sounds];
    expect(heard).toHaveLength(2);
    // Moves the clock without firing timers. The single timer that runs next finds a minute gone
    // and has to bring the whole rest of the turn, without adding a sound.
    vi.setSystemTime(Date.now() + 60_000);
    await vi.advanceTimersToNextTimerAsync();
    expect(scene.fighters.map(({ currentHp }) => currentHp).slice(0, 2)).toEqual([178, 166]);
    expect(scene.playbackStartedAt).toBe(0);
    expect(sounds).toEqual(heard);
  });

  it('leaves nothing out when the device is busy for a moment', async () => {
    const { scene, player } = stage(first);
    const numbers = steps(first)
      .flatMap(({ fighters = new Map() }) => [...fighters.values()].map(({ damageShown = 0 }) => damageShown))
      .filter((number) => number > 0);
    const seen: number[] = [];
    player.play(steps(first));
    while (scene.playbackStartedAt > 0) {
      seen.push(...scene.fighters.map(({ damageShown }) => damageShown));
      // Each timer comes half a second late by the clock, yet every damage number must have been
      // on the scene at some time.
      vi.setSystemTime(Date.now() + 500);
      await vi.advanceTimersToNextTimerAsync();
    }
    // An empty list would be contained in anything, and the next check would then prove nothing.
    expect(numbers).not.toEqual([]);
    expect(seen).toEqual(expect.arrayContaining(numbers));
  });

  it('goes on when the clock is set back', async () => {
    const { scene, player } = stage(first);
    player.play(steps(first));
    vi.setSystemTime(Date.now() - 3_600_000);
    // Only the timers move on by 2,775 ms here. A player that waited for the old clock time to
    // return would need another hour.
    await vi.advanceTimersByTimeAsync(2_775);
    expect(scene.playbackStartedAt).toBe(0);
  });

  it('ends a turn before the next one', async () => {
    const { scene, player } = stage(first);
    const end = vi.fn();
    player.play(steps(first)).then(end);
    player.play(steps(second));
    // Lets waiting promise callbacks run without any time passing, so the first turn can't have
    // ended by playing on. Its final 178 HP are there, its log lines are gone, and the second turn
    // is under way.
    await vi.advanceTimersByTimeAsync(0);
    expect(end).toHaveBeenCalled();
    expect(scene.fighters[0]!.currentHp).toBe(178);
    expect(textOf(scene.logLines)).toEqual([]);
    expect(scene.playbackStartedAt).toBeGreaterThan(0);
  });
});

// Fighter numbers start at 0, so 2 is already outside a fight of two, be it as actor or as target,
// while six fighters have room for both 2 and 5.
it.each([
  [{ actor: 2, target: 0 }, 2, false],
  [{ actor: 0, target: 2 }, 2, false],
  [{ actor: 2, target: 5 }, 6, true],
])('a turn fits when its fighters are there: %o of %i', (places, fighters, fits) => {
  const [action] = soloRecordings[0]!.turn.actions;
  expect(turnFits({ ...soloRecordings[0]!.turn, actions: [{ ...action!, ...places }] }, fighters)).toBe(fits);
});
