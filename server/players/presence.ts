import type { KeyedValue } from '../../protocol/messages/refresh.ts';
import { PlayerStatus } from '../../rules/enumerations.ts';
import { DAY, MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import { randomNumbers } from '../chance.ts';
import type { Game } from '../game.ts';
import type { Player } from './players.ts';
import type { Villager } from './villagers.ts';

/** What somebody does, and how many minutes ago they were last seen. */
type Whereabouts = KeyedValue<'followedAv'>[number];

const LONG_AGO = 251;

const seenAgo = (time: Milliseconds): number => {
  const minutes = Math.floor(time / MINUTE);
  return minutes > 30 ? LONG_AGO : Math.max(0, minutes);
};

/** Villagers keep their hours, and do something else every ten minutes. */
const villagerAt = ({ player, habit }: Villager, now: Milliseconds): Whereabouts => {
  const minutes = Math.floor(now / MINUTE);
  const sinceStart = (minutes - habit.from * 60) % (DAY / MINUTE);
  const { offline, available, inParty, busy, unavailable } = PlayerStatus;
  const over = sinceStart - habit.hours * 60;
  if (over >= 0) return { status: offline, minutes: seenAgo(over * MINUTE) };
  const mood = randomNumbers(player, Math.floor(minutes / 10))();
  return { status: mood < 0.55 ? available : mood < 0.7 ? inParty : mood < 0.85 ? busy : unavailable, minutes: 0 };
};

export const whereaboutsOf = (game: Game, player: Player | undefined): Whereabouts => {
  const now = game.clock.now();
  if (!player) return { status: PlayerStatus.offline, minutes: LONG_AGO };
  if ('habit' in player) return villagerAt(player, now);
  if (!game.plays(player)) return { status: PlayerStatus.offline, minutes: seenAgo(now - player.lastSeen) };
  return { status: player.available ? PlayerStatus.available : PlayerStatus.unavailable, minutes: 0 };
};

export const isOnline = (game: Game, player: Player): boolean =>
  whereaboutsOf(game, player).status !== PlayerStatus.offline;
