/** What it takes from the page's address to the login screen, beside a bare page that only loads PixiJS. */
import { existsSync, readFileSync } from 'node:fs';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { type Browser, chromium } from 'playwright-core';
import { build } from 'vite';
import { startSandbox } from '../sandbox/server';
import { findBrowser } from '../scripts/install.mjs';

const folder = 'dist/bench-start';
const types: Record<string, string> = { html: 'text/html', js: 'text/javascript', css: 'text/css' };

export async function figures() {
  await build({ mode: 'test', logLevel: 'warn', build: { outDir: folder } });
  const bare = { outDir: `${folder}/bare`, rolldownOptions: { input: 'bench/start/index.html' } };
  await build({
    configFile: false,
    base: './',
    logLevel: 'warn',
    publicDir: false,
    build: { ...bare, target: 'es2022' },
  });
  const { server } = await startSandbox(0, servePages);
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  });
  try {
    const bareUrl = '/bare/bench/start/index.html';
    // The first page of all also waits for the browser's own start, and for pictures that nobody has seen yet.
    await open(browser, server, '/index.html');
    const client = await open(browser, server, '/index.html');
    const pixi = await open(browser, server, bareUrl);
    return [
      {
        name: 'script from the page to the login screen, compressed',
        value: client.kilobytes,
        unit: ' KB',
        goal: 1024,
      },
      { name: 'the same for a page that only loads PixiJS', value: pixi.kilobytes, unit: ' KB' },
      { name: 'time from the page to the login screen', value: client.ms, unit: ' ms' },
      { name: 'the same for a page that only loads PixiJS', value: pixi.ms, unit: ' ms' },
    ];
  } finally {
    await browser.close();
    server.closeAllConnections();
    server.close();
  }
}

/** The scripts' size as they go over the line, and the time until the login screen stands. */
async function open(browser: Browser, server: Server, path: string) {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
  // Somebody who has been here before: the first visit begins with the agreements.
  await page.addInitScript("localStorage.setItem('0_AgreeStatementFlag', 'true')");
  await page.goto(`http://localhost:${(server.address() as AddressInfo).port}${path}`);
  const isThere = '/LoginView|AccountDialog/.test(globalThis.client?.screen())';
  await page.waitForFunction(isThere, undefined, { polling: 'raf' });
  const { ms, files } = await page.evaluate(() => ({
    ms: Math.round(performance.now()),
    files: performance.getEntriesByType('resource').map(({ name }) => new URL(name).pathname),
  }));
  await page.close();
  const scripts = [...new Set(files)].filter((file) => file.endsWith('.js'));
  const bytes = scripts.reduce((sum, file) => sum + gzipSync(readFileSync(join(folder, file))).length, 0);
  return { ms, kilobytes: Math.round(bytes / 1024) };
}

function servePages(request: IncomingMessage, response: ServerResponse) {
  const { pathname } = new URL(request.url ?? '', 'http://localhost');
  const file = join(folder, pathname);
  if (!existsSync(file)) return response.writeHead(404).end();
  response.writeHead(200, { 'Content-Type': types[file.split('.').at(-1) ?? ''] ?? 'application/octet-stream' });
  return response.end(readFileSync(file));
}
