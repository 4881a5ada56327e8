import { readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';
import { expect, it } from 'vitest';

it("leaves all names to the channels' scripts, which run on the same page", () => {
  const [, script] = /<script>(.*?)<\/script>/s.exec(readFileSync('index.html', 'utf8')) ?? [];
  const names = [...script.matchAll(/\bconst (\w+)/g)].map(([, name]) => name);
  expect(names).toContain('text');
  const fetch = () => Promise.reject(new Error('no line'));
  const document = { createElement: () => ({ getContext() {} }) };
  const page: Record<string, unknown> = {
    fetch,
    AbortController,
    document,
    location: { href: '' },
    addEventListener() {},
    setTimeout() {},
  };
  page.window = page;
  createContext(page);
  runInContext(script, page);
  runInContext(`var ${names.join()};`, page);
});
