import { makeAutoObservable } from 'mobx';
import { type ChatMessage, sendChat as sendChatRequest, TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../../app/npcMessages.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { undelivered } from '../../app/speakers.ts';
import { serverRequest } from '../../net/request.ts';
import { dataStore } from '../../store/dataStore.ts';
import { inlineIconTable } from '../scene/inlineIconTable.ts';

export interface ChatEntry extends ChatMessage {
  /** Of the sender, within the own team. */
  slot: number;
  hour: number;
  minute: number;
}

const SENDER = 10_000;
/** A message has up to so many words; one more takes the place of the last. */
export const MOST_WORDS = 6;

/** The stamp has no hour. A later minute than now must be one of the hour before. */
const entryOf = ({ stamp, tokens }: ChatMessage): ChatEntry => {
  const now = new Date();
  const minute = Math.floor((stamp % SENDER) / 100);
  const hour = now.getMinutes() < minute ? (now.getHours() + 23) % 24 : now.getHours();
  return { stamp, tokens, slot: Math.floor(stamp / SENDER) % TEAM_SIZE, hour, minute };
};

const noBubbles = (): number[][] => Array.from({ length: TEAM_SIZE }, () => []);

/** The talk of the own team. Its words are numbers of `inlineIconTable`. */
class FightChat {
  log: ChatEntry[] = [];
  /** What each of the team said last, until it is tapped away or the next turn begins. */
  bubbles: number[][] = noBubbles();
  unread = 0;
  open = false;
  /** The message that is being put together. */
  draft: number[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get lastStamp(): number {
    return this.log.at(-1)?.stamp ?? 0;
  }

  get isTalking(): boolean {
    return this.bubbles.some((tokens) => tokens.length > 0);
  }

  toggle(): void {
    this.open = !this.open;
    if (!this.open) return;
    this.unread = 0;
    playSoundEffect(MenuSound.click);
  }

  addWord(token: number): void {
    if (inlineIconTable[token]?.kind === 'empty') return;
    this.draft = [...this.draft.slice(0, MOST_WORDS - 1), token];
  }

  removeWord(place: number): void {
    this.draft = this.draft.toSpliced(place, 1);
  }

  /** Puts new messages into the log. The server may repeat what is known. */
  receive(messages: readonly ChatMessage[]): void {
    const news = messages
      .filter(({ stamp }) => !this.log.some((entry) => entry.stamp === stamp))
      .filter(({ tokens }) => tokens.every((token) => token < inlineIconTable.length));
    if (news.length === 0) return;
    this.add(news);
    playSoundEffect(MenuSound.chat);
    if (!this.open) this.unread += news.length;
  }

  add(messages: readonly ChatMessage[]): void {
    for (const message of messages) {
      const entry = entryOf(message);
      this.log.push(entry);
      this.bubbles[entry.slot] = message.tokens;
    }
  }

  hush(slot: number): void {
    this.bubbles[slot] = [];
  }

  /** Nobody talks while a turn plays. */
  clearBubbles(): void {
    this.bubbles = noBubbles();
  }

  clearDraft(): void {
    this.draft = [];
  }

  reset(): void {
    this.log = [];
    this.clearBubbles();
    this.clearDraft();
    this.unread = 0;
    this.open = false;
  }
}

export const fightChat = new FightChat();

const newStamp = (): number => {
  const now = new Date();
  return dataStore.read('multiFightData').ownIndex * SENDER + now.getMinutes() * 100 + now.getSeconds();
};

let sending = false;

/** Sends the message that was put together. It stays until it has arrived. */
export const sendChat = async (): Promise<void> => {
  const tokens = fightChat.draft;
  if (tokens.length === 0) playSoundEffect(MenuSound.refusal);
  if (tokens.length === 0 || sending) return;
  sending = true;
  playSoundEffect(MenuSound.tap);
  const message = { stamp: newStamp(), tokens };
  const answer = await serverRequest(sendChatRequest, { message });
  sending = false;
  if (answer?.status === 0) {
    fightChat.add([message]);
    fightChat.clearDraft();
  } else {
    showNpcMessage(undelivered(1));
  }
};
