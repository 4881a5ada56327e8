/*
 * Checks how downloads end, using a fake request and fake timers, so that 20 seconds of silence
 * pass at once. `ask` starts a download and returns its promise together with the request it
 * opened; the test then answers that request or lets time pass. Opened requests are collected in a
 * static list, which is emptied before each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { fetchFile, LineError } from './fetchFile';

/** Fake that replaces the browser's `XMLHttpRequest`. Each test decides when the request is answered, and how. */
class Line {
  static opened: Line[] = [];
  status = 200;
  response: unknown;
  type = 'application/json';
  onreadystatechange?: () => void;
  onload?: () => void;
  onabort?: () => void;
  onloadend?: () => void;

  open() {
    Line.opened.push(this);
  }

  send() {}

  getResponseHeader() {
    return this.type;
  }

  abort() {
    this.onabort?.();
    this.onloadend?.();
  }

  answer(response: string, status = 200, type = this.type) {
    Object.assign(this, { response, status, type });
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
  // Marks the promise as handled, because it can reject before the test awaits it, and Vitest
  // reports unhandled rejections as errors.
  file.catch(() => {});
  // `fetchFile` awaits the early files first, so the request is opened only after pending promises
  // have run.
  await vi.advanceTimersByTimeAsync(0);
  return { file, line: Line.opened.at(-1)! };
}

it('uses a file that index.html has already requested, but only once, and only if that request succeeded', async () => {
  const earlyFiles = { 'res/a.json': Promise.resolve({ from: 'the page' }), 'res/b.json': Promise.resolve(null) };
  vi.stubGlobal('earlyFiles', earlyFiles);
  expect(await fetchFile('res/a.json?v=7', 'json', false)).toEqual({ from: 'the page' });
  for (const path of ['res/a.json', 'res/b.json']) {
    // The call above used up a.json, since the lookup ignores the query, and null counts as not
    // loaded. So both paths need a request.
    const { file, line } = await ask(path);
    line.answer('{"from":"the line"}');
    expect(await file).toEqual({ from: 'the line' });
  }
});

it('waits while data arrives slowly, but rejects if no more data arrives or if the file is missing', async () => {
  const slow = await ask('slow.json');
  // Takes 75 seconds in all, but each gap of 15 seconds stays under the limit of 20, and each
  // event restarts the timer.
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

it.each([
  ['the error page of a gateway', true, '<html>503</html>', 503, 'text/html'],
  ['the login page of a Wi-Fi', true, '\n<!DOCTYPE html><title>Login</title>', 200, 'text/html; charset=utf-8'],
  ['a file with the type of a web page', false, '{}', 200, 'text/html'],
  ['a missing file', false, '<html>404</html>', 404, 'text/html'],
  ['a broken file', false, '{"half', 200, 'application/json'],
])('takes %s for a broken connection: %s', async (_, isLine, response, status, type) => {
  const { file, line } = await ask('a.json');
  line.answer(response, status, type);
  // A file that loads gives its content here instead of an error, and that isn't a `LineError`
  // either.
  expect((await file.catch((error) => error)) instanceof LineError).toBe(isLine);
});
