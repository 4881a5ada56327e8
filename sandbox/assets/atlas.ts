/** Packs the pictures of a folder into an atlas: a few large images, and a description for the client's loader. */
import { fileURLToPath } from 'node:url';
import type { Origin } from '../art/files';
import { drawPages, type Placed, placeAll } from '../art/pages';
import { fileOf, originOf, paint, type Size, sizeOf } from '../art/paint';

/** Image pixels for each layout pixel in an atlas: enough for sharp pictures on phones, but the files stay small. */
export const pixelsPerPoint = 1.5;

export interface AtlasPlan {
  /** Path of the file that describes the atlas, such as "res/atlas/ui/common.atlas". */
  path: string;
  /** Beginning of all paths in `pictures`, such as "ui/common/". */
  prefix: string;
  pictures: { path: string; size?: Size }[];
}

/** Largest area of a picture in an atlas, in layout pixels. Larger pictures become files of their own. */
const LARGE = 420 * 420;
/** Largest area of an animation frame in an atlas. Frames may exceed `LARGE`, because they always load together. */
const LARGE_FRAME = 640 * 480;
const isFrame = (path: string) => /^effect\/(?!skeleton\/).+\/\d+\.png$/.test(path);

export function isPacked(path: string, size: Size = sizeOf(path)): boolean {
  const isSmall =
    size.width * size.height <= (isFrame(path) ? LARGE_FRAME : LARGE) && Math.max(size.width, size.height) <= 800;
  return path.endsWith('.png') && isSmall && !fileOf(path);
}

const packing = fileURLToPath(new URL('../art/pages.ts', import.meta.url));

/** Returns everything that decides how the atlas looks: the source files that draw it, and their input. */
export function atlasOrigin({ path, pictures }: AtlasPlan): Origin {
  const origins = pictures.map((picture) => originOf(picture.path));
  const sizes = pictures.map(({ size }) => size);
  return {
    sources: [...new Set([packing, ...origins.flatMap(({ sources }) => sources)])],
    told: [path, pixelsPerPoint, sizes, origins.map(({ told }) => told)],
  };
}

/** Returns the paths of the image files that make up the atlas. Large atlases need several files. */
export function pagesOf({ path, pictures }: AtlasPlan): string[] {
  const places = placeAll(
    pictures.map(({ path, size = sizeOf(path) }) => {
      const [width, height] = [size.width, size.height].map((points) => Math.ceil(points * pixelsPerPoint));
      return { name: path, canvas: { width, height } };
    }),
  );
  const count = Math.max(...places.map(({ page }) => page)) + 1;
  return Array.from({ length: count }, (_, page) => path.replace(/\.atlas$/, `${page || ''}.png`));
}

/** Makes an atlas. Returns the contents of its description file and its images, by path. */
export async function packAtlas(plan: AtlasPlan): Promise<Map<string, Buffer>> {
  const pictures = plan.pictures.map(async ({ path, size }) => ({
    name: path.slice(plan.prefix.length),
    canvas: await paint(path, size, pixelsPerPoint),
  }));
  const places = placeAll(await Promise.all(pictures));
  const pages = drawPages(places);
  const names = pagesOf(plan);
  const image = names.map((name) => name.slice(name.lastIndexOf('/') + 1)).join(',');
  const frames = Object.fromEntries(places.map((place) => [place.name, frameOf(place)]));
  const description = { frames, meta: { image, prefix: plan.prefix, scale: pixelsPerPoint } };
  const files = new Map<string, Buffer>([[plan.path, Buffer.from(JSON.stringify(description))]]);
  for (const [page, canvas] of pages.entries()) files.set(names[page], await canvas.encode('webp', 92));
  return files;
}

function frameOf({ canvas, page, x, y }: Placed) {
  return { frame: { x, y, w: canvas.width, h: canvas.height, idx: page } };
}
