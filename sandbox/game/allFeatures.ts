/** All features of the game server, loaded from the files in `features/`. */
import { readdirSync } from 'node:fs';
import type { Feature } from './Feature';

const features = new Map<string, Partial<Feature>>();

/** Exports of all features, merged into one object for each export name. */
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

/** Cached results of `each`, by export name. */
const asked = new Map<keyof Feature, readonly unknown[]>();

/** Returns the exports with this name from all features that have one. */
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

/** Returns the function that a deadline (planned event) calls, by a name such as "invest.ends". */
export function dueOf(name: string) {
  const [feature, end] = name.split('.');
  const due = featureOf(feature).due?.[end];
  if (!due) throw new Error(`no feature has a function for the deadline ${name}`);
  return due;
}

/**
 * Adds a feature. Throws an error if another feature has the same key in a merged export, such as a handler for the
 * same command.
 */
export function addFeature(name: string, feature: Partial<Feature>) {
  for (const part of Object.keys(joined) as (keyof typeof joined)[]) {
    for (const key of Object.keys(feature[part] ?? {})) {
      if (key in joined[part]) throw new Error(`two features have ${part} for ${key}, one of them ${name}`);
    }
    Object.assign(joined[part], feature[part]);
  }
  features.set(name, feature);
  asked.clear();
}

/**
 * Loads all features. `GameServer.ts` waits for this function. If a feature imported more than types from
 * `GameServer.ts`, the two would wait for each other forever.
 */
export async function loadFeatures() {
  for (const file of readdirSync(new URL('./features', import.meta.url)).sort()) {
    const name = file.slice(0, -3);
    if (!name.endsWith('.test')) addFeature(name, await import(/* @vite-ignore */ `./features/${name}.ts`));
  }
}
