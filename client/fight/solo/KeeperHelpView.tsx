import { observer } from 'mobx-react-lite';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { showConfirmDialog } from '../../app/confirmDialog.ts';
import { showNpcMessage } from '../../app/npcMessages.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { lobbyGirl } from '../../app/speakers.ts';
import { dataStore } from '../../store/dataStore.ts';
import { textGradient } from '../../views/colours.ts';
import { GameButton } from '../../views/GameButton.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { WarningGlyph } from '../../views/glyphs.ts';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import styles from './KeeperHelpView.module.css';
import { SUMMONER_STONE, soloFightController } from './soloFightController.ts';

const dread = textGradient(['var(--red)', '#ba1313', '#960e0e'], [0, 0.5, 1]);

const Silhouette = observer(() => (
  <GameIcon
    source={`monsters/${dataStore.read('dungFightData').monster.id}.png`}
    width="17.5cqh"
    height="17.5cqh"
    tint="var(--night)"
  />
));

const stonesHeld = (): number => dataStore.read('resourceData')[SUMMONER_STONE]?.count ?? 0;

/** Nobody answers calls yet, so none costs a stone. */
const tellWhyNobodyComes = (): void => {
  if (stonesHeld() > 0) {
    showNpcMessage(lobbyGirl('There are no connected adventurers'));
    return;
  }
  showConfirmDialog({
    title: 'Ask For Help',
    message:
      "You don't have any Summoner Stones available.\n\nCheck the Shop later so the next time you run into a Dungeon Keeper you will have some spare Summoner Stones to use!\n\nIt will greatly improve your chances at defeating it!",
    icon: `resources/${SUMMONER_STONE}.png`,
  });
};

const HelpRequest = observer(() => {
  const stones = stonesHeld();
  return (
    <>
      <span className={styles.stones} data-enough={stones > 0}>
        <GameIcon source={`resources/${SUMMONER_STONE}.png`} width="3.25cqh" height="3.25cqh" />
        {stones}/1
      </span>
      <GameButton
        label="Ask for Help"
        enabled={false}
        onClick={tellWhyNobodyComes}
        width="50cqw"
        height="7cqh"
        fontSize="4cqh"
      />
    </>
  );
});

const goInAlone = () => {
  playSoundEffect(MenuSound.tap);
  soloFightController.toggleHelpView();
};

/** Before the last room: who waits there, and the choice to go in alone. */
export const KeeperHelpView = () => (
  <section className={styles.view} aria-label="Dungeon Keeper Approaching">
    <h2 className={styles.title}>
      <OutlinedText className={styles.keeper} outline={0} gradient={dread}>
        Dungeon Keeper
      </OutlinedText>
      <OutlinedText className={styles.approaching} outline={0} gradient={dread}>
        Approaching
      </OutlinedText>
    </h2>
    <div className={styles.flash} />
    <div className={styles.banner}>
      <div className={styles.warning}>
        <WarningGlyph />
        <p>
          A new foe
          <br />
          has appeared!
        </p>
      </div>
      <Silhouette />
    </div>
    <div className={styles.choice}>
      <p className={styles.text}>
        {
          'A Dungeon Keeper awaits you in the next room.\n\nYou have recovered and are in your best shape, but even that might not be enough to defeat this powerful foe.'
        }
      </p>
      <div className={styles.help}>
        <HelpRequest />
      </div>
      <p className={styles.or}>OR</p>
      <GameButton label="Go in alone" onClick={goInAlone} width="50cqw" height="7cqh" fontSize="4cqh" />
    </div>
  </section>
);
