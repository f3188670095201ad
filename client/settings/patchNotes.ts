/*
 * Holds the patch notes and opens the panel that shows them. The declaration adds the panel to
 * PanelValues, so that its name and empty values fit the types of the panels.
 */
import { ReportedEvent, reportEvent } from '../../protocol/messages/notices.ts';
import { openPanel } from '../app/overlays.ts';
import { serverTell } from '../net/request.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    patchNotes: object;
  }
}

interface PatchNote {
  version: string;
  news: string[];
}

/** The newest first. */
export const patchNotes: readonly PatchNote[] = [
  { version: '2.5.2-4', news: ['Bugfixes and performance improvements'] },
  {
    version: '2.5.1',
    news: ["Visit other Players' House and leave an emoji!", 'Player House Improvements'],
  },
  {
    version: '2.5.0',
    news: [
      'Discover the Player House and make it your own!',
      'Character Slots: switch between your characters right from the Player House',
      'A reworked Canteen with new recipes',
      'Balance changes and adjustments to the Paths',
      'Prominence now deflects and evades',
      'Bugfixes and performance improvements',
      '... and much more!',
    ],
  },
];

/**
 * The report to the server isn't waited for, so the panel opens whether or not it gets through.
 * Slot 1 is also what the other panels opened from the settings ask for.
 */
export const showPatchNotes = (): void => {
  openPanel('patchNotes', {}, { slot: 1 });
  serverTell(reportEvent, { event: ReportedEvent.patchNotesOpened });
};
