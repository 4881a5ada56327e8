/** Keeps each skeleton file that was read, for all who show it, until nobody does. */
import { clock } from '../Clock';
import { loadTemplate, type SkeletonTemplate } from './SkeletonTemplate';

class SkeletonCache {
  /** How long an unused file stays, in milliseconds. */
  releaseTime = 60_000;
  private readonly templates = new Map<string, SkeletonTemplate>();
  private readonly loading = new Map<string, Promise<SkeletonTemplate | null>>();
  private readonly broken = new Set<string>();
  private readonly kept = new Set<string>();

  /** How many files it holds, for leak checks. */
  get size() {
    return this.templates.size;
  }

  get(url: string): SkeletonTemplate | null {
    const template = this.templates.get(url);
    return template && !template.destroyed ? template : null;
  }

  /** The file's template, read once however many ask; null when it can't be had or read. */
  load(url: string): Promise<SkeletonTemplate | null> {
    const held = this.get(url);
    if (held || this.broken.has(url)) return Promise.resolve(held);
    let loading = this.loading.get(url);
    if (!loading) {
      loading = this.read(url).finally(() => this.loading.delete(url));
      this.loading.set(url, loading);
    }
    return loading;
  }

  private async read(url: string): Promise<SkeletonTemplate | null> {
    try {
      const template = await loadTemplate(url);
      if (template) this.templates.set(url, template);
      return template;
    } catch (error) {
      // It won't make more sense the next time.
      this.broken.add(url);
      console.warn(`can't read the skeleton ${url}`, error);
      return null;
    }
  }

  /** Never lets a file go. */
  neverRelease(url: string) {
    this.kept.add(url);
  }

  /** Lets go of the files that nobody has used for the release time, or with `force` of all unused ones; gives their paths. */
  release(force = false): string[] {
    const now = clock.now();
    const due = [...this.templates].filter(([, { idleSince }]) => force || now - idleSince >= this.releaseTime);
    return due.map(([url]) => url).filter((url) => this.drop(url));
  }

  /** Lets go of one file, unless it is in use or kept. */
  drop(url: string): boolean {
    const template = this.templates.get(url);
    if (!template || (!template.destroyed && (template.referenceCount > 0 || this.kept.has(url)))) return false;
    template.destroy();
    return this.templates.delete(url);
  }
}

export const skeletonCache = new SkeletonCache();
