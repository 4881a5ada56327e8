/** How the client's pages are bundled and served; mode "minigame" bundles the one script of the mini-game. */
import { defineConfig, type Plugin } from 'vite';
import { oldPhones } from './scripts/oldPhones.ts';

const folders: Record<string, string> = { production: 'dist/client', minigame: 'dist/minigame' };

/** A mini-game is two packages of scripts that require each other: what the login needs, and all features. */
const packages = {
  input: {
    // What the host lacks of the language must stand before anything else is read.
    language: 'src/engine/device/host/globals.ts',
    client: 'src/start/minigame.ts',
    'features/game': 'src/start/miniGameFeatures.ts',
  },
  transform: { define: { 'import.meta': '{}' } },
  output: { format: 'cjs', entryFileNames: '[name].js', chunkFileNames: '[name].js' },
} as const;

/** Hosts take no larger ones, in bytes. */
const LARGEST = { first: 4 * 2 ** 20, all: 20 * 2 ** 20 };

/** What a host reads first; it fails where a package is too large for one. */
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
      if (first > LARGEST.first) this.error(`the mini-game's first package has ${first} bytes`);
      if (sum(sizes) > LARGEST.all) this.error(`the mini-game has ${sum(sizes)} bytes`);
    },
  };
}

const sizeOf = (file: { code?: string; source?: string | Uint8Array }) =>
  Buffer.byteLength(file.code ?? file.source ?? '');

/** Hosts know the client's other pages by their names and titles. */
const pages = [
  { name: 'game.html', title: 'Velmora' },
  { name: 'web.html', title: 'QO' },
];

/** What the entry asks for at once: the browser reads it meanwhile. */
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

/** Development and test builds offer a door for tests; what players get carries none of it. */
export const door: Plugin = {
  name: 'door',
  transform: (code, id) => (id.endsWith(`/${SECOND}.ts`) ? { code: `${code}\nimport './door';`, map: null } : null),
};

export default defineConfig(({ mode }) => ({
  // Pages are served from any folder of a host.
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
