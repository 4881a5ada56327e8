/** Functions that download files in a browser. `FileKind` is the type of content that they return. */
export type FileKind = 'image' | 'json' | 'text' | 'buffer';

/** Downloads one file. `heard` runs each time a part of the file has arrived. */
export type FetchFile = (url: string, kind: FileKind, straightAlpha: boolean, heard?: () => void) => Promise<unknown>;

/**
 * Error for a connection that broke before the file had loaded. The file can be requested again when the connection
 * works.
 */
export class LineError extends Error {}

/**
 * Creates the error for a failed request. If a gateway can't reach its server, that counts as a broken connection, too.
 */
export const refusal = (status: number, url: string) =>
  new (status >= 502 && status <= 504 ? LineError : Error)(`${status} ${url}`);

/** Milliseconds without any data after which a request is given up. */
const LONGEST_SILENCE = 20_000;

/**
 * Files that index.html requested before the scripts ran. The keys are their addresses. Files that can't be loaded
 * resolve to null.
 */
const page = globalThis as { earlyFiles?: Record<string, Promise<unknown>> };

/**
 * Resolves to the content of a file; rejects if the file can't be loaded or read. If `straightAlpha` is true, an
 * image's colours aren't multiplied by alpha.
 */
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

/**
 * Returns the file if index.html has already requested it. A second call returns undefined, so that the file is
 * requested again.
 */
function takeEarly(url: string) {
  const address = url.split('?')[0];
  const file = page.earlyFiles?.[address];
  delete page.earlyFiles?.[address];
  return file;
}

/**
 * Requests a file, and gives up if no more data arrives. Doesn't use `fetch`: to notice missing data, the client would
 * have to read each file as a stream, which is slow on cheap phones.
 */
function ask(url: string, answer: XMLHttpRequestResponseType, heard?: () => void): Promise<unknown> {
  return new Promise((resolve, reject) => {
    const line = new XMLHttpRequest();
    let silence: ReturnType<typeof setTimeout> | undefined;
    line.open('GET', url);
    line.responseType = answer;
    line.onload = async () => {
      if (line.status >= 300) reject(refusal(line.status, url));
      else if (await isPage(line)) reject(new LineError(`received a web page instead of ${url}`));
      else resolve(line.response);
    };
    line.onerror = () => reject(new LineError(`the connection failed while loading ${url}`));
    line.onabort = () => reject(new LineError(`no more data arrives for ${url}`));
    const goOn = () => {
      clearTimeout(silence);
      silence = setTimeout(() => line.abort(), LONGEST_SILENCE);
    };
    // Runs each time data arrives, not only when the state changes.
    line.onreadystatechange = () => {
      goOn();
      // This event is also sent if the connection fails. The status is 0 then, and no data has arrived.
      if (line.status) heard?.();
    };
    line.onloadend = () => clearTimeout(silence);
    goOn();
    line.send();
  });
}

/**
 * Returns true if the answer is a web page instead of the file, such as the login page of a public Wi-Fi. Some servers
 * send files with the type of a web page, so the beginning of the content is checked, too.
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
    image.onerror = () => reject(new Error(`can't load the image ${url}`));
    image.src = url;
  });
}
