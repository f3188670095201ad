/*
 * Hands the own fighter's skills and state to the skill panel, and its taps on to the functions
 * that change the choice. The panel is visible only while the player may choose and no playback
 * has started.
 */
import { observer } from 'mobx-react-lite';
import { Blight } from '../../../rules/enumerations.ts';
import { dataStore } from '../../store/dataStore.ts';
import { SkillPanel } from '../scene/SkillPanel.tsx';
import { selectSkill, skipTurn, useSkill } from './choices.ts';
import { partyFight, partyPlayback, sizeOf } from './partyFight.ts';

/** The skills of the own fighter. What could be burst shows only one against one. */
export const PartySkills = observer(() => {
  const { skills, own, selectedSkill, counterMode, mayChoose, isDuel, inArena, otherTeam, chosenAt } = partyFight;
  // A fallen fighter has nothing to choose, so the panel goes away altogether.
  if (skills.length === 0 || own.vitals.hp === 0) return null;
  const { element, damageKind, blight } = own.vitals;
  // Skips places that sizeOf doesn't count, so a lone opponent is found in any slot.
  const opponent = otherTeam.find((fighter) => sizeOf([fighter]) > 0);
  return (
    <SkillPanel
      skills={skills}
      user={{
        element,
        damageKind,
        blight: isDuel ? blight : Blight.none,
        opponentBlight: (isDuel && opponent?.vitals.blight) || Blight.none,
      }}
      selected={selectedSkill}
      onSelect={selectSkill}
      onUse={useSkill}
      counterMode={counterMode}
      chosenAt={chosenAt}
      visible={mayChoose && !partyPlayback.playbackStartedAt}
      skip={inArena ? undefined : { enabled: !dataStore.read('multiFightData').room.skipUsed, onSkip: skipTurn }}
    />
  );
});
