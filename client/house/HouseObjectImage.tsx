import { observer } from 'mobx-react-lite';
import { houseObjectAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { displayRowOf } from '../store/playerRows.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './HouseObjectImage.module.css';

/** Objects 1 to 10 are the statues of the characters who live in the house. */
const FIRST_STATUE = 1;
const LAST_STATUE = 10;
const NOT_HERE = 'rgb(var(--red-rgb) / 65%)';

export const isStatue = (object: number): boolean => object >= FIRST_STATUE && object <= LAST_STATUE;

/** The character slot for which a statue stands. */
export const slotOfStatue = (object: number): number => object - FIRST_STATUE;

interface StatueProps {
  player: number;
  flipped: boolean;
  tint: string | undefined;
}

const Statue = observer(({ player, flipped, tint }: StatueProps) => {
  const tinted = { tint, tintMode: 'cover' } as const;
  if (player === 0) return <GameIcon source="icons/116.png" width="100%" height="100%" {...tinted} />;
  const { skin, colour } = displayRowOf(player);
  return (
    <>
      <span className={styles.shadow}>
        <GameIcon source="fx/shadow.png" width="100%" height="100%" />
      </span>
      <GameIcon
        source={`skins/${skin}.png`}
        recolour={colour}
        width="100%"
        height="100%"
        mirrored={flipped}
        {...tinted}
      />
    </>
  );
});

interface Props {
  object: number;
  /** How large a cell of the house is, as a CSS length. */
  cell: string;
  flipped?: boolean;
  /** Who lives in a visited house, by character slot. */
  inhabitants?: readonly number[] | undefined;
  /** It can't stand here. */
  misplaced?: boolean;
}

/** A thing for the house, as large as the cells that it takes. */
export const HouseObjectImage = observer(({ object, cell, flipped = false, inhabitants, misplaced }: Props) => {
  const { footprintColumns, footprintRows } = houseObjectAt(object);
  const tint = misplaced ? NOT_HERE : undefined;
  const players = inhabitants ?? dataStore.playerIdsOfSlots();
  return (
    <span
      className={styles.object}
      style={{ width: `calc(${footprintColumns} * ${cell})`, height: `calc(${footprintRows} * ${cell})` }}
    >
      {isStatue(object) ? (
        <Statue player={players[slotOfStatue(object)] ?? 0} flipped={flipped} tint={tint} />
      ) : (
        <GameIcon
          source={`buildings/house/objects/${object}.png`}
          width="100%"
          height="100%"
          mirrored={flipped}
          tint={tint}
          tintMode="cover"
        />
      )}
    </span>
  );
});

/** The same, as large as a box allows. */
export const FittedHouseObject = ({ object, width, height }: { object: number; width: string; height: string }) => {
  const { footprintColumns, footprintRows } = houseObjectAt(object);
  return (
    <HouseObjectImage object={object} cell={`min(${width} / ${footprintColumns}, ${height} / ${footprintRows})`} />
  );
};
