/*
 * Holds two made-up party turns with the casts that stand before them, as input for the playback
 * tests. Places 0 to 2 are the first team and 3 to 5 the second; blank fighters fill gaps so that
 * the numbers stay right.
 */
import { ActionOutcome } from '../../../../protocol/records.ts';
import { newFighter } from '../../../store/fightValues.ts';
import { entry, hero, monster, type Recording, statuses, turn, uses } from './recording.ts';

/**
 * The tests expect these numbers in their log lines, as in `Skill 19`.
 */
const skill = { strike: 1, battleCry: 19, fireball: 30, mend: 28, secondSpring: 35, pinch: 55, mudSplash: 53 };
const ATTACK = 2;

/**
 * Tolo survives the 18 damage with 12 HP and can still act. Wren has fallen beforehand, so the
 * battle cry reaches only 0 and 1.
 */
const allies = [hero('Mira', 4), hero('Tolo', 8, { hp: 30 }), hero('Wren', 12, { hp: 0 })];
const enemies = [monster('Mudlump', 1), monster('Pinchpenny', 2, { hp: 35 }), monster('Pepper Snake', 3)];

/** Fights of several against several. */
export const partyRecordings: readonly Recording[] = [
  {
    title: 'Three against three',
    cast: { fighters: [...allies, ...enemies], statuses: [[], [], [], [], [], []] },
    turn: turn([
      uses(0, skill.fireball, 3, [entry('damage', 3, 38), entry('damage', 4, 38), entry('evade', 5)]),
      uses(3, skill.mudSplash, 1, [entry('damage', 1, 18)]),
      uses(4, skill.pinch, 0, [entry('damage', 0, 11)]),
      uses(1, skill.battleCry, 1, [], { statuses: [0, 1].flatMap((slot) => statuses(slot, { [ATTACK]: [1, 3] })) }),
      uses(5, skill.pinch, 1, [], { outcome: ActionOutcome.evaded }),
    ]),
  },
  {
    title: 'One against one in the arena, seen by the second team',
    cast: {
      fighters: [hero('Bram', 6), newFighter(), newFighter(), hero('Mira', 4), newFighter(), newFighter()],
      statuses: [[], [], [], [], [], []],
      ownSide: 1,
      enemiesNamed: false,
    },
    turn: turn([
      uses(3, skill.strike, 0, [entry('damage', 0, 34)]),
      uses(0, skill.strike, 3, [entry('damage', 3, 29)]),
    ]),
  },
];
