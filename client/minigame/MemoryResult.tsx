/*
 * Shows how a memory game ended: a lit banner, the prize or a sign of defeat, and the figures of
 * the round. The model asks for the reward by itself as soon as a game is won, so the chest and
 * the button here serve to ask again when no answer came. Once the reward is set, the same place
 * shows the piece or a grey chest, and the button leads back to the floors.
 */
import { observer } from 'mobx-react-lite';
import { useId } from 'react';
import { equipmentAt } from '../catalogue/tables.ts';
import { elementColours } from '../views/colours.ts';
import { DISCARDED, showEquipmentDetail } from '../views/equipmentDetail.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { motion } from '../views/motion.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { ChoiceButton } from './ChoiceButton.tsx';
import styles from './MemoryResult.module.css';
import { memoryGame } from './memoryGame.ts';

/**
 * Three colours each, as their places give the gradient stops 0, 0.5 and 1. The colours also serve
 * as keys, so they must differ within a list.
 */
const lights = {
  victory: ['#1bc49e', 'var(--teal)', 'var(--white)'],
  defeat: ['#ba1313', 'var(--red)', '#c48d0c'],
};

/** The words run round the picture, and light runs through them. */
const Banner = observer(({ outcome, floor }: { outcome: keyof typeof lights; floor: number }) => {
  // Ids count for the whole document, so the gradient and both paths get a prefix of their own.
  // The light grows from radius 62 to 155 and ends at the gradient's own radius, so nothing jumps
  // when the animation is over.
  const id = useId();
  return (
    <svg viewBox="0 0 310 310" className={styles.banner} role="img" aria-label={outcome.toUpperCase()}>
      <radialGradient id={`${id}light`} gradientUnits="userSpaceOnUse" cx="155" cy="155" r="155" spreadMethod="reflect">
        {motion() === 'full' && <animate attributeName="r" from="62" to="155" dur="3s" />}
        {lights[outcome].map((colour, place) => (
          <stop key={colour} offset={place / 2} stopColor={colour} />
        ))}
      </radialGradient>
      <path id={`${id}above`} d="M 40 155 a 115 115 0 0 1 230 0" fill="none" />
      <path id={`${id}below`} d="M 10 155 a 145 145 0 0 0 290 0" fill="none" />
      <text className={styles.outcome} fill={`url(#${id}light)`}>
        <textPath href={`#${id}above`} startOffset="50%">
          {outcome.toUpperCase()}
        </textPath>
      </text>
      <text className={styles.floor} fill={`url(#${id}light)`}>
        <textPath href={`#${id}below`} startOffset="50%">
          FLOOR {floor + 1}
        </textPath>
      </text>
    </svg>
  );
});

const Prize = observer(() => {
  const { reward, claim } = memoryGame;
  // No reward yet means a coloured chest that asks for it. With 'nothing' the chest turns grey,
  // and a tap has no effect because claim returns at once when a reward is set.
  if (!reward || reward === 'nothing') {
    return (
      <button type="button" aria-label="Chest" className={styles.prize} onClick={claim}>
        <GameIcon source="icons/72.png" width="38cqw" height="38cqw" greyscale={reward === 'nothing'} />
      </button>
    );
  }
  // A piece that wasn't kept is still shown, but grey and with a note. Levels count from 0, so
  // level 0 reads L1.
  const { item, level, kept } = reward;
  const { name, element } = equipmentAt(item);
  return (
    <button
      type="button"
      className={styles.prize}
      onClick={() => showEquipmentDetail({ item, level, note: kept ? undefined : DISCARDED, greyed: !kept })}
    >
      <GameIcon source={`equipment/${item}.png`} width="30cqw" height="30cqw" greyscale={!kept} />
      <OutlinedText style={{ color: elementColours[element] }}>
        {name} L{level + 1}
      </OutlinedText>
    </button>
  );
});

/** Who has won, and what. */
export const MemoryResult = observer(() => {
  // The word 'nothing' is a reward too: it counts as true below, so the player is offered another
  // game instead of asking for ever.
  const { screen, floor, cards, cardsLeft, seconds, reward, claim, show } = memoryGame;
  const isLost = screen === 'defeat';
  const look = { width: '50cqw', height: '7cqh', fontSize: '3.25cqh' };
  return (
    <div className={styles.result}>
      <div className={styles.round}>
        <Banner outcome={isLost ? 'defeat' : 'victory'} floor={floor} />
        {isLost ? <GameIcon source="icons/76.png" width="30cqw" height="30cqw" greyscale /> : <Prize />}
      </div>
      <div className={styles.figures}>
        <p>
          Cards:
          <br />
          {cards.length - cardsLeft}/{cards.length}
        </p>
        <p>
          Time:
          <br />
          {seconds}s
        </p>
      </div>
      {isLost || reward ? (
        <ChoiceButton label="Play again" onClick={() => show('floors')} {...look} />
      ) : (
        <ChoiceButton label="Get Reward" onClick={claim} {...look} />
      )}
    </div>
  );
});
