/*
 * Draws a fight between two teams from the shared fightPlayback: background, sprites, HP cards,
 * caption and log. The own team is moved to the left whichever half of the fighters it fills, and
 * from then on side 0 means left. Keys and action slots still go by the index in the full list, so
 * sprites are looked up there and not by their place in the row.
 */
import { observer } from 'mobx-react-lite';
import { FighterKind, FightMode } from '../../../rules/enumerations.ts';
import { fightPlayback } from '../../fight/playback/fightPlayback.ts';
import { BlightGlow } from '../../fight/scene/BlightGlow.tsx';
import { FightBackground } from '../../fight/scene/FightBackground.tsx';
import { FighterHpBar } from '../../fight/scene/FighterHpBar.tsx';
import { ActionCaption, FightLogPanel } from '../../fight/scene/FightLogPanel.tsx';
import { SceneFighter } from '../../fight/scene/SceneFighter.tsx';
import styles from './stage.module.css';

/** From the middle of the scene to its edges, in percent of the screen's height. */
const distances = [7, 12, 17.5];
/**
 * Tops of the sprites in percent of the screen's height, read with the same place as distances.
 * Place 0 is nearest the middle and highest, place 2 outermost and lowest. Both lists have three
 * entries because a team has three slots.
 */
const lifts = [41, 42.5, 45];

/** Two teams, each in a row that comes nearer towards the edge. `ownSide` is 1 when the own team is the second. */
export const PartyStage = observer(({ ownSide }: { ownSide: 0 | 1 }) => {
  // Slots 0 to 2 are the first team and the rest the second, so unused slots must stay in the list
  // as empty fighters. The cards go through each team backwards, with margins of 10, 5 and 0cqw,
  // and merely hide empty slots so that the other cards keep their places.
  const teams = [fightPlayback.fighters.slice(0, 3), fightPlayback.fighters.slice(3)];
  // toReversed returns a copy, so swapping the sides leaves the order of teams itself alone.
  const [left, right] = ownSide === 0 ? teams : teams.toReversed();
  const { fighters, actionSlots } = fightPlayback;
  // A fighter without HP counts as having no blight. The list is indexed by slot in the full list,
  // not by side.
  const blights = fighters.map(({ blight, currentHp }) => (currentHp > 0 ? blight : 0));
  return (
    <>
      <FightBackground mode={ownSide === 1 ? FightMode.arena : FightMode.dungeon} dungeon={2} floor={4} />
      {[left!, right!].flatMap((team, side) => {
        // Leaves out empty slots only; fighters with no HP left stay. The rest close up, so place
        // counts those shown: with slot 0 empty, slot 1 takes place 0.
        const standing = team.filter(({ fighter }) => fighter.kind !== FighterKind.empty);
        // In a row, half the sprite size of 8.5cqh is taken off the distance, so that it measures
        // to the sprite's centre: place 0 begins 7 - 4.25 = 2.75cqh from the middle. A lone
        // fighter is larger and begins at 5cqh. While action slots are set, fighters outside them
        // fade to 0.3.
        return standing.map((shown, place) => (
          <div
            key={fighters.indexOf(shown)}
            className={styles.member}
            style={{
              [side === 0 ? 'right' : 'left']:
                `calc(50cqw + ${standing.length === 1 ? 5 : distances[place]! - 4.25}cqh)`,
              top: `${lifts[place]}cqh`,
              opacity: actionSlots.length === 0 || actionSlots.includes(fighters.indexOf(shown)) ? 1 : 0.3,
            }}
          >
            <SceneFighter
              shown={shown}
              size={standing.length === 1 ? '10cqh' : '8.5cqh'}
              onLeft={side === 0}
              crowded={standing.length > 1}
            />
          </div>
        ));
      })}
      <div className={styles.cards}>
        {[left!, right!].map((team, side) => (
          <div key={side === 0 ? 'own' : 'others'}>
            {team.toReversed().map((shown, row) => (
              <div
                key={fighters.indexOf(shown)}
                style={{
                  [side === 0 ? 'marginLeft' : 'marginRight']: `${5 * (2 - row)}cqw`,
                  visibility: shown.fighter.kind === FighterKind.empty ? 'hidden' : undefined,
                  opacity: shown.currentHp > 0 ? 1 : 0.4,
                }}
              >
                <FighterHpBar
                  shown={shown}
                  width="min(40cqw, 20cqh)"
                  mirrored={side === 1}
                  frenzy={fightPlayback.fightEnded}
                />
              </div>
            ))}
          </div>
        ))}
      </div>
      <div className={styles.caption}>
        <ActionCaption playback={fightPlayback} />
      </div>
      <div className={styles.panel}>
        <BlightGlow blights={[blights[2]!, blights[1]!, blights[0]!, blights[5]!, blights[4]!, blights[3]!]} />
        <FightLogPanel playback={fightPlayback} />
      </div>
    </>
  );
});
