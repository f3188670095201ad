import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { dataStore } from '../../store/dataStore.ts';
import { textGradient } from '../../views/colours.ts';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import { StatusEffectChip } from '../../views/StatusEffectChip.tsx';
import type { ShownFighter } from '../playback/shownFighter.ts';
import styles from './FighterPopups.module.css';

/** What a number over a fighter stands for, the weightiest first, in its light and its dark colour. */
const numberColours = {
  damage: ['var(--red)', '#ba1313'],
  drain: ['#4faaff', 'var(--blue)'],
  heal: ['var(--green)', '#14961a'],
  shield: ['#d5e8e7', 'var(--grey)'],
} as const;
type NumberKind = keyof typeof numberColours;

const numberOf = (shown: ShownFighter) => {
  for (const kind of Object.keys(numberColours) as NumberKind[]) {
    const value = shown[`${kind}Shown`];
    if (value !== 0) return { kind, value, turn: shown.numbersShown };
  }
  return undefined;
};

/** A number goes on rising when the fight has already moved on. It still fades when the next one comes. */
const useNumbers = (shown: ShownFighter) => {
  const now = numberOf(shown);
  const [numbers, setNumbers] = useState(now ? [now] : []);
  if (now && now.turn !== numbers.at(-1)?.turn) setNumbers([...numbers.slice(-1), now]);
  return numbers;
};

const NumberPopups = observer(({ shown, crowded }: { shown: ShownFighter; crowded: boolean }) => {
  const brief = dataStore.read('optionData').disableAnimations && !crowded;
  return useNumbers(shown).map(({ kind, value, turn }) => {
    const [light, dark] = numberColours[kind];
    return (
      <div key={turn} className={styles.number} data-brief={brief}>
        <OutlinedText outline={2} gradient={textGradient([dark, light], [0.2, 0.35])}>
          {value}
        </OutlinedText>
      </div>
    );
  });
});

const StatusFlash = observer(({ shown }: { shown: ShownFighter }) => {
  const { flashEffect, flashPotency, flashesShown } = shown;
  if (flashEffect === 0 || flashPotency === 0) return null;
  return (
    <div key={flashesShown} className={styles.flash}>
      <StatusEffectChip effect={flashEffect} strength={flashPotency} size="calc(0.45 * var(--side))" glow={0.5} mute />
    </div>
  );
});

interface Props {
  shown: ShownFighter;
  /** Side of the fighter's square, a CSS length. */
  size: string;
  /** On the left half of the scene everything drifts to the left. */
  onLeft: boolean;
  /** Several fighters stand on this side. */
  crowded?: boolean;
}

/** What a turn does to a fighter rises over its head: damage and healing as numbers, new status effects as chips. */
export const FighterPopups = ({ shown, size, onLeft, crowded = false }: Props) => (
  <div className={styles.square} data-crowded={crowded} style={{ '--side': size, '--outwards': onLeft ? -1 : 1 }}>
    <NumberPopups shown={shown} crowded={crowded} />
    <StatusFlash shown={shown} />
  </div>
);
