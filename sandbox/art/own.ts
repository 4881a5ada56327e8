/** Painters of one picture, person or garment each: `own/<kind>/<name>.ts`. What has none is painted by its kind's rules. */
import { existsSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Painter, Pen } from './brush/pen';
import type { Picture } from './catalogue';

/** Left, top, width and height about the figure's feet. */
export type Frame = readonly [left: number, top: number, width: number, height: number];

/** A part of a garment, and the slot of the dressed figure that shows it. */
export interface Layer {
  slot: string;
  frame: Frame;
  draw: (pen: Pen) => void;
}

/** What such a file may export. */
export interface Own {
  /** The whole picture, in points from its upper left corner. */
  draw?: Painter;
  /** For a person: all of them, about their feet at 0, 0 and 1000 points tall. Heads and busts are cut from it. */
  figure?: (pen: Pen) => void;
  /** For a garment: its parts from back to front. */
  layers?: readonly Layer[];
}

const taken = new Map<string, Own>();

const placeOf = (name: string) => new URL(`./own/${name}.ts`, import.meta.url);

/** The source of an own painter, if there is one. */
export function ownFile(name: string): string | undefined {
  const file = fileURLToPath(placeOf(name));
  return existsSync(file) ? file : undefined;
}

/** Loads an own painter; from then on `ownOf` knows it. */
export async function takeOwn(name: string): Promise<Own | undefined> {
  const [kind, file] = name.split('/');
  if (!taken.has(name) && ownFile(name)) taken.set(name, await import(/* @vite-ignore */ `./own/${kind}/${file}.ts`));
  return taken.get(name);
}

export const ownOf = (name: string) => taken.get(name);

const people = ['head', 'bust', 'person'];

/** The same for every picture of one person, or of one garment. */
export function ownName(path: string, { kind, look }: Picture): string {
  const name = path.replace(/^.*\//, '').replace(/\.\w+$/, '');
  if (people.includes(kind)) return `person/${look || personIn(path)}`;
  return `${kind}/${kind === 'garment' ? look : name}`;
}

/** The same for all pictures that bear a person's name. */
export function personIn(path: string): string {
  return path
    .replace(/^.*\//, '')
    .replace(/\.\w+$/, '')
    .replace(/(_head|big|_\d)$/, '');
}
