/** Finds which pictures and font characters are needed up to the login, so that the client can load them first. */
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { texts } from '../../src/core/text/texts';
import { PreDescRef } from '../tables/PreDescRef';
import { firstScenes, readScenes, type Scenes } from './scenes';

const root = fileURLToPath(new URL('../../', import.meta.url));

/** Folders with the code that runs up to the login. This includes the code that shows notices to the player. */
const places = [
  'src/framework',
  'src/runtime',
  'src/mg',
  'src/sdk',
  'src/login',
  'src/start',
  'src/model/notice',
  'src/model/session',
  'src/game/view/login',
  'src/game/view/notice',
  'sandbox/backend',
];

let code: string | undefined;

/** Returns the code that runs up to the login, as one text. */
export function firstCode(): string {
  code ??= places
    .flatMap((place) =>
      readdirSync(join(root, place), { recursive: true, encoding: 'utf8' }).map((file) => join(root, place, file)),
    )
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts') && statSync(file).isFile())
    .map((file) => readFileSync(file, 'utf8'))
    .join('\n');
  return code;
}

let letters: string | undefined;

/** Returns all Chinese and other special characters that players may see up to the login. */
export function firstLetters(scenes: Scenes = readScenes(join(root, 'scenes'))): string {
  if (letters !== undefined) return letters;
  const named = Array.from(firstCode().matchAll(/\bLang\.(\w+)/g), ([, key]) => texts[key as keyof typeof texts] ?? '');
  const all = [firstCode(), JSON.stringify([firstScenes(scenes), PreDescRef]), ...named].join('');
  letters = [...new Set(all.match(/[\u0080-\uffff]/g) ?? [])].sort().join('');
  return letters;
}
