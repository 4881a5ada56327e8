/**
 * Draws scenes and screens as pictures of 750 x 1334 points into `shots/`.
 * `npm run shot -- ui/common/CommonAlertDialog` draws layouts, `npm run shot -- CommonAlertDialog` opens screens with
 * their sample arguments (sandbox/samples), a folder such as `ui/common/` draws all in it.
 * `--all` draws everything on contact sheets. `--tour` opens every screen on pages of several sizes, and ends with 1
 * where one is broken, can't be left, or has a control out of reach or a text that can't be read. What is so on purpose
 * is said beside the sample, in `meant`.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { availableParallelism } from 'node:os';
import type { Browser, Page } from 'playwright-core';
import type { Shots } from './shot/page';
import { pageFiles } from './shot/pageFiles';

// The page is bundled beside, while the rest loads.
const bundled = pageFiles();
const [
  { chromium },
  { findBrowser },
  { resourceHandler },
  { currentPlan, unplannedFiles },
  { GameServer },
  { priceList },
  { saveSheets, saveShot },
] = await Promise.all([
  import('playwright-core'),
  import('./install.mjs'),
  import('../sandbox/assets/serve'),
  import('../sandbox/assets/resources'),
  import('../sandbox/game/GameServer'),
  import('../sandbox/backend/cashier'),
  import('./shot/pictures'),
]);

declare const shots: Shots;

interface Size {
  width: number;
  height: number;
  /** What the device's own signs cover of the page's upper and lower edge. */
  signs?: { top: number; bottom: number };
}

const PAGE: Size = { width: 750, height: 1334 };
/** As large as on a sheet: what isn't looked at closely is drawn small, as drawing takes its time without a graphics card. */
const SHEET_PAGE: Size = { width: 300, height: 534 };
/** A short phone (320 x 568, the proportions of the stage itself), today's phones (390 x 844, with notch and home bar) and a tablet (768 x 1024), all smaller: the layout is the same. */
const TOUR_PAGES: readonly Size[] = [
  { width: 160, height: 284 },
  { width: 195, height: 422, signs: { top: 24, bottom: 17 } },
  { width: 192, height: 256 },
];

/** For the browser and the page to come up, on a machine that does much besides. */
const LONGEST = 300_000;

/** An hour into the game: nearly all is open, and she can pay, though hundreds of screens are opened in her name. */
const start = { level: 14, items: { 100001: 250_000, 100002: 30_000, 100005: 20_000, 200011: 20, 200012: 3 } };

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
  timeout: LONGEST,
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
async function openPage(browser: Browser, first: Size) {
  const page = await browser.newPage({ viewport: first });
  const tools = await page.context().newCDPSession(page);
  const sign = ({ signs = { top: 0, bottom: 0 } }: Size) =>
    tools.send('Emulation.setSafeAreaInsetsOverride', { insets: signs });
  await sign(first);
  page.setDefaultTimeout(LONGEST);
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') faults.push(`${message.text()} ${message.location().url}`);
    else if (isVerbose) console.log(`  ${message.text()}`);
  });
  // No page waits as long as the list of files may take to make.
  await currentPlan();
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/scripts/shot/index.html`;
  await page.goto(isVerbose ? `${address}?verbose` : address);
  await page.waitForFunction(() => shots.ready.then(() => true));
  report('the page', faults);
  const photograph = async () => {
    await page.evaluate(() => shots.draw());
    const { data } = await tools.send('Page.captureScreenshot', { format: 'png', optimizeForSpeed: true });
    return Buffer.from(data, 'base64');
  };
  let now = first;
  /** Gives the page another size, as when a window is dragged. */
  const fit = async (size: Size) => {
    if (size === now) return;
    now = size;
    await sign(size);
    await page.setViewportSize(size);
    await page.evaluate(() => shots.fit());
  };
  return { page, faults, photograph, fit };
}

type Opened = Awaited<ReturnType<typeof openPage>>;

/** Shows one thing; names with a slash are layouts. */
async function show({ page, faults }: Opened, name: string) {
  const showIn = (name: string) => (name.includes('/') ? shots.scene(name) : shots.screen(name));
  const fault = await page.evaluate(showIn, name).catch((error: Error) => error.message);
  if (fault) faults.push(fault);
}

function report(name: string, faults: string[]) {
  if (!faults.length) return;
  broken++;
  console.error(`${name}:\n${faults.splice(0).join('\n')}\n`);
}

async function draw(browser: Browser) {
  const pictures = new Map<string, Buffer>();
  const names = await visitAll(browser, [isAll ? SHEET_PAGE : PAGE], async (opened, name) => {
    await show(opened, name);
    report(name, opened.faults);
    const picture = await opened.photograph();
    if (isAll) pictures.set(name, picture);
    else console.log(saveShot(name, picture));
  });
  const inOrder = names.filter((name) => pictures.has(name)).map((name) => [name, pictures.get(name)!] as const);
  for (const sheet of await saveSheets(inOrder, 'all')) console.log(sheet);
}

async function tour(browser: Browser) {
  const found = new Map<string, Map<string, string[]>>();
  const names = await visitAll(browser, TOUR_PAGES, async (opened, name, { width, height }) => {
    await show(opened, name);
    const judged = await opened.page.evaluate((name) => shots.judge(name), name).catch(() => []);
    const faults = found.get(name) ?? new Map<string, string[]>();
    found.set(name, faults);
    for (const fault of new Set([...opened.faults.splice(0), ...judged]))
      faults.set(fault, [...(faults.get(fault) ?? []), `${width} x ${height}`]);
  });
  for (const name of names) {
    const faults = [...(found.get(name) ?? [])];
    const where = (sizes: string[]) => (sizes.length < TOUR_PAGES.length ? ` (at ${sizes.join(', ')})` : '');
    report(
      name,
      faults.map(([fault, sizes]) => fault + where(sizes)),
    );
  }
  report('files that players would miss: name them in sandbox/art/features', unplannedFiles());
  console.log(`${names.length} screens opened on pages of ${TOUR_PAGES.length} sizes, ${broken} with faults`);
}

/** Shows all that is wanted, on pages of each size, on all cores. */
async function visitAll(
  browser: Browser,
  sizes: readonly Size[],
  look: (opened: Opened, name: string, size: Size) => Promise<void>,
) {
  const first = await openPage(browser, sizes[0]);
  const names = await namesOf(first.page);
  const left = [...names];
  const others = Math.min(availableParallelism(), Math.ceil((left.length * sizes.length) / 10)) - 1;
  const walk = async (opened: Opened) => {
    let order = sizes;
    for (let name = left.shift(); name; name = left.shift()) {
      for (const size of order) {
        await opened.fit(size);
        await look(opened, name, size);
      }
      // The next one begins at the size that stands.
      order = order.toReversed();
    }
  };
  const pages = Array.from({ length: others }, () => openPage(browser, sizes[0]));
  await Promise.all([walk(first), ...pages.map(async (page) => walk(await page))]);
  return names;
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
