/** Packs the pictures of a folder into pages, with the description that the client's loader reads. */
import { createHash } from 'node:crypto';
import { drawPages, type Placed, placeAll } from '../art/pages';
import { fileOf, meaningOf, picture, type Size, sizeOf } from '../art/paint';

/** Pixels for each point: sharp on phones, and still small. */
const scale = 1.5;

export interface AtlasPlan {
  /** Where the description goes, such as "res/atlas/ui/common.atlas". */
  path: string;
  /** What all its pictures' paths begin with. */
  prefix: string;
  pictures: { path: string; size?: Size }[];
}

/** Pictures larger than this are files of their own. */
export function isPacked(path: string, size: Size = sizeOf(path)): boolean {
  const isSmall = size.width * size.height <= 420 * 420 && Math.max(size.width, size.height) <= 800;
  return path.endsWith('.png') && isSmall && !fileOf(path);
}

/** Equal keys mean equal pages, as long as the painters stay the same. */
export function atlasKey({ path, pictures }: AtlasPlan): string {
  const looks = pictures.map(({ path, size }) => [path, size, meaningOf(path)]);
  return createHash('md5')
    .update(JSON.stringify([path, scale, looks]))
    .digest('hex');
}

/** The description and its pages, by path. */
export async function packAtlas(plan: AtlasPlan): Promise<Map<string, Buffer>> {
  const pictures = plan.pictures.map(async ({ path, size }) => ({
    name: path.slice(plan.prefix.length),
    canvas: await picture(path, size, scale),
  }));
  const places = placeAll(await Promise.all(pictures));
  const stem = plan.path.replace(/\.atlas$/, '');
  const pages = drawPages(places);
  const names = pages.map((_, page) => `${stem}${page || ''}.png`);
  const image = names.map((name) => name.slice(name.lastIndexOf('/') + 1)).join(',');
  const frames = Object.fromEntries(places.map((place) => [place.name, frameOf(place)]));
  const description = { frames, meta: { image, prefix: plan.prefix, scale } };
  const files = new Map<string, Buffer>([[plan.path, Buffer.from(JSON.stringify(description))]]);
  for (const [page, canvas] of pages.entries()) files.set(names[page], await canvas.encode('webp', 92));
  return files;
}

function frameOf({ canvas, page, x, y }: Placed) {
  return { frame: { x, y, w: canvas.width, h: canvas.height, idx: page } };
}
