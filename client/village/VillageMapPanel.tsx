import { observer } from 'mobx-react-lite';
import { useMemo, useRef } from 'react';
import { mapAreaTable } from '../../rules/mapAreas.ts';
import { sidePanel } from '../app/sidePanel.ts';
import { pictureUrl } from '../pictures/pictures.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { useNotScrolling } from '../views/notScrolling.ts';
import { AreaBar } from './AreaBar.tsx';
import { AreaPictures } from './AreaPictures.tsx';
import { LevelButton } from './LevelButton.tsx';
import { MapAreaButton } from './MapAreaButton.tsx';
import { pulling } from './pull.ts';
import styles from './VillageMapPanel.module.css';
import { toggleWorldMap, villageMapState } from './villageMap.ts';

/** What shows of the closed panel, in parts of the screen's height. */
const BAR = 0.121;

/** Goes on above and below the map on long screens. */
const strip = (name: string) => ({ backgroundImage: `url("${pictureUrl(`background/map/base/${name}.png`) ?? ''}")` });

const WorldMap = observer(({ open }: { open: boolean }) => (
  <div className={styles.map} data-reveals>
    <div className={styles.sky} style={strip('1b')} />
    <GameIcon source="background/map/base/1.png" width="100cqw" height="210cqw" />
    <div className={styles.water} style={strip('1c')} />
    <div className={styles.areas} data-reveals data-halts inert={!open} aria-hidden={!open}>
      <AreaPictures className={styles.pictures} />
      {mapAreaTable.map(
        ({ name, mapPlace }, area) => mapPlace && <MapAreaButton key={name} area={area} place={mapPlace} />,
      )}
      <LevelButton />
    </div>
  </div>
));

/** A pull goes on many times a second, so it touches nothing but the few parts that move or fade with it. */
const reveal = (panel: HTMLElement, distance: number | undefined): void => {
  const share = String((distance ?? 0) / panel.clientHeight);
  panel.dataset.pulled = String(distance !== undefined);
  for (const part of [panel, ...panel.querySelectorAll<HTMLElement>('[data-reveals]')]) {
    part.style.setProperty('--reveal', share);
  }
};

/** The bar at the foot of the village. Pulled up, it becomes the world map. */
export const VillageMapPanel = observer(() => {
  const panel = useRef<HTMLDivElement>(null);
  const open = villageMapState.worldMapOpen;
  const pull = useMemo(
    () =>
      pulling({
        restsAt: () => {
          const { top, height } = panel.current!.parentElement!.getBoundingClientRect();
          return top + (1 - BAR) * height;
        },
        onPull: (distance) => reveal(panel.current!, distance),
        onOpen: () => toggleWorldMap({ open: true }),
      }),
    [],
  );
  useNotScrolling(panel);
  return (
    <div
      ref={panel}
      className={styles.panel}
      data-open={open}
      style={{ '--edge': sidePanel.open ? 'transparent' : undefined }}
      {...(!open && pull)}
    >
      <WorldMap open={open} />
      <AreaBar />
    </div>
  );
});
