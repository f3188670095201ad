/*
 * Shows the elemental bonus of the equipment set that the character menu is on, as a button with
 * an icon and a percentage, or an empty box when `matchingPieces` finds nothing. A tap has the
 * elder explain the bonus. As an observer it renders again when the stored sets or the menu's
 * choice change.
 */
import { observer } from 'mobx-react-lite';
import { Element } from '../../protocol/catalogues/enumerations.ts';
import { MATCHING_PIECE, matchingPieces } from '../../rules/stats/statTotals.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { elder } from '../app/speakers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { elementIcon } from '../views/ElementBadge.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { characterMenuState } from './characterMenu.ts';
import styles from './ElementalBonus.module.css';

const explain = () =>
  showNpcMessage(
    elder(
      "Wearing multiple equipment pieces of the same element as your weapon's grants you an elemental power bonus.",
    ),
  );

/** Neutral power has no picture of its own. */
const powerIcon = (element: Element): string =>
  element === Element.neutral ? elementIcon(element) : `icons/14.${element}.png`;

/** What the pieces bring that share the weapon's element. */
export const ElementalBonus = observer(() => {
  // The sets are indexed from 0, like the menu's choice. Counting is left to `matchingPieces`; the
  // percentage is that count times `MATCHING_PIECE`.
  const set = dataStore.read('dungEquipSet')[characterMenuState.set]!;
  const matching = matchingPieces(set, catalogues.equipment);
  return (
    <div className={styles.box}>
      {matching && (
        <button type="button" onClick={explain}>
          Elemental bonus:
          <span className={styles.bonus}>
            <GameIcon source={powerIcon(matching.element)} width="3cqh" height="3cqh" />+
            {MATCHING_PIECE * matching.count}%
          </span>
        </button>
      )}
    </div>
  );
});
