/*
 * Saves and loads small games through `StateFile` in a fresh temporary folder, and damages or
 * rewrites its files in between as a crash or another server would. Loading goes through a new
 * `StateFile`, so what it finds can come only from the disk. The tests tell the states apart by
 * the name of their one character.
 */
import { mkdtempSync, readdirSync, readFileSync, truncateSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, describe, expect, it } from 'vitest';
import { newAccount } from './account.ts';
import { newCharacter } from './character.ts';
import { type GameState, newGameState } from './gameState.ts';
import { StateFile } from './stateFile.ts';

let folder: string;
let logged: string[];
const file = () => new StateFile(folder, (line) => logged.push(line));
const stateWith = (name: string): GameState => {
  const account = newAccount(0);
  account.characters[0] = newCharacter(70_000, 0, 0, name, 0);
  return { ...newGameState(), accounts: [account] };
};
const nameIn = ({ accounts }: GameState) => accounts[0]?.characters[0]?.basicData.name;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'emberholt-'));
  logged = [];
});

describe('the game is kept', () => {
  it('whole, and as it was before when its file is damaged', async () => {
    const writer = file();
    await writer.save(stateWith('Ana'));
    // The same writer saves twice, so Ana's state moves to `game.previous.json` and Bea's becomes
    // `game.json`.
    await writer.save(stateWith('Bea'));
    expect(nameIn(file().load())).toBe('Bea');
    // Cut off in the middle, the JSON can't be parsed. Loading puts the file aside and falls back
    // to the previous one.
    truncateSync(join(folder, 'game.json'), 500);
    expect(nameIn(file().load())).toBe('Ana');
    expect(logged).toHaveLength(1);
    // Messages of JSON errors can quote the text they fail on, so only the error's name may get
    // into the log.
    expect(logged[0]).not.toContain('Bea');
    expect(readdirSync(folder).filter((name) => name.startsWith('damaged'))).toHaveLength(1);
  });

  it('through a crash in the middle of a write', async () => {
    await file().save(stateWith('Ana'));
    // `load` never looks at this file, and the next save opens it with `w`, which empties it
    // first.
    writeFileSync(join(folder, 'game.next.json'), '{"version":1,"acc');
    expect(nameIn(file().load())).toBe('Ana');
    await file().save(stateWith('Bea'));
    expect(nameIn(file().load())).toBe('Bea');
  });

  it('through a crash between its two files', async () => {
    const writer = file();
    await writer.save(stateWith('Ana'));
    // After a single save, `game.json` is the only file there, so the first name is its name.
    const [kept] = readdirSync(folder);
    writeFileSync(join(folder, 'game.previous.json'), readFileSync(join(folder, kept!)));
    truncateSync(join(folder, kept!), 0);
    expect(nameIn(file().load())).toBe('Ana');
  });
});

describe('a file of another server', () => {
  it('gets what came later', async () => {
    // The detour through JSON gives a deep copy without types, from which fields can be deleted at
    // will.
    const old = JSON.parse(JSON.stringify(stateWith('Ana')));
    const [character] = old.accounts[0].characters;
    delete old.accounts[0].purchaseData.houseExpansions;
    delete character.keptHeroes;
    // Here the list holds bare levels. Loading has to turn them into objects and fill up the
    // places that are missing, so the third one shows 0.
    character.equipData = [0, 3];
    writeFileSync(join(folder, 'game.json'), JSON.stringify(old));
    const [account] = file().load().accounts;
    expect(account!.purchaseData.houseExpansions).toBe(0);
    expect(account!.characters[0]!.keptHeroes).toEqual([]);
    expect(account!.characters[0]!.equipData.slice(0, 3).map(({ shownLevel }) => shownLevel)).toEqual([0, 3, 0]);
    expect(account!.characters[0]!.equipData.length).toBeGreaterThan(100);
  });

  it('is left alone when it is a newer one', () => {
    writeFileSync(join(folder, 'game.json'), '{"version":99,"accounts":[]}');
    expect(() => file().load()).toThrow('newer');
    // The version is checked only after the file was read without an error, so a newer file isn't
    // put aside as a damaged one would be.
    expect(readdirSync(folder)).toEqual(['game.json']);
  });
});
