/*
 * Draws the side panel of a chest: its name, how many skins are left, the chance of each, and one
 * entry per skin. The count, the chance and the entries all come from the same skins prop, so they
 * agree with each other.
 */
import { observer } from 'mobx-react-lite';
import type { PanelValues } from '../app/panels.tsx';
import { shopItemAt, skinAt } from '../catalogue/tables.ts';
import { pathColour } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { PickerPage } from '../views/PickerPage.tsx';
import styles from './ChestSkinsPage.module.css';

/**
 * Rounds to at most one decimal: 3 skins give 33.3 and 8 give 12.5. The list must not be empty, or
 * the division yields Infinity; showAll sees to that before it opens the panel.
 */
const chance = new Intl.NumberFormat('en-US', { maximumFractionDigits: 1 });

/** The skins that a chest may hold for this player, and how likely each is. */
export const ChestSkinsPage = observer(({ item, colour, skins }: PanelValues['chestSkins']) => (
  <PickerPage
    header={
      <>
        <h1 className={styles.name}>{shopItemAt(item).name}</h1>
        <p>Available Skins: {skins.length}</p>
        <p>Chance to obtain each skin: {chance.format(100 / skins.length)}%</p>
      </>
    }
    entries={skins}
    keyOf={(skin) => skin}
    entryHeight="13.25cqh"
  >
    {(skin) => (
      <div className={styles.skin}>
        <GameIcon source={`skins/${skin}.png`} recolour={colour} mirrored width="9cqh" height="9cqh" />
        <span>
          <strong style={{ color: pathColour(skinAt(skin).path) }}>{skinAt(skin).name}</strong>
          {skinAt(skin).description}
        </span>
      </div>
    )}
  </PickerPage>
));
