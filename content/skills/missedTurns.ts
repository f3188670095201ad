/** What a fight shows of somebody who can't act, in place of the skill that they chose. Nobody learns these. */
export const missedTurns = {
  stunned: { number: 202, name: 'Stars Instead of a Turn' },
  asleep: { number: 203, name: 'Sleep Instead of a Turn' },
};
