/** Bundles the page for `npm run shot` into one file. `pageFiles` runs this script in a process of its own. */
import { serialize } from 'node:v8';
import { build, type Plugin, type Rolldown } from 'vite';
import { writeCached } from '../../sandbox/art/cached';

const [target, stamp] = process.argv.slice(2);
writeCached(target, serialize({ stamp, files: await bundle() }));

async function bundle(): Promise<Map<string, string | Uint8Array>> {
  const result = (await build({
    configFile: false,
    logLevel: 'error',
    publicDir: false,
    base: '/',
    plugins: [missingFiles()],
    build: {
      write: false,
      minify: false,
      target: 'es2022',
      chunkSizeWarningLimit: 50_000,
      reportCompressedSize: false,
      rolldownOptions: { input: 'scripts/shot/index.html', shimMissingExports: true },
    },
  })) as Rolldown.RolldownOutput;
  return new Map(result.output.map((file) => [`/${file.fileName}`, file.type === 'chunk' ? file.code : file.source]));
}

/** Replaces missing files by empty modules, so that an unfinished feature breaks only its own screens. */
function missingFiles(): Plugin {
  return {
    name: 'missing-files',
    enforce: 'pre',
    async resolveId(source, importer, options) {
      if (!source.startsWith('.') || (await this.resolve(source, importer, { ...options, skipSelf: true })))
        return null;
      console.log(`  ${importer} imports ${source}, which doesn't exist`);
      return '\0missing';
    },
    load: (id) => (id === '\0missing' ? 'export {}' : null),
  };
}
