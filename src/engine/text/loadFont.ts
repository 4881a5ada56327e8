/** Brings fonts in: vector fonts under a name of the client's choice, bitmap fonts under that of their file. */
import type { Texture } from 'pixi.js';
import { loader } from '../assets/Loader';
import { device } from '../device/current';
import { addBitmapFont, fontFamilies, fontsChanged, hasBitmapFont } from './fonts';

const stem = (path: string) =>
  path
    .replace(/\?.*$/, '')
    .replace(/^.*\//, '')
    .replace(/\.\w+$/, '');

let count = 0;

/** Bitmap fonts load after all files that a screen waits for. */
const LAST = 4;

/** Makes a font file usable under a name, by default its own in small letters; false when it can't be had. */
export async function loadFont(path: string, name = stem(path).toLowerCase()): Promise<boolean> {
  const file = await loader.fetch(path, 'buffer');
  if (!file) return false;
  // The name may also be that of a font on the player's device, which would win. Another file of a name replaces the first.
  const family = `client-${name}-${++count}`;
  try {
    if (!(await device.addFont(family, file as ArrayBuffer))) return false;
  } catch (error) {
    console.warn(`can't read the font ${path}`, error);
    return false;
  }
  fontFamilies.set(name, family);
  fontsChanged();
  return true;
}

/** Reads a ".fnt" description and the picture beside it: "res/font/number.fnt" gives the font "number". */
export async function loadBitmapFont(path: string): Promise<boolean> {
  // Every login asks for them.
  if (hasBitmapFont(stem(path))) return true;
  // The font keeps its page itself: dropping unused pictures must not take it away.
  const [description, page] = await Promise.all([
    loader.fetch(path, 'text', { priority: LAST, cancelled: false }),
    loader.read<Texture>(path.replace('.fnt', '.png'), { type: 'image', cache: false, priority: LAST }),
  ]);
  if (typeof description !== 'string' || !page) return false;
  try {
    addBitmapFont(stem(path), description, page);
  } catch (error) {
    console.warn(`can't read the font ${path}`, error);
    return false;
  }
  return true;
}
