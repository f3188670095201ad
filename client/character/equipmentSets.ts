/*
 * Clears and renames equipment sets. Both actions send a request and change the store when the
 * answer is done; if no answer comes, they refresh the data concerned, as the outcome is unknown.
 * The label editor keeps the typed text in a draft and hands it to the rename action on closing.
 */
import { makeAutoObservable } from 'mobx';
import { clearSet, renameSet, SetStatus } from '../../protocol/messages/armory.ts';
import { isLabel, LONGEST_LABEL } from '../../rules/characterName.ts';
import { clearedSet, labelSet } from '../../rules/equipmentSets.ts';
import { openPanel } from '../app/overlays.ts';
import { playerAction } from '../app/playerAction.ts';
import { elder, undelivered, villageGuard } from '../app/speakers.ts';
import { dataStore } from '../store/dataStore.ts';
import { changesOf, valuesIn } from '../store/playerValues.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    setLabel: { set: number; draft: LabelDraft };
  }
}

export const clearEquipmentSet = playerAction({
  exchange: clearSet,
  request: (set: number) => ({ set }),
  // Sets count from 0 in the data but from 1 for the player, so set 0 is called Set 1.
  ask: (set) => ({
    title: 'Clear Equipment',
    message: `\n\nDo you want to remove all equipment from Set ${set + 1}?`,
    icon: 'icons/41.png',
    button: 'Confirm',
  }),
  answers: {
    [SetStatus.done]: { store: ({ read }, _answer, set) => changesOf(clearedSet(valuesIn(read), { set })) },
  },
  otherwise: { say: undelivered(4) },
  unanswered: { say: undelivered(4), refresh: ['dungEquipSet', 'eqSL'] },
});

interface Label {
  set: number;
  label: string;
}

/**
 * An unchanged label gives a reason without a message, so nothing is said. An empty label is
 * allowed. A label whose beginning would be valid is called too long, even if a forbidden
 * character follows after the cut.
 */
const reasonAgainst = ({ set, label }: Label) => {
  if (label === dataStore.read('eqSL')[set]) return {};
  if (label === '' || isLabel(label)) return undefined;
  if (isLabel(label.slice(0, LONGEST_LABEL))) return { say: elder('The label is meant to be shorter than that', 2) };
  return { say: villageGuard('This set name contains forbidden characters') };
};

export const renameEquipmentSet = playerAction({
  exchange: renameSet,
  request: ({ set, label }: Label) => ({ set, label }),
  check: reasonAgainst,
  answers: {
    [SetStatus.done]: { store: ({ read }, _answer, label) => changesOf(labelSet(valuesIn(read), label)) },
  },
  unanswered: { say: undelivered(), refresh: ['eqSL'] },
});

/** A label while it is typed. */
class LabelDraft {
  constructor(public text: string) {
    // Bound methods let a view pass `type` on as a handler without losing the draft.
    makeAutoObservable(this, {}, { autoBind: true });
  }

  type(text: string): void {
    this.text = text;
  }
}

/** The label counts as soon as the panel is closed. */
export const openSetLabelEditor = (set: number): void => {
  const draft = new LabelDraft(dataStore.read('eqSL')[set]!);
  openPanel('setLabel', { set, draft }, { onClose: () => renameEquipmentSet({ set, label: draft.text }) });
};
