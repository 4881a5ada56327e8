/** Loads pictures, sounds and data files, each only once, and keeps them in memory by path. */
import { Texture, type TextureSource } from 'pixi.js';
import { device } from '../device/current';
import { type Callback, runCallback } from '../Handler';
import { timer } from '../Timer';
import { type Atlas, loadAtlas } from './atlas';
import { compressedTexture } from './compressed';
import { FileQueue, type Turn } from './FileQueue';
import { type FetchFile, type FileKind, LineError } from './fetchFile';
import { Job } from './Job';
import { Line } from './Line';
import { bytesOf, isSkeletonTexture, textureFrom } from './textures';

export type ResType = 'image' | 'atlas' | 'json' | 'text' | 'buffer';
export type Priority = 1 | 2 | 3 | 4;

export interface LoadOptions {
  /** Called once when all files have loaded or failed. Its argument is true if all have loaded. */
  complete?: Callback;
  /** Called with the progress, from 0 to 1. */
  progress?: Callback;
  /** If undefined, the file's extension decides. */
  type?: ResType;
  /** How soon the file is needed, from 1 (the player is waiting for it) to 4 (it may be needed later). */
  priority?: Priority;
  /** If false, `read` returns the content, but the loader doesn't keep it. */
  cache?: boolean;
}

const typeByExtension: Record<string, ResType> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  gif: 'image',
  ktx: 'image',
  pvr: 'image',
  atlas: 'atlas',
  json: 'json',
  sk: 'json',
  ani: 'json',
  mp3: 'buffer',
  ogg: 'buffer',
  wav: 'buffer',
};

const isCompressed = /\.ktx(\?|$)/;

/** Milliseconds between two attempts to load a file while the connection is down. */
const PAUSE = 3000;

export class Loader {
  /** Added in front of each path that isn't a complete address. */
  basePath = '';
  /** True if the address of each request is logged. */
  printUrl = false;
  /** Fetches one file. Tests replace this function. */
  fetchFile: FetchFile = (...file) => device.fetchFile(...file);
  /**
   * Reads the manifest (the list of file versions) again, because a missing file may have been renamed. Resolves to
   * true if the manifest was loaded.
   */
  renewVersions?: () => Promise<boolean>;
  /** How many times a file is requested again while the connection is down. */
  patience = 0;
  readonly queue = new FileQueue();
  /** Loaded atlases, by path. */
  readonly atlases = new Map<string, Atlas>();

  private readonly contents = new Map<string, unknown>();
  private readonly jobs = new Map<string, Job>();
  private readonly line = new Line();
  private versionOf: Record<string, string> = {};
  private skeletonsListed = false;
  private packedIn = new Map<string, string>();

  // ---- file addresses, versions and atlases

  /** The manifest. It maps each path to the path of the current version, such as "a.json" to "a.3fa9c1.json". */
  get versions(): Record<string, string> {
    return this.versionOf;
  }

  set versions(manifest: Record<string, string>) {
    this.versionOf = manifest;
    this.skeletonsListed = Object.keys(manifest).some(isSkeletonTexture);
  }

  /** Sets which pictures each atlas (a file with many small pictures) contains. Maps atlas paths to picture paths. */
  set atlasConfig(config: Record<string, readonly string[]>) {
    this.packedIn = new Map();
    for (const atlas in config) for (const image of config[atlas]) this.packedIn.set(image, atlas);
  }

  /** Returns the atlas that contains a picture, according to `atlasConfig`. */
  atlasOf(path: string): string | undefined {
    return this.packedIn.get(path);
  }

  /** Returns the paths of all loaded atlases that contain the picture `url`. */
  getAltasByUrl(url: string): string[] {
    return [...this.atlases].filter(([, atlas]) => atlas.frames.includes(url)).map(([path]) => path);
  }

  /** Returns the address from which a file is loaded, including its version. */
  formatUrl(path: string): string {
    const versioned = this.versionOf[path] ?? path;
    return /^([a-z][a-z\d+.-]*:|\/)/i.test(versioned) ? versioned : this.basePath + versioned;
  }

  // ---- loaded files

  get<T = any>(path: string): T | undefined {
    return this.contents.get(path) as T | undefined;
  }

  put(path: string, content: unknown) {
    this.contents.set(path, content);
  }

  getTexture(path: string): Texture | null {
    const content = this.contents.get(path);
    return content instanceof Texture ? content : null;
  }

