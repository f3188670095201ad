import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import type { Milliseconds } from '../../../rules/numbers.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { skillAt } from '../../catalogue/tables.ts';
import { elementGradients } from '../../views/colours.ts';
import { FadingLayer } from '../../views/FadingLayer.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import type { UsableSkill } from '../usableSkills.ts';
import styles from './SkillPanel.module.css';
import { SkillSheet } from './SkillSheet.tsx';
import { burstOf, type SkillUser, skillPicture } from './skillUser.ts';

interface TileProps {
  entry: UsableSkill;
  user: SkillUser;
  onClick: () => void;
}

const SkillTile = observer(({ entry: { skill, limit, left }, user, onClick }: TileProps) => {
  const burst = burstOf(skill, user);
  const [dark, plain, light] = elementGradients[burst ?? 0]!;
  return (
    <button
      type="button"
      className={styles.tile}
      aria-label={skillAt(skill).name}
      data-spent={limit > 0 && left === 0}
      onClick={onClick}
    >
      {burst !== undefined && (
        <span className={styles.glow} style={{ '--dark': dark, '--plain': plain, '--light': light }} />
      )}
      <GameIcon source={skillPicture(skill, user)} width="100%" height="100%" />
      {limit > 0 && (
        <OutlinedText className={styles.uses}>
          {left}/{limit}
        </OutlinedText>
      )}
    </button>
  );
});

interface Props {
  skills: readonly UsableSkill[];
  user: SkillUser;
  /** Place in `skills` of the one whose sheet is open, -1 for none. */
  selected: number;
  /** Gets -1 when the sheet is closed. */
  onSelect: (place: number) => void;
  onUse: (counter: boolean) => void;
  /** Where the player first chooses how and then confirms: the present choice. */
  counterMode?: boolean;
  /** Each time this changes, the skills are shown from the first one on. */
  chosenAt?: Milliseconds;
  /** While the player can't choose, nothing shows. */
  visible?: boolean;
  /** Where turns can be skipped. */
  skip?: { enabled: boolean; onSkip: () => void };
}

const MANY = 10;

/** The skills of the own fighter. A tap on one opens its sheet, from which it is used. */
export const SkillPanel = ({
  skills,
  user,
  selected,
  onSelect,
  onUse,
  counterMode,
  chosenAt,
  visible = true,
  skip,
}: Props) => {
  const list = useRef<HTMLDivElement>(null);
  const scrolledAt = useRef(chosenAt);
  useEffect(() => {
    // A new list is at its top, and to scroll it would only make the browser measure the page.
    if (scrolledAt.current !== chosenAt) list.current?.scrollTo({ top: 0 });
    scrolledAt.current = chosenAt;
  }, [chosenAt]);
  const select = (place: number) => {
    onSelect(place);
    playSoundEffect(MenuSound.tap);
  };
  const entry = skills[selected];
  const isConfirmed = counterMode !== undefined;
  return (
    <div className={styles.panel}>
      <div
        ref={list}
        className={styles.skills}
        data-columns={skills.length === 1 ? 1 : skills.length < MANY ? 3 : 4}
        data-confirmed={isConfirmed}
        inert={!visible}
      >
        {skills.map((entry, place) => (
          <SkillTile key={entry.skill} entry={entry} user={user} onClick={() => select(place)} />
        ))}
        {skip && (
          <button
            type="button"
            className={styles.tile}
            aria-label="Skip turn"
            data-spent={!skip.enabled}
            onClick={skip.onSkip}
          >
            <GameIcon source="icons/75.png" width="100%" height="100%" />
          </button>
        )}
      </div>
      <FadingLayer value={entry}>
        {(entry) => (
          <div className={styles.sheet} data-open={visible} data-confirmed={isConfirmed}>
            {visible && (
              <SkillSheet
                entry={entry}
                user={user}
                counterMode={counterMode}
                onUse={onUse}
                onClose={() => onSelect(-1)}
              />
            )}
          </div>
        )}
      </FadingLayer>
    </div>
  );
};
