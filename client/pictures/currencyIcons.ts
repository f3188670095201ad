/**
 * Names two icons in the form that `pictureUrl` looks up.
 */
export const COINS = 'icons/1.png';
export const SHARDS = 'icons/2.png';
