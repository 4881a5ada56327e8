/** Reads an atlas: its description, its pages one after another, and a texture for each frame. */
import type { TextureSource } from 'pixi.js';
import type { Loader, Priority } from './Loader';
import { type AtlasFrame, cutFrame } from './textures';

/** What an atlas file says. */
export interface AtlasData {
  frames: Record<string, AtlasFrame>;
  meta?: { image?: string; prefix?: string; scale?: number | string };
}

/** A loaded atlas. */
export interface Atlas {
  /** The prefix of the frames' paths. */
  dir: string;
  frames: string[];
  pages: TextureSource[];
}

/** The description, once all frames are held by the loader; null when a part of it can't be had. */
export async function loadAtlas(
  loader: Loader,
  path: string,
  priority: Priority,
  wanted: () => boolean,
  report: (part: number) => void,
): Promise<AtlasData | null> {
  const data = (await loader.fetch(path, 'json', priority, wanted)) as AtlasData | null;
  if (!data?.frames) return null;
  const pages = await loadPages(loader, pagePaths(path, data), priority, wanted, report);
  if (!pages || !wanted()) return null;
  const scale = Number(data.meta?.scale ?? 1) || 1;
  for (const page of pages) page.resolution = scale;
  const dir = data.meta?.prefix ?? `${path.replace(/(\.\w+)?(\?.*)?$/, '')}/`;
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

async function loadPages(
  loader: Loader,
  paths: string[],
  priority: Priority,
  wanted: () => boolean,
  report: (part: number) => void,
): Promise<TextureSource[] | null> {
  const pages: TextureSource[] = [];
  for (let left = paths.length; left > 0; left--) {
    report(0.3 + 0.6 / left);
    const path = paths[paths.length - left];
    await loader.loadAsync(path, { type: 'image', priority });
    const texture = loader.getTexture(path);
    if (!texture || !wanted()) return null;
    pages.push(texture.source);
  }
  return pages;
}

function pagePaths(path: string, data: AtlasData): string[] {
  const images = data.meta?.image;
  if (!images) return [path.replace(/\.(json|atlas)(?=\?|$)/, '.png')];
  const folder = path.slice(0, path.lastIndexOf('/') + 1);
  return images.split(',').map((name) => folder + name.trim());
}
