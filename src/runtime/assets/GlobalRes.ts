/** Skeleton animations that many screens share. Once loaded, they stay in memory. */
import { type SkeletonTemplate, skeletonCache } from '../../engine';
import { single } from '../../framework/single';

const urlMap = {
  taskAni1: 'effect/mainTaskDialog/zxrwtc_1.sk',
  taskAni2: 'effect/mainTaskDialog/zxrwtc_2.sk',
  itemAni: 'effect/daojukuang/daojukuang.sk',
  rewardAni: 'effect/gongxihuode/gongxihuode.sk',
} as const;

export type SharedAni = keyof typeof urlMap;

export class GlobalRes {
  static get it() {
    return single(this);
  }

  readonly urlMap = urlMap;

  /**
   * Loads an animation, and returns the template for `new Skeleton(template)`. Returns null if the file can't be
   * loaded.
   */
  getAniComplete(key: SharedAni): Promise<SkeletonTemplate | null> {
    const url = urlMap[key];
    skeletonCache.neverRelease(url);
    return skeletonCache.load(url);
  }

  get taskAni1() {
    return skeletonCache.get(urlMap.taskAni1);
  }

  get taskAni2() {
    return skeletonCache.get(urlMap.taskAni2);
  }

  get itemAni() {
    return skeletonCache.get(urlMap.itemAni);
  }

  get rewardAni() {
    return skeletonCache.get(urlMap.rewardAni);
  }

  /** Loads the animations of the main task dialog. */
  loadAni1() {
    return Promise.all([this.getAniComplete('taskAni1'), this.getAniComplete('taskAni2')]);
  }

  /** Loads the animations for items and rewards. */
  loadAni2() {
    return Promise.all([this.getAniComplete('itemAni'), this.getAniComplete('rewardAni')]);
  }
}
