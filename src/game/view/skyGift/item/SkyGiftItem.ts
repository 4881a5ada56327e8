/** A row of the sky gift: a task, a streak's milestone, or a pack. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { SkyGiftItemUI } from '../../../../gen/ui/ui/skyGift/item/SkyGiftItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import type { SkyGiftActivityVO } from '../../../../model/skyGift/SkyGiftActivityVO';
import { SkyGiftProxy } from '../../../../model/skyGift/SkyGiftProxy';
import type { SkyGiftRechargeCountRef, SkyGiftRef, SkyGiftTaskRef } from '../../../../model/skyGift/skyGiftTables';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showProgress, showReward, showState, targetOf } from '../../activity/claimRow';

/** How far she is with a milestone: once it was claimed, a broken streak takes nothing back. */
export function milestoneState(state: SkyGiftActivityVO, { refId, type, day }: SkyGiftRechargeCountRef) {
  const streak = state.getRechargeCountTaskInfoVO(type);
  if (streak?.rewardedCountIds.includes(refId)) return TaskState.Finished;
  return streak && streak.continuityDays >= day ? TaskState.Achieved : TaskState.UnAccepted;
}

export class SkyGiftItem extends SkyGiftItemUI {
  override $varName = 'SkyGiftItem';
  private act: ((event: PointerEvent) => unknown) | null = null;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, (event: PointerEvent) => this.act?.(event));
  }

  private stateOf(activityId: string) {
    return SkyGiftProxy.re.getSkyGiftActivityVO(activityId);
  }

  setTaskData({ refId, taskdesc, finshConditior, reward }: SkyGiftTaskRef, activityId: string) {
    const state = this.stateOf(activityId);
    this.boxPrice.visible = false;
    showReward(this, taskdesc, reward);
    showProgress(this, state?.getSkyGiftTaskInfoProgress(refId) ?? 0, targetOf(finshConditior));
    showState(this, state?.getSkyGiftTaskInfoState(refId) ?? TaskState.UnAccepted);
    this.act = ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.SkyGiftTaskReward);
      SkyGiftProxy.re.sendSkyGiftTaskReward(activityId, refId);
    };
  }

  setRechargeCountData(row: SkyGiftRechargeCountRef, activityId: string) {
    const state = this.stateOf(activityId);
    const type = state?.getSkyGiftRechargeTypeRef(row.refId);
    this.boxPrice.visible = false;
    showReward(this, row.title, row.reward);
    showProgress(this, state?.getRechargeCountTaskInfoProgress(type?.refId ?? 0) ?? 0, row.day);
    showState(this, state ? milestoneState(state, row) : TaskState.UnAccepted);
    this.act = ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.SkyGiftRechargeCounttaskReward);
      SkyGiftProxy.re.sendSkyGiftRechargeCount(activityId, row.refId);
    };
  }

  setSkyGiftBuyData({ refId, name, num, reward, productId, diamond }: SkyGiftRef, activityId: string) {
    const left = Math.max(0, num - (this.stateOf(activityId)?.getSkyGiftBuyPurchaseCount(refId) ?? 0));
    const product = productId ? RechargeProxy.re.getRechargeVOByProductId(productId) : null;
    const [cost] = productId ? [] : ItemUtils.design2itemList(diamond);
    showReward(this, name, reward);
    this.lbVip.text = `${left}/${num}`;
    this.lbVip.color = left ? ColorConsts.GREEN1 : ColorConsts.QUALITY_RED;
    this.imgBg.skin = 'ui/common/row.png';
    this.imgDone.skin = 'ui/common/seal_sold.png';
    this.imgDone.visible = !left;
    this.btnGo.visible = false;
    this.btnTake.visible = left > 0;
    this.btnTake.disabled = this.btnTake.gray = false;
    this.boxPrice.visible = !!cost && left > 0;
    if (cost) {
      this.imgPrice.skin = cost.getItemIcon();
      this.lbPrice.text = MathUtil.brief(cost.count);
    }
    const money = product?.payConfig ? Lang.local_money_signal + product.payConfig.price : '';
    this.btnTake.label = productId ? money && `${money}${Lang.p118}` : cost ? Lang.p118 : Lang.p793;
    RPMgr.setIcon(left > 0 && !productId && !cost, this.btnTake);
    this.act = (event) => {
      if (productId) return product && RechargeProxy.re.requestGetGameOrderId(product);
      if (cost && !ItemUtils.checkAndShowConsumeEnoughWithLog(diamond, event)) return;
      BeMgr.it.bindCode(event.target, CmdCode.SkyGiftBuy);
      SkyGiftProxy.re.sendSkyGiftBuy(activityId, refId);
    };
  }
}
