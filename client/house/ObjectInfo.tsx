/*
 * Shows the card of one house object with its picture, its description and the way to get it, and
 * sells it if it has a price. `obtainedVia` decides nearly everything: the currency badge, the
 * words of the condition and whether there is an unlock button. Ownership comes from `isUnlocked`,
 * and the button hands the object with a picture of it to `unlockHouseObject`. As an observer, the
 * card can change to "Unlocked" when the stored values do.
 */
import { observer } from 'mobx-react-lite';
import { HouseObtainedVia, Tiles } from '../../protocol/catalogues/records.ts';
import { shardsOf } from '../../rules/gains.ts';
import { houseObjectAt } from '../catalogue/tables.ts';
import { COINS, SHARDS } from '../pictures/currencyIcons.ts';
import { showShards } from '../shop/shopState.ts';
import { playerValues } from '../store/playerValues.ts';
import { CoinsBadge, ShardsBadge } from '../views/CurrencyBadge.tsx';
import { GameButton } from '../views/GameButton.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { groupDigits } from '../views/numbers.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { TitledCard } from '../views/TitledCard.tsx';
import { FittedHouseObject } from './HouseObjectImage.tsx';
import { isUnlocked, unlockHouseObject } from './houseActions.ts';
import styles from './ObjectInfo.module.css';

const { free, money, shards, drop } = HouseObtainedVia;

/**
 * Turns the way of getting an object into words or a price. `value` is read as a price for coins
 * and shards alone, because it can mean something else for other kinds, such as a character slot.
 */
const Condition = ({ object }: { object: number }) => {
  const { obtainedVia, value } = houseObjectAt(object);
  const icon = (source: string, label: string) => <GameIcon source={source} label={label} width="1em" height="1em" />;
  switch (obtainedVia) {
    case free:
      return 'Free';
    case money:
      return (
        <>
          {groupDigits(value)} {icon(COINS, 'Coins')}
        </>
      );
    case shards:
      return (
        <>
          {value} {icon(SHARDS, 'Shards')}
        </>
      );
    case drop:
      return 'Monster Drop';
    // Any other way of getting it shows as question marks instead of failing.
    default:
      return '???';
  }
};

/** What an object is, and how players get it. */
export const ObjectInfo = observer(({ object }: { object: number }) => {
  const { name, description, requiredTile, obtainedVia, value } = houseObjectAt(object);
  const unlocked = isUnlocked(object);
  // Two kinds have a price. For the others the button is left out, even while they are locked.
  const isSold = obtainedVia === money || obtainedVia === shards;
  // Everything that doesn't cost coins falls to the shards here, and the badge does likewise. That
  // does no harm to unsold kinds, since the balance is compared with `value` in the unlock button
  // alone. A balance equal to the price is enough: 50 against a value of 50 enables it.
  const balance = obtainedVia === money ? playerValues.basicData.coins : shardsOf(playerValues);
  return (
    <>
      <div className={styles.badge}>
        {obtainedVia === money ? (
          <CoinsBadge height="8cqh" />
        ) : (
          <ShardsBadge height="8cqh" onClick={() => showShards(true)} />
        )}
      </div>
      <TitledCard heading={name} colours={['#f5c400', '#635000']} ratio={1.5}>
        <div className={styles.picture}>
          <FittedHouseObject object={object} width="(0.5 * var(--wide))" height="(0.25 * var(--high))" />
        </div>
        <p className={styles.text}>
          {description}
          {requiredTile === Tiles.usableWall && <strong>Target: Wall</strong>}
        </p>
        <div className={styles.state} data-unlocked={unlocked}>
          {unlocked && <OutlinedText className={styles.unlocked}>Unlocked</OutlinedText>}
          <p className={styles.condition}>
            Unlock condition:
            <strong>
              <Condition object={object} />
            </strong>
          </p>
          {!unlocked && isSold && (
            <GameButton
              label="Unlock"
              enabled={balance >= value}
              width="calc(0.45 * var(--wide))"
              height="calc(0.12 * var(--high))"
              fontSize="3.25cqh"
              fontWeight={600}
              onClick={() =>
                unlockHouseObject({
                  object,
                  picture: <FittedHouseObject object={object} width="15cqh" height="15cqh" />,
                })
              }
            />
          )}
        </div>
      </TitledCard>
    </>
  );
});
