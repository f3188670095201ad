/*
 * Lets the player put together the resources that pay for a game. The payment model holds the
 * whole choice: offers add to it, chosen resources are taken back from it, and the footer compares
 * their number with the price. The components keep no state of their own, so each tap changes the
 * model and the observers draw the result.
 */
import { observer } from 'mobx-react-lite';
import { resourceAt } from '../catalogue/tables.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { BackGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { SwitchRow } from '../views/SwitchRow.tsx';
import { ChoiceButton } from './ChoiceButton.tsx';
import styles from './MemoryPayment.module.css';
import { memoryGame } from './memoryGame.ts';
import { payment, paymentFor, startPaidGame } from './payment.ts';

const Offer = observer(({ resource }: { resource: number }) => (
  <button
    type="button"
    aria-label={`${resourceAt(resource).name}: ${payment.leftOf(resource)}`}
    className={styles.resource}
    onClick={() => payment.add(resource)}
  >
    <GameIcon source={`resources/${resource}.png`} width="60px" height="60px" />
    <OutlinedText outline={2}>{payment.leftOf(resource)}</OutlinedText>
  </button>
));

/**
 * The list holds one entry for each unit, so a resource can occur several times. With [4, 4, 7]
 * the Set leaves two buttons, in the order of their first choice, while the footer counts 3.
 */
const Chosen = observer(() => (
  <section className={styles.chosen} aria-label="Chosen resources">
    {payment.chosen.length === 0 && 'No resource selected'}
    {[...new Set(payment.chosen)].map((resource) => (
      <button
        key={resource}
        type="button"
        aria-label={`Take back ${resourceAt(resource).name}`}
        className={styles.resource}
        onClick={() => payment.remove(resource)}
      >
        <GameIcon source={`resources/${resource}.png`} width="12cqw" height="12cqw" />
        <OutlinedText outline={2}>{payment.countOf(resource)}</OutlinedText>
      </button>
    ))}
  </section>
));

/** What the smith gets for a game. */
export const MemoryPayment = observer(() => {
  // The start button is violet only when the count equals the price exactly. Grey is just a colour
  // there: a tap still calls startPaidGame, whatever the count.
  const { floor, extraTime, mayHaveExtraTime, chosen, price } = payment;
  return (
    <div className={styles.payment}>
      <div className={styles.extra} inert={!mayHaveExtraTime}>
        <SwitchRow label="Extra Time" on={extraTime} onChange={payment.setExtraTime} />
      </div>
      <div className={styles.offers}>
        {paymentFor(floor).map((resource) => (
          <Offer key={resource} resource={resource} />
        ))}
      </div>
      <Chosen />
      <footer className={styles.bar}>
        <button type="button" aria-label="Back" className={styles.back} onClick={() => memoryGame.show('floors')}>
          <BackGlyph />
        </button>
        <ChoiceButton
          label="Start Game"
          enabled={chosen.length === price}
          width="45cqw"
          height="6.5cqh"
          fontSize="3cqh"
          onClick={startPaidGame}
        />
        <span className={styles.sum}>
          {chosen.length}/{price}
        </span>
      </footer>
    </div>
  );
});
