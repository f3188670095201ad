/*
 * Each test starts its own server over a small folder that stands in for the built client, then
 * asks it over plain HTTP and checks status, headers and bytes. The folder is made once and
 * shared, so a file that one test rewrites stays rewritten for those after it. Most requests go
 * through one helper that gathers the whole answer; the caller who hangs up and the test controls
 * need requests of their own.
 */
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { get, type IncomingMessage, request } from 'node:http';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliDecompressSync, gunzipSync } from 'node:zlib';
import { beforeAll, describe, expect, it } from 'vitest';
import { BUILD } from '../../protocol/messages/login.ts';
import { startTestServer } from '../testing/testServer.ts';

/**
 * 25 characters fifty times make 1,250 bytes.
 */
const script = 'console.log("Emberholt");'.repeat(50);
let site: string;

beforeAll(() => {
  const folder = mkdtempSync(join(tmpdir(), 'emberholt-'));
  // The served folder lies one level below the temporary one, so that secret.txt is a real file
  // that `..` would reach.
  site = join(folder, 'dist');
  mkdirSync(join(site, 'assets/code'), { recursive: true });
  writeFileSync(join(folder, 'secret.txt'), 'secret');
  writeFileSync(join(site, 'index.html'), '<!doctype html>');
  writeFileSync(join(site, 'serviceWorker.js'), script);
  // The hyphen and the eight characters of Ab3_x9Zq fit the pattern for hashed names in site.ts,
  // so this file alone may be cached for ever.
  writeFileSync(join(site, 'assets/code/index-Ab3_x9Zq.js'), script);
  // An extension without an entry in the table of types, to get the fallback.
  writeFileSync(join(site, 'assets/0.bin'), Uint8Array.of(1, 2, 3));
  // The link's own path is inside the folder. Only resolving it shows that its target is not.
  symlinkSync(join(folder, 'secret.txt'), join(site, 'link.txt'));
  // Vitest runs a function that beforeAll returns once the tests are over.
  return () => rmSync(folder, { recursive: true });
});

interface Page {
  status: number;
  headers: IncomingMessage['headers'];
  body: Buffer;
}

/** Without the tidying that `fetch` does to paths and bodies. */
const load = (url: string, path: string, headers = {}): Promise<Page> =>
  new Promise((resolve, reject) => {
    get({ ...portOf(url), path, headers }, (answer) => {
      const chunks: Buffer[] = [];
      answer.on('data', (chunk) => chunks.push(chunk));
      answer.on('end', () => {
        // The chunks stay bytes until here, since a compressed body would not survive being joined
        // as text.
        resolve({ status: answer.statusCode!, headers: answer.headers, body: Buffer.concat(chunks) });
      });
    }).on('error', reject);
  });
const portOf = (url: string) => ({ host: '127.0.0.1', port: new URL(url).port });

