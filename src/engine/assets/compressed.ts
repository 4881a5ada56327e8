/** Textures that the graphics chip reads as they are stored: which atlases have them for this device, and their files. */
import { CompressedSource, getSupportedTextureFormats, parseKTX, Texture } from 'pixi.js';
import { device } from '../device/current';

/** Says for which systems an atlas's pages are compressed. */
export interface CompressedPages {
  compressTextureAndroid?: boolean | number;
  compressTextureIOS?: boolean | number;
  astc?: boolean | number;
}

const formatField = 28;
const etc1 = 0x8d64;
const etc2 = 0x9274;

/** The page to load in place of a ".png" on this device. */
export function compressedPage(page: string, meta: CompressedPages, agent = globalThis.navigator?.userAgent ?? '') {
  const onAndroid = /android/i.test(agent) && meta.compressTextureAndroid;
  // Without ASTC iOS pages are PVRTC, which the renderer doesn't know: the plain page serves.
  const onIos = /iphone|ipad|ipod/i.test(agent) && meta.compressTextureIOS && meta.astc;
  return onAndroid || onIos ? page.replace(/\.png/g, '.ktx') : page;
}

/** Reads a ".ktx" file; throws when the device can't show it. */
export async function compressedTexture(bytes: ArrayBuffer, label: string): Promise<Texture> {
  device.readyForCompressed?.();
  const fields = new DataView(bytes.slice(0));
  // Whoever reads ETC2 reads the older ETC1, but the reader knows only the newer name.
  if (fields.getUint32(formatField, true) === etc1) fields.setUint32(formatField, etc2, true);
  const picture = parseKTX(fields.buffer as ArrayBuffer, await getSupportedTextureFormats());
  return new Texture({ source: new CompressedSource({ ...picture, label }), label });
}
