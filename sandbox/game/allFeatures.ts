/** All features of the game server, found by their files in `features/`. */
import { readdirSync } from 'node:fs';
import type { Feature } from './Feature';

const features = new Map<string, Partial<Feature>>();

/** What all features have under these names together. */
export const joined: Pick<
  Feature,
  'handlers' | 'startItems' | 'goods' | 'refills' | 'uses' | 'offers' | 'activities' | 'unlocks'
> = {
  handlers: {},
  startItems: {},
  goods: {},
  refills: {},
  uses: {},
  offers: {},
  activities: {},
  unlocks: {},
};

/** By the names under which they were asked for. */
const asked = new Map<keyof Feature, readonly unknown[]>();

/** What each feature exports under a name, of those that do. */
export function each<N extends keyof Feature>(name: N): readonly Feature[N][] {
  const known = asked.get(name) ?? [...features.values()].map((feature) => feature[name]).filter(Boolean);
  asked.set(name, known);
  return known as readonly Feature[N][];
}

export function featureOf(name: string): Partial<Feature> {
  const feature = features.get(name);
  if (!feature) throw new Error(`no feature is called ${name}`);
  return feature;
}

/** The function that a deadline names, such as "mail.letterEnds". */
export function dueOf(name: string) {
  const [feature, end] = name.split('.');
  const due = featureOf(feature).due?.[end];
  if (!due) throw new Error(`no feature has ${name} in its due`);
  return due;
}

/** Doubled handlers, start items and kinds of goods are refused. */
export function addFeature(name: string, feature: Partial<Feature>) {
  for (const part of Object.keys(joined) as (keyof typeof joined)[]) {
    for (const key of Object.keys(feature[part] ?? {})) {
      if (key in joined[part]) throw new Error(`${name} is the second feature with ${part} for ${key}`);
    }
    Object.assign(joined[part], feature[part]);
  }
  features.set(name, feature);
  asked.clear();
}

/** The game server does this once; features can import whatever doesn't import the game server. */
export async function loadFeatures() {
  for (const file of readdirSync(new URL('./features', import.meta.url)).sort()) {
    const name = file.slice(0, -3);
    if (!name.endsWith('.test')) addFeature(name, await import(/* @vite-ignore */ `./features/${name}.ts`));
  }
}
