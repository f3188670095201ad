import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import type { OwnFirstSlot } from '../../../rules/numbers.ts';
import { showBlightInfo } from '../fighterInfo.tsx';
import { FighterHpBar } from '../scene/FighterHpBar.tsx';
import { FighterIcon } from '../scene/FighterIcon.tsx';
import { isKeeperShown } from '../scene/keeper.ts';
import { PlaceLabel } from '../scene/PlaceLabel.tsx';
import { SceneFighter } from '../scene/SceneFighter.tsx';
import { TeamPlan } from './ChosenSkill.tsx';
import { openTargets, tapFighter } from './choices.ts';
import { type FighterPlace, placeAt, showPartyFighterInfo } from './fighterPlaces.ts';
import styles from './PartyFighters.module.css';
import { partyFight, partyPlayback } from './partyFight.ts';

const OWN_SLOTS = [0, 1, 2];
const OTHER_SLOTS = [3, 4, 5];
/** The first of a team stands in front. */
const BACK_TO_FRONT = [...OWN_SLOTS, ...OTHER_SLOTS].toReversed();

/** From the middle of the scene to each fighter, in percent of the screen's height. The first of a team stands outermost. */
const distances = {
  alone: [10, 10, 10],
  choosing: [15.5, 10.5, 5.5],
  fighting: [13.75, 11.75, 9.75],
  fightingTogether: [15.75, 11.25, 6.75],
};

/** Who takes part in an action, or may be chosen as a target, stands out from the others. */
const standsOut = ({ number, crowded }: FighterPlace): boolean => {
  if (!crowded) return true;
  const { actionSlots } = partyPlayback;
  if (partyFight.turnPlays) return actionSlots.length === 0 || actionSlots.includes(number);
  return openTargets()?.includes(number) ?? true;
};

const distanceOf = (slot: OwnFirstSlot, { side, crowded }: FighterPlace): number => {
  if (!crowded) return distances.alone[slot % TEAM_SIZE]!;
  if (!partyFight.turnPlays) return distances.choosing[slot % TEAM_SIZE]!;
  const acting = partyPlayback.actionSlots.filter((number) => side.includes(partyPlayback.fighters[number]!));
  return distances[acting.length > 1 ? 'fightingTogether' : 'fighting'][slot % TEAM_SIZE]!;
};

/** Lights up for a moment when the player has just chosen the fighter there. */
const JustChosen = observer(({ slot }: { slot: OwnFirstSlot }) => {
  const { own, chosenAt, turnPlays } = partyFight;
  if (turnPlays || own.choice.skill === 0 || own.choice.target !== slot) return null;
  return <span key={chosenAt} className={styles.chosen} />;
});

/** What a member is going to do, as long as the player can still go by it. While a target is picked, taps aim. */
const Plan = observer(({ slot }: { slot: OwnFirstSlot }) => {
  const shown = partyFight.mayChoose && !partyFight.statusesOpen;
  const inert = !shown || openTargets() !== undefined;
  return <TeamPlan slot={slot} size="3cqh" className={styles.plan} shown={shown} inert={inert} />;
});

const Marks = observer(({ slot }: { slot: OwnFirstSlot }) => {
  const { standing, shown } = placeAt(slot);
  return (
    <span
      className={styles.marks}
      data-shown={!partyFight.turnPlays && !partyFight.statusesOpen}
      data-fallen={shown.currentHp === 0}
    >
      <FighterIcon slot={slot} size="1.75cqh" />
      {slot < TEAM_SIZE && (
        <PlaceLabel place={partyFight.ownTeam[slot]!.looks.position} of={standing.length} size="2.25cqh" />
      )}
    </span>
  );
});

/** Where a fighter stands on the ground. */
const Place = observer(({ slot, children }: { slot: OwnFirstSlot; children: ReactNode }) => {
  const place = placeAt(slot);
  return (
    <div
      className={styles.place}
      data-own={place.isOwn}
      data-crowded={place.crowded}
      data-row={slot % TEAM_SIZE}
      data-dimmed={!standsOut(place)}
      style={{ '--distance': `${distanceOf(slot, place)}cqh` }}
    >
      {children}
    </div>
  );
});

const Member = observer(({ slot }: { slot: OwnFirstSlot }) => {
  const { number, shown, name, isOwn, isEmpty, crowded } = placeAt(slot);
  if (isEmpty) return null;
  return (
    <Place slot={slot}>
      <button
        type="button"
        aria-label={`${name} on the scene`}
        onClick={() => tapFighter(number, () => shown.currentHp > 0 && showBlightInfo(shown.blight))}
      >
        <SceneFighter shown={shown} size="var(--side)" onLeft={isOwn} crowded={crowded} />
        {crowded && <JustChosen slot={slot} />}
      </button>
    </Place>
  );
});

/** Who stands there and what they plan, where no other fighter hides it. */
const Signs = observer(({ slot }: { slot: OwnFirstSlot }) => {
  const { isOwn, isEmpty, crowded } = placeAt(slot);
  if (isEmpty || !crowded) return null;
  return (
    <Place slot={slot}>
      {isOwn && <Plan slot={slot} />}
      <Marks slot={slot} />
    </Place>
  );
});

/** Name and HP of a fighter. A tap aims at it, or tells more. */
const HpCard = observer(({ slot }: { slot: OwnFirstSlot }) => {
  const place = placeAt(slot);
  const { number, shown, name, isOwn, isEmpty, crowded } = place;
  if (isEmpty) return crowded ? <div className={styles.card} /> : null;
  return (
    <button
      type="button"
      className={styles.card}
      data-dimmed={!standsOut(place) || shown.currentHp === 0}
      data-keeper={isKeeperShown(shown)}
      aria-label={`${name}: ${shown.currentHp} HP`}
      onClick={() => tapFighter(number, () => showPartyFighterInfo(slot))}
      style={{ [isOwn ? 'marginLeft' : 'marginRight']: crowded ? `${5 * (slot % TEAM_SIZE)}cqw` : undefined }}
    >
      <FighterHpBar shown={shown} width="min(40cqw, 20cqh)" mirrored={!isOwn} frenzy={partyPlayback.fightEnded} />
      {crowded && <JustChosen slot={slot} />}
    </button>
  );
});

/** Both teams on the ground, the own one on the left, and their HP above. */
export const PartyFighters = () => (
  <>
    <div className={styles.cards}>
      {[OWN_SLOTS, OTHER_SLOTS].map((slots) => (
        <div key={slots[0]}>
          {slots.toReversed().map((slot) => (
            <HpCard key={slot} slot={slot} />
          ))}
        </div>
      ))}
    </div>
    {BACK_TO_FRONT.map((slot) => (
      <Member key={slot} slot={slot} />
    ))}
    {BACK_TO_FRONT.map((slot) => (
      <Signs key={slot} slot={slot} />
    ))}
  </>
);
