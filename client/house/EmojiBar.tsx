/*
 * Lets a visitor send an emoji to the owner of a house, and shows the one left there as rising
 * particles. The bar and the burst don't know each other: both look up `leftEmojis` by owner, and
 * the bar sends through `sendHouseEmoji`.
 */
import { observer } from 'mobx-react-lite';
import { type CSSProperties, useState } from 'react';
import { emojis } from '../../rules/house/emojis.ts';
import { ChoiceRow } from '../fight/scene/ChoiceRow.tsx';
import { dataStore } from '../store/dataStore.ts';
import styles from './EmojiBar.module.css';
import { leftEmojis, sendHouseEmoji } from './visiting.ts';

const PARTICLES = 20;

const colour = (): number => dataStore.readForSlot('basicData', 0).colour;

/** Where visitors say how they like a house. */
export const EmojiBar = observer(({ owner }: { owner: number }) => {
  const [sending, setSending] = useState(0);
  // While sending, the new choice is marked at once; 0 means that nothing is being sent and falls
  // back to the one left earlier. Without a match the index is -1.
  const marked = emojis.indexOf(sending || leftEmojis.at(owner));
  const send = async (emoji: number) => {
    // Ignores further choices until the current one has been sent.
    if (sending) return;
    setSending(emoji);
    await sendHouseEmoji({ owner, emoji });
    setSending(0);
  };
  return (
    <div className={styles.bar} data-marked={marked} style={{ '--marked': marked }}>
      <ChoiceRow icons={emojis} size="4.5cqh" colour={colour()} justify="space-evenly" onSelect={send} />
    </div>
  );
});

/**
 * With 0.5 from each draw, a particle starts halfway across, takes 1000 ms and waits 250 ms.
 */
const particle = (): CSSProperties => ({
  left: `${100 * Math.random()}%`,
  animationDuration: `${500 + 1_000 * Math.random()}ms`,
  animationDelay: `${500 * Math.random()}ms`,
});

const Burst = ({ emoji }: { emoji: number }) => {
  // The initialiser runs once per mount, so the particles keep their random places when the burst
  // renders again. A different emoji changes the key in `EmojiBurst`, which mounts a new burst
  // with new places.
  const [particles] = useState(() => Array.from({ length: PARTICLES }, particle));
  return particles.map((style) => (
    <span key={style.left} className={styles.particle} style={style}>
      <ChoiceRow icons={[emoji]} size="3cqh" colour={colour()} />
    </span>
  ));
};

/** The emoji that the player left there rises from the ground, once for each. */
export const EmojiBurst = observer(({ owner }: { owner: number }) => {
  const emoji = leftEmojis.at(owner);
  return (
    <div className={styles.burst} aria-hidden="true">
      {emoji > 0 && <Burst key={emoji} emoji={emoji} />}
    </div>
  );
});
