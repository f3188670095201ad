/*
 * Gives guests their login code to copy and lets them link the account to a sign-in service under
 * a new name. The section switches between these two views with a local flag and renders nothing
 * for anybody but a guest in the first slot. The code comes from the device's secure storage;
 * copying and linking are left to the account functions.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { LONGEST_NAME } from '../../rules/characterName.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { messenger } from '../app/speakers.ts';
import { secureStorageRead } from '../platform/secureStorage.ts';
import { offersSignIn } from '../platform/signIn.ts';
import { FoldingSection } from '../settings/FoldingSection.tsx';
import { dataStore } from '../store/dataStore.ts';
import { BackGlyph } from '../views/glyphs.ts';
import { LabelButton } from '../views/LabelButton.tsx';
import { TextInputBox } from '../views/TextInputBox.tsx';
import styles from './GuestAccountSection.module.css';
import { copyLoginCode } from './leaving.ts';
import { linkGuestAccount } from './linking.ts';
import { ServiceButton } from './ServiceButton.tsx';
import { signInServices } from './signingIn.ts';

/**
 * Whatever the copying answers, good or bad, is told to the player by the messenger.
 */
const copy = async (code: string): Promise<void> => {
  const { answer } = await copyLoginCode(code);
  showNpcMessage(messenger(answer));
};

/**
 * The link button appears only where at least one sign-in service is on offer, since the linking
 * view would have no buttons otherwise.
 */
const LoginCode = ({ onLink }: { onLink: () => void }) => {
  const [code, setCode] = useState('');
  // Storage answers later, so the first render shows an empty code. The empty dependency list
  // reads it once each time this view is opened.
  useEffect(() => {
    secureStorageRead('anonID').then(setCode);
  }, []);
  return (
    <>
      <p className={styles.text}>
        The following is your account's code:
        <br />
        tap on it to copy it and paste it somewhere safe.
      </p>
      <button type="button" className={styles.code} onClick={() => copy(code)}>
        {code}
      </button>
      {signInServices.some(offersSignIn) && <LabelButton label="Link Account" colour="var(--amber)" onClick={onLink} />}
    </>
  );
};

/**
 * Keeps no state of its own: the name belongs to the section. It goes to the linking as typed,
 * together with the tapped service, without a check here.
 */
const Linking = ({ name, onName, onBack }: { name: string; onName: (name: string) => void; onBack: () => void }) => (
  <>
    <p className={styles.text}>
      Pick a new character name and Sign in with the method you prefer.
      <br />
      We only keep a number that stands for you there, not your name or mail address!
    </p>
    <div className={styles.name}>
      <button type="button" aria-label="Back to the code" className={styles.back} onClick={onBack}>
        <BackGlyph />
      </button>
      <TextInputBox
        value={name}
        onChange={onName}
        hint="New Name"
        maxLength={LONGEST_NAME}
        width="60cqw"
        fontSize="3.5cqh"
      />
    </div>
    <div className={styles.services}>
      {signInServices.filter(offersSignIn).map((service) => (
        <ServiceButton key={service} service={service} onClick={() => linkGuestAccount(service, name)} />
      ))}
    </div>
  </>
);

/** What a guest has to keep, and the way to a login that can't get lost. */
export const GuestAccountSection = observer(() => {
  const [linking, setLinking] = useState(false);
  // Held here rather than in the linking view, so a name typed there survives a trip back to the
  // code.
  const [name, setName] = useState('');
  // Must stay below the hooks, as React needs the same hooks in every render, also when the
  // account stops being a guest's.
  if (dataStore.currentSlot !== 0 || !dataStore.read('isAnon').guest) return null;
  return (
    <FoldingSection title="Guest Account" colour="var(--gold)">
      {linking ? (
        <Linking name={name} onName={setName} onBack={() => setLinking(false)} />
      ) : (
        <LoginCode onLink={() => setLinking(true)} />
      )}
    </FoldingSection>
  );
});
