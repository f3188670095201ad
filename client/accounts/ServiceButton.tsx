/*
 * Draws the sign-in button of a given service, with its mark and label looked up by the service's
 * name. The marks come as icon data and are turned into image addresses, so nothing has to be
 * loaded for them.
 */
import apple from '@iconify-icons/logos/apple';
import google from '@iconify-icons/logos/google-icon';
import type { SignInService } from '../platform/signIn.ts';
import styles from './ServiceButton.module.css';

/** The services want their buttons to look like this, wherever they stand. */
const looks = {
  google: { mark: google, label: 'Sign in with Google' },
  apple: { mark: apple, label: 'Sign in with Apple' },
};

/**
 * The encoding is needed because a raw # in a colour would end the data address and cut the
 * picture off.
 */
const svg = ({ width, height, body }: typeof google): string =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}</svg>`)}`;

export const ServiceButton = ({ service, onClick }: { service: SignInService; onClick: () => void }) => {
  const { mark, label } = looks[service];
  return (
    <button type="button" className={styles.button} onClick={onClick}>
      <img src={svg(mark)} alt="" className={styles.mark} />
      {label}
    </button>
  );
};
