/**
 * Saves large text files on the device when the client runs as a mini-game, so that each version is downloaded only
 * once.
 */
import { Global } from '../../core/defs/Global';
import { localStore } from '../../core/util/localStore';
import { type Callback, type HostFiles, loader, miniGameHost, type ResType, runCallback } from '../../engine';
import { host } from '../../framework/host';
import { LoginLog } from '../log/loggers';

export class WxLocalFile {
  /** Folder on the device for all saved files. */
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

  /**
   * Puts a file into the loader's cache, from the device if possible. Calls `done` even if the file can't be loaded.
   */
  static async cacheFile(key: string, path: string, done?: Callback, type: ResType = 'text') {
    const url = loader.formatUrl(path);
    try {
      if (!(await WxLocalFile.take(key, url, type))) {
        LoginLog.warn('缓存文件异常，准备重复执行一次');
        await WxLocalFile.deleteFile(WxLocalFile.trans2local(url));
        await WxLocalFile.take(key, url, type);
      }
    } catch (error) {
      LoginLog.error(`can't save ${key} on the device`, error);
    }
    runCallback(done);
  }

  /** Reads the saved file, and downloads it first if necessary. Returns false if it's missing, empty or broken. */
  private static async take(key: string, url: string, type: ResType): Promise<boolean> {
    const text = await WxLocalFile.read(key, url);
    const content = text && parse(text, type);
    if (!content) return false;
    loader.put(key, content);
    LoginLog.info(`读取文件到加载池，文件：${key}，长度：${text.length}`);
    return true;
  }

  /** Returns a file's text, and downloads the file first if necessary. Returns null if that fails. */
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

  /**
   * Downloads a file unless it's already saved, and deletes its older version. Returns true if the file is saved now.
   */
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

  /** Deletes a saved file whose text is broken, so that the next startup downloads it again. */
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

  /** True if files can be saved on the device. On web pages the browser caches them instead. */
  static get isKept() {
    return host.isMiniGame && !!miniGameHost()?.getFileSystemManager;
  }

  /** Deletes all saved files. The client downloads them again when it needs them. */
  static async clear(): Promise<boolean> {
    if (!WxLocalFile.basePath) WxLocalFile.init();
    const { basePath } = WxLocalFile;
    const isGone = await new Promise<boolean>((resolve) => {
      files().rmdir({ dirPath: basePath, recursive: true, success: () => resolve(true), fail: () => resolve(false) });
    });
    // Creates the folder for new files.
    WxLocalFile.init();
    return isGone;
  }

  /**
   * Returns the path on the device for the file that was downloaded from `url`. The file name is enough, because each
   * version of a file has a different name.
   */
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
  if (!manager) throw new Error('the host app has no file manager');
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
        // Deletes the downloaded file, because it contains only the server's error page.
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
