/** Pages in one place, of which one shows: the children named item0, item1 … */
import type { Callback } from '../Handler';
import { Node } from '../Node';
import { Selection } from './Selection';

export class ViewStack extends Node {
  /** Runs with the index when another page shows. */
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

  /** Puts a page behind the others. */
  addItem(page: Node) {
    page.name = `item${this.items.length}`;
    this.addChild(page);
  }

  /** -1: none. */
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
