/**
 * Bundles the test files of a run, with all that they import, into one file: Node reads it much faster than thousands
 * of small ones. Libraries stay outside, but for those that players get.
 */
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build, type Plugin } from 'vite';
import type { Vitest } from 'vitest/node';
import manifest from '../package.json' with { type: 'json' };

/** Mocks find the module that they stand for only if each is a file of its own. */
const replacesModules = (file: string) => /\bvi\.(mock|doMock|resetModules)\b/.test(readFileSync(file, 'utf8'));

/** Plays the game, and so needs nearly all of it. */
const plays = (code: string) => code.includes("/testing/game'");

const ENTRY = '/all-tests';
const READER = resolve('scripts/readTests.mjs');
/** What must be there before any test is read. */
const SETUP = resolve('src/engine/testing/headless.ts');
const inlined = Object.keys(manifest.dependencies);

/** All test files, each run when it is asked for. */
const entry = (files: readonly string[]): Plugin => ({
  name: 'all-tests',
  enforce: 'pre',
  resolveId: { filter: { id: RegExp(ENTRY) }, handler: () => ENTRY },
  load: {
    filter: { id: RegExp(ENTRY) },
    handler() {
      const tests = files.map((file) => JSON.stringify(file)).map((file) => `${file}: () => import(${file}),\n`);
      return `import ${JSON.stringify(SETUP)};\nexport const tests = {\n${tests.join('')}}`;
    },
  },
});

/** Sources look for others beside them, and import what they find: the bundle knows where they were, and has it all. */
const placesStay: Plugin = {
  name: 'places-stay',
  enforce: 'pre',
  transform: {
    filter: { code: /import\.meta\.url|@vite-ignore/ },
    handler: (code, id) => ({
      code: code
        .replaceAll('import.meta.url', JSON.stringify(pathToFileURL(id).href))
        .replaceAll('import(/* @vite-ignore */ ', 'import('),
      map: null,
    }),
  },
};

/** Node keeps what it has compiled of a script, but not of a module: the one becomes the other, line by line. */
function asScript(module: string) {
  const imports = /^import (?:([\w$]+)(?:, )?)?(?:\{ (.*) \})?(?:\* as ([\w$]+))?(?: from )?(".*");$/gm;
  return module
    .replace(imports, (_, main: string, parts: string, all: string, library: string) => {
      const names = [main && `default: ${main}`, parts?.replaceAll(' as ', ': ')].filter(Boolean);
      return `const ${all ?? `{ ${names.join(', ')} }`} = await $library(${library});`;
    })
    .replace(/^/, "(async ($library) => { 'use strict'; ")
    .replace(/^export \{ tests \};$/m, 'return tests; })');
}

async function bundle(files: readonly string[], outDir: string) {
  await build({
    configFile: false,
    mode: 'test',
    logLevel: 'error',
    plugins: [entry(files), placesStay],
    ssr: { noExternal: inlined },
    build: {
      ssr: true,
      outDir,
      target: 'esnext',
      minify: false,
      sourcemap: true,
      rolldownOptions: {
        input: { tests: ENTRY },
        external: (id) => /^[^./\0]/.test(id) && !inlined.some((name) => id === name || id.startsWith(`${name}/`)),
        // A module runs when it is first imported, though it shares its file with all others.
        output: { entryFileNames: '[name].js', strictExecutionOrder: true, codeSplitting: false },
      },
    },
  });
  writeFileSync(`${outDir}/tests.script`, asScript(readFileSync(`${outDir}/tests.js`, 'utf8')), 'utf16le');
}

export function bundleTests(): Plugin {
  const outDir = resolve('.cache/tests', String(process.pid));
  let vitest: Vitest;
  let bundled: Promise<unknown> | undefined;
  return {
    name: 'bundle-tests',
    enforce: 'pre',
    config: () => ({ test: { server: { deps: { external: [/\/scripts\/readTests\.mjs$/] } } } }),
    configureVitest: (context) => {
      vitest = context.vitest;
    },
    async load(id) {
      if (!id.endsWith('.test.ts')) return;
      const code = readFileSync(id, 'utf8');
      // Who watches files wants to see which tests a change concerns.
      if (vitest.config.watch || replacesModules(id)) return `import ${JSON.stringify(SETUP)}; ${code}`;
      if (!bundled) {
        process.once('exit', () => rmSync(outDir, { recursive: true, force: true }));
        process.once('SIGTERM', () => process.exit(1));
      }
      bundled ??= bundle(
        vitest.state.getPaths().filter((file) => !replacesModules(file)),
        outDir,
      );
      await bundled;
      return `
        import { afterAll } from 'vitest';
        import { keepCompiled, readTests } from ${JSON.stringify(READER)};
        const tests = await readTests(${JSON.stringify(outDir)});
        await tests[${JSON.stringify(id)}]();
        ${plays(code) ? 'afterAll(keepCompiled);' : ''}`;
    },
  };
}
