/*
 * Binds each speaker to a function that makes an `NpcLine` from a text and, where given, a level.
 * Nothing is shown by calling one: the line still has to be passed on, for instance to
 * `showNpcMessage`.
 */
import { Speaker } from '../../rules/speakers.ts';
import { lineBy, type NpcLine } from '../net/npcLines.ts';

export const chief = lineBy(Speaker.chief);
export const elder = lineBy(Speaker.elder);
export const smith = lineBy(Speaker.smith);
export const merchant = lineBy(Speaker.merchant);
export const cook = lineBy(Speaker.cook);
export const beastTamer = lineBy(Speaker.beastTamer);
export const portalKeeper = lineBy(Speaker.portalKeeper);
export const villageGuard = lineBy(Speaker.villageGuard);
export const messenger = lineBy(Speaker.messenger);
export const villageGirl = lineBy(Speaker.villageGirl);
export const mischievousKid = lineBy(Speaker.mischievousKid);
export const lobbyGirl = lineBy(Speaker.lobbyGirl);

/** The server didn't get a request or couldn't make sense of it. */
export const undelivered = (level = 2): NpcLine =>
  messenger("I couldn't deliver your message... Please don't shoot the messenger!", level);
