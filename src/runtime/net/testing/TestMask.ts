/** Loading mask for tests. Counts how many requests are showing it. */
import type { LoadingMask } from '../netContext';

export class TestMask implements LoadingMask {
  shown = 0;

  showLoading(shown: boolean) {
    this.shown = Math.max(0, this.shown + (shown ? 1 : -1));
  }

  clearLoading() {
    this.shown = 0;
  }
}
