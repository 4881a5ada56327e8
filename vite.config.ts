/** How the client's pages are bundled and served; mode "minigame" bundles the one script of the mini-game. */
import { defineConfig } from 'vite';
import { entryPages } from './scripts/entryPages';

const folders: Record<string, string> = { production: 'dist/client', minigame: 'dist/minigame' };

/** Mini-game hosts run a single file and load no other. */
const oneScript = {
  input: 'src/start/minigame.ts',
  transform: { define: { 'import.meta': '{}' } },
  output: { format: 'iife', entryFileNames: 'game.js', codeSplitting: false },
} as const;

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
