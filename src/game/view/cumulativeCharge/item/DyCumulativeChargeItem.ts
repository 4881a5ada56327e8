/**
 * List entry for a reward that players get after enough payments (累充豪礼). Its button claims the reward, or opens the
 * top-up screen.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { DyCumulativeChargeItemUI } from '../../../../gen/ui/ui/cumulativeCharge/item/DyCumulativeChargeItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { DynamicActivityVO } from '../../../../model/activity/DynamicActivityVO';
import {
  ChargeState,
  type CumulativeTier,
  DyCumulativeChargeProxy,
} from '../../../../model/cumulativeCharge/DyCumulativeChargeProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { listGoods } from '../../item/item/listGoods';

/**
 * Shows one reward tier with the player's progress, and handles the tap on its button. `setData`
 * stores the row and draws it, and `onClick` later works with the stored row. Both get the tier's
 * state from the proxy through the `state` getter, so the entry keeps no copy of its own that
 * could become outdated.
 */
export interface ChargeRow {
  activity: DynamicActivityVO;
  tier: CumulativeTier;
}

export class DyCumulativeChargeItem extends DyCumulativeChargeItemUI {
  override $varName = 'DyCumulativeChargeItem';
  /**
   * Not set until the first `setData`, so `state` and `onClick` must not run before it.
   */
  private row!: ChargeRow;

  constructor() {
    super();
    this.btnGo.visible = this.lbVip.visible = false;
    // Added once here and not in `setData`, which may run many times for one entry and would then
    // add the handler again.
    this.btnTake.on(NodeEvent.Tap, this, this.onClick);
  }

  private get state() {
    return DyCumulativeChargeProxy.re.getState(this.row.activity, this.row.tier);
  }

  setData(row: ChargeRow) {
    this.row = row;
    const { state } = this;
    const { desc, vipExp, reward } = row.tier;
    // Shows progress after the description: 30 of 60 appears as "(30/60)".
    this.lbName.text = `${desc}(${DyCumulativeChargeProxy.re.getCharged(row.activity)}/${vipExp})`;
    listGoods(this.listReward, reward);
    this.imgDone.visible = state === ChargeState.Claimed;
    this.btnTake.visible = state !== ChargeState.Claimed;
    // Tiers that can't be claimed yet keep the button with another label, since a tap then leads
    // to the top-up screen.
    this.btnTake.label = state === ChargeState.Claimable ? Lang.p200 : Lang.p202;
    RPMgr.setIcon(state === ChargeState.Claimable, this.btnTake);
  }

  private onClick({ target }: PointerEvent) {
    const { activity, tier } = this.row;
    // Asks for the state again at the tap, because it may have changed since the entry was drawn.
    if (this.state === ChargeState.Claimable) {
      DyCumulativeChargeProxy.re.sendDyCumulativeChargeTakeReward(activity.activityId, tier.refId);
      return;
    }
    BeMgr.it.bindView('RechargeDiamondView', BeTransVO.create(target));
    UIHelper.showRechargeDiamondView(eFnId.dyLimitBuyGift);
  }
}
