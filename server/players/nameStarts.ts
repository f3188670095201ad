import type { Game } from '../game.ts';
import type { Account } from '../state/account.ts';
import { nameKey } from '../state/accounts.ts';

/** Longer beginnings are compared one by one. */
const LONGEST_START = 3;

const startsOf = (name: string): string[] =>
  Array.from({ length: LONGEST_START }, (_, last) => name.slice(0, last + 1));

/** The names of all characters by how they begin. Nobody has the time to look at each of a hundred thousand. */
export class NameStarts {
  private readonly byStart = new Map<string, Set<string>>();
  private readonly known = new Map<Account, string[]>();

  constructor({ accounts, villagers }: Game) {
    for (const { basicData } of villagers) this.add(nameKey(basicData.name));
    for (const account of accounts.values()) this.follow(account, true);
    accounts.listen(this.follow);
  }

  private follow = (account: Account, isThere: boolean): void => {
    const names = isThere
      ? account.characters.flatMap((character) => (character ? [nameKey(character.basicData.name)] : []))
      : [];
    const before = this.known.get(account) ?? [];
    if (names.join() === before.join()) return;
    for (const name of before) for (const start of startsOf(name)) this.byStart.get(start)?.delete(name);
    for (const name of names) this.add(name);
    if (isThere) this.known.set(account, names);
    else this.known.delete(account);
  };

  private add(name: string): void {
    for (const start of startsOf(name)) {
      const names = this.byStart.get(start) ?? new Set();
      this.byStart.set(start, names.add(name));
    }
  }

  /** Names in small letters. An exact match comes first, then the shortest ones. */
  find = (text: string, most: number): string[] => {
    const start = nameKey(text);
    return [...(this.byStart.get(start.slice(0, LONGEST_START)) ?? [])]
      .filter((name) => name.startsWith(start))
      .sort((one, other) => one.length - other.length)
      .slice(0, most);
  };
}
