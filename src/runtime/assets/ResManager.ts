/**
 * Tracks which frame animations are in use. When a screen closes, removes unused animations and skeletons from memory.
 */
import { loader, skeletonCache } from '../../engine';
import { BaseManager } from '../../framework/BaseManager';
import { AssetsLog } from '../log/loggers';

interface Cited {
  atlas: string;
  users: number;
}

export class ResManager extends BaseManager {
  /** Animations that stay in memory, because very many list entries show them. */
  readonly notReleaseResList = ['ani/item/order3.ani', 'ani/item/order4.ani', 'ani/item/order5.ani'];
  private readonly cited = new Map<string, Cited>();

  /** Call this when a frame animation is shown, and `removeCite` when it isn't shown any more. */
  addCite(ani: string, atlas: string) {
    if (this.notReleaseResList.includes(ani)) return;
    this.cited.set(ani, { atlas, users: (this.cited.get(ani)?.users ?? 0) + 1 });
  }

  removeCite(ani: string) {
    const cited = this.cited.get(ani);
    if (cited) cited.users = Math.max(0, cited.users - 1);
  }

  /** Removes unused animations and skeletons from memory. Called when a screen has closed. */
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

  /** Returns true if an animation that is in use needs this atlas. */
  private isShared(atlas: string) {
    return [...this.cited.values()].some((other) => other.users > 0 && other.atlas === atlas);
  }

  /** Removes unused skeletons from memory, including those of effects. Returns their paths. */
  clearSpine(): string[] {
    return skeletonCache.release(true);
  }
}