  list(): string[] {
    return [...this.contents.keys()];
  }

  /**
   * Removes a file from memory; nodes that already show its textures continue to show them. A picture in an atlas is
   * kept until its atlas is dropped, because it can't be loaded alone.
   *
   * If `isUnused` is true, no node shows the file. The pixels of a picture are then freed at once, and not only when the
   * browser collects garbage. After that, the picture can't be drawn any more.
   */
  drop(path: string, isUnused = false) {
    const content = this.contents.get(path);
    const atlas = this.atlases.get(path);
    if (content instanceof Texture && this.isPage(content.source)) return;
    if (atlas) this.dropAtlas(path, atlas);
    else if (content instanceof Texture) {
      content.source.unload();
      // Only an `ImageBitmap` has this method. Mini-games and old browsers load pictures of other types.
      if (isUnused) content.source.resource?.close?.();
    }
    this.contents.delete(path);
  }

  private dropAtlas(path: string, { pages }: Atlas) {
    this.atlases.delete(path);
    for (const [name, content] of this.contents) {
      if (content instanceof Texture && pages.includes(content.source)) this.contents.delete(name);
    }
    for (const page of pages) page.unload();
  }

  private isPage(source: TextureSource) {
    return [...this.atlases.values()].some((atlas) => atlas.pages.includes(source));
  }

  /** Graphics memory that the loaded textures need, in bytes. */
  get gpuBytes(): number {
    const sources = new Set<TextureSource>();
    for (const content of this.contents.values()) if (content instanceof Texture) sources.add(content.source);
    let bytes = 0;
    for (const source of sources) bytes += bytesOf(source);
    return bytes;
  }

  // ---- loading files

  /** True while any file is loading. */
  get busy(): boolean {
    return this.jobs.size > 0;
  }

  load(urls: string | readonly string[], options: LoadOptions = {}) {
    void this.loadAsync(urls, options);
  }

  /** Loads files. When each of them has loaded or failed, resolves to true if all have loaded, otherwise to false. */
  async loadAsync(urls: string | readonly string[], options: LoadOptions = {}): Promise<boolean> {
    const paths = typeof urls === 'string' ? [urls] : urls;
    const parts = paths.map(() => 0);
    const contents = await Promise.all(
      paths.map((path, index) =>
        this.read(path, options, (part) => {
          parts[index] = part;
          runCallback(options.progress, parts.reduce((sum, one) => sum + one, 0) / parts.length);
        }),
      ),
    );
    const all = contents.every((content) => content !== null);
    runCallback(options.complete, all);
    return all;
  }

  /**
   * Waits for content that the game can do without, such as an effect. Resolves to null if the connection is down, so
   * that the player needn't wait. The files continue to load in the background.
   */
  async soon<T>(content: Promise<T>): Promise<T | null> {
    if (!this.patience) return content;
    let isOver = false;
    const end = content.finally(() => {
      isOver = true;
    });
    return Promise.race([end, this.line.silence(() => isOver)]);
  }

  /** Resolves to the content of a file, or to null if it can't be loaded. */
  async read<T = any>(path: string, options: LoadOptions = {}, progress?: (part: number) => void): Promise<T | null> {
    const held = this.contents.get(path);
    if (held !== undefined) {
      progress?.(1);
      return held as T;
    }
    const job = this.jobs.get(path) ?? this.start(path, options);
    job.join(options.priority ?? 1, options.cache !== false, progress);
    return (await job.result) as T | null;
  }

  /** Reads a file that another file needs, such as the atlas of a picture. Both get the same priority. */
  readFor<T = any>(owner: Job, path: string, type: ResType): Promise<T | null> {
    const content = this.read<T>(path, { type, priority: owner.priority as Priority });
    owner.waitsFor = this.jobs.get(path);
    return content;
  }

  /** Stops loading files. Callers that are waiting for them get null. */
  cancel(urls: string | readonly string[]) {
    for (const path of typeof urls === 'string' ? [urls] : urls) {
      const job = this.jobs.get(path);
      if (!job) continue;
      job.cancelled = true;
      this.jobs.delete(path);
      job.settle(null);
    }
  }

  private start(path: string, options: LoadOptions): Job {
    const job = new Job(options.priority ?? 1);
    this.jobs.set(path, job);
    void this.work(path, job, options.type ?? typeOf(path));
    return job;
  }

