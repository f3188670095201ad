import { describe, expect, it } from 'vitest';
import { FightOutcome } from '../../../protocol/messages/partyFight.ts';
import { openAccount } from '../../accounts/signUp.ts';
import * as areas from '../../areas.ts';
import { Dispatch } from '../../dispatch.ts';
import { reachLevel } from '../../gains.ts';
import type { Game } from '../../game.ts';
import { ScriptedFighter } from '../../testing/scriptedFighter.ts';
import { startTestServer } from '../../testing/testServer.ts';
import { runningPartOf } from './runningFights.ts';
import { startPartyFight } from './startPartyFight.ts';

const gather = (game: Game, names: string[], level = 1, isLost?: () => boolean): ScriptedFighter[] => {
  const dispatch = new Dispatch(game, Object.values(areas).flat());
  return names.map((name) => {
    const outcome = openAccount(game, {}, { path: 1, colour: 0xff112233, name });
    if (outcome.status !== 0) throw new Error('refused');
    const { account } = outcome;
    const character = account.characters[0]!;
    reachLevel(game, account, character, level);
    return new ScriptedFighter(game, dispatch, { game, account, character }, isLost);
  });
};

const playersOf = (fighters: ScriptedFighter[]) => fighters.map(({ asker }) => asker.character.player);

/** Plays until the end as clients do: they strike, and ask from time to time whether they missed something. */
const playToEnd = (game: Game, fighters: ScriptedFighter[]): void => {
  for (let round = 0; round < 400 && fighters.some(({ outcome }) => outcome === FightOutcome.goesOn); round++) {
    for (const fighter of fighters) fighter.strike();
    game.clock.move(30_000);
    for (const fighter of fighters) if (fighter.outcome === FightOutcome.goesOn) fighter.sync();
  }
};

describe('a party fight', () => {
  it('goes through all rooms to its end', async () => {
    const { game } = await startTestServer();
    const party = gather(game, ['Ana', 'Bea', 'Cid'], 9);
    startPartyFight(game, { place: 0, teams: [playersOf(party)] });
    playToEnd(game, party);
    expect(party.map(({ outcome }) => outcome)).toEqual(Array(3).fill(party[0]!.outcome));
    expect(party[0]!.outcome).not.toBe(FightOutcome.goesOn);
    expect(runningPartOf(game, party[0]!.asker.character.player)).toBeUndefined();
  });
});
