/*
 * Lets a player send Shards to someone else by name. The name and the amount live in the shared
 * gift store and not in the components, so the fields write there and redraw from it. The dialog
 * is up only while both giftOpen and shardsShown hold; otherwise the fading layer gets undefined,
 * so leaving the Shards view hides it too.
 */
import { observer } from 'mobx-react-lite';
import { LONGEST_NAME } from '../../rules/characterName.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { chief } from '../app/speakers.ts';
import { SHARDS } from '../pictures/currencyIcons.ts';
import { dataStore } from '../store/dataStore.ts';
import { Dropdown } from '../views/Dropdown.tsx';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { TextInputBox } from '../views/TextInputBox.tsx';
import styles from './GiftDialog.module.css';
import { closeGift, gift, giftAmounts, sendGift } from './gifts.ts';
import { shopState } from './shopState.ts';

/**
 * The count of unlinked Shards is a button just for this message, since it may be lower than what
 * the player expects to have.
 */
const explain = () => showNpcMessage(chief('You can only send Shards that are not linked to your account!'));

/**
 * The dropdown shows gift.amount but writes chosen, so a pick takes effect only through what the
 * store makes of it. Name and amount are read at the moment of the tap on Send and passed on as a
 * new object.
 */
const Gift = observer(() => (
  <div role="dialog" aria-label="Gift Shards" className={styles.dialog}>
    <button type="button" aria-label="Close" className={styles.backdrop} onClick={closeGift} />
    <div className={styles.panel}>
      <h2>Gift Shards</h2>
      <button type="button" onClick={explain}>
        Unlinked Shards: {dataStore.read('purchaseData').unlinkedShards}
      </button>
      <TextInputBox
        value={gift.name}
        onChange={(name) => gift.put({ name })}
        hint="Adventurer Name"
        maxLength={LONGEST_NAME}
      />
      <div className={styles.amount}>
        Amount:
        <Dropdown
          label="Amount"
          options={giftAmounts().map((amount) => ({
            value: amount,
            name: String(amount),
            view: <span className={styles.option}>{amount}</span>,
          }))}
          selected={gift.amount}
          onChange={(chosen) => gift.put({ chosen })}
        />
        <GameIcon source={SHARDS} label="Shards" width="4cqh" height="4cqh" />
      </div>
      <p>
        Sending Shards is free, but you can only send multiples of 100 shards.
        <br />
        Be careful, as you won't be able to take them back once sent.
      </p>
      <button type="button" className={styles.send} onClick={() => sendGift({ name: gift.name, amount: gift.amount })}>
        Send Shards
      </button>
    </div>
  </div>
));

/** Where players give Shards to others. */
export const GiftDialog = observer(() => (
  <FadingLayer value={(shopState.giftOpen && shopState.shardsShown) || undefined} duration={250}>
    {() => <Gift />}
  </FadingLayer>
));
