/*
 * Draws the status panel of a party fight: three rows for the own side, three for the other, and a
 * glow while the panel is open. Health, blight and effects come from `placeAt`, so they follow
 * what the playback shows, while presence and position are read from `partyFight.ownTeam`. The
 * rows are there whether the panel is open or not; `open` only decides about the glow.
 */
import { observer } from 'mobx-react-lite';
import { Blight, FighterKind } from '../../../rules/enumerations.ts';
import type { OwnFirstSlot } from '../../../rules/numbers.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import { showBlightInfo } from '../fighterInfo.tsx';
import { BlightBadge } from '../scene/BlightBadge.tsx';
import { BlightGlow } from '../scene/BlightGlow.tsx';
import { FighterIcon } from '../scene/FighterIcon.tsx';
import { StatusEffectList } from '../scene/FighterStatuses.tsx';
import { PlaceLabel } from '../scene/PlaceLabel.tsx';
import { StatusTitle } from '../scene/StatusTitle.tsx';
import { TeamPlan } from './ChosenSkill.tsx';
import { placeAt, showPartyFighterInfo } from './fighterPlaces.ts';
import { partyFight, sizeOf } from './partyFight.ts';
import styles from './TeamStatuses.module.css';

const Row = observer(({ slot }: { slot: OwnFirstSlot }) => {
  const { shown, name, isOwn, crowded } = placeAt(slot);
  const { fighter, currentHp, blight, statuses } = shown;
  // An empty place still gives a div, so each team keeps its three children.
  if (fighter.kind === FighterKind.empty) return <div />;
  const alive = currentHp > 0;
  // Own slots come first, so they index the own team directly. For the other side this is
  // undefined, which also leaves out the position label.
  const member = isOwn ? partyFight.ownTeam[slot] : undefined;
  // Only an explicit false counts as away. Enemies, and monsters on the own side, are never
  // marked.
  const isAway = fighter.kind === FighterKind.player && member?.choice.present === false;
  return (
    <div className={styles.row} data-own={isOwn}>
      <div className={styles.card}>
        <button
          type="button"
          className={styles.portrait}
          data-away={isAway}
          aria-label={`About ${name}`}
          onClick={() => showPartyFighterInfo(slot)}
        >
          <GameIcon
            source={fighter.looks.picture}
            width="8cqh"
            height="8cqh"
            recolour={fighter.kind === FighterKind.monster ? undefined : fighter.looks.colour}
            greyscale={!alive}
            mirrored={isOwn}
          />
        </button>
        {alive && blight > 0 && (
          <button type="button" className={styles.blight} onClick={() => showBlightInfo(blight)}>
            <BlightBadge blight={blight} />
          </button>
        )}
        {isOwn && alive && <TeamPlan slot={slot} size="4cqh" className={styles.plan} inert={partyFight.turnPlays} />}
        {crowded && (
          <span className={styles.badge}>
            <FighterIcon slot={slot} size="2.25cqh" />
          </span>
        )}
        {member && (
          <span className={styles.place}>
            <PlaceLabel place={member.looks.position} of={sizeOf(partyFight.ownTeam)} size="2.5cqh" />
          </span>
        )}
      </div>
      <StatusEffectList statuses={statuses} width="calc(50cqw - 10cqh)" height="9cqh" onRight={isOwn} />
    </div>
  );
});

/** Everybody's blight, status effects and, on the own side, what they are going to do. */
export const TeamStatuses = observer(({ open }: { open: boolean }) => {
  const blightAt = (slot: OwnFirstSlot) => {
    // `standing` counts the fallen too. With one fighter on a side, all three of its slots give
    // that fighter's blight; with two, each slot gives its own.
    const { shown, standing } = placeAt(slot);
    // Whoever is alone lights the whole side.
    const { blight, currentHp } = standing.length === 1 ? standing[0]! : shown;
    // The fallen give no light, even if a blight is still recorded for them.
    return currentHp > 0 ? blight : Blight.none;
  };
  // Both sides must have exactly two fighters; two against one gets no title.
  const isPairs = sizeOf(partyFight.ownTeam) === 2 && sizeOf(partyFight.otherTeam) === 2;
  return (
    <section className={styles.panel} aria-label="Status" data-titled={isPairs}>
      {open && <BlightGlow blights={[blightAt(2), blightAt(1), blightAt(0), blightAt(5), blightAt(4), blightAt(3)]} />}
      {isPairs && <StatusTitle own={Blight.none} enemy={Blight.none} />}
      {[
        [0, 1, 2],
        [3, 4, 5],
      ].map((slots) => (
        <div key={slots[0]} className={styles.team}>
          {slots.map((slot) => (
            <Row key={slot} slot={slot} />
          ))}
        </div>
      ))}
    </section>
  );
});
