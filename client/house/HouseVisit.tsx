/*
 * Shows another player's house in a dialog where nothing can be moved. The first inhabitant counts
 * as the owner and gives the title, the label and the receiver of emojis. `Furniture` picks and
 * orders the objects, and `VisitedObject` makes a button of each statue with a character behind
 * it, which leads to that player's profile. The emoji part is left out when the owner is one of
 * the player's own characters.
 */
import { observer } from 'mobx-react-lite';
import type { HouseObject } from '../../protocol/records.ts';
import { inOrder, shownObjects } from '../../rules/house/furnishing.ts';
import { closeOverlaySlot } from '../app/overlays.ts';
import { catalogues } from '../catalogue/tables.ts';
import { openPlayerProfile } from '../players/profileCard.ts';
import { dataStore } from '../store/dataStore.ts';
import { displayRowOf } from '../store/playerRows.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { PanelCloseButton } from '../views/PanelCloseButton.tsx';
import { EmojiBar, EmojiBurst } from './EmojiBar.tsx';
import { HouseCanvas, placeOf } from './HouseCanvas.tsx';
import { HouseObjectImage, isStatue, slotOfStatue } from './HouseObjectImage.tsx';
import { HouseTitle } from './HouseTitle.tsx';
import styles from './HouseVisit.module.css';
import type { VisitedHouse } from './visiting.ts';

/**
 * Shared by the canvas as its `size`; the header, emojis and close button are laid out outside the
 * canvas.
 */
const SIZE = 0.75;

const leave = () => closeOverlaySlot(1);

/**
 * Closes the visit before it opens the profile, so that the house isn't left open behind it.
 */
const meet = (player: number): void => {
  leave();
  openPlayerProfile(player);
};

const VisitedObject = ({ placed, inhabitants }: { placed: HouseObject; inhabitants: readonly number[] }) => {
  const { object, flipped } = placed;
  // 0 stands for nobody here. A statue whose slot is beyond the end of `inhabitants` gets it just
  // like ordinary furniture: with inhabitants [7, 8], slot 1 leads to player 8 and slot 2 to a
  // plain picture.
  const player = isStatue(object) ? (inhabitants[slotOfStatue(object)] ?? 0) : 0;
  const picture = <HouseObjectImage object={object} cell="var(--cell)" flipped={flipped} inhabitants={inhabitants} />;
  const style = placeOf(placed);
  if (player === 0) {
    return (
      <div className={styles.still} style={style}>
        {picture}
      </div>
    );
  }
  return (
    <button
      type="button"
      aria-label={`Profile of ${displayRowOf(player).name}`}
      style={style}
      onClick={() => meet(player)}
    >
      {picture}
    </button>
  );
};

const Furniture = ({ layout, objects, inhabitants }: VisitedHouse) => {
  const { houseObjects, houseLayouts } = catalogues;
  // The layout has to be in the catalogue, which `HouseVisit` checks before it renders this. The
  // key joins object and cell, since the same object can stand in several places.
  return inOrder(houseObjects, shownObjects(houseLayouts[layout]!, houseObjects, objects)).map((placed) => (
    <VisitedObject key={`${placed.object} ${placed.x} ${placed.y}`} placed={placed} inhabitants={inhabitants} />
  ));
};

/** Somebody's house, to look at. */
export const HouseVisit = observer(({ house }: { house: VisitedHouse }) => {
  // With no inhabitants the owner becomes 0, and the row for 0 supplies the name.
  const [owner = 0] = house.inhabitants;
  const { name } = displayRowOf(owner);
  // Looks through all the player's slots, so the house also counts as their own when they play
  // another character.
  const isOwn = dataStore.playerIdsOfSlots().includes(owner);
  return (
    <section role="dialog" aria-label={`${name}'s House`} className={styles.visit}>
      <div className={styles.house}>
        {house.layout < catalogues.houseLayouts.length && (
          <HouseCanvas label={`${name}'s House`} layout={house.layout} size={SIZE} leastScale={0.5}>
            <Furniture {...house} />
          </HouseCanvas>
        )}
      </div>
      <header className={styles.header}>
        <HouseTitle owner={name} />
      </header>
      {!isOwn && (
        <div className={styles.reaction}>
          <EmojiBurst owner={owner} />
          <div className={styles.panel}>
            <OutlinedText>Leave an emoji to let {name} know you liked their House!</OutlinedText>
            <EmojiBar owner={owner} />
          </div>
        </div>
      )}
      <div className={styles.close}>
        <PanelCloseButton onClick={leave} />
      </div>
    </section>
  );
});
