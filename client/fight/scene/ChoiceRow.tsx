import type { Colour } from '../../../rules/numbers.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import { useLongPress } from '../../views/longPress.ts';
import styles from './ChoiceRow.module.css';
import { FighterIcon } from './FighterIcon.tsx';
import { inlineIconTable } from './inlineIconTable.ts';

interface IconProps {
  /** Its number in the table. */
  icon: number;
  /** A CSS length. */
  size: string;
  /** Of the player who speaks. */
  colour: Colour;
  outlineColour?: string;
  shadowless?: boolean;
}

/** One word of the quick chat. */
const InlineIcon = ({ icon, size, colour, outlineColour, shadowless }: IconProps) => {
  const entry = inlineIconTable[icon];
  return (
    <span className={styles.icon} style={{ width: size, height: size, fontSize: `calc(0.75 * ${size})` }}>
      {entry?.kind === 'picture' && (
        <GameIcon
          source={entry.source}
          label={entry.labels[0]}
          width={size}
          height={size}
          recolour={entry.inOwnColour && colour}
          outlineColour={outlineColour}
        />
      )}
      {entry?.kind === 'symbol' && entry.symbol}
      {entry?.kind === 'fighter' && <FighterIcon slot={entry.slot} size={size} shadowless={shadowless} />}
    </span>
  );
};

interface RowProps extends Omit<IconProps, 'icon' | 'size'> {
  icons: readonly number[];
  size?: string;
  /** As in CSS. */
  justify?: 'center' | 'start' | 'space-evenly';
  onSelect?: (icon: number) => void;
  /** For those who want to know what an icon means. */
  onHold?: (icon: number) => void;
}

const Choice = ({ onSelect, onHold, ...icon }: IconProps & Pick<RowProps, 'onSelect' | 'onHold'>) => {
  const holding = useLongPress(() => onHold?.(icon.icon));
  return (
    <button type="button" onClick={() => onSelect?.(icon.icon)} {...(onHold && holding)}>
      <InlineIcon {...icon} />
    </button>
  );
};

/** A message of the quick chat, or a choice of its words. */
export const ChoiceRow = ({ icons, size = '3.25cqh', justify = 'center', onSelect, onHold, ...look }: RowProps) => (
  <div className={styles.row} style={{ justifyContent: justify }}>
    {icons.map((icon, place) => {
      // biome-ignore lint/suspicious/noArrayIndexKey: a message can say a word twice
      if (!onSelect && !onHold) return <InlineIcon key={place} {...look} icon={icon} size={size} />;
      // biome-ignore lint/suspicious/noArrayIndexKey: see above
      return <Choice key={place} {...look} icon={icon} size={size} onSelect={onSelect} onHold={onHold} />;
    })}
  </div>
);
