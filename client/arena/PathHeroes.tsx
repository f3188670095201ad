/*
 * Shows two rows of two hero buttons for a base path, taken from a fixed table of hero numbers. A
 * tap opens that hero's detail panel without the offer to unlock.
 */
import type { BasePath } from '../../rules/stats/masteryPaths.ts';
import { openPanel } from '../app/overlays.ts';
import { heroAt } from '../catalogue/tables.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './PathHeroes.module.css';

/** Heroes who fight as the paths behind each base path do. */
const heroesOfPaths: Record<BasePath, readonly (readonly number[])[]> = {
  0: [
    [1, 2],
    [8, 7],
  ],
  1: [
    [3, 4],
    [7, 9],
  ],
  2: [
    [5, 6],
    [9, 8],
  ],
};

/** Lets those who choose a path look at heroes who have gone it. */
export const PathHeroes = ({ path }: { path: BasePath }) => (
  <section className={styles.heroes}>
    <h3>Arena Heroes</h3>
    {heroesOfPaths[path].map((row) => (
      <div key={row.join()} className={styles.row}>
        {row.map((hero) => {
          // Only numbers are kept in the table, so name, skin and colour follow the catalogue:
          // path 1 gives 3 and 4, then 7 and 9. A hero may stand under two paths, but not twice in
          // a row, as the number is the React key.
          const { name, skin, colour } = heroAt(hero);
          return (
            <button
              key={hero}
              type="button"
              aria-label={name}
              onClick={() => openPanel('heroDetail', { hero, unlockable: false }, { slot: 1 })}
            >
              <GameIcon source={`skins/${skin}.png`} recolour={colour} mirrored width="5cqh" height="5cqh" />
            </button>
          );
        })}
      </div>
    ))}
    <p>Play with these Heroes in the Dragons Arena to get to know their abilities</p>
  </section>
);
