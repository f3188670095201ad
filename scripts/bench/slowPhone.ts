import type { CDPSession } from 'playwright-core';

/** The processor of a phone, as a part of this machine's. */
const SLOWDOWN = 4;

export const slowDown = (session: CDPSession) => session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

export const fullSpeed = (session: CDPSession) => session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
