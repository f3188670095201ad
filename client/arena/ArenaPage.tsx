/*
 * Builds the page on which a player chooses a fighter, sees rank and season, and joins or leaves
 * the arena's queue. Most of it hangs on ownPick(): a hero above 0 comes from the catalogue, while
 * 0 is the player's own character, who may fight from OWN_ARENA_LEVEL on. The components read that
 * pick and the data store as they render, so observer can draw them again when the values change.
 * Taps go on to the hero picker, the hero details, the side panels or toggleArenaQueue.
 */
import { observer } from 'mobx-react-lite';
import { PresetMode } from '../../protocol/messages/armory.ts';
import { FightMode, Resource } from '../../rules/enumerations.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import { completedFinalPath } from '../../rules/mastery/points.ts';
import { ARENA } from '../../rules/numbers.ts';
import { OWN_ARENA_LEVEL } from '../../rules/party.ts';
import { startedFinalPath } from '../../rules/stats/masteryGains.ts';
import { openSidePanel } from '../app/sidePanel.ts';
import { catalogues, heroAt, titleAt } from '../catalogue/tables.ts';
import { showFinalPassiveInfo } from '../character/finalPassiveInfo.ts';
import { EquipSetRow } from '../dungeon/EquipSetButton.tsx';
import { StartButton } from '../dungeon/StartButton.tsx';
import { PartyPanel } from '../party/PartyPanel.tsx';
import { partyState } from '../party/partyState.ts';
import { FinalPathBadge } from '../players/FinalPathBadge.tsx';
import { selectBoard } from '../rankings/leaderboard.ts';
import { HiddenEventItem } from '../shop/HiddenEventItem.tsx';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { finalPathColour, levelColours, textGradient } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { NotificationOptInSwitch } from '../views/NotificationOptInSwitch.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { RandomDecoration } from '../views/RandomDecoration.tsx';
import { StatRingChart } from '../views/StatRingChart.tsx';
import { GatedArea } from '../village/GatedArea.tsx';
import { travelToArea } from '../village/villageMap.ts';
import styles from './ArenaPage.module.css';
import { ArenaRankSummary } from './ArenaRankSummary.tsx';
import { arenaModel, isQueuedForArena, ownPick, toggleArenaQueue } from './arenaModel.ts';
import { HeroTile } from './HeroTile.tsx';
import { showHeroDetail } from './heroDetail.ts';
import { openHeroPicker } from './heroPicker.ts';
import { QueueEmberGlow } from './QueueEmberGlow.tsx';
import { ShiningText, TierEmblem, TierShine } from './TierShine.tsx';

/** The skins in which the heroes of the arena came to the village. */
const heroSkinNumbers = [70, 71, 72, 73, 74, 75, 76, 77, 78];
const light = ['var(--gold)', 'var(--red)', '#ba1313'];

/**
 * Both conditions are needed: below OWN_ARENA_LEVEL a pick of 0 means that no hero has been chosen
 * yet, not that the player fights in person.
 */
const isOwnHero = (): boolean => ownPick().hero === 0 && currentLevel() >= OWN_ARENA_LEVEL;

const WeeklyBadges = observer(() => {
  const { badgesPerFighter, heroes } = dataStore.read('arenaWeeklyData');
  // The player's own character counts as one of the fighters, and is taken off while the level is
  // too low. With 10 entries and 3 badges per fighter, the most is 27 below that level and 30 from
  // it on.
  const fighters = catalogues.heroes.length - (currentLevel() < OWN_ARENA_LEVEL ? 1 : 0);
  const most = fighters * badgesPerFighter;
  // The sum runs over the heroes in the weekly data and is capped when shown: 31 won out of 30
  // reads 30/30.
  const won = heroes.reduce((sum, { badges }) => sum + badges, 0);
  return (
    <span className={styles.badges}>
      Weekly Badges: {Math.min(won, most)}/{most}
      <GameIcon source={`resources/${Resource.dragonBadge}.png`} width="2.5cqh" height="2.5cqh" />
    </span>
  );
});

