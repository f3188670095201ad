/*
 * Takes a login code and passes it on as typed when Login is tapped. The length of the code steers
 * the colours, as a hint that it looks whole.
 */
import { useState } from 'react';
import { LabelButton } from '../views/LabelButton.tsx';
import { TextInputBox } from '../views/TextInputBox.tsx';
import styles from './CodeLogin.module.css';
import { loginWithCode } from './signingIn.ts';

/**
 * Leaves room for 9 characters more than the usual code has.
 */
const LONGEST_CODE = 45;
const USUAL_CODE = 36;

/** Where a guest comes back with the login code. */
export const CodeLogin = () => {
  const [code, setCode] = useState('');
  // Doesn't block the button: a code of 35 characters looks incomplete but is still sent.
  const complete = code.length >= USUAL_CODE;
  const colour = complete ? 'var(--gold)' : 'var(--amber)';
  return (
    <div className={styles.login}>
      <TextInputBox
        value={code}
        onChange={setCode}
        hint="Character Code"
        maxLength={LONGEST_CODE}
        fontSize="3.5cqh"
        underline={colour}
      />
      <div className={complete ? styles.complete : styles.incomplete}>
        <LabelButton
          label="Login"
          colour={colour}
          width="25cqw"
          radius="0 0 1.5cqh 1.5cqh"
          onClick={() => loginWithCode(code)}
        />
      </div>
    </div>
  );
};
