/**
 * List that shows the elements of an array as rows. Each visible row is drawn by a node, its cell. When the list
 * scrolls, cells of hidden rows are reused for other rows.
 */
import { clock } from '../Clock';
import { type Callback, runCallback } from '../Handler';
import { engineHooks } from '../hooks';
import { hideOldPictures } from '../Image';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import type { PointerEvent } from '../Pointer';
import { timer } from '../Timer';
import { Tween } from '../Tween';
import { ScrollBar } from './ScrollBar';
import { Scroller } from './Scroller';
import { Selection } from './Selection';
import { standAtX, standAtY } from './stand';

/** Class of the cells, or a function that creates a cell. */
export type CellSource = (new () => Node) | (() => Node);
export type ListDirection = 'vertical' | 'horizontal';

interface Slot {
  /** Null until the row is first drawn, because creating many cells in one frame would make the game stutter. */
  cell: Node | null;
  index: number;
  /** True if the cell must be drawn again, because it is still empty or shows old data. */
  stale: boolean;
}

/** States of the picture `selectBox` in a cell: the mouse is over the cell, or the cell is selected. */
const hoverLook = 0;
const selectedLook = 1;
const mouseEvents = [NodeEvent.Down, NodeEvent.Up, NodeEvent.Tap, NodeEvent.Over, NodeEvent.Out, 'rightclick'] as const;

export class List extends Scroller {
  override readonly content = new Node();
  readonly scrollBar = new ScrollBar(this);
  protected override readonly bars = [this.scrollBar];

  /** Function that draws a row. It gets the row's cell and index. */
  renderHandler: Callback | null = null;
  /** Runs with the new index when another row is selected. */
  selectHandler: Callback | null = null;
  /** Runs for each pointer event on a cell, with the event and the row's index. */
  mouseHandler: Callback | null = null;
  /** True if a tap selects the row. */
  selectEnable = false;
  /** Share of each frame's time that may be used to draw rows, from 0 to 1. At least one row is drawn in each frame. */
  latterFrameRatio = 0;

  private rows: any[] = [];
  private source: CellSource | null = null;
  private slots: Slot[] = [];
  private readonly spare: Node[] = [];
  private cellSize: { width: number; height: number } | undefined;
  private grid = { repeatX: 0, repeatY: 0, spaceX: 0, spaceY: 0 };
  private way: ListDirection | undefined;
  private readonly selection = new Selection();
  private drawnIn = -1;

  constructor() {
    super();
    super.addChild(this.content);
    super.addChild(this.scrollBar);
    this.content.size(0, 0).mouseThrough = true;
    for (const type of mouseEvents) {
      this.content.on(type, this, (event: PointerEvent) => this.onCellEvent(event, type));
    }
    this.listenForDrags();
  }

  // ---- rows

  get array(): any[] {
    return this.rows;
  }

  /** Replaces all rows and draws them. The selection and the scroll position stay. */
  set array(rows: any[] | null | undefined) {
    if (this.destroyed) return;
    const before = this.rows;
    this.rows = rows ?? [];
    this.rowsReplaced(before);
    this.refresh();
  }

  get length() {
    return this.rows.length;
  }

  /** Updates the layout now, and draws all rows again at the end of the frame. */
  refresh() {
    if (this.destroyed) return;
    timer.clear(this, this.refresh);
    this.arrange();
    this.redraw();
  }

  changeItem(index: number, row: unknown) {
    if (!(index in this.rows)) return;
    this.rows[index] = row;
    this.arrange();
    const slot = this.slotOf(index);
    if (!slot) return;
    slot.stale = true;
    this.drawSoon();
  }

  addItem(row: unknown) {
    this.rows.push(row);
    this.refresh();
  }

  deleteItem(index: number) {
    if (!(index in this.rows)) return;
    this.rows.splice(index, 1);
    this.refresh();
  }

  // ---- cells, which draw the rows

  get itemRender(): CellSource | null {
    return this.source;
  }

  set itemRender(source: CellSource | null) {
    if (this.source === source || this.destroyed) return;
    this.source = source;
    for (const { cell } of this.slots) cell?.destroy();
    for (const cell of this.spare) cell.destroy();
    this.slots = [];
    this.spare.length = 0;
    this.cellSize = undefined;
    // Waits until the end of the frame, because code often sets the rows right after the new `itemRender`.
    timer.callLater(this, this.refresh);
  }

  /** Cells of the visible rows, in the order of the rows. */
  get cells(): Node[] {
    this.catchUp();
    return this.slots.map((slot) => this.cellOf(slot));
  }

  /** Returns the drawn cell of a row, or null if the row isn't visible. */
  getCell<T extends Node = Node>(index: number): T | null {
    this.catchUp();
    const slot = this.slotOf(index);
    if (slot?.stale) this.draw(slot);
    return (slot?.cell as T | undefined) ?? null;
  }

