import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import { expect, it, onTestFinished } from 'vitest';
import { nameFirstFiles } from '../../scripts/nameFirstFiles';
import { settings } from '../runtime/boot/settings';

const source = readFileSync('index.html', 'utf8');
const scriptIn = (page: string) => /<script>(.*?)<\/script>/s.exec(page)?.[1] ?? '';

/** Runs a page's first script on a line that brings nothing. */
function open(script: string) {
  const page: Record<string, unknown> = {
    fetch: () => Promise.reject(new Error('no line')),
    AbortController,
    document: { createElement: () => ({ getContext() {} }), getElementById: () => ({}) },
    location: { href: '' },
    addEventListener() {},
    setTimeout() {},
  };
  page.window = page;
  createContext(page);
  runInContext(script, page);
  return page;
}

it("leaves all names to the channels' scripts, which run on the same page", () => {
  const script = scriptIn(source);
  const names = [...script.matchAll(/\bconst (\w+)/g)].map(([, name]) => name);
  expect(names).toContain('text');
  runInContext(`var ${names.join()};`, open(script));
});

it('asks for its first files where the operator keeps them', () => {
  const folder = mkdtempSync(join(tmpdir(), 'page-'));
  const { resources } = settings;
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
