/** What features say about their own pictures, joined from the files of `features/`. */
import { readdirSync } from 'node:fs';
import type { Picture } from './catalogue';
import type { Column, Pictures, Rule } from './looks';

interface FeatureArt {
  pictures?: Pictures;
  rules?: readonly Rule[];
  columns?: readonly Column[];
}

/** Pictures that code and screens ask for by a fixed name. */
export const named: Record<string, Picture> = {};
export const featureRules: Rule[] = [];
export const featureColumns: Column[] = [];

for (const file of readdirSync(new URL('./features/', import.meta.url)).sort()) {
  const { pictures = {}, rules = [], columns = [] }: FeatureArt = await import(/* @vite-ignore */ `./features/${file}`);
  featureRules.push(...rules);
  featureColumns.push(...columns);
  for (const [folder, entries] of Object.entries(pictures)) {
    for (const [name, picture] of Object.entries(entries)) {
      const path = `${folder}/${name}${name.endsWith('.jpg') ? '' : '.png'}`;
      if (named[path]) throw new Error(`sandbox/art/features/${file} names ${path}, as another file does`);
      named[path] = picture;
    }
  }
}
