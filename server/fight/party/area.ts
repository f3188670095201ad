/*
 * Answers what a player sends during a team fight: choices, chat, rest, help, leaving and requests
 * to catch up. The handlers first look up the asker's part in a running fight, and some fall back
 * to a fight that has ended but is still remembered for that player. Whatever may let a fight
 * proceed, such as a new choice or a player coming or leaving, ends in a call of goOn. Catching up
 * compares the turn and HP a client reports with the fight, and sends as little as will bring it
 * level.
 */
import { DeedStatus } from '../../../protocol/exchange.ts';
import { confirmFightPush } from '../../../protocol/messages/party.ts';
import {
  askKeeperHelp,
  ChoiceStatus,
  chooseSkill,
  FIGHT_LEFT,
  leaveFight,
  RestStatus,
  restAtCheckpoint,
  SyncStatus,
  sendChat,
  syncFight,
  TEAM_SIZE,
} from '../../../protocol/messages/partyFight.ts';
import { FightMode } from '../../../rules/enumerations.ts';
import { newCharacterValues } from '../../../rules/newPlayer.ts';
import {
  type Asker,
  answer,
  atNewDay,
  type Handler,
  receive,
  respond,
  whenComing,
  whenLeaving,
} from '../../handlers.ts';
import { keyRequest } from '../../refreshes/keyedValues.ts';
import { hasSaid, isSayable, speak, tellMissedChat } from './chat.ts';
import { answerWish, takeWish } from './choices.ts';
import { forgetEnd, goOn, isHere, showChoice } from './fightClock.ts';
import { deadlineAt, recordFor, turnByte, unpackNews } from './fightFrames.ts';
import { askForHelp } from './keeperHelp.ts';
import { leave } from './leaving.ts';
import { isPlayer, type PartyFighter, teamIn, teamOf } from './partyFight.ts';
import { rest } from './rest.ts';
import { endedPartOf, type Part, runningPartOf } from './runningFights.ts';
import { answerChat } from './villagerTalk.ts';

type Sync = ReturnType<ReturnType<typeof syncFight>['request']['decode']>;

/**
 * An empty slot counts as 0 HP, so it matches a client that reports 0 there.
 */
const hpOf = (fighter: PartyFighter | null | undefined): number => fighter?.state.hp ?? 0;

/**
 * One pair of opposite slots is compared for each request: the same place in the first and in the
 * second team.
 */
const isInStep = ({ fight }: Part, { slot, hpFirstTeam, hpSecondTeam }: Sync): boolean =>
  hpOf(fight.fighters[slot]) === hpFirstTeam && hpOf(fight.fighters[TEAM_SIZE + slot]) === hpSecondTeam;

const nothingChosen = { skill: 0, target: 0, counter: false, confirmed: false };

/** What a player in step may have missed: what the team has chosen, who is there, and until when. */
const teamAs = ({ game }: Asker, { fight, number, own }: Part) => {
  const team = teamIn(fight, teamOf(number));
  return {
    deadline: deadlineAt(fight.deadline),
    choices: team.map((fighter) => {
      // Without a player or a choice the fallback applies, so the list keeps one entry for each
      // place in the team.
      const { skill, ...choice } = (isPlayer(fighter) && fighter.choice) || nothingChosen;
      return { skill, choice };
    }),
    present: team.map((fighter) => isPlayer(fighter) && isHere(game, fighter)),
    skipSpent: own.skipSpent,
  };
};

