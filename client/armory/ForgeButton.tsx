/*
 * Shows the price of a piece's next level and sends the order to `forgePiece`. What it says and
 * how it looks follow from `pieceState`: shown level 0 offers to craft, a higher one to upgrade,
 * and the element's colours appear when forging is possible. `PieceDetail` leaves the button out
 * at the last level, so a next price is there to be asked for.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ForgeStatus } from '../../protocol/messages/armory.ts';
import { priceOfNext } from '../../rules/armory/forging.ts';
import { equipmentAt } from '../catalogue/tables.ts';
import { COINS } from '../pictures/currencyIcons.ts';
import { RecentChangePop } from '../views/appearing.tsx';
import { elementGradients } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { groupDigits } from '../views/numbers.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './ForgeButton.module.css';
import { forgePiece } from './forgePiece.ts';
import { pieceState } from './pieces.ts';

/** Asks the smith for a piece, or for its next level. */
export const ForgeButton = observer(({ item }: { item: number }) => {
  const { shownLevel, forging } = pieceState(item);
  // This count lives outside the keyed button, so it survives when a new level replaces that
  // button. Its change is what the pop around the button reacts to.
  const [taps, setTaps] = useState(0);
  const piece = equipmentAt(item);
  const ready = forging === ForgeStatus.done;
  const price = groupDigits(priceOfNext(piece, shownLevel).coins);
  // The button is marked with aria-disabled but not really disabled, so a tap gets here even when
  // the piece can't be paid. `forgePiece` then sends no request and the smith says why.
  const order = () => {
    setTaps(taps + 1);
    forgePiece(item);
  };
  return (
    <RecentChangePop value={taps}>
      {/* Each level has a button of its own, so that a double tap doesn't order the next one too. */}
      <button
        key={shownLevel}
        type="button"
        className={styles.button}
        aria-disabled={!ready}
        onClick={order}
        style={{ '--face': ready ? elementGradients[piece.element]!.join(', ') : undefined }}
      >
        <OutlinedText outline={2} className={styles.label}>
          {shownLevel > 0 ? 'Upgrade' : 'Craft'}
        </OutlinedText>
        <span className={styles.price}>
          {ready ? <OutlinedText outline={2}>{price}</OutlinedText> : price}
          <GameIcon source={COINS} label="Coins" width="3cqh" height="3cqh" />
        </span>
      </button>
    </RecentChangePop>
  );
});
