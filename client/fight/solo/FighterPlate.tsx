/*
 * Draws the button with the name and HP bar of one fighter, as the playback shows that fighter at
 * the moment. One component serves both sides: the `hero` flag picks the fighter, the style, the
 * direction of the bar and whether a sign may stand before the name.
 */
import { observer } from 'mobx-react-lite';
import { FighterKind } from '../../../rules/enumerations.ts';
import { monsterAt } from '../../catalogue/tables.ts';
import { FittingLine } from '../../views/FittingLine.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { showFighterInfo } from '../fighterInfo.tsx';
import { isKeeper } from '../monsterFighter.ts';
import { fightPlayback } from '../playback/fightPlayback.ts';
import { FighterHpBar } from '../scene/FighterHpBar.tsx';
import styles from './FighterPlate.module.css';

/** Bosses wear a sign before their name. */
const signOf = (monster: number): string | undefined => {
  // An ordinary monster gets undefined, for which Name draws no icon. A Keeper must be marked as a
  // boss in the catalogue too, or it ends here without its sign.
  if (!monsterAt(monster).boss) return undefined;
  return isKeeper(monster) ? 'icons/109.png' : 'icons/73.png';
};

const Name = observer(({ hero }: { hero: boolean }) => {
  const { id, looks } = fightPlayback.fighters[hero ? 0 : 1]!.fighter;
  // The hero's id is no monster number: beginRun gives it 1. Looked up here, it would bring the
  // sign of monster 1 if that one is a boss.
  const sign = hero ? undefined : signOf(id);
  return (
    <div className={styles.name}>
      <FittingLine>
        {sign && <GameIcon source={sign} width="1em" height="1em" />}
        {looks.name}
      </FittingLine>
    </div>
  );
});

/** Name and HP of a fighter. A tap tells more. */
export const FighterPlate = observer(({ hero = false }: { hero?: boolean }) => {
  const shown = fightPlayback.fighters[hero ? 0 : 1]!;
  const { kind, looks } = shown.fighter;
  if (kind === FighterKind.empty) return null;
  return (
    <button
      type="button"
      className={hero ? styles.hero : styles.monster}
      aria-label={`${looks.name}: ${shown.currentHp} HP`}
      onClick={() => showFighterInfo(shown, hero)}
    >
      <Name hero={hero} />
      <FighterHpBar shown={shown} width="var(--plate)" mirrored={!hero} frenzy={fightPlayback.fightEnded} />
    </button>
  );
});