const ShopButton = () => (
  <button type="button" className={styles.shop} data-spot="badges" onClick={() => openSidePanel('arenaShop', {})}>
    <TierShine />
    <TierEmblem />
    <ShiningText className={styles.shopName}>Arena Shop</ShiningText>
    <TierEmblem />
    <WeeklyBadges />
  </button>
);

const Season = observer(() => {
  const { season, week } = dataStore.read('arenaWeeklyData');
  // Season 0 stands for the time between seasons. The early return also leaves out the shop
  // button, and the weekly badges with it.
  if (season === 0)
    return (
      <div className={styles.season}>
        <strong>PreSeason</strong>
        <p>
          A new Arena Season is coming!
          <br />
          Use this time to hone your skill and test your setups.
        </p>
      </div>
    );
  // Weeks are counted from 0 in the data, so week 0 is shown as Week 1.
  return (
    <div className={styles.season} data-spot="season">
      <OutlinedText outline={2} className={styles.number}>
        Season {season}
      </OutlinedText>
      <span className={styles.week}>Week {week + 1}</span>
      <ShopButton />
    </div>
  );
});

/** Who fights: a hero, or a great adventurer in person. */
const FighterName = observer(() => {
  const { hero } = ownPick();
  const { name, level, title } = dataStore.read('basicData');
  // The catalogue's name hides the player's own name inside this block. A tap shows the hero's
  // details.
  if (hero > 0) {
    const { name, subtitle, finalPath } = heroAt(hero);
    return (
      <button type="button" className={styles.name} onClick={() => showHeroDetail(hero)}>
        <OutlinedText style={{ color: finalPathColour(finalPath) }}>{name}</OutlinedText>
        <em>{subtitle}</em>
      </button>
    );
  }
  // Reached with a pick of 0 only, so the player has no fighter yet and the name gives way to a
  // button that opens the picker.
  if (level < OWN_ARENA_LEVEL)
    return (
      <button type="button" className={styles.name} onClick={openHeroPicker}>
        Pick your Hero
      </button>
    );
  return (
    <div className={styles.name}>
      <OutlinedText gradient={textGradient(levelColours(level), [0.3, 1])} maxWidth="90cqw">
        {name}
      </OutlinedText>
      <em>{titleAt(title).name}</em>
    </div>
  );
});

const HeroPickArea = observer(() => {
  const { hero } = ownPick();
  // A hero brings fixed points from the catalogue, while the player's own character uses the
  // points from the mastery data. Both feed the same chart.
  const points = hero > 0 ? heroAt(hero).points : dataStore.read('masteryData');
  // Gives false when there is neither a hero nor a player of sufficient level, and React draws
  // nothing for it. The portrait between the rings stays, so a fighter can still be chosen.
  const ring = (name: 'paths' | 'affinities') =>
    (hero > 0 || isOwnHero()) && (
      <button type="button" aria-label={`Points: ${name}`} onClick={() => showHeroDetail(hero)}>
        <StatRingChart points={points} ring={name} size="min(27cqw, 12.5cqh)" />
      </button>
    );
  return (
    <div className={styles.pick}>
      <FighterName />
      <div className={styles.fighter}>
        {ring('paths')}
        <button type="button" aria-label="Choose a hero" onClick={openHeroPicker}>
          <HeroTile hero={hero} selected usable size="10cqh" />
        </button>
        {ring('affinities')}
      </div>
    </div>
  );
});

