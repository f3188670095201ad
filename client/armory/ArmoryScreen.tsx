/*
 * Puts together the armory out of the equipment list, corner buttons, the detail of a selected
 * piece and a header. The parts share the state of the screen: a selected item number above 0
 * opens the detail and swaps the counts in the header for the coins. Each part that reads this
 * state observes it by itself, so the outer component needn't render again.
 */
import { observer } from 'mobx-react-lite';
import { MEMORY_LEVEL } from '../../rules/levels.ts';
import { currentLevel } from '../store/derived.ts';
import { CornerPopupButton } from '../views/CornerPopupButton.tsx';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { CoinsBadge } from '../views/CurrencyBadge.tsx';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { DetailsGlyph } from '../views/glyphs.ts';
import styles from './ArmoryScreen.module.css';
import { armoryScreen } from './armoryScreen.ts';
import { EquipmentCounts } from './EquipmentCounts.tsx';
import { EquipmentList } from './EquipmentList.tsx';
import { FilterBar } from './FilterBar.tsx';
import { MemoryButton } from './MemoryButton.tsx';
import { PieceDetail } from './PieceDetail.tsx';

/**
 * Shared by the header and the detail, so that their fades take equally long.
 */
const OPENING = 250;

const Header = observer(() => {
  const isOpen = armoryScreen.selected > 0;
  return (
    <header className={styles.header} data-narrow={currentLevel() >= MEMORY_LEVEL}>
      <FadingLayer value={!isOpen || undefined} duration={OPENING}>
        {() => <EquipmentCounts />}
      </FadingLayer>
      <FadingLayer value={isOpen || undefined} duration={OPENING}>
        {() => (
          <div className={styles.coins}>
            <CoinsBadge height="8cqh" />
          </div>
        )}
      </FadingLayer>
    </header>
  );
});

/**
 * The Memory button appears from the same level at which the header turns narrow, so the two
 * conditions have to change together.
 */
const Corners = observer(() => (
  <>
    {currentLevel() >= MEMORY_LEVEL && <MemoryButton />}
    <CornerToggleButton
      label="Stats"
      side="right"
      on={armoryScreen.statsView}
      onClick={() => armoryScreen.put({ statsView: !armoryScreen.statsView })}
    >
      <DetailsGlyph className={styles.stats} />
    </CornerToggleButton>
    <CornerPopupButton label="Filters" highlighted={armoryScreen.isFiltered} panelWidth="80cqw">
      <FilterBar />
    </CornerPopupButton>
  </>
));

/**
 * No selection is 0, which becomes undefined to empty the layer. The piece is drawn from the
 * number the layer passes on, as the state is already 0 when the detail closes.
 */
const Detail = observer(() => (
  <FadingLayer value={armoryScreen.selected || undefined} duration={OPENING}>
    {(item) => <PieceDetail item={item} />}
  </FadingLayer>
));

/** The smith's: everything that can be worn, and how to get it. */
export const ArmoryScreen = () => (
  <>
    <EquipmentList />
    <Corners />
    <Detail />
    <Header />
  </>
);
