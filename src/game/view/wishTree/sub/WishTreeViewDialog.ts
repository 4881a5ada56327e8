/**
 * Dialog that shows which garments players can draw from a prize pool of the wish tree: suits on one tab, single
 * garments on the other.
 */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, timer } from '../../../../engine';
import { WishTreeViewDialogUI } from '../../../../gen/ui/ui/wishtree/sub/WishTreeViewDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { WishTreeViewItem } from '../item/WishTreeViewItem';
import { type GarmentGroup, garmentsOf, inOrder, singlesIn, suitsIn } from './poolGarments';

declare global {
  interface ScreenArgs {
    WishTreeViewDialog: number;
  }
}

const GAP = 5;
/** Milliseconds until the next group of single garments appears. */
const DELAY = 50;

export class WishTreeViewDialog extends BaseMediator<WishTreeViewDialogUI> {
  static override readonly NAME = 'WishTreeViewDialog';
  override readonly layout = WishTreeViewDialogUI;

  private suits: GarmentGroup[] = [];
  private singles: GarmentGroup[] = [];

  override onInitUI() {
    const { btnSuit, btnSingle, listSuit } = this.view;
    const garments = garmentsOf(this.getArgs<'WishTreeViewDialog'>());
    this.suits = suitsIn(garments).sort(inOrder);
    this.singles = singlesIn(garments).sort(inOrder);
    this.setTitle(Lang.Lang.lb72);
    listSuit.itemRender = WishTreeViewItem;
    listSuit.enableAutoCellSize((group: GarmentGroup) => WishTreeViewItem.heightOf(group));
    listSuit.renderHandler = (cell: WishTreeViewItem, index: number) => cell.setData(this.suits[index]);
    btnSuit.on(NodeEvent.Tap, this, () => this.choose(true));
    btnSingle.on(NodeEvent.Tap, this, () => this.choose(false));
    this.choose(true);
  }

  private choose(isSuits: boolean) {
    const { btnSuit, btnSingle, listSuit, panelSingle, lbEmpty } = this.view;
    btnSuit.selected = listSuit.visible = isSuits;
    btnSingle.selected = panelSingle.visible = !isSuits;
    lbEmpty.visible = !(isSuits ? this.suits : this.singles).length;
    timer.clearAll(this);
    panelSingle.content.destroyChildren();
    if (isSuits) listSuit.array = this.suits;
    else this.showSingles();
  }

  /** Adds the groups of garments that belong to no suit. The groups appear one after another, from the top. */
  private showSingles() {
    const { panelSingle } = this.view;
    panelSingle.scrollTo(0, 0);
    let y = 0;
    for (const [index, group] of this.singles.entries()) {
      const top = y;
      y += WishTreeViewItem.heightOf(group) + GAP;
      const add = () => {
        const box = new WishTreeViewItem();
        box.setData(group);
        panelSingle.addChild(box).y = top;
      };
      timer.once(DELAY * index, this, add);
    }
  }
}
