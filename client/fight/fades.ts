/** So long the result of a fight takes to cover the scene, which changes behind it then. */
export const RESULT_FADE = 250;

/** By then nobody sees the page of a fight any more that the player has left. */
export const PAGE_FADE = 1_000;
