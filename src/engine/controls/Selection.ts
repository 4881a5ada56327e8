/** Which of several things is selected, and who hears of a change. */
import { type Callback, runCallback } from '../Handler';

export class Selection {
  /** -1: none. */
  index = -1;
  /** While a handler runs: what was selected before. */
  private formerly: number | undefined;

  /** Selects and shows it, then runs the handler; that may set the selection back, which is no news to it. */
  change(index: number, show: () => void, handler: () => Callback | null) {
    if (index === this.index) return;
    const before = this.index;
    this.index = index;
    show();
    if (index === this.formerly) return;
    const outer = this.formerly;
    this.formerly = before;
    try {
      runCallback(handler(), index);
    } finally {
      this.formerly = outer;
    }
  }
}
