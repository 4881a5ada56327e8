/** Gives the picture of any path: a real file where there is one, else one painted for its kind. */
import { readFileSync, statSync } from 'node:fs';
import { dirname, join, normalize, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Canvas, createCanvas, loadImage } from '@napi-rs/canvas';
import type { Painter } from './brush/pen';
import { chanceOf } from './brush/random';
import { registerFonts } from './fonts';
import { frameAnimations } from './frameAnimations';
import { pictureOf } from './kinds';
import { clothingOf } from './names';
import { buildings } from './painters/buildings';
import { buttons } from './painters/buttons';
import { frames } from './painters/frames';
import { garments } from './painters/garments';
import { marks } from './painters/marks';
import { people } from './painters/people';
import { scenes } from './painters/scenes';
import { signs } from './painters/signs';
import { story } from './painters/story';

export interface Size {
  width: number;
  height: number;
}

const painters: Record<string, Painter> = {
  ...frames,
  ...buttons,
  ...signs,
  ...people,
  ...buildings,
  ...scenes,
  ...story,
  ...marks,
  ...garments,
  ...frameAnimations,
};

const files = join(dirname(fileURLToPath(import.meta.url)), 'files');

/** The file that somebody put at a path, if any. */
export function fileOf(path: string): string | undefined {
  const file = normalize(join(files, path));
  const isThere = file.startsWith(files + sep) && statSync(file, { throwIfNoEntry: false })?.isFile();
  return isThere ? file : undefined;
}

/** The size of a painted picture in points, all its states together. */
export function sizeOf(path: string): Size {
  const { width, height, states = 1 } = pictureOf(path);
  return { width, height: height * states };
}

/** All that decides what a path shows, in a form that can be compared. */
export function meaningOf(path: string): unknown {
  const known = pictureOf(path);
  return known.kind === 'garment' ? [known, clothingOf(known.look ?? '')] : known;
}

/** Paints a path's picture; `size` is in points and `scale` says how many pixels a point gets. */
export function paint(path: string, size?: Size, scale = 1): Canvas {
  registerFonts();
  const { kind, look = '', states = 1, ...own } = pictureOf(path);
  const { width, height } = size ? { width: size.width, height: size.height / states } : own;
  const canvas = createCanvas(Math.ceil(width * scale), Math.ceil(height * states * scale));
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  painters[kind](pen, { path, width, height, look, chance: chanceOf(path) });
  return canvas;
}

/** The same for paths that may hold a real file. */
export async function picture(path: string, size?: Size, scale = 1): Promise<Canvas> {
  const file = fileOf(path);
  if (!file) return paint(path, size, scale);
  const image = await loadImage(readFileSync(file));
  const canvas = createCanvas((size?.width ?? image.width) * scale, (size?.height ?? image.height) * scale);
  canvas.getContext('2d').drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas;
}
