/**
 * List entry for a level of the battle pass, with rewards for everybody and rewards for owners of the advanced pass.
 */
import { Lang } from '../../../../core/text/Lang';
import type { PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { EasyPassRewardItemUI } from '../../../../gen/ui/ui/easyPass/item/EasyPassRewardItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { EasyPassProxy } from '../../../../model/easyPass/EasyPassProxy';
import type { EasyPassLevelRewardRef } from '../../../../model/easyPass/easyPassTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { stillCounts } from '../../activity/claimRow';
import { listGoods } from '../../item/item/listGoods';

export class EasyPassRewardItem extends EasyPassRewardItemUI {
  override $varName = 'EasyPassRewardItem';
  private row!: EasyPassLevelRewardRef;

  constructor() {
    super();
    ClickEffect.onTap(this.btnTake, this, this.take);
  }

  setData(row: EasyPassLevelRewardRef) {
    this.row = row;
    const { isAhead, canTakeBase, canTakePlus, isReady } = this;
    const hasAll = !isAhead && !canTakeBase && !canTakePlus;
    const isDone = hasAll || (!isAhead && !isReady && !this.isOnSale);
    const base = ItemUtils.design2itemList(row.baseReward);
    const plus = ItemUtils.design2itemList(row.advancedReward);
    this.lbLevel.text = `LV${row.level}`;
    this.imgBg.skin = isReady ? 'ui/common/row_on.png' : 'ui/common/row.png';
    listGoods(this.listBase, base);
    listGoods(this.listPlus, plus);
    this.imgLock.visible = !EasyPassProxy.re.isBuyPass() && plus.length > 0;
    this.imgBaseGot.visible = !isAhead && !canTakeBase && base.length > 0;
    this.imgPlusGot1.visible = hasAll && plus.length > 0;
    this.imgPlusGot2.visible = hasAll && plus.length > 1;
    this.imgDone.visible = isDone && (hasAll || base.length > 0);
    this.btnTake.visible = !isDone;
    this.btnTake.gray = isAhead;
    this.btnTake.label = isAhead || canTakeBase ? Lang.p343 : Lang.p347;
    RPMgr.setIcon(isReady, this.btnTake);
  }

  /** True if the player hasn't reached this level yet. */
  private get isAhead() {
    return EasyPassProxy.re.getLevel() < this.row.level;
  }

  private get canTakeBase() {
    return EasyPassProxy.re.canTakeBaseReward(this.row);
  }

  /**
   * True if this level has an unclaimed reward of the advanced pass. Doesn't check whether the player owns that pass.
   */
  private get canTakePlus() {
    return EasyPassProxy.re.canTakePlusReward(this.row);
  }

  /** True while the advanced pass can be bought, which is until the battle pass ends. */
  private get isOnSale() {
    return stillCounts(EasyPassProxy.re.info?.activityId ?? '');
  }

  /** True if the player can claim a reward of this level now. */
  private get isReady() {
    return !this.isAhead && (this.canTakeBase || (this.canTakePlus && EasyPassProxy.re.isBuyPass()));
  }

  private take({ target }: PointerEvent) {
    if (this.isAhead) return UIHelper.showTips(Lang.p348);
    if (this.isReady) EasyPassProxy.re.sendDynamicEasyPassTakeLevelReward(this.row.level);
    else if (!this.isOnSale) UIHelper.showTips(Lang.p510);
    else if (this.canTakePlus) ViewMgr.it.pushFrom(target, 'EasyPassBuyPassView', 'EasyPassView');
  }
}
