/*
 * Fetches another player's house, opens it in a panel, and sends emojis left there. A visit goes
 * through a short-lived memory of houses, and only a miss there asks the server. The emojis left
 * are held in an observable store by owner, so views that read it follow each change. A new visit
 * also resets the time of the last thanks. Both memories are emptied together when the account
 * data is wiped.
 */
import { makeAutoObservable } from 'mobx';
import type { AnswerOf } from '../../protocol/exchange.ts';
import { leaveEmoji, visitHouse } from '../../protocol/messages/house.ts';
import { CHARACTER_SLOTS } from '../../rules/numbers.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { openPanel } from '../app/overlays.ts';
import { screenCovered } from '../app/places.ts';
import { BusyFlag, playerAction } from '../app/playerAction.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { accountDataWiped } from '../net/accountData.ts';
import { lines } from '../net/npcLines.ts';
import { serverRequest } from '../net/request.ts';
import { setDisplayRows } from '../store/playerRows.ts';

/** Somebody's house, as it was a moment ago. */
export interface VisitedHouse extends Pick<AnswerOf<typeof visitHouse>, 'layout' | 'objects'> {
  /** The characters who live there by their slots, 0 for nobody. The first one is the owner. */
  inhabitants: number[];
}

/**
 * Adds the panel's values to the shared type, so that `openPanel('houseVisit', …)` below is
 * checked against them.
 */
declare module '../app/panels.tsx' {
  interface PanelValues {
    houseVisit: { house: VisitedHouse };
  }
}

const FRESH_FOR = 90_000;
const THANKED_FOR = 30_000;

/** By each player who lives there. */
const seen = new Map<number, { house: VisitedHouse; at: number }>();

const lookAt = async (player: number): Promise<VisitedHouse | undefined> => {
  const known = seen.get(player);
  // An entry that is too old stays in the map until a new answer replaces it; a request that fails
  // leaves it there, but it isn't shown.
  if (known && Date.now() - known.at < FRESH_FOR) return known.house;
  const answer = await serverRequest(visitHouse, { player });
  // A house without characters counts as no answer and isn't remembered, so the next visit asks
  // again.
  if (!answer || answer.characters.length === 0) return undefined;
  const { layout, objects, characters } = answer;
  // Waits until the rows of the inhabitants are stored before the house is handed out.
  await setDisplayRows(characters.map(({ player, row }) => [player, row]));
  // Puts players at the index of their slot, whatever the order of the answer: with players 7 and
  // 9 in slots 0 and 2, the list begins 7, 0, 9.
  const inhabitants = Array.from(
    { length: CHARACTER_SLOTS },
    (_, slot) => characters.find((character) => character.slot === slot)?.player ?? 0,
  );
  const house = { layout, objects, inhabitants };
  // The inhabitants share one house object, so a visit to any of them soon afterwards needs no
  // request.
  for (const { player } of characters) seen.set(player, { house, at: Date.now() });
  return house;
};

const visiting = new BusyFlag();
let thankedAt = 0;

/** Takes the player to somebody's house. */
export const visitPlayerHouse = (player: number): Promise<unknown> =>
  visiting.during(async () => {
    const house = await lookAt(player);
    if (!house) return;
    // With 0 here the time since the last thanks is huge, so the first emoji of this visit is
    // thanked for even shortly after another visit.
    thankedAt = 0;
    // `screenCovered()` runs at once, as the panel opens; what it returns is kept for the closing.
    openPanel('houseVisit', { house }, { slot: 1, onClose: screenCovered() });
  });

/** The last emoji that the player has left in each house since the game began. */
class LeftEmojis {
  private readonly left = new Map<number, number>();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  at(owner: number): number {
    return this.left.get(owner) ?? 0;
  }

  put(owner: number, emoji: number): void {
    this.left.set(owner, emoji);
  }

  forget(): void {
    this.left.clear();
  }
}

export const leftEmojis = new LeftEmojis();

accountDataWiped.listen(() => {
  leftEmojis.forget();
  seen.clear();
});

/** Several emojis in a row are thanked for once on each visit. */
const thank = (): void => {
  // Counts from the last thanks, not from the last emoji: of emojis after 0, 10 and 29 seconds
  // only the first is thanked for, and one after 31 seconds is again.
  if (Date.now() - thankedAt < THANKED_FOR) return;
  thankedAt = Date.now();
  showNpcMessage(lobbyGirl("I'll let this Adventurer know!"));
};

export const sendHouseEmoji = playerAction({
  exchange: leaveEmoji,
  // The wish is sent as it is, and comes back in `after`, which stores the emoji only once the
  // server has answered with 0.
  request: (wish: { owner: number; emoji: number }) => wish,
  answers: {
    0: {
      after: (_answer, { owner, emoji }) => {
        leftEmojis.put(owner, emoji);
        thank();
      },
    },
  },
  otherwise: { say: lines.checkConnection },
  unanswered: {},
});
