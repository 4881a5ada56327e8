/** The lines that wait to run across the screen, the operators' first; the one that runs stays until it is through. */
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

  /** Starts the next line, if one waits whose time isn't over. */
  checkRoll() {
    this.lines = this.lines.filter(({ isOpen }) => isOpen);
    const [next] = this.lines;
    next?.view.run(next);
  }

  /** Forgets the lines, and ends the one that runs. */
  clear() {
    this.lines[0]?.view.stop();
    this.lines = [];
  }
}
