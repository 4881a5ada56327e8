/** The lines that wait to run across the screen; the one that runs stays first until it is through. */
import { single } from '../../framework/single';
import type { NoticeVO } from './NoticeVO';

export class RollQueue {
  static get it() {
    return single(this);
  }

  private lines: NoticeVO[] = [];

  addRollNotice(notice: NoticeVO) {
    if (!this.lines.some(({ id }) => id === notice.id)) this.lines.push(notice);
  }

  delRollNotice(id: number) {
    this.lines = this.lines.filter((notice) => notice.id !== id);
  }

  /** Starts the next line, if one waits. */
  checkRoll() {
    const [next] = this.lines;
    next?.view.run(next);
  }

  /** Forgets the lines, and ends the one that runs. */
  clear() {
    this.lines[0]?.view.stop();
    this.lines = [];
  }
}