  /** Updates the layout immediately if the update was postponed to the end of the frame. Rows are still drawn later. */
  private catchUp() {
    timer.runCallLater(this, this.refresh);
    timer.runCallLater(this, this.measureDrawn);
  }

  private slotOf(index: number): Slot | undefined {
    return this.slots[index - this.startIndex];
  }

  private newCell(): Node {
    const cell = makeCell(this.source!);
    cell.mouseEnabled = true;
    cell.visible = false;
    return cell;
  }

  private cellOf(slot: Slot): Node {
    if (slot.cell) return slot.cell;
    const cell = this.newCell();
    slot.cell = cell;
    const below = this.slots.findLast((other) => other.cell && other.index < slot.index)?.cell;
    this.content.addChildAt(cell, below ? this.content.getChildIndex(below) + 1 : 0);
    this.putInPlace(slot);
    return cell;
  }

  private putAside(cell: Node | null) {
    if (!cell) return;
    cell.visible = false;
    this.spare.push(cell);
  }

  // ---- layout

  get repeatX() {
    return this.grid.repeatX;
  }

  /** Number of columns. If it is 0, there are as many as fit. */
  set repeatX(value: number) {
    this.setGrid('repeatX', value);
  }

  get repeatY() {
    return this.grid.repeatY;
  }

  set repeatY(value: number) {
    this.setGrid('repeatY', value);
  }

  get spaceX() {
    return this.grid.spaceX;
  }

  /** Layout pixels between two columns. If the number is negative, the cells overlap. */
  set spaceX(value: number) {
    this.setGrid('spaceX', value);
  }

  get spaceY() {
    return this.grid.spaceY;
  }

  set spaceY(value: number) {
    this.setGrid('spaceY', value);
  }

  private setGrid(key: keyof List['grid'], value: number) {
    if (this.grid[key] === value) return;
    this.grid[key] = Number(value) || 0;
    this.directionChanged();
  }

  /**
   * Direction in which the list scrolls. By default, it scrolls sideways if `repeatY` is 1 and `repeatX` isn't,
   * otherwise down.
   */
  get direction(): ListDirection {
    return this.way ?? (this.grid.repeatY === 1 && this.grid.repeatX !== 1 ? 'horizontal' : 'vertical');
  }

  set direction(value: ListDirection) {
    this.way = value;
    this.directionChanged();
  }

  private directionChanged() {
    const isVertical = this.direction === 'vertical';
    if (this.scrollBar.isVertical !== isVertical) {
      this.scrollBar.value = 0;
      this.scrollBar.isVertical = isVertical;
    }
    if (this.rows.length) this.refresh();
  }

  protected get isVertical() {
    return this.scrollBar.isVertical;
  }

  /** Layout pixels from the start of one line of cells to the start of the next line. */
  private get step() {
    return Math.max(1, this.cellLength + this.lineSpace);
  }

  protected get lineSpace() {
    return this.isVertical ? this.grid.spaceY : this.grid.spaceX;
  }

  /** Height of a cell, or its width if the list scrolls sideways. */
  protected get cellLength() {
    return (this.isVertical ? this.cellSize?.height : this.cellSize?.width) ?? 0;
  }

  /** Number of cells in a line. A line is a row of cells, or a column if the list scrolls sideways. */
  protected get lineSize(): number {
    const { repeatX, repeatY, spaceX, spaceY } = this.grid;
    const set = this.isVertical ? repeatX : repeatY;
    if (set || !this.cellSize) return set || 1;
    const { width, height } = this.cellSize;
    if (this.isVertical) return this.hasWidth ? fitting(this.width, width, spaceX) : 1;
    return this.hasHeight ? fitting(this.height, height, spaceY) : 1;
  }

  protected get lineCount() {
    return Math.ceil(this.rows.length / this.lineSize);
  }

  /** Position at which a line starts, in layout pixels from the start of the list. */
  protected lineStart(line: number): number {
    return line * this.step;
  }

  /** Returns the index of the first line that ends after this position. */
  protected lineAfter(at: number): number {
    return Math.floor((at - this.cellLength) / this.step) + 1;
  }

  /** Length of the first `lines` lines in layout pixels, without the space after the last of them. */
  protected lengthOf(lines: number): number {
    return lines > 0 ? this.lineStart(lines - 1) + this.cellLength : 0;
  }

  override get contentEnd() {
    this.catchUp();
    return this.lengthOf(this.lineCount);
  }

  override reach() {
    return Math.max(0, this.lengthOf(this.lineCount) - (this.isVertical ? this.height : this.width));
  }

  protected override contentWidth() {
    return this.isVertical ? this.breadth('width', this.grid.spaceX) : this.ownLength(this.grid.repeatX);
  }

