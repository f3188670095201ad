import { makeAutoObservable, observableRef } from 'mobx';
import { TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import type { LogLine, SceneChange } from '../../../rules/fight/playback/sceneChange.ts';
import type { FighterNumber, Milliseconds } from '../../../rules/numbers.ts';
import { newFighter } from '../../store/fightValues.ts';
import type { Cast } from './cast.ts';
import { ShownFighter } from './shownFighter.ts';

/** The fight on the screen. Turns play on it, the scene reads it. */
export class FightPlayback {
  /** By fighter number: a solo fight has the hero at 0 and the monster at 1. Empty places are of kind 0. */
  readonly fighters: readonly ShownFighter[] = Array.from({ length: 2 * TEAM_SIZE }, () => new ShownFighter());
  /** When the turn that plays began, 0 between turns. */
  playbackStartedAt: Milliseconds = 0;
  /** Frenzy is in force: eroded HP bars glow. */
  fightEnded = false;
  /** Everything that happened in this turn. */
  logLines: readonly LogLine[] = [];
  /** The line of the action that plays. */
  latestLine: LogLine = [];
  /** Who takes part in the action that plays, the actor first. */
  actionSlots: readonly FighterNumber[] = [];

  constructor() {
    makeAutoObservable(this, {
      fighters: false,
      logLines: observableRef,
      latestLine: observableRef,
      actionSlots: observableRef,
    });
  }

  /** Sets the scene for fighters as they are stored. The places of others become empty. */
  load({ fighters, statuses }: Pick<Cast, 'fighters' | 'statuses'>, fightEnded: boolean): void {
    this.fightEnded = fightEnded;
    for (const [slot, place] of this.fighters.entries())
      place.enter(fighters[slot] ?? newFighter(), statuses[slot] ?? []);
  }

  /** Brings the scene in line with the same fight. Whoever stayed keeps the HP bar, which follows the change. */
  correct({ fighters, statuses }: Pick<Cast, 'fighters' | 'statuses'>, fightEnded: boolean): void {
    this.fightEnded = fightEnded;
    for (const [slot, place] of this.fighters.entries()) {
      const fighter = fighters[slot] ?? newFighter();
      const { kind, id } = place.fighter;
      const stayed = fighter.kind === kind && fighter.id === id && fighter.vitals.maxHp === place.maxHp;
      place[stayed ? 'correct' : 'enter'](fighter, statuses[slot] ?? []);
    }
  }

  begin(now: Milliseconds): void {
    this.playbackStartedAt = now;
  }

  change({ fighters, ...scene }: SceneChange): void {
    Object.assign(this, scene);
    for (const [slot, values] of fighters ?? []) this.fighters[slot]!.change(values);
  }
}

export const fightPlayback = new FightPlayback();
