/*
 * Lets the player look through the heroes and choose who fights in the arena. A HeroChoice holds
 * the tapped hero while the page is open: a tap on a tile goes to it, the header shows that hero's
 * card, and closing the page calls its close. Number 0 stands for the player's own character
 * throughout. What is fixed about a hero comes from the catalogue, and what changes from week to
 * week comes from heroStanding.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { Resource } from '../../rules/enumerations.ts';
import { OWN_ARENA_LEVEL } from '../../rules/party.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { heroAt, titleAt } from '../catalogue/tables.ts';
import { showFinalPassiveInfo } from '../character/finalPassiveInfo.ts';
import { FinalPathBadge } from '../players/FinalPathBadge.tsx';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { finalPathColour, levelColours, textGradient } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { CheckGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { PickerPage } from '../views/PickerPage.tsx';
import { usePickerEntries } from '../views/pickerEntries.ts';
import { StatRingChart } from '../views/StatRingChart.tsx';
import styles from './HeroPicker.module.css';
import { HeroTile } from './HeroTile.tsx';
import { showHeroDetail } from './heroDetail.ts';
import { HeroChoice, heroChoices, isUsable } from './heroPicker.ts';
import { heroStanding } from './heroStanding.ts';

/**
 * The children stand between the two rings, so the same layout serves the player's picture and a
 * hero's.
 */
const Rings = ({ points, children }: { points: readonly number[]; children: ReactNode }) => (
  <span className={styles.rings}>
    <StatRingChart points={points} ring="paths" size="min(26cqw, 12cqh)" />
    {children}
    <StatRingChart points={points} ring="affinities" size="min(26cqw, 12cqh)" />
  </span>
);

/** Whether a Dragon Badge is left to win. */
const BadgeLeft = observer(({ hero }: { hero: number }) => {
  // The button stays usable when the badge has been won. The flag switches the message, the label
  // and the grey of the icon together.
  const { badgeLeft } = heroStanding(hero);
  // Hero 0 would have no fitting name in the catalogue for this sentence, so the player is
  // addressed instead.
  const fighter = hero > 0 ? heroAt(hero).name : 'yourself';
  const text = badgeLeft
    ? `Win a match as ${fighter} to obtain a Dragon Badge!`
    : 'More Dragon Badges will be available next week!';
  return (
    <button type="button" className={styles.badge} onClick={() => showNpcMessage(lobbyGirl(text))}>
      <GameIcon source={`resources/${Resource.dragonBadge}.png`} width="3cqh" height="3cqh" greyscale={!badgeLeft} />
      {badgeLeft ? 'Available' : 'Obtained'}
    </button>
  );
});

/**
 * Header shows this card only from OWN_ARENA_LEVEL on, so it makes no check of the level itself.
 */
const OwnCard = observer(() => {
  const { name, level, title, skin, colour } = dataStore.read('basicData');
  return (
    <div className={styles.card}>
      <h1>
        <OutlinedText gradient={textGradient(levelColours(level), [0.3, 1])} maxWidth="var(--beside-gear)">
          {name}
        </OutlinedText>
      </h1>
      <em>{titleAt(title).name}</em>
      <Rings points={dataStore.read('masteryData')}>
        <GameIcon source={`skins/${skin}.png`} recolour={colour} width="8.5cqh" height="8.5cqh" mirrored />
      </Rings>
      <BadgeLeft hero={0} />
    </div>
  );
});

/** Enough fights keep a hero who is only lent. */
const Ownership = observer(({ hero }: { hero: number }) => {
  const { owned, fights, fightsToKeep } = heroStanding(hero);
  // An owned hero can't be lost again, so the count of fights is left out.
  if (owned)
    return (
      <span className={styles.owned}>
        Unlocked
        <CheckGlyph />
      </span>
    );
  const explain = () =>
    showNpcMessage(lobbyGirl(`Fight 20 times with ${heroAt(hero).name} to keep it for another week!`));
  // The check mark comes when the count reaches the goal and stays beyond it. With a goal of 20,
  // 19 fights show no mark, while 20 and 21 do.
  return (
    <button type="button" className={styles.fights} data-kept={fights >= fightsToKeep} onClick={explain}>
      Played {fights}/{fightsToKeep}
      {fights >= fightsToKeep && <CheckGlyph />}
    </button>
  );
});

/**
 * This isn't an observer, as it reads just the catalogue. Ownership and BadgeLeft follow the
 * player's data and are observers themselves.
 */
const HeroCard = ({ hero }: { hero: number }) => {
  const { name, subtitle, finalPath, points, skin, colour } = heroAt(hero);
  // The badge, the path and the ownership are buttons of their own. They stand outside the large
  // button because HTML doesn't allow a button within another.
  return (
    <div className={styles.card}>
      <button type="button" className={styles.who} aria-label={`About ${name}`} onClick={() => showHeroDetail(hero)}>
        <h1 style={{ color: finalPathColour(finalPath) }}>{name}</h1>
        <em>{subtitle}</em>
        <Rings points={points}>
          <GameIcon source={`skins/${skin}.png`} recolour={colour} width="8.5cqh" height="8.5cqh" mirrored />
        </Rings>
      </button>
      <div className={styles.week}>
        <Ownership hero={hero} />
        <button type="button" aria-label="Final passive" onClick={() => showFinalPassiveInfo(finalPath)}>
          <FinalPathBadge finalPath={finalPath} size="4.5cqh" />
        </button>
        <BadgeLeft hero={hero} />
      </div>
    </div>
  );
};

const Header = observer(({ hero }: { hero: number }) => {
  // The order matters: a chosen hero is shown at any level, and the level decides only what 0
  // means, either the player's own card or the hint to pick someone.
  if (hero > 0) return <HeroCard hero={hero} />;
  if (currentLevel() >= OWN_ARENA_LEVEL) return <OwnCard />;
  return (
    <p className={styles.hint}>
      Pick a Hero
      <br />
      to see its stats!
    </p>
  );
});

/** Who fights for the player in the arena. */
export const HeroPicker = observer(() => {
  // The function makes the HeroChoice once, on the first render. A new one on each render would
  // forget what was tapped.
  const [choice] = useState(() => new HeroChoice());
  // The two names stand for the data the list depends on, the week's arena data and the player's
  // heroes.
  const heroes = usePickerEntries(['arenaWeeklyData', 'heroes'], heroChoices);
  // A tile is marked as selected as soon as it is tapped, but aria-pressed also asks for a usable
  // hero. Someone can therefore look at the card of a hero they can't use without it being
  // announced as chosen. The close function is handed over without its object, so it has to work
  // when called on its own.
  return (
    <PickerPage
      header={<Header hero={choice.hero} />}
      entries={heroes}
      keyOf={(hero) => hero}
      entryHeight="31cqw"
      columns={3}
      ordered
      pinned={1}
      onClose={choice.close}
    >
      {(hero) => (
        <button
          type="button"
          aria-label={hero > 0 ? heroAt(hero).name : 'Yourself'}
          aria-pressed={hero === choice.hero && isUsable(hero)}
          className={styles.hero}
          onClick={() => choice.tap(hero)}
        >
          <HeroTile hero={hero} selected={hero === choice.hero} usable={isUsable(hero)} size="26cqw" />
        </button>
      )}
    </PickerPage>
  );
});