  protected override contentHeight() {
    return this.isVertical ? this.ownLength(this.grid.repeatY) : this.breadth('height', this.grid.spaceY);
  }

  private ownLength(lines: number) {
    return this.lengthOf(lines ? Math.min(lines, Math.max(this.lineCount, 0)) : this.lineCount);
  }

  private breadth(side: 'width' | 'height', space: number) {
    return this.cellSize ? this.lineSize * (this.cellSize[side] + space) - space : 0;
  }

  /** Measures the cells, updates the size of the list, and places the cells. */
  protected arrange() {
    if (this.rows.length) this.measure();
    if (!this.hasWidth || !this.hasHeight) this.sizeChanged();
    else this.onResize();
  }

  /** Measures the first cell. All others have the same size. */
  private measure() {
    if (this.cellSize || !this.source) return;
    if (!this.spare.length) {
      const cell = this.newCell();
      this.content.addChild(cell);
      this.putAside(cell);
    }
    if (!this.measureCell(this.spare[0])) timer.callLater(this, this.measureDrawn);
  }

  /**
   * Draws the first cell to measure it. Some cells have no size until they are drawn, others until their pictures load.
   */
  private measureDrawn() {
    const cell = this.spare[0];
    if (this.cellSize || !cell || !this.rows.length) return;
    this.draw({ cell, index: 0, stale: true });
    cell.visible = false;
    if (this.measureCell(cell)) this.refresh();
    else if (this.renderHandler) cell.on(NodeEvent.Resize, this, this.onFirstSize);
    else timer.frameOnce(1, this, this.measureDrawn);
  }

  private measureCell({ displayWidth: width, displayHeight: height }: Node): boolean {
    if (width && height) this.cellSize = { width, height };
    return !!this.cellSize;
  }

  private onFirstSize(cell: Node) {
    if (this.cellSize || !this.measureCell(cell)) return;
    cell.off(NodeEvent.Resize, this, this.onFirstSize);
    this.refresh();
  }

  protected override onResize() {
    this.clip();
    this.placeCells(true);
  }

  override scrolled(bar: ScrollBar) {
    super.scrolled(bar);
    this.placeCells(false);
  }

  protected rowsReplaced(_before: readonly unknown[]) {}

  /** Hides the cells of the first `count` rows, which were just deleted from the data. Other rows keep their cells. */
  protected dropFirst(count: number) {
    for (const { cell, index } of this.slots) if (index < count) this.putAside(cell);
    this.slots = this.slots.filter(({ index }) => index >= count);
    for (const slot of this.slots) slot.index -= count;
  }

  /** Gives each visible row a cell. Rows that have just become visible reuse the cells of hidden rows. */
  private placeCells(all: boolean) {
    const [from, to] = this.window();
    const old = this.slots;
    const first = old[0]?.index ?? 0;
    if (!all && from === first && to === from + old.length) return;
    for (const { cell, index } of old) if (index < from || index >= to) this.putAside(cell);
    const fresh: Slot[] = [];
    this.slots = [];
    for (let index = from; index < to; index++) {
      let slot = old[index - first];
      if (!slot) {
        slot = { cell: this.spare.pop() ?? null, index, stale: true };
        fresh.push(slot);
      }
      this.slots.push(slot);
    }
    this.stack(fresh);
    for (const slot of all ? this.slots : fresh) this.putInPlace(slot);
    if (all) this.drawSoon();
    else if (!this.scrollBar.busy) for (const slot of fresh) this.draw(slot);
  }

  /** Returns the index of the first visible row, and the index after the last one. */
  private window(): [number, number] {
    if (!this.cellSize || !this.source) return [0, 0];
    const { lineSize, lineCount } = this;
    const at = this.scrollBar.value;
    const end = at + (this.isVertical ? this.height : this.width);
    const first = Math.max(0, Math.min(this.lineAfter(at), lineCount));
    let last = first;
    while (last < lineCount && this.lineStart(last) < end) last++;
    return [first * lineSize, Math.min(last * lineSize, this.rows.length)];
  }

  /** Puts the new cells into the right drawing order: if cells overlap, the cells of later rows are on top. */
  private stack(fresh: Slot[]) {
    const kept = this.slots.find((slot) => !fresh.includes(slot))?.index ?? -1;
    for (const { cell, index } of fresh) if (cell && index > kept) this.content.addChild(cell);
    for (const { cell, index } of [...fresh].reverse()) if (cell && index < kept) this.content.addChildAt(cell, 0);
  }

  private putInPlace({ cell, index }: Slot) {
    if (!cell) return;
    const { lineSize, cellSize, grid } = this;
    const along = this.lineStart(Math.floor(index / lineSize));
    const place = index % lineSize;
    standAtX(cell, this.isVertical ? place * (cellSize!.width + grid.spaceX) : along);
    standAtY(cell, this.isVertical ? along : place * (cellSize!.height + grid.spaceY));
  }

