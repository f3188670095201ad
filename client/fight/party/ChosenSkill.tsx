import { observer } from 'mobx-react-lite';
import { type OwnFirstSlot, SKIPPED_TURN } from '../../../rules/numbers.ts';
import type { Fighter } from '../../store/fightValues.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import { CheckGlyph, CounterGlyph } from '../../views/glyphs.ts';
import { FighterIcon } from '../scene/FighterIcon.tsx';
import { skillPicture } from '../scene/skillUser.ts';
import { showSkillInfo } from '../skillInfo.tsx';
import styles from './ChosenSkill.module.css';
import { partyFight } from './partyFight.ts';

interface Props {
  skill: number;
  target: OwnFirstSlot;
  counter?: boolean;
  confirmed?: boolean;
  element: Fighter['vitals']['element'];
  /** A CSS length. */
  size: string;
}

/** What a fighter is going to do: the skill, its target, and whether that is settled. */
export const ChosenSkill = observer(({ skill, target, counter, confirmed, element, size }: Props) => {
  if (skill === 0) return null;
  const skips = skill === SKIPPED_TURN;
  return (
    <span className={styles.chosen} style={{ '--size': size }}>
      <GameIcon source={skips ? 'icons/75.png' : skillPicture(skill, { element })} width="100%" height="100%" />
      {!skips && (
        <span className={styles.target}>
          <FighterIcon slot={target} size="calc(0.5 * var(--size))" />
        </span>
      )}
      {counter && !skips && (
        <span className={styles.counter}>
          <CounterGlyph />
        </span>
      )}
      {confirmed && (
        <span className={styles.confirmed}>
          <CheckGlyph />
        </span>
      )}
    </span>
  );
});

interface PlanProps {
  /** Of the own team. */
  slot: number;
  size: string;
  className?: string;
  /** Taps go through it. */
  inert?: boolean;
  shown?: boolean;
}

/** What a member of the own team is going to do. Taps tell more about the skill. */
export const TeamPlan = observer(({ slot, size, className, inert, shown = !inert }: PlanProps) => {
  const { choice, vitals } = partyFight.ownTeam[slot]!;
  if (choice.skill === 0) return null;
  return (
    <button
      type="button"
      className={className}
      aria-label="Chosen skill"
      data-shown={shown}
      inert={inert}
      onClick={() => showSkillInfo(choice.skill, vitals.element)}
    >
      <ChosenSkill {...choice} element={vitals.element} size={size} />
    </button>
  );
});
