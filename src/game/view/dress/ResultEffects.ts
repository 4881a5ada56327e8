/** Loads and plays the animations on the result screen of an outfit contest. `release` frees their files. */
import { type Callback, FrameAnimation, loader, type Node, runCallback } from '../../../engine';
import { ResManager } from '../../../runtime/assets/ResManager';

interface Look {
  x: number;
  y: number;
  scale?: number;
  /** True if the animation brightens the picture behind it, instead of covering it. */
  adds?: boolean;
}

export class ResultEffects {
  private readonly counted: string[] = [];

  /** Loads animations, and returns true if all of them are available. */
  fetch(animations: readonly string[]): Promise<boolean> {
    const files = animations.map((ani) => [ani, atlasOf(ani)]);
    for (const [ani, atlas] of files) {
      if (this.counted.includes(ani)) continue;
      ResManager.ins().addCite(ani, atlas);
      this.counted.push(ani);
    }
    return loader.loadAsync(files.flat());
  }

  release() {
    for (const ani of this.counted.splice(0)) ResManager.ins().removeCite(ani);
  }

  add(ani: string, parent: Node, { x, y, scale = 1, adds = false }: Look): FrameAnimation {
    const animation = new FrameAnimation(ani, atlasOf(ani));
    animation.scale.set(scale);
    if (adds) animation.blendMode = 'add';
    return parent.addChild(animation.pos(x, y));
  }

  /** Plays an animation once, then removes it. */
  flash(ani: string, parent: Node, look: Look, ended?: Callback): FrameAnimation {
    const animation = this.add(ani, parent, look);
    return animation.playOnce(() => {
      animation.destroy();
      runCallback(ended);
    });
  }
}

/** Returns the atlas file of an animation. It has the same name as the animation, except for `water.ani`. */
const atlasOf = (ani: string) =>
  ani
    .replace(/^ani\//, 'res/atlas/effect/')
    .replace('/water.', '/shuimian.')
    .replace(/ani$/, 'atlas');
