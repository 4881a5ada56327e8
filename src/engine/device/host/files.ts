/** Files on a mini-game's host: each version is downloaded once and kept on the device. */
import { type FetchFile, LineError, refusal } from '../../assets/fetchFile';
import { ask } from './ask';
import { type HostFiles, type MiniGameHost, miniGameHost } from './MiniGameHost';
import { request } from './net';

const FOLDER = 'files';
/** So many go at once: a copy may also fail for another reason, which mustn't empty the store. */
const DROPPED = 30;

const host = () => miniGameHost() as MiniGameHost;
const files = () => host().getFileSystemManager?.();

/** The names of the copies on the device; read once. */
let kept: Promise<Set<string>> | undefined;
/** Those that this run has used. */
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
      console.warn('the host keeps no files', error);
    }
    return new Set();
  }
}

/** Versions have names of their own; what has none may change at any time. */
const versioned = /\.[\da-f]{6}\.\w+$/;

/** Where the file lies on the device; it is downloaded first where there is no copy. */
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

/** The store has an end: then some of what this run hasn't needed goes. False leaves the file where it came to. */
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
    console.warn(`${name} can't be kept`, error);
    return false;
  }
}

async function dropUnused() {
  const copies = (await kept) ?? new Set();
  for (const name of [...copies].filter((one) => !used.has(one)).slice(0, DROPPED)) {
    // Somebody took it while the others went.
    if (used.has(name)) continue;
    copies.delete(name);
    await forget(name);
  }
}

async function forget(name: string) {
  const manager = files();
  if (manager) await ask(manager.unlink.bind(manager), { filePath: under(name) }).catch(() => {});
}

/** False for what isn't a copy of ours. */
export async function dropCopy(path: string): Promise<boolean> {
  const name = path.slice(path.lastIndexOf('/') + 1);
  if (path !== under(name)) return false;
  (await kept)?.delete(name);
  await forget(name);
  return true;
}

/** A copy that can't be read is fetched anew, once. */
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

/** Old hosts keep no files: each start asks for them anew. */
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
  // Copying was cut off.
  if (!(data.byteLength ?? data.length)) throw new Error(`${path} is empty`);
  if (kind === 'buffer') return data;
  const text: string = data;
  return kind === 'json' ? JSON.parse(text) : text;
}

function readImage(path: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = host().createImage();
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error(`no image ${path}`));
    image.src = path;
  });
}
