import { describe, expect, it } from 'vitest';
import { FightOutcome } from '../../../protocol/messages/partyFight.ts';
import type { Game } from '../../game.ts';
import { gatherFighters, playersOf, type ScriptedFighter } from '../../testing/scriptedFighter.ts';
import { startTestServer } from '../../testing/testServer.ts';
import { runningPartOf } from './runningFights.ts';
import { startPartyFight } from './startPartyFight.ts';

/** Plays until the end as clients do: they strike, and ask from time to time whether they missed something. */
const playToEnd = (game: Game, fighters: ScriptedFighter[]): void => {
  for (let round = 0; round < 400 && fighters.some(({ isInFight }) => isInFight); round++) {
    for (const fighter of fighters) fighter.strike();
    game.clock.move(30_000);
    for (const fighter of fighters) if (fighter.isInFight) fighter.sync();
  }
};

describe('a party fight', () => {
  it('goes through all rooms to its end', async () => {
    const { game } = await startTestServer();
    const party = gatherFighters(game, ['Ana', 'Bea', 'Cid'], 9);
    startPartyFight(game, { place: 0, teams: [playersOf(party)] });
    playToEnd(game, party);
    expect(party.map(({ outcome }) => outcome)).toEqual(Array(3).fill(party[0]!.outcome));
    expect(party[0]!.outcome).not.toBe(FightOutcome.goesOn);
    expect(runningPartOf(game, party[0]!.asker.character.player)).toBeUndefined();
  });
});
