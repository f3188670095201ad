import { observer } from 'mobx-react-lite';
import { dataStore } from '../../store/dataStore.ts';
import { SkillPanel } from '../scene/SkillPanel.tsx';
import { soloFightController } from './soloFightController.ts';

/** The hero's skills in this run. */
export const RunSkills = observer(() => {
  const { skills, selectedSkill, selectSkill, useSkill } = soloFightController;
  const { hero, monster } = dataStore.read('dungFightData');
  const { element, damageKind, blight } = hero.vitals;
  return (
    <SkillPanel
      skills={skills}
      user={{ element, damageKind, blight, opponentBlight: monster.vitals.blight }}
      selected={selectedSkill}
      onSelect={selectSkill}
      onUse={useSkill}
    />
  );
});
