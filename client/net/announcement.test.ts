/*
 * Checks who hears news announced before, during and after listening, with and without
 * keepForFirst.
 */
import { expect, it } from 'vitest';
import { announcement } from './announcement.ts';

it('keeps news for the first listener only where that is wanted', () => {
  const heard: string[] = [];
  const [patient, passing] = [announcement<string>({ keepForFirst: true }), announcement<string>()];
  for (const news of [patient, passing]) {
    news.announce('early');
    const stop = news.listen((value) => heard.push(value));
    // Stops at once, so it adds neither a second 'early' nor a second 'now'.
    news.listen((value) => heard.push(value))();
    news.announce('now');
    stop();
    news.announce('late');
  }
  expect(heard).toEqual(['early', 'now', 'now']);
});
