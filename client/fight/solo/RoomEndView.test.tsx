// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MonsterKind } from '../../../protocol/catalogues/records.ts';
import { RunStage } from '../../../protocol/messages/soloFight.ts';
import { soundEffectPlayer } from '../../app/soundEffects.ts';
import { monsterAt, replaceCatalogue } from '../../catalogue/tables.ts';
import { noRewards } from '../../player/fightRewards.ts';
import { dataStore } from '../../store/dataStore.ts';
import { beginRun } from './beginRun.ts';
import { DungeonRunScreen } from './DungeonRunScreen.tsx';
import { leaveDungeon } from './leaveDungeon.ts';
import { RoomEndView } from './RoomEndView.tsx';
import { clearScene, endRoom, soloFight } from './soloFight.ts';

// The steps with a ranking draw RankingBoard. These mocks keep it from fetching and leave it
// without a summary.
vi.mock('../../rankings/rankings.ts', () => ({ fetchRankings: vi.fn(), summaryOf: () => undefined }));
// The rest of the module stays real. The mocked leaveDungeon does nothing but record its calls,
// from which `walk` learns that the way has ended.
vi.mock('./leaveDungeon.ts', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  leaveDungeon: vi.fn(),
  logRunEnd: vi.fn(),
}));

/**
 * These are positions in the monster catalogue that beforeEach puts in place; 0 is used where no
 * monster follows.
 */
const NOBODY = 0;
const CRAB = 1;
const SNAKE = 2;
const KEEPER = 3;

beforeEach(async () => {
  vi.stubGlobal('matchMedia', () => ({ matches: true, addEventListener: () => {} }));
  const keeper = { ...monsterAt(-1), kind: MonsterKind.keeper, boss: true };
  // The position is the monster's number, so the Keeper has to stay fourth to match KEEPER. The
  // others share the plain entry that monsterAt gives for -1.
  replaceCatalogue('monsters', [monsterAt(-1), monsterAt(-1), monsterAt(-1), keeper]);
  await dataStore.update('basicData', (data) => ({ ...data, level: 9 }));
  // An adaptive value of 4 gives the hero damage kind 0 and element 4, by division by ten and its
  // remainder.
  await beginRun({ dungeon: 1, floor: 0 }, { rooms: 3, adaptive: 4, heroHp: 50, monster: CRAB, monsterHp: 30 });
});
// soloFight and the recorded calls outlive a test. A call of leaveDungeon left over from one walk
// would end the next before its first step.
afterEach(() => {
  cleanup();
  vi.clearAllMocks();
  clearScene();
});

/**
 * A fight that goes on ends no room, so the type of `walk` leaves that stage out.
 */
const { goesOn: _, ...ends } = RunStage;
/** What the player reads and taps, from the end of a room to where it leads. */
const walk = (stage: keyof typeof ends, monsterId: number, nextMonsterId: number): string[] => {
  const score = { score: 120, before: 90, newRecord: false };
  const outcome = stage === 'defeat' ? 'lost' : 'won';
  endRoom(outcome, ends[stage], { monsterId, nextMonsterId, rewards: noRewards, score });
  const { unmount } = render(<RoomEndView />);
  const seen: string[] = [];
  // The step disappears when the way leads on to a fight or to the Keeper. The mocked leaveDungeon
  // clears nothing, so without the second condition the loop would tap "Leave" for ever.
  while (soloFight.roomEndStep && !vi.mocked(leaveDungeon).mock.calls.length) {
    const button = screen.getByRole('button', { name: /Next|Leave/ });
    seen.push(soloFight.roomEndStep, button.textContent!);
    fireEvent.click(button);
  }
  unmount();
  if (soloFight.helpViewOpen) return [...seen, 'approach'];
  // An outcome that still stands tells that the way led out. A completed run against CRAB collects
  // "rewards", "Next", "ranking", "Leave" and then "village".
  return [...seen, soloFight.roomOutcome ? 'village' : 'fight'];
};

// The ranking step comes when the ordinary rooms are over: before the Keeper, or at the end of a
// run without one. The Keeper's own room and a defeat have a single step.
it.each([
  ['roomWon', CRAB, SNAKE, 'rewards Next fight'],
  ['roomWon', CRAB, KEEPER, 'rewards Next ranking Next approach'],
  ['completed', CRAB, NOBODY, 'rewards Next ranking Leave village'],
  ['completed', KEEPER, NOBODY, 'rewards Leave village'],
  ['defeat', CRAB, NOBODY, 'defeat Leave village'],
  ['defeat', KEEPER, NOBODY, 'defeat Leave village'],
] as const)('%s against %i, then %i: %s', (stage, monster, next, way) => {
  expect(walk(stage, monster, next).join(' ')).toBe(way);
});

it('is not what the next run begins with', () => {
  vi.spyOn(soundEffectPlayer, 'prepare').mockReturnValue();
  const { unmount } = render(<DungeonRunScreen />);
  act(() => endRoom('lost', RunStage.defeat, soloFight.roomEnd));
  // getByRole throws when it finds nothing, so this line proves that the defeat was on screen
  // before the unmount.
  screen.getByRole('region', { name: 'Defeat' });
  unmount();
  render(<DungeonRunScreen />);
  expect(screen.queryByRole('region', { name: 'Defeat' })).toBeNull();
});
