import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef } from 'react';
import { dungeonTable } from '../../rules/dungeons.ts';
import { elementGradients, textGradient } from '../views/colours.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { SlidingTabBar } from '../views/SlidingTabBar.tsx';
import styles from './DungeonPortal.module.css';
import { dungeonMenuModel, selectDungeon } from './dungeonMenu.ts';
import { EnterButton } from './EnterButton.tsx';
import { enterDungeonFloor } from './enterDungeonFloor.ts';
import { FloorList } from './FloorList.tsx';

const dungeons = dungeonTable.slice(1).map((dungeon, place) => ({ ...dungeon, number: place + 1 }));

const tabs = dungeons.map(({ number, element }) => ({
  name: `Dungeon ${number}`,
  width: 'calc(40cqw - 20px)',
  gradient: `linear-gradient(to right, ${elementGradients[element]!.join()})`,
}));

const Header = observer(() => {
  const { name, element } = dungeonTable[dungeonMenuModel.currentDungeon]!;
  return (
    <header className={styles.header}>
      <SlidingTabBar
        label="Dungeon"
        tabs={tabs}
        selected={dungeonMenuModel.currentDungeon - 1}
        onChange={(tab) => selectDungeon(tab + 1)}
        height="5cqh"
      />
      <h1>
        <OutlinedText outline={2} gradient={textGradient(elementGradients[element]!, [0.2, 0.65, 1])}>
          {name}
        </OutlinedText>
      </h1>
    </header>
  );
});

/** How long a finger may rest before the pages count as settled. */
const SETTLED_AFTER = 100;

/** A page for each dungeon, side by side. Players swipe between them. */
const DungeonPages = observer(() => {
  const pages = useRef<HTMLDivElement>(null);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const place = dungeonMenuModel.currentDungeon - 1;
  const hasPlace = useRef(false);

  useLayoutEffect(() => {
    const { clientWidth } = pages.current!;
    pages.current!.scrollTo({ left: place * clientWidth, behavior: hasPlace.current ? 'smooth' : 'instant' });
    hasPlace.current = true;
    return () => clearTimeout(settling.current);
  }, [place]);

  return (
    <div
      ref={pages}
      className={styles.pages}
      data-busy={dungeonMenuModel.busy.isUp}
      onScroll={({ currentTarget }) => {
        clearTimeout(settling.current);
        settling.current = setTimeout(() => {
          selectDungeon(Math.round(currentTarget.scrollLeft / currentTarget.clientWidth) + 1);
        }, SETTLED_AFTER);
      }}
    >
      {dungeons.map(({ number }) => (
        <FloorList key={number} dungeon={number} selectedFloor={dungeonMenuModel.selectedFloor} />
      ))}
    </div>
  );
});

const EntryBar = observer(() => {
  const { selectedFloor, currentDungeon, entryStamp, busy, clearFloor } = dungeonMenuModel;
  return (
    <EnterButton
      label="Enter"
      place={selectedFloor}
      entryStamp={entryStamp}
      enabled={!busy.isUp}
      onEnter={() => enterDungeonFloor({ dungeon: currentDungeon, floor: selectedFloor })}
      onClose={clearFloor}
    />
  );
});

/** Where players choose a dungeon and a floor, and go in. */
export const DungeonPortal = () => (
  <div className={styles.portal}>
    <DungeonPages />
    <Header />
    <EntryBar />
  </div>
);
