/**
 * Draws scenes and screens as pictures of 750 x 1334 points into `shots/`.
 * `npm run shot -- ui/common/CommonAlertDialog` draws layouts, `npm run shot -- CommonAlertDialog` opens screens with
 * their sample arguments (sandbox/samples), a folder such as `ui/common/` draws all in it.
 * `--all` draws everything on contact sheets, `--tour` opens every screen and ends with 1 where one is broken.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type Browser, chromium, type Page } from 'playwright-core';
import { resourceHandler } from '../sandbox/assets/serve';
import { findBrowser } from './install.mjs';
import { buildPage } from './shot/buildPage';
import type { Shots } from './shot/page';
import { saveSheets, saveShot } from './shot/pictures';

declare const shots: Shots;

const wanted = process.argv.slice(2).filter((word) => !word.startsWith('--'));
const has = (option: string) => process.argv.includes(`--${option}`);

const files = await buildPage();
const server = createServer(async (request, response) => {
  if (await resourceHandler(request, response)) return;
  const file = files.get((request.url ?? '').split('?')[0]);
  const type = request.url?.includes('.html') ? 'text/html' : 'text/javascript';
  response.writeHead(file ? 200 : 404, { 'Content-Type': `${type}; charset=utf-8` }).end(file);
});
await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
});
let failed = false;
try {
  await run(browser);
} finally {
  await browser.close();
  server.close();
  server.closeAllConnections();
}
process.exit(failed ? 1 : 0);

async function run(browser: Browser) {
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') faults.push(message.text());
    else if (has('verbose') || message.type() === 'warning') console.log(`  ${message.text()}`);
  });
  await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/scripts/shot/index.html`);
  await page.evaluate(() => shots.ready);
  report('the page', faults);

  const drawn = new Map<string, Buffer>();
  for (const name of await namesOf(page)) {
    const start = Date.now();
    const fault = await page.evaluate(draw, name).catch((error: Error) => error.message);
    if (fault) faults.push(fault);
    const picture = await page.screenshot();
    drawn.set(name, picture);
    if (!has('all') && !has('tour')) console.log(saveShot(name, picture));
    else if (has('verbose')) console.log(`${name} ${Date.now() - start} ms`);
    report(name, faults);
  }
  if (has('all') || has('tour'))
    for (const sheet of await saveSheets(drawn, has('tour') ? 'tour' : 'all')) console.log(sheet);
  if (has('tour')) console.log(`${drawn.size} screens opened`);
}

function report(name: string, faults: string[]) {
  if (!faults.length) return;
  failed = true;
  console.error(`${name}:\n${faults.splice(0).join('\n')}\n`);
}

/** Runs in the page: names with a slash are layouts. */
function draw(name: string): Promise<string> {
  return name.includes('/') ? shots.scene(name) : shots.screen(name);
}

async function namesOf(page: Page): Promise<string[]> {
  const scenes = await page.evaluate(() => shots.scenes());
  const screens = await page.evaluate(() => shots.screens());
  const all = has('tour') ? screens : has('all') ? [...scenes, ...screens] : [];
  if (!wanted.length) return all;
  return wanted.flatMap((name) => {
    if (name.endsWith('/')) return scenes.filter((path) => path.startsWith(name));
    return screens
      .filter((screen) => screen.startsWith(`${name}$`) || screen === name)
      .concat(name.includes('/') ? name : []);
  });
}
