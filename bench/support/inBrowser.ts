/**
 * Builds a page of `bench/`, opens it in a real browser, and returns the results that the page puts into the global
 * variable `measured`.
 */
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { findBrowser } from '../../scripts/install.mjs';

const folder = 'dist/bench';
/** Headers without which the browser's clock is too coarse to measure single frames. */
const isolated = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };

export async function measuredOn(page: string): Promise<number[]> {
  await build({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    build: { outDir: folder, chunkSizeWarningLimit: 2000, rollupOptions: { input: page } },
  });
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  });
  try {
    const tab = await browser.newPage({ viewport: { width: 750, height: 1334 } });
    await tab.route('https://bench.test/**', (route) =>
      route.fulfill({ path: folder + new URL(route.request().url()).pathname, headers: isolated }),
    );
    await tab.goto(`https://bench.test/${page}`);
    return (await tab.evaluate('measured')) as number[];
  } finally {
    await browser.close();
  }
}
