import { DeedStatus } from '../../protocol/exchange.ts';
import { setAvailability } from '../../protocol/messages/party.ts';
import { MemberState } from '../../rules/enumerations.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { type Question, showConfirmDialog } from '../app/confirmDialog.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { lines } from '../net/npcLines.ts';
import { serverRequest } from '../net/request.ts';
import { pause } from '../platform/pause.ts';
import { dataStore } from '../store/dataStore.ts';
import { newPartyMember } from '../store/keys.ts';
import { quietly } from './partyNews.ts';
import { partyState } from './partyState.ts';

/** Quick taps switch to and fro, and the server hears of the last one alone. */
const SETTLES_AFTER = 350;

const grey = { icon: 'icons/43.png', greyscale: true };

/** What the player gives up with a tap on the own place, and whether it ends a party. */
const farewells = (): Question[] => {
  const { own, members } = dataStore.read('partyStatus');
  const { skin, colour } = dataStore.read('basicData');
  const has = (wanted: MemberState) => members.some(({ state }) => state === wanted);
  return [
    own.queues.length > 1 && {
      title: 'Cancel Ready',
      message: 'You are currently in multiple queues.\n\nDo you want to cancel all of them?',
      button: 'Confirm',
      ...grey,
    },
    has(MemberState.invited) && {
      title: 'Cancel Invitation',
      message: 'You have some pending invitations. Do you want to cancel them?',
      button: 'Confirm',
      ...grey,
    },
    has(MemberState.member) && {
      title: 'Leave Party',
      message: 'Do you want to leave this party?',
      button: 'Leave',
      icon: `skins/${skin}.png`,
      colour,
      greyscale: true,
      mirrored: true,
    },
  ].filter((question) => question !== false);
};

/** Every change of the own status also ends party, queues and invitations. */
const send = async (availability: number): Promise<void> => {
  const answer = await serverRequest(setAvailability, { available: availability > 0 });
  if (!answer) return;
  if (answer.status !== DeedStatus.done) return void showNpcMessage(lines.checkConnection);
  await quietly(() =>
    dataStore.update('partyStatus', ({ own }) => ({
      own: { ...own, availability, queues: [], helpQueues: [] },
      members: [newPartyMember(), newPartyMember()],
    })),
  );
};

/** False when the player would rather stay with others. */
const bidFarewell = async (): Promise<boolean> => {
  for (const question of farewells()) if (!(await showConfirmDialog(question))) return false;
  return true;
};

const switchTo = async (availability: number): Promise<void> => {
  const switched = { to: availability };
  partyState.put({ switched });
  playSoundEffect(MenuSound.tap);
  const isLast = () => partyState.switched === switched;
  await pause(SETTLES_AFTER);
  if (isLast()) await send(switched.to);
  if (isLast()) partyState.put({ switched: undefined });
};

/** Leaves the party or takes back invitations, after a question, or else switches whether the player takes any. */
export const changeOwnStatus = async (): Promise<void> => {
  if (!(await bidFarewell())) return;
  const isWithOthers = dataStore.read('partyStatus').members.some(({ state }) => state !== MemberState.free);
  if (isWithOthers) await send(partyState.availability);
  else await switchTo(partyState.availability > 0 ? 0 : 1);
};

/** The player takes no invitations from now on, not even while they think about their own ones. */
export const turnInvitationsOff = async (): Promise<void> => {
  partyState.put({ switched: { to: 0 } });
  if (await bidFarewell()) await switchTo(0);
  else partyState.put({ switched: undefined });
};
