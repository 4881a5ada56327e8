/** Tells how a resource is made, and under which name it is kept, without making it. */
import { readFileSync } from 'node:fs';
import { extensionOf, fileOrigin, makeFiles, skeletonPath } from '../art/files';
import { fileOf, type Size } from '../art/paint';
import { type AtlasPlan, atlasOrigin, packAtlas } from './atlas';
import { sourceMark } from './sourceMark';
import { hash } from './stamps';

export interface Recipe {
  path: string;
  /** Equal keys mean equal files. */
  key: string;
  /** In points; pictures without one have that of their kind. */
  size?: Size;
  /** Pixels for each point. */
  scale?: number;
  atlas?: AtlasPlan;
}

const stemOf = (path: string) => path.replace(/\.\w+$/, '');

/** The recipe of any path; undefined for those that mean nothing. */
export function recipeOf(asked: string, size?: Size, scale?: number): Recipe | undefined {
  const path = (!fileOf(asked) && skeletonPath(asked)) || asked;
  const origin = fileOrigin(path);
  if (!origin) return undefined;
  return { path, size, scale, key: hash(JSON.stringify([sourceMark(...origin.sources), origin.told, size, scale])) };
}

export function atlasRecipe(atlas: AtlasPlan): Recipe {
  const { sources, told } = atlasOrigin(atlas);
  return { path: atlas.path, atlas, key: hash(JSON.stringify([sourceMark(...sources), told])) };
}

/** Where one of a recipe's files is kept. */
export function placeOf({ key, path }: Recipe, file: string): string {
  return key + file.slice(stemOf(path).length);
}

/** The ending under which a file is served, so that its type is known. */
export function endingOf(path: string): string {
  const file = fileOf(path);
  if (file) return extensionOf(path, readFileSync(file));
  return path.endsWith('.png') && !path.endsWith('/sk.png') ? '.webp' : path.slice(path.lastIndexOf('.'));
}

export function make({ atlas, path, size, scale }: Recipe): Promise<Map<string, Buffer>> {
  return atlas ? packAtlas(atlas) : makeFiles(path, size, scale);
}
