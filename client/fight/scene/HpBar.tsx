import { observer } from 'mobx-react-lite';
import { catalogues } from '../../catalogue/tables.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import styles from './HpBar.module.css';
import { HpBarBody } from './HpBarBody.tsx';

const full = { width: '100%', height: '100%' };

interface HpBarValues {
  currentHp: number;
  maxHp: number;
  shield: number;
  /** What erosion leaves of `maxHp`. */
  hpCap: number;
  /** In percent. */
  erosion: number;
  /** Changes when another fighter takes the place: its bar starts without a past. */
  arrivals?: number;
}

interface Props {
  values: HpBarValues;
  /** A CSS length. */
  width: string;
  /** Number of the HP flare that frames it, -1 for none. */
  flare: number;
  /** A bar on the right side of the scene fills from the right. */
  mirrored?: boolean;
  /** Frenzy is in force: what is eroded glows. */
  frenzy?: boolean;
  /** Of a Dungeon Keeper. */
  keeper?: boolean;
  textHidden?: boolean;
}

/** HP, shield and erosion of a fighter, in the frame that it wears. */
export const HpBar = observer(
  ({ values, width, flare, mirrored = false, frenzy = false, keeper = false, textHidden }: Props) => {
    const { currentHp, maxHp, shield, hpCap, erosion, arrivals = 0 } = values;
    const frame = flare < catalogues.hpFlares.length ? flare : 0;
    return (
      <div className={styles.bar} data-mirrored={mirrored} style={{ '--width': width }}>
        <div className={styles.body}>
          <HpBarBody
            key={`${arrivals} ${maxHp}`}
            hp={maxHp && currentHp / maxHp}
            shield={maxHp && shield / maxHp}
            erosion={erosion}
            frenzy={frenzy}
            keeper={keeper}
          />
        </div>
        {!textHidden && (
          <OutlinedText className={styles.text}>
            {currentHp}/{hpCap}
          </OutlinedText>
        )}
        {flare >= 0 && (
          <div className={styles.frame}>
            <GameIcon {...full} source={`flaresHP/${frame}.png`} />
          </div>
        )}
      </div>
    );
  },
);
