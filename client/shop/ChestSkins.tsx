/*
 * Shows which skins a player can still get from a chest, first as a button with a count and a few
 * icons, then on a tap as a side panel with the full list. Both views read skinsLeft, where
 * undefined counts as an empty list. The tap waits for lookInto before it reads, and hands the
 * skins and the shop's colour to the panel as values.
 */
import { observer } from 'mobx-react-lite';
import type { Colour } from '../../rules/numbers.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { closeAllPopups } from '../app/overlays.ts';
import { openSidePanel } from '../app/sidePanel.ts';
import { chief } from '../app/speakers.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './ChestSkins.module.css';
import { lookInto, skinsLeft } from './chestSkins.ts';
import { hasPathOf } from './goods.ts';
import { shopState } from './shopState.ts';

/**
 * ChestSkinsPage takes its props from this entry, so a change here changes that page too.
 */
declare module '../app/panels.tsx' {
  interface PanelValues {
    chestSkins: { item: number; colour?: Colour; skins: readonly number[] };
  }
}

const SHOWN = 7;

const showAll = async (item: number): Promise<void> => {
  await lookInto(item);
  const skins = skinsLeft(item) ?? [];
  if (skins.length === 0) {
    showNpcMessage(chief('You already have all the skins in this Skin Chest!'));
    return;
  }
  // Comes after the check for an empty list, so popups stay open when there is only a message to
  // show.
  closeAllPopups();
  openSidePanel('chestSkins', { item, colour: shopState.colour, skins });
};

/** What the player can still find in a chest. */
export const ChestSkins = observer(({ item }: { item: number }) => {
  const skins = skinsLeft(item) ?? [];
  // With 10 skins left and the Path for 4, the warning says 4; with the Path for all 10, or with
  // no skins left, it is not drawn.
  const wearable = skins.filter(hasPathOf).length;
  return (
    <button type="button" className={styles.skins} data-empty={skins.length === 0} onClick={() => showAll(item)}>
      <span>
        Available Skins: <strong>{skins.length}</strong>
      </span>
      {wearable < skins.length && <span className={styles.warning}>You have the Path for {wearable} of them.</span>}
      <span>
        {skins.slice(0, SHOWN).map((skin) => (
          <GameIcon
            key={skin}
            source={`skins/${skin}.png`}
            recolour={shopState.colour}
            width="3.5cqh"
            height="3.5cqh"
          />
        ))}
      </span>
    </button>
  );
});
