import { createContext } from 'react';
import type { OwnFirstSlot } from '../../../rules/numbers.ts';

/** Where the player stands among others, so that badges can say so. Undefined for somebody alone. */
export const OwnSlot = createContext<OwnFirstSlot | undefined>(undefined);
