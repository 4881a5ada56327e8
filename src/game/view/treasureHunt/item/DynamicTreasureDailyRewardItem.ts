/**
 * List entry for an extra reward in the treasure hunt (寻宝). Players can claim it after a certain number of prize draws
 * on the same day.
 */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { RPMgr } from '../../../../framework/RPMgr';
import { TreasureDailyRewardItemUI } from '../../../../gen/ui/ui/treasure/item/TreasureDailyRewardItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { DynamicTreasureProxy } from '../../../../model/treasureHunt/DynamicTreasureProxy';
import type { TreasureDailyRewardRef } from '../../../../model/treasureHunt/DynamicTreasureRefMgr';
import { listGoods } from '../../item/item/listGoods';

/**
 * Shows one reward row and sends the claim for it. setData compares the row with the player's
 * draws today, draws the result and stores what the tap handler needs, so it must run before a tap
 * can claim anything, and again after the proxy's data has changed.
 */
export class DynamicTreasureDailyRewardItem extends TreasureDailyRewardItemUI {
  override $varName = 'DynamicTreasureDailyRewardItem';
  private refId = 0;
  private activityId = '';
  private canTake = false;

  constructor() {
    super();
    // Registered once, and reads the fields at the time of the tap, so a later setData with
    // another row needs no new handler.
    ClickEffect.onTap(this.btnConfirm, this, () => {
      // With too few draws the button is gray but still visible, so this check keeps such a tap
      // from sending a claim.
      if (!this.canTake) return;
      DynamicTreasureProxy.re.sendDynamicTreasureDailyReward(this.activityId, this.refId);
    });
  }

  setData({ refId, number, reward }: TreasureDailyRewardRef, activityId: string) {
    const { countDaily, rewardList } = DynamicTreasureProxy.re;
    const [isTaken, isReached] = [rewardList.includes(refId), countDaily >= number];
    this.refId = refId;
    this.activityId = activityId;
    this.canTake = isReached && !isTaken;
    listGoods(this.listReward, reward);
    this.lbName.text = StringUtil.format(Lang.p796, number);
    // 3 draws of 10 give "(3/10)" in red. The count is not capped, so 12 draws give "(12/10)".
    this.lbProgress.text = `(${countDaily}/${number})`;
    this.lbProgress.color = isReached ? ColorConsts.GREEN7 : ColorConsts.RED;
    this.imgGot.visible = isTaken;
    this.btnConfirm.visible = !isTaken;
    this.btnConfirm.label = Lang.p200;
    this.btnConfirm.gray = !isReached;
    RPMgr.setIcon(this.canTake, this.btnConfirm);
  }
}
