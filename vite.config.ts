/** How the client's pages are bundled and served. */
import { defineConfig } from 'vite';

export default defineConfig(({ mode }) => ({
  // Pages are served from any folder of a host.
  base: './',
  define: {
    // Development and test builds offer a door for tests; what players get carries none of it.
    'import.meta.env.VITE_DOOR': JSON.stringify(mode === 'production' ? '' : '1'),
  },
  build: {
    target: 'es2022',
    outDir: mode === 'production' ? 'dist/client' : 'dist/test',
    emptyOutDir: true,
    chunkSizeWarningLimit: 2000,
    reportCompressedSize: false,
  },
}));