const sync = (asker: Asker, request: Sync): Uint8Array => {
  const { game, character } = asker;
  const reply = (mode: FightMode) => syncFight(mode).replies[0]!;
  const running = runningPartOf(game, character.player);
  // This comes before anything is read from the fight, so whatever it changes is already in the
  // reply.
  if (running) goOn(game, running.fight);
  const part = running ?? endedPartOf(game, character.player);
  // Without a fight there is no mode to take, so the dungeon's layout carries this status.
  if (!part) return reply(FightMode.dungeon).encode({ status: SyncStatus.noFight });
  const { fight, number, own } = part;
  const { mode } = fight;
  // Missed chat goes out as a push of its own, whichever status the reply has.
  tellMissedChat(game, part, request.chatStamp);
  // A request of nothing but zeros comes from a client that knows nothing yet, so it gets the
  // whole record.
  const isLoad = Object.values(request).every((value) => value === 0);
  const isKnown = request.turn === turnByte(fight);
  // The turn travels as one byte and wraps: a client at 255 is one behind when the fight is at 0,
  // as (255 + 1) % 256 is 0.
  const isNext = (request.turn + 1) % 256 === turnByte(fight);
  // Whoever knows the last turn already may not have seen what came of it.
  if (!isLoad && own.news && (isNext || (isKnown && fight.over))) {
    return reply(mode).encode({ status: SyncStatus.oneTurnMissed, missed: { update: unpackNews(own.news) } });
  }
  // A client that is one turn behind also ends up here when there is no news to send it.
  if (isLoad || !isKnown || !isInStep(part, request)) {
    return reply(mode).encode({ status: SyncStatus.outOfStep, fight: recordFor(fight, number) });
  }
  return reply(mode).encode({ status: SyncStatus.inStep, team: teamAs(asker, part) });
};

export const partyFight: Handler[] = [
  // Only the end of a fight waits for it.
  receive(confirmFightPush, ({ game, character: { player } }, { turn }) => {
    // A confirmation of another turn leaves the end in place, and so does one without an ended
    // fight, as undefined equals no turn.
    if (endedPartOf(game, player)?.own.news?.turn === turn) forgetEnd(game, player);
  }),

  answer(chooseSkill, ({ game, character }, wish) => {
    const part = runningPartOf(game, character.player) ?? endedPartOf(game, character.player);
    if (!part) return { status: ChoiceStatus.noFight };
    const status = answerWish(part, wish);
    const { fight, own } = part;
    // A repeated or late wish still gets its status, but a confirmed choice isn't replaced.
    const isNew =
      !fight.over && status === ChoiceStatus.accepted && wish.turn === turnByte(fight) && !own.choice?.confirmed;
    if (isNew) {
      // The choice has to be stored before it is shown and before the fight goes on, as both work
      // from the fight's state.
      takeWish(part, wish);
      showChoice(game, fight, own);
      goOn(game, fight);
    }
    return { status, confirmed: own.choice ?? undefined };
  }),

  // The question is the same in every mode, the answer isn't.
  respond(syncFight(FightMode.dungeon).request, sync),

  answer(sendChat, ({ game, character }, { message }) => {
    const part = runningPartOf(game, character.player);
    if (!part || !isSayable(message)) return { status: DeedStatus.refused };
    const { fight, number } = part;
    // This comes before the limit, so a message sent again is answered as done without using up
    // any of it or being spoken twice.
    if (hasSaid(fight, number, message)) return { status: DeedStatus.done };
    if (!game.chatLimit.takes(String(character.player))) return { status: DeedStatus.refused };
    speak(game, fight, number, message);
    answerChat(game, fight, number);
    return { status: DeedStatus.done };
  }),

  answer(restAtCheckpoint, (asker) => {
    const part = runningPartOf(asker.game, asker.character.player);
    return { status: part ? rest(asker, part) : RestStatus.refused };
  }),

  answer(askKeeperHelp, askForHelp),
  atNewDay([keyRequest('dkHelp')], ({ characters }) => {
    // The value is made anew for each character, and gaps in the list are skipped.
    for (const character of characters) if (character) character.dkHelp = newCharacterValues.dkHelp();
  }),

  answer(leaveFight, (asker) => {
    const part = runningPartOf(asker.game, asker.character.player);
    // Without a running fight, leaving drops the remembered end instead. The answer is the same
    // either way, so asking twice does no harm.
    if (part) leave(asker, part);
    else forgetEnd(asker.game, asker.character.player);
    return { result: FIGHT_LEFT };
  }),

  // They find the fight as it is. One that stood still for them goes on.
  whenComing(({ game, character }) => {
    const part = runningPartOf(game, character.player);
    if (part) goOn(game, part.fight);
  }),
  // Nobody waits for those who aren't there.
  whenLeaving(({ game, character }) => {
    const part = runningPartOf(game, character.player);
    if (part) goOn(game, part.fight);
  }),
];
