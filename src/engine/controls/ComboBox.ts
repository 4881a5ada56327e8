/** Button that shows the selected label, and opens a list to choose another one. */
import type { Callback } from '../Handler';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import type { PointerEvent } from '../Pointer';
import { Shape } from '../Shape';
import { stage } from '../Stage';
import { Label } from '../text/Label';
import { Button } from './Button';
import { List } from './List';
import { Selection } from './Selection';

const paper = { fill: 0xf7eedd, line: 0x8c6a45, lineWidth: 2 };
const edge = 6;

export class ComboBox extends Button {
  /** Runs with the new index when another label is selected. */
  selectHandler: Callback | null = null;
  /** How many labels the list shows without scrolling. */
  visibleNum = 6;

  private names: string[] = [];
  private readonly selection = new Selection();
  private drop: Node | null = null;

  constructor(skin = '') {
    super(skin);
    this.on(NodeEvent.Tap, this, this.turn);
  }

  /** All labels, separated by commas. */
  get labels(): string {
    return this.names.join(',');
  }

  set labels(value: string) {
    this.names = value ? String(value).split(',') : [];
    this.close();
    this.showLabel();
  }

  /** Index of the selected label, or -1. */
  get selectedIndex() {
    return this.selection.index;
  }

  set selectedIndex(index: number) {
    if (!this.destroyed) this.selection.change(index, this.showSelection, () => this.selectHandler);
  }

  get selectedLabel(): string {
    return this.names[this.selectedIndex] ?? '';
  }

  private readonly showSelection = () => {
    this.showLabel();
    this.event(NodeEvent.Select, this.selectedIndex);
  };

  private showLabel() {
    this.label = this.selectedLabel;
  }

  // ---- drop-down list

  get isOpen() {
    return !!this.drop;
  }

  private turn() {
    if (this.drop) this.close();
    else if (this.names.length) this.open();
  }

  /** Opens the list below the button, or above it if there isn't enough space below. */
  private open() {
    const list = this.makeList();
    const drop = new Node().size(this.width, list.height + edge * 2);
    drop.addChild(new Shape().drawRect(0, 0, drop.width, drop.height, paper, edge));
    drop.addChild(list);
    drop.mouseEnabled = true;
    const { x, y } = stage.toLocal({ x: 0, y: this.height }, this);
    const fits = y + drop.height <= stage.height;
    stage.addChild(drop.pos(x, fits ? y : stage.toLocal({ x: 0, y: 0 }, this).y - drop.height));
    this.drop = drop;
    stage.hooks.on(NodeEvent.Down, this, this.onStageDown);
  }

  private makeList() {
    const list = new List().pos(0, edge);
    const size = this.text.fontSize;
    list.itemRender = () => {
      const row = new Label().size(this.width, size * 1.8);
      return Object.assign(row, { align: 'center', valign: 'middle', fontSize: size, font: this.text.font });
    };
    list.repeatX = 1;
    list.repeatY = this.visibleNum;
    list.renderHandler = (row: Label, index: number) => {
      row.text = this.names[index];
      row.bold = index === this.selectedIndex;
    };
    list.selectEnable = true;
    list.selectHandler = (index: number) => {
      this.close();
      this.selectedIndex = index;
    };
    list.array = this.names;
    return list;
  }

  private close() {
    stage.hooks.off(NodeEvent.Down, this, this.onStageDown);
    this.drop?.destroy();
    this.drop = null;
  }

  /**
   * Closes the list after a press outside the list and the button. The event has no target if the press hits no node.
   */
  private onStageDown({ target }: PointerEvent) {
    if (!target?.isWithin(this) && !target?.isWithin(this.drop)) this.close();
  }

  protected override onStaged(staged: boolean) {
    super.onStaged(staged);
    if (!staged) this.close();
  }
}
