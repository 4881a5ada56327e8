/**
 * Loads an atlas: a description, and one or more large pictures (pages) from which many small ones (frames) are cut.
 */
import type { Texture, TextureSource } from 'pixi.js';
import { type CompressedPages, compressedPage } from './compressed';
import type { Job } from './Job';
import type { Loader } from './Loader';
import { type AtlasFrame, cutFrame } from './textures';

/** Content of an atlas file. */
export interface AtlasData {
  frames: Record<string, AtlasFrame>;
  meta?: { image?: string; prefix?: string; scale?: number | string } & CompressedPages;
}

/** A loaded atlas. */
export interface Atlas {
  /** Common prefix of all frame paths, such as "ui/dress/". */
  dir: string;
  frames: string[];
  pages: TextureSource[];
}

/**
 * Loads an atlas and adds its frames to the loader. Resolves to the content of the atlas file, or to null if a file
 * can't be loaded.
 */
export async function loadAtlas(loader: Loader, path: string, job: Job): Promise<AtlasData | null> {
  const { versions } = loader;
  const data = (await loader.fetch(path, 'json', job)) as AtlasData | null;
  if (!data?.frames) return null;
  const meta = data.meta ?? {};
  const paths = pagePaths(path, meta.image);
  const pages = await loadPages(loader, paths, meta, job);
  if (!pages || job.cancelled) return null;
  if (loader.versions !== versions) {
    // The manifest has changed meanwhile, so the atlas description may not match its pages. Load everything again.
    dropPages(loader, paths, meta);
    return loadAtlas(loader, path, job);
  }
  const scale = Number(meta.scale) || 1;
  for (const page of pages) page.resolution = scale;
  const dir = meta.prefix ?? `${path.replace(/(\.\w+)?(\?.*)?$/, '')}/`;
  const frames: string[] = [];
  for (const name in data.frames) {
    const frame = data.frames[name];
    const page = pages[frame.frame.idx ?? 0];
    if (!page) continue;
    loader.put(dir + name, cutFrame(page, frame, dir + name, scale));
    frames.push(dir + name);
  }
  loader.atlases.set(path, { dir, frames, pages });
  return data;
}

async function loadPages(loader: Loader, paths: string[], meta: CompressedPages, job: Job) {
  const pages: TextureSource[] = [];
  for (const path of paths) {
    job.report(0.3 + 0.6 / (paths.length - pages.length));
    const compressed = compressedPage(path, meta);
    let texture = await loader.readFor<Texture>(job, compressed, 'image');
    // The device may not support the compressed format, so try the ordinary picture.
    if (!texture && compressed !== path) texture = await loader.readFor<Texture>(job, path, 'image');
    if (job.cancelled) dropPages(loader, paths, meta);
    if (!texture || job.cancelled) return null;
    pages.push(texture.source);
  }
  return pages;
}

/** Removes the pages from memory, both compressed and ordinary ones. */
function dropPages(loader: Loader, paths: string[], meta: CompressedPages) {
  for (const path of paths) for (const page of new Set([path, compressedPage(path, meta)])) loader.drop(page);
}

function pagePaths(path: string, images = ''): string[] {
  if (!images) return [path.replace(/\.(json|atlas)(?=\?|$)/, '.png')];
  const folder = path.slice(0, path.lastIndexOf('/') + 1);
  return images.split(',').map((name) => folder + name.trim());
}
