import { MAX_RESOURCE } from '../../rules/numbers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { type Draft, storeTogether, withEntry } from './draft.ts';

/** The server has decided what the player gains. Here it becomes visible by the same rules, without asking again. */

/** Gives back how much came in: nobody holds more than 100 of a resource. */
export const addResource = ({ read, put }: Draft, resource: number, count: number): number => {
  if (resource < 1 || resource >= catalogues.resources.length) return 0;
  const resourceData = read('resourceData');
  const held = resourceData[resource]?.count ?? 0;
  const gained = Math.max(0, Math.min(count, MAX_RESOURCE - held));
  const entry = { count: held + gained, seen: true };
  if (gained > 0) put({ resourceData: withEntry(resourceData, resource, entry, { count: 0, seen: false }) });
  return gained;
};

/**
 * False when the player has the piece at that level or better. A better one takes the place of the old one, in the saved
 * sets too. `level` is 0 to 4.
 */
export const addEquipment = ({ read, put }: Draft, item: number, level: number): boolean => {
  const record = item > 0 ? catalogues.equipment[item] : undefined;
  const equipData = read('equipData');
  if (!record || level < 0 || level > 4 || (equipData[item]?.shownLevel ?? 0) > level) return false;
  put({
    equipData: withEntry(equipData, item, { shownLevel: level + 1, isNew: true }, { shownLevel: 0, isNew: false }),
    newEquipType: read('newEquipType').with(record.slotKind - 1, true),
    dungEquipSet: read('dungEquipSet').map((set) =>
      set.map((piece) => (piece.item === item && piece.level < level ? { item, level } : piece)),
    ),
  });
  return true;
};

export const gainResource = (resource: number, count: number): Promise<number> =>
  storeTogether((draft) => addResource(draft, resource, count));

export const gainEquipment = (item: number, level: number): Promise<boolean> =>
  storeTogether((draft) => addEquipment(draft, item, level));
