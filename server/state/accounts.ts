import { type Account, newAccount } from './account.ts';
import { alike } from './alike.ts';
import { packBags, unpackBags } from './bags.ts';
import { type Character, newCharacter } from './character.ts';
import { table } from './table.ts';
import { withDefaults } from './withDefaults.ts';

/** Names differ by more than capitals. */
export const nameKey = (name: string): string => name.toLowerCase();

export const signInKey = ({ service, subject, checked }: Account['signIns'][number]): string =>
  `${checked ? 'checked ' : ''}${service} ${subject}`;

const charactersOf = ({ characters }: Account) => characters.filter((character) => character !== null);

// biome-ignore lint/suspicious/noExplicitAny: an older form has no type any more
const inCharacters = (step: (character: any) => void) => (account: any) => {
  for (const character of account.characters) if (character) step(character);
};

/** What the saved form has been through, the oldest first. `bags.ts` tells how lists by catalogue number are kept. */
const steps = [
  /** Once only the level of each piece was kept. */
  inCharacters((character) => {
    character.equipData = character.equipData.map((piece: unknown) =>
      typeof piece === 'number' ? { shownLevel: piece, isNew: false } : piece,
    );
  }),
  /** Once lists by catalogue number were kept whole. */
  inCharacters((character) => {
    for (const name of ['equipData', 'resourceData', 'bestiaryData']) {
      const isSomething = ([, entry]: [number, object]) => Object.values(entry).some(Boolean);
      character[name] = [...character[name].entries()].filter(isSomething);
    }
  }),
  /** Once the sets of the dungeon maker lay by themselves. */
  inCharacters((character) => {
    delete character.makerSets;
  }),
  /** Once only its service's name told one ad from another. */
  // biome-ignore lint/suspicious/noExplicitAny: an older form has no type any more
  (account: any) => {
    for (const ad of account.paidAds ?? []) ad.number = ad.watched;
  },
  /** Once there were push tokens without an address. */
  (account: Account & { pushTokens?: unknown }) => {
    delete account.pushTokens;
  },
  /** Once nobody counted what players eat and find. They have eaten what they know, and found what they hold. */
  (account: Account) => {
    account.itemsFound = account.eventTokens?.tokens ?? 0;
    for (const character of charactersOf(account)) {
      character.mealsEaten = character.recipeData?.filter((known) => known > 0).length ?? 0;
    }
  },
];

const alikePiece = alike<Character['dungEquipSet'][number][number]>(({ item, level }) => 10 * item + level);

const [accountPattern, characterPattern] = [newAccount(0), newCharacter(0, 0, 0, '', 0)];

/** All accounts. `server/README.md` tells how to add a field, a step or a way to find one. */
export const accounts = table({
  name: 'accounts',
  complete: (stored): Account => {
    const account = withDefaults(accountPattern, stored);
    if (!account.characters[0]) throw new Error('No main character');
    for (const character of charactersOf(account)) {
      withDefaults(characterPattern, Object.assign(character, unpackBags(character)));
      character.dungEquipSet = character.dungEquipSet.map((set) => set.map(alikePiece));
    }
    return account;
  },
  pack: (account) => ({
    ...account,
    characters: account.characters.map((character) => character && { ...character, ...packBags(character) }),
  }),
  steps,
  keys: {
    player: (account) => charactersOf(account).map(({ player }) => player),
    name: (account) => charactersOf(account).map(({ basicData }) => nameKey(basicData.name)),
    device: ({ devices }) => devices.map(({ id }) => id),
    pushToken: ({ devices }) => devices.flatMap(({ push }) => (push ? [push.token] : [])),
    guestCode: ({ guestCodeHash }) => (guestCodeHash ? [guestCodeHash] : []),
    signIn: ({ signIns }) => signIns.map(signInKey),
  },
});
