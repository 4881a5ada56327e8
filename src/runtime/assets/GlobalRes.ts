/** The skeletons that many screens share; they stay for the whole run. */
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

  /** The template to build a figure from, `new Skeleton(template)`; null when its file can't be had this time. */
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

  /** Ahead of the first task dialog. */
  loadAni1() {
    return Promise.all([this.getAniComplete('taskAni1'), this.getAniComplete('taskAni2')]);
  }

  /** Ahead of the first reward. */
  loadAni2() {
    return Promise.all([this.getAniComplete('itemAni'), this.getAniComplete('rewardAni')]);
  }
}
