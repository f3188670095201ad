/*
 * Draws small figures as rows of letters, where each letter picks a tone of the ramp that is
 * passed in. Most makers take a ramp and give back a mote, so one drawing serves in many colours.
 * Figures that change hand several drawings to ageing or tumbling in the order of the change.
 * Within each drawing the rows are equally long, and an edit has to keep them so.
 */
import { type Ramp, ramps } from '../tools/ramps.ts';
import { ageing, grid, type Mote, tumbling } from '../tools/swarm.ts';

/** Small things that drift, rise or fly about: e is the border, s, b, l and g are the tones. */

export const cross = (ramp: Ramp): Mote =>
  grid(ramp, '.eeee..', '.elbe..', 'eelbeee', 'ellbbbe', 'ebbbbse', 'eebseee', '.ebse..', '.eeee..');

export const smallCross = (ramp: Ramp): Mote => grid(ramp, '.ele.', 'elgbe', 'lgbbs', 'ebbse', '.ese.');

/**
 * The star goes out in three steps: a full diamond, then thin arms with loose tips, then a plus of
 * three by three.
 */
export const star = (ramp: Ramp): Mote =>
  ageing(
    grid(ramp, '..l..', '.lgl.', 'lgggl', '.lgl.', '..l..'),
    grid(ramp, '..b..', '..l..', 'blglb', '..l..', '..b..'),
    grid(ramp, '.l.', 'lgl', '.l.'),
  );

/**
 * Grows from one cell to three and five across and shrinks the same way, ending on the duller b
 * where it began on l.
 */
export const twinkle = (ramp: Ramp): Mote =>
  ageing(
    grid(ramp, 'l'),
    grid(ramp, '.l.', 'lgl', '.l.'),
    grid(ramp, '..l..', '..g..', 'lgggl', '..g..', '..l..'),
    grid(ramp, '.l.', 'lgl', '.l.'),
    grid(ramp, 'b'),
  );

export const note = (ramp: Ramp): Mote =>
  grid(ramp, '..eeeee', '..elbbe', '..elebe', '..ebebe', 'eeebebe', 'ebbbbbe', 'ebbebbe', 'eeeeeee');

export const smallNote = (ramp: Ramp): Mote =>
  grid(ramp, '..eee.', '..elee', '..elbe', '..ebee', 'eebe..', 'ebbe..', 'ebse..', 'eeee..');

export const drop = (ramp: Ramp): Mote => grid(ramp, '..e..', '.ele.', '.ebe.', 'elbbe', 'egbse', 'ebsse', '.eee.');

export const droplet = (ramp: Ramp): Mote => grid(ramp, '.l.', 'lgb', 'bbs');

/**
 * The fifth and sixth drawings repeat the first and second, so a change to either has to be made
 * twice.
 */
export const leaf = (ramp: Ramp): Mote =>
  tumbling(
    grid(ramp, '.eee.', 'elbbe', 'ebgse', '.ebse', '..eee'),
    grid(ramp, '.eeee.', 'elgbbe', 'ebbsse', '.eeee.'),
    grid(ramp, '..eee', '.elbe', 'ebgbe', 'ebsse', '.eee.'),
    grid(ramp, '.eee.', '.elbe', '.ebse', '.ebse', '.eee.'),
    grid(ramp, '.eee.', 'elbbe', 'ebgse', '.ebse', '..eee'),
    grid(ramp, '.eeee.', 'elgbbe', 'ebbsse', '.eeee.'),
  );

export const petal = (ramp: Ramp): Mote =>
  tumbling(grid(ramp, '.l', 'gb'), grid(ramp, 'lg', '.b'), grid(ramp, 'gl', 'bb'), grid(ramp, 'l.', 'gb'));

export const feather = (ramp: Ramp): Mote =>
  tumbling(
    grid(ramp, '...eee', '..elge', '.elgle', 'elglse', 'ebbse.', 'eeee..'),
    grid(ramp, '.eeeee.', 'elgglbe', 'ebllbse', '.eeeee.'),
  );

export const snowflake: Mote = grid(ramps.ice, '.l.', 'lgl', '.l.');

export const sleepLetter = (ramp: Ramp, large: boolean): Mote =>
  large
    ? grid(ramp, 'eeeeeeee', 'elllllle', 'eeeeglee', '..eglee.', '.eglee..', 'eegleeee', 'elllllle', 'eeeeeeee')
    : grid(ramp, 'eeeeee', 'elllle', 'eeglee', 'egleee', 'elllle', 'eeeeee');

export const fallingArrow: Mote = grid(
  ramps.steel,
  ...[
    'eeeee',
    'egege',
    'elele',
    'eebee',
    '.ebe.',
    '.ebe.',
    '.ebe.',
    '.ebe.',
    '.ebe.',
    'eegee',
    'elgle',
    '.ege.',
    '..e..',
  ],
);
