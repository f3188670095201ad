import { observer } from 'mobx-react-lite';
import { equipmentAt } from '../catalogue/tables.ts';
import { CardFlipView } from '../views/CardFlipView.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './MemoryBoard.module.css';
import { type Card, memoryGame } from './memoryGame.ts';

const Back = () => (
  <div className={styles.back}>
    <OutlinedText style={{ color: 'var(--yellow)' }}>EH</OutlinedText>
  </div>
);

/** Both sides are there from the start, so that a tap has nothing to do but turn it. */
const CardPlace = observer(({ card, place }: { card: Card; place: number }) => (
  <div className={styles.place} data-matched={card.matched}>
    <CardFlipView
      faceUp={card.faceUp}
      back={<Back />}
      front={
        <div className={styles.face}>
          <GameIcon source={`equipment/${card.item}.png`} width="100%" height="100%" />
        </div>
      }
    />
    <button
      type="button"
      aria-label={card.faceUp ? equipmentAt(card.item).name : `Card ${place + 1}`}
      className={styles.touch}
      onClick={() => memoryGame.tap(place)}
    />
  </div>
));

/** The cards on the table. */
export const MemoryBoard = observer(() => (
  <div className={styles.board} data-cards={memoryGame.cards.length}>
    {memoryGame.cards.map((card, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: cards keep their places
      <CardPlace key={place} card={card} place={place} />
    ))}
  </div>
));
