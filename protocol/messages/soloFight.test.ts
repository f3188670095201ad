/*
 * Checks the frames of a solo fight. Fixed byte lists pin a request and a plain turn, while a won
 * room makes a round trip through two run forms, because the optional fields of a turn depend on
 * the run as well as on the answer itself.
 */
import { expect, it } from 'vitest';
import { checkFrames } from '../testing/checkFrames.ts';
import { CaptureState, RunStage, turnPlayed, useSkillRequest } from './soloFight.ts';

const ordinaryRun = turnPlayed({ challenge: false, grandDungeon: false, keeperNow: false, isKeeper: (m) => m === 70 });
const nothing = { entries: [], statuses: [] };

// In the turn, 100 is actor 0 plus 100 for a turn start. The last four zeros are the empty lists
// of `before` and `after`.
checkFrames([
  [
    'skill 300 as a counter after 300 turns',
    useSkillRequest,
    { runTurns: 44, skill: 300, counter: true },
    [35, 44, 44, 1, 1],
  ],
  [
    'a turn in which the hero deals 12 damage',
    ordinaryRun,
    {
      progress: { stage: RunStage.goesOn, capture: CaptureState.none },
      turn: {
        frenzy: false,
        actions: [
          {
            actor: 0,
            target: 1,
            turnStart: true,
            counter: false,
            outcome: 0,
            skill: 2,
            effects: { entries: [{ kind: 1, slot: 1, value: 12 }], statuses: [] },
          },
        ],
        before: nothing,
        after: nothing,
      },
    },
    [35, 0, 1, 1, 100, 0, 1, 0, 2, 1, 1, 1, 0, 12, 0, 0, 0, 0, 0],
  ],
]);

it('reads what follows a won room by what the run is', () => {
  // Monster 70 is a keeper to `ordinaryRun`, which is why `newRecord` travels although the run
  // goes on.
  const won = {
    progress: { stage: RunStage.roomWon, capture: CaptureState.trapSet },
    turn: { frenzy: false, actions: [], before: nothing, after: nothing },
    nextMonster: { monster: 70, level: 9, maxHp: 300 },
    captured: true,
    counts: { seen: 2, killed: 1 },
    rewards: { level: 1, levelProgress: 5, experience: 9, coins: 3, resources: [], equipment: [] },
    newRecord: true,
    score: 777,
  };
  expect(ordinaryRun.decode(ordinaryRun.encode(won))).toEqual(won);
  const challenge = turnPlayed({ challenge: true, grandDungeon: false, keeperNow: false, isKeeper: () => false });
  // Encoding skips these three for a challenge, even though `won` holds values for them.
  const { captured: _, counts: __, newRecord: ___, ...plain } = won;
  expect(challenge.decode(challenge.encode(won))).toEqual(plain);
});
