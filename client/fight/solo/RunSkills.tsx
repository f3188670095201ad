import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { burstableBlight } from '../../../rules/fight/bursts.ts';
import { dataStore } from '../../store/dataStore.ts';
import { SkillPanel } from '../scene/SkillPanel.tsx';
import { useSkill } from './playTurn.ts';
import { selectSkill, soloFight } from './soloFight.ts';

/** So long the status effects take to cover the skills. */
const COVERING = 200;

/** The hero's skills in this run. */
export const RunSkills = observer(() => {
  const { skills, selectedSkill, statusesOpen, busy } = soloFight;
  const { hero, monster } = dataStore.read('dungFightData');
  const [ownStatuses, monsterStatuses] = dataStore.read('dungFightStatus');
  const { element, damageKind } = hero.vitals;
  const blight = burstableBlight({ ...hero.vitals, statuses: ownStatuses! });
  const opponentBlight = burstableBlight({ ...monster.vitals, statuses: monsterStatuses! });

  // The used skill's sheet closes unseen, or it would flash up when the status effects give way again.
  const turnPlays = statusesOpen && busy;
  const [sheetClosed, setSheetClosed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setSheetClosed, turnPlays ? COVERING : 0, turnPlays);
    return () => clearTimeout(timer);
  }, [turnPlays]);

  return (
    <SkillPanel
      skills={skills}
      user={{ element, damageKind, blight, opponentBlight }}
      selected={sheetClosed ? -1 : selectedSkill}
      onSelect={selectSkill}
      onUse={useSkill}
    />
  );
});
