/** Base class of tabs and radio groups: several buttons, of which one is selected. */
import type { Callback } from '../Handler';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import type { PointerEvent } from '../Pointer';
import type { Button } from './Button';
import { Selection } from './Selection';
import { standAtX, standAtY } from './stand';

/** Properties that the group passes on to the buttons that it creates, with their default values. */
const look = {
  skin: '',
  stateNum: 1,
  sizeGrid: '',
  labelSize: 0,
  labelFont: '',
  labelColors: '',
  labelStroke: 0,
  labelStrokeColor: '',
  labelPadding: '',
};
type Look = typeof look;

/** Member of a group: a button, or any other control that can be selected. */
export type GroupItem = Node & { selected: boolean };

export abstract class ButtonGroup extends Node {
  declare skin: string;
  declare stateNum: number;
  declare sizeGrid: string;
  declare labelSize: number;
  declare labelFont: string;
  declare labelColors: string;
  declare labelStroke: number;
  declare labelStrokeColor: string;
  declare labelPadding: string;

  /** Runs with the new index when another button is selected. */
  selectHandler: Callback | null = null;

  private readonly selection = new Selection();
  private readonly look: Look = { ...look };
  private names = '';
  private gap = 0;
  private way = 'horizontal';
  /** Buttons that the group has created from labels. Properties of the group, such as `skin`, apply to them. */
  private made: Button[] = [];
  /** Buttons that code has added. The group places them; buttons from the layout keep their own position. */
  private readonly lined = new Set<Node>();

  constructor() {
    super();
    this.mouseThrough = true;
    this.on(NodeEvent.Tap, this, this.onTap);
  }

  protected abstract makeButton(): Button;

  // ---- buttons

  /** The group's buttons: its children with the names item0, item1 and so on. */
  get items(): Button[] {
    return this.children
      .filter(({ name }) => /^item\d+$/.test(name))
      .sort((a, b) => Number(a.name.slice(4)) - Number(b.name.slice(4))) as Button[];
  }

  /** Adds a button at the end, and returns its index. If `item` is a text, creates a button with this label. */
  addItem(item: GroupItem | string): number {
    const { length } = this.items;
    const button = typeof item === 'string' ? this.make(item) : item;
    button.name = `item${length}`;
    this.lined.add(button);
    this.addChild(button);
    this.arrange();
    return length;
  }

  delItem(item: Node) {
    const { items, selectedIndex } = this;
    const index = items.indexOf(item as Button);
    if (index < 0) return;
    this.removeChild(item);
    items.splice(index, 1);
    items.forEach((button, place) => {
      button.name = `item${place}`;
    });
    this.made = this.made.filter((button) => button !== item);
    this.lined.delete(item);
    this.arrange();
    if (index < selectedIndex || selectedIndex === items.length) this.selectedIndex = selectedIndex - 1;
    else this.showSelected();
  }

  /** Labels of the buttons, separated by commas. Setting this property creates a button for each label. */
  get labels(): string {
    return this.names;
  }

  set labels(value: string) {
    this.names = value ?? '';
    for (const button of this.made) {
      this.lined.delete(button);
      button.destroy();
    }
    this.made = [];
    if (this.names) for (const name of this.names.split(',')) this.addItem(name);
  }

  private make(label: string): Button {
    const button = this.makeButton();
    button.label = label;
    for (const key in this.look) this.dress(button, key as keyof Look);
    this.made.push(button);
    return button;
  }

  private dress(button: Button, key: keyof Look) {
    if (this.look[key] !== look[key]) Object.assign(button, { [key]: this.look[key] });
  }

  /** Returns a property that the group passes on to its buttons, such as `labelSize`. */
  lookOf<K extends keyof Look>(key: K): Look[K] {
    return this.look[key];
  }

  setLook<K extends keyof Look>(key: K, value: Look[K]) {
    this.look[key] = value;
    for (const button of this.made) this.dress(button, key);
    this.arrange();
  }

  // ---- layout

  get space() {
    return this.gap;
  }

  set space(value: number) {
    this.gap = Number(value) || 0;
    this.arrange();
  }

  get direction() {
    return this.way;
  }

  set direction(value: string) {
    this.way = value;
    this.arrange();
  }

  /**
   * Lines up the buttons that were added by code: each follows the button before it. Buttons from the layout stay where
   * they are.
   */
  private arrange() {
    const isRow = this.way === 'horizontal';
    let at = 0;
    for (const item of this.items) {
      if (!item.visible) continue;
      if (this.lined.has(item)) (isRow ? standAtX : standAtY)(item, at);
      at = isRow ? item.x + item.displayWidth : item.y + item.displayHeight;
      at += this.gap;
    }
  }

  override childResized(child: Node) {
    this.arrange();
    super.childResized(child);
    this.showSelected();
  }

  // ---- selection

  /** Index of the selected button, or -1. */
  get selectedIndex() {
    return this.selection.index;
  }

  set selectedIndex(index: number) {
    if (!this.destroyed) this.selection.change(index, this.showSelection, () => this.selectHandler);
  }

  private readonly showSelection = () => {
    this.showSelected();
    this.event(NodeEvent.Select, this.selectedIndex);
  };

  private showSelected() {
    this.items.forEach((item, index) => {
      item.selected = index === this.selectedIndex;
    });
  }

  private onTap(event: PointerEvent) {
    let item: Node | null = event.target;
    while (item && item.parent !== this) item = item.parent;
    const index = this.items.indexOf(item as Button);
    if (index >= 0) this.selectedIndex = index;
  }
}

for (const key of Object.keys(look) as (keyof Look)[]) {
  Object.defineProperty(ButtonGroup.prototype, key, {
    get(this: ButtonGroup) {
      return this.lookOf(key);
    },
    set(this: ButtonGroup, value: never) {
      this.setLook(key, value);
    },
  });
}
