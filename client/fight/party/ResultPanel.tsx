/*
 * Shows how a room or fight ended and leads the player through up to two views of it. ResultPanel
 * takes the end and the step from partyFight and picks the content by mode. The button below asks
 * hasMore: if there is more, goOn sets endStep to 'final' and the observers redraw with the second
 * view, otherwise the result closes. What the content shows at each step and what hasMore answers
 * must therefore agree.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { RoomReward } from '../../../protocol/messages/partyFight.ts';
import { FighterKind, FightMode } from '../../../rules/enumerations.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { ArenaRankSummary } from '../../arena/ArenaRankSummary.tsx';
import { heroAt } from '../../catalogue/tables.ts';
import { hasCommunity, inviteToCommunity } from '../../party/community.ts';
import { PlayerAvatar } from '../../players/PlayerAvatar.tsx';
import { ProfileButton } from '../../players/ProfileButton.tsx';
import { RankingBoard } from '../../rankings/RankingBoard.tsx';
import { dataStore } from '../../store/dataStore.ts';
import type { Fighter } from '../../store/fightValues.ts';
import { CountdownRing } from '../../views/CountdownRing.tsx';
import { FadingLayer } from '../../views/FadingLayer.tsx';
import { GameButton } from '../../views/GameButton.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { RESULT_FADE } from '../fades.ts';
import { isKeeper } from '../monsterFighter.ts';
import { FightResultBanner } from '../scene/FightResultBanner.tsx';
import { FightScorePanel } from '../scene/FightScorePanel.tsx';
import { RoomRewards } from '../scene/RoomRewards.tsx';
import { ChallengeResult, CheckpointRest } from './Checkpoint.tsx';
import { closeResult } from './leavePartyFight.ts';
import { type EndStep, type FightEnd, partyFight, sizeOf } from './partyFight.ts';
import { playAgain } from './playAgain.ts';
import styles from './ResultPanel.module.css';

/**
 * The two travel together, because the same end looks different at each step.
 */
interface Props {
  end: FightEnd;
  step: EndStep;
}

/**
 * Numbers of icon files by mode: the arena's 77 becomes icons/77.png.
 */
const emblems = { [FightMode.dungeon]: 43, [FightMode.arena]: 77, [FightMode.grandDungeon]: 87 };

/** Between two rooms the time for the next choice runs already. */
const NextRoomCountdown = observer(() => (
  <CountdownRing remaining={partyFight.secondsLeft} total={partyFight.choiceSeconds} scale={3} />
));

/**
 * The middle of the banner holds the countdown when another room follows, and the emblem of the
 * mode otherwise. Only the arena has no room to name.
 */
const Banner = ({ end }: { end: FightEnd }) => {
  const { mode } = dataStore.read('multiFightData');
  // Floors count from 0 in the data, so floor 0 reads F1.
  const place = {
    [FightMode.dungeon]: `F${end.floor + 1}`,
    [FightMode.arena]: 'Dragons Arena',
    [FightMode.grandDungeon]: 'GD',
  };
  return (
    <FightResultBanner
      result={end.outcome}
      place={place[mode]}
      room={mode === FightMode.arena ? undefined : end.room}
      height="30cqh"
    >
      {end.outcome === 'next' ? (
        <NextRoomCountdown />
      ) : (
        <GameIcon source={`icons/${emblems[mode]}.png`} width="27cqw" height="27cqw" />
      )}
    </FightResultBanner>
  );
};

const SKIPPED_ROOM = 'You skipped too many turns this room, so you were not able to gain any rewards.';
const SKIPPED_FIGHT = 'You skipped too many turns this fight.';

/**
 * The reproach is a text or false, which lets callers write a condition followed by && and the
 * text. With a reproach the title is left out. The rewards count as shown only while partyFight
 * still holds this very end object, so a later end doesn't pass for it.
 */
const Rewards = ({ end, reproach }: { end: FightEnd; reproach: string | false }) => (
  <>
    {reproach && <p className={styles.reproach}>{reproach}</p>}
    <RoomRewards
      title={reproach ? undefined : 'Rewards:'}
      rewards={end.rewards}
      ratingPoints={end.ratingPoints}
      isShown={() => partyFight.end === end}
    />
  </>
);

