/** Some entries on the lower arc of a wheel, of which one is selected; the wheel turns to it where not all find room. */
import { type Callback, Node, NodeEvent, runCallback, Selection, Tween } from '../../../../engine';
import { LeftRightScrollHelper } from '../../../../mg/view/common/LeftRightScrollHelper';

export interface CircularCell extends Node {
  /** Half of the room that it takes on the arc. */
  readonly radius: number;
  selected: boolean;
  copy(): CircularCell;
}

/** So many stand on the page at once. */
const IN_SIGHT = 5;
const TURN_MS = 250;
/** Further round the wheel nothing is shown. */
const LAST_ANGLE = Math.PI / 3;

export class CircularSelector extends Node {
  /** Draws an entry: runs with its cell and its index. */
  renderHander: Callback | null = null;
  /** Runs with the index when another entry is selected, by whomever; not when none is. */
  selectHander: Callback | null = null;

  private rows: readonly any[] = [];
  private readonly cells: CircularCell[] = [];
  private readonly selection = new Selection();
  /** The index, or a place between two, that has come to the lowest point. */
  private readonly wheel = { turned: 0 };

  /** The room of the lowest cell begins a wheel's radius below the selector's place. */
  constructor(
    private readonly wheelRadius: number,
    private readonly template: CircularCell,
  ) {
    super();
    // Its room reaches far above the cells.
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

  /** Draws all cells anew. */
  refresh() {
    for (const [index, cell] of this.cells.entries()) {
      if (!(index in this.rows)) continue;
      cell.selected = index === this.selectedIndex;
      runCallback(this.renderHander, cell, index);
    }
  }

  /** -1: none. */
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

  // ---- the wheel

  private turn() {
    Tween.clearAll(this.wheel);
    const turned = this.turnTo(this.selectedIndex);
    Tween.to(this.wheel, { turned }, TURN_MS, { ease: 'cubicOut', update: () => this.place() });
  }

  /** Few entries stand still, with their middle below; many leave no gap at the ends. */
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
