/*
 * Lists the looks a player can choose from and changes what the own character wears. `lookChoices`
 * reads the stored values and catalogues anew at each call. The wearing actions first try the wish
 * against the local rules, send it only if these allow it, and write to `basicData` once the
 * server agrees. Where the server disagrees or stays silent, the values concerned are fetched
 * again, since the local ones may be out of date.
 */
import { LookStatus, toggleBadge, type WornSort, wearSkin, wearVisual } from '../../protocol/messages/players.ts';
import { OwnedSort } from '../../protocol/messages/refresh.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import type { Colour } from '../../rules/numbers.ts';
import { wearSkin as dress, skinsForPaths, wear, wornSorts } from '../../rules/players/looks.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { BusyFlag, playerAction, refusal } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { closePanel, openSidePanel } from '../app/sidePanel.ts';
import { chief, elder, lobbyGirl, undelivered } from '../app/speakers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { showColourPicker } from '../character/colourPicker.ts';
import { dataStore } from '../store/dataStore.ts';
import type { Read } from '../store/keys.ts';
import { playerValues } from '../store/playerValues.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { travelToArea } from '../village/villageMap.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    lookPicker: object;
  }
}

/** Whose skins the picker shows, as a `PathCode`; 0 for all. It stays so until the player changes it. */
export const skinFilter = screenState(() => ({ path: 0 }));

/** Titles that are owned come first, and the highest levels among them. */
const titleChoices = (): number[] => {
  const { basicData, titles } = playerValues;
  const { titles: table } = catalogues;
  // The level limit holds for owned titles too. One that is hidden until owned shows up only when
  // it is in `titles`.
  const isShown = (title: number) =>
    table[title]!.minLevel <= basicData.level && (titles.includes(title) || !table[title]!.hiddenUntilOwned);
  // A title's number is its place in the table. With equal ownership and level the lower number
  // comes first, so the order never depends on chance.
  return [...table.keys()]
    .filter(isShown)
    .sort(
      (one, other) =>
        +titles.includes(other) - +titles.includes(one) || table[other]!.minLevel - table[one]!.minLevel || one - other,
    );
};

/** What the character can put on comes before what another path could wear; what was found or bought before the rest. */
const skinChoices = (): number[] => {
  const { skins: table } = catalogues;
  const wearable = skinsForPaths(playerValues, table);
  // Owned skins the character can't wear now. Numbers the catalogue doesn't know are dropped,
  // since the sorting below reads their records; free skins of other paths are left out.
  const others = playerValues.skins.filter((skin) => table[skin] && !table[skin].free && !wearable.includes(skin));
  // Skins that aren't free come first, as `false` counts 0 and `true` 1; then the higher path
  // number, then the lower skin number.
  const inOrder = (skins: number[]) =>
    skins.sort(
      (one, other) => +table[one]!.free - +table[other]!.free || table[other]!.path - table[one]!.path || one - other,
    );
  // Each group is sorted by itself. One sort over both would let another path's skin slip in
  // before a wearable one.
  const all = [...inOrder(wearable), ...inOrder(others)];
  return skinFilter.path === 0 ? all : all.filter((skin) => table[skin]!.path === skinFilter.path);
};

/** What players can choose from, by `OwnedSort`. What came last stands first. */
export const lookChoices = {
  [OwnedSort.titles]: titleChoices,
  [OwnedSort.skins]: skinChoices,
  // `toReversed` makes a copy, so the stored list keeps its order, which a plain `reverse` would
  // turn around.
  [OwnedSort.hpFlares]: () => playerValues.flaresHP.toReversed(),
  [OwnedSort.profileFlares]: () => playerValues.flaresProfile.toReversed(),
  [OwnedSort.rankingFlares]: () => playerValues.flaresRanking.toReversed(),
};

/**
 * The table is picked at each call, so a catalogue replaced in the meantime counts. A number the
 * table lacks gives `undefined`, which the rules have to deal with.
 */
const rowOf = ({ sort, number }: Visual): { minLevel: number } | undefined =>
  ({
    [OwnedSort.titles]: catalogues.titles,
    [OwnedSort.hpFlares]: catalogues.hpFlares,
    [OwnedSort.profileFlares]: catalogues.profileFlares,
    [OwnedSort.rankingFlares]: catalogues.rankingFlares,
  })[sort][number];

const refusals: Record<number, ReturnType<typeof chief>> = {
  [LookStatus.levelTooLow]: chief("You can't use this on your active character yet."),
  [LookStatus.notOwned]: chief('This title is not yet available to you.'),
  [LookStatus.withoutPath]: chief("You don't have the Path required to use this."),
};
/**
 * The rules return either an object, when the look can be worn, or a `LookStatus` number saying
 * why not. An object gives `false` here, which lets the request go out.
 */
const refusalOf = (outcome: object | LookStatus) => typeof outcome === 'number' && refusal(refusals[outcome]!);

interface Visual {
  sort: WornSort;
  number: number;
}

/**
 * Shared by `wearLook` and `wearOwnSkin`, as both change the look in `basicData`; while one is
 * under way the other counts as busy too.
 */
const busy = new BusyFlag();

