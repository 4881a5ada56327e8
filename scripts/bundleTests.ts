/**
 * Bundles the test files of a run, with all that they import, into one file: Node reads it much faster than thousands
 * of small ones. Libraries stay outside, but for those that players get.
 */
import { readFileSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build, type Plugin } from 'vite';
import type { Vitest } from 'vitest/node';
import manifest from '../package.json' with { type: 'json' };

/** Mocks find the module that they stand for only if each is a file of its own. */
const replacesModules = (file: string) => /\bvi\.(mock|doMock|resetModules)\b/.test(readFileSync(file, 'utf8'));

const ENTRY = '/all-tests';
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

/** Node reads a script of plain letters three times as fast. */
const plainLetters: Plugin = {
  name: 'plain-letters',
  renderChunk: (code) => ({
    code: code.replace(/[^\x00-\x7f]/g, (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`),
    map: null,
  }),
};

const bundle = (files: readonly string[], outDir: string) =>
  build({
    configFile: false,
    mode: 'test',
    logLevel: 'error',
    plugins: [entry(files), placesStay, plainLetters],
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

export function bundleTests(): Plugin {
  const outDir = resolve('.cache/tests', String(process.pid));
  let vitest: Vitest;
  let bundled: Promise<unknown> | undefined;
  return {
    name: 'bundle-tests',
    enforce: 'pre',
    config: () => ({ test: { server: { deps: { external: [/\/\.cache\/tests\//] } } } }),
    configureVitest: (context) => {
      vitest = context.vitest;
    },
    async load(id) {
      if (!id.endsWith('.test.ts')) return;
      // Who watches files wants to see which tests a change concerns.
      if (vitest.config.watch || replacesModules(id))
        return `import ${JSON.stringify(SETUP)}; ${readFileSync(id, 'utf8')}`;
      if (!bundled) {
        process.once('exit', () => rmSync(outDir, { recursive: true, force: true }));
        process.once('SIGTERM', () => process.exit(1));
      }
      bundled ??= bundle(
        vitest.state.getPaths().filter((file) => !replacesModules(file)),
        outDir,
      );
      await bundled;
      return `import { tests } from ${JSON.stringify(`${outDir}/tests.js`)};\nawait tests[${JSON.stringify(id)}]();`;
    },
  };
}
