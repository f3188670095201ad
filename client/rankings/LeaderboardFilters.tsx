/*
 * Draws the popup in which a player narrows the current leaderboard by floor, arena tier, final
 * path, hero or week. Each dropdown reads its selection from the shared `leaderboard` store and
 * writes it back through `chooseFilter`, so nothing is kept here. The kind of board decides which
 * dropdowns appear, and `hasPathFilter` decides about the path.
 */
import { observer } from 'mobx-react-lite';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { arenaTierNames } from '../../rules/arena.ts';
import { FLOOR_COUNT } from '../../rules/numbers.ts';
import { masteryPathInfos } from '../../rules/stats/masteryPaths.ts';
import { catalogues } from '../catalogue/tables.ts';
import { FinalPathBadge } from '../players/FinalPathBadge.tsx';
import { dataStore } from '../store/dataStore.ts';
import { CornerPopupButton } from '../views/CornerPopupButton.tsx';
import { Dropdown } from '../views/Dropdown.tsx';
import { allOption, floorOption, optionOf, pictureOption, textOption } from '../views/filters.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { chooseFilter, hasPathFilter, isFiltered, leaderboard } from './leaderboard.ts';

/**
 * The index counts from 0 and floors from 1, so index 0 becomes floor 1.
 */
const floors = Array.from({ length: FLOOR_COUNT }, (_, floor) => floorOption((floor + 1) as FloorNumber));

/**
 * Unlike the other filters, a board is always for one floor, so there is no option for all.
 * Picking the current floor again does nothing.
 */
const FloorFilter = observer(() => (
  <Dropdown
    label="Floor"
    options={floors}
    selected={leaderboard.floor as FloorNumber}
    onChange={(floor) => floor !== leaderboard.floor && chooseFilter({ floor })}
  />
));

/**
 * Options are one above the index, which leaves 0 for no choice, but icons follow the index: the
 * first tier is option 1 with `icons/94b.png`.
 */
const TierFilter = observer(() => (
  <Dropdown
    label="Tier"
    options={[
      allOption,
      ...arenaTierNames.map((name, tier) => pictureOption(tier + 1, name, `icons/${94 + tier}b.png`)),
    ]}
    selected={leaderboard.filters.tier}
    onChange={(tier) => chooseFilter({ tier })}
  />
));

/**
 * The first three entries are skipped, so the one at index 3 becomes path 1.
 */
const PathFilter = observer(() => (
  <Dropdown
    label="Path"
    options={[
      allOption,
      ...masteryPathInfos
        .slice(3)
        .map(({ name }, path) =>
          optionOf(path + 1, name, <FinalPathBadge finalPath={path + 1} size="min(7cqh, 8cqw)" />),
        ),
    ]}
    selected={leaderboard.filters.finalPath}
    onChange={(finalPath) => chooseFilter({ finalPath })}
  />
));

const HERO = 'min(8cqh, 10cqw)';

/**
 * Entry 0 is left out, and adding one after the slice makes the option equal to the hero's index
 * in the catalogue.
 */
const HeroFilter = observer(() => (
  <Dropdown
    label="Hero"
    options={[
      allOption,
      ...catalogues.heroes
        .slice(1)
        .map(({ name, skin, colour }, hero) =>
          optionOf(
            hero + 1,
            name,
            <GameIcon source={`skins/${skin}.png`} recolour={colour} mirrored width={HERO} height={HERO} />,
          ),
        ),
    ]}
    selected={leaderboard.filters.hero}
    onChange={(hero) => chooseFilter({ hero })}
  />
));

/**
 * With `week` at 3 the options are w1 to w3. At 0 only the option for all is left.
 */
const WeekFilter = observer(() => (
  <Dropdown
    label="Week"
    options={[
      allOption,
      ...Array.from({ length: dataStore.read('arenaWeeklyData').week }, (_, week) =>
        textOption(week + 1, `w${week + 1}`),
      ),
    ]}
    selected={leaderboard.filters.week}
    onChange={(week) => chooseFilter({ week })}
  />
));

/** Narrows the board that is shown. */
export const LeaderboardFilters = observer(() => {
  const { kind } = leaderboard;
  const hasPaths = hasPathFilter(kind);
  const widths = { floors: hasPaths ? '32.5cqw' : '20cqw', arena: '65cqw', grandDungeon: '25cqw' };
  // The path is the only filter this board can have, so without it the popup would open empty.
  if (kind === 'grandDungeon' && !hasPaths) return null;
  return (
    <CornerPopupButton label="Filters" highlighted={isFiltered(kind)} panelWidth={widths[kind]}>
      {kind === 'floors' && <FloorFilter />}
      {kind === 'arena' && <TierFilter />}
      {hasPaths && <PathFilter />}
      {kind === 'arena' && (
        <>
          <HeroFilter />
          <WeekFilter />
        </>
      )}
    </CornerPopupButton>
  );
});
