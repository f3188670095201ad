import { observer } from 'mobx-react-lite';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { notificationManager } from '../app/pushManager.ts';
import { needsHomeScreen } from '../platform/notifications.ts';
import { BellGlyph, BellOffGlyph } from './glyphs.ts';
import { PulsingIconButton } from './PulsingIconButton.tsx';

const large = (colour: string) => ({ color: colour, fontSize: '15cqh' });

const waysToAllow = (): string =>
  needsHomeScreen()
    ? 'Add the game to your Home Screen to receive them.'
    : 'Enable notifications in the App Settings to receive important updates.';

/** Browsers ask only once. After a refusal, players find the switch in the settings of their device. */
const ask = async () => {
  const permission = await notificationManager.requestPermission();
  if (permission === 'authorized') {
    showConfirmDialog({
      header: <BellGlyph style={large('var(--green)')} />,
      title: 'All Set',
      message:
        '\nYou will be notified of important events, such as party invites and multiplayer games.\n\nYou can switch to other apps while queued.',
    });
  } else if (permission === 'denied') {
    await showConfirmDialog({
      header: <BellOffGlyph style={large('var(--red)')} />,
      title: 'Notifications Disabled',
      message: `\nYou might not receive important notifications, such as party invites and multiplayer games, if you switch to other apps.\n\n${waysToAllow()}`,
    });
    // They may have changed it there.
    notificationManager.requestPermission();
  }
};

/** Invites players who queue for a match to be told when it begins. */
export const NotificationOptInSwitch = observer(() =>
  notificationManager.permission === 'authorized' ? null : (
    <PulsingIconButton label="Allow notifications" colour="var(--red)" pulsing onClick={ask}>
      <BellOffGlyph />
    </PulsingIconButton>
  ),
);
