/** Selector with cells on the lower arc of a wheel. The wheel turns to the selected cell if not all cells fit. */
import { type Callback, Node, NodeEvent, runCallback, Selection, Tween } from '../../../../engine';
import { LeftRightScrollHelper } from '../../../../mg/view/common/LeftRightScrollHelper';

export interface CircularCell extends Node {
  /** Half of the distance between neighbouring cells, in layout pixels. */
  readonly radius: number;
  selected: boolean;
  copy(): CircularCell;
}

/** How many cells are visible at the same time. */
const IN_SIGHT = 5;
const TURN_MS = 250;
/** Largest angle between a visible cell and the lowest point of the wheel. Cells further away are hidden. */
const LAST_ANGLE = Math.PI / 3;

export class CircularSelector extends Node {
  /** Called with a cell and its index to fill the cell. */
  renderHander: Callback | null = null;
  /**
   * Called with the index when the player or the code selects another cell. Not called when the selection is cleared.
   */
  selectHander: Callback | null = null;

  private rows: readonly any[] = [];
  private readonly cells: CircularCell[] = [];
  private readonly selection = new Selection();
  /** `turned` is the index of the lowest cell on the wheel, or a fraction if the lowest point is between two cells. */
  private readonly wheel = { turned: 0 };

  /**
   * The cells are placed on the lower arc of a wheel whose centre is at the selector's `y`. `wheelRadius` is the
   * distance from this centre to the top edge of each cell.
   */
  constructor(
    private readonly wheelRadius: number,
    private readonly template: CircularCell,
  ) {
    super();
    // The selector's area reaches far above the cells. Taps there must reach the screen behind it.
    this.mouseThrough = true;
    this.take(template);
    const step = (by: number) => () => this.pick(this.selectedIndex + by);
    new LeftRightScrollHelper(this, step(-1), step(1));
  }

  get array(): readonly any[] {
    return this.rows;
  }

  set array(rows: readonly any[]) {
    this.rows = rows;
    while (this.cells.length < rows.length) this.take(this.template.copy());
    this.refresh();
    Tween.clearAll(this.wheel);
    this.wheel.turned = this.turnTo(this.selectedIndex);
    this.place();
  }

  /** Fills all cells again. */
  refresh() {
    for (const [index, cell] of this.cells.entries()) {
      if (!(index in this.rows)) continue;
      cell.selected = index === this.selectedIndex;
      runCallback(this.renderHander, cell, index);
    }
  }

  /** Index of the selected cell; -1 if no cell is selected. */
  get selectedIndex() {
    return this.selection.index;
  }

  set selectedIndex(index: number) {
    const show = () => {
      this.refresh();
      this.turn();
    };
    this.selection.change(index, show, () => (index < 0 ? null : this.selectHander));
  }

  private pick(index: number) {
    if (index in this.rows) this.selectedIndex = index;
  }

  private take(cell: CircularCell) {
    const index = this.cells.push(cell) - 1;
    cell.visible = false;
    cell.on(NodeEvent.Tap, this, () => this.pick(index));
    this.addChild(cell);
  }

  // ---- turning the wheel

  private turn() {
    Tween.clearAll(this.wheel);
    const turned = this.turnTo(this.selectedIndex);
    Tween.to(this.wheel, { turned }, TURN_MS, { ease: 'cubicOut', update: () => this.place() });
  }

  /**
   * Returns which index has to be at the lowest point of the wheel so that the cell `index` is visible. A result of 1.5
   * means the middle between cells 1 and 2.
   */
  private turnTo(index: number) {
    const last = this.rows.length - 1;
    const half = (IN_SIGHT - 1) / 2;
    if (last <= 2 * half) return last / 2;
    return Math.min(Math.max(index, half), last - half);
  }

  private place() {
    if (this.destroyed) return;
    const { wheelRadius, template, wheel } = this;
    const step = 2 * Math.asin(template.radius / wheelRadius);
    for (const [index, cell] of this.cells.entries()) {
      const angle = (index - wheel.turned) * step;
      cell.visible = index in this.rows && Math.abs(angle) < LAST_ANGLE;
      const middle = wheelRadius * Math.sin(angle) + template.radius;
      cell.pos(middle - cell.width / 2, wheelRadius * Math.cos(angle));
    }
  }

  protected override onDestroy() {
    Tween.clearAll(this.wheel);
  }
}
