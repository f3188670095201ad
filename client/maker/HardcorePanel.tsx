/*
 * Shows a layer over the floor menu in which the player picks skills for the current floor.
 * `floorMenuState.hardcoreOpen` decides whether it is there; false is turned into undefined, the
 * value that `FadingLayer` gets when there is nothing to show. A tap on a skill goes to
 * `toggleHardcoreSkill`, and the observers draw the new choice from the shared state. Nothing is
 * kept in the components, so closing needs no saving step here.
 */
import { observer } from 'mobx-react-lite';
import { PresetMode } from '../../protocol/messages/armory.ts';
import { skillAt } from '../catalogue/tables.ts';
import { skillPicture } from '../fight/scene/skillUser.ts';
import { equipmentPreset, summarizeEquipmentSets } from '../player/equipmentSets.ts';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { PanelCloseButton } from '../views/PanelCloseButton.tsx';
import { closeHardcorePanel, currentChoice, floorMenuState, toggleHardcoreSkill } from './floorMenu.ts';
import styles from './HardcorePanel.module.css';

/**
 * One button for each usable skill. Picked ones are marked as pressed; those not allowed beside
 * the present choice are only marked by `data-allowed` and can still be tapped, so it is up to
 * `toggleHardcoreSkill` what becomes of such a tap.
 */
const Skills = observer(() => {
  const { picks, allowed, usable } = currentChoice();
  // The panel can be open with no dungeon chosen. A negative floor then becomes 0, so the first
  // floor's solo equipment is used.
  const set = equipmentPreset(Math.max(0, floorMenuState.challengeFloor), PresetMode.solo);
  // The set is needed only for its element, which goes into the choice of each skill's picture.
  const { element } = summarizeEquipmentSets()[set]!;
  return (
    <div className={styles.skills}>
      {usable.map((skill) => (
        <button
          key={skill}
          type="button"
          aria-label={skillAt(skill).name}
          aria-pressed={picks.includes(skill)}
          data-allowed={allowed.includes(skill)}
          onClick={() => toggleHardcoreSkill(skill)}
        >
          <GameIcon source={skillPicture(skill, { element })} width="20cqw" height="20cqw" />
        </button>
      ))}
    </div>
  );
});

/** Where players pick the skills for the dungeons of others. */
export const HardcorePanel = observer(() => (
  <FadingLayer value={floorMenuState.hardcoreOpen || undefined}>
    {() => (
      <div className={styles.layer}>
        <button type="button" aria-label="Done" className={styles.backdrop} onClick={closeHardcorePanel} />
        <section className={styles.panel} aria-label="Hardcore Mode">
          <span className={styles.sign}>
            <GameIcon source="icons/54.png" width="15cqh" height="15cqh" />
          </span>
          <h2>Hardcore Mode</h2>
          <p>
            Pick the skills you want to use in this Floor's dungeon by tapping on them.
            <br />
            Just like the normal modes, some skills may not be available based on your choice.
          </p>
          <Skills />
        </section>
        <div className={styles.close}>
          <PanelCloseButton onClick={closeHardcorePanel} />
        </div>
      </div>
    )}
  </FadingLayer>
));
