/** Fake files for tests that run without a server: empty pictures, atlases, skeletons and frame animations. */
import { createCanvas } from '@napi-rs/canvas';
import type { FetchFile } from '../assets/fetchFile';

/** Width and height of each picture in pixels. */
const SIZE = 8;

/** Animated skeleton. Its only animation, "play", takes a tenth of a second. */
const skeleton = {
  frameRate: 10,
  armature: [
    {
      bone: [{ name: 'root' }],
      slot: [{ name: 'spark', parent: 'root' }],
      skin: [{ slot: [{ name: 'spark', display: [{ name: 'spark' }] }] }],
      animation: [{ name: 'play', duration: 1 }],
    },
  ],
  textureAtlas: [{ SubTexture: [{ name: 'spark', x: 0, y: 0, width: SIZE, height: SIZE }] }],
};

/**
 * Returns a function that the loader can use to fetch files. `atlases` lists the pictures in each atlas. Requests fail
 * if `isMissing` returns true for their path.
 */
export function serveFiles(
  atlases: Record<string, readonly string[]> = {},
  isMissing = (_: string) => false,
): FetchFile {
  return async (url, kind) => {
    if (isMissing(url)) throw new Error(`404 ${url}`);
    if (kind === 'image') return createCanvas(SIZE, SIZE);
    if (url.endsWith('.atlas')) return atlasOf(url, atlases[url] ?? []);
    if (/\.sk$|sk\.txt$/.test(url)) return structuredClone(skeleton);
    if (url.endsWith('.ani')) return { frames: [url.replace('.ani', '.png')], interval: 10 };
    return kind === 'json' ? {} : '';
  };
}

function atlasOf(path: string, frames: readonly string[]) {
  const frame = { frame: { x: 0, y: 0, w: SIZE, h: SIZE } };
  return {
    frames: Object.fromEntries(frames.map((name) => [name, frame])),
    meta: { image: path.replace(/^.*\/(.*)\.atlas$/, '$1.png'), prefix: '' },
  };
}
