/*
 * Two actions from a player's profile that ask first and do nothing without a yes: reporting a
 * name and opening the community's invitation. A report goes out as a one-way message, so what the
 * player hears depends on whether it could be sent, not on what the server makes of it.
 */
import { reportName } from '../../protocol/messages/players.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { undelivered, villageGuard } from '../app/speakers.ts';
import { serverTell } from '../net/request.ts';
import { openLink } from '../platform/links.ts';
import { settings } from '../platform/settings.ts';
import { pictureOf } from './blocking.ts';

/** Tells those who run the game that a name offends. */
export const reportPlayerName = async (player: number): Promise<void> => {
  // There is nobody to report under 0, so not even the dialog appears.
  if (player === 0) return;
  const sure = await showConfirmDialog({
    ...pictureOf(player),
    greyscale: true,
    title: 'Report Player Name',
    message:
      'You can report this player if you find their name to be offensive, or you think it violates our Terms of Use.',
    button: 'Report',
  });
  if (!sure) return;
  const sent = await serverTell(reportName, { player });
  showNpcMessage(sent ? villageGuard('Thank you for your collaboration!') : undelivered());
};

/** Leads to the community's chat, where the player can be met. */
export const showCommunityInvite = async (): Promise<void> => {
  const sure = await showConfirmDialog({
    title: 'Discord Community',
    message: "\nThis Adventurer and many others await you on Emberholt's Discord community!",
    icon: 'icons/discord.svg',
    button: 'Join',
  });
  // The address comes from the settings, and nothing is opened when the player declines.
  if (sure) openLink(settings.communityInviteUri);
};
