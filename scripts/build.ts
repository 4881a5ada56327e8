/** Builds what players get into `dist/client`, the same with the test door into `dist/test`, and the mini-game's script into `dist/minigame`. */
import { execFileSync } from 'node:child_process';
import { cpSync } from 'node:fs';
import { build } from 'vite';
import { buildResources } from '../sandbox/assets/build';

execFileSync('node', ['scripts/generate.mjs'], { stdio: 'inherit' });
await buildResources();
for (const [mode, folder] of [
  ['production', 'dist/client'],
  ['test', 'dist/test'],
]) {
  await build({ mode, logLevel: 'warn' });
  cpSync('dist/res', `${folder}/res`, { recursive: true });
}
await build({ mode: 'minigame', logLevel: 'warn' });
console.log('dist/client is ready to be served');
