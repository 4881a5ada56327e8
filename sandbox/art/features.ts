/** Collects the placeholder pictures that the files in `features/` describe. */
import { readdirSync } from 'node:fs';
import type { Picture } from './catalogue';
import type { Column, Composed, Pictures, Rule } from './looks';

/** Exports of a file in `features/`. `looks.ts` explains their types. */
interface FeatureArt {
  pictures?: Pictures;
  rules?: readonly Rule[];
  columns?: readonly Column[];
  composed?: Composed;
}

/** Pictures of all features by their full path. */
export const named: Record<string, Picture> = {};
export const featureRules: Rule[] = [];
export const featureColumns: Column[] = [];
export const composed: [path: string, parts: readonly (string | number)[]][] = [];

for (const file of readdirSync(new URL('./features/', import.meta.url)).sort()) {
  const {
    pictures = {},
    rules = [],
    columns = [],
    composed: own = {},
  }: FeatureArt = await import(/* @vite-ignore */ `./features/${file.slice(0, -3)}.ts`);
  featureRules.push(...rules);
  featureColumns.push(...columns);
  composed.push(...Object.entries(own));
  for (const [folder, entries] of Object.entries(pictures)) {
    for (const [name, picture] of Object.entries(entries)) {
      const path = `${folder}/${name}${name.endsWith('.jpg') ? '' : '.png'}`;
      if (named[path]) throw new Error(`Two files in sandbox/art/features define ${path}: ${file} and an earlier one`);
      named[path] = picture;
    }
  }
}
