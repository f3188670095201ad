import { playAgain as playAgainRequest } from '../../../protocol/messages/partyFight.ts';
import { ARENA, GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { BusyFlag } from '../../app/playerAction.ts';
import { serverRequest } from '../../net/request.ts';
import { logAnalyticsEvent } from '../../platform/analytics.ts';
import { dataStore } from '../../store/dataStore.ts';
import { closeResult } from './leavePartyFight.ts';

/** Back into the queues that led here, with the equipment of then. False when no answer came. */
const rejoinQueues = async (): Promise<boolean> => {
  const answer = await serverRequest(playAgainRequest, {});
  if (!answer) return false;
  const { queues, pick } = answer;
  const { hero, skin = 0 } = pick;
  await dataStore.updateMany((read) => {
    const { own, members } = read('partyStatus');
    const presetFor = (place: number) => queues.find(({ queue }) => queue === place)?.preset;
    const { floors, grandDungeon, arena, ...presets } = read('multiEquipPresets');
    return {
      partyStatus: {
        own: { ...own, queues: queues.map(({ queue }) => queue), pick: { hero, skin } },
        members,
      },
      multiEquipPresets: {
        ...presets,
        floors: floors.map((preset, floor) => presetFor(floor) ?? preset),
        grandDungeon: presetFor(GRAND_DUNGEON) ?? grandDungeon,
        arena: presetFor(ARENA) ?? arena,
      },
    };
  });
  return true;
};

const busy = new BusyFlag();

/** Queues for another fight like this one, and leaves what is left of it. Nowhere else could the player try again. */
export const playAgain = () =>
  busy.during(async () => {
    if (!(await rejoinQueues())) return;
    logAnalyticsEvent('multi_play_again');
    closeResult();
  });
