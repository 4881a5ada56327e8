/**
 * Loads drawings that are made for one picture, one character or one garment: the files `own/<kind>/<name>.ts`.
 * Pictures without such a file are drawn by the rules for their kind.
 */
import { existsSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Painter, Pen } from './brush/pen';
import type { Picture } from './catalogue';
import { portraitOf } from './names';

/** Area of a picture, relative to the character's feet. */
export type Frame = readonly [left: number, top: number, width: number, height: number];

/** Part of a garment. `slot` is the part of the character's skeleton that shows it. */
export interface Layer {
  slot: string;
  frame: Frame;
  draw: (pen: Pen) => void;
}

/** Exports of the files in `own/`. Each file draws one picture, one character or one garment. */
export interface Own {
  /** Draws the whole picture, in layout pixels from its upper left corner. */
  draw?: Painter;
  /** Draws a whole character, about 1000 layout pixels tall, with the feet at (0, 0). Portraits are cut from it. */
  figure?: (pen: Pen) => void;
  /** Parts of a garment, from back to front. */
  layers?: readonly Layer[];
}

const taken = new Map<string, Own>();

const placeOf = (name: string) => new URL(`./own/${name}.ts`, import.meta.url);

/** Returns the path of the file `own/<name>.ts`, or undefined if there is none. */
export function ownFile(name: string): string | undefined {
  const file = fileURLToPath(placeOf(name));
  return existsSync(file) ? file : undefined;
}

/**
 * Loads `own/<name>.ts`, which draws one picture, character or garment. Afterwards, `ownOf` returns the file's exports.
 */
export async function takeOwn(name: string): Promise<Own | undefined> {
  const [kind, file] = name.split('/');
  if (!taken.has(name) && ownFile(name)) taken.set(name, await import(/* @vite-ignore */ `./own/${kind}/${file}.ts`));
  return taken.get(name);
}

export const ownOf = (name: string) => taken.get(name);

const people = ['head', 'bust', 'person'];

/**
 * Returns the name of the file in `own/` that would draw this picture, such as "person/soulmate3". The file may not
 * exist. All pictures of one character or garment share a file.
 */
export function ownName(path: string, { kind, look }: Picture): string {
  const name = path.replace(/^.*\//, '').replace(/\.\w+$/, '');
  if (people.includes(kind)) return `person/${look || personIn(path)}`;
  return `${kind}/${kind === 'garment' ? look : name}`;
}

/**
 * Returns the character's name from the path of a portrait or another picture of the character. The icon of a portrait
 * item shows the same character as the portrait.
 */
export function personIn(path: string): string {
  const name = path
    .replace(/^.*\//, '')
    .replace(/\.\w+$/, '')
    .replace(/(_head|big|_\d)$/, '');
  return portraitOf(name) ?? name;
}
