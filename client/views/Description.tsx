import { observer } from 'mobx-react-lite';
import { explain } from '../app/confirmDialog.ts';
import { catalogues } from '../catalogue/tables.ts';
import styles from './Description.module.css';
import { type DescriptionPart, readDescription } from './descriptions.ts';
import { GameIcon } from './GameIcon.tsx';
import { StatusEffectChip } from './StatusEffectChip.tsx';

const viewOf = (part: DescriptionPart, place: number) => {
  if (typeof part === 'string') return part;
  if ('effect' in part) {
    return (
      <span key={place} className={styles.effect}>
        <StatusEffectChip {...part} size="1.35em" glow={1.5} affected />
      </span>
    );
  }
  const { word, icon, title, message } = part;
  return (
    <button key={place} type="button" className={styles.keyword} onClick={() => explain({ icon, title, message })}>
      <GameIcon source={icon} width="0.85em" height="0.85em" />
      {word}
    </button>
  );
};

interface Props {
  text: string;
  /** Keywords stay plain words. */
  plainWords?: boolean;
}

/**
 * The description of a skill or passive, in the size of the text around it. Keywords and status effects have a picture,
 * and a tap explains them.
 */
export const Description = observer(({ text, plainWords }: Props) => (
  <span className={styles.text}>{readDescription(text, catalogues.statusEffects, plainWords).map(viewOf)}</span>
));
