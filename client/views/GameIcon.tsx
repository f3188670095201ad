import { observer } from 'mobx-react-lite';
import { pictureUrl } from '../pictures/pictures.ts';
import styles from './GameIcon.module.css';

interface Props {
  /** A picture's name, such as "icons/42.png". */
  source: string;
  /** CSS lengths, such as "7cqw". */
  width: string;
  height: string;
  greyscale?: boolean;
  mirrored?: boolean;
}

/** Any picture of the game, scaled without blurring its points. */
export const GameIcon = observer(({ source, width, height, greyscale, mirrored }: Props) => (
  <span className={styles.icon} style={{ width, height, scale: mirrored ? '-1 1' : undefined }}>
    {pictureUrl(source) && <img src={pictureUrl(source)} alt="" className={greyscale ? styles.grey : undefined} />}
  </span>
));
