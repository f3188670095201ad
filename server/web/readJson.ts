import type { IncomingMessage } from 'node:http';

const LONGEST = 100_000;

/** What a request carries, or undefined when that is no JSON. */
export const readJson = async (request: IncomingMessage, longest = LONGEST): Promise<unknown> => {
  const chunks: Buffer[] = [];
  let length = 0;
  // Somebody who has sent too much still hears so.
  for await (const chunk of request.iterator({ destroyOnReturn: false })) {
    length += chunk.length;
    if (length > longest) return undefined;
    chunks.push(chunk);
  }
  try {
    return JSON.parse(Buffer.concat(chunks).toString('utf8'));
  } catch {
    return undefined;
  }
};
