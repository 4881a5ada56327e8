/**
 * Draws scenes and screens as pictures of 750 x 1334 points into `shots/`.
 * `npm run shot -- ui/common/CommonAlertDialog` draws layouts, `npm run shot -- CommonAlertDialog` opens screens with
 * their sample arguments (sandbox/samples), a folder such as `ui/common/` draws all in it.
 * `--all` draws everything on contact sheets, `--tour` opens every screen and ends with 1 where one is broken.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { availableParallelism } from 'node:os';
import type { Browser, Page } from 'playwright-core';
import type { Shots } from './shot/page';
import { pageFiles } from './shot/pageFiles';

// The page is bundled beside, while the rest loads.
const bundled = pageFiles();
const [{ chromium }, { findBrowser }, { resourceHandler }, { GameServer }, { priceList }, { saveSheets, saveShot }] =
  await Promise.all([
    import('playwright-core'),
    import('./install.mjs'),
    import('../sandbox/assets/serve'),
    import('../sandbox/game/GameServer'),
    import('../sandbox/backend/cashier'),
    import('./shot/pictures'),
  ]);

declare const shots: Shots;

/** On a tour several pages open screens side by side, small: the layout is the same, and drawing without a graphics card takes a sixteenth. */
const TOUR_PAGES = availableParallelism();
const PAGE = { width: 750, height: 1334 };
const SMALL_PAGE = { width: 188, height: 334 };

/** An hour into the game: nearly all is open, and she can pay. */
const start = { level: 14, items: { 100001: 250_000, 100002: 3_000, 100005: 20_000, 200011: 20, 200012: 3 } };

const words = process.argv.slice(2);
const wanted = words.filter((word) => !word.startsWith('--'));
const [isTour, isVerbose] = ['tour', 'verbose'].map((option) => words.includes(`--${option}`));
const isAll = words.includes('--all') || !wanted.length;

const server = createServer(async (request, response) => {
  if (await resourceHandler(request, response)) return;
  // All that screens ask of the back office.
  if (request.url?.startsWith('/products')) return response.end(JSON.stringify(priceList()));
  const file = (await bundled).get((request.url ?? '').split('?')[0]);
  const type = request.url?.includes('.html') ? 'text/html' : 'text/javascript';
  response.writeHead(file ? 200 : 404, { 'Content-Type': `${type}; charset=utf-8` }).end(file);
});
// Always the same hour: what runs then is in the picture, whenever it is drawn.
const ahead = Date.UTC(2026, 2, 5, 4, 5) - Date.now();
new GameServer({ start, now: () => Date.now() + ahead }).attach(server);
await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
});
let broken = 0;
try {
  await (isTour ? tour(browser) : draw(browser));
} finally {
  await browser.close();
  server.close();
  server.closeAllConnections();
}
process.exit(broken ? 1 : 0);

/** A page with the client's parts, and what went wrong on it since it was last asked. */
async function openPage(browser: Browser) {
  const page = await browser.newPage({ viewport: isTour ? SMALL_PAGE : PAGE });
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') faults.push(`${message.text()} ${message.location().url}`);
    else if (isVerbose) console.log(`  ${message.text()}`);
  });
  await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/scripts/shot/index.html`);
  await page.waitForFunction(() => shots.ready.then(() => true), null, { timeout: 60_000 });
  report('the page', faults);
  const tools = await page.context().newCDPSession(page);
  const photograph = async () => {
    const { data } = await tools.send('Page.captureScreenshot', { format: 'png', optimizeForSpeed: true });
    return Buffer.from(data, 'base64');
  };
  return { page, faults, photograph };
}

type Opened = Awaited<ReturnType<typeof openPage>>;

/** Shows one thing; names with a slash are layouts. */
async function show({ page, faults }: Opened, name: string) {
  const showIn = (name: string): Promise<string> => (name.includes('/') ? shots.scene(name) : shots.screen(name));
  const fault = await page.evaluate(showIn, name).catch((error: Error) => error.message);
  if (fault) faults.push(fault);
  report(name, faults);
}

function report(name: string, faults: string[]) {
  if (!faults.length) return;
  broken++;
  console.error(`${name}:\n${faults.splice(0).join('\n')}\n`);
}

async function draw(browser: Browser) {
  const opened = await openPage(browser);
  const pictures = new Map<string, Buffer>();
  for (const name of await namesOf(opened.page)) {
    await show(opened, name);
    const picture = await opened.photograph();
    if (isAll) pictures.set(name, picture);
    else console.log(saveShot(name, picture));
  }
  for (const sheet of await saveSheets(pictures, 'all')) console.log(sheet);
}

async function tour(browser: Browser) {
  const first = await openPage(browser);
  const names = await namesOf(first.page);
  const count = names.length;
  const walk = async (opened: Opened) => {
    for (let name = names.shift(); name; name = names.shift()) await show(opened, name);
  };
  const others = Array.from({ length: Math.min(TOUR_PAGES, Math.ceil(count / 10)) - 1 }, () => openPage(browser));
  await Promise.all([walk(first), ...others.map(async (page) => walk(await page))]);
  console.log(`${count} screens opened, ${broken} with faults`);
}

async function namesOf(page: Page): Promise<string[]> {
  const scenes = await page.evaluate(() => shots.scenes());
  const screens = await page.evaluate(() => shots.screens());
  if (!wanted.length) return isTour ? screens : [...scenes, ...screens];
  return wanted.flatMap((name) => {
    if (name.endsWith('/')) return scenes.filter((path) => path.startsWith(name));
    if (name.includes('/')) return [name];
    const found = screens.filter((screen) => screen === name || screen.startsWith(`${name}$`));
    // One that is not there says so when it is opened.
    return found.length ? found : [name];
  });
}
