/** Settings for building and serving the web pages of the client. The mode "minigame" builds the mini-game instead. */
import { defineConfig, type Plugin } from 'vite';
import { oldPhones } from './scripts/oldPhones.ts';

/** Output folders of the builds for players, by mode. */
const folders: Record<string, string> = { production: 'dist/client', minigame: 'dist/minigame' };

/**
 * The mini-game consists of two script packages: one with everything that the login needs, and one with all features.
 */
const packages = {
  input: {
    // Adds functions that some host apps lack. It has to run before all other scripts.
    language: 'src/engine/device/host/globals.ts',
    client: 'src/start/minigame.ts',
    'features/game': 'src/start/miniGameFeatures.ts',
  },
  transform: { define: { 'import.meta': '{}' } },
  output: { format: 'cjs', entryFileNames: '[name].js', chunkFileNames: '[name].js' },
} as const;

/** Maximum sizes that host apps accept, in bytes: for the first package, and for both packages together. */
const LARGEST = { first: 4 * 2 ** 20, all: 20 * 2 ** 20 };

/** Adds the files that a host app reads first. Fails if a package is too large for host apps. */
function hostFiles(): Plugin {
  return {
    name: 'host-files',
    generateBundle(_, bundle) {
      const files: Record<string, string> = {
        'game.js': "require('./language.js');\nrequire('./client.js');\n",
        'game.json': JSON.stringify({
          deviceOrientation: 'portrait',
          subpackages: [{ name: 'features', root: 'features/' }],
        }),
      };
      for (const fileName in files) this.emitFile({ type: 'asset', fileName, source: files[fileName] });
      const sizes = Object.values(bundle).map((file) => [file.fileName, sizeOf(file)] as const);
      const sum = (some: typeof sizes) => some.reduce((bytes, [, size]) => bytes + size, 0);
      const first = sum(sizes.filter(([name]) => !name.startsWith('features/')));
      if (first > LARGEST.first) this.error(`the mini-game's first package is too large: ${first} bytes`);
      if (sum(sizes) > LARGEST.all) this.error(`the mini-game is too large: ${sum(sizes)} bytes`);
    },
  };
}

const sizeOf = (file: { code?: string; source?: string | Uint8Array }) =>
  Buffer.byteLength(file.code ?? file.source ?? '');

/** Copies of `index.html` with other names and titles, under which some platforms open the game. */
const pages = [
  { name: 'game.html', title: 'Velmora' },
  { name: 'web.html', title: 'QO' },
];

/**
 * Script that the entry script imports. A preload link in the web page makes the browser load both at the same time.
 */
const SECOND = 'ClientBootstrap';

function entryPages(): Plugin {
  return {
    name: 'entry-pages',
    enforce: 'post',
    generateBundle(_, bundle) {
      const index = bundle['index.html'];
      if (index?.type !== 'asset') return;
      const second = Object.values(bundle).find((file) => file.type === 'chunk' && file.name === SECOND);
      if (!second) this.error(`there is no script ${SECOND}`);
      const link = `<link rel="modulepreload" crossorigin href="./${second.fileName}">`;
      index.source = String(index.source).replace('</head>', `  ${link}\n  </head>`);
      for (const { name, title } of pages) {
        const source = String(index.source).replace(/<title>.*<\/title>/, `<title>${title}</title>`);
        this.emitFile({ type: 'asset', fileName: name, source });
      }
    },
  };
}

/** Adds the test interface to development and test builds. Builds for players don't contain it. */
export const door: Plugin = {
  name: 'door',
  transform: (code, id) => (id.endsWith(`/${SECOND}.ts`) ? { code: `${code}\nimport './door';`, map: null } : null),
};

export default defineConfig(({ mode }) => ({
  // Relative addresses, because the web pages can be in any folder of a server.
  base: './',
  plugins: [mode === 'minigame' ? hostFiles() : entryPages(), mode in folders ? oldPhones : door],
  define: {
    'import.meta.env.VITE_MINIGAME': JSON.stringify(mode === 'minigame' ? '1' : ''),
  },
  build: {
    target: 'es2022',
    outDir: folders[mode] ?? 'dist/test',
    emptyOutDir: true,
    chunkSizeWarningLimit: 6000,
    reportCompressedSize: false,
    rolldownOptions: mode === 'minigame' ? packages : {},
  },
}));
