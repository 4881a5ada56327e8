/** Tests the text encoder and decoder for host apps that have none. */
import { afterEach, expect, it, vi } from 'vitest';

/**
 * Keeps the built-in classes for comparison, before the test hides them.
 */
const { TextEncoder: Encoder, TextDecoder: Decoder } = globalThis;

afterEach(() => vi.unstubAllGlobals());

it('converts texts to UTF-8 and back as a browser does, including invalid ones', async () => {
  // The import fills only names that are null or undefined, so the stubs must come first.
  for (const name of ['TextEncoder', 'TextDecoder']) vi.stubGlobal(name, undefined);
  await import('./globals');
  const [encoder, decoder] = [new TextEncoder(), new TextDecoder()];
  // 9001 letters exceed `PIECE` (8192), so the decoder must join two pieces.
  for (const text of ['', 'abc', 'é掌柜🏮', `${'街'.repeat(9000)}!`, 'half \ud83c letter']) {
    const bytes = new Encoder().encode(text);
    expect(encoder.encode(text)).toEqual(bytes);
    expect(decoder.decode(bytes)).toBe(new Decoder().decode(bytes));
  }
  // In order: an impossible first byte, a cut-off character, an overlong form, a surrogate half
  // (0xd800), and 0x110000, one above the highest code.
  for (const broken of [
    [0xff, 65],
    [0xe8, 0xa1],
    [0xc0, 0x80, 65],
    [0xed, 0xa0, 0x80],
    [0xf4, 0x90, 0x80, 0x80],
  ]) {
    expect(decoder.decode(Uint8Array.from(broken))).toContain('\ufffd');
    expect(() => new TextDecoder('utf-8', { fatal: true }).decode(Uint8Array.from(broken))).toThrow();
  }
});
