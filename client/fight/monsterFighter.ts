import { MonsterKind } from '../../protocol/catalogues/records.ts';
import { FighterKind } from '../../rules/enumerations.ts';
import { gameEventOf } from '../../rules/events.ts';
import { type FloorIndex, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { catalogues, monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { type Fighter, newFighter } from '../store/fightValues.ts';

export const isKeeper = (monster: number): boolean => monsterAt(monster).kind === MonsterKind.keeper;

/** After a won room: only a Dungeon Keeper can still follow, or nobody. `next` is 0 when nobody does. */
export const regularRoomsDone = (beaten: number, next: number): boolean =>
  next > 0 ? isKeeper(next) : !isKeeper(beaten);

/** The HP bars of the Grand Dungeon's monsters. Those of the floors change with every second one. */
const GRAND_DUNGEON_THEME = 4;

/** During an event, monsters wear its HP bars. */
const themeOf = (monster: number, floor: FloorIndex): number => {
  const [ordinary, boss] = gameEventOf(dataStore.read('eventData').event)?.themes ?? [0, 0];
  const theme = monsterAt(monster).boss ? boss : ordinary;
  return theme || (floor === GRAND_DUNGEON ? GRAND_DUNGEON_THEME : Math.floor(floor / 2));
};

/** A monster as it comes into a fight, in full strength. */
export const monsterFighter = (monster: number, level: number, maxHp: number, floor: FloorIndex): Fighter => {
  const empty = newFighter();
  const { name, sizeClass } = monsterAt(monster);
  const picture = monster < catalogues.monsters.length ? `monsters/${monster}.png` : 'icons/72.png';
  return {
    ...empty,
    kind: FighterKind.monster,
    id: monster,
    level,
    looks: { ...empty.looks, name, picture, sizeClass, sprite: monster, hpFlare: themeOf(monster, floor) },
    vitals: { ...empty.vitals, maxHp, hp: maxHp, hpCap: maxHp },
  };
};
