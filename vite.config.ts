/** How the client's pages are bundled and served; mode "minigame" bundles the one script of the mini-game. */
import { defineConfig, type Plugin } from 'vite';

const folders: Record<string, string> = { production: 'dist/client', minigame: 'dist/minigame' };

/** Mini-game hosts run a single file and load no other. */
const oneScript = {
  input: 'src/start/minigame.ts',
  transform: { define: { 'import.meta': '{}' } },
  output: { format: 'iife', entryFileNames: 'game.js', codeSplitting: false },
} as const;

/** Hosts know the client's other pages by their names and titles. */
const pages = [
  { name: 'game.html', title: 'Velmora' },
  { name: 'web.html', title: 'QO' },
];

function entryPages(): Plugin {
  return {
    name: 'entry-pages',
    enforce: 'post',
    generateBundle(_, bundle) {
      const index = bundle['index.html'];
      if (index?.type !== 'asset') return;
      for (const { name, title } of pages) {
        const source = String(index.source).replace(/<title>.*<\/title>/, `<title>${title}</title>`);
        this.emitFile({ type: 'asset', fileName: name, source });
      }
    },
  };
}

export default defineConfig(({ mode }) => ({
  // Pages are served from any folder of a host.
  base: './',
  plugins: [entryPages()],
  define: {
    // Development and test builds offer a door for tests; what players get carries none of it.
    'import.meta.env.VITE_DOOR': JSON.stringify(mode in folders ? '' : '1'),
  },
  build: {
    target: 'es2022',
    outDir: folders[mode] ?? 'dist/test',
    emptyOutDir: true,
    chunkSizeWarningLimit: 2000,
    reportCompressedSize: false,
    rolldownOptions: mode === 'minigame' ? oneScript : {},
  },
}));
