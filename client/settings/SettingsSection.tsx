import type { ReactNode } from 'react';
import styles from './SettingsSection.module.css';

interface Props {
  title: ReactNode;
  /** A CSS colour. */
  colour: string;
  children: ReactNode;
}

/** A titled frame, as the settings are made of. */
export const SettingsSection = ({ title, colour, children }: Props) => (
  <section className={styles.section} style={{ '--tone': colour }}>
    <h2 className={styles.title}>{title}</h2>
    {children}
  </section>
);
