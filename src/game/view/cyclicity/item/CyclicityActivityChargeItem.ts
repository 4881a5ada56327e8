/** List entry for a reward that the player gets for payments during the lantern fair (走马灯会). */
import { Lang } from '../../../../core/text/Lang';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import type { CyclicityActivityChargeRef } from '../../../../model/cyclicity/cyclicityTables';
import { CyclicityRow } from './CyclicityRow';

/**
 * Compares the player's `chargeVipExp` with the `vipExp` that the row asks for, and hands the
 * result to `draw` of the base class. A tap claims a reached reward, and otherwise opens the
 * screen for payments. `setData` has to run first, because the check and the tap both use the
 * stored row.
 */
export class CyclicityActivityChargeItem extends CyclicityRow {
  override $varName = 'CyclicityActivityChargeItem';
  private row!: CyclicityActivityChargeRef;

  private get isReached() {
    return CyclicityActivityProxy.re.chargeVipExp >= this.row.vipExp;
  }

  setData(row: CyclicityActivityChargeRef) {
    this.row = row;
    const { refId, desc, reward, vipExp, showProgress } = row;
    const { chargeVipExp, chargeReward } = CyclicityActivityProxy.re;
    const isClaimed = chargeReward.includes(refId);
    const canClaim = this.isReached && !isClaimed;
    // Progress is converted to the scale of `showProgress`. With a `vipExp` of 300 and a
    // `showProgress` of 30, a player at 150 sees 30 * 150 / 300 = 15 of 30.
    this.draw({
      desc,
      reward,
      isClaimed,
      canClaim,
      ...(canClaim ? { button: Lang.p200 } : this.wayOn),
      done: (showProgress * chargeVipExp) / vipExp,
      target: showProgress,
    });
  }

  protected onTap() {
    if (!this.isReached) return UIHelper.showRechargeDiamondView();
    void CyclicityActivityProxy.re.sendCyclicityActivityTakeChargeReward(this.row.refId);
  }
}
