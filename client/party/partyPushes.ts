import type { Frame } from '../../protocol/exchange.ts';
import {
  pushFriendlyMatch,
  pushInvitation,
  pushMemberHero,
  pushMemberJoined,
  pushMemberReady,
  pushReadyCheck,
  pushReadyCheckOver,
  pushSlotEmptied,
} from '../../protocol/messages/party.ts';
import { MemberState } from '../../rules/enumerations.ts';
import { ARENA, GRAND_DUNGEON, type Milliseconds, type Place } from '../../rules/numbers.ts';
import { partyNotified, sendNotificationStatus } from '../app/gameNotifications.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { connection, onServerPush } from '../net/connection.ts';
import { dataStore } from '../store/dataStore.ts';
import { newPartyMember } from '../store/keys.ts';
import { displayRowOf, setDisplayRows } from '../store/playerRows.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import type { PartyMember } from '../store/values.ts';
import { beChallenged, beInvited, getReady, needNotBeReady } from './beingAsked.ts';
import { tellPartyNews } from './partyNews.ts';
import type { Validity } from './partyQuestions.ts';
import { memberAt, slotOf, withMember } from './partyState.ts';

/** Changes what is known of a member. Others may have left meanwhile. */
const changeMember = async (player: number, change: (member: PartyMember) => PartyMember): Promise<void> => {
  const slot = slotOf(player);
  if (slot) await dataStore.update('partyStatus', (party) => withMember(party, slot, change(memberAt(slot))));
};

const readyRemark = (queues: readonly Place[]): string => {
  const [isForArena, isForGrandDungeon] = [ARENA, GRAND_DUNGEON].map((place) => queues.includes(place));
  if (isForArena && isForGrandDungeon) return 'is ready for the Dragons Arena and the Grand Dungeon!';
  if (isForArena || isForGrandDungeon) return 'is ready to play!';
  return `is ready on ${queues.length} Floor${queues.length < 2 ? '' : 's'}`;
};

/** What a notification brings is over at some time. */
let validity: Validity = {};

const onQuestion = <V>(frame: Frame<number, V>, handle: (values: V, validity: Validity) => unknown) =>
  onServerPush(frame, (values) => {
    // The server calls the devices of players whose game says nothing.
    sendNotificationStatus();
    handle(values, validity);
  });

const follow = () => {
  onQuestion(pushInvitation, beInvited);
  onQuestion(pushFriendlyMatch, beChallenged);
  onQuestion(pushReadyCheck, getReady);
  onServerPush(pushReadyCheckOver, needNotBeReady);

  onServerPush(pushSlotEmptied, ({ player }) => changeMember(player, newPartyMember));

  onServerPush(pushMemberJoined, async ({ slot, player, row }) => {
    await setDisplayRows([[player, row]]);
    if (slot !== 1 && slot !== 2) return;
    const member = { ...newPartyMember(), state: MemberState.member, playerId: player, availability: 1 };
    await dataStore.update('partyStatus', (party) => {
      const { own, members } = withMember(party, slot, member);
      return { own: { ...own, helpQueues: [] }, members };
    });
    // Where the new member is ready already, and who else may have come.
    storeRefresh('partyStatus', { show: false });
  });

  onServerPush(pushMemberReady, async ({ player, queues, pick }) => {
    const slot = slotOf(player);
    if (!slot) return;
    const isReadier = queues.length > memberAt(slot).queues.length;
    await changeMember(player, (member) => ({ ...member, queues, pick }));
    if (isReadier) showNpcMessage(lobbyGirl(`${displayRowOf(player).name} ${readyRemark(queues)}`));
  });

  onServerPush(pushMemberHero, ({ player, pick }) => changeMember(player, (member) => ({ ...member, pick })));
};

/** The kind that stands before each party message on the connection, but not in a notification. */
const KIND = pushInvitation.kind;

const takeNotified = ({ data, sentAt, expiry }: { data: Uint8Array; sentAt: Milliseconds; expiry: number }): void => {
  validity = expiry > 0 ? { until: sentAt + expiry } : {};
  connection.pushed.announce(Uint8Array.of(KIND, ...data));
  validity = {};
};

/** Handles what the server tells of the party, on whatever way it comes. */
export const followParty = (): void => {
  tellPartyNews();
  follow();
  partyNotified.listen(takeNotified);
  // Something may have happened while nobody listened.
  if (connection.isReady) storeRefresh('partyStatus', { show: false });
};
