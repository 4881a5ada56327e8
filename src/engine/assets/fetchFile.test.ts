import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { fetchFile } from './fetchFile';

/** A browser's request, whose answer the test brings bit by bit. */
class Line {
  static opened: Line[] = [];
  status = 200;
  response: unknown;
  onreadystatechange?: () => void;
  onload?: () => void;
  onabort?: () => void;
  onloadend?: () => void;

  open() {
    Line.opened.push(this);
  }

  send() {}

  abort() {
    this.onabort?.();
    this.onloadend?.();
  }

  answer(response: string, status = 200) {
    Object.assign(this, { response, status });
    this.onload?.();
    this.onloadend?.();
  }
}

beforeEach(() => {
  Line.opened = [];
  vi.useFakeTimers();
  vi.stubGlobal('XMLHttpRequest', Line);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

async function ask(path: string) {
  const file = fetchFile(path, 'json', false);
  file.catch(() => {});
  await vi.advanceTimersByTimeAsync(0);
  return { file, line: Line.opened.at(-1)! };
}

it('takes over what the page has asked for, once, and asks for what the page could not get', async () => {
  const earlyFiles = { 'res/a.json': Promise.resolve({ from: 'the page' }), 'res/b.json': Promise.resolve(null) };
  vi.stubGlobal('earlyFiles', earlyFiles);
  expect(await fetchFile('res/a.json?v=7', 'json', false)).toEqual({ from: 'the page' });
  for (const path of ['res/a.json', 'res/b.json']) {
    const { file, line } = await ask(path);
    line.answer('{"from":"the line"}');
    expect(await file).toEqual({ from: 'the line' });
  }
});

it('waits for a slow line, but not for a silent one, and takes no fault for a file', async () => {
  const slow = await ask('slow.json');
  for (let part = 0; part < 5; part++) {
    await vi.advanceTimersByTimeAsync(15_000);
    slow.line.onreadystatechange?.();
  }
  slow.line.answer('7');
  const silent = await ask('silent.json');
  silent.line.onreadystatechange?.();
  await vi.advanceTimersByTimeAsync(20_000);
  const missing = await ask('missing.json');
  missing.line.answer('{}', 404);
  const ends = await Promise.allSettled([slow.file, silent.file, missing.file]);
  expect(ends.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'rejected']);
  expect(vi.getTimerCount()).toBe(0);
});