/** The players of a team, as they fought. */
const TeamRow = ({ team }: { team: readonly Fighter[] }) => (
  <div className={styles.team}>
    {team
      .filter(({ kind, id }) => kind === FighterKind.player && id > 0)
      .map(({ id, looks: { name, picture, colour, hero } }) => (
        <ProfileButton key={id} player={id}>
          <PlayerAvatar
            player={id}
            width="32cqw"
            name={name}
            sprite={picture}
            colour={colour}
            {...(hero > 0 && { finalPath: heroAt(hero).finalPath })}
          />
        </ProfileButton>
      ))}
  </div>
);

/**
 * Only an undefined score draws nothing; 0 is still a score here. The score before is passed on
 * only where the gain matters, and a new record is held back until the fight is over.
 */
const Score = ({ end, gain }: { end: FightEnd; gain: boolean }) =>
  end.score !== undefined && (
    <FightScorePanel
      score={end.score}
      before={gain ? partyFight.scoreBefore : undefined}
      newRecord={end.outcome !== 'next' && end.newRecord}
    />
  );

/** Somebody came to help against a Dungeon Keeper, which counts for no ranking. */
const isHelp = ({ ownTeam, otherTeam }: typeof partyFight): boolean =>
  dataStore.read('multiFightData').room.roomCount <= 1 &&
  sizeOf(ownTeam) === 2 &&
  otherTeam.some(({ kind, id }) => kind === FighterKind.monster && isKeeper(id));

/**
 * A win shows the rewards first and the ranking at the final step. A defeat goes straight to the
 * ranking.
 */
const DungeonResult = observer(({ end, step }: Props) => {
  const { ownTeam, place } = partyFight;
  // Help has to be sorted out first, since it shows neither score nor ranking. It also has a
  // single view, which is why hasMore says no to it at once.
  if (isHelp(partyFight))
    return (
      <>
        {end.outcome === 'won' && <Rewards end={end} reproach={end.skippedTooMany && SKIPPED_FIGHT} />}
        <div className={styles.lowest}>
          <TeamRow team={ownTeam} />
        </div>
      </>
    );
  // A won room that leads to the next one gets here with step 'rewards' and shows its rewards,
  // with the reproach if too many turns were skipped.
  const final = end.outcome === 'lost' || step === 'final';
  return (
    <>
      {end.score !== 0 && <Score end={end} gain />}
      {final ? (
        <>
          <RankingBoard place={place} multiplayer />
          <TeamRow team={ownTeam} />
        </>
      ) : (
        <Rewards end={end} reproach={end.outcome === 'next' && end.skippedTooMany && SKIPPED_ROOM} />
      )}
    </>
  );
});

/**
 * Both steps appear whether the fight was won or lost: first rewards and rank, then the ranking
 * with the two teams. That matches hasMore, which says yes to any arena fight before its final
 * step.
 */
const ArenaResult = observer(({ end, step }: Props) => {
  const { ownTeam, otherTeam, place } = partyFight;
  if (step === 'rewards')
    return (
      <>
        <Rewards end={end} reproach={end.skippedTooMany && SKIPPED_FIGHT} />
        <ArenaRankSummary />
      </>
    );
  return (
    <>
      <RankingBoard place={place} />
      <TeamRow team={ownTeam} />
      <TeamRow team={otherTeam} />
    </>
  );
});

/**
 * Picks between three views: the closing ranking, the rest at a checkpoint, and the rewards of a
 * room. The order of the checks matters, because each relies on what the ones before have ruled
 * out.
 */
const GrandDungeonResult = observer(({ end, step }: Props) => {
  const { ownTeam, place } = partyFight;
  const { outcome, skippedTooMany, reward, challenge } = end;
  const goesOn = outcome === 'next';
  // A defeat ends here at either step, a win only at the final one.
  if (outcome === 'lost' || (outcome === 'won' && step === 'final'))
    return (
      <>
        <Score end={end} gain={false} />
        <RankingBoard place={place} multiplayer />
        <TeamRow team={ownTeam} />
      </>
    );
  // With defeats and finished wins gone, a final step can only belong to a room that leads on, and
  // hasMore lets such a room reach it only at a checkpoint.
  if (step === 'final') return <CheckpointRest />;
  const reproach = goesOn && skippedTooMany && SKIPPED_ROOM;
  // The gain is shown only between rooms. A room without a reward says when the next one comes,
  // and has to show the reproach itself because Rewards isn't drawn.
  return (
    <>
      <Score end={end} gain={goesOn} />
      {reward === RoomReward.none ? (
        <div className={styles.waiting}>
          {reproach && <p className={styles.reproach}>{reproach}</p>}
          <p>Rewards await you every 5 rooms!</p>
        </div>
      ) : (
        <Rewards end={end} reproach={reproach} />
      )}
      <ChallengeResult {...challenge} />
    </>
  );
});

