/*
 * Builds a fixed list of sample turns between one hero and one monster, all of them when the
 * module loads. Each gives a title, the actions, the state the fighters start from and, where
 * needed, further parts of the turn. The amounts in the entries are written by hand and not
 * derived from the skills, so starting vitals and entries have to be kept in step. The erosion
 * turn, for example, leans on the default maxHp of 200: 10 percent less is the hpCap of 180 in its
 * entries, and its hero starts above that, at 195.
 */
import { ActionOutcome, type TurnAction, type TurnBlock } from '../../../../protocol/records.ts';
import { Blight } from '../../../../rules/enumerations.ts';
import type { FighterStatus } from '../../../../rules/fight/applyTurn.ts';
import type { Fighter } from '../../../store/fightValues.ts';
import { entry, hero, monster, type Recording, statuses, turn, uses } from './recording.ts';

/**
 * Both slots are positions in the cast: they must match the order of the fighters, and of the
 * status lists, in recording below.
 */
const HERO = 0;
const MONSTER = 1;
/** Numbers of skills and status effects, as the game has them. */
const skill = { strike: 1, heavyBlow: 3, backstab: 6, raiseShield: 17, mend: 28, leech: 36, pinch: 55, smoulder: 63 };
/**
 * These serve as computed keys for statuses(): [status.defense]: [1, 3] becomes an entry with
 * status 4, strength 1 and turns 3. Strength carries a sign, as in the -2 for attack among the
 * curses.
 */
const status = { attack: 2, defense: 4, poison: 24, thorns: 28 };

/**
 * The state of the cast when the turn starts. It is not the before block of the turn, whose
 * entries are part of what plays and are passed through the last parameter of recording.
 */
interface Before {
  /**
   * What is left out gets the defaults of the builder: { hp: 100, shield: 10 } still means a maxHp
   * of 200.
   */
  hero?: Partial<Fighter['vitals']>;
  monster?: Partial<Fighter['vitals']>;
  /**
   * One list for each slot, the hero's first. Giving it replaces the default pair as a whole, so a
   * fighter without effects still needs its empty list. These items name their effect and source,
   * unlike the entries of a turn, which name status and slot.
   */
  statuses?: FighterStatus[][];
}

/**
 * Once statuses is taken out, before holds just the vitals of the two fighters. A missing side is
 * undefined there, which makes hero() or monster() fall back to full HP. Fighters and default
 * lists are created anew on each call, so recordings don't share them.
 */
const recording = (
  title: string,
  actions: TurnAction[],
  { statuses = [[], []], ...before }: Before = {},
  more: Partial<TurnBlock> = {},
): Recording => ({
  title,
  cast: { fighters: [hero('Mira', 4, before.hero), monster('Pinchpenny', 2, before.monster)], statuses },
  turn: turn(actions, more),
});

/** A turn for each thing that can befall a fighter. */
export const soloRecordings: readonly Recording[] = [
  recording('Blow for blow', [
    uses(HERO, skill.strike, MONSTER, [entry('damage', MONSTER, 34)]),
    uses(MONSTER, skill.pinch, HERO, [entry('damage', HERO, 11), entry('damage', HERO, 11)]),
  ]),
  recording('A critical hit', [
    uses(HERO, skill.backstab, MONSTER, [entry('damage', MONSTER, 88)], { outcome: ActionOutcome.critical }),
  ]),
  recording('An evasion', [uses(MONSTER, skill.pinch, HERO, [], { outcome: ActionOutcome.evaded })]),
  recording(
    'A counter under a shield',
    [
      uses(HERO, skill.strike, MONSTER, [entry('damage', MONSTER, 17), entry('shield', HERO, 40)], { counter: true }),
      uses(MONSTER, skill.pinch, HERO, [entry('damage', HERO, 22)]),
    ],
    { hero: { hp: 120 } },
  ),
  recording('A shield that breaks', [uses(MONSTER, skill.pinch, HERO, [entry('damage', HERO, 30)])], {
    hero: { hp: 100, shield: 10 },
  }),
  recording('Blocked, then deflected', [
    uses(HERO, skill.heavyBlow, MONSTER, [entry('block', MONSTER, 12)]),
    uses(MONSTER, skill.pinch, HERO, [entry('deflect', HERO)]),
  ]),
  recording(
    'Healing, stealing and recovering',
    [
      uses(HERO, skill.mend, HERO, [entry('heal', HERO, 50)]),
      uses(HERO, skill.leech, MONSTER, [entry('damage', MONSTER, 40), entry('hpDrain', HERO, 12)], {
        turnStart: false,
      }),
    ],
    { hero: { hp: 60 }, monster: { hp: 150 } },
    { after: { entries: [entry('hpGain', HERO, 8), entry('lateHpGain', MONSTER, 8)], statuses: [] } },
  ),
  recording(
    'An elemental burst',
    [
      uses(
        HERO,
        skill.smoulder,
        MONSTER,
        [
          entry('elementalBurst', MONSTER),
          entry('burstPicture', MONSTER, undefined, { x: 0, y: 1 }),
          entry('damage', MONSTER, 62),
        ],
        { statuses: [{ status: 102, strength: 0, turns: 0, slot: MONSTER }] },
      ),
    ],
    { monster: { blight: Blight.water } },
  ),
  recording(
    'Blessings and curses',
    [
      uses(HERO, skill.raiseShield, HERO, [entry('shield', HERO, 40)], {
        statuses: statuses(HERO, { [status.defense]: [1, 3], [status.thorns]: [2, 3] }),
      }),
      uses(MONSTER, skill.smoulder, HERO, [entry('piercingDamage', HERO, 9)], {
        statuses: statuses(HERO, { [status.attack]: [-2, 3], [status.poison]: [-1, 2] }),
      }),
    ],
    { hero: { hp: 150 }, statuses: [[{ effect: status.attack, strength: 1, turns: 1, source: HERO }], []] },
  ),
  recording(
    'Venom, thorns and frenzy',
    [uses(HERO, skill.strike, MONSTER, [entry('damage', MONSTER, 30), entry('hpLoss', HERO, 6)])],
    { hero: { shield: 4, hp: 120 } },
    {
      frenzy: true,
      before: { entries: [entry('statusDamage', MONSTER, 14)], statuses: [] },
      after: { entries: [entry('frenzy', HERO, 20), entry('frenzy', MONSTER, 20)], statuses: [] },
    },
  ),
  recording(
    'Erosion',
    [],
    { hero: { hp: 195 }, monster: { hp: 100, shield: 90 } },
    {
      frenzy: true,
      after: {
        entries: [
          entry('erosion', HERO, undefined, { hpCap: 180, percent: 10 }),
          entry('erosion', MONSTER, undefined, { hpCap: 180, percent: 10 }),
        ],
        statuses: [],
      },
    },
  ),
  recording(
    'A defeat',
    [
      uses(HERO, skill.heavyBlow, MONSTER, [entry('damage', MONSTER, 51)]),
      uses(MONSTER, skill.pinch, HERO, [entry('damage', HERO, 99)]),
    ],
    { monster: { hp: 40 }, statuses: [[], [{ effect: status.defense, strength: 1, turns: 3, source: MONSTER }]] },
  ),
];
