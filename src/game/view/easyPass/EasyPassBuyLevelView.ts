/**
 * Dialog where the player buys levels of the battle pass (通行证) instead of doing tasks, and gets the rewards for these
 * levels at once.
 */
import { ColorConsts } from '../../../core/defs/Colors';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { EasyPassBuyLevelViewUI } from '../../../gen/ui/ui/easyPass/EasyPassBuyLevelViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { EasyPassProxy } from '../../../model/easyPass/EasyPassProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';
import { levelRewards } from './levelRewards';

declare global {
  interface ScreenArgs {
    /** Argument of this dialog: the name of the screen from which the player opened it. */
    EasyPassBuyLevelView: string;
  }
}

/**
 * The three buttons for the number go through choose, which limits it and redraws the target
 * level, the rewards and the price. The confirm button then sends the number that was chosen last.
 */
export class EasyPassBuyLevelView extends BaseMediator<EasyPassBuyLevelViewUI> {
  static override readonly NAME = 'EasyPassBuyLevelView';
  static override readonly fnId = eFnId.easyPass;
  override readonly layout = EasyPassBuyLevelViewUI;

  /**
   * Lies between 1 and `most`, but is 0 when no level is left to buy.
   */
  private selectNum = 1;

  override onInitUI() {
    const { btnMinus, btnPlus, btnMax, btnConfirm } = this.view;
    btnMinus.on(NodeEvent.Tap, this, () => this.choose(this.selectNum - 1));
    btnPlus.on(NodeEvent.Tap, this, () => this.choose(this.selectNum + 1));
    btnMax.on(NodeEvent.Tap, this, () => this.choose(this.most));
    btnConfirm.on(NodeEvent.Tap, this, this.confirm);
    this.choose(1);
  }

  private get most() {
    return EasyPassProxy.re.getMaxLevel() - EasyPassProxy.re.getLevel();
  }

  /**
   * Price of one level, as a list with at most one item, because the checks of the player's goods
   * take a list.
   */
  private get price() {
    return ItemUtils.design2itemList(EasyPassProxy.re.getTypeRef()?.levelCost).slice(0, 1);
  }

  private choose(count: number) {
    const { re } = EasyPassProxy;
    const { lbDesc, lbCount, list, btnMinus, btnPlus, btnMax } = this.view;
    const { most } = this;
    // The upper limit is applied last and therefore wins. At level 12 of 50, `most` is 38: a count
    // of 40 becomes 38, and 0 becomes 1. At level 50, `most` is 0, and so is the result.
    this.selectNum = Math.min(most, Math.max(1, count));
    const level = re.getLevel() + this.selectNum;
    // Leaves out the current level and includes the target. At level 12 with 3 levels chosen,
    // these are the rows for 13, 14 and 15.
    const bought = re.getRewardRefs().filter((row) => row.level > re.getLevel() && row.level <= level);
    lbDesc.text = StringUtil.format(Lang.p353, level);
    lbCount.text = String(this.selectNum);
    btnMinus.gray = this.selectNum <= 1;
    btnPlus.gray = btnMax.gray = this.selectNum >= most;
    listGoods(list, levelRewards(bought, ['baseReward', 'advancedReward']));
    this.showPrice();
  }

  /** Updates the price, because its colour shows whether the player has enough items to pay it. */
  protected override readonly reactions = onAny([CmdCode.ItemBc], () => this.showPrice());

  /**
   * Called by choose and also when items change. It multiplies the price of one level by the
   * chosen number, so 3 levels at 50 each show 150. Without a price, the old display stays.
   */
  private showPrice() {
    const { imgPrice, lbPrice } = this.view;
    const [price] = this.price;
    if (!price) return;
    imgPrice.skin = price.getItemIcon();
    lbPrice.text = MathUtil.brief(price.count * this.selectNum);
    lbPrice.color = ItemUtils.isCostEnough([price], this.selectNum) ? '#5a3a22' : ColorConsts.RED;
  }

  /**
   * The check for levels left comes first, because the chosen number is 0 at the highest level and
   * there would be nothing to pay. If the player lacks items, the dialog stays open with its
   * selection.
   */
  private confirm(event: PointerEvent) {
    const { selectNum, most, price } = this;
    if (most <= 0) return UIHelper.showTips(Lang.p352);
    if (!ItemUtils.checkAndShowConsumeEnough(price, selectNum, 1, event)) return;
    EasyPassProxy.re.sendDynamicEasyPassBuyLevel(selectNum);
    this.destroy();
  }
}
