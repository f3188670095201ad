/*
 * Draws a fight of one against one from the shared fightPlayback: two sprites, the log, HP bars
 * and a lower panel with blights and statuses. Slot 0 is on the left in every part and slot 1 on
 * the right, where its bar is mirrored. Fighters are read while rendering inside an observer, so a
 * replay that changes the playback redraws the stage without props.
 */
import { observer } from 'mobx-react-lite';
import { FightMode } from '../../../rules/enumerations.ts';
import { fightPlayback } from '../../fight/playback/fightPlayback.ts';
import { BlightBadge } from '../../fight/scene/BlightBadge.tsx';
import { BlightGlow } from '../../fight/scene/BlightGlow.tsx';
import { FightBackground } from '../../fight/scene/FightBackground.tsx';
import { FighterHpBar } from '../../fight/scene/FighterHpBar.tsx';
import { FighterStatusRow } from '../../fight/scene/FighterStatuses.tsx';
import { FightLogPanel } from '../../fight/scene/FightLogPanel.tsx';
import { SceneFighter } from '../../fight/scene/SceneFighter.tsx';
import styles from './stage.module.css';

/** A hero against a monster, with their status effects below. */
export const SoloStage = observer(() => {
  // The assertions check nothing at run time: with fewer than two fighters in the playback,
  // reading blight below would throw. The const assertion makes this a pair, so that fighters[0]
  // and fighters[1] need no further checks, while map still works on it. Any fighters beyond the
  // second are ignored here.
  const fighters = [fightPlayback.fighters[0]!, fightPlayback.fighters[1]!] as const;
  return (
    <>
      <FightBackground mode={FightMode.dungeon} floor={0} />
      {fighters.map((shown, slot) => (
        <div key={slot === 0 ? 'hero' : 'monster'} className={slot === 0 ? styles.hero : styles.monster}>
          <SceneFighter shown={shown} size="10cqh" onLeft={slot === 0} />
        </div>
      ))}
      <div className={styles.log}>
        <FightLogPanel playback={fightPlayback} />
      </div>
      <div className={styles.bars}>
        <FighterHpBar shown={fighters[0]} width="min(45cqw, 20cqh)" frenzy={fightPlayback.fightEnded} />
        <FighterHpBar shown={fighters[1]} width="min(45cqw, 20cqh)" mirrored frenzy={fightPlayback.fightEnded} />
      </div>
      <div className={styles.panel}>
        <BlightGlow blights={[fighters[0].blight, fighters[1].blight]} />
        <div className={styles.badges}>
          {fighters.map(({ blight }, slot) => (
            <BlightBadge key={slot === 0 ? 'hero' : 'monster'} blight={blight} />
          ))}
        </div>
        <div className={styles.statuses}>
          <FighterStatusRow statuses={fighters[0].statuses} />
          <FighterStatusRow statuses={fighters[1].statuses} onRight />
        </div>
      </div>
    </>
  );
});
