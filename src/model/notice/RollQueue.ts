/**
 * Notices that wait to scroll across the screen. Those from the operator come first, but never interrupt another
 * notice.
 */
import { single } from '../../framework/single';
import type { NoticeVO } from './NoticeVO';

export class RollQueue {
  static get it() {
    return single(this);
  }

  private lines: NoticeVO[] = [];

  addRollNotice(notice: NoticeVO) {
    if (this.lines.some(({ id }) => id === notice.id)) return;
    const after = notice.isOfficial ? this.lines.findIndex(({ isOfficial }) => !isOfficial) : -1;
    this.lines.splice(after < 0 ? this.lines.length : after, 0, notice);
  }

  delRollNotice(id: number) {
    this.lines = this.lines.filter((notice) => notice.id !== id);
  }

  /** Starts the next notice that hasn't expired. */
  checkRoll() {
    this.lines = this.lines.filter(({ isOpen }) => isOpen);
    const [next] = this.lines;
    next?.view.run(next);
  }

  /** Removes all notices, and stops the one on the screen. */
  clear() {
    this.lines[0]?.view.stop();
    this.lines = [];
  }
}
