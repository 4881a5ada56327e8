/** Fetches one file the way a web page does. */
export type FileKind = 'image' | 'json' | 'text' | 'buffer';

/** `heard` runs whenever a part of the file has come. */
export type FetchFile = (url: string, kind: FileKind, straightAlpha: boolean, heard?: () => void) => Promise<unknown>;

/** The line broke off before the file was in: once it is back, the file can be had. */
export class LineError extends Error {}

/** Why there is no file. A gateway that can't reach its server just now is a broken line, too. */
export const refusal = (status: number, url: string) =>
  new (status >= 502 && status <= 504 ? LineError : Error)(`${status} ${url}`);

/** A line that brings nothing for so many milliseconds is dead, though nobody says so. */
const LONGEST_SILENCE = 20_000;

/** What the page itself asked for before any script ran, by address; null where it can't be had. */
const page = globalThis as { earlyFiles?: Record<string, Promise<unknown>> };

/** The file's content; rejects when it can't be had or read. `straightAlpha` keeps an image's colours as they are stored. */
export const fetchFile: FetchFile = async (url, kind, straightAlpha, heard) => {
  const early = await takeEarly(url);
  if (early) return early;
  if (kind === 'image' && typeof createImageBitmap === 'undefined') return fetchImageElement(url);
  const content = await ask(url, answers[kind], heard);
  if (kind === 'json') return JSON.parse(content as string);
  if (kind !== 'image') return content;
  return createImageBitmap(content as Blob, { premultiplyAlpha: straightAlpha ? 'none' : 'premultiply' });
};

const answers = { image: 'blob', json: 'text', text: 'text', buffer: 'arraybuffer' } as const;

/** Each is taken once: a second try asks anew. */
function takeEarly(url: string) {
  const address = url.split('?')[0];
  const file = page.earlyFiles?.[address];
  delete page.earlyFiles?.[address];
  return file;
}

/**
 * Gives up on a line that falls silent, however far it came.
 * `fetch` would tell of that only in a stream of the page's own, through which every file costs a slow phone's page many times as much.
 */
function ask(url: string, answer: XMLHttpRequestResponseType, heard?: () => void): Promise<unknown> {
  return new Promise((resolve, reject) => {
    const line = new XMLHttpRequest();
    let silence: ReturnType<typeof setTimeout> | undefined;
    line.open('GET', url);
    line.responseType = answer;
    line.onload = async () => {
      if (line.status >= 300) reject(refusal(line.status, url));
      else if (await isPage(line)) reject(new LineError(`a page in place of ${url}`));
      else resolve(line.response);
    };
    line.onerror = () => reject(new LineError(`no answer for ${url}`));
    line.onabort = () => reject(new LineError(`nothing more comes of ${url}`));
    const goOn = () => {
      clearTimeout(silence);
      silence = setTimeout(() => line.abort(), LONGEST_SILENCE);
    };
    // It tells of whatever comes, not only of new states.
    line.onreadystatechange = () => {
      goOn();
      // A line that fails tells of that in the same way.
      if (line.status) heard?.();
    };
    line.onloadend = () => clearTimeout(silence);
    goOn();
    line.send();
  });
}

/**
 * Until she has logged in there, a Wi-Fi answers whatever is asked for with its own page.
 * Some servers call files pages that are none, but no file of the game's begins like one.
 */
async function isPage(line: XMLHttpRequest) {
  if (!line.getResponseHeader('content-type')?.includes('html')) return false;
  return /^\s*</.test(await new Blob([line.response]).slice(0, 100).text());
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
