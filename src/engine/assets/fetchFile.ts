/** Fetches one file the way a web page does; mini-game hosts and tests put their own in the loader. */

export type FileKind = 'image' | 'json' | 'text' | 'buffer';

export type FetchFile = (url: string, kind: FileKind, straightAlpha: boolean) => Promise<unknown>;

/** The file's content; rejects when it can't be had or read. `straightAlpha` keeps an image's colours as they are stored. */
export const fetchFile: FetchFile = async (url, kind, straightAlpha) => {
  if (kind === 'image' && typeof createImageBitmap === 'undefined') return fetchImageElement(url);
  const response = await fetch(url);
  if (!response.ok) throw new Error(`${response.status} ${url}`);
  if (kind === 'json') return response.json();
  if (kind === 'text') return response.text();
  if (kind === 'buffer') return response.arrayBuffer();
  return createImageBitmap(await response.blob(), { premultiplyAlpha: straightAlpha ? 'none' : 'premultiply' });
};

function fetchImageElement(url: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new globalThis.Image();
    image.crossOrigin = 'anonymous';
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error(`no image ${url}`));
    image.src = url;
  });
}
