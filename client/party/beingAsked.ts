/*
 * Handles what other players and the server ask of the player: to join a party, to fight a
 * friendly match, to be ready for a match. Each handler first settles the cases that need no
 * question, then awaits `askForParty` and sends the answer to the server. An undefined result
 * means that there is no answer to pass on, so the handler stops there. Answers marked
 * `isRepeated` are sent again but not counted as another refusal.
 */
import { PresetMode } from '../../protocol/messages/armory.ts';
import {
  acceptInvitation,
  answerFriendlyMatch,
  answerInvitation,
  answerReadyCheck,
  InvitationAnswer,
  JoinResult,
  type pushFriendlyMatch,
  type pushInvitation,
  type pushReadyCheck,
} from '../../protocol/messages/party.ts';
import { FightMode } from '../../rules/enumerations.ts';
import { ARENA } from '../../rules/numbers.ts';
import { partyQuestions } from '../../rules/party.ts';
import { navigationState } from '../app/navigation.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { isUndisturbed } from '../app/undisturbed.ts';
import { serverRequest, serverTell } from '../net/request.ts';
import { pause } from '../platform/pause.ts';
import { equipmentPreset } from '../player/equipmentSets.ts';
import { pictureOf } from '../players/blocking.ts';
import { dataStore } from '../store/dataStore.ts';
import { displayRowOf, setDisplayRows } from '../store/playerRows.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { quietly } from './partyNews.ts';
import { askForParty, takeQuestionBack, type Validity } from './partyQuestions.ts';
import { isInParty, partyState } from './partyState.ts';
import { countRefusal } from './refusals.ts';

/**
 * Takes the type of a pushed message from what its `decode` returns, so the handlers follow the
 * protocol without types of their own.
 */
type Pushed<F> = F extends { decode: (frame: Uint8Array) => infer V } ? V : never;

/** Whoever is ready finds a match before that, or something went wrong on the way. */
const MATCH_BEGINS_WITHIN = 20_000;

const refreshParty = () => storeRefresh('partyStatus', { show: false });

/**
 * Without an answer from the server this ends silently. An invitation that is no longer valid
 * still leads to the refresh, since the party on the screen may be out of date then too.
 */
const accept = async (inviter: number): Promise<void> => {
  const wish = { answer: InvitationAnswer.accepted, inviter };
  const answer = await serverRequest(acceptInvitation, wish);
  if (!answer) return;
  if (answer.result === JoinResult.invalid) {
    showNpcMessage(lobbyGirl('Sorry, this invitation seems to no longer be valid..', 3));
  } else {
    showNpcMessage(lobbyGirl(`Welcome to ${displayRowOf(inviter).name}'s party!`));
  }
  await quietly(refreshParty);
};

/** The server asks only those who take invitations. A device that the player is new to can't know better yet. */
const takesNone = (): boolean => dataStore.has('partyStatus') && partyState.availability === 0;

/** Somebody wants the player in their party. */
export const beInvited = async ({ inviter, row }: Pushed<typeof pushInvitation>, validity: Validity): Promise<void> => {
  // Has to come first: `pictureOf` and the welcome in `accept` look the inviter up by number, and
  // the row arrives with the push.
  await setDisplayRows([[inviter, row]]);
  // Sent even if the player takes no invitations. In that case it is the only thing the server
  // hears.
  serverTell(answerInvitation, { answer: InvitationAnswer.received, inviter });
  if (takesNone()) return;
  const question = { ...partyQuestions.invitation(row.name), ...pictureOf(inviter), button: 'Join' };
  const given = await askForParty(`invitation by ${inviter}`, question, validity);
  if (!given) return;
  if (given.answer) {
    // A yes may come when the two share a party already, and then there is nothing left to accept.
    if (!isInParty(inviter)) await accept(inviter);
    return;
  }
  serverTell(answerInvitation, { answer: InvitationAnswer.declined, inviter });
  if (!given.isRepeated) await countRefusal(inviter, 'party');
};

/** Somebody wants to fight the player, one against one. */
export const beChallenged = async (
  { challenger, row }: Pushed<typeof pushFriendlyMatch>,
  validity: Validity,
): Promise<void> => {
  await setDisplayRows([[challenger, row]]);
  // The preset is looked up when the reply goes out, so a change of equipment while the question
  // is open still counts.
  const reply = (accepted: boolean) =>
    serverTell(answerFriendlyMatch, { challenger, accepted, preset: equipmentPreset(ARENA, PresetMode.party) });
  // Unlike an invitation, a challenge is refused aloud here, and also when the player is busy.
  if (takesNone() || isUndisturbed()) return void reply(false);
  const question = { ...partyQuestions.friendlyMatch(row.name), ...pictureOf(challenger), button: 'Fight' };
  const given = await askForParty(`match with ${challenger}`, question, validity);
  if (!given) return;
  reply(given.answer);
  if (!given.answer && !given.isRepeated) await countRefusal(challenger, 'friendlyMatch');
};

const matchNames: Record<number, string> = {
  [FightMode.dungeon]: 'multiplayer dungeon',
  [FightMode.arena]: 'Dragons Arena',
  [FightMode.grandDungeon]: 'Grand Dungeon',
};

const emptyQueues = (): Promise<void> =>
  dataStore.update('partyStatus', ({ own, members }) => ({ own: { ...own, queues: [], helpQueues: [] }, members }));

/**
 * One key for every mode, so `needNotBeReady` can take the question back without knowing which
 * match it was about.
 */
const READINESS = 'readiness';

/** The match that was about to start won't. */
export const needNotBeReady = (): void => takeQuestionBack(READINESS);

/** A match is about to start. */
export const getReady = async (
  { mode, keeperHelp }: Pushed<typeof pushReadyCheck>,
  validity: Validity,
): Promise<void> => {
  if (isUndisturbed()) {
    serverTell(answerReadyCheck, { ready: false });
    // At the multiplayer portal the refusal goes without a message.
    if (navigationState.route !== 'multi') {
      showNpcMessage(lobbyGirl(`I turned down a ${matchNames[mode]} match for you since you are busy.`));
    }
    return emptyQueues();
  }
  const { time, ...question } = partyQuestions.ready(mode, keeperHelp);
  // Fixed before the question is shown, so the time the player takes to answer counts. A push
  // without an end of its own gets `time` from now.
  const until = validity.until ?? Date.now() + time;
  const given = await askForParty(READINESS, { ...question, time, button: 'Ready!' }, validity);
  if (!given) return;
  // A late answer isn't sent, but a late no still empties the queues below.
  if (Date.now() < until) serverTell(answerReadyCheck, { ready: given.answer });
  if (!given.answer) return emptyQueues();
  await pause(MATCH_BEGINS_WITHIN);
  // Whoever is undisturbed by now is left alone. Otherwise the party is fetched again, as the
  // expected match may not have come.
  if (!isUndisturbed()) await refreshParty();
};
