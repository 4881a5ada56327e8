/**
 * Compressed textures (".ktx" files), which need less graphics memory. Chooses them for devices that support them, and
 * reads them.
 */
import { CompressedSource, getSupportedTextureFormats, parseKTX, Texture } from 'pixi.js';
import { device } from '../device/current';

/** Tells for which operating systems the pages (large pictures) of an atlas also exist as compressed textures. */
export interface CompressedPages {
  compressTextureAndroid?: boolean | number;
  compressTextureIOS?: boolean | number;
  /** True if the textures for iOS are in the ASTC format. */
  astc?: boolean | number;
}

/** Position of the texture format in a ".ktx" file, in bytes. */
const formatField = 28;
const etc1 = 0x8d64;
const etc2 = 0x9274;

/**
 * Returns the path to load for an atlas picture: the compressed ".ktx" file if there is one for this device, otherwise
 * the ".png" file.
 */
export function compressedPage(page: string, meta: CompressedPages, agent = globalThis.navigator?.userAgent ?? '') {
  const onAndroid = /android/i.test(agent) && meta.compressTextureAndroid;
  // Without ASTC, the textures for iOS are in the PVRTC format, which PixiJS can't read. The ".png" is loaded instead.
  const onIos = /iphone|ipad|ipod/i.test(agent) && meta.compressTextureIOS && meta.astc;
  return onAndroid || onIos ? page.replace(/\.png/g, '.ktx') : page;
}

/** Reads a ".ktx" file. Rejects if the device doesn't support its format. */
export async function compressedTexture(bytes: ArrayBuffer, label: string): Promise<Texture> {
  device.readyForCompressed?.();
  const fields = new DataView(bytes.slice(0));
  // PixiJS knows only ETC2. Devices that support it can also read the older ETC1, so mark ETC1 textures as ETC2.
  if (fields.getUint32(formatField, true) === etc1) fields.setUint32(formatField, etc2, true);
  const picture = parseKTX(fields.buffer as ArrayBuffer, await getSupportedTextureFormats());
  return new Texture({ source: new CompressedSource({ ...picture, label }), label });
}
