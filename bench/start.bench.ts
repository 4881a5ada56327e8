/**
 * Measures the time from opening the web page to the login screen, and compares it with a page that only loads PixiJS.
 */
import { existsSync, readFileSync } from 'node:fs';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { type Browser, chromium } from 'playwright-core';
import { build } from 'vite';
import { currentPlan } from '../sandbox/assets/resources';
import { startSandbox } from '../sandbox/server';
import { findBrowser } from '../scripts/install.mjs';
import { nameFirstFiles } from '../scripts/nameFirstFiles';
import { middleOf } from './support/inTurns';

const ROUNDS = 15;
/** Simulated connection of a phone: latency in milliseconds, speed in bytes per second. */
const LINE = { offline: false, latency: 40, downloadThroughput: 50e6 / 8, uploadThroughput: 10e6 / 8 };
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
  nameFirstFiles(folder, (await currentPlan()).names);
  const { server } = await startSandbox(0, servePages);
  await holdList(server);
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: [
      '--no-sandbox',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      // Otherwise the browser reads each script twice, because Playwright asks for the source positions of calls.
      '--js-flags=--no-enable-lazy-source-positions',
    ],
  });
  try {
    const address = `http://localhost:${(server.address() as AddressInfo).port}`;
    const script = { client: 0, pixi: 0 };
    const opens = (whose: keyof typeof script, path: string, line?: typeof LINE) => async () => {
      const { ms, bytes } = await open(browser, address + path, line);
      // Keeps the largest size of all measurements, because some scripts load in the background and may arrive too late
      // to be counted.
      script[whose] = Math.max(script[whose], bytes / 1024);
      return ms;
    };
    const pages = (line?: typeof LINE) => [
      opens('client', '/index.html', line),
      opens('pixi', '/bare/bench/start/index.html', line),
    ];
    const [client, pixi] = await middleOf(ROUNDS, ...pages(LINE));
    const [clientBeside, pixiBeside] = await middleOf(ROUNDS, ...pages());
    return [
      {
        name: 'time to the login screen on a phone, compared with loading PixiJS',
        ratio: client / pixi,
        goal: 1.5,
      },
      { name: 'time to the login screen on a phone', value: client, unit: ' ms' },
      {
        name: 'time to the login screen without network delay, compared with PixiJS',
        ratio: clientBeside / pixiBeside,
      },
      { name: 'compressed scripts loaded before the login screen', value: script.client, unit: ' KB', goal: 360 },
      { name: 'compressed scripts of the page that only loads PixiJS', value: script.pixi, unit: ' KB' },
    ];
  } finally {
    await browser.close();
    server.closeAllConnections();
    server.close();
  }
}

/**
 * Creates the list of the game's files only once, as real servers do. The sandbox would search all sources again for
 * each request.
 */
async function holdList(server: Server) {
  const list = gzipSync(JSON.stringify((await currentPlan()).names));
  const [sandbox] = server.listeners('request');
  server.removeAllListeners('request').on('request', (request: IncomingMessage, response: ServerResponse) => {
    if (!request.url?.startsWith('/res/version.json')) return sandbox.call(server, request, response);
    response.writeHead(200, { 'Content-Encoding': 'gzip' }).end(list);
  });
}

/**
 * Returns the milliseconds until the login screen has been drawn, and the compressed size of the scripts loaded until
 * then.
 */
async function open(browser: Browser, address: string, line?: typeof LINE) {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
  // Skips the agreements, which are only shown at the first visit.
  await page.addInitScript("localStorage.setItem('0_AgreeStatementFlag', 'true')");
  await page.addInitScript(noteArrival);
  if (line) await (await page.context().newCDPSession(page)).send('Network.emulateNetworkConditions', line);
  await page.goto(address);
  const arrival = await page.waitForFunction('globalThis.arrival');
  const { ms, files } = (await arrival.jsonValue()) as { ms: number; files: PerformanceResourceTiming[] };
  await page.close();
  // Scripts that arrive after the login screen don't count.
  const scripts = files.filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < ms);
  return { ms, bytes: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) };
}

/**
 * Script that runs in the page and records when the login screen appears. If this program asked the page instead, a
 * busy page would answer too late.
 */
const noteArrival = `(function look() {
  if (!/LoginView|AccountDialog/.test(globalThis.client?.screen())) return requestAnimationFrame(look);
  // The next task runs after the frame has been drawn.
  setTimeout(() => {
    const files = performance.getEntriesByType('resource').map((file) => file.toJSON());
    globalThis.arrival = { ms: performance.now(), files };
  });
})()`;

function servePages(request: IncomingMessage, response: ServerResponse) {
  const { pathname } = new URL(request.url ?? '', 'http://localhost');
  const file = join(folder, pathname);
  if (!existsSync(file)) return response.writeHead(404).end();
  const type = types[file.split('.').at(-1) ?? ''] ?? 'application/octet-stream';
  return response.writeHead(200, { 'Content-Type': type, 'Content-Encoding': 'gzip' }).end(packed(file));
}

const kept = new Map<string, Buffer>();

/** Compresses each file only once, as real servers do. */
function packed(file: string) {
  const content = kept.get(file) ?? gzipSync(readFileSync(file));
  kept.set(file, content);
  return content;
}
