import type { Element } from '../../../protocol/catalogues/records.ts';
import { CaptureState } from '../../../protocol/messages/soloFight.ts';
import { FighterKind } from '../../../rules/enumerations.ts';
import type { FloorIndex } from '../../../rules/numbers.ts';
import { monsterAt } from '../../catalogue/tables.ts';
import { dataStore, defaultValueOf } from '../../store/dataStore.ts';
import { type Fighter, newFighter, newSoloFight } from '../../store/fightValues.ts';
import type { Read } from '../../store/keys.ts';
import { monsterFighter } from '../monsterFighter.ts';

export interface RunPlace {
  /** 1 or 2; 1 for the Grand Dungeon and for challenges. */
  dungeon: number;
  floor: FloorIndex;
  /** Who made the dungeon that is challenged. */
  makerId?: number;
}

/** The server's answer to somebody who enters a floor or a player-made dungeon. */
export interface OpenedFloor {
  rooms: number;
  /** Damage kind × 10 + element. */
  adaptive: number;
  heroHp: number;
  monster: number;
  /** In a player-made dungeon the monster has its own. */
  monsterLevel?: number;
  monsterHp: number;
}

const heroFighter = (read: Read, hp: number, adaptive: number): Fighter => {
  const empty = newFighter();
  const { level, name, skin, colour, hpFlare } = read('basicData');
  return {
    ...empty,
    kind: FighterKind.player,
    id: 1,
    level,
    looks: { ...empty.looks, name, picture: `skins/${skin}.png`, colour, sprite: skin, hpFlare },
    vitals: {
      ...empty.vitals,
      maxHp: hp,
      hp,
      hpCap: hp,
      damageKind: Math.floor(adaptive / 10),
      element: (adaptive % 10) as Element,
    },
  };
};

/** Stores a run as it begins. The page of the route "dung" shows it as soon as the player comes there. */
export const beginRun = ({ dungeon, floor, makerId = 0 }: RunPlace, opened: OpenedFloor): Promise<void> =>
  dataStore.updateMany((read) => {
    const { rooms, adaptive, heroHp, monster, monsterLevel = monsterAt(monster).level, monsterHp } = opened;
    const { run } = newSoloFight();
    const dungItems = read('dungItems');
    return {
      dungFightData: {
        run: { ...run, dungeon, floor, roomCount: rooms, makerId },
        hero: heroFighter(read, heroHp, adaptive),
        monster: monsterFighter(monster, monsterLevel, monsterHp, floor),
      },
      dungFightStatus: [[], []],
      dungSkillUsage: defaultValueOf('dungSkillUsage'),
      dungItems: { ...dungItems, capture: CaptureState.none },
      ...(dungItems.meals.some((meal) => meal > 0) && { lastMeal: dungItems.meals }),
    };
  });
