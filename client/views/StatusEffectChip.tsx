import { observer } from 'mobx-react-lite';
import { Polarity, type StatusEffectRecord } from '../../protocol/catalogues/records.ts';
import { explain } from '../app/confirmDialog.ts';
import { catalogues, statusEffectAt } from '../catalogue/tables.ts';
import { GameIcon } from './GameIcon.tsx';
import { OutlinedText } from './OutlinedText.tsx';
import styles from './StatusEffectChip.module.css';

interface IconProps {
  effect: number;
  /** From -3 to 3. */
  strength: number;
  /** A CSS length. */
  size: string;
}

const signed = (strength: number): string => `${strength > 0 ? '+' : ''}${strength}`;

/** A status effect with the badge of its strength. One that doesn't exist leaves its place empty. */
const StatusEffectIcon = observer(({ effect, strength, size }: IconProps) => {
  const exists = effect > 0 && effect < catalogues.statusEffects.length && Math.abs(strength) <= 3;
  const { name, ungraded, polarity } = statusEffectAt(effect);
  const shown = polarity === Polarity.debuff ? -strength : strength;
  return (
    <span className={styles.icon} style={{ fontSize: size }}>
      {exists && (
        <>
          <GameIcon source={`se/${effect}.png`} label={name} width="0.8em" height="0.8em" />
          {!ungraded && (
            <span className={styles.strength} data-side={Math.sign(shown)}>
              <GameIcon source={`se/${signed(shown)}.png`} label={signed(shown)} width="0.9em" height="0.9em" />
            </span>
          )}
        </>
      )}
    </span>
  );
});

const strengthWords: Record<number, string | undefined> = { 1: 'slightly ', 3: 'greatly ' };

/** Title and text of an effect's information, as a help or as a harm. */
export const statusEffectInfo = (
  { name, ungraded, buffText, debuffText }: StatusEffectRecord,
  strength: number,
  affected: boolean,
): { title: string; message: string } => {
  const helps = strength > 0 || !debuffText;
  const word = strengthWords[helps ? strength : -strength] ?? '';
  const message = (helps ? buffText : debuffText).replace('||swap||', word);
  return {
    title: ungraded ? name : `${name} ${helps ? 'Buff' : 'Debuff'}`,
    message: affected ? message.replace('This fighter', 'The affected fighter') : message,
  };
};

/** `affected` speaks of the fighter whom a skill would strike. */
const showStatusEffectInfo = (effect: number, strength: number, affected: boolean): void => {
  explain({
    ...statusEffectInfo(statusEffectAt(effect), strength, affected),
    header: <StatusEffectIcon effect={effect} strength={strength} size="20cqh" />,
  });
};

interface ChipProps extends IconProps {
  /** How long it still lasts. */
  turns?: number;
  /** How strongly it glows. */
  glow?: number;
  affected?: boolean;
  /** It only shows itself and takes no taps. */
  mute?: boolean;
}

/** A status effect on a fighter. A tap explains it. */
export const StatusEffectChip = observer(
  ({ effect, strength, size, turns, glow = 1, affected = false, mute }: ChipProps) => {
    const { ungraded, polarity } = statusEffectAt(effect);
    const isGood = strength >= 1 && !(ungraded && polarity === Polarity.debuff);
    const light = Math.min(1, (0.3 + 0.175 * Math.abs(strength)) * glow);
    const look = {
      className: styles.chip,
      style: {
        fontSize: size,
        '--glow': `color-mix(in srgb, var(--${isGood ? 'green' : 'red'}) ${100 * light}%, transparent)`,
      },
    };
    if (mute)
      return (
        <span {...look}>
          <StatusEffectIcon effect={effect} strength={strength} size="1em" />
        </span>
      );
    return (
      <button
        {...look}
        type="button"
        data-over={turns !== undefined && turns < 1}
        onClick={() => showStatusEffectInfo(effect, strength, affected)}
      >
        <StatusEffectIcon effect={effect} strength={strength} size="1em" />
        {turns !== undefined && (
          <OutlinedText className={styles.turns} outline="0.1em">
            {turns}
          </OutlinedText>
        )}
      </button>
    );
  },
);
