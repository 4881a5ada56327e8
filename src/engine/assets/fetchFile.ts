/** Fetches one file the way a web page does. */
export type FileKind = 'image' | 'json' | 'text' | 'buffer';

export type FetchFile = (url: string, kind: FileKind, straightAlpha: boolean) => Promise<unknown>;

/** A line that brings nothing for so many milliseconds is dead, though nobody says so. */
const LONGEST_SILENCE = 20_000;

/** What the page itself asked for before any script ran, by address; null where it can't be had. */
const page = globalThis as { earlyFiles?: Record<string, Promise<unknown>> };

/** The file's content; rejects when it can't be had or read. `straightAlpha` keeps an image's colours as they are stored. */
export const fetchFile: FetchFile = async (url, kind, straightAlpha) => {
  const early = await takeEarly(url);
  if (early) return early;
  if (kind === 'image' && typeof createImageBitmap === 'undefined') return fetchImageElement(url);
  const response = await listen(url);
  if (kind === 'json') return response.json();
  if (kind === 'text') return response.text();
  if (kind === 'buffer') return response.arrayBuffer();
  return createImageBitmap(await response.blob(), { premultiplyAlpha: straightAlpha ? 'none' : 'premultiply' });
};

/** Each is taken once: a second try asks anew. */
function takeEarly(url: string) {
  const address = url.split('?')[0];
  const file = page.earlyFiles?.[address];
  delete page.earlyFiles?.[address];
  return file;
}

/** Gives up on a line that falls silent, however far it came. */
async function listen(url: string): Promise<Response> {
  const line = new AbortController();
  let silence: ReturnType<typeof setTimeout> | undefined;
  const end = () => clearTimeout(silence);
  const goOn = () => {
    end();
    silence = setTimeout(() => line.abort(new Error(`nothing more comes of ${url}`)), LONGEST_SILENCE);
  };
  goOn();
  const response = await fetch(url, { signal: line.signal }).finally(end);
  if (!response.ok) throw new Error(`${response.status} ${url}`);
  if (!response.body) return response;
  goOn();
  const parts = new TransformStream<Uint8Array, Uint8Array<ArrayBuffer>>({
    transform(part, out) {
      goOn();
      out.enqueue(part as Uint8Array<ArrayBuffer>);
    },
    flush: end,
  });
  return new Response(response.body.pipeThrough(parts));
}

function fetchImageElement(url: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new globalThis.Image();
    image.crossOrigin = 'anonymous';
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error(`no image ${url}`));
    image.src = url;
  });
}
