/**
 * Removes the textures from PixiJS's used batches (draw calls). PixiJS keeps these batches for later frames, and would
 * otherwise hold their old pictures in memory until it needs the batches again.
 */
import { Batcher } from 'pixi.js';

const { begin, destroy } = Batcher.prototype;

Batcher.prototype.begin = function () {
  forgetTextures(this);
  begin.call(this);
};

Batcher.prototype.destroy = function (options) {
  forgetTextures(this);
  destroy.call(this, options);
};

function forgetTextures({ batches, batchIndex }: Batcher) {
  // A destroyed batcher has no batches.
  for (let index = 0; batches && index < batchIndex; index++) batches[index].textures.clear();
}
