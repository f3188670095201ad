/*
 * Counts a character's progress in each tutorial, one step per request, and can set all of it back
 * to 0.
 */
import { DeedStatus } from '../../protocol/exchange.ts';
import { advanceTutorial, resetTutorial } from '../../protocol/messages/village.ts';
import { answer } from '../handlers.ts';

const MOST = 255;

export const tutorials = [
  answer(advanceTutorial, ({ character: { tutorialData } }, { place }) => {
    // Places count from 1, so 0 or one past the end finds undefined and is refused.
    const progress = tutorialData[place - 1];
    if (progress === undefined || progress === MOST) return { status: DeedStatus.refused };
    tutorialData[place - 1] = progress + 1;
    return { status: DeedStatus.done };
  }),

  answer(resetTutorial, ({ character }) => {
    character.tutorialData.fill(0);
    return { status: DeedStatus.done };
  }),
];