/**
 * One component per mode, all taking the same props, so the panel can draw any of them alike.
 */
const results = {
  [FightMode.dungeon]: DungeonResult,
  [FightMode.arena]: ArenaResult,
  [FightMode.grandDungeon]: GrandDungeonResult,
};

/** Whether the panel has something more to show before the player goes on or leaves. */
const hasMore = ({ end, step }: Props): boolean => {
  // The final step is the last one, so a second tap can't ask for more.
  if (step === 'final' || isHelp(partyFight)) return false;
  // Between rooms the only second view is the rest at a checkpoint.
  if (end.outcome === 'next') return end.reward === RoomReward.checkpoint;
  // A win still has its ranking to come, and so does a lost arena fight. Other defeats have shown
  // theirs already.
  return end.outcome === 'won' || partyFight.inArena;
};

/**
 * Offered only at the final step of a fight that is over, and not for a duel in the arena.
 */
const canPlayAgain = ({ end, step }: Props): boolean =>
  step === 'final' && end.outcome !== 'next' && !(partyFight.inArena && partyFight.isDuel);

/**
 * Asks hasMore again at the tap, with the same props that gave the button its label. Setting
 * endStep in the store is all it takes to turn the page.
 */
const goOn = (props: Props): void => {
  playSoundEffect(MenuSound.tap);
  if (hasMore(props)) partyFight.put({ endStep: 'final' });
  else closeResult();
};

/**
 * The label says Next while another view or another room follows. A won dungeon fight reads Next
 * at its rewards and Leave at its ranking.
 */
const Buttons = observer(
  (props: Props): ReactNode => (
    <div className={styles.buttons}>
      {canPlayAgain(props) && (
        <GameButton label="Play Again" onClick={playAgain} width="37.5cqw" height="7cqh" fontSize="3.5cqh" />
      )}
      <GameButton
        // A new button for each step: a double tap doesn't run through two of them.
        key={props.step}
        label={hasMore(props) || props.end.outcome === 'next' ? 'Next' : 'Leave'}
        onClick={() => goOn(props)}
        width="37.5cqw"
        height="7cqh"
        fontSize="3.5cqh"
        gradient="linear-gradient(to right, var(--blue), var(--teal))"
      />
    </div>
  ),
);

/** In the corner of a fight's last view. */
const CommunityButton = () =>
  hasCommunity && (
    <button type="button" className={styles.community} aria-label="Community" onClick={inviteToCommunity}>
      <GameIcon source="icons/discord_logo.png" width="3.75cqh" height="3.75cqh" />
    </button>
  );

/** Nothing but the way out follows. */
const isOver = ({ end, step }: Props): boolean =>
  end.outcome !== 'next' && (step === 'final' || (end.outcome === 'lost' && !partyFight.inArena));

/**
 * Spoken names of the panel, by outcome.
 */
const words = { won: 'Victory', lost: 'Defeat', next: 'Room won' };

/** How a fight or a room ended, what it brought, and the way on. */
export const ResultPanel = observer(() => {
  // This end may be undefined, which is what hides the panel. Everything inside the layer uses the
  // end handed to its callback instead, so the content doesn't have to deal with a missing one.
  const { end, endStep: step } = partyFight;
  const { mode } = dataStore.read('multiFightData');
  const Result = results[mode];
  return (
    <FadingLayer value={end} duration={RESULT_FADE}>
      {(end) => (
        <section className={styles.panel} aria-label={words[end.outcome]}>
          <Banner end={end} />
          <div className={styles.content}>
            <Result end={end} step={step} />
          </div>
          <Buttons end={end} step={step} />
          {isOver({ end, step }) && <CommunityButton />}
        </section>
      )}
    </FadingLayer>
  );
});
