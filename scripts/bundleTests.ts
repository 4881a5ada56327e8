/**
 * Vite plugin that bundles all test files, with everything that they import, into one file. Node reads one file much
 * faster than thousands of small ones. Libraries are bundled only if they are part of the client.
 */
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build, type Plugin } from 'vite';
import type { Vitest } from 'vitest/node';
import manifest from '../package.json' with { type: 'json' };

/**
 * Returns true if a test file replaces modules. Such a file can't be bundled, because its modules have to stay separate
 * files.
 */
const replacesModules = (file: string) => /\bvi\.(mock|doMock|resetModules)\b/.test(readFileSync(file, 'utf8'));

/**
 * Returns true if a test starts the whole game. Such a test compiles nearly all of the code, so the compiled code is
 * saved for other tests.
 */
const plays = (code: string) => code.includes("/testing/game'");

const ENTRY = '/all-tests';
const READER = resolve('scripts/readTests.mjs');
/** Module that has to be loaded before all tests. */
const SETUP = resolve('src/engine/testing/headless.ts');
const inlined = Object.keys(manifest.dependencies);

/** Adds the entry module of the bundle. It contains a function for each test file, which runs that file. */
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

/**
 * Keeps the value that `import.meta.url` had before bundling, because some files look for other files in their own
 * folder. Files that are found and imported in this way are bundled, too.
 */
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

/** Turns the bundle from a module into a script, because Node can save compiled code only for scripts. */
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
        // Runs each module only when it is imported for the first time, although all are in one file.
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
      // In watch mode, Vitest has to know which files each test imports, so the tests aren't bundled.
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
