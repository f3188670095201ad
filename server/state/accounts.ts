import { type Account, newAccount } from './account.ts';
import { newCharacter } from './character.ts';
import { table } from './table.ts';
import { withDefaults } from './withDefaults.ts';

/** Names differ by more than capitals. */
export const nameKey = (name: string): string => name.toLowerCase();

export const signInKey = ({ service, subject }: Account['signIns'][number]): string => `${service} ${subject}`;

const charactersOf = ({ characters }: Account) => characters.filter((character) => character !== null);

// biome-ignore lint/suspicious/noExplicitAny: an older form has no type any more
const inCharacters = (step: (character: any) => void) => (account: any) => {
  for (const character of account.characters) if (character) step(character);
};

/** What the saved form has been through, the oldest first. */
const steps = [
  /** Once only the level of each piece was kept. */
  inCharacters((character) => {
    character.equipData = character.equipData.map((piece: unknown) =>
      typeof piece === 'number' ? { shownLevel: piece, isNew: false } : piece,
    );
  }),
];

/** All accounts. `server/README.md` tells how to add a field, a step or a way to find one. */
export const accounts = table({
  name: 'accounts',
  complete: (stored): Account => {
    const account = withDefaults(newAccount(0), stored);
    const characters = account.characters.map(
      (character) => character && withDefaults(newCharacter(0, 0, 0, '', character.firstPlayed), character),
    );
    if (!characters[0]) throw new Error('No main character');
    return { ...account, characters };
  },
  steps,
  keys: {
    player: (account) => charactersOf(account).map(({ player }) => player),
    name: (account) => charactersOf(account).map(({ basicData }) => nameKey(basicData.name)),
    device: ({ devices }) => devices.map(({ id }) => id),
    guestCode: ({ guestCodeHash }) => (guestCodeHash ? [guestCodeHash] : []),
    signIn: ({ signIns }) => signIns.map(signInKey),
  },
});
