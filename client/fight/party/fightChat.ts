import { DeedStatus } from '../../../protocol/exchange.ts';
import {
  type ChatMessage,
  MOST_CHAT_WORDS,
  sendChat as sendChatRequest,
  TEAM_SIZE,
} from '../../../protocol/messages/partyFight.ts';
import { MINUTE } from '../../../rules/numbers.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../../app/npcMessages.ts';
import { screenState } from '../../app/screenState.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { undelivered } from '../../app/speakers.ts';
import { serverRequest } from '../../net/request.ts';
import { serverNow } from '../../net/serverClock.ts';
import { dataStore } from '../../store/dataStore.ts';
import { inlineIconTable } from '../scene/inlineIconTable.ts';

export interface ChatEntry extends ChatMessage {
  /** Of the sender, within the own team. */
  slot: number;
  hour: number;
  minute: number;
}

const SENDER = 10_000;
/** So many minutes may the sender's clock be ahead. */
const MOST_AHEAD = 5;

/**
 * The stamp has no hour. A much later minute than now must be one of the hour before. Minutes are those of the server's
 * clock in UTC, since some players' clocks differ by half hours, and others were set by hand.
 */
const entryOf = ({ stamp, tokens }: ChatMessage): ChatEntry => {
  const minute = Math.floor((stamp % SENDER) / 100);
  const minutesAgo = ((new Date(serverNow()).getUTCMinutes() - minute + MOST_AHEAD + 60) % 60) - MOST_AHEAD;
  const sent = new Date(Date.now() - minutesAgo * MINUTE);
  const slot = Math.floor(stamp / SENDER) % TEAM_SIZE;
  return { stamp, tokens, slot, hour: sent.getHours(), minute: sent.getMinutes() };
};

export const noBubbles: readonly (readonly number[])[] = Array(TEAM_SIZE).fill([]);

/** The talk of the own team. Its words are numbers of `inlineIconTable`. */
export const fightChat = screenState(() => ({
  log: [] as readonly ChatEntry[],
  /** What each of the team said last, until it is tapped away or the next turn begins. */
  bubbles: noBubbles,
  unread: 0,
  open: false,
  /** The message that is being put together. */
  draft: [] as readonly number[],
  get lastStamp(): number {
    return this.log.at(-1)?.stamp ?? 0;
  },
  get isTalking(): boolean {
    return this.bubbles.some((tokens) => tokens.length > 0);
  },
}));

export const toggleChat = (): void => {
  const open = !fightChat.open;
  fightChat.put({ open, unread: open ? 0 : fightChat.unread });
  if (open) playSoundEffect(MenuSound.click);
};

/** A word too many takes the place of the last. */
export const addWord = (token: number): void => {
  if (inlineIconTable[token]?.kind === 'empty') return;
  fightChat.put({ draft: [...fightChat.draft.slice(0, MOST_CHAT_WORDS - 1), token] });
};

export const removeWord = (place: number): void => fightChat.put({ draft: fightChat.draft.toSpliced(place, 1) });

export const hush = (slot: number): void => fightChat.put({ bubbles: fightChat.bubbles.with(slot, []) });

const add = (messages: readonly ChatMessage[]): void => {
  const entries = messages.map(entryOf);
  fightChat.put({
    log: [...fightChat.log, ...entries],
    bubbles: entries.reduce((bubbles, { slot, tokens }) => bubbles.with(slot, tokens), fightChat.bubbles),
  });
};

const isKnown = (stamp: number): boolean => fightChat.log.some((entry) => entry.stamp === stamp);

/** Puts new messages into the log. The server may repeat what is known. */
export const receiveMessages = (messages: readonly ChatMessage[]): void => {
  const news = messages
    .filter(({ stamp }) => !isKnown(stamp))
    .filter(({ tokens }) => tokens.every((token) => token < inlineIconTable.length));
  if (news.length === 0) return;
  add(news);
  playSoundEffect(MenuSound.chat);
  if (!fightChat.open) fightChat.put({ unread: fightChat.unread + news.length });
};

const newStamp = (): number => {
  const now = new Date(serverNow());
  const { ownIndex } = dataStore.read('multiFightData');
  let stamp = ownIndex * SENDER + now.getUTCMinutes() * 100 + now.getUTCSeconds();
  // Two messages of the same second would count as one.
  while (isKnown(stamp)) stamp++;
  return stamp;
};

let sending = false;

/** Sends the message that was put together. It stays until it has arrived. */
export const sendChat = async (): Promise<void> => {
  const tokens = [...fightChat.draft];
  if (tokens.length === 0) playSoundEffect(MenuSound.refusal);
  if (tokens.length === 0 || sending) return;
  sending = true;
  playSoundEffect(MenuSound.tap);
  const message = { stamp: newStamp(), tokens };
  const answer = await serverRequest(sendChatRequest, { message });
  sending = false;
  if (answer?.status === DeedStatus.done) {
    // After a break, it may have come with what the others said meanwhile.
    if (!isKnown(message.stamp)) add([message]);
    fightChat.put({ draft: [] });
  } else {
    showNpcMessage(undelivered(1));
  }
};
