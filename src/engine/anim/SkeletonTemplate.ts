/** Content of one skeleton file (a character or effect with moving parts), shared by all nodes that show it. */
import type { Texture } from 'pixi.js';
import { loader } from '../assets/Loader';
import { cutFrame } from '../assets/textures';
import { clock } from '../Clock';
import type { RawAtlas, RawSkeleton } from './dragonBones';
import { Figure } from './Figure';

export class SkeletonTemplate {
  /** Time at which the last node stopped using this template. */
  idleSince = clock.now();
  destroyed = false;
  private users = 0;

  constructor(
    readonly url: string,
    readonly figure: Figure,
    private readonly pages: readonly string[],
  ) {}

  /** Number of nodes that use this template. At 0, the cache may release it; add 1 to prevent that. */
  get referenceCount() {
    return this.users;
  }

  set referenceCount(value: number) {
    this.users = Math.max(0, value);
    if (!this.users) this.idleSince = clock.now();
  }

  destroy() {
    if (this.destroyed) return;
    this.destroyed = true;
    for (const page of this.pages) loader.drop(page);
  }
}

/**
 * Loads a skeleton file and its textures. Resolves to null if a file can't be loaded, and rejects if the content is
 * invalid.
 */
export async function loadTemplate(url: string): Promise<SkeletonTemplate | null> {
  const content = await loader.read<RawSkeleton | string>(url, { type: 'json', cache: false });
  if (!content) return null;
  // If the file was preloaded, the loader still holds it, but it isn't needed any more.
  loader.drop(url);
  const raw: RawSkeleton = typeof content === 'string' ? JSON.parse(content) : content;
  const atlases = raw.textureAtlas ?? [];
  const pages = atlases.map((atlas) => pagePath(url, atlas));
  if (!(await loader.loadAsync(pages, { type: 'image' }))) return null;
  const textures = new Map<string, Texture>();
  for (const [index, atlas] of atlases.entries()) cutAll(atlas, loader.getTexture(pages[index])!, textures);
  return new SkeletonTemplate(url, new Figure(raw, textures), pages);
}

function pagePath(url: string, { imagePath }: RawAtlas) {
  return imagePath ? url.slice(0, url.lastIndexOf('/') + 1) + imagePath : url.replace(/\.\w+$/, '.png');
}

function cutAll({ SubTexture = [] }: RawAtlas, { source }: Texture, textures: Map<string, Texture>) {
  for (const { name, x, y, width, height, frameX = 0, frameY = 0, frameWidth, frameHeight } of SubTexture) {
    const frame = {
      frame: { x, y, w: width, h: height },
      spriteSourceSize: { x: -frameX, y: -frameY },
      sourceSize: { w: frameWidth || width, h: frameHeight || height },
    };
    textures.set(name, cutFrame(source, frame, name));
  }
}
