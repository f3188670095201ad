import { Speaker } from '../../rules/speakers.ts';
import { announcement } from './announcement.ts';

/** Something that a villager says to the player. */
export interface NpcLine {
  text: string;
  speaker: Speaker;
  /** How long it stays: 1 for 5 s, 2 for 7 s, 3 and 4 for 9 s. */
  level: number;
}

/** What connection and data store have to tell the player. The shell shows it, also what was said before it stood. */
export const npcLines = announcement<NpcLine>({ keepForFirst: true });

/** How somebody says things: `lineBy(Speaker.smith)('Here is your new equipment!')`. */
export const lineBy =
  (speaker: Speaker) =>
  (text: string, level = 1): NpcLine => ({ text, speaker, level });

const messenger = lineBy(Speaker.messenger);
const guard = lineBy(Speaker.villageGuard);
const elder = lineBy(Speaker.elder);

export const lines = {
  checkConnection: messenger('Check your internet connection and try again!', 2),
  outcomeUnknown: messenger("I don't know yet whether that worked! I'll tell you once you're connected again.", 3),
  itWorked: messenger("I'm back with news: it worked!", 3),
  serverUnreachable: messenger('Server Unreachable', 2),
  maintenance: messenger('Maintenance Underway', 2),
  unknownAdventurer: guard('I do not know you! You shall not pass!'),
  loggedInElsewhere: guard('You just entered the village from another device, so this gate is closed now!', 3),
  tryLater: guard('The page with your name is stuck to the next one! Please try again later.', 3),
  farewell: guard('See you later adventurer!'),
  storeTrouble: elder(
    'I found no room on your device for my notes! I can only remember this visit until you leave.',
    4,
  ),
} satisfies Record<string, NpcLine>;

let troubleTold = false;

/** The device keeps nothing for us. Hearing it once is enough. */
export const tellStoreTrouble = (): void => {
  if (!troubleTold) npcLines.announce(lines.storeTrouble);
  troubleTold = true;
};
