/**
 * `npm run build`: writes the client for players into `dist/client`, a version for browser tests into `dist/test`, and
 * the scripts of the mini-game into `dist/minigame`.
 */
import { execFileSync } from 'node:child_process';
import { build } from 'vite';
import { writeResources } from '../sandbox/assets/build';
import { currentPlan } from '../sandbox/assets/resources';
import { nameFirstFiles } from './nameFirstFiles';

execFileSync('node', ['scripts/generate.mjs'], { stdio: 'inherit' });
for (const mode of ['production', 'test', 'minigame']) await build({ mode, logLevel: 'warn' });
nameFirstFiles('dist/client', await writeResources('dist/client/res'));
nameFirstFiles('dist/test', (await currentPlan()).names);
console.log('dist/client is ready to be served');
