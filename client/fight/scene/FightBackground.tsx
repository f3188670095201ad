import { observer } from 'mobx-react-lite';
import { FightMode } from '../../../rules/enumerations.ts';
import type { FloorIndex } from '../../../rules/numbers.ts';
import { hasPicture } from '../../pictures/pictures.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import { backgroundKey } from '../backgrounds.ts';
import styles from './FightBackground.module.css';

interface Props {
  mode: FightMode;
  dungeon?: number;
  floor?: FloorIndex;
}

const pictureOf = ({ mode, dungeon = 1, floor = 0 }: Props): string =>
  ({ [FightMode.dungeon]: `D${dungeon}F${floor + 1}`, [FightMode.arena]: 'arena', [FightMode.grandDungeon]: 'gd' })[
    mode
  ];

/** The ground under the fighters' feet. Its grass, water or embers stir now and then. */
const FightGround = observer(({ name }: { name: string }) => {
  const frames = [1, 2, 3].map((frame) => `background/fight/${name}-${frame}.png`);
  return (
    <div className={styles.ground} data-stirring={frames.every(hasPicture)}>
      {frames.map((frame) => (
        <GameIcon key={frame} source={frame} width="100%" height="100%" />
      ))}
    </div>
  );
});

/** Where a fight happens. Fills the screen; the fighters stand at half its height. */
export const FightBackground = (place: Props) => (
  <div className={styles.background}>
    <div className={styles.picture}>
      <GameIcon source={`background/fight/${pictureOf(place)}.png`} width="100%" height="100%" />
    </div>
    <FightGround name={backgroundKey(place.mode, place.dungeon, place.floor)} />
  </div>
);
