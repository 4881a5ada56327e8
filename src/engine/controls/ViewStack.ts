/** Tab pages of which only one is visible: the children with the names item0, item1 and so on. */
import type { Callback } from '../Handler';
import { Node } from '../Node';
import { Selection } from './Selection';

export class ViewStack extends Node {
  /** Runs with the new index when another page is shown. */
  selectHandler: Callback | null = null;
  private readonly selection = new Selection();

  get items(): Node[] {
    const pages: Node[] = [];
    for (let page = this.page(0); page; page = this.page(pages.length)) pages.push(page);
    return pages;
  }

  private page(index: number) {
    return this.getChildByName(`item${index}`);
  }

  /** Adds a page at the end. */
  addItem(page: Node) {
    page.name = `item${this.items.length}`;
    this.addChild(page);
  }

  /** Index of the visible page, or -1. */
  get selectedIndex() {
    return this.selection.index;
  }

  set selectedIndex(index: number) {
    if (!this.destroyed) this.selection.change(index, this.showSelected, () => this.selectHandler);
  }

  private readonly showSelected = () => {
    const name = `item${this.selectedIndex}`;
    for (const page of this.children) if (/^item\d+$/.test(page.name)) page.visible = page.name === name;
  };

  override childResized(child: Node) {
    this.showSelected();
    super.childResized(child);
  }
}
