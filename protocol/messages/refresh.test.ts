/*
 * Pins two replies whose bytes pack several values as decimal digits.
 */
import { checkFrames } from '../testing/checkFrames.ts';
import { fetchParty, fetchRecipes } from './refresh.ts';

// Recipes 1 and 5 are the digits 100 and 010; availability 1 with one queue makes 101, and each
// empty place in the party is a single 0.
checkFrames([
  ['recipes 1 and 5 are known', fetchRecipes.replies[0]!, { discovered: [1, 0, 0, 0, 1, 0] }, [78, 100, 10]],
  [
    'a party of one, queued for floor 1',
    fetchParty.replies[0]!,
    {
      own: { availability: 1, queues: [0] },
      match: 0,
      helpQueues: [],
      pick: { hero: 3, skin: 300 },
      members: [{ state: 0 }, { state: 0 }],
    },
    [91, 101, 0, 0, 0, 3, 1, 44, 0, 0],
  ],
]);
