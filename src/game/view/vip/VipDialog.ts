/** Dialog that tells the player which VIP level unlocks a feature, and what else this level gives. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { NodeEvent } from '../../../engine';
import { VipDialogUI } from '../../../gen/ui/ui/vip/VipDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { VipProxy } from '../../../model/vip/VipProxy';
import { listGoods } from '../item/item/listGoods';
import { showProgress } from './vipProgress';

/** Description of the locked feature, and the VIP level that unlocks it. */
type Args = [text: string, level: number];

declare global {
  interface ScreenArgs {
    VipDialog: Args;
  }
}

/**
 * Everything is filled in once, from the arguments and the config row of the level. No reactions
 * are declared here, so later changes of the player's VIP level don't redraw it.
 */
export class VipDialog extends BaseMediator<VipDialogUI> {
  static override readonly NAME = 'VipDialog';
  override readonly layout = VipDialogUI;

  override onInitUI() {
    const { lbReach, lbNeed, lbFn, listReward, htmlDec, btnGo } = this.view;
    const [text, level] = this.getArgs<'VipDialog'>();
    // May be undefined for a level without a config row. The name of the level and the feature
    // text still appear then, while the description stays empty.
    const row = VipProxy.re.getVipRef(level);
    const goods = ItemUtils.design2itemList(row?.rewardBuy);
    showProgress(this.view);
    // Must stay after showProgress, which works on the same view, so that the label ends up hidden
    // whatever that call does with it.
    lbReach.visible = false;
    lbNeed.text = `VIP${level}`;
    lbFn.text = text;
    listGoods(listReward, goods);
    GameUtil.setListItemMiddle(listReward, goods.length, 4);
    ToolHtmlText.setHtml(htmlDec, row?.dec ?? '');
    btnGo.on(NodeEvent.Tap, this, this.onGo);
  }

  /**
   * Opens the recharge screen and closes this dialog, so the player doesn't return to it
   * afterwards.
   */
  private onGo() {
    UIHelper.showRechargeDiamondView(eFnId.diamondsRecharge);
    this.destroy();
  }
}
