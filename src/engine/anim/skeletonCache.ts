/**
 * Cache for skeleton files (characters and effects with moving parts). Reads each file once, and releases it when no
 * node has used it for a while.
 */
import { clock } from '../Clock';
import { loadTemplate, type SkeletonTemplate } from './SkeletonTemplate';

class SkeletonCache {
  /** Milliseconds that an unused file stays in memory. */
  releaseTime = 60_000;
  private readonly templates = new Map<string, SkeletonTemplate>();
  private readonly loading = new Map<string, Promise<SkeletonTemplate | null>>();
  private readonly broken = new Set<string>();
  private readonly kept = new Set<string>();

  /** Number of files in memory. Tests use it to find leaks. */
  get size() {
    return this.templates.size;
  }

  get(url: string): SkeletonTemplate | null {
    const template = this.templates.get(url);
    return template && !template.destroyed ? template : null;
  }

  /**
   * Resolves to the content of a file, or to null if it can't be loaded or read. Simultaneous calls share one request.
   */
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
      // Don't try again: the content is invalid, so reading it would always fail.
      this.broken.add(url);
      console.warn(`can't read the skeleton ${url}`, error);
      return null;
    }
  }

  neverRelease(url: string) {
    this.kept.add(url);
  }

  /**
   * Releases the files that have been unused for `releaseTime`, or all unused files if `force` is true. Returns their
   * paths.
   */
  release(force = false): string[] {
    const now = clock.now();
    const due = [...this.templates].filter(([, { idleSince }]) => force || now - idleSince >= this.releaseTime);
    return due.map(([url]) => url).filter((url) => this.drop(url));
  }

  /** Releases one file, unless it is in use or must be kept. Returns true if it was released. */
  drop(url: string): boolean {
    const template = this.templates.get(url);
    if (!template || (!template.destroyed && (template.referenceCount > 0 || this.kept.has(url)))) return false;
    template.destroy();
    return this.templates.delete(url);
  }
}

export const skeletonCache = new SkeletonCache();
