/** Fetches what the client shows and reads, once each, and keeps it under its logical path. */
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
  /** Runs once, whether or not the files arrived; its argument says whether all did. */
  complete?: Callback;
  /** Gets 0 to 1 as the files come in. */
  progress?: Callback;
  /** Told from the file's name when not given. */
  type?: ResType;
  /** 1 for what the player waits for, 4 for what may be needed later. */
  priority?: Priority;
  /** False hands the content to `read` only and keeps nothing. */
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

/** Milliseconds between two looks whether a broken line is back. */
const PAUSE = 3000;

export class Loader {
  /** Goes before every path that is no full address. */
  basePath = '';
  /** Logs every address asked for. */
  printUrl = false;
  /** Tests put in their own. */
  fetchFile: FetchFile = (...file) => device.fetchFile(...file);
  /** Reads the manifest again: a file that is gone may have a new name. Tells whether it could be had just now. */
  renewVersions?: () => Promise<boolean>;
  /** How often a file of the manifest is asked for anew while the line is broken. */
  patience = 0;
  readonly queue = new FileQueue();
  /** Loaded atlases: address to frames. */
  readonly atlases = new Map<string, Atlas>();

  private readonly contents = new Map<string, unknown>();
  private readonly jobs = new Map<string, Job>();
  private readonly line = new Line();
  private versionOf: Record<string, string> = {};
  private skeletonsListed = false;
  private packedIn = new Map<string, string>();

  // ---- addresses

  /** The manifest: path to versioned path. */
  get versions(): Record<string, string> {
    return this.versionOf;
  }

  set versions(manifest: Record<string, string>) {
    this.versionOf = manifest;
    this.skeletonsListed = Object.keys(manifest).some(isSkeletonTexture);
  }

  /** Says which atlas holds which images: atlas path to image paths. */
  set atlasConfig(config: Record<string, readonly string[]>) {
    this.packedIn = new Map();
    for (const atlas in config) for (const image of config[atlas]) this.packedIn.set(image, atlas);
  }

  /** The atlas that an image is packed into, by the atlas configuration. */
  atlasOf(path: string): string | undefined {
    return this.packedIn.get(path);
  }

  /** The loaded atlases that hold a frame. */
  getAltasByUrl(url: string): string[] {
    return [...this.atlases].filter(([, atlas]) => atlas.frames.includes(url)).map(([path]) => path);
  }

  /** The address a path is fetched from: with its version and the base path. */
  formatUrl(path: string): string {
    const versioned = this.versionOf[path] ?? path;
    return /^([a-z][a-z\d+.-]*:|\/)/i.test(versioned) ? versioned : this.basePath + versioned;
  }

  // ---- what is held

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
   * Forgets a file and frees its textures; what still shows one of them goes on showing it.
   * A frame goes with its atlas: nothing else could bring it back.
   */
  drop(path: string) {
    const content = this.contents.get(path);
    const atlas = this.atlases.get(path);
    if (content instanceof Texture && this.isPage(content.source)) return;
    if (atlas) this.dropAtlas(path, atlas);
    else if (content instanceof Texture) content.source.unload();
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

  /** Bytes of the textures held. */
  get gpuBytes(): number {
    const sources = new Set<TextureSource>();
    for (const content of this.contents.values()) if (content instanceof Texture) sources.add(content.source);
    let bytes = 0;
    for (const source of sources) bytes += bytesOf(source);
    return bytes;
  }

  // ---- loading

  /** Whether anything is on its way. */
  get busy(): boolean {
    return this.jobs.size > 0;
  }

  load(urls: string | readonly string[], options: LoadOptions = {}) {
    void this.loadAsync(urls, options);
  }

  /** Resolves once every file has arrived or failed; true when all arrived. */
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
   * For what holds the player up, though the game can do without: null where files are on their way and don't come.
   * They are still fetched when the line is back, and pictures that nobody waits for appear then.
   */
  async soon<T>(content: Promise<T>): Promise<T | null> {
    if (!this.patience) return content;
    let isOver = false;
    const end = content.finally(() => {
      isOver = true;
    });
    return Promise.race([end, this.line.silence(() => isOver)]);
  }

  /** One file's content, or null when it can't be had. */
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

  /** Reads a file that another one needs, as urgently as that one. */
  readFor<T = any>(owner: Job, path: string, type: ResType): Promise<T | null> {
    const content = this.read<T>(path, { type, priority: owner.priority as Priority });
    owner.waitsFor = this.jobs.get(path);
    return content;
  }

  /** Gives up what is still on its way; those who wait are told that it didn't arrive. */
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
    // Hosts of one kind ask for this format by name, and the plain pictures stand in for it.
    if (/\.pvr$/.test(path)) {
      const plain = (ending: string) => this.produce(path.replace(/pvr$/, ending), 'image', job);
      return (await plain('jpg')) ?? plain('png');
    }
    const picture = await this.fetch(path, 'image', job);
    // A name such as "coin@1.5x.png" tells how many pixels a point has.
    const scale = Number(/@([\d.]+)x\./.exec(this.formatUrl(path))?.[1] ?? 1);
    return picture && textureFrom(picture, path, this.isMultiplied(path), scale);
  }

  /** A file as it comes from the network, or null. */
  async fetch(path: string, kind: FileKind, turn: Turn = { priority: 1, cancelled: false }): Promise<unknown> {
    try {
      return await this.insist(path, kind, turn);
    } finally {
      this.line.end(turn);
    }
  }

  private async insist(path: string, kind: FileKind, turn: Turn): Promise<unknown> {
    let isLineUp = false;
    for (let breaks = 0; ; breaks++) {
      const url = this.formatUrl(path);
      const { content, isLineBroken } = await this.ask(url, path, kind, turn);
      if (content !== null || turn.cancelled || !(path in this.versionOf)) return content;
      this.line.lose(turn);
      const mayWait = isLineBroken && breaks < this.patience;
      // The line was back before this try: something on the device keeps out this one file.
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
    // Nobody waits for fonts and sounds.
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

  /** Whether an image holds colours already multiplied by alpha: by the manifest where it lists any such, else by name. */
  isMultiplied(path: string): boolean {
    return isSkeletonTexture(path) && (!this.skeletonsListed || path in this.versionOf);
  }
}

function typeOf(path: string): ResType {
  if (path.endsWith('sk.txt')) return 'json';
  const extension = /\.(\w+)(\?.*)?$/.exec(path)?.[1].toLowerCase() ?? '';
  return typeByExtension[extension] ?? 'text';
}

/** The client's one loader. */
export const loader = new Loader();
