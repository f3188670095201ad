import { createHash } from 'node:crypto';
import { readFile, realpath, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
  '.woff': 'font/woff',
  '.txt': 'text/plain; charset=utf-8',
};
const compressible = new Set(['.html', '.js', '.css', '.json', '.webmanifest', '.svg', '.wasm', '.txt']);

/** The name changes with the content, so a file that was loaded once is good for ever. */
const HASHED = /-[\w-]{8,}\.\w+$/;

const compressors = {
  // The best quality takes a sixth of the time that 9 takes, since that one clears 33 MB for each small file.
  br: (bytes: Buffer) => promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 11 } }),
  gzip: (bytes: Buffer) => promisify(gzip)(bytes, { level: 9 }),
};
type Encoding = keyof typeof compressors;

interface KeptFile {
  /** Of the file that was read. */
  changed: number;
  bytes: Buffer;
  tag: string;
  compressed: Partial<Record<Encoding, Promise<Buffer>>>;
}

/** The built client. Files are read and compressed once, and again when they change. */
export class Site {
  private readonly kept = new Map<string, KeptFile>();

  constructor(private readonly folder: string) {}

  /** False when there is no such file. Links that lead out of the folder count as none. */
  answer = async (request: IncomingMessage, response: ServerResponse, path: string): Promise<boolean> => {
    const file = await this.find(path === '/' ? '/index.html' : path);
    if (!file) return false;
    const { name, content } = file;
    const encoding = this.encodingFor(request, name);
    response.setHeader('Content-Type', types[extname(name)] ?? 'application/octet-stream');
    response.setHeader('Cache-Control', HASHED.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache');
    response.setHeader('X-Content-Type-Options', 'nosniff');
    response.setHeader('ETag', content.tag);
    response.setHeader('Vary', 'Accept-Encoding');
    if (request.headers['if-none-match'] === content.tag) {
      response.writeHead(304).end();
      return true;
    }
    let body = content.bytes;
    if (encoding) {
      content.compressed[encoding] ??= compressors[encoding](content.bytes);
      body = await content.compressed[encoding];
      response.setHeader('Content-Encoding', encoding);
    }
    // In chunks, since Firefox takes a file of known length for whole when the line breaks in its middle.
    if (request.method !== 'HEAD') response.write(body);
    response.end();
    return true;
  };

  private encodingFor(request: IncomingMessage, name: string): Encoding | undefined {
    if (!compressible.has(extname(name))) return undefined;
    const accepted = String(request.headers['accept-encoding'] ?? '').split(/\s*[,;]\s*/);
    return (['br', 'gzip'] as const).find((encoding) => accepted.includes(encoding));
  }

  private async find(path: string): Promise<{ name: string; content: KeptFile } | undefined> {
    try {
      const folder = await realpath(this.folder);
      const name = await realpath(join(folder, decodeURIComponent(path)));
      const { mtimeMs, size } = await stat(name);
      if (!name.startsWith(folder + sep)) return undefined;
      let content = this.kept.get(name);
      if (content?.changed !== mtimeMs || content.bytes.length !== size) {
        const bytes = await readFile(name);
        const tag = `W/"${createHash('sha256').update(bytes).digest('base64url').slice(0, 22)}"`;
        content = { changed: mtimeMs, bytes, tag, compressed: {} };
        this.kept.set(name, content);
      }
      return { name, content };
    } catch {
      // No such file, a folder, or a path that makes no sense.
      return undefined;
    }
  }
}
