/*
 * Shows dropped equipment or resources as a row of tappable tiles. `tilesOf` brings both sorts of
 * loot into the same tile props, so `LootTile` needs to know nothing about where they come from,
 * and each tile carries its own click handler that opens the matching detail. A list without loot
 * renders nothing at all.
 */
import { observer } from 'mobx-react-lite';
import { equipmentAt, resourceAt } from '../../catalogue/tables.ts';
import type { FightRewards } from '../../player/fightRewards.ts';
import { tierColours } from '../../views/colours.ts';
import { DISCARDED, showEquipmentDetail, showResourceDetail } from '../../views/equipmentDetail.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import styles from './RoomLootList.module.css';

const LootDivider = () => <div className={styles.divider} />;

interface TileProps {
  name: string;
  picture: string;
  /**
   * Index into `tierColours`. For equipment it is the level, counted from 0.
   */
  tier: number;
  /** Small, before the count. */
  times?: string;
  count: string;
  /**
   * Greys the picture. Resources leave it undefined.
   */
  discarded?: boolean;
  onClick: () => void;
}

const LootTile = ({ name, picture, tier, times, count, discarded, onClick }: TileProps) => {
  // A tier without colours of its own falls back to the first pair instead of failing on the
  // destructuring.
  const [left, right] = tierColours[tier] ?? tierColours[0];
  return (
    <button
      type="button"
      className={styles.tile}
      data-discarded={discarded}
      onClick={onClick}
      style={{ '--left': left, '--right': right }}
    >
      <OutlinedText className={styles.name} outline="0.045em">
        {name}
      </OutlinedText>
      <span className={styles.picture}>
        <GameIcon source={picture} width="1.1em" height="1.1em" greyscale={discarded} />
      </span>
      {times && (
        <OutlinedText className={styles.times} outline="0.08em">
          {times}
        </OutlinedText>
      )}
      <OutlinedText className={styles.count} outline="0.06em">
        {count}
      </OutlinedText>
    </button>
  );
};

/**
 * Exactly one of the two keys should be passed: `tilesOf` looks at whether `equipment` is present,
 * not at whether it holds anything, so an empty equipment list would hide resources given beside
 * it.
 */
type Loot = Pick<FightRewards, 'equipment'> | Pick<FightRewards, 'resources'>;

/**
 * Levels count from 0 but are shown from 1: a piece of level 2 takes colour pair 2 and reads "L3".
 * A resource that dropped 5 times is a single tile with a small "x" before "5".
 */
const tilesOf = (loot: Loot): TileProps[] =>
  'equipment' in loot
    ? loot.equipment.map(({ item, level, discarded }) => ({
        name: equipmentAt(item).name,
        picture: `equipment/${item}.png`,
        tier: level,
        count: `L${level + 1}`,
        discarded,
        onClick: () => showEquipmentDetail({ item, level, note: discarded ? DISCARDED : undefined, greyed: discarded }),
      }))
    : loot.resources.map(({ resource, count }) => ({
        name: resourceAt(resource).name,
        picture: `resources/${resource}.png`,
        tier: resourceAt(resource).tier,
        times: 'x',
        count: `${count}`,
        onClick: () => showResourceDetail(resource),
      }));

/** What a room dropped: pieces of equipment, or resources. A tap on one tells more. */
export const RoomLootList = observer(({ divider, ...loot }: Loot & { divider?: boolean }) => {
  const tiles = tilesOf(loot);
  // The divider goes too, so a caller can ask for one without checking first whether anything
  // dropped.
  if (tiles.length === 0) return null;
  return (
    <div>
      {divider && <LootDivider />}
      <div className={styles.tiles}>
        {tiles.map((tile, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same piece can drop twice
          <LootTile key={place} {...tile} />
        ))}
      </div>
    </div>
  );
});
