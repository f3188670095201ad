/*
 * Builds the dialogs that open for a fighter or its blight and hands them to `showConfirmDialog`.
 * For a fighter, the picture and its look are settled at the moment of the call, while the text
 * below is a component that observes the fighter. The blight dialog is plain text, put together
 * from the element names and the table of bursts.
 */
import { observer } from 'mobx-react-lite';
import { Blight, FighterKind } from '../../rules/enumerations.ts';
import { blightBurstBy } from '../../rules/fight/bursts.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { monsterAt, titleAt } from '../catalogue/tables.ts';
import { elementNames } from '../views/ElementBadge.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './fighterInfo.module.css';
import type { ShownFighter } from './playback/shownFighter.ts';
import { StatusEffectList } from './scene/FighterStatuses.tsx';

interface FighterProps {
  shown: ShownFighter;
  /** Of the player's side, which stands on the left. */
  own: boolean;
  /** In place of the fighter's own. */
  name?: string;
}

const FighterInfo = observer(({ shown, own, name }: FighterProps) => {
  const { fighter, erosion, statuses } = shown;
  // Only a monster's id is a place in the monster table, so other kinds of fighter are not looked
  // up. A title of 0 means that there is none.
  const title = fighter.kind === FighterKind.monster ? monsterAt(fighter.id).title : 0;
  return (
    <div className={styles.fighter}>
      <OutlinedText className={own ? styles.own : styles.enemy} outline={2}>
        {name ?? fighter.looks.name}
      </OutlinedText>
      {title > 0 && <p className={styles.title}>{titleAt(title).name}</p>}
      <p>Level {fighter.level}</p>
      {erosion > 0 && <p>Erosion: {erosion}%</p>}
      {statuses.length > 0 && (
        <div className={styles.statuses}>
          <StatusEffectList statuses={statuses} width="52.5cqw" onRight={!own} />
        </div>
      )}
    </div>
  );
});

/** Tells who a fighter is and what it suffers from. */
export const showFighterInfo = (shown: ShownFighter, own: boolean, name?: string): void => {
  // These values are read once, so a fighter that falls while the dialog is open doesn't turn grey
  // in it.
  const { looks, kind } = shown.fighter;
  showConfirmDialog({
    icon: looks.picture,
    greyscale: shown.currentHp <= 0,
    colour: kind === FighterKind.monster ? undefined : looks.colour,
    mirrored: own,
    body: <FighterInfo shown={shown} own={own} name={name} />,
  });
};

/** Tells how to make use of a fighter's blight. */
export const showBlightInfo = (blight: Blight): void => {
  if (blight === Blight.none) return;
  // Blights count one above the elements: blight 1 takes the name at place 0. `Blight.none` has to
  // be sent away before this.
  const name = elementNames[blight - 1]!;
  // Searches the burst table backwards: the place in `elementNames` is the element, and the one
  // whose skills burst this blight gives its name. An element without an entry yields undefined
  // and never matches.
  const burstBy = elementNames.find((_, element) => blightBurstBy[element as keyof typeof blightBurstBy] === blight);
  showConfirmDialog({
    title: `${name} Blight`,
    message: `This fighter is affected by ${name} blight.\n\n${burstBy} skills can burst it for additional damage!`,
    icon: `icons/${43 + blight}.png`,
  });
};
