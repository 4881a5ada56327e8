/** Serves the resources to the development page: those that were built, and any other the moment it is asked for. */
import { existsSync, readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { dirname, join, normalize } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { extensionOf, makeFile } from '../art/files';
import { buildResources } from './build';
import { hash } from './stamps';

const folder = join(dirname(fileURLToPath(import.meta.url)), '../../dist/res');
const base = '/res/';

const types: Record<string, string> = {
  '.json': 'application/json; charset=utf-8',
  '.atlas': 'application/json; charset=utf-8',
  '.sk': 'application/json; charset=utf-8',
  '.ani': 'application/json; charset=utf-8',
  '.txt': 'application/json; charset=utf-8',
  '.fnt': 'text/plain; charset=utf-8',
  '.ttf': 'font/ttf',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
};
const packedAlready = new Set(['.png', '.webp', '.jpg', '.mp3']);

const compress = promisify(brotliCompress);
/** What was made or compressed on request, by path. */
const kept = new Map<string, Promise<Buffer | undefined>>();

/** Answers what lies below "/res/"; false leaves a request to others. */
export async function resourceHandler(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const path = pathOf(request.url ?? '');
  if (path === undefined || (request.method !== 'GET' && request.method !== 'HEAD')) return false;
  // A page that loads anew shall see the scenes as they are now.
  if (path === 'version.json') await buildResources();
  const file = fileOf(path);
  const content = file ? readFileSync(file) : await keep(path, () => makeFile(path));
  if (!content) {
    response.writeHead(404, { 'Cache-Control': 'no-store' }).end();
    return true;
  }
  await send(request, response, path, content);
  return true;
}

function pathOf(url: string): string | undefined {
  const { pathname } = new URL(url, 'http://localhost');
  if (!pathname.startsWith(base)) return undefined;
  try {
    const path = normalize(decodeURIComponent(pathname.slice(base.length)));
    return path.startsWith('..') || path.includes('\0') ? undefined : path;
  } catch {
    return undefined;
  }
}

/** A built file, by its versioned name or the one without. */
function fileOf(path: string): string | undefined {
  const isFile = (name: string) => existsSync(join(folder, name)) && statSync(join(folder, name)).isFile();
  if (isFile(path)) return join(folder, path);
  // A page that was loaded before the last build still asks for the names of then.
  const versioned = manifest()[path.replace(/\.[0-9a-f]{6}(?=\.\w+$)/, '')];
  return versioned && isFile(versioned) ? join(folder, versioned) : undefined;
}

let versions: { time: number; names: Record<string, string> } = { time: 0, names: {} };

function manifest(): Record<string, string> {
  const file = join(folder, 'version.json');
  if (!existsSync(file)) return {};
  const time = statSync(file).mtimeMs;
  if (time !== versions.time) versions = { time, names: JSON.parse(readFileSync(file, 'utf8')) };
  return versions.names;
}

function keep(key: string, make: () => Promise<Buffer | undefined>) {
  let made = kept.get(key);
  if (!made) {
    made = make();
    kept.set(key, made);
    // What failed once may work the next time.
    made.catch(() => kept.delete(key));
  }
  return made;
}

const isVersioned = (path: string) => /\.[0-9a-f]{6}\.\w+$/.test(path);

async function send(request: IncomingMessage, response: ServerResponse, path: string, content: Buffer) {
  const extension = extensionOf(path, content);
  const mark = `"${hash(content)}"`;
  response.setHeader('Content-Type', types[extension] ?? 'application/octet-stream');
  response.setHeader('Cache-Control', isVersioned(path) ? 'public, max-age=31536000, immutable' : 'no-cache');
  response.setHeader('ETag', mark);
  response.setHeader('Vary', 'Accept-Encoding');
  if (request.headers['if-none-match'] === mark) {
    response.writeHead(304).end();
    return;
  }
  let body: Buffer = content;
  if (!packedAlready.has(extension) && /\bbr\b/.test(String(request.headers['accept-encoding'] ?? ''))) {
    const options = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };
    body = (await keep(`br ${mark}`, () => compress(content, options))) ?? content;
    response.setHeader('Content-Encoding', 'br');
  }
  response.setHeader('Content-Length', body.length);
  response.end(request.method === 'HEAD' ? undefined : body);
}
