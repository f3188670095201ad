/*
 * Offers the ways in for an unknown player, in two steps: sign-in services or guest first, then,
 * for guests, an existing or a new character. Local flags choose what is shown, while the taps
 * that lead further go to the shared sign-in functions.
 */
import { useState } from 'react';
import { offersSignIn } from '../platform/signIn.ts';
import { LabelButton } from '../views/LabelButton.tsx';
import { askToAgree } from './agreement.ts';
import { CodeLogin } from './CodeLogin.tsx';
import { ServiceButton } from './ServiceButton.tsx';
import styles from './SignInPanel.module.css';
import { explainGuests, signInServices, signInWithService } from './signingIn.ts';

/**
 * Asking for an existing character swaps that button for the code field, and the other two stay.
 * The choice lives in this component, so going back and choosing guest again starts with the
 * button.
 */
const GuestWays = ({ onBack }: { onBack: () => void }) => {
  const [codeWanted, setCodeWanted] = useState(false);
  return (
    <>
      {codeWanted ? (
        <CodeLogin />
      ) : (
        <LabelButton
          label="Existing Character"
          colour="var(--amber)"
          width="50cqw"
          height="5.5cqh"
          onClick={() => setCodeWanted(true)}
        />
      )}
      <LabelButton label="New Character" colour="#1bc49e" width="50cqw" height="5.5cqh" onClick={explainGuests} />
      <LabelButton label="Back" colour="var(--grey)" width="20cqw" onClick={onBack} />
    </>
  );
};

/**
 * Shows just the services that this platform offers; where there are none, the guest button still
 * leaves a way in. The promise at the bottom is itself a button, which opens the agreement with
 * the privacy part first.
 */
const SignInWays = ({ onGuest }: { onGuest: () => void }) => (
  <>
    {signInServices.filter(offersSignIn).map((service) => (
      <ServiceButton key={service} service={service} onClick={() => signInWithService(service)} />
    ))}
    <LabelButton label="Sign in as Guest" colour="white" width="70cqw" height="5.5cqh" onClick={onGuest}>
      <span className={styles.guest}>Sign in as Guest</span>
    </LabelButton>
    <button type="button" className={styles.promise} onClick={() => askToAgree({ privacyFirst: true })}>
      We keep your game and your way to log in,
      <br />
      <em>not your name or mail address</em>.
      <br />
      See the <u>Privacy Policy</u> for more information.
    </button>
  </>
);

/** The ways into the village for somebody whom this device doesn't know. */
export const SignInPanel = () => {
  // Starts with the services on each mount, as the choice of guest is not stored anywhere.
  const [asGuest, setAsGuest] = useState(false);
  return (
    <div className={styles.panel}>
      {asGuest ? <GuestWays onBack={() => setAsGuest(false)} /> : <SignInWays onGuest={() => setAsGuest(true)} />}
    </div>
  );
};
