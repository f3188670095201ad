import { showConfirmDialog } from '../../app/confirmDialog.ts';
import { catalogues } from '../../catalogue/tables.ts';

/** Tells what a challenge of the Grand Dungeon asks for, and how it stands if that counts. */
export const showChallengeInfo = (challenge: number, kept?: boolean): void => {
  const record = catalogues.challenges[challenge];
  if (challenge === 0 || !record) return;
  const status = kept === undefined ? '' : `\n\n\n\nStatus: ${kept ? 'Ongoing' : 'Failed'}`;
  showConfirmDialog({
    title: `Challenge:\n${record.name}`,
    message: `\n${record.description}${status}`,
    icon: `challs/${challenge}.png`,
    greyscale: kept === false,
  });
};
