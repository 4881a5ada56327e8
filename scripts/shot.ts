/**
 * Saves pictures of screens and layouts in `shots/`.
 * `npm run shot -- CommonAlertDialog` opens a screen with its sample data from `sandbox/samples/`.
 * `npm run shot -- ui/common/CommonAlertDialog` draws a layout, and `ui/common/` draws all layouts of that folder.
 * `--all` draws everything, many pictures on each sheet.
 * `--tour` opens every screen in several page sizes. It fails if a screen is broken or can't be closed, or if the
 * player can't tap a control or read a text. Faults that are intended are listed in `meant`, in the file with the
 * sample data.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { availableParallelism } from 'node:os';
import type { Browser, Page } from 'playwright-core';
import type { Shots } from './shot/page';
import { pageFiles } from './shot/pageFiles';

// Bundles the page while the imports below are loading, because both take long.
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
  /** Height of the phone's notch at the top, and of its home bar at the bottom. */
  signs?: { top: number; bottom: number };
}

const PAGE: Size = { width: 750, height: 1334 };
/** Page size for sheets with many pictures. Small pages save time, because drawing is slow without a graphics card. */
const SHEET_PAGE: Size = { width: 300, height: 534 };
/**
 * Page sizes for `--tour`: a short phone, a tall phone with a notch, and a tablet. All are smaller than the real
 * devices, which saves time and leaves the layout unchanged.
 */
const TOUR_PAGES: readonly Size[] = [
  { width: 160, height: 284 },
  { width: 195, height: 422, signs: { top: 24, bottom: 17 } },
  { width: 192, height: 256 },
];

/** Milliseconds to wait for the browser and the page. A busy machine may need minutes. */
const LONGEST = 300_000;

/**
 * Level and items of the sample player: enough to unlock nearly all features, and to pay for things on hundreds of
 * screens.
 */
const start = { level: 14, items: { 100001: 250_000, 100002: 30_000, 100005: 20_000, 200011: 20, 200012: 3 } };

const words = process.argv.slice(2);
const wanted = words.filter((word) => !word.startsWith('--'));
const [isTour, isVerbose] = ['tour', 'verbose'].map((option) => words.includes(`--${option}`));
const isAll = words.includes('--all') || !wanted.length;

const server = createServer(async (request, response) => {
  if (await resourceHandler(request, response)) return;
  // Answers in place of the operator's web server. Screens request only prices from it.
  if (request.url?.startsWith('/products')) return response.end(JSON.stringify(priceList()));
  const file = (await bundled).get((request.url ?? '').split('?')[0]);
  const type = request.url?.includes('.html') ? 'text/html' : 'text/javascript';
  response.writeHead(file ? 200 : 404, { 'Content-Type': `${type}; charset=utf-8` }).end(file);
});
// The server's clock always starts at this time, so that each picture shows the same timed activities.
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

/** Opens a browser page with the client, and collects all errors on it in `faults`. */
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
  // Lists all game files before the page opens. The page needs the list, and might not wait long enough for it.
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
  /** Changes the page's size, as if the player had resized the window. */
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

/** Opens a screen, or draws a layout if the name contains a slash. */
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
  report('files that the built game would lack; name them in sandbox/art/features', unplannedFiles());
  console.log(`${names.length} screens opened in ${TOUR_PAGES.length} page sizes, ${broken} with faults`);
}

/** Calls `look` for each wanted screen and layout in each page size, with several browser pages at the same time. */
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
      // The next screen starts with the current page size, which saves a change of the size.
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
    // Returns an unknown name unchanged, so that opening it reports an error.
    return found.length ? found : [name];
  });
}
