/*
 * Tells a client its character's availability, current match and picked hero, with fixed values
 * for queues and fellow members, and stores a changed availability, which presence reads when it
 * works out the character's status.
 */
import { setAvailability } from '../../protocol/messages/party.ts';
import { fetchParty } from '../../protocol/messages/refresh.ts';
import { matchOf } from '../fight/party/runningFights.ts';
import { answer } from '../handlers.ts';

export const party = [
  answer(fetchParty, ({ game, character }) => ({
    own: { availability: character.available ? 1 : 0, queues: [] },
    match: matchOf(game, character.player),
    helpQueues: [],
    hero: character.heroPick.hero,
    heroSkin: character.heroPick.skin,
    members: [{ state: 0 }, { state: 0 }],
  })),

  answer(setAvailability, ({ character }, { available }) => {
    character.available = available;
    return { status: 0 };
  }),
];
