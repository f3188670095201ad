import { observer } from 'mobx-react-lite';
import { GameIcon } from '../views/GameIcon.tsx';
import { memoryGame } from './memoryGame.ts';
import styles from './SmithSpeech.module.css';
import { screenLine } from './smithLines.ts';

/** The smith has something to say about everything. */
export const SmithSpeech = observer(() => (
  <div className={styles.speech}>
    <GameIcon source="npc/3.png" label="Smith" width="10.4cqh" height="10.4cqh" />
    <p className={styles.bubble}>{memoryGame.remark ?? screenLine(memoryGame.screen)}</p>
  </div>
));
