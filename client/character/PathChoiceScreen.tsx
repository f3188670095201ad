import type { Colour } from '../../rules/numbers.ts';
import { type BasePath, masteryPathInfos, type PathIndex } from '../../rules/stats/masteryPaths.ts';
import { textGradient, treeGradient } from '../views/colours.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { PathSkinSelector } from '../views/PathSkinSelector.tsx';
import { showColourPicker } from './colourPicker.ts';
import { FinalPathCard } from './FinalPathCard.tsx';
import styles from './PathChoiceScreen.module.css';
import { PathDescriptionBlock } from './PathDescriptionBlock.tsx';

/** The final paths that open from each base path. Those at the ends belong to a neighbour as well. */
const finalPathChoices: Record<BasePath, readonly PathIndex[]> = {
  0: [10, 3, 4, 9],
  1: [9, 5, 6, 11],
  2: [11, 7, 8, 10],
};

const plainGradient = textGradient(['white', 'var(--white)', '#ebebeb'], [0, 0.5, 1]);

interface Props {
  /** Shown until a path is picked; then its name is. */
  title: string;
  path: BasePath | undefined;
  colour: Colour;
  onPick: (path: BasePath) => void;
  /** Without it, the colour can't be changed here. */
  onColour?: (colour: Colour) => void;
}

const FinalPaths = ({ path, colour }: { path: BasePath; colour: Colour }) => (
  <div className={styles.finalPaths}>
    <h2>Final Paths</h2>
    <p>
      These are the paths you can unlock from {masteryPathInfos[path]!.name}
      <br />
      as you level up:
    </p>
    <div className={styles.cards}>
      {finalPathChoices[path].map((finalPath) => (
        <FinalPathCard key={finalPath} path={finalPath} size="min(25cqw, 15cqh)" colour={colour} />
      ))}
    </div>
  </div>
);

/** Where players meet the three paths to start with, pick one and see where it leads. */
export const PathChoiceScreen = ({ title, path, colour, onPick, onColour }: Props) => {
  const changeColour = async () => onColour?.(await showColourPicker(masteryPathInfos[path!]!.skins[0], colour));
  return (
    <div className={styles.screen}>
      <div className={styles.choice}>
        <OutlinedText
          className={styles.title}
          outline={0}
          gradient={path === undefined ? plainGradient : treeGradient(path)}
        >
          {path === undefined ? title : masteryPathInfos[path]!.name}
        </OutlinedText>
        <PathSkinSelector
          selected={path ?? -1}
          colour={colour}
          onSelect={(path) => onPick(path as BasePath)}
          onChangeColour={onColour && changeColour}
        />
        {path !== undefined && <PathDescriptionBlock path={path} />}
      </div>
      {path === undefined ? (
        <p className={styles.hint}>Pick a starting Path from the three above.</p>
      ) : (
        <FinalPaths path={path} colour={colour} />
      )}
    </div>
  );
};
