import { type ReactNode, useState } from 'react';
import styles from './GradientFadeBox.module.css';

interface Props {
  gradient: string;
  children: (gradient: string) => ReactNode;
}

/** Paints something in a gradient, and fades to the next one when it changes. */
export const GradientFadeBox = ({ gradient, children }: Props) => {
  const [shown, setShown] = useState({ gradient, before: '' });
  if (shown.gradient !== gradient) setShown({ gradient, before: shown.gradient });
  return (
    <span className={styles.box}>
      {children(gradient)}
      {shown.before && (
        <span key={gradient} className={styles.before} aria-hidden>
          {children(shown.before)}
        </span>
      )}
    </span>
  );
};
