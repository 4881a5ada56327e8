/** Reads an atlas: its description, its pages one after another, and a texture for each frame. */
import type { Texture, TextureSource } from 'pixi.js';
import { type CompressedPages, compressedPage } from './compressed';
import type { Job } from './Job';
import type { Loader } from './Loader';
import { type AtlasFrame, cutFrame } from './textures';

/** What an atlas file says. */
export interface AtlasData {
  frames: Record<string, AtlasFrame>;
  meta?: { image?: string; prefix?: string; scale?: number | string } & CompressedPages;
}

/** A loaded atlas. */
export interface Atlas {
  /** The prefix of the frames' paths. */
  dir: string;
  frames: string[];
  pages: TextureSource[];
}

/** The description, once all frames are held by the loader; null when a part of it can't be had. */
export async function loadAtlas(loader: Loader, path: string, job: Job): Promise<AtlasData | null> {
  const { versions } = loader;
  const data = (await loader.fetch(path, 'json', job)) as AtlasData | null;
  if (!data?.frames) return null;
  const meta = data.meta ?? {};
  const paths = pagePaths(path, meta.image);
  const pages = await loadPages(loader, paths, meta, job);
  if (!pages || job.cancelled) return null;
  if (loader.versions !== versions) {
    // The description may be older than a page that came under a new name.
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
    // A device may not know the compressed kind.
    if (!texture && compressed !== path) texture = await loader.readFor<Texture>(job, path, 'image');
    if (job.cancelled) dropPages(loader, paths, meta);
    if (!texture || job.cancelled) return null;
    pages.push(texture.source);
  }
  return pages;
}

/** In whichever format they came. */
function dropPages(loader: Loader, paths: string[], meta: CompressedPages) {
  for (const path of paths) for (const page of new Set([path, compressedPage(path, meta)])) loader.drop(page);
}

function pagePaths(path: string, images = ''): string[] {
  if (!images) return [path.replace(/\.(json|atlas)(?=\?|$)/, '.png')];
  const folder = path.slice(0, path.lastIndexOf('/') + 1);
  return images.split(',').map((name) => folder + name.trim());
}
