/*
 * Puts corner buttons, a tab, a popup and a slide-in menu on one page, so that their states can be
 * compared and tried. Three switches held here drive them: Filter flips `on`, which also
 * highlights the tab and the popup button; Search flips `shown`, which goes to the Legends button;
 * and the slide-in menu reports to `open` by itself. The other handlers are empty.
 */
import { useState } from 'react';
import { CornerPopupButton } from '../../views/CornerPopupButton.tsx';
import { CornerTab } from '../../views/CornerTab.tsx';
import { CornerToggleButton } from '../../views/CornerToggleButton.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { BellOffGlyph, HelpGlyph, SearchGlyph } from '../../views/glyphs.ts';
import { PulsingIconButton } from '../../views/PulsingIconButton.tsx';
import { SlideInMenuButton } from '../../views/SlideInMenuButton.tsx';

/**
 * The size is in `cqh`, a hundredth of the container's height, so the pictures grow with the
 * container and not with the font.
 */
const icon = (number: number) => <GameIcon source={`icons/${number}.png`} width="4.5cqh" height="4.5cqh" />;

export const CornersPage = () => {
  // Shared by Filter, the tab and the popup button, so one click changes all three. It starts as
  // true to show the highlighted looks first.
  const [on, setOn] = useState(true);
  const [shown, setShown] = useState(true);
  // The menu keeps no say over this state: whatever boolean it hands to `onToggle` is stored as it
  // is and comes back as `open`.
  const [open, setOpen] = useState(false);
  return (
    <>
      <CornerToggleButton label="Filter" on={on} onClick={() => setOn(!on)} childrenOn={icon(10)}>
        {icon(9)}
      </CornerToggleButton>
      <CornerToggleButton label="Search" side="right" onClick={() => setShown(!shown)}>
        <SearchGlyph style={{ fontSize: '4cqh' }} />
      </CornerToggleButton>
      <CornerToggleButton
        label="Legends"
        side="right"
        bottom="10cqh"
        on
        colours={['#f5c400', '#635000']}
        shown={shown}
        onClick={() => {}}
      >
        {icon(50)}
      </CornerToggleButton>
      <CornerTab highlighted={on} bottom="10cqh">
        {icon(8)}
      </CornerTab>
      <CornerPopupButton label="Filters" highlighted={on} panelWidth="50cqw" bottom="20cqh">
        {[1, 2, 4].map((number) => (
          <button key={number} type="button" data-caption={`Sign ${number}`}>
            {icon(number)}
          </button>
        ))}
      </CornerPopupButton>
      <PulsingIconButton label="Notifications" colour="var(--red)" pulsing onClick={() => {}}>
        <BellOffGlyph />
      </PulsingIconButton>
      <div style={{ position: 'absolute', top: '10cqh', right: 0 }}>
        <PulsingIconButton label="Help" colour="var(--white)" blinking onClick={() => {}}>
          <HelpGlyph />
        </PulsingIconButton>
      </div>
      <div style={{ position: 'absolute', top: '20cqh', right: 0 }}>
        <SlideInMenuButton
          label="Ads"
          open={open}
          onToggle={setOpen}
          attention
          colour="var(--amber)"
          face={icon(2)}
          height="50cqh"
        >
          What is inside
        </SlideInMenuButton>
      </div>
    </>
  );
};
