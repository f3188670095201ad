import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { MonsterKind } from '../../protocol/catalogues/records.ts';
import { floorsForLevel, isOnFloor } from '../../rules/levels.ts';
import { screenState } from '../app/screenState.ts';
import { catalogues, monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';

export const CaptureFilter = { all: 0, missing: 1, captured: 2 } as const;
export type CaptureFilter = (typeof CaptureFilter)[keyof typeof CaptureFilter];

/** Monsters with a card, on the floors that are open to the player. */
export const listedMonsters = (): number[] => {
  const open = floorsForLevel(currentLevel());
  return catalogues.monsters.flatMap(({ hidden, kind, floor }, monster) =>
    monster > 0 && !hidden && kind !== MonsterKind.unlisted && floor <= open ? [monster] : [],
  );
};

/** The list as the player left it. */
export const bestiaryModel = screenState(() => ({
  floorFilter: 0 as FloorNumber | 0,
  captureFilter: CaptureFilter.all as CaptureFilter,
  bossesOnly: false,
  /** The first floor is at the foot. */
  place: { foot: 0 },
  get isFiltered(): boolean {
    return this.floorFilter > 0 || this.captureFilter !== CaptureFilter.all;
  },

  /** The highest floor first, and bosses first on each. */
  get monsters(): number[] {
    const { floorFilter, captureFilter, bossesOnly } = this;
    const rank = (monster: number) => 2 * monsterAt(monster).floor + (monsterAt(monster).boss ? 1 : 0);
    return listedMonsters()
      .filter((monster) => {
        const record = monsterAt(monster);
        const captured = dataStore.read('bestiaryData')[monster]?.captured ?? false;
        if (floorFilter > 0 && !isOnFloor(record.floor, floorFilter)) return false;
        if (captureFilter !== CaptureFilter.all && captured !== (captureFilter === CaptureFilter.captured))
          return false;
        return record.boss || !bossesOnly;
      })
      .sort((one, other) => rank(other) - rank(one) || other - one);
  },
}));

type Choice = Partial<Pick<typeof bestiaryModel, 'floorFilter' | 'captureFilter' | 'bossesOnly'>>;

/** A new choice begins at the first floor again. */
export const filterMonsters = (choice: Choice): void => bestiaryModel.put({ ...choice, place: { foot: 0 } });
