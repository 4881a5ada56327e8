/** The selected index of a list or a group of buttons. Runs a handler when it changes. */
import { type Callback, runCallback } from '../Handler';

export class Selection {
  /** The selected index, or -1. */
  index = -1;
  /** While `change` runs its handler, this is the index that was selected before. Otherwise undefined. */
  private formerly: number | undefined;

  /** Selects an index and runs the handler. If the handler restores the old index, the handler isn't called again. */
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
