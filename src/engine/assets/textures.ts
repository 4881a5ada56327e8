/**
 * Creates textures from whole pictures, and from atlases: large pictures (pages) that contain many small ones (frames).
 */
import { ImageSource, Rectangle, Texture, type TextureSource } from 'pixi.js';
import { uploadAhead } from './uploadAhead';

/** File names of skeleton textures. The colours in these files are already multiplied by alpha. */
const skeletonTexture = /\/sk\d?(\.\w{6})?\.png/;

export function isSkeletonTexture(path: string) {
  return skeletonTexture.test(path);
}

export function textureFrom(picture: unknown, url: string, multiplied: boolean, resolution = 1): Texture {
  const source = new ImageSource({
    resource: picture as ImageBitmap,
    alphaMode: multiplied ? 'premultiplied-alpha' : 'premultiply-alpha-on-upload',
    addressMode: 'clamp-to-edge',
    label: url,
    resolution,
    // Characters are drawn in many sizes. Without smaller copies of the texture, small characters would have jagged
    // edges.
    autoGenerateMipmaps: isSkeletonTexture(url),
  });
  uploadAhead(source);
  return new Texture({ source, label: url });
}

/** Returns the graphics memory that a texture needs, in bytes. Its smaller copies (mipmaps) need a third more. */
export function bytesOf({ resource, pixelWidth, pixelHeight, autoGenerateMipmaps }: TextureSource): number {
  if (!Array.isArray(resource)) return (pixelWidth * pixelHeight * 4 * (autoGenerateMipmaps ? 4 : 3)) / 3;
  return resource.reduce((bytes, level: Uint8Array) => bytes + level.byteLength, 0);
}

/** Position and size of one frame in an atlas. */
export interface AtlasFrame {
  /**
   * Position and size of the frame on its page, in pixels. A page is one of the atlas's large pictures; `idx` is its
   * index.
   */
  frame: { x: number; y: number; w: number; h: number; idx?: number };
  /** Position of the frame in the original picture, whose empty margins were trimmed off. */
  spriteSourceSize?: { x: number; y: number };
  /** Size of the original picture, including the empty margins that were trimmed off. */
  sourceSize?: { w: number; h: number };
}

/**
 * Cuts a frame out of an atlas page. A trimmed frame gets the size of its original picture. `scale` is how many pixels
 * of the page make one layout pixel.
 */
export function cutFrame(source: TextureSource, data: AtlasFrame, label: string, scale = 1): Texture {
  const { x, y, w, h } = data.frame;
  const offset = data.spriteSourceSize ?? { x: 0, y: 0 };
  const full = data.sourceSize ?? { w, h };
  const trimmed = offset.x !== 0 || offset.y !== 0 || full.w !== w || full.h !== h;
  const box = (left: number, top: number, width: number, height: number) =>
    new Rectangle(left / scale, top / scale, width / scale, height / scale);
  return new Texture({
    source,
    label,
    frame: box(x, y, w, h),
    orig: box(0, 0, full.w, full.h),
    trim: trimmed ? box(offset.x, offset.y, w, h) : undefined,
  });
}
