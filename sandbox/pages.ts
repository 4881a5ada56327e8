/** Serves the files of a built client. */
import { createReadStream, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { createGzip } from 'node:zlib';

const types: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css' };

function isFile(path: string) {
  try {
    return statSync(path).isFile();
  } catch {
    return false;
  }
}

export const pagesIn = (folder: string) => (request: IncomingMessage, response: ServerResponse) => {
  const path = normalize(new URL(request.url ?? '/', 'http://localhost').pathname);
  const file = join(folder, path === '/' ? 'index.html' : path);
  if (!isFile(file)) {
    response.writeHead(404).end();
    return;
  }
  const type = types[extname(file)];
  response.setHeader('content-type', type ?? 'application/octet-stream');
  const content = createReadStream(file);
  if (!type || !String(request.headers['accept-encoding']).includes('gzip')) return void content.pipe(response);
  // Scripts are compressed, as on a real web server, because they are most of the data.
  response.setHeader('content-encoding', 'gzip');
  content.pipe(createGzip()).pipe(response);
};
