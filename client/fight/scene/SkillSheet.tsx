/*
 * Shows the opened skill with its name, uses and description, and below them a button for each way
 * of using it. Two separate colour schemes meet here: the skill's elements colour its name and the
 * button outlines, while its kinds and the user's damage kind colour the flowing labels. The sheet
 * keeps no state: a tap on either way goes out through `onUse`, and the middle button calls
 * `onClose`.
 */
import { observer } from 'mobx-react-lite';
import { SkillKind, type SkillRecord } from '../../../protocol/catalogues/records.ts';
import { canCounter } from '../../../rules/fight/usableSkills.ts';
import { skillAt } from '../../catalogue/tables.ts';
import { Description } from '../../views/Description.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { BackGlyph } from '../../views/glyphs.ts';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import { skillElementColours } from '../skillElementColours.ts';
import type { UsableSkill } from '../usableSkills.ts';
import styles from './SkillSheet.module.css';
import { type SkillUser, skillPicture } from './skillUser.ts';

/**
 * Three gradient stops from left to right. `FlowingText` lays the reversed order over them, so the
 * outer two trade places while the middle one stays.
 */
type Colours = readonly [string, string, string];
const grey: Colours = ['var(--pale-grey)', 'var(--pale-grey)', '#ebebeb'];
const mixed: Colours = ['var(--teal)', 'var(--gold)', '#ff4d4d'];
const physical: Colours = ['#ba1313', 'var(--red)', 'var(--gold)'];
const magic: Colours = ['#0056eb', 'var(--blue)', 'var(--teal)'];
const violet: Colours = ['#6e07b8', '#8b14e0', '#ebebeb'];

/** Of a skill that the game doesn't know yet. */
const PLAIN = ['var(--white)', 'var(--white)'];

/**
 * Shared by hindrances, by kinds missing from the table and by skills with no uses left.
 */
const greyLabels = { counter: grey, activate: grey };

/** Colours that run through the labels "Counter" and "Activate". */
const labelColours: Record<SkillKind, { counter: Colours; activate: Colours }> = {
  [SkillKind.adaptive]: { counter: physical, activate: physical },
  [SkillKind.physical]: { counter: physical, activate: physical },
  [SkillKind.magic]: { counter: magic, activate: magic },
  [SkillKind.heal]: { counter: grey, activate: ['#17a8eb', '#2db7f7', '#ebebeb'] },
  [SkillKind.shield]: { counter: grey, activate: violet },
  [SkillKind.support]: { counter: grey, activate: violet },
  [SkillKind.hindrance]: greyLabels,
};

/**
 * Just the first two kinds count, and their order matters: physical before magic gives the mixed
 * colours, magic before physical gives plain magic ones. An adaptive skill follows its user: with
 * `damageKind` 0 it keeps its own entry, which is the physical colours, and with any other value
 * it takes the magic ones.
 */
const labelColoursOf = ({ kinds }: SkillRecord, damageKind: number) => {
  const [first, second] = kinds;
  if (first === SkillKind.physical && second === SkillKind.magic) return { counter: mixed, activate: mixed };
  // A newer server may know more kinds.
  return labelColours[first === SkillKind.adaptive && damageKind !== 0 ? SkillKind.magic : first!] ?? greyLabels;
};

const across = (colours: readonly string[]): string => `linear-gradient(105deg, ${colours.join()})`;

/** A text through which its colours seem to flow: it fades to and fro between two fillings. */
const FlowingText = ({ children, colours }: { children: string; colours: Colours }) => (
  <span className={styles.label}>
    <OutlinedText outline={4} gradient={across(colours)}>
      {children}
    </OutlinedText>
    <OutlinedText className={styles.flow} outline={0} gradient={across(colours.toReversed())}>
      {children}
    </OutlinedText>
  </span>
);

interface Props {
  entry: UsableSkill;
  user: SkillUser;
  /**
   * Undefined where a tap uses the skill without a choice to confirm. Otherwise true stands for
   * Counter and false for Activate.
   */
  counterMode: boolean | undefined;
  onUse: (counter: boolean) => void;
  onClose: () => void;
}

/** What a skill does, and the two ways of using it. */
export const SkillSheet = observer(({ entry, user, counterMode, onUse, onClose }: Props) => {
  const { skill, limit, left } = entry;
  const record = skillAt(skill);
  const found = skillElementColours(record, user.element);
  // An empty list would leave the name's gradient without stops and the outlines without a colour.
  const colours = found.length > 0 ? found : PLAIN;
  // A limit of 0 means unlimited, and `left` is then ignored. With limit 3 and `left` 0 the labels
  // turn grey, but a tap still reaches `onUse`, so it is up to the receiver to decide what
  // happens.
  const usable = limit === 0 || left > 0;
  const labels = usable ? labelColoursOf(record, user.damageKind) : greyLabels;
  // When false, the Counter picture is grey and its outline pale. The button itself stays
  // tappable.
  const strikes = canCounter(record);

  // Builds either button, with `name` deciding what `onUse` gets. `aria-pressed` is left off while
  // `counterMode` is undefined, so the buttons are announced as plain ones; with `counterMode`
  // false, Activate is pressed and Counter is not.
  const action = (name: 'Counter' | 'Activate', icon: number, outline: string | undefined, label: Colours) => {
    const counter = name === 'Counter';
    return (
      <button
        type="button"
        className={counter ? styles.counter : styles.activate}
        aria-label={name}
        aria-pressed={counterMode === undefined ? undefined : counter === counterMode}
        onClick={() => onUse(counter)}
      >
        <span className={styles.picture} data-spot="ways to use a skill" style={{ '--outline': outline }}>
          <GameIcon source={`icons/${icon}.png`} width="17.5cqh" height="17.5cqh" greyscale={counter && !strikes} />
        </span>
        <FlowingText colours={label}>{name}</FlowingText>
      </button>
    );
  };

  // Counter is outlined in the first element colour and Activate in the last, so a skill with two
  // elements shows one on each side. The word "adaptive" in the description is replaced by the
  // user's real damage kind; the match is case-sensitive, so a capitalised "Adaptive" stays as it
  // is.
  return (
    <>
      <div className={styles.info}>
        <header className={styles.title}>
          {limit > 0 && (
            <span className={styles.uses}>
              {left}/{limit}
            </span>
          )}
          <OutlinedText className={styles.name} outline={0} gradient={`linear-gradient(to right, ${colours.join()})`}>
            {record.name}
          </OutlinedText>
        </header>
        <p className={styles.description}>
          <Description text={record.description.replaceAll('adaptive', user.damageKind === 0 ? 'physical' : 'magic')} />
        </p>
      </div>
      <div className={styles.actions} data-spot="ways to use a skill">
        {action('Counter', 39, strikes && !record.plainCounter ? colours[0] : '#d5e8e7', labels.counter)}
        <button type="button" className={styles.close} aria-label="Back" onClick={onClose}>
          <GameIcon source={skillPicture(skill, user)} width="12.5cqh" height="12.5cqh" />
          <span className={styles.hint}>
            <BackGlyph />
          </span>
        </button>
        {action('Activate', 40, colours.at(-1), labels.activate)}
      </div>
    </>
  );
});
