/**
 * Loads files when the client runs as a mini-game. Each version of a file is downloaded once and stored on the device.
 */
import { type FetchFile, LineError, refusal } from '../../assets/fetchFile';
import { ask } from './ask';
import { type HostFiles, type MiniGameHost, miniGameHost } from './MiniGameHost';
import { request } from './net';

const FOLDER = 'files';
/**
 * How many old files are deleted if a new one can't be stored. Not all are deleted, because storing can also fail for
 * other reasons than a lack of space.
 */
const DROPPED = 30;

const host = () => miniGameHost() as MiniGameHost;
const files = () => host().getFileSystemManager?.();

/** Names of the files that are stored on the device. */
let kept: Promise<Set<string>> | undefined;
/** Names of the files that the game has used since it started. */
const used = new Set<string>();
const under = (name: string) => `${host().env.USER_DATA_PATH}/${FOLDER}/${name}`;

async function readKept(): Promise<Set<string>> {
  const manager = files();
  if (!manager) return new Set();
  const dirPath = `${host().env.USER_DATA_PATH}/${FOLDER}`;
  try {
    manager.accessSync(dirPath);
    return new Set((await ask(manager.readdir.bind(manager), { dirPath })).files);
  } catch {
    try {
      manager.mkdirSync(dirPath, true);
    } catch (error) {
      console.warn("the host app can't store files", error);
    }
    return new Set();
  }
}

/**
 * Matches file names that contain a version, such as "a.0123ab.json". Files without a version aren't stored, because
 * they may change on the server.
 */
const versioned = /\.[\da-f]{6}\.\w+$/;

/** Returns the path of a file on the device. Downloads the file first if it isn't stored yet. */
export async function localFile(url: string, heard = () => {}): Promise<string> {
  const name = url.slice(url.lastIndexOf('/') + 1).replace(/\?.*$/, '');
  const isKept = versioned.test(name);
  kept ??= readKept();
  const copies = await kept;
  used.add(name);
  if (isKept && copies.has(name)) return under(name);
  const download: MiniGameHost['downloadFile'] = (options) => {
    const task = host().downloadFile(options);
    task?.onProgressUpdate?.(heard);
    return task;
  };
  const { statusCode, tempFilePath } = await ask(download, { url }).catch(({ message }) => {
    throw new LineError(message);
  });
  if (statusCode !== 200 || !tempFilePath) throw refusal(statusCode, url);
  if (!isKept || !(await keep(tempFilePath, name))) return tempFilePath;
  copies.add(name);
  return under(name);
}

/**
 * Stores a downloaded file. If that fails, deletes some unused files and tries again. Returns false if that fails, too.
 */
async function keep(srcPath: string, name: string): Promise<boolean> {
  const manager = files();
  if (!manager) return false;
  const copy = () => ask(manager.copyFile.bind(manager), { srcPath, destPath: under(name) });
  try {
    await copy().catch(async () => {
      await dropUnused();
      await copy();
    });
    return true;
  } catch (error) {
    console.warn(`can't store ${name} on the device`, error);
    return false;
  }
}

async function dropUnused() {
  const copies = (await kept) ?? new Set();
  for (const name of [...copies].filter((one) => !used.has(one)).slice(0, DROPPED)) {
    // The game may have requested the file while others were being deleted.
    if (used.has(name)) continue;
    copies.delete(name);
    await forget(name);
  }
}

async function forget(name: string) {
  const manager = files();
  if (manager) await ask(manager.unlink.bind(manager), { filePath: under(name) }).catch(() => {});
}

/** Deletes a stored file. Returns false if the path isn't in the folder of stored files. */
export async function dropCopy(path: string): Promise<boolean> {
  const name = path.slice(path.lastIndexOf('/') + 1);
  if (path !== under(name)) return false;
  (await kept)?.delete(name);
  await forget(name);
  return true;
}

/** Loads a file. If the stored file can't be read, downloads it again once. */
export const fetchHostFile: FetchFile = async (url, kind, _, heard) => {
  if (!files() && kind !== 'image') return askAnew(url, kind);
  const path = await localFile(url, heard);
  try {
    return await read(path, kind);
  } catch (error) {
    if (!(await dropCopy(path))) throw error;
    return read(await localFile(url), kind);
  }
};

/** Requests a file from the server without storing it, for old host apps that can't store files. */
async function askAnew(url: string, kind: Parameters<FetchFile>[1]): Promise<unknown> {
  const answer = await request(url, {});
  if (!answer.ok) throw refusal(answer.status, url);
  if (kind === 'buffer') return answer.arrayBuffer();
  return kind === 'json' ? JSON.parse(await answer.text()) : answer.text();
}

async function read(path: string, kind: Parameters<FetchFile>[1]): Promise<unknown> {
  if (kind === 'image') return readImage(path);
  const manager = files() as HostFiles;
  const readFile = manager.readFile.bind(manager);
  const { data } = await ask(readFile, {
    filePath: path,
    ...(kind !== 'buffer' && { encoding: 'utf8' as const }),
  });
  // The file is empty if the game closed while it was being stored.
  if (!(data.byteLength ?? data.length)) throw new Error(`${path} is empty`);
  if (kind === 'buffer') return data;
  const text: string = data;
  return kind === 'json' ? JSON.parse(text) : text;
}

function readImage(path: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = host().createImage();
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error(`can't load the image ${path}`));
    image.src = path;
  });
}
