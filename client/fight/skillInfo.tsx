/*
 * Opens a dialog that explains a skill number. The skipped-turn value gets a fixed notice, a
 * number within the catalogue gets the skill's picture, name and description, and other numbers
 * open nothing. The element of the fighter goes into both the picture and the colours of the name,
 * so the same skill can look different for two fighters.
 */
import type { Element } from '../../protocol/catalogues/records.ts';
import { SKIPPED_TURN } from '../../rules/numbers.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { catalogues, skillAt } from '../catalogue/tables.ts';
import { Description } from '../views/Description.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { skillPicture } from './scene/skillUser.ts';
import { skillElementColours } from './skillElementColours.ts';
import styles from './skillInfo.module.css';

const SkillInfo = ({ skill, element }: { skill: number; element: Element }) => {
  const record = skillAt(skill);
  const colours = skillElementColours(record, element);
  return (
    <div className={styles.skill}>
      <OutlinedText className={styles.name} outline={2} gradient={`linear-gradient(to right, ${colours.join()})`}>
        {record.name}
      </OutlinedText>
      <p className={styles.description}>
        <Description text={record.description} />
      </p>
    </div>
  );
};

/** Tells what a skill does, or that a turn is skipped. `element` is that of the fighter who uses it. */
export const showSkillInfo = (skill: number, element: Element): void => {
  if (skill === SKIPPED_TURN) {
    showConfirmDialog({
      title: 'Skip Turn',
      message: 'This fighter is going to skip the next turn.',
      icon: 'icons/75.png',
    });
  } else if (skill > 0 && skill < catalogues.skills.length) {
    // Numbers from 1 to one below the catalogue's length come this far. Zero, negative numbers and
    // the length itself are left without a dialog.
    showConfirmDialog({ icon: skillPicture(skill, { element }), body: <SkillInfo skill={skill} element={element} /> });
  }
};
