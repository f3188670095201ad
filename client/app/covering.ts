import { observable } from 'mobx';

/** Somebody explains the screen, or tells more in front of it: what lies below can't be used meanwhile. */
export const covering = observable.box(false);
