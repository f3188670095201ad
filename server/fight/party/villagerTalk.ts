import { slotOf } from '../../../rules/fight/slots.ts';
import type { FighterNumber } from '../../../rules/numbers.ts';
import type { Game } from '../../game.ts';
import { hasSaid, speak } from './chat.ts';
import { isPlayer, keeperWaits, livePlayersOf, type PartyFight, teamOf } from './partyFight.ts';
import { partyFights } from './runningFights.ts';

/** Words of the chat, by their places in its table. The first six are the fighters, own side first. */
const Word = {
  attack: 20,
  heal: 34,
  good: 44,
  fallen: 47,
  wink: 53,
  cool: 56,
  eyes: 75,
  wave: 74,
  please: 77,
  okay: 78,
  cheers: 79,
  keeper: 82,
  worried: 69,
  crying: 71,
  angry: 99,
  luck: 101,
  strong: 105,
  party: 107,
} as const;

type Line = readonly number[];

/** What moves villagers to say something, and how often it does. `whom` is the fighter that they mean. */
const remarks = {
  beginning: { chance: 0.5, lines: () => [[Word.wave], [Word.wave, Word.luck], [Word.cool], [Word.strong]] },
  answer: { chance: 0.6, lines: () => [[Word.okay], [Word.good], [Word.wink]] },
  keeper: {
    chance: 0.7,
    lines: () => [
      [Word.keeper, Word.worried],
      [Word.keeper, Word.eyes],
    ],
  },
  roomWon: { chance: 0.2, lines: () => [[Word.party], [Word.good], [Word.cheers]] },
  hurt: { chance: 0.3, lines: (whom: number) => [[whom, Word.heal, Word.please]] },
  loss: {
    chance: 0.4,
    lines: (whom: number) => [
      [whom, Word.fallen, Word.crying],
      [Word.crying, Word.angry],
    ],
  },
  target: { chance: 0.06, lines: (whom: number) => [[whom, Word.attack]] },
} satisfies Record<string, { chance: number; lines: (whom: number) => Line[] }>;
type Occasion = keyof typeof remarks;

const stampAt = (time: Date): number => time.getUTCMinutes() * 100 + time.getUTCSeconds();

/** Lets one of the villagers in a team say something in a moment, now and then. */
const remark = (game: Game, fight: PartyFight, team: 0 | 1, occasion: Occasion, whom: FighterNumber = 0): void => {
  const speakers = fight.fighters.flatMap((fighter, number) =>
    isPlayer(fighter) && fighter.isVillager && teamOf(number) === team && fighter.state.hp > 0 ? [number] : [],
  );
  const isHeard = livePlayersOf(fight).some((player) => teamOf(fight.fighters.indexOf(player)) === team);
  const { chance, lines } = remarks[occasion];
  if (!isHeard || speakers.length === 0 || game.chance.next() >= chance) return;
  // Whoever is hurt asks for themselves.
  const speaker = occasion === 'hurt' ? whom : game.chance.pick(speakers);
  const tokens = [...game.chance.pick<Line>(lines(slotOf(whom, team)))];
  game.clock.after(game.chance.whole(1_500, 5_000), () => {
    const message = { stamp: stampAt(new Date(game.clock.now())), tokens };
    if (fight.over || hasSaid(fight, speaker, message)) return;
    game.store.of(partyFights).change(fight);
    speak(game, fight, speaker, message);
  });
};

export const greet = (game: Game, fight: PartyFight): void => {
  for (const team of [0, 1] as const) remark(game, fight, team, 'beginning');
};

/** Somebody of their team has said something. */
export const answerChat = (game: Game, fight: PartyFight, speaker: FighterNumber): void =>
  remark(game, fight, teamOf(speaker), 'answer');

const HURT = 0.3;

/** What a turn is worth a remark: the worst first, and never more than one thing. */
export const commentOn = (game: Game, before: PartyFight, fight: PartyFight): void => {
  if (fight.over) return;
  for (const team of [0, 1] as const) {
    const own = fight.fighters.flatMap((fighter, number) =>
      isPlayer(fighter) && teamOf(number) === team ? [{ number, ...fighter, was: before.fighters[number]!.state }] : [],
    );
    const fallen = own.find(({ state, was }) => state.hp === 0 && was.hp > 0);
    const hurt = own.find(({ state, isVillager }) => isVillager && state.hp > 0 && state.hp < state.maxHp * HURT);
    if (fallen) remark(game, fight, team, 'loss', fallen.number);
    else if (fight.roomTurns === 0) remark(game, fight, team, keeperWaits(fight) ? 'keeper' : 'roomWon');
    else if (hurt) remark(game, fight, team, 'hurt', hurt.number);
  }
};

/** Names the enemy whom a villager is going to strike, so that others may do the same. */
export const nameTarget = (game: Game, fight: PartyFight, number: FighterNumber, target: FighterNumber): void => {
  const rivals = fight.fighters.filter((one, place) => one && one.state.hp > 0 && teamOf(place) !== teamOf(number));
  if (teamOf(target) !== teamOf(number) && rivals.length > 1) remark(game, fight, teamOf(number), 'target', target);
};
