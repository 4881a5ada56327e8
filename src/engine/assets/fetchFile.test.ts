import { afterEach, expect, it, vi } from 'vitest';
import { fetchFile } from './fetchFile';

afterEach(() => vi.unstubAllGlobals());

it('takes over what the page has asked for, once, and asks for what the page could not get', async () => {
  const got = vi.fn(async () => new Response('{"from":"the line"}'));
  vi.stubGlobal('fetch', got);
  const earlyFiles = { 'res/a.json': Promise.resolve({ from: 'the page' }), 'res/b.json': Promise.resolve(null) };
  vi.stubGlobal('earlyFiles', earlyFiles);
  const read = async (path: string) => ((await fetchFile(path, 'json', false)) as { from: string }).from;
  expect([await read('res/a.json?v=7'), await read('res/a.json'), await read('res/b.json')]).toEqual([
    'the page',
    'the line',
    'the line',
  ]);
  expect(got).toHaveBeenCalledTimes(2);
});
