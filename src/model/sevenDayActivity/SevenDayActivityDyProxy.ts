/** The seven-day activity: asks for what the player has in it, claims and buys for her. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdSevenDayActivityInfoRspMsg, CmdSevenDayActivityTaskBC } from '../../gen/proto/sevenDayActivity_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';
import { SevenDayVO } from './SevenDayVO';

export class SevenDayActivityDyProxy extends BaseProxy {
  static override readonly NAME = 'SevenDayActivityDyProxy';

  static get re() {
    return registered(this);
  }

  private state: SevenDayVO | null = null;

  override onRegister() {
    SocketClient.it.on(CmdCode.SevenDayActivityTaskBc, this, this.onTasks);
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_ADD_UPDATE, this, (activity: DynamicActivityVO) => {
      if (activity.activityType === CmdEnumActivityType.SevenDayActivity) this.refresh();
    });
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.SevenDayActivityInfo,
      fn: (reply: CmdSevenDayActivityInfoRspMsg) => this.onInfo(reply),
    };
  }

  /** Another day of it has opened. */
  override async dealOClock() {
    await this.refresh();
  }

  override clear() {
    this.state = null;
  }

  /** Bound to the activity that runs, if any. */
  getSevenDayVO() {
    this.state ??= new SevenDayVO();
    this.state.setDynamicActivityVO(DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.SevenDayActivity));
    return this.state;
  }

  async sendCmdSevenDayActivityInfoReqMsg(activityId: string) {
    this.onInfo(await SocketClient.it.send(CmdCode.SevenDayActivityInfo, { activityId }));
  }

  async sendCmdSevenDayActivityPurchaseGiftReqMsg(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.SevenDayActivityPurchaseGift, { activityId, refId });
    this.getSevenDayVO().setCmdSevenDayActivityPurchaseGiftRspMsg(reply);
    UIHelper.showRewardView(ItemUtils.server2itemList(reply.reward));
    EventCenter.eventAll(CmdCode.SevenDayActivityPurchaseGift);
  }

  async sendCmdSevenDayActivityTaskRewardReqMsg(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.SevenDayActivityTaskReward, { activityId, refId });
    this.getSevenDayVO().setCmdSevenDayActivityTaskRewardRspMsg(reply);
    UIHelper.showTipsItemRewards(ItemUtils.server2itemList(reply.reward));
    EventCenter.eventAll(CmdCode.SevenDayActivityTaskReward);
  }

  async sendCmdSevenDayActivityActiveRewardReqMsg(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.SevenDayActivityActiveReward, { activityId, refId });
    UIHelper.showRewardView(ItemUtils.server2itemList(reply.reward));
    this.getSevenDayVO().setCmdSevenDayActivityActiveRewardReqMsg(reply);
    EventCenter.eventAll(CmdCode.SevenDayActivityActiveReward);
  }

  async sendCmdSevenDayActivityVipTipsReqMsg(activityId: string, ignoreTips: boolean) {
    const reply = await SocketClient.it.send(CmdCode.SevenDayActivityVipTips, { activityId, ignoreTips });
    this.getSevenDayVO().setCmdSevenDayActivityVipTipsRspMsg(reply);
    EventCenter.eventAll(CmdCode.SevenDayActivityVipTips);
  }

  // ---- news

  private async refresh() {
    const activityId = this.getSevenDayVO().getActivityId();
    if (activityId) await this.sendCmdSevenDayActivityInfoReqMsg(activityId);
  }

  private onInfo({ infos }: CmdSevenDayActivityInfoRspMsg) {
    this.getSevenDayVO().setCmdSevenDayActivityInfoRspMsg(infos[0]);
    EventCenter.eventAll(CmdCode.SevenDayActivityInfo);
  }

  private onTasks(news: CmdSevenDayActivityTaskBC) {
    this.getSevenDayVO().setCmdSevenDayActivityTaskBC(news);
    EventCenter.eventAll(CmdCode.SevenDayActivityTaskBc);
  }
}
