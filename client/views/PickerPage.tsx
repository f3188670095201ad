import { type Key, type ReactNode, useState } from 'react';
import { closePanel } from '../app/sidePanel.ts';
import { useDialog } from '../app/useDialog.ts';
import { CornerToggleButton } from './CornerToggleButton.tsx';
import { DownGlyph, UpGlyph } from './glyphs.ts';
import { LoadingSquares } from './LoadingSquares.tsx';
import { LongList } from './LongList.tsx';
import { PanelCloseButton } from './PanelCloseButton.tsx';
import styles from './PickerPage.module.css';

interface FrameProps {
  /** Stands on a dark band. `h1` and `p` look as they should. */
  header?: ReactNode;
  /** What stands in the lower corners, such as a `CornerTab` with a filter. */
  corners?: ReactNode;
  onClose?: () => void;
  /** Takes the place between header and foot, and fades out towards the foot. */
  children: ReactNode;
}

/** The page of a picker: header, contents, corners and the cross that closes it. */
export const PickerFrame = ({ header, corners, onClose = closePanel, children }: FrameProps) => (
  <div ref={useDialog<HTMLDivElement>(onClose)} tabIndex={-1} className={styles.page}>
    {header && <header className={styles.header}>{header}</header>}
    <div className={styles.contents}>{children}</div>
    {corners}
    <div className={styles.close}>
      <PanelCloseButton onClick={onClose} />
    </div>
  </div>
);

interface Props<T> extends Omit<FrameProps, 'children'> {
  /** In their usual order; undefined while they load. `usePickerEntries` makes them. */
  entries: readonly T[] | undefined;
  keyOf: (entry: T) => Key;
  /** CSS length, with the gap to the next one. */
  entryHeight: string;
  columns?: number;
  /** Players can turn the order round. */
  ordered?: boolean;
  /** So many entries at the head stay there then. */
  pinned?: number;
  children: (entry: T) => ReactNode;
}

/** Where players choose one thing from a list. */
export const PickerPage = <T,>(props: Props<T>) => {
  const { entries, keyOf, entryHeight, columns, ordered, pinned = 0, children, corners, ...frame } = props;
  const [reversed, setReversed] = useState(false);
  const arrow = ordered && entries && entries.length - pinned > 1 && (
    <CornerToggleButton
      label="Reverse order"
      side="right"
      bottom="2.5cqh"
      fade={250}
      on={reversed}
      onClick={() => setReversed(!reversed)}
    >
      <span className={styles.arrows} data-reversed={reversed}>
        <UpGlyph />
        <DownGlyph />
      </span>
    </CornerToggleButton>
  );
  return (
    <PickerFrame
      {...frame}
      corners={
        <>
          {corners}
          {arrow}
        </>
      }
    >
      {entries ? (
        <LongList
          items={reversed ? [...entries.slice(0, pinned), ...entries.slice(pinned).toReversed()] : entries}
          keyOf={keyOf}
          entryHeight={entryHeight}
          columns={columns}
          className={styles.list}
        >
          {children}
        </LongList>
      ) : (
        <div className={styles.loading}>
          <LoadingSquares size="35cqw" ringWidth="3px" />
        </div>
      )}
    </PickerFrame>
  );
};

interface EntryProps {
  label: string;
  /** It is worn, pinned or placed now. */
  chosen: boolean;
  /** Another border than the usual dark one, as a CSS colour. */
  border?: string;
  dimmed?: boolean;
  onClick: () => void;
  children: ReactNode;
}

/** A dark box to tap, with a golden border around what is chosen now. */
export const PickerEntry = ({ label, chosen, border, dimmed, onClick, children }: EntryProps) => (
  <button
    type="button"
    aria-label={label}
    aria-pressed={chosen}
    className={styles.entry}
    data-dimmed={dimmed}
    style={{ borderColor: chosen ? 'var(--gold)' : border }}
    onClick={onClick}
  >
    {children}
  </button>
);
