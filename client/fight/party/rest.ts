/*
 * Lets the player rest at a checkpoint for Challenge Tokens, and takes in the rests of allies.
 * Both ways change the HP in the stored fight first and then on the scene, which keeps its own
 * `currentHp`. The player's own rest goes through check, question, request and answer, and also
 * gives back skill uses and pays the price. An ally's rest brings its new HP along, so nothing is
 * worked out for it.
 */
import { RestStatus, restAtCheckpoint } from '../../../protocol/messages/partyFight.ts';
import { Resource } from '../../../rules/enumerations.ts';
import { recoveredByRest } from '../../../rules/fight/rest.ts';
import { numberAt } from '../../../rules/fight/slots.ts';
import { heldOf, payResources } from '../../../rules/gains.ts';
import type { FighterNumber } from '../../../rules/numbers.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../../app/npcMessages.ts';
import { playerAction, refusal } from '../../app/playerAction.ts';
import { portalKeeper } from '../../app/speakers.ts';
import { lines } from '../../net/npcLines.ts';
import { dataStore } from '../../store/dataStore.ts';
import type { Fighter, PartyFight } from '../../store/fightValues.ts';
import { playerValues, valuesIn } from '../../store/playerValues.ts';
import type { StoredValues } from '../../store/values.ts';
import { withFighter } from './fighterNumbers.ts';
import { loadFight } from './followFight.ts';
import { partyFight, partyPlayback } from './partyFight.ts';
import { showInTurn } from './showTurns.ts';

const tooFewTokens = portalKeeper("You don't have enough Challenge Tokens!");

/**
 * Asks for no more than `resourceData`, so that it can count in the present values as well as in
 * the earlier ones that `lost` compares.
 */
const tokensIn = (values: Pick<StoredValues, 'resourceData'>): number => heldOf(values, Resource.challengeToken);

export const restGain = ({ vitals }: Fighter): number => recoveredByRest(vitals);

const withHp = (fight: PartyFight, number: FighterNumber, hp: number): PartyFight =>
  withFighter(fight, number, (fighter) => ({ ...fighter, vitals: { ...fighter.vitals, hp } }));

const showHp = (number: FighterNumber, currentHp: number) =>
  showInTurn(() => partyPlayback.fighters[number]!.change({ currentHp }));

/** Spends Challenge Tokens at a checkpoint of the Grand Dungeon to recover. */
export const rest = playerAction({
  exchange: restAtCheckpoint,
  request: () => ({}),
  // The order decides which message wins: too few tokens are told before a fighter without HP.
  // Holding exactly the price is enough. False is left for the case that nothing speaks against
  // resting.
  check: () => {
    const { end, atCheckpoint, own } = partyFight;
    if (!end || !atCheckpoint) return {};
    if (tokensIn(playerValues) < end.restPrice) return refusal(tooFewTokens);
    return own.vitals.hp === 0 && { say: portalKeeper('Your soul is already resting, in peace.') };
  },
  sound: MenuSound.tap,
  ask: () => ({
    title: 'Rest',
    message: `Do you want to spend ${partyFight.end?.restPrice} Challenge Tokens to recover ${restGain(partyFight.own)} HP and 1 skill usage for every skill?`,
    icon: `resources/${Resource.challengeToken}.png`,
    button: 'Confirm',
  }),
  answers: {
    [RestStatus.rested]: {
      store: ({ read }) => {
        const fight = read('multiFightData');
        const { ownNumber, own, end } = partyFight;
        // `uses` counts what is spent, so resting lowers it: 2 becomes 1, and 0 stays 0.
        const uses = fight.skills.uses.map((used) => Math.max(0, used - 1));
        return {
          multiFightData: {
            ...withHp(fight, ownNumber, own.vitals.hp + restGain(own)),
            skills: { ...fight.skills, uses },
          },
          ...payResources(valuesIn(read), [{ resource: Resource.challengeToken, count: end?.restPrice ?? 0 }]),
        };
      },
      say: portalKeeper('You rested and recovered some HP and skill usages.'),
      // The stored HP contain the gain by now; adding `restGain` here would count it twice.
      after: () => showHp(partyFight.ownNumber, partyFight.own.vitals.hp),
    },
    [RestStatus.refused]: { say: { ...lines.checkConnection, level: 4 } },
    [RestStatus.noTokens]: { say: tooFewTokens, refresh: ['resourceData'] },
  },
  otherwise: {},
  lost: {
    in: ['resourceData'],
    load: () => loadFight({ show: false }),
    // Without an answer, the tokens tell what happened: 10 before and 7 now mean that the rest was
    // paid for, while 10 and 10 give false.
    answer: (_given, before) => tokensIn(playerValues) < tokensIn(before) && { status: RestStatus.rested },
  },
});

/** An ally has rested. */
export const takeAllyRest = async (slot: number, hp: number): Promise<void> => {
  const { ownSide, ownIndex } = dataStore.read('multiFightData');
  // The own rest is stored by the answer to `rest`, and a place that the team doesn't have is
  // ignored.
  if (slot === ownIndex || !partyFight.ownTeam[slot]) return;
  const number = numberAt(slot, ownSide);
  // `hp` is the new total, not a gain, so taking in the same rest twice leaves the same HP.
  await dataStore.update('multiFightData', (fight) => withHp(fight, number, hp));
  showHp(number, hp);
  showNpcMessage(portalKeeper(`${partyFight.ownTeam[slot]!.looks.name} rested and recovered some HP.`));
};
