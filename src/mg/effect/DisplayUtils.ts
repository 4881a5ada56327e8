/** Puts frame animations into screens, to stay or to play once. */
import { type Callback, type Node, runCallback } from '../../engine';
import { AtlasEffect } from './AtlasEffect';

export class DisplayUtils {
  /** One that doesn't loop runs the handler at its end, and goes away if asked to. */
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

  /** By its name below the animations' folder. */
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
