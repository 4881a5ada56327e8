/** Answers requests for resources. Each file is made when it is first asked for. */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { currentPlan, readResource } from './resources';
import { hash } from './stamps';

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
/** Compressed contents of files, by ETag. */
const compressed = new Map<string, Promise<Buffer>>();

/** Answers requests below "/res/". Returns false for all others, so that another handler can answer them. */
export async function resourceHandler(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const path = pathOf(request.url ?? '');
  if (path === undefined || (request.method !== 'GET' && request.method !== 'HEAD')) return false;
  // A web page asks for "version.json" when it loads. It should then get the latest resources.
  const content =
    path === 'version.json' ? Buffer.from(JSON.stringify((await currentPlan()).names)) : await readResource(path);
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

/** Returns the ending that fits the content, because a path that ends in ".png" may contain a WebP picture. */
function typeOf(path: string, content: Buffer) {
  return content.toString('latin1', 8, 12) === 'WEBP' ? '.webp' : path.slice(path.lastIndexOf('.'));
}

const isVersioned = (path: string) => /\.[0-9a-f]{6}\.\w+$/.test(path);

async function send(request: IncomingMessage, response: ServerResponse, path: string, content: Buffer) {
  const extension = typeOf(path, content);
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
    const packed = compressed.get(mark) ?? compress(content, options);
    compressed.set(mark, packed);
    body = await packed;
    response.setHeader('Content-Encoding', 'br');
  }
  response.setHeader('Content-Length', body.length);
  response.end(request.method === 'HEAD' ? undefined : body);
}
