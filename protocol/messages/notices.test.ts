/*
 * Pins the shutdown warning to its bytes; the fixed mark goes out as 0, 1 though the values don't
 * name it.
 */
import { checkFrames } from '../testing/checkFrames.ts';
import { pushNotice } from './notices.ts';

checkFrames([['the server closes in 5 minutes', pushNotice, { notice: 0, minutes: 5 }, [5, 0, 0, 1, 0, 5]]]);
