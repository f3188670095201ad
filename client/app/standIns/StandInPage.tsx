import type { ReactNode } from 'react';
import { GameButton } from '../../views/GameButton.tsx';
import { navigateTo, routes } from '../navigation.ts';
import styles from './StandInPage.module.css';

/** Holds the place of a page until it is built: its name, and a way to each of the others. */
export const StandInPage = ({ name, children }: { name: string; children?: ReactNode }) => (
  <div className={styles.page}>
    <h1>{name}</h1>
    {routes.map((route) => (
      <GameButton
        key={route}
        label={route}
        onClick={() => navigateTo(route)}
        width="47.5cqw"
        height="5cqh"
        fontSize="2.5cqh"
      />
    ))}
    {children}
  </div>
);
