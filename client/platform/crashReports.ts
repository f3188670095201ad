/*
 * Adds the user set last and the client's version and build to an error, and hands it to a
 * collector whose answer nobody sees.
 */
import { collect } from './collector.ts';
import { settings } from './settings.ts';

/**
 * Reports carry an empty user until one is set.
 */
let user = '';

export const setCrashReportUser = (id: string): void => {
  user = id;
};

interface CrashReport {
  exception: string;
  reason: string;
  stack: string;
}

/** Records an error that the game survived. */
export const recordCrash = (report: CrashReport): void => {
  const { clientVersion, clientBuild } = settings;
  collect(settings.crashReportsUrl, { ...report, user, version: `${clientVersion}:${clientBuild}`, fatal: false });
};
