/** Loads vector fonts and bitmap fonts. */
import type { Texture } from 'pixi.js';
import { loader } from '../assets/Loader';
import { device } from '../device/current';
import { addBitmapFont, fontFamilies, fontsChanged, hasBitmapFont } from './fonts';

/** Returns the file name in a path, without folder and extension. */
const stem = (path: string) =>
  path
    .replace(/\?.*$/, '')
    .replace(/^.*\//, '')
    .replace(/\.\w+$/, '');

let count = 0;

/** Lowest priority of the loader, used for bitmap fonts because no screen waits for them. */
const LAST = 4;

/**
 * Loads a font file, and makes the font available as `name`. The default name is the file name in lower case. Returns
 * false if the font can't be loaded.
 */
export async function loadFont(path: string, name = stem(path).toLowerCase()): Promise<boolean> {
  const file = await loader.fetch(path, 'buffer');
  if (!file) return false;
  // The prefix is needed because the browser would prefer a font of the same name on the player's device. The number
  // makes the name unique, so that a font that loads later can replace this one.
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

/** Loads a bitmap font: a ".fnt" file and the picture beside it. "res/font/number.fnt" becomes the font "number". */
export async function loadBitmapFont(path: string): Promise<boolean> {
  // Bitmap fonts are requested after every login, but need to be loaded only once.
  if (hasBitmapFont(stem(path))) return true;
  // Keep the picture out of the loader's cache, because unused pictures are removed from there.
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
