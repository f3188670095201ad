/*
 * Presents the Dungeon Keeper and offers two ways into the last room: with help or alone. Ways
 * compares keeperHelp.endsAt with the present time. While that end lies ahead, it shows the
 * running search; otherwise it shows the request for help and the button to go in alone. The state
 * of the search lives in keeperHelp, not in these components.
 */
import { observer } from 'mobx-react-lite';
import { Resource } from '../../../rules/enumerations.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { dataStore } from '../../store/dataStore.ts';
import { textGradient } from '../../views/colours.ts';
import { GameButton } from '../../views/GameButton.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { WarningGlyph } from '../../views/glyphs.ts';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import { timeLeft, useNow } from '../../views/timeLeft.ts';
import styles from './KeeperHelpView.module.css';
import { adsLeft, askForHelp, keeperHelp, stonesHeld } from './keeperHelp.ts';
import { goInAlone } from './wayOn.ts';

const dread = textGradient(['var(--red)', '#ba1313', '#960e0e'], [0, 0.5, 1]);

/**
 * The picture is that of the monster in the stored fight, so the Keeper must already be stored
 * there when this view opens.
 */
const Silhouette = observer(() => (
  <GameIcon
    source={`monsters/${dataStore.read('dungFightData').monster.id}.png`}
    width="17.5cqh"
    height="17.5cqh"
    tint="var(--night)"
  />
));

/** Fills up as the search goes on. */
const SearchBar = observer(() => {
  const { endsAt, length } = keeperHelp;
  // The share done is one minus the share left: with a length of 30000 and 12000 left, `--done` is
  // 1 - 0.4 = 0.6. It starts at 0 and reaches 1 as the search ends.
  const left = endsAt - useNow(1_000);
  return (
    <button
      type="button"
      className={styles.search}
      aria-label="Looking for help"
      onClick={askForHelp}
      style={{ '--done': 1 - left / length }}
    >
      <OutlinedText>{timeLeft(left, 'clock')}</OutlinedText>
    </button>
  );
});

const green = 'linear-gradient(to right, #57ff5d, #14961a)';
const grey = 'linear-gradient(to right, var(--grey), var(--pale-grey))';

const HelpRequest = observer(() => {
  // One stone is enough, hence the "/1" below. The mark on the stones looks at stones alone, while
  // the button is also green when ads are left: 0 stones and 2 ads give a false `data-enough`
  // beside a green button. Grey is just a colour here; a tap still calls askForHelp, which has to
  // deal with a player who has neither.
  const stones = stonesHeld();
  return (
    <div className={styles.help} data-spot="help">
      <span className={styles.stones} data-spot="stones" data-enough={stones > 0}>
        <GameIcon source={`resources/${Resource.summonerStone}.png`} width="3.25cqh" height="3.25cqh" />
        {stones}/1
      </span>
      <GameButton
        label="Ask for Help"
        onClick={askForHelp}
        width="50cqw"
        height="7cqh"
        fontSize="4cqh"
        gradient={stones > 0 || adsLeft() > 0 ? green : grey}
      />
    </div>
  );
});

const goIn = () => {
  playSoundEffect(MenuSound.tap);
  goInAlone();
};

/** With somebody else, or alone. */
const Ways = observer(() => {
  const now = useNow(1_000);
  // With both values equal the search counts as over, and the choice returns. A search that has
  // run out needs no clearing for that.
  if (keeperHelp.endsAt > now)
    return (
      <>
        <SearchBar />
        <p className={styles.looking}>
          Looking for help...
          <br />
          Please wait a few seconds
        </p>
      </>
    );
  return (
    <>
      <HelpRequest />
      <p className={styles.or}>OR</p>
      <GameButton label="Go in alone" onClick={goIn} width="50cqw" height="7cqh" fontSize="4cqh" />
    </>
  );
});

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
      <Ways />
    </div>
  </section>
);
