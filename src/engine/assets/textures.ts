/** Makes textures: from a decoded picture, and as frames cut out of a page. */
import { ImageSource, Rectangle, Texture, type TextureSource } from 'pixi.js';

/** Skeleton textures hold colours already multiplied by their alpha; the file name tells them. */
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
    // Figures stand large on one screen and small on another, where their edges would be ragged.
    autoGenerateMipmaps: isSkeletonTexture(url),
  });
  return new Texture({ source, label: url });
}

/** What a source takes of the graphics memory; its smaller copies take a third more. */
export function bytesOf({ resource, pixelWidth, pixelHeight, autoGenerateMipmaps }: TextureSource): number {
  if (!Array.isArray(resource)) return (pixelWidth * pixelHeight * 4 * (autoGenerateMipmaps ? 4 : 3)) / 3;
  return resource.reduce((bytes, level: Uint8Array) => bytes + level.byteLength, 0);
}

/** A frame's record in an atlas description. */
export interface AtlasFrame {
  frame: { x: number; y: number; w: number; h: number; idx?: number };
  spriteSourceSize?: { x: number; y: number };
  sourceSize?: { w: number; h: number };
}

/** Cuts a frame from its page; a trimmed one keeps its untrimmed size. `scale` is that of the page. */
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
