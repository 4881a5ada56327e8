/** Keeps the large text files on a mini-game host's device: each version is downloaded once, later starts read the copy. */
import { Global } from '../../core/defs/Global';
import { localStore } from '../../core/util/localStore';
import { type Callback, type HostFiles, loader, miniGameHost, type ResType, runCallback } from '../../engine';
import { host } from '../../framework/host';
import { LoginLog } from '../log/loggers';

export class WxLocalFile {
  /** The folder of all copies. */
  static basePath = '';

  static init() {
    const device = miniGameHost();
    if (!host.isMiniGame || !device) return;
    WxLocalFile.basePath = `${device.env.USER_DATA_PATH}/${Global.wxPackageName}`;
    try {
      files().accessSync(WxLocalFile.basePath);
    } catch {
      files().mkdirSync(WxLocalFile.basePath, true);
    }
  }

  static load(path: string, done: Callback, type?: ResType) {
    if (host.isMiniGame) void WxLocalFile.cacheFile(path, path, done, type);
    else loader.load(path, { complete: done, type });
  }

  /** Puts a file into the loader's cache under a key; ends, and runs `done`, whether or not it could be had. */
  static async cacheFile(key: string, path: string, done?: Callback, type: ResType = 'text') {
    const url = loader.formatUrl(path);
    try {
      if (!(await WxLocalFile.take(key, url, type))) {
        LoginLog.warn('缓存文件异常，准备重复执行一次');
        await WxLocalFile.deleteFile(WxLocalFile.trans2local(url));
        await WxLocalFile.take(key, url, type);
      }
    } catch (error) {
      LoginLog.error(`no copy of ${key} can be kept`, error);
    }
    runCallback(done);
  }

  /** Reads the copy, which is downloaded first where there is none; an empty or broken one counts as none. */
  private static async take(key: string, url: string, type: ResType): Promise<boolean> {
    const text = await WxLocalFile.read(key, url);
    const content = text && parse(text, type);
    if (!content) return false;
    loader.put(key, content);
    LoginLog.info(`读取文件到加载池，文件：${key}，长度：${text.length}`);
    return true;
  }

  /** The text of a versioned address, or null. */
  static async read(key: string, url: string): Promise<string | null> {
    const path = WxLocalFile.trans2local(url);
    if (!(await WxLocalFile.save2local(key, url, path))) return null;
    LoginLog.info(`读取本地文件：path=${path}`);
    return new Promise((resolve) => {
      files().readFile({
        filePath: path,
        encoding: 'utf8',
        success: ({ data }) => resolve(data),
        fail(result) {
          LoginLog.error(`读取本地文件异常：path=${path} res=${JSON.stringify(result)}`);
          resolve(null);
        },
      });
    });
  }

  /** Makes sure that the copy stands, and that it is the only one of its key. */
  private static async save2local(key: string, url: string, path: string): Promise<boolean> {
    LoginLog.info(`网络文件：url=${url} 缓存本地：path=${path}`);
    const older = localStore.get(key);
    if (older && older !== path) await WxLocalFile.deleteFile(older);
    if (await exists(path)) {
      LoginLog.info(`文件已缓存本地：${path}`);
      return true;
    }
    LoginLog.info(`文件本地未缓存，将进行下载：url=${url}`);
    if (!(await download(url, path))) return false;
    localStore.set(key, path);
    return true;
  }

  /** Whoever finds a file's text broken has the next start download it again. */
  static async forceDeleteLocal(path: string) {
    if (host.isMiniGame) await WxLocalFile.deleteFile(WxLocalFile.trans2local(loader.formatUrl(path)));
  }

  static async deleteFile(path: string) {
    if (!path) return;
    LoginLog.info(`准备删除文件：${path}`);
    if (!(await exists(path))) {
      LoginLog.warn('文件不存在，不执行删除');
      return;
    }
    const isGone = await new Promise((resolve) => {
      files().unlink({ filePath: path, success: () => resolve(true), fail: () => resolve(false) });
    });
    if (isGone) LoginLog.info(`已删除文件：${path}`);
    else LoginLog.error(`删除文件失败：${path}`);
  }

  /** Whether copies are kept at all: pages leave that to the browser. */
  static get isKept() {
    return host.isMiniGame && !!miniGameHost()?.getFileSystemManager;
  }

  /** Deletes every copy; what is needed again is downloaded again. */
  static async clear(): Promise<boolean> {
    if (!WxLocalFile.basePath) WxLocalFile.init();
    const { basePath } = WxLocalFile;
    const isGone = await new Promise<boolean>((resolve) => {
      files().rmdir({ dirPath: basePath, recursive: true, success: () => resolve(true), fail: () => resolve(false) });
    });
    // New copies need their folder.
    WxLocalFile.init();
    return isGone;
  }

  /** Versions have names of their own, so the name alone says where the copy lies. */
  static trans2local(url: string): string {
    if (!WxLocalFile.basePath) WxLocalFile.init();
    return `${WxLocalFile.basePath}/${url.slice(url.lastIndexOf('/') + 1)}`;
  }
}

function parse(text: string, type: ResType): unknown {
  if (type !== 'json' && type !== 'atlas') return text;
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

function files(): HostFiles {
  const manager = miniGameHost()?.getFileSystemManager?.();
  if (!manager) throw new Error('the mini-game host has no file manager');
  return manager;
}

function exists(path: string): Promise<boolean> {
  return new Promise((resolve) => {
    files().access({ path, success: () => resolve(true), fail: () => resolve(false) });
  });
}

function download(url: string, path: string): Promise<boolean> {
  return new Promise((resolve) => {
    miniGameHost()!.downloadFile({
      url,
      filePath: path,
      async success({ statusCode }) {
        if (statusCode === 200) {
          LoginLog.info(`文件下载成功：url=${url}`);
          return resolve(true);
        }
        LoginLog.error(`文件下载失败：url=${url} 微信返回状态码=${statusCode}`);
        // The host has written the error page there.
        await WxLocalFile.deleteFile(path);
        resolve(false);
      },
      fail(result) {
        LoginLog.error(`文件下载异常：url=${url} result=${JSON.stringify(result)}`);
        resolve(false);
      },
    });
  });
}
