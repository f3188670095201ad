import { existsSync, mkdirSync, readFileSync, renameSync } from 'node:fs';
import { open, rename } from 'node:fs/promises';
import { join } from 'node:path';
import type { Log } from '../log.ts';
import { type GameState, newGameState, readGameState, STATE_VERSION } from './gameState.ts';

/** Several changes in a row are written together. */
const PAUSE = 500;

/**
 * The one file in which the game is kept. A new state is written beside it, made safe on the disk and then put in its
 * place, so that a crash at any moment leaves a whole file; the state before it stays as a second one.
 */
export class StateFile {
  private readonly current: string;
  private readonly previous: string;
  private timer: NodeJS.Timeout | undefined;
  private writing = Promise.resolve();
  private written = '';

  constructor(
    private readonly folder: string,
    private readonly log: Log,
  ) {
    mkdirSync(folder, { recursive: true });
    this.current = join(folder, 'game.json');
    this.previous = join(folder, 'game.previous.json');
  }

  load(): GameState {
    const state = this.read(this.current) ?? this.read(this.previous) ?? newGameState();
    if (state.version > STATE_VERSION)
      throw new Error(`A newer game server wrote ${this.folder}. This one can't read it.`);
    return { ...state, version: STATE_VERSION };
  }

  /** A damaged file is put aside for whoever may be able to mend it. */
  private read(file: string): GameState | undefined {
    if (!existsSync(file)) return undefined;
    let state: GameState;
    try {
      state = readGameState(readFileSync(file, 'utf8'));
    } catch (error) {
      const aside = join(this.folder, `damaged-${Date.now()}.json`);
      renameSync(file, aside);
      this.log(`${file} is damaged (${error instanceof Error ? error.name : 'unknown'}). It lies in ${aside} now.`);
      return undefined;
    }
    return state;
  }

  /** Saves soon. */
  changed = (state: GameState): void => {
    this.timer ??= setTimeout(() => this.save(state), PAUSE);
  };

  save = (state: GameState): Promise<void> => {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.writing = this.writing
      .then(() => this.write(state))
      .catch((error) => this.log(`Can't save the game: ${error}`));
    return this.writing;
  };

  private async write(state: GameState): Promise<void> {
    const text = JSON.stringify(state);
    if (text === this.written) return;
    const next = join(this.folder, 'game.next.json');
    const file = await open(next, 'w', 0o600);
    try {
      await file.writeFile(text);
      await file.sync();
    } finally {
      await file.close();
    }
    if (existsSync(this.current)) await rename(this.current, this.previous);
    await rename(next, this.current);
    this.written = text;
  }
}
