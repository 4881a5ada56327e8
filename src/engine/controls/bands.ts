/** Cuts a picture that holds the states of a control, one below the other; who shows the same picture shares the cuts. */
import { Rectangle, Texture } from 'pixi.js';

const cuts = new WeakMap<Texture, Map<number, Texture[]>>();

export function bandsOf(texture: Texture, count: number): Texture[] {
  if (count <= 1) return [texture];
  const byCount = cuts.get(texture) ?? new Map<number, Texture[]>();
  cuts.set(texture, byCount);
  let bands = byCount.get(count);
  if (!bands || bands.some((band) => band.destroyed)) {
    bands = Array.from({ length: count }, (_, band) => cut(texture, band, texture.height / count));
    byCount.set(count, bands);
  }
  return bands;
}

function cut({ source, frame, orig, trim, label }: Texture, band: number, height: number): Texture {
  // A trimmed picture lacks its empty margins: each band gets what is left in it.
  const pixels = trim ?? new Rectangle(0, 0, orig.width, orig.height);
  const top = Math.max(pixels.y, band * height);
  const bottom = Math.max(top, Math.min(pixels.y + pixels.height, (band + 1) * height));
  return new Texture({
    source,
    label,
    frame: new Rectangle(frame.x, frame.y + top - pixels.y, frame.width, bottom - top),
    orig: new Rectangle(0, 0, orig.width, height),
    trim: trim ? new Rectangle(pixels.x, top - band * height, pixels.width, bottom - top) : undefined,
  });
}
