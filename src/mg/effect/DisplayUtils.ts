/** Adds frame animations to screens. */
import { type Callback, type Node, runCallback } from '../../engine';
import { AtlasEffect } from './AtlasEffect';

export class DisplayUtils {
  /** If `loop` is false, calls `ended` after the last frame. `autoRemove` also removes the animation then. */
  static playAni(
    ani: string,
    atlas: string,
    parent: Node,
    loop = false,
    autoRemove = false,
    ended: Callback | null = null,
    autoPlay = true,
  ): AtlasEffect {
    const effect = parent.addChild(new AtlasEffect(ani, atlas));
    const atEnd = () => {
      if (autoRemove) effect.destroy();
      runCallback(ended);
    };
    if (autoPlay) effect.play(0, loop, atEnd);
    return effect;
  }

  /** `name` is the path of the animation in the folder `ani`, without an extension. */
  static playAniByName(
    name: string,
    parent: Node,
    loop = false,
    autoRemove = false,
    ended: Callback | null = null,
  ): AtlasEffect {
    return DisplayUtils.playAni(`ani/${name}.ani`, `res/atlas/effect/${name}.atlas`, parent, loop, autoRemove, ended);
  }
}
