/**
 * Base class for dialogs that show the rewards of a prize draw. Buttons below the rewards let the player draw again.
 */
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
  /** Subclasses set the texts and prices in the strip below the rewards here, and may show its wardrobe button. */
  protected abstract fillStrip(strip: WishTreeBtnItemUI): void;

  protected abstract drawAgain(event: PointerEvent): void;

  protected override fillList(extraHeight: number) {
    const strip = new WishTreeBtnItemUI();
    super.fillList(extraHeight + strip.height);
    const { listItem, boxContainer } = this.view;
    listItem.height -= strip.height;
    boxContainer.height = strip.height;
    // Keeps the strip inside the background picture, which ends above the dialog's lower edge.
    boxContainer.bottom = 44;
    boxContainer.addChild(strip).centerX = 0;
    strip.btnAgain.on(NodeEvent.Tap, this, this.drawAgain);
    this.fillStrip(strip);
  }

  /** Shows which items the next prize draw costs. If `costs` is empty, shows that the draw is free. */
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
