import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { isAffinity } from '../../rules/mastery/points.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { elder } from '../app/speakers.ts';
import { affinities } from './affinities.ts';

/** Points that have just found their place. */
interface SpentPoints {
  entry: MasteryEntry;
  points: number;
  /** In the entry, with the new ones. */
  total: number;
  /** Of the character. */
  level: number;
}

const PAUSE = 30_000;
/** After a new skill, the Elder soon has a next one to tell of. */
const SHORT_PAUSE = 500;
export const BEGINNERS_END = 15;
const basePaths: readonly MasteryEntry[] = [MasteryEntry.rogue, MasteryEntry.warrior, MasteryEntry.mage];
/** The second and the third skill of a base path. The first one comes with the first point. */
const skillsAhead = [5, 15];

interface Cheer {
  text: string;
  pause: number;
  /** Can't wait until the pause is over. */
  isNews?: boolean;
}

export const cheerFor = ({ entry, points, total, level }: SpentPoints): Cheer => {
  if (isAffinity(entry)) return { text: affinities.find((affinity) => affinity.entry === entry)!.cheer, pause: PAUSE };
  const leadsToSkill = level < BEGINNERS_END && basePaths.includes(entry) && total > points;
  if (leadsToSkill && skillsAhead.includes(total)) {
    return { text: 'You unlocked a new Skill!\nGo try it out in the Dungeon!', pause: SHORT_PAUSE, isNews: true };
  }
  const next = skillsAhead.find((skill) => skill > total);
  if (leadsToSkill && points === 1 && next) {
    const missing = next - total;
    return { text: `Only ${missing} more point${missing > 1 ? 's' : ''} to unlock your next Skill!`, pause: PAUSE };
  }
  return { text: 'You learn well, my friend', pause: PAUSE };
};

/** The Elder has something to say to each who comes, for affinities and for paths. */
let silentUntil = { affinity: 0, path: 0 };

export const beginCheering = (): void => {
  silentUntil = { affinity: 0, path: 0 };
};

export const cheer = (spent: SpentPoints): void => {
  const { text, pause, isNews } = cheerFor(spent);
  const subject = isAffinity(spent.entry) ? 'affinity' : 'path';
  if (!isNews && Date.now() < silentUntil[subject]) return;
  silentUntil[subject] = Date.now() + pause;
  showNpcMessage(elder(text));
};
