/** All features of the game server, found by their files in `features/`. */
import { readdirSync } from 'node:fs';
import type { Feature } from './Feature';

const features = new Map<string, Partial<Feature>>();

/** What all features have under these names together. */
export const joined: Pick<Feature, 'handlers' | 'startItems' | 'goods'> = { handlers: {}, startItems: {}, goods: {} };

/** What each feature exports under a name, of those that do. */
export function each<N extends keyof Feature>(name: N): Feature[N][] {
  return [...features.values()].flatMap((feature) => (feature[name] ? [feature[name] as Feature[N]] : []));
}

/** The game server does this once; features can import whatever doesn't import the game server. */
export async function loadFeatures() {
  for (const file of readdirSync(new URL('./features', import.meta.url)).sort()) {
    if (/\.test\.ts$/.test(file)) continue;
    const name = file.slice(0, -3);
    const feature: Partial<Feature> = await import(`./features/${name}.ts`);
    join(name, feature);
    features.set(name, feature);
  }
}

function join(name: string, feature: Partial<Feature>) {
  for (const part of Object.keys(joined) as (keyof typeof joined)[]) {
    for (const key of Object.keys(feature[part] ?? {})) {
      if (key in joined[part]) throw new Error(`${name} is the second feature with ${part} for ${key}`);
    }
    Object.assign(joined[part], feature[part]);
  }
}
