/**
 * Tests how files are stored on the device when the client runs as a mini-game, also if the storage is full or a file
 * is broken.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Outcome } from './MiniGameHost';

/**
 * Content of each file by its path. Stored files are under 'user/', downloads under 'temporary/'.
 */
type Files = Map<string, string>;
type Options = Record<string, string> & Outcome<any>;

const url = (name: string) => `https://files.example/ui/${name}`;

/** Creates a host app that can store `room` files. Returns the list of addresses that the game downloads. */
function newHost(files: Files, room = 9) {
  const downloads: string[] = [];
  // Answers at once, before the host function returns.
  const done = (isDone: boolean, { success, fail }: Options, result?: object) =>
    isDone ? success?.(result) : fail?.({ errMsg: 'refused' });
  const manager = {
    // Doesn't throw, so the folder for stored files counts as existing.
    accessSync() {},
    readdir: (options: Options) =>
      options.success?.({
        files: [...files.keys()].filter((path) => path.startsWith('user/')).map((path) => path.slice(11)),
      }),
    copyFile(options: Options) {
      // Temporary files don't count towards `room`. When the storage is full, even replacing a
      // stored file is refused.
      const copies = [...files.keys()].filter((path) => path.startsWith('user/')).length;
      if (copies < room) files.set(options.destPath, files.get(options.srcPath) ?? '');
      done(copies < room, options);
    },
    readFile: (options: Options) => done(files.has(options.filePath), options, { data: files.get(options.filePath) }),
    unlink: (options: Options) => done(files.delete(options.filePath), options),
  };
  vi.stubGlobal('wx', {
    env: { USER_DATA_PATH: 'user' },
    getFileSystemManager: () => manager,
    downloadFile(options: Options) {
      downloads.push(options.url);
      const tempFilePath = `temporary/${downloads.length}`;
      // The content names its address, so a test can tell where a result came from.
      files.set(tempFilePath, `{"from":"${options.url}"}`);
      // A refused address ends in `fail`, but a 503 arrives through `success`, so the status has
      // to be checked as well.
      done(!options.url.includes('unlisted'), options, {
        statusCode: options.url.includes('busy') ? 503 : 200,
        tempFilePath,
      });
    },
  });
  return downloads;
}

/** Starts the game again, so that it reads the list of stored files anew. */
async function start() {
  // Drops the loaded modules and what they remember, while the files in the host app's map remain.
  vi.resetModules();
  return (await import('./files')).fetchHostFile;
}

beforeEach(() => vi.spyOn(console, 'warn').mockImplementation(() => {}));
afterEach(() => vi.unstubAllGlobals());

it('downloads each version of a file once, and again if the stored file is broken', async () => {
  const files: Files = new Map();
  const downloads = newHost(files);
  const name = 'a.0123ab.json';
  for (let run = 0; run < 2; run++) {
    const fetchFile = await start();
    expect(await fetchFile(url(name), 'json', false)).toEqual({ from: url(name) });
  }
  // The second run was served from the stored copy.
  expect(downloads).toHaveLength(1);
  // Half a JSON text stands for a broken file. The next start must notice that and download it
  // again.
  files.set(`user/files/${name}`, '{"half');
  expect(await (await start())(url(name), 'json', false)).toEqual({ from: url(name) });
  expect(downloads).toHaveLength(2);
});

it('deletes files from earlier sessions if the storage is full, and loads a file even if it can’t be stored', async () => {
  const files: Files = new Map([['user/files/old.0123ab.json', '{}']]);
  newHost(files, 1);
  const fetchFile = await start();
  for (const name of ['a.111111.json', 'b.222222.json']) {
    expect(await fetchFile(url(name), 'json', false)).toEqual({ from: url(name) });
  }
  // The old file made room for the first download. The second one found the storage full again,
  // but the first belongs to this session and stays.
  expect([...files.keys()].filter((path) => path.startsWith('user/'))).toEqual(['user/files/a.111111.json']);
});

it('requests files without storing them if the host app has no file storage', async () => {
  newHost(new Map());
  // Answers with the bare address as a JSON string, unlike `downloadFile`, so the result proves
  // that the request was used.
  const request = ({ url, success }: Options) =>
    success?.({ statusCode: 200, data: new TextEncoder().encode(`"${url}"`) });
  Object.assign((globalThis as any).wx, { getFileSystemManager: undefined, request });
  expect(await (await start())(url('a.json'), 'json', false)).toBe(url('a.json'));
});

it.each([
  ['an address that the host app refuses', 'unlisted'],
  ["a gateway that can't reach its server", 'busy'],
])('reports a broken connection (LineError) for %s', async (_, server) => {
  newHost(new Map());
  const fetchFile = await start();
  // Must be imported after `start`, which resets the modules. A class imported earlier would be a
  // different `LineError`, and `toThrow` wouldn't recognise the error.
  const { LineError } = await import('../../assets/fetchFile');
  await expect(fetchFile(`https://${server}.example/a.json`, 'json', false)).rejects.toThrow(LineError);
});