  private async work(path: string, job: Job, type: ResType) {
    let content: unknown = null;
    try {
      content = await this.produce(path, type, job);
    } catch (error) {
      console.warn(`can't read ${path}`, error);
    }
    if (job.cancelled) return;
    this.jobs.delete(path);
    if (content !== null && job.keep) this.contents.set(path, content);
    job.report(1);
    job.settle(content);
  }

  private async produce(path: string, type: ResType, job: Job): Promise<unknown> {
    if (type === 'atlas') return loadAtlas(this, path, job);
    if (type !== 'image') return this.fetch(path, type, job);
    const atlas = this.atlasOf(path);
    if (atlas && (await this.readFor(job, atlas, 'atlas')) && this.getTexture(path)) return this.getTexture(path);
    if (isCompressed.test(path)) {
      const bytes = (await this.fetch(path, 'buffer', job)) as ArrayBuffer | null;
      return bytes && compressedTexture(bytes, path);
    }
    // When the client runs as a mini-game inside a host app on iOS, it requests ".pvr" textures. Load the ordinary
    // picture instead.
    if (/\.pvr$/.test(path)) {
      const plain = (ending: string) => this.produce(path.replace(/pvr$/, ending), 'image', job);
      return (await plain('jpg')) ?? plain('png');
    }
    const picture = await this.fetch(path, 'image', job);
    // A name such as "coin@1.5x.png" tells how many pixels of the picture make one layout pixel.
    const scale = Number(/@([\d.]+)x\./.exec(this.formatUrl(path))?.[1] ?? 1);
    return picture && textureFrom(picture, path, this.isMultiplied(path), scale);
  }

  /** Downloads a file without keeping it. Resolves to null if that fails. */
  async fetch(path: string, kind: FileKind, turn: Turn = { priority: 1, cancelled: false }): Promise<unknown> {
    try {
      return await this.insist(path, kind, turn);
    } finally {
      this.line.end(turn);
    }
  }

  /**
   * Requests a file. Requests it again if the connection breaks, or if a new version of the game has renamed the file.
   */
  private async insist(path: string, kind: FileKind, turn: Turn): Promise<unknown> {
    let isLineUp = false;
    for (let breaks = 0; ; breaks++) {
      const url = this.formatUrl(path);
      const { content, isLineBroken } = await this.ask(url, path, kind, turn);
      if (content !== null || turn.cancelled || !(path in this.versionOf)) return content;
      this.line.lose(turn);
      const mayWait = isLineBroken && breaks < this.patience;
      // This attempt failed although the connection was working just before it. So something on the device blocks the
      // file, such as an ad blocker.
      if (mayWait && isLineUp) return null;
      if (!mayWait || breaks) {
        isLineUp = !!(await this.renewVersions?.());
        if (this.formatUrl(path) !== url) continue;
        if (!mayWait) return null;
      }
      if (!isLineUp) await new Promise((resolve) => timer.once(PAUSE, {}, resolve));
    }
  }

  private async ask(url: string, path: string, kind: FileKind, turn: Turn) {
    // Ignore fonts and sounds when checking the connection, because the player never waits for them.
    const isSeen = kind !== 'buffer' || isCompressed.test(path);
    const follow = (step: 'ask' | 'hear') => isSeen && this.line[step](turn);
    follow('ask');
    const straight = kind === 'image' && this.isMultiplied(path);
    let isLineBroken = false;
    const content = await this.queue.run(url, turn, () => {
      if (this.printUrl) console.log(`下载文件：${url}`);
      follow('ask');
      return this.fetchFile(url, kind, straight, () => follow('hear')).catch((reason) => {
        isLineBroken = reason instanceof LineError;
        throw reason;
      });
    });
    if (!isLineBroken) follow('hear');
    return { content, isLineBroken };
  }

  /**
   * Returns true if a picture's colours are already multiplied by alpha. This is the case only for skeleton textures.
   * If the manifest lists any of them, it is the case only for the listed ones.
   */
  isMultiplied(path: string): boolean {
    return isSkeletonTexture(path) && (!this.skeletonsListed || path in this.versionOf);
  }
}

function typeOf(path: string): ResType {
  if (path.endsWith('sk.txt')) return 'json';
  const extension = /\.(\w+)(\?.*)?$/.exec(path)?.[1].toLowerCase() ?? '';
  return typeByExtension[extension] ?? 'text';
}

/** The loader that the whole client uses. */
export const loader = new Loader();
