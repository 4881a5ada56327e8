/** Recipes for resources. A recipe tells how to make a file, and under which name the cache keeps the file. */
import { readFileSync } from 'node:fs';
import { extensionOf, fileOrigin, makeFiles, skeletonPath } from '../art/files';
import { fileOf, type Size } from '../art/paint';
import { type AtlasPlan, atlasOrigin, packAtlas } from './atlas';
import { sourceMark } from './sourceMark';
import { hash } from './stamps';

export interface Recipe {
  path: string;
  /** Hash of everything that decides the content: files with equal keys are equal. */
  key: string;
  /** Size in layout pixels. If it is missing, the picture has the normal size of its kind. */
  size?: Size;
  /** Image pixels for each layout pixel. */
  scale?: number;
  atlas?: AtlasPlan;
}

const stemOf = (path: string) => path.replace(/\.\w+$/, '');

/** Returns the recipe for a path, or undefined if no file can be made for it. */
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

/** Returns the name of a file in the cache. A recipe can make several files, such as an atlas and its images. */
export function placeOf({ key, path }: Recipe, file: string): string {
  return key + file.slice(stemOf(path).length);
}

/** Returns the ending of the name under which a file is served. For most ".png" paths, this is ".webp". */
export function endingOf(path: string): string {
  const file = fileOf(path);
  if (file) return extensionOf(path, readFileSync(file));
  return path.endsWith('.png') && !path.endsWith('/sk.png') ? '.webp' : path.slice(path.lastIndexOf('.'));
}

export function make({ atlas, path, size, scale }: Recipe): Promise<Map<string, Buffer>> {
  return atlas ? packAtlas(atlas) : makeFiles(path, size, scale);
}
