/** Builds the client's other entry pages from `index.html`: hosts know them by their names and titles. */
import type { Plugin } from 'vite';

const pages = [
  { name: 'game.html', title: 'Velmora' },
  { name: 'web.html', title: 'QO' },
];

export function entryPages(): Plugin {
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
