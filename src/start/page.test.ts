/** Tests of the first script in `index.html`, which runs before the client has loaded. */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import { expect, it, onTestFinished } from 'vitest';
import { nameFirstFiles } from '../../scripts/nameFirstFiles';
import { settings } from '../runtime/boot/settings';

const source = readFileSync('index.html', 'utf8');
/**
 * The `s` flag lets the dot match line breaks, and the lazy `.*?` stops at the first closing tag.
 * Only a tag without attributes matches; without one, the result is an empty string.
 */
const scriptIn = (page: string) => /<script>(.*?)<\/script>/s.exec(page)?.[1] ?? '';

/** Runs the first script of a web page without a connection. Returns the page's global variables. */
function open(script: string) {
  const page: Record<string, unknown> = {
    fetch: () => Promise.reject(new Error('no line')),
    AbortController,
    document: { createElement: () => ({ getContext() {} }), getElementById: () => ({}) },
    location: { href: '' },
    addEventListener() {},
    // Never runs its callback, so nothing that the script delays happens in these tests.
    setTimeout() {},
  };
  // Makes `window.name` and the plain global `name` the same property, which callers can then read
  // from the returned object.
  page.window = page;
  createContext(page);
  runInContext(script, page);
  return page;
}

it("declares no global names, because the platforms' scripts may use the same ones", () => {
  const script = scriptIn(source);
  const names = [...script.matchAll(/\bconst (\w+)/g)].map(([, name]) => name);
  expect(names).toContain('text');
  // Needs no `expect`: if the script had declared one of these names with `const` at its top
  // level, `var` in the same context would throw a `SyntaxError`. Names inside a block or function
  // don't collide.
  runInContext(`var ${names.join()};`, open(script));
});

it('requests the first files from the address in the settings', () => {
  const folder = mkdtempSync(join(tmpdir(), 'page-'));
  const { resources } = settings;
  // Registered before the shared settings change, so they are restored even if the test fails.
  onTestFinished(() => {
    rmSync(folder, { recursive: true });
    settings.resources = resources;
  });
  settings.resources = 'https://files.example/';
  writeFileSync(join(folder, 'index.html'), source);
  nameFirstFiles(folder, { 'preui.json': 'preui-1.json' });
  const { earlyFiles } = open(scriptIn(readFileSync(join(folder, 'index.html'), 'utf8')));
  expect(Object.keys(earlyFiles as object)).toEqual([
    'https://files.example/version.json',
    'https://files.example/preui-1.json',
  ]);
});
