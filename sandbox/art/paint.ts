/** Draws the placeholder picture for any path, and finds real files that replace such pictures. */
import { statSync } from 'node:fs';
import { dirname, join, normalize, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { chanceOf } from './brush/random';
import { registerFonts } from './fonts';
import { pictureOf } from './kinds';
import { clothingOf, isMan } from './names';
import { ownFile, ownName, personIn, takeOwn } from './own';
import { painters } from './painters';
import { thingsOf } from './painters/thingOf';

export interface Size {
  width: number;
  height: number;
}

const files = join(dirname(fileURLToPath(import.meta.url)), 'files');

/** Returns the file in `files/` that replaces the placeholder picture for this path, or undefined if there is none. */
export function fileOf(path: string): string | undefined {
  const file = normalize(join(files, path));
  const isThere = file.startsWith(files + sep) && statSync(file, { throwIfNoEntry: false })?.isFile();
  return isThere ? file : undefined;
}

/**
 * Returns the size of a placeholder picture in layout pixels. If the picture shows several states of a button, one
 * below the other, their heights are added.
 */
export function sizeOf(path: string): Size {
  const { width, height, states = 1 } = pictureOf(path);
  return { width, height: height * states };
}

/** Kinds of pictures that show a thing from `painters/things/`. */
const withThing = ['item', 'emblem', 'feature'];

/**
 * Returns everything that decides what a picture shows: the source files that draw it, and the values that they get.
 */
export function originOf(path: string): { sources: string[]; told: unknown } {
  const shown = pictureOf(path);
  const { kind, look = '' } = shown;
  const own = ownName(path, shown);
  const things = withThing.includes(kind) ? thingsOf({ look, path }) : [];
  const shownBy = [painters[kind].file, ownFile(own), ...things.map(({ file }) => file)];
  const sources = [...new Set(shownBy)].filter((file) => file !== undefined);
  const person = own.startsWith('person/') ? isMan(personIn(path)) : undefined;
  return {
    sources,
    told: [path, shown, things.map(({ name }) => name), person, kind === 'garment' && clothingOf(look)],
  };
}

/**
 * Draws the picture for a path. `size` is in layout pixels, and `scale` is the number of image pixels per layout pixel.
 */
export async function paint(path: string, size?: Size, scale = 1): Promise<Canvas> {
  registerFonts();
  const shown = pictureOf(path);
  const { kind, look = '', states = 1, ...known } = shown;
  const own = await takeOwn(ownName(path, shown));
  const { width, height } = size ? { width: size.width, height: size.height / states } : known;
  const canvas = createCanvas(Math.ceil(width * scale), Math.ceil(height * states * scale));
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  const draw = own?.draw ?? painters[kind].paint;
  draw(pen, { path, width, height, look, chance: chanceOf(path) });
  return canvas;
}
