/** Tells for any picture path what is painted there, and how large. */
import { catalogue, type Picture } from './catalogue';

export function pictureOf(path: string): Picture {
  return catalogue[path] ?? { kind: 'panel', width: 96, height: 96 };
}
