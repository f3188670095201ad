import spawn from 'cross-spawn';

/** Some shells set it for other programs, and here it would bring players the slow React of developers. */
delete process.env.NODE_ENV;

const endings = ['SIGTERM', 'SIGINT'] as const;
/** What a command ends with when another that it runs was killed. */
const KILLED = 137;

/** Runs a command of the project with its output shown, or only its errors, and tells how it ended. */
export const run = (
  command: string,
  args: string[],
  env: Record<string, string> = {},
  output: 'inherit' | 'ignore' = 'inherit',
): Promise<number> =>
  new Promise((resolve) => {
    const child = spawn(command, args, { stdio: ['inherit', output, 'inherit'], env: { ...process.env, ...env } });
    // Whoever ends the script means the command too.
    const passOn = (signal: NodeJS.Signals) => void child.kill(signal);
    for (const signal of endings) process.on(signal, passOn);
    const end = (code: number) => {
      for (const signal of endings) process.off(signal, passOn);
      resolve(code);
    };
    child.on('error', (error) => {
      console.error(`${command}: ${error.message}`);
      end(127);
    });
    child.on('exit', (code, signal) => {
      if (signal === 'SIGKILL' || code === KILLED) {
        console.error(`${[command, ...args].join(' ')} was killed, as happens when the machine has no memory left.`);
      }
      end(code ?? 1);
    });
  });

/** The same, but a failure ends the script. */
export const mustRun = async (command: string, args: string[], env?: Record<string, string>): Promise<void> => {
  const code = await run(command, args, env);
  if (code !== 0) {
    console.error(`\nFailed: ${command} ${args.join(' ')}`);
    process.exit(code);
  }
};
