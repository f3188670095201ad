/*
 * Draws one tab of the bar for whichever area the shared map state puts there. A tap selects the
 * tab if the player's level opens the area, and otherwise brings a message. A long press on an
 * open side tab leads to the choice of its pin.
 */
import { observer } from 'mobx-react-lite';
import { mapAreaTable } from '../../rules/mapAreas.ts';
import { openSidePanel } from '../app/sidePanel.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { PinGlyph } from '../views/glyphs.ts';
import { useLongPress } from '../views/longPress.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { AreaBadge } from './AreaBadge.tsx';
import styles from './AreaTabButton.module.css';
import { areaLabel, isAreaOpen, whenOpen } from './areaLevels.ts';
import type { PinSlot } from './mapPins.ts';
import { selectAreaTab, villageMapState } from './villageMap.ts';

/**
 * Each home area has its own pair of pins, so the home area is read at the moment of the press.
 */
const choosePin = (side: PinSlot['side']): void => openSidePanel('mapPin', { area: villageMapState.homeArea, side });

/** An area in the bar. Where a finger rests on a pinned one, players choose another. */
export const AreaTabButton = observer(({ tab }: { tab: 'left' | 'home' | 'right' }) => {
  const area = villageMapState.tabs[tab];
  const isOpen = isAreaOpen(area);
  const isPin = tab !== 'home' && isOpen;
  // The hook has to run before the early return below, as React needs the same hooks on each
  // render. Its handlers reach the button only when `isPin` holds.
  const changing = useLongPress(() => tab !== 'home' && choosePin(tab));
  // Area 0 leaves the tab empty. `isAreaOpen` has already read its row by now, so the table needs
  // a row 0 too.
  if (area === 0) return <div className={styles.tab} />;
  return (
    <button
      type="button"
      aria-label={areaLabel(area)}
      data-spot={tab === 'home' ? 'home tab' : undefined}
      aria-pressed={tab === villageMapState.tab}
      className={styles.tab}
      onClick={() => whenOpen(area, () => selectAreaTab(tab))}
      {...(isPin && changing)}
    >
      <GameIcon
        source={`background/map/sprite/${area}.png`}
        width="var(--icon)"
        height="var(--icon)"
        greyscale={!isOpen}
      />
      {isOpen && (
        <>
          <OutlinedText outline={2} className={styles.name}>
            {mapAreaTable[area]!.name}
          </OutlinedText>
          <span className={styles.badge}>
            <AreaBadge area={area} />
          </span>
        </>
      )}
      {isPin && (
        <span className={styles.pin}>
          <PinGlyph />
        </span>
      )}
    </button>
  );
});
