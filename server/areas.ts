/** All areas of the game. Each is a list of handlers; a new one needs its line here and nothing else. */
export { accounts } from './accounts/area.ts';
export { characters } from './accounts/characters.ts';
export { leaving } from './accounts/leaving.ts';
export { arenaSeason } from './arena/season.ts';
export { presets } from './armory/presets.ts';
export { catalogueUpdates } from './catalogues.ts';
export { notices } from './notices/area.ts';
export { players } from './players/area.ts';
export { following } from './players/following.ts';
export { party } from './players/party.ts';
export { daily } from './refreshes/daily.ts';
export { keyed } from './refreshes/keyedValues.ts';
export { stored } from './refreshes/stored.ts';
export { dailyChest } from './rewards/dailyChest.ts';
export { news } from './rewards/news.ts';
export { mapPins } from './village/mapPins.ts';
export { tutorials } from './village/tutorials.ts';
