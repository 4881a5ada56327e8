/** Changes the animation of a skeleton that is already on the screen, such as a player's animated title. */
import type { Skeleton } from '../../engine';
import { single } from '../../framework/single';
import { EffectHelper } from './EffectHelper';

export class AniMgr {
  static get it() {
    return single(this);
  }

  /**
   * `name` is the path of a ".sk" file, or an effect's name. If a newly loaded skeleton doesn't
   * have this `motion`, its first motion plays.
   */
  changeSpine(skeleton: Skeleton, name: string, motion = '') {
    const path = !name || name.endsWith('.sk') ? name : EffectHelper.spinePathPrefix.replace('%s', () => name);
    const play = () => {
      if (skeleton.motions.includes(motion)) skeleton.play(motion);
    };
    if (skeleton.url === path) play();
    else void skeleton.load(path, play);
  }
}
