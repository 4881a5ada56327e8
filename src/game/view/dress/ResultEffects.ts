/** The frame animations of a contest's result: fetched before they play, and counted until the screen has gone. */
import { type Callback, FrameAnimation, loader, type Node, runCallback } from '../../../engine';
import { ResManager } from '../../../runtime/assets/ResManager';

interface Look {
  x: number;
  y: number;
  scale?: number;
  /** Its light is added to what lies below. */
  adds?: boolean;
}

export class ResultEffects {
  private readonly counted: string[] = [];

  /** Answers whether all are there. */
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

  /** Plays once and goes. */
  flash(ani: string, parent: Node, look: Look, ended?: Callback): FrameAnimation {
    const animation = this.add(ani, parent, look);
    return animation.playOnce(() => {
      animation.destroy();
      runCallback(ended);
    });
  }
}

/** The water's has a name of its own. */
const atlasOf = (ani: string) =>
  ani
    .replace(/^ani\//, 'res/atlas/effect/')
    .replace('/water.', '/shuimian.')
    .replace(/ani$/, 'atlas');
