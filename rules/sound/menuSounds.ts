/** What players hear in the menus, by the places in `effects/menu.ts`. */
export const MenuSound = {
  volume: 1,
  dungeonEntry: 2,
  defeat: 3,
  /** A panel is put away. */
  closing: 4,
  /** On tabs, pages and choices. */
  click: 5,
  refusal: 6,
  masteryPoint: 7,
  /** A chest opens, a new level is reached, a monster is captured. */
  prize: 8,
  affinityPoint: 9,
  equipment: 10,
  layingDown: 11,
  purchase: 12,
  queues: 13,
  /** On buttons and whatever opens. */
  tap: 14,
  chat: 15,
  lastSeconds: 16,
  /** A number counts up. */
  counting: 17,
} as const;
export type MenuSound = (typeof MenuSound)[keyof typeof MenuSound];
