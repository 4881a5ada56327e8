/**
 * List entry for a goal of a growth fund, such as a player level, with its free reward and the rewards for players who
 * bought the fund.
 */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { GrowFundItemUI } from '../../../../gen/ui/ui/growFund/item/GrowFundItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { type GrowFundItemVO, GrowFundState } from '../../../../model/growFund/GrowFundItemVO';
import { GrowFundProxy } from '../../../../model/growFund/GrowFundProxy';
import { GrowFundUtil } from '../../../../model/growFund/GrowFundUtil';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { GrowFundRewardItem } from './GrowFundRewardItem';

export class GrowFundItem extends GrowFundItemUI {
  override $varName = 'GrowFundItem';
  private step!: GrowFundItemVO;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.act);
  }

  setData(step: GrowFundItemVO) {
    this.step = step;
    this.lbName.text = step.getTitle();
    this.lbVip.text = step.getLvDesc();
    const isTaken = step.state === GrowFundState.Taken;
    const rewards = step.getReward().map((item) => ({ item, isTaken }));
    GameUtil.setList(this.listReward, rewards, GrowFundRewardItem);
    const [item] = step.getFreeReward();
    this.boxFree.visible = !!item;
    if (item) this.free.setData({ item, isTaken: step.isFreeRewardGot });
    this.imgBg.skin = step.canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.imgDone.visible = step.imgVisible;
    this.btnTake.visible = step.btnVisible;
    this.btnTake.disabled = this.btnTake.gray = step.btnDisable;
    this.btnTake.label = step.state === GrowFundState.FreeTaken ? Lang.Lang.j2 : Lang.Lang.j3;
    RPMgr.setIcon(step.canClaim, this.btnTake);
  }

  private act(event: PointerEvent) {
    const { step } = this;
    const activityId = step.getActivityId();
    if (step.state === GrowFundState.Locked) return this.unlock(event);
    if (step.state === GrowFundState.FreeTaken) {
      ViewMgr.it.pushFrom(event.target, 'GrowFundInvestView', [
        activityId,
        () => GrowFundUtil.growthFundBuy(activityId),
      ]);
      return;
    }
    GrowFundProxy.re.sendDynamicGrowFundReward(activityId, step.getRefId());
  }

  /**
   * Handles a tap on a locked reward. If the player has reached its milestone, says that they must buy the fund first.
   * Otherwise, opens a screen where they can reach the milestone.
   */
  private unlock(event: PointerEvent) {
    const { targetLocation } = this.step.getTaskRef();
    if (this.step.notBuyAndFinish) UIHelper.showTips(Lang.p436);
    else if (targetLocation) GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(targetLocation), event);
    else UIHelper.showRechargeDiamondView();
  }
}