describe('the built game', () => {
  it.each([
    ['/', 'text/html; charset=utf-8', 'no-cache'],
    ['/?from=home', 'text/html; charset=utf-8', 'no-cache'],
    ['/serviceWorker.js', 'text/javascript; charset=utf-8', 'no-cache'],
    ['/assets/code/index-Ab3_x9Zq.js', 'text/javascript; charset=utf-8', 'public, max-age=31536000, immutable'],
    ['/assets/0.bin', 'application/octet-stream', 'no-cache'],
  ])('%s', async (path, type, caching) => {
    const { url } = await startTestServer({ site });
    const { status, headers } = await load(url, path);
    expect([status, headers['content-type'], headers['cache-control']]).toEqual([200, type, caching]);
    // Only then do all browsers notice when a file breaks off.
    expect(headers['transfer-encoding']).toBe('chunked');
    // The tag goes back exactly as it came, because the server compares the whole text, with its
    // W/ and quotes.
    const again = await load(url, path, { 'if-none-match': headers.etag });
    expect([again.status, again.body.length]).toEqual([304, 0]);
  });

  it('travels compressed to whoever can read that, and anew when it changes', async () => {
    const { url } = await startTestServer({ site });
    const path = '/serviceWorker.js';
    // Although gzip is named first, br must win: the server goes by its own order of preference.
    const brotli = await load(url, path, { 'accept-encoding': 'gzip, deflate, br, zstd' });
    expect(brotli.headers['content-encoding']).toBe('br');
    expect(brotliDecompressSync(brotli.body).toString()).toBe(script);
    expect(gunzipSync((await load(url, path, { 'accept-encoding': 'gzip' })).body).toString()).toBe(script);
    expect((await load(url, path)).body.toString()).toBe(script);
    // The server has kept this file by now. Two more bytes change its size, so it is read anew
    // even if the time of change were the same.
    writeFileSync(join(site, 'serviceWorker.js'), `${script}//`);
    expect((await load(url, path)).body.toString()).toBe(`${script}//`);
  });

  // These fail at different steps: `/%` can't be decoded, `/%00` is refused as a file name,
  // `/assets` is a folder and can't be read, and `/..%2fsecret.txt` shows its slash only after
  // decoding. All must end in the same 404.
  it.each([
    '/../secret.txt',
    '/%2e%2e/secret.txt',
    '/..%2fsecret.txt',
    '/assets/../../secret.txt',
    '/link.txt',
    '/assets',
    '/%',
    '/%00',
    '//etc/passwd',
    '/missing.js',
  ])('has nothing at %s', async (path) => {
    const { url } = await startTestServer({ site });
    expect((await load(url, path)).status).toBe(404);
  });
});

it('a caller who leaves in the middle of a request is worth no line in the log', async () => {
  const { url, logged } = await startTestServer({ site });
  const caller = connect(Number(new URL(url).port), '127.0.0.1');
  // Nine bytes are promised and one is sent, so the server is still reading the body when the line
  // ends.
  caller.resume().end('POST /sign-in HTTP/1.1\r\nHost: localhost\r\nContent-Length: 9\r\n\r\n{');
  await once(caller, 'close');
  // One more full round trip gives the server time to log something before the check.
  await load(url, '/status');
  expect(logged).toEqual([]);
});

describe('the status', () => {
  it('tells of maintenance, also to other places', async () => {
    const { url, game } = await startTestServer({ site });
    const { headers, body } = await load(url, '/status');
    expect([body.toString(), headers['access-control-allow-origin']]).toEqual(['ok', '*']);
    game.maintenance = true;
    expect((await load(url, '/status')).body.toString()).toBe('maintenance');
  });
});

describe('test controls', () => {
  const control = (url: string, headers = {}): Promise<number> =>
    new Promise((resolve, reject) => {
      const sent = request({ ...portOf(url), path: '/test', method: 'POST', headers }, (answer) => {
        // Nobody reads this body, but it has to be drained for the connection to finish.
        answer.resume();
        resolve(answer.statusCode!);
      });
      sent.on('error', reject);
      // One above the current build, so that a call that gets through shows in minBuild.
      sent.end(`{"leastBuild":${BUILD + 1}}`);
    });

  it('are there for tests on this machine alone', async () => {
    const plain = await startTestServer({ site });
    // With the controls off, the path is like any other that takes no POST, hence 405 and not 404.
    expect(await control(plain.url)).toBe(405);
    const { url, game } = await startTestServer({ site, testControls: true });
    const own = `127.0.0.1:${new URL(url).port}`;
    expect(await control(url, { host: 'evil.example' })).toBe(405);
    expect(await control(url, { host: own, origin: 'https://evil.example' })).toBe(405);
    expect(await control(url, { host: own, origin: 'null' })).toBe(405);
    // The refused calls must also have changed nothing.
    expect(game.minBuild).toBe(BUILD);
    expect(await control(url, { host: own, origin: `http://${own}` })).toBe(200);
    expect(game.minBuild).toBe(BUILD + 1);
  });
});
