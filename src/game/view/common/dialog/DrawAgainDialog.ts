/** What a draw has brought, over a strip of buttons: to draw once more, and what else the feature offers there. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { WishTreeBtnItemUI } from '../../../../gen/ui/ui/wishtree/item/WishTreeBtnItemUI';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { ItemRewardDialog } from './ItemRewardDialog';

interface Stack {
  id: number;
  count: number;
}

export abstract class DrawAgainDialog extends ItemRewardDialog {
  /** Sets what the strip shows: its texts, its costs, its other button. */
  protected abstract fillStrip(strip: WishTreeBtnItemUI): void;

  protected abstract drawAgain(event: PointerEvent): void;

  protected override fillList(extraHeight: number) {
    const strip = new WishTreeBtnItemUI();
    super.fillList(extraHeight + strip.height);
    const { listItem, boxContainer } = this.view;
    listItem.height -= strip.height;
    boxContainer.height = strip.height;
    // The panel ends above the box.
    boxContainer.bottom = 44;
    boxContainer.addChild(strip).centerX = 0;
    strip.btnAgain.on(NodeEvent.Tap, this, this.drawAgain);
    this.fillStrip(strip);
  }

  /** Up to two stacks, in the order in which they are taken; none says that it is free. */
  protected showCosts(strip: WishTreeBtnItemUI, costs: readonly Stack[]) {
    const places = [
      { box: strip.box1, icon: strip.imgTenCost, label: strip.lbTenCost },
      { box: strip.box2, icon: strip.imgTenCost1, label: strip.lbTenCost1 },
    ];
    strip.lbTip.visible = !costs.length;
    strip.imgCostBg.visible = costs.length > 0;
    for (const [index, { box, icon, label }] of places.entries()) {
      const cost = costs[index];
      box.visible = !!cost;
      if (!cost) continue;
      icon.skin = PathUtil.getItem(cost.id);
      label.text = MathUtil.brief(cost.count);
    }
  }
}
