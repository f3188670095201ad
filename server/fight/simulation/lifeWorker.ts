/*
 * Answers each wish from the parent process with its life; needs a forked process, as
 * `process.send` is missing elsewhere.
 */
import { type LifeWish, lifeOf } from './lives.ts';

process.on('message', (wish) => process.send!(lifeOf(wish as LifeWish)));
