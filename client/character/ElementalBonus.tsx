import { observer } from 'mobx-react-lite';
import { MATCHING_PIECE, matchingPieces } from '../../rules/stats/statTotals.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { elder } from '../app/speakers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { characterMenuState } from './characterMenu.ts';
import styles from './ElementalBonus.module.css';

const explain = () =>
  showNpcMessage(
    elder(
      "Wearing multiple equipment pieces of the same element as your weapon's grants you an elemental power bonus.",
    ),
  );

/** What the pieces bring that share the weapon's element. */
export const ElementalBonus = observer(() => {
  const set = dataStore.read('dungEquipSet')[characterMenuState.set]!;
  const matching = matchingPieces(set, catalogues.equipment);
  return (
    <div className={styles.box}>
      {matching && (
        <button type="button" onClick={explain}>
          Elemental bonus:
          <span className={styles.bonus}>
            <GameIcon source={`icons/14.${matching.element}.png`} width="3cqh" height="3cqh" />+
            {MATCHING_PIECE * matching.count}%
          </span>
        </button>
      )}
    </div>
  );
});
