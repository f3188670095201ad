/*
 * Shows the skill panel twice with sample skills, once in its plain form and once with counter
 * mode and a skip button. Each panel has its own selection, kept here and passed back in, so
 * choosing in one leaves the other alone.
 */
import { useState } from 'react';
import { Blight } from '../../../rules/enumerations.ts';
import { SkillPanel } from '../../fight/scene/SkillPanel.tsx';
import type { UsableSkill } from '../../fight/usableSkills.ts';

/**
 * By skill number: skill 6 has 6 of 8 uses left, 17 is unused, and 28 has used up all 3.
 */
const limited: Record<number, [limit: number, left: number]> = { 6: [8, 6], 17: [8, 8], 28: [3, 0], 36: [1, 1] };
/**
 * A skill missing from the table gets 0 for both values, so skill 1 differs from the exhausted
 * skill 28 only by its limit.
 */
const entries = (...skills: number[]): UsableSkill[] =>
  skills.map((skill) => ({ skill, limit: limited[skill]?.[0] ?? 0, left: limited[skill]?.[1] ?? 0 }));

const many = entries(1, 2, 3, 4, 5, 6, 17, 19, 28, 30, 36, 18);
const user = { element: 1, damageKind: 1, blight: Blight.water, opponentBlight: Blight.water } as const;

/** The skills of a fighter in a solo fight, and in a party fight, where a choice is confirmed. */
export const SkillsPage = () => {
  // -1 matches no skill. Using a skill returns to it, which clears the selection.
  const [solo, setSolo] = useState(-1);
  const [party, setParty] = useState(6);
  // The panel's onUse passes its argument directly to this setter, so the panel itself decides
  // when counter mode goes on or off.
  const [counter, setCounter] = useState(false);
  return (
    <>
      <div style={{ height: '40cqh' }}>
        <SkillPanel
          skills={many.slice(0, 6)}
          user={user}
          selected={solo}
          onSelect={setSolo}
          onUse={() => setSolo(-1)}
        />
      </div>
      <div style={{ height: '40cqh', marginTop: '5cqh' }}>
        <SkillPanel
          skills={many}
          user={user}
          selected={party}
          onSelect={setParty}
          onUse={setCounter}
          counterMode={counter}
          skip={{ enabled: true, onSkip: () => {} }}
        />
      </div>
    </>
  );
};
