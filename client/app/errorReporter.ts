import { sendErrorReport } from '../net/errorReport.ts';
import { recordCrash } from '../platform/crashReports.ts';

/** Each of these, with all its words, says that nothing is wrong with the game. */
const harmless = [
  ['Connection aborted'],
  ['Source error'],
  ['Failed to load a rewarded ad'],
  ['Loading interrupted'],
  ['Platform player', 'already exists'],
  ['ResizeObserver loop'],
];
const LOG_PIECE = 500;
const LONGEST_REPORT = 800;

/** An address with a login in it may be quoted anywhere in an error. */
const withoutSecrets = (text: string): string => text.replace(/\b(key|sID|sSec)=[^&\s"'`)]*/g, '$1=');

/** Takes in what went wrong without an answer to it. Never fails, and the game goes on. */
export const reportError = (error: unknown, view?: string | null): void => {
  const exception = withoutSecrets(String(error ?? null));
  if (harmless.some((words) => words.every((word) => exception.includes(word)))) return;
  const reason = withoutSecrets(String(view ?? null));
  const stack = withoutSecrets((error as Error | undefined)?.stack ?? String(new Error().stack));
  recordCrash({ exception, reason, stack });
  const report = `Error: [${exception}]\nView: [${reason}]\n\nStackTrace:\n${stack}`;
  for (let start = 0; start < report.length; start += LOG_PIECE) console.debug(report.slice(start, start + LOG_PIECE));
  sendErrorReport(report.slice(0, LONGEST_REPORT));
};

/** Everything that nobody caught ends up in the reporter. */
export const catchAllErrors = (): void => {
  window.addEventListener('error', ({ error, message }) => reportError(error ?? message));
  window.addEventListener('unhandledrejection', ({ reason }) => reportError(reason));
};
