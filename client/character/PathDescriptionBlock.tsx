/*
 * Shows a path's description with its traits listed below, each as a chip with a plus or a minus.
 */
import { masteryPathInfos, type PathIndex, type PathTrait } from '../../rules/stats/masteryPaths.ts';
import { MinusGlyph, PlusGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './PathDescriptionBlock.module.css';

/**
 * Sign and style both follow from `positive` alone.
 */
const PathTraitChip = ({ positive, text }: PathTrait) => (
  <li className={positive ? styles.strength : styles.weakness}>
    <span className={styles.badge}>{positive ? <PlusGlyph /> : <MinusGlyph />}</span>
    <OutlinedText outline={1}>{text}</OutlinedText>
  </li>
);

/** What a path is like, over its strengths and weaknesses. */
export const PathDescriptionBlock = ({ path }: { path: PathIndex }) => {
  // The number of traits goes to the stylesheet as a variable. Their texts serve as React keys, so
  // no two traits of a path may share one.
  const { description, traits } = masteryPathInfos[path]!;
  return (
    <div className={styles.block}>
      <p className={styles.description}>{description}</p>
      <ul className={styles.traits} style={{ '--traits': traits.length }}>
        {traits.map((trait) => (
          <PathTraitChip key={trait.text} {...trait} />
        ))}
      </ul>
    </div>
  );
};
