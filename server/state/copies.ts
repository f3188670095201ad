import { execFile } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, renameSync, rmSync, statfsSync, statSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';
import { MINUTE } from '../../rules/numbers.ts';

/** One of each day. The privacy policy promises that a deleted account is in none of them after a week. */
const MOST = 5;
const NAME = /^\d{4}-\d\d-\d\d\.db$/;
/** Whatever takes longer hangs. */
const PATIENCE = 10 * MINUTE;

/** Copies of the game's file, in a folder beside it. */
export class Copies {
  private readonly folder: string;
  /** What a crash leaves behind makes way for the next one. */
  private readonly unfinished: string;
  private making: AbortController | undefined;

  constructor(private readonly file: string) {
    this.folder = join(dirname(file), 'copies');
    this.unfinished = join(this.folder, '.unfinished');
  }

  private get today(): string {
    return join(this.folder, `${new Date().toISOString().slice(0, 10)}.db`);
  }

  get isDue(): boolean {
    return !existsSync(this.today);
  }

  /** Copies the file. `giveUp` has to be called before that changes. */
  async make(): Promise<void> {
    this.giveUp();
    const { today, file, unfinished } = this;
    this.making = new AbortController();
    const { signal } = this.making;
    mkdirSync(this.folder, { recursive: true, mode: 0o700 });
    // The game goes on growing, and needs room too.
    const { bavail, bsize } = statfsSync(this.folder);
    if (bavail * bsize < 2 * statSync(file).size) throw new Error('the disk is nearly full');
    try {
      // If this process closed the file, the game would be unlocked for others.
      await promisify(execFile)('cp', ['-p', file, unfinished], { signal, killSignal: 'SIGKILL', timeout: PATIENCE });
      renameSync(unfinished, today);
    } catch (error) {
      if (signal.aborted) return;
      this.giveUp();
      const { stderr, message } = error as Error & { stderr?: string };
      throw new Error(stderr?.trim() || message);
    }
    const copies = readdirSync(this.folder).filter((name) => NAME.test(name));
    for (const name of copies.sort().slice(0, -MOST)) await rm(join(this.folder, name));
  }

  /** Throws away what isn't finished. It never throws: whoever calls it has the game itself to save. */
  giveUp(): void {
    this.making?.abort();
    try {
      rmSync(this.unfinished, { force: true });
    } catch {
      // The next copy tells what is wrong with the folder.
    }
  }
}
