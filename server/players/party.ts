import { setAvailability } from '../../protocol/messages/party.ts';
import { FightMode, SyncStatus, syncFight } from '../../protocol/messages/partyFight.ts';
import { fetchParty } from '../../protocol/messages/refresh.ts';
import { answer } from '../handlers.ts';

export const party = [
  answer(syncFight(FightMode.dungeon), () => ({ status: SyncStatus.noFight })),

  answer(fetchParty, ({ character }) => ({
    own: { availability: character.available ? 1 : 0, queues: [] },
    match: 0,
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
