/**
 * Adds standard JavaScript functions that the host app of a mini-game may lack, such as `TextDecoder`.
 * This script runs before all others. It doesn't replace functions that the host app has, and adds only what the client
 * and its packages need.
 */

/** Bits that mark the first byte of a UTF-8 character, by the number of bytes that follow it. */
const leads = [0, 0xc0, 0xe0, 0xf0];

class Utf8Encoder {
  encode(text = ''): Uint8Array {
    const bytes: number[] = [];
    for (const letter of text) {
      // A single half of a surrogate pair becomes U+FFFD, the sign for an unreadable character.
      const code = letter.codePointAt(0) as number;
      const point = code >= 0xd800 && code < 0xe000 ? 0xfffd : code;
      if (point < 0x80) bytes.push(point);
      else {
        const follow = point < 0x800 ? 1 : point < 0x10000 ? 2 : 3;
        bytes.push(leads[follow] | (point >> (6 * follow)));
        for (let at = follow - 1; at >= 0; at--) bytes.push(0x80 | ((point >> (6 * at)) & 0x3f));
      }
    }
    return Uint8Array.from(bytes);
  }
}

/** How many character codes are converted to text in one call. A call with too many arguments would fail. */
const PIECE = 8192;
/** Lowest character codes that UTF-8 may write with 0, 1, 2 and 3 bytes after the first byte. */
const smallest = [0, 0x80, 0x800, 0x10000];

class Utf8Decoder {
  constructor(
    _encoding?: string,
    private readonly options: { fatal?: boolean } = {},
  ) {}

  decode(source?: ArrayBuffer | ArrayBufferView): string {
    if (!source) return '';
    const bytes = ArrayBuffer.isView(source)
      ? new Uint8Array(source.buffer, source.byteOffset, source.byteLength)
      : new Uint8Array(source);
    let text = '';
    let letters: number[] = [];
    for (let at = 0; at < bytes.length; ) {
      const [letter, length] = this.read(bytes, at);
      letters.push(letter);
      at += length;
      if (letters.length >= PIECE || at >= bytes.length) {
        text += String.fromCodePoint(...letters);
        letters = [];
      }
    }
    return text;
  }

  /** Returns the code of the character that begins at this byte, and its length in bytes. */
  private read(bytes: Uint8Array, at: number): [letter: number, length: number] {
    const first = bytes[at];
    if (first < 0x80) return [first, 1];
    const follow = first >= 0xf0 && first < 0xf5 ? 3 : first >= 0xe0 ? 2 : first >= 0xc2 ? 1 : 0;
    let letter = first & (0x3f >> follow);
    let count = 0;
    while (count < follow && (bytes[at + count + 1] & 0xc0) === 0x80)
      letter = (letter << 6) | (bytes[at + ++count] & 0x3f);
    const isSound =
      follow > 0 &&
      first < 0xf5 &&
      count === follow &&
      letter >= smallest[follow] &&
      letter <= 0x10ffff &&
      letter >> 11 !== 27;
    if (isSound) return [letter, follow + 1];
    if (this.options.fatal) throw new TypeError('the bytes are not valid UTF-8');
    return [0xfffd, Math.max(1, count)];
  }
}

/** Simple `AbortController`: tells the listeners of its signal that a request has been cancelled. */
class Abort {
  readonly signal = {
    aborted: false,
    reason: undefined as unknown,
    listeners: new Set<() => void>(),
    addEventListener(_: string, listener: () => void) {
      this.listeners.add(listener);
    },
    removeEventListener(_: string, listener: () => void) {
      this.listeners.delete(listener);
    },
  };

  abort(reason: unknown = new Error('aborted')) {
    const { signal } = this;
    if (signal.aborted) return;
    Object.assign(signal, { aborted: true, reason });
    for (const listener of signal.listeners) listener();
  }
}

const start = Date.now();

const missing: Record<string, unknown> = {
  TextEncoder: Utf8Encoder,
  TextDecoder: Utf8Decoder,
  AbortController: Abort,
  // Some libraries read `navigator.userAgent` while they load.
  navigator: { userAgent: '' },
  performance: { now: () => Date.now() - start },
  queueMicrotask: (run: () => void) => void Promise.resolve().then(run),
  // A copy through JSON is enough, because the client clones only plain data.
  structuredClone: (value: unknown) => (value === undefined ? undefined : JSON.parse(JSON.stringify(value))),
};

const own = globalThis as unknown as Record<string, unknown>;
for (const name in missing) own[name] ??= missing[name];

export {};
