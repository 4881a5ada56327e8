/** Tests that dropped pictures don't stay in memory because of earlier frames. */
import { Batcher, InstructionSet, Texture, TextureSource } from 'pixi.js';
import { expect, it } from 'vitest';
import { Quad } from './anim/QuadPipe';
import { collectGarbage } from './testing/collectGarbage';
import './usedBatches';

/** Sorts rectangles into batches like PixiJS does for a frame, but with only one picture in each batch. */
class Frames extends Batcher {
  override name = 'default';
  override geometry = { destroy() {} } as never;
  override shader = null as never;
  protected override vertexSize = 6;
  override packAttributes() {}
  override packQuadAttributes() {}

  draw(pictures: Texture[]) {
    this.begin();
    for (const picture of pictures) this.add(new Quad(picture));
    this.finish(new InstructionSet());
  }
}

it('keeps no pictures of earlier frames if a later frame needs fewer draw calls', async () => {
  const [shown, closed] = [new Frames({ maxTextures: 1 }), new Frames({ maxTextures: 1 })];
  const frame = (frames: Frames) => {
    const pictures = [0, 1, 2].map(() => new Texture({ source: new TextureSource() }));
    frames.draw(pictures);
    return pictures.map(({ source }) => new WeakRef(source));
  };
  const old = [shown, closed].flatMap(frame);
  shown.draw([]);
  closed.destroy();
  await collectGarbage();
  expect(old.map((source) => source.deref()?.label)).toEqual(old.map(() => undefined));
});
