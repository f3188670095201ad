/*
 * Draws one dungeon of the list as a card, with its maker, its bonus and its monsters in the order
 * of the rooms. Pressing the card calls `selectPmdEntry`, and the card compares its maker with
 * `floorMenuState.selectedMaker` to show whether it is the selected one, so pressing the selected
 * card again gives it up.
 */
import { observer } from 'mobx-react-lite';
import { monsterAt } from '../catalogue/tables.ts';
import { FellowStar } from '../players/FollowStar.tsx';
import { ProfileButton } from '../players/ProfileButton.tsx';
import { HiddenEventItem } from '../shop/HiddenEventItem.tsx';
import { dataStore } from '../store/dataStore.ts';
import { isFellow } from '../store/derived.ts';
import { displayRowOf } from '../store/playerRows.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { floorMenuState, type ListedDungeon, selectPmdEntry } from './floorMenu.ts';
import { pmdFloorGradient } from './PmdFloorTile.tsx';
import styles from './PmdListItem.module.css';

/** Who made it. Only fellows can be recognised. */
const Maker = observer(({ maker }: { maker: number }) => {
  const { name, skin, colour } = displayRowOf(maker);
  const look = <GameIcon source={`skins/${skin}.png`} width="10cqh" height="10cqh" recolour={colour} mirrored />;
  // For anyone but a fellow the figure is shown alone, without a name and without a way to the
  // profile.
  if (!isFellow(maker)) return <span className={styles.maker}>{look}</span>;
  return (
    <ProfileButton player={maker} className={styles.maker}>
      {look}
      <OutlinedText className={styles.name} outline={2}>
        {name}
      </OutlinedText>
    </ProfileButton>
  );
});

/**
 * The picture is tinted unless the player's own `bestiaryData` says captured; a monster without an
 * entry there counts as not captured.
 */
const Monster = observer(({ monster }: { monster: number }) => (
  <GameIcon
    source={`monsters/${monster}.png`}
    width="7.25cqw"
    height="7.25cqw"
    tint={dataStore.read('bestiaryData')[monster]?.captured ? undefined : 'rgb(var(--white-rgb) / 50%)'}
  />
));

interface Props {
  dungeon: ListedDungeon;
  /** Among those of fellows it tells its floor, elsewhere whether a fellow has made it. */
  isOfFellows: boolean;
}

/** A dungeon that can be challenged. */
export const PmdListItem = observer(({ dungeon, isOfFellows }: Props) => {
  const { maker, bonus, monsters, floorNumber } = dungeon;
  // The last room is the boss's. The boss names the dungeon in the label when its maker isn't a
  // fellow, so that no stranger's name is read out. An empty list falls back to monster 0.
  const boss = monsterAt(monsters.at(-1) ?? 0).name;
  // The select button is an empty sibling of the content rather than its parent, which keeps the
  // maker's `ProfileButton` from being nested in another button.
  return (
    <div className={styles.card} data-selected={maker === floorMenuState.selectedMaker}>
      <button
        type="button"
        aria-label={`Dungeon of ${isFellow(maker) ? displayRowOf(maker).name : boss}`}
        aria-pressed={maker === floorMenuState.selectedMaker}
        className={styles.select}
        onClick={() => selectPmdEntry(maker)}
      />
      <Maker maker={maker} />
      <div className={styles.about}>
        <span className={styles.info}>
          {bonus}%
          {isOfFellows ? (
            <>
              <OutlinedText className={styles.floor} gradient={pmdFloorGradient(floorNumber - 1)}>
                {`F${floorNumber}`}
              </OutlinedText>
              <span className={styles.token}>
                <HiddenEventItem place={floorNumber - 1} mode="maker" />
              </span>
            </>
          ) : (
            isFellow(maker) && <FellowStar size="4cqh" />
          )}
        </span>
        <span className={styles.monsters}>
          {monsters.map((monster, room) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a room is its place
            <Monster key={room} monster={monster} />
          ))}
        </span>
      </div>
    </div>
  );
});
