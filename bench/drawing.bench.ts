/** How much the engine adds to PixiJS on a busy screen, in a real browser. */
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { findBrowser } from '../scripts/install.mjs';

const folder = 'dist/bench';

export async function figures() {
  await build({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    build: { outDir: folder, chunkSizeWarningLimit: 2000, rollupOptions: { input: 'bench/drawing/index.html' } },
  });
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  });
  try {
    const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
    await page.route('http://bench.test/**', (route) =>
      route.fulfill({ path: folder + new URL(route.request().url()).pathname }),
    );
    await page.goto('http://bench.test/bench/drawing/index.html');
    const [ours, bare, crowd, street] = (await page.evaluate('measured')) as number[];
    return [
      { name: 'a busy screen of 1,500 nodes against bare PixiJS, CPU per frame', ratio: ours / bare, goal: 1.15 },
      { name: 'the same, per frame', value: ours, unit: 'ms' },
      { name: 'a shop with 20 people who walk about, against walking on the spot', ratio: crowd, goal: 1.3 },
      { name: 'the street before the factories with 200 rivals against 20', ratio: street, goal: 1.2 },
    ];
  } finally {
    await browser.close();
  }
}
