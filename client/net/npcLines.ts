import { announcement } from './announcement.ts';

/** Something that a villager says to the player. */
export interface NpcLine {
  text: string;
  speaker: number;
  /** How long it stays: 1 for 5 s, 2 for 7 s, 3 and 4 for 9 s. */
  level: number;
}

/** What connection and data store have to tell the player. The shell shows it, also what was said before it stood. */
export const npcLines = announcement<NpcLine>({ keepForFirst: true });

const messenger = (text: string): NpcLine => ({ text, speaker: 9, level: 2 });
const guard = (text: string, level = 1): NpcLine => ({ text, speaker: 8, level });

export const lines = {
  checkConnection: messenger('Check your internet connection and try again!'),
  serverUnreachable: messenger('Server Unreachable'),
  maintenance: messenger('Maintenance Undergoing'),
  unknownAdventurer: guard('I do not know you! You shall not pass!'),
  loggedInElsewhere: guard('You just entered the village from another device, so this gate is closed now!', 3),
  farewell: guard('See you later adventurer!'),
  storeTrouble: {
    text: 'I found no room on your device for my notes! I can only remember this visit until you leave.',
    speaker: 2,
    level: 4,
  },
} satisfies Record<string, NpcLine>;
