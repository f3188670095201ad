import { observer } from 'mobx-react-lite';
import { Activity, useEffect, useState } from 'react';
import type { MapArea } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import styles from './AreaScreens.module.css';
import { AreaSign } from './AreaSign.tsx';
import { areaScreen, readyAreas } from './areaScreens.ts';
import { villageMapState } from './villageMap.ts';

const FADE = 150;

const AreaLayer = ({ area, shown }: { area: MapArea; shown: boolean }) => {
  const [gone, setGone] = useState(!shown);
  if (shown && gone) setGone(false);
  useEffect(() => {
    if (shown) return;
    const timer = setTimeout(setGone, FADE, true);
    return () => clearTimeout(timer);
  }, [shown]);

  const Screen = areaScreen(area);
  return (
    <section className={styles.area} inert={!shown}>
      <Activity mode={gone ? 'hidden' : 'visible'}>{Screen ? <Screen /> : <AreaSign area={area} />}</Activity>
    </section>
  );
};

/** React makes what nobody sees yet in idle moments, bit by bit, so that a tap only has to show it. */
const Areas = observer(() => {
  const { shownArea } = villageMapState;
  const [visited, setVisited] = useState([shownArea]);
  if (!visited.includes(shownArea)) setVisited([...visited, shownArea]);
  const made = new Set([...visited, ...readyAreas]);
  return [...made].map((area) => <AreaLayer key={area} area={area} shown={area === shownArea} />);
});

/** The area where the player is. The others wait as they were left, until another character comes. */
export const AreaScreens = observer(() => <Areas key={dataStore.playerIdOfSlot()} />);