/** Wears a title or a flare. */
export const wearLook = playerAction({
  exchange: wearVisual,
  busy,
  request: (visual: Visual) => visual,
  // A look already worn ends here with an empty refusal: no message, no request.
  check: (visual) =>
    playerValues.basicData[wornSorts[visual.sort].worn] === visual.number
      ? {}
      : refusalOf(wear(playerValues, visual, rowOf(visual))),
  sound: MenuSound.tap,
  answers: {
    [LookStatus.worn]: {
      // `wornSorts` names the field for this sort. The rest of `basicData` is read when the answer
      // comes, so changes made while waiting aren't overwritten by older values.
      store: ({ read }, _answer, { sort, number }) => ({
        basicData: { ...read('basicData'), [wornSorts[sort].worn]: number },
      }),
    },
    [LookStatus.notOwned]: {
      say: undelivered(),
      // The local check had let this through, so the list of what is owned must differ from the
      // server's. Only that sort is fetched again.
      after: (_answer, { sort }) => storeRefresh(wornSorts[sort].owned),
    },
  },
  unanswered: { refresh: ['basicData'] },
});

interface Dress {
  skin: number;
  colour: Colour;
}

/** Wears a skin in a colour. */
export const wearOwnSkin = playerAction({
  exchange: wearSkin,
  busy,
  // The server takes three bytes and no opacity. `>>` turns a colour such as 0xff112233 negative,
  // but the mask keeps just eight bits, giving 17, 34 and 51.
  request: ({ skin, colour }: Dress) => ({
    skin,
    red: (colour >> 16) & 0xff,
    green: (colour >> 8) & 0xff,
    blue: colour & 0xff,
  }),
  check: (wish) => {
    const { skin, colour } = playerValues.basicData;
    // Both have to match: the same skin in another colour is a new wish and goes to the server.
    if (skin === wish.skin && colour === wish.colour) return {};
    return refusalOf(dress(playerValues, wish, catalogues.skins[wish.skin]));
  },
  sound: MenuSound.tap,
  // Turns `false` and `true` into 0 and 1, the keys of `answers`.
  statusOf: ({ accepted }) => +accepted,
  answers: {
    0: { say: undelivered(), refresh: ['skins'] },
    1: { store: ({ read }, _answer, wish) => ({ basicData: { ...read('basicData'), ...wish } }) },
  },
  unanswered: { say: undelivered(), refresh: ['basicData', 'skins'] },
});

/** Paints what the character wears in another colour. */
export const changeColour = async (): Promise<void> => {
  // The picker starts from the present colour. If that same colour comes back, the check in
  // `wearOwnSkin` ends the matter without a request.
  const { skin, colour } = playerValues.basicData;
  await wearOwnSkin({ skin, colour: await showColourPicker(skin, colour) });
};

const withBadge = (read: Read, communityBadge: boolean) => ({ basicData: { ...read('basicData'), communityBadge } });

/** Tells on the own profile card that the player can be met in the community's chat, or no longer. */
export const toggleCommunityBadge = playerAction({
  exchange: toggleBadge,
  // Nothing tells the server which way to switch; it flips its own value and answers with the new
  // one.
  request: () => ({}),
  // Only switching the badge on needs a question. Taking it off goes ahead at once.
  ask: () =>
    playerValues.basicData.communityBadge
      ? undefined
      : {
          title: 'Discord Badge',
          message:
            "You can add a Discord badge to your Adventurer Profile to let other players know they can find you on Emberholt's Discord community!\n\nIf you haven't joined yet, you can find the link in the Options menu!",
          icon: 'icons/discord.svg',
          button: 'Enable',
        },
  statusOf: ({ badge }) => +badge,
  answers: {
    0: { store: ({ read }) => withBadge(read, false) },
    1: { store: ({ read }) => withBadge(read, true), say: lobbyGirl("I'll add this to your Profile then!") },
  },
  lost: {
    in: ['basicData'],
    // Compares the badge as stored now with the one from before the request. If it was on and is
    // now off, the answer becomes `{ badge: false }` and is handled like one that arrived; if
    // nothing changed, `false` says that the toggle didn't happen.
    answer: (_given, { basicData }) => {
      const { communityBadge: badge } = playerValues.basicData;
      return badge !== basicData.communityBadge && { badge };
    },
  },
});

/** Lets players choose how others see them. Without a path there is nothing to wear yet. */
export const openLookPicker = (): void => {
  // Free skins count here as well, so a path is enough and nothing has to be owned.
  if (skinsForPaths(playerValues, catalogues.skins).length > 0) {
    openSidePanel('lookPicker', {});
    return;
  }
  showNpcMessage(elder('You have yet to pick a Path. Go put your first point in the Mastery Chamber!', 4));
  travelToArea(MapAreas.mastery);
};

/** Everything there has been looked at. Heroes are shown in the arena. */
export const closeLookPicker = (): void => {
  // A list's place is its `OwnedSort`, so emptied lists stay in the array; removing them would
  // shift the others to the wrong sort.
  dataStore.update('newUnlockables', (waiting) =>
    waiting.map((numbers, sort) => (sort === OwnedSort.heroes ? numbers : [])),
  );
  closePanel();
};
