/** A list whose rows differ in height: a height function measures them before they are drawn. */
import { type Callback, runCallback } from '../Handler';
import { List } from './List';

export class ExtList extends List {
  private heightOf: Callback | null = null;
  /** Where each row begins, and at the end where one more would. */
  private starts: number[] = [0];
  /** How high the rows were that have just left at the front. */
  private goneHeight = 0;

  /** Takes the function that gives a row's height from its data and index. */
  enableAutoCellSize(heightOf: Callback) {
    this.heightOf = heightOf;
    if (this.length) this.refresh();
  }

  /** Where rows only left at the front, as in a chat that is full, the others needn't be laid out again. */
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

  /** Whoever reads further up goes on with the same rows; the end stays the end. */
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
