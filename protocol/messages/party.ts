import { flag, u8 } from '../blocks.ts';
import { question } from '../exchange.ts';

/** Whether the player takes invitations. Leaves the party, all queues and open invitations in any case. */
export const setAvailability = question(43, { available: flag }, { status: u8 });
