/** Changes what a standing figure plays: titles and frames keep one skeleton for all of theirs. */
import type { Skeleton } from '../../engine';
import { single } from '../../framework/single';
import { EffectHelper } from './EffectHelper';

export class AniMgr {
  static get it() {
    return single(this);
  }

  /** Takes a file's path, or the name of an effect; plays the motion of that name where the figure has it, else its first. */
  changeSpine(skeleton: Skeleton, name: string, motion = '') {
    const path = !name || name.endsWith('.sk') ? name : EffectHelper.spinePathPrefix.replace('%s', () => name);
    const play = () => {
      if (skeleton.motions.includes(motion)) skeleton.play(motion);
    };
    if (skeleton.url === path) play();
    else void skeleton.load(path, play);
  }
}
