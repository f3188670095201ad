/*
 * Plays scripted fights against a test server while some pushes get lost, and checks that the
 * players of each fight agree on its end. The setups take turns, so dungeons, a match with
 * villagers and a duel share one server and one clock. After a fight, outcome, HP and coins as the
 * players know them are held against the server's own state. Coins are compared as a difference,
 * since characters may carry them from fight to fight.
 */
import { expect, it, vi } from 'vitest';
import { FightOutcome } from '../../../protocol/messages/partyFight.ts';
import { ARENA, GRAND_DUNGEON, type Place } from '../../../rules/numbers.ts';
import { randomNumbers } from '../../chance.ts';
import type { Game } from '../../game.ts';
import { gatherFighters, playersOf } from '../../testing/scriptedFighter.ts';
import { startTestServer } from '../../testing/testServer.ts';
import { startPartyFight } from './startPartyFight.ts';

vi.setConfig({ testTimeout: 120_000 });

/**
 * With 60 fights, each of the five setups is played twelve times.
 */
const FIGHTS = Number(process.env.FIGHTS ?? 60);
const LOST = 0.1;
const places: { place: Place; level: number; teams: (players: number[], villagers: number[]) => number[][] }[] = [
  { place: 0, level: 8, teams: (players) => [players] },
  { place: 3, level: 36, teams: ([ana, bea], [one]) => [[ana!, one!, bea!]] },
  { place: GRAND_DUNGEON, level: 90, teams: (players) => [players] },
  {
    place: ARENA,
    level: 45,
    teams: ([ana, bea, cid], [one, other, third]) => [
      [one!, ana!, bea!],
      [other!, cid!, third!],
    ],
  },
  { place: ARENA, level: 45, teams: ([ana, bea]) => [[ana!], [bea!]] },
];

/** Villagers for company, near a level. */
const companyAt = (game: Game, level: number): number[] =>
  game.villagers
    .toSorted((one, other) => Math.abs(one.basicData.level - level) - Math.abs(other.basicData.level - level))
    .map(({ player }) => player);

it('fights end alike for everybody, though one push in ten gets lost, and nobody is paid twice', async () => {
  const { game } = await startTestServer();
  const random = randomNumbers(7);
  const isLost = () => random() < LOST;
  const ends = new Set<number>();
  for (let number = 0; number < FIGHTS; number++) {
    const { place, level, teams } = places[number % places.length]!;
    const all = gatherFighters(game, ['Ana', 'Bea', 'Cid'], level, isLost);
    const sides = teams(playersOf(all), companyAt(game, level));
    // A setup may leave somebody out, as the duel does with Cid; only those who take part are
    // played and checked.
    const party = all.filter(({ asker }) => sides.flat().includes(asker.character.player));
    const coinsBefore = party.map(({ asker }) => asker.character.basicData.coins);
    const fight = startPartyFight(game, { place, teams: sides });
    for (let round = 0; round < 400 && party.some(({ isInFight }) => isInFight); round++) {
      // Everybody still in the fight catches up before anybody strikes, so a lost push is made
      // good first.
      for (const fighter of party) if (fighter.isInFight) fighter.sync();
      for (const fighter of party) fighter.strike();
      game.clock.move(15_000);
    }
    // Empty places count as 0 HP.
    const states = fight.fighters.map((fighter) => fighter?.state.hp ?? 0);
    const outcome = Math.max(...party.map((fighter) => fighter.outcome));
    ends.add(outcome);
    // Here `place` is the position in `party`, which is also that in `coinsBefore`.
    for (const [place, fighter] of party.entries()) {
      const told = fighter.results.reduce((sum, { rewards }) => sum + (rewards?.coins ?? 0), 0);
      const gained = fighter.asker.character.basicData.coins - coinsBefore[place]!;
      expect(fighter.outcome, `fight ${number}`).toBe(outcome);
      expect(fighter.fighters.map(({ hp }) => hp)).toEqual(states);
      // After a load, rewards may go untold: 30 told of 50 gained passes, 60 doesn't.
      if (fighter.loads === 0) expect(told, `fight ${number}`).toBe(gained);
      else expect(told).toBeLessThanOrEqual(gained);
    }
  }
  // Both sides must have won at least once, so a run of a single fight can't pass.
  expect([...ends].sort()).toEqual([FightOutcome.firstTeamWon, FightOutcome.secondTeamWon]);
});
