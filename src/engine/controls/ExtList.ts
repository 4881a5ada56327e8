/** List with rows of different heights. A function returns the height of each row before the row is drawn. */
import { type Callback, runCallback } from '../Handler';
import { List } from './List';

export class ExtList extends List {
  private heightOf: Callback | null = null;
  /** Position at which each row starts, followed by the end of the last row. */
  private starts: number[] = [0];
  /** Total height of the rows that have just been removed from the start of the list. */
  private goneHeight = 0;

  /** Sets the function that returns the height of a row. This function gets the row's data and index. */
  enableAutoCellSize(heightOf: Callback) {
    this.heightOf = heightOf;
    if (this.length) this.refresh();
  }

  /** Keeps the cells of the remaining rows if only the first rows were removed, for example old chat messages. */
  protected override rowsReplaced(before: readonly unknown[]) {
    const gone = this.length ? before.indexOf(this.array[0]) : 0;
    if (gone <= 0) return;
    this.dropFirst(gone);
    this.goneHeight = this.starts[gone] ?? 0;
  }

  protected override arrange() {
    const { heightOf, lineSpace } = this;
    let at = 0;
    const endOf = (row: unknown, index: number) => {
      at += (Number(runCallback(heightOf, row, index)) || 0) + lineSpace;
      return at;
    };
    this.starts = [0, ...(heightOf ? this.array.map(endOf) : [])];
    this.keepPlace();
    super.arrange();
  }

  /**
   * Keeps the same rows visible after rows above them were removed. If the list was scrolled to its end, it stays at
   * the end.
   */
  private keepPlace() {
    const { scrollBar, goneHeight } = this;
    this.goneHeight = 0;
    if (goneHeight && scrollBar.value < scrollBar.max) scrollBar.shift(-goneHeight);
  }

  protected override get lineSize() {
    return this.heightOf ? 1 : super.lineSize;
  }

  protected override lineStart(line: number) {
    return this.heightOf ? this.starts[Math.min(line, this.length)] : super.lineStart(line);
  }

  protected override lengthOf(lines: number) {
    if (!this.heightOf) return super.lengthOf(lines);
    return lines > 0 ? this.lineStart(lines) - this.lineSpace : 0;
  }

  protected override lineAfter(at: number) {
    if (!this.heightOf) return super.lineAfter(at);
    let low = 0;
    let high = this.length;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.lineStart(middle + 1) - this.lineSpace > at) high = middle;
      else low = middle + 1;
    }
    return low;
  }
}
