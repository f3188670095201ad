/*
 * Shows help for players who can't log in: explanatory paragraphs, then a mail button and the
 * community badge as ways to reach somebody. The version and build at the foot come from the
 * platform's settings, so players can quote them when they ask for support.
 */
import { contactSupport } from '../app/support.ts';
import { settings } from '../platform/settings.ts';
import { CommunityBadge } from '../settings/CommunityBadge.tsx';
import { MailGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { DialogCard } from './DialogCard.tsx';
import { InfoText } from './InfoText.tsx';
import styles from './LoginHelpPanel.module.css';
import { loginHelp } from './loginInfoTexts.ts';

/**
 * Takes no props, which is why the top bar can open its panel with an empty object.
 */
export const LoginHelpPanel = () => (
  <DialogCard title={loginHelp.title}>
    <InfoText paragraphs={loginHelp.paragraphs} />
    <div className={styles.ways}>
      <button type="button" className={styles.mail} onClick={contactSupport}>
        <MailGlyph />
        <OutlinedText outline={3}>Email</OutlinedText>
      </button>
      <CommunityBadge size="5cqh" />
    </div>
    <OutlinedText className={styles.version}>
      Version {settings.clientVersion}:{settings.clientBuild}
    </OutlinedText>
  </DialogCard>
);
