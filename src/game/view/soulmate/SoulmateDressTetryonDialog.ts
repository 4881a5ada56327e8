/** Dialog that shows a soulmate in new clothes. The player can unlock the clothes with an item. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type Skeleton } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { SoulmateDressTetryonDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateDressTetryonDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { SoulmateClothingRefMgr } from '../../../model/plot/config/SoulmateClothingRefMgr';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { rangeLines, showLines } from './rangeLines';

/**
 * Shows the clothes on the soulmate, with their attributes and their price, and handles the
 * unlocking. The arguments name the soulmate and the clothes, and the id of the clothes is also
 * the id of the item that pays for them. A tap on the button sends the request or shows the
 * missing item. The dialog reacts to the server's reply by closing, and to changes in the bag by
 * drawing the price again.
 */
type Args = readonly [soulmateRefId: number, clothingRefId: number];

declare global {
  interface ScreenArgs {
    SoulmateDressTetryonDialog: Args;
  }
}

/**
 * Scale of the figure, applied in the callback that receives its skeleton.
 */
const FIGURE = 0.4;

export class SoulmateDressTetryonDialog extends BaseMediator<SoulmateDressTetryonDialogUI> {
  static override readonly NAME = 'SoulmateDressTetryonDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateDressTetryonDialogUI;

  /**
   * Builds a new item at each access: one piece of the item with the same id as the clothes.
   */
  private get cost() {
    return new ItemVO(this.getArgs<'SoulmateDressTetryonDialog'>()[1], 1);
  }

  override onInitUI() {
    const { view } = this;
    const [, refId] = this.getArgs<'SoulmateDressTetryonDialog'>();
    const row = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(refId);
    // The soulmate is taken from the table row of the clothes, not from the first argument.
    // Without a row, the id is 0 and the list of attributes is empty.
    const soulmateRefId = row?.soulmateRefId ?? 0;
    // Attributes with a value of 0 are left out, so the list names just what the clothes improve.
    showLines(view.listAttr, row ? rangeLines(row).filter(([, value]) => value > 0) : []);
    DressHelper.putMaleModel(refId, view.boxCharacter, (figure: Skeleton) => figure.scale.set(FIGURE));
    view.lblName.text = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)?.name ?? '';
    this.showCost();
    // Also false if the player does not have this soulmate, in which case the button to unlock is
    // shown.
    const isActive = !!SoulmateProxy.re.getSoulmateInfo(soulmateRefId)?.activeClothes(refId);
    view.img.visible = !isActive;
    view.imgHas.visible = isActive;
    view.btn.visible = !isActive;
    view.btn.on(NodeEvent.Tap, this, this.onActivate);
  }

  /**
   * Separate from `onInitUI` because the bag can change while the dialog is open. Colour and label
   * follow the same check: with 0 of 1 the number is red and the button gets its other label.
   */
  private showCost() {
    const { view, cost } = this;
    view.item.setData(cost);
    view.lblNum.text = cost.getBriefBagCount();
    view.lblNum.color = cost.isEnough ? '#3c8a4a' : '#d12020';
    view.lblTotal.text = `/${cost.count}`;
    view.btn.label = cost.isEnough ? Lang.p625 : Lang.m201;
  }

  private onActivate() {
    if (this.cost.isEnough)
      SoulmateProxy.re.sendSoulmateClothingActive(...this.getArgs<'SoulmateDressTetryonDialog'>());
    else ItemUtils.showCustomItemDetail(this.cost);
  }

  /**
   * The dialog closes on the reply and not on the tap, so it stays open while the request is under
   * way.
   */
  protected override readonly reactions: Reactions = {
    [CmdCode.SoulmateClothingActive]: () => {
      this.onBtnClose();
      UIHelper.showTips(Lang.c65);
    },
    [CmdCode.ItemBc]: () => this.showCost(),
  };
}
