/** Counts who plays a frame animation, and lets go of the animations and skeletons that nobody uses when a screen closes. */
import { loader, skeletonCache } from '../../engine';
import { BaseManager } from '../../framework/BaseManager';
import { AssetsLog } from '../log/loggers';

interface Cited {
  atlas: string;
  users: number;
}

export class ResManager extends BaseManager {
  /** These stand in so many rows that they stay for good. */
  readonly notReleaseResList = ['ani/item/order3.ani', 'ani/item/order4.ani', 'ani/item/order5.ani'];
  private readonly cited = new Map<string, Cited>();

  /** A screen that plays a frame animation counts as its user until it says otherwise. */
  addCite(ani: string, atlas: string) {
    if (this.notReleaseResList.includes(ani)) return;
    this.cited.set(ani, { atlas, users: (this.cited.get(ani)?.users ?? 0) + 1 });
  }

  removeCite(ani: string) {
    const cited = this.cited.get(ani);
    if (cited) cited.users = Math.max(0, cited.users - 1);
  }

  /** A screen is gone. */
  release(screenName: string) {
    const released = [...this.clearRes(), ...this.clearSpine()];
    if (!released.length) return;
    AssetsLog.info(`关闭界面${screenName}，清理动画数量:${released.length}，清理动画列表:`);
    AssetsLog.info(released);
  }

  private clearRes(): string[] {
    const unused = [...this.cited].filter(([, { users }]) => !users);
    for (const [ani, { atlas }] of unused) {
      if (atlas && !this.isShared(atlas)) {
        loader.cancel(atlas);
        loader.drop(atlas);
      }
      loader.drop(ani);
      this.cited.delete(ani);
    }
    return unused.map(([ani]) => ani);
  }

  /** Several animations may lie in one atlas. */
  private isShared(atlas: string) {
    return [...this.cited.values()].some((other) => other.users > 0 && other.atlas === atlas);
  }

  /** Lets go of the skeletons that no figure shows, those of effects included. */
  clearSpine(): string[] {
    return skeletonCache.release(true);
  }
}
