/*
 * Shows chat bubbles, the table of chat icons, fighter marks, HP bars and a list of statuses, all
 * from fixed values. Its handlers do nothing, so the page looks the same after a click. Most
 * pieces come in several variants next to each other, such as a fighter icon inside OwnSlot beside
 * two outside it.
 */
import { BlightBadge } from '../../fight/scene/BlightBadge.tsx';
import { ChatBubble, ChatPortrait, SpeechBubble } from '../../fight/scene/Bubbles.tsx';
import { ChoiceRow } from '../../fight/scene/ChoiceRow.tsx';
import { FighterIcon } from '../../fight/scene/FighterIcon.tsx';
import { StatusEffectList } from '../../fight/scene/FighterStatuses.tsx';
import { HpBar } from '../../fight/scene/HpBar.tsx';
import { OwnSlot } from '../../fight/scene/ownSlot.ts';
import styles from '../ViewKit.module.css';

/**
 * A number, not a CSS string. Portraits, bubbles and choice rows all receive the same one, so they
 * can be compared in one colour.
 */
const colour = 0xffae69c7;
/**
 * Eleven rows of ten consecutive icon numbers: row 0 holds 0 to 9, row 3 holds 30 to 39, and the
 * last ends at 109. The first number of each row is its key.
 */
const rows = Array.from({ length: 11 }, (_, row) => Array.from({ length: 10 }, (_, place) => 10 * row + place));
/**
 * Pairs of effect and strength, all given 2 turns and source 0. Effect 2 appears with strength 1
 * and -1, so the list shows the same effect with both signs.
 */
const statuses = [
  [2, 1],
  [2, -1],
  [4, 3],
  [24, -2],
  [25, 1],
  [27, 1],
  [28, 2],
].map(([effect, strength]) => ({ effect: effect!, strength: strength!, turns: 2, source: 0 }));
/**
 * An untouched bar: current HP, maximum and cap are all 150. The last two bars override the rest
 * but keep the maximum, giving 90 of 150 HP with a shield of 20, a cap of 120 and an erosion of
 * 20.
 */
const full = { currentHp: 150, maxHp: 150, shield: 0, hpCap: 150, erosion: 0 };

/** The quick chat, HP bars in their frames, and small marks. */
export const TalkPage = () => (
  <div className={styles.column}>
    {[[20, 3], [44, 1, 48, 83, 50, 80], [45]].map((icons, slot) => (
      <div key={icons.join()} className={styles.row} style={{ flexWrap: 'nowrap' }}>
        <ChatPortrait slot={slot} picture={`skins/${4 + slot}.png`} colour={colour} size="5cqh" />
        <ChatBubble icons={icons} colour={colour} width="50cqw" height="5cqh" />
      </div>
    ))}
    <SpeechBubble width="50cqw" height="5cqh">
      <span style={{ color: 'var(--ink)', fontSize: '2.5cqh' }}>Confirm your skill!</span>
    </SpeechBubble>
    <div style={{ width: '80cqw' }}>
      {rows.map((icons) => (
        <ChoiceRow
          key={icons[0]}
          icons={icons}
          colour={colour}
          size="2.2cqh"
          justify="space-evenly"
          onSelect={() => {}}
        />
      ))}
    </div>
    <div className={styles.row}>
      {[0, 4].map((slot) => (
        <FighterIcon key={slot} slot={slot} size="4cqh" />
      ))}
      <OwnSlot value={1}>
        <FighterIcon slot={1} size="4cqh" />
      </OwnSlot>
      {([1, 2, 3, 4] as const).map((blight) => (
        <BlightBadge key={blight} blight={blight} />
      ))}
    </div>
    <div className={styles.row}>
      {[0, 1, 5, 9, 14, 17].map((flare) => (
        <HpBar key={flare} values={full} width="40cqw" flare={flare} textHidden />
      ))}
      <HpBar values={{ ...full, currentHp: 90, shield: 20, hpCap: 120, erosion: 20 }} width="40cqw" flare={3} frenzy />
      <HpBar
        values={{ ...full, currentHp: 90, shield: 20, hpCap: 120, erosion: 20 }}
        width="40cqw"
        flare={-1}
        keeper
        mirrored
      />
    </div>
    <StatusEffectList statuses={statuses} width="35cqw" height="20cqh" />
  </div>
);
