import type { IncomingMessage } from 'node:http';

/**
 * Whether a page, or its origin, is at the address that was asked. Another port is another site here, although it gets the
 * same cookies. A proxy may do the encrypting, so that doesn't count.
 */
export const isOwnPage = ({ headers }: IncomingMessage, page = ''): boolean =>
  URL.canParse(page) && new URL(page).host === headers.host;
