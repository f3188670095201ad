import { spawn } from 'node:child_process';

/** Runs a command of the project with its output shown, and tells how it ended. */
export const run = (command: string, args: string[], env: Record<string, string> = {}): Promise<number> =>
  new Promise((resolve) => {
    const child = spawn(command, args, { stdio: 'inherit', env: { ...process.env, ...env } });
    child.on('error', (error) => {
      console.error(`${command}: ${error.message}`);
      resolve(127);
    });
    child.on('exit', (code) => resolve(code ?? 1));
  });

/** The same, but a failure ends the script. */
export const mustRun = async (command: string, args: string[], env?: Record<string, string>): Promise<void> => {
  const code = await run(command, args, env);
  if (code !== 0) {
    console.error(`\nFailed: ${command} ${args.join(' ')}`);
    process.exit(code);
  }
};
