/*
 * Puts the sections of the settings together, depending on where the player is. The route decides:
 * in the main menu all sections appear, elsewhere only the contacts and the options without the
 * logout. The switches are built from two tables of labels and option names, and each of them
 * reads and writes the store by itself through OptionSwitch. Volumes go straight to the two
 * players instead and are no part of those options.
 */
import { observer } from 'mobx-react-lite';
import { DangerZoneSection } from '../accounts/DangerZoneSection.tsx';
import { GuestAccountSection } from '../accounts/GuestAccountSection.tsx';
import { leaveAccount } from '../accounts/leaving.ts';
import { musicPlayer } from '../app/music.ts';
import { navigationState } from '../app/navigation.ts';
import { openPanel } from '../app/overlays.ts';
import { soundEffectPlayer } from '../app/soundEffects.ts';
import { contactSupport } from '../app/support.ts';
import { settings } from '../platform/settings.ts';
import type { Options } from '../store/values.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { MailGlyph, WebsiteGlyph } from '../views/glyphs.ts';
import { LabelButton } from '../views/LabelButton.tsx';
import { CommunityBadge } from './CommunityBadge.tsx';
import { OptionSwitch } from './OptionSwitch.tsx';
import { showPatchNotes } from './patchNotes.ts';
import styles from './SettingsPanel.module.css';
import { SettingsSection } from './SettingsSection.tsx';
import { VolumeSlider } from './VolumeSlider.tsx';

/**
 * The order here is that on the screen. The one in which the server gets the options is
 * optionOrder, so rows can be moved freely.
 */
const options: [label: string, option: keyof Options][] = [
  ['Disable Tutorials', 'disableTutorials'],
  ['Disable animations', 'disableAnimations'],
  ['Disable vibration', 'disableVibration'],
  ['Hide Map Area Names', 'hideAreaNames'],
  ['Limit invites to Fellows', 'fellowsInvitesOnly'],
  ['Performance mode', 'performanceMode'],
];

/**
 * These are options like the others, saved in the same message; they stand apart only to get a
 * section of their own.
 */
const notifications: [label: string, option: keyof Options][] = [
  ['News and Game Updates', 'news'],
  ['Limited-Time Events', 'events'],
  ['Shop Promotions', 'promotions'],
];

/**
 * The option serves as the key, so it may stand only once in a table.
 */
const switches = (rows: typeof options) =>
  rows.map(([label, option]) => <OptionSwitch key={option} label={label} option={option} />);

/**
 * The links to the website and the forum appear only if the settings have an address for them, and
 * CommunityBadge checks its own in the same way. The email button needs none and is there in any
 * case.
 */
const GetInTouchSection = () => (
  <SettingsSection title="Get in touch" colour="var(--green)">
    <div className={styles.row}>
      {settings.websiteUrl && (
        <a href={settings.websiteUrl} target="_blank" rel="noreferrer" className={styles.button}>
          <WebsiteGlyph />
          Website
        </a>
      )}
      <button type="button" className={styles.button} onClick={contactSupport}>
        <MailGlyph />
        Email
      </button>
    </div>
    <div className={styles.row}>
      <CommunityBadge size="5cqh" />
      {settings.forumUrl && (
        <a href={settings.forumUrl} target="_blank" rel="noreferrer">
          <GameIcon source="icons/reddit.png" label="Community forum" width="5cqh" height="5cqh" />
        </a>
      )}
    </div>
  </SettingsSection>
);

/**
 * An observer of its own, because MobX tracks only what a component reads while it renders itself:
 * the volumes are read here, and the observer around SettingsPanel wouldn't notice them change.
 * Both setVolume functions are handed over bare, so they have to work without their player as
 * this.
 */
const OptionsSection = observer(({ inVillage }: { inVillage: boolean }) => (
  <SettingsSection title="Options" colour="var(--yellow)">
    <VolumeSlider label="Music Volume" volume={musicPlayer.volume} onChange={musicPlayer.setVolume} />
    <VolumeSlider label="Effects Volume" volume={soundEffectPlayer.volume} onChange={soundEffectPlayer.setVolume} />
    {switches(options)}
    {inVillage && (
      <div className={styles.row}>
        <LabelButton
          label="Logout"
          colour="rgb(196 141 12 / 80%)"
          onClick={() => leaveAccount({ fromVillage: true })}
        />
      </div>
    )}
  </SettingsSection>
));

/**
 * Licenses and agreements ask for slot 1, as the patch notes do, while SettingsButton opens the
 * settings without naming a slot.
 */
const InfoSection = () => (
  <SettingsSection title="Info" colour="var(--yellow)">
    <div className={styles.row}>
      <button type="button" className={styles.button} onClick={showPatchNotes}>
        Release {settings.clientVersion}:{settings.clientBuild}
      </button>
    </div>
    <div className={styles.row}>
      <button type="button" className={styles.button} onClick={() => openPanel('about', {}, { slot: 1 })}>
        Licenses
      </button>
      <button type="button" className={styles.button} onClick={() => openPanel('terms', {}, { slot: 1 })}>
        Agreements
      </button>
    </div>
  </SettingsSection>
);

/** Outside the village, only what can be needed anywhere. */
export const SettingsPanel = observer(() => {
  // Read once here and passed on, so that all sections agree on where the player is.
  const inVillage = navigationState.route === 'mainMenu';
  return (
    <div className={styles.sections}>
      {inVillage && <GuestAccountSection />}
      <GetInTouchSection />
      <OptionsSection inVillage={inVillage} />
      {inVillage && (
        <>
          <SettingsSection title="Notifications" colour="var(--yellow)">
            {switches(notifications)}
          </SettingsSection>
          <InfoSection />
          <DangerZoneSection />
        </>
      )}
    </div>
  );
});