  // ---- drawing

  private redraw() {
    for (const slot of this.slots) slot.stale = true;
    this.drawSoon();
  }

  /**
   * Draws outdated rows before the stage is drawn again. If that takes too long, the remaining rows are drawn in later
   * frames.
   */
  private drawSoon() {
    timer.clear(this, this.drawSome);
    this.drawnIn = -1;
    this.scrollBar.busy = this.slots.some(({ stale }) => stale);
    if (!this.scrollBar.busy) return;
    timer.frameLoop(1, this, this.drawSome);
    timer.callLater(this, this.drawSome);
  }

  private drawSome() {
    if (this.drawnIn === timer.frame) return;
    this.drawnIn = timer.frame;
    const { slots } = this;
    const budget = (1000 / 60) * this.latterFrameRatio;
    const start = Math.floor(clock.now());
    let drawn = 0;
    for (const slot of slots) {
      if (!slot.stale) continue;
      if (drawn++ && Math.floor(clock.now()) - start > budget) return;
      this.draw(slot);
      // If drawing the row has changed the list, the next frame continues with the new cells.
      if (slots !== this.slots || this.destroyed) return;
    }
    timer.clear(this, this.drawSome);
    this.scrollBar.busy = false;
  }

  private draw(slot: Slot) {
    const { index } = slot;
    const cell = this.cellOf(slot);
    slot.stale = false;
    cell.visible = true;
    const row = this.rows[index];
    const isOther = cell.dataSource !== row;
    if (isOther && cell.dataSource !== null) engineHooks.rowChanged?.(cell);
    cell.dataSource = row;
    runCallback(this.renderHandler, cell, index);
    if (isOther) hideOldPictures(cell);
    this.showSelected(slot);
  }

  // ---- selection

  /** Index of the selected row, or -1. */
  get selectedIndex() {
    return this.selection.index;
  }

  set selectedIndex(index: number) {
    if (!this.destroyed) this.selection.change(index, this.showSelection, () => this.selectHandler);
  }

  private readonly showSelection = () => {
    for (const slot of this.slots) this.showSelected(slot);
    // Draw all rows again, because in many lists `renderHandler` draws the selected row differently.
    this.redraw();
    this.event(NodeEvent.Select, this.selectedIndex);
  };

  private showSelected({ cell, index }: Slot) {
    if (cell) lookOf(cell, index === this.selectedIndex ? selectedLook : undefined);
  }

  // ---- pointer events of cells

  private onCellEvent(event: PointerEvent, type: (typeof mouseEvents)[number]) {
    if (this.destroyed) return;
    let cell: Node | null = event.target;
    while (cell && cell.parent !== this.content) cell = cell.parent;
    const slot = this.slots.find((other) => other.cell === cell);
    if (!cell || !slot) return;
    const { index } = slot;
    Object.assign(event, { type, currentTarget: cell });
    const taps = type === NodeEvent.Tap || type === 'rightclick';
    if (taps && this.selectEnable) this.selectedIndex = index;
    else if (index !== this.selectedIndex) {
      if (taps || type === NodeEvent.Over) lookOf(cell, hoverLook);
      else if (type === NodeEvent.Out) lookOf(cell, undefined);
    }
    if (!this.destroyed) runCallback(this.mouseHandler, event, index);
  }

  // ---- scrolling

  /** Index of the first visible row. */
  get startIndex() {
    return this.slots[0]?.index ?? 0;
  }

  /** Scrolls until this row is the first visible one, or until the end of the list. */
  scrollTo(index: number) {
    this.scrollBar.value = this.placeOf(index);
  }

  /** Scrolls smoothly to a row. The callback runs when the row is reached. */
  tweenTo(index: number, ms = 200, complete?: Callback) {
    this.scrollBar.stop();
    const value = Math.min(this.placeOf(index), this.scrollBar.max);
    Tween.to(this.scrollBar, { value }, ms, { ease: 'cubicOut', complete });
  }

  private placeOf(index: number) {
    this.catchUp();
    return this.lineStart(Math.floor(Math.max(0, index) / this.lineSize));
  }

  protected override onDestroy() {
    this.slots = [];
  }
}

function fitting(room: number, size: number, space: number) {
  return Math.max(1, Math.floor((room + space) / Math.max(1, size + space)));
}

function makeCell(source: CellSource): Node {
  return source.prototype instanceof Node ? new (source as new () => Node)() : (source as () => Node)();
}

/** Shows the picture `selectBox` of a cell in the state `look`, or hides the picture if `look` is undefined. */
function lookOf(cell: Node, look: number | undefined) {
  const box = cell.getChildByName<Node & { index?: number }>('selectBox');
  if (!box) return;
  box.visible = look !== undefined;
  if (look !== undefined && 'index' in box) box.index = look;
}