/** The chosen hero in what it wears. A tap leads to other skins. */
const HeroLook = observer(() => {
  // Arena shows this only when isOwnHero() is false, so 0 here means that no hero is chosen: the
  // player's own skin appears in grey and a tap does nothing. While queued the button is inert,
  // which keeps the skin from being changed from here.
  const { hero, skin } = ownPick();
  const own = dataStore.read('basicData');
  // Needed to tell the hero's usual skin from another one: the usual skin keeps the hero's colour,
  // any other takes the player's. It is looked up before the check for 0, so heroAt must cope with
  // 0 as well.
  const usual = heroAt(hero);
  const look = { width: '5cqh', height: '5cqh', mirrored: true };
  return (
    <button
      type="button"
      aria-label="Hero skins"
      className={styles.look}
      data-queued={isQueuedForArena()}
      inert={isQueuedForArena()}
      onClick={() => hero > 0 && openSidePanel('heroSkin', {})}
    >
      {hero === 0 ? (
        <GameIcon {...look} source={`skins/${own.skin}.png`} greyscale />
      ) : (
        <GameIcon {...look} source={`skins/${skin}.png`} recolour={skin === usual.skin ? usual.colour : own.colour} />
      )}
    </button>
  );
});

const FighterPath = observer(() => {
  const { hero } = ownPick();
  const points = dataStore.read('masteryData');
  // Without a fighter there is no path to show.
  if (hero === 0 && !isOwnHero()) return null;
  // For the player in person this is the path that has been started, so the badge can appear
  // before that path is complete.
  const path = hero > 0 ? heroAt(hero).finalPath : startedFinalPath(points);
  // Decides whether a tap opens the explanation, not whether the badge is drawn. A catalogue hero
  // counts as complete; the player's own path does so once the completed path equals the started
  // one.
  const isComplete = hero > 0 || completedFinalPath(points) === path;
  return (
    <button type="button" aria-label="Final passive" onClick={() => isComplete && showFinalPassiveInfo(path)}>
      <FinalPathBadge finalPath={path} size="6.25cqh" />
    </button>
  );
});

/**
 * The board is selected before the journey, so the choice is already made when the leaderboard's
 * screen comes up.
 */
const showArenaBoard = (): void => {
  selectBoard('arena', { mute: true });
  travelToArea(MapAreas.leaderboard);
};

/**
 * The queue and the pick are asked for during rendering, so the label, the lock on the equipment
 * and the choice between EquipSetRow and HeroLook change together. A player in person gets the
 * equipment row, everyone else the look of the hero. The switch for notifications appears only
 * while party slot 0 is selected.
 */
const Arena = observer(() => (
  <>
    <header className={styles.header}>
      <div className={styles.decoration}>
        <RandomDecoration folder="skins" numbers={heroSkinNumbers} width="100cqw" height="17.5cqh" />
      </div>
      <h1>
        <OutlinedText outline={2.5} gradient={textGradient(['#e8a710', 'var(--red)', '#ff4d4d'], [0, 0.5, 1])}>
          Dragons Arena
        </OutlinedText>
      </h1>
      <Season />
    </header>
    <section className={styles.panel}>
      <div className={styles.rank}>
        <ArenaRankSummary />
        <button type="button" aria-label="Arena leaderboard" onClick={showArenaBoard} />
      </div>
      <HeroPickArea />
    </section>
    <QueueEmberGlow />
    <div className={styles.party}>
      {isOwnHero() ? <EquipSetRow place={ARENA} mode={PresetMode.party} enabled={!isQueuedForArena()} /> : <HeroLook />}
      <FighterPath />
    </div>
    <div className={styles.event}>
      <HiddenEventItem place={ARENA} mode="party" />
    </div>
    <div className={styles.start}>
      <StartButton
        label={isQueuedForArena() ? 'Cancel' : 'Ready'}
        colours={light}
        stamp={arenaModel.lastToggleTime}
        onClick={toggleArenaQueue}
      />
    </div>
    <PartyPanel mode={FightMode.arena} />
    {partyState.selectedSlot === 0 && <NotificationOptInSwitch />}
  </>
));

/** Where players get ready to fight each other, with heroes or in person. */
export const ArenaPage = () => (
  <GatedArea area={MapAreas.arena} name="the Dragons Arena">
    <Arena />
  </GatedArea>
);
