/**
 * State and requests of the seven-day festival (七日庆典): players do each day's tasks for points, and win a suit of
 * clothes with enough points.
 */
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdSevenDayActivityInfoRspMsg, CmdSevenDayActivityTaskBC } from '../../gen/proto/sevenDayActivity_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { showGains, showGainTips } from '../item/showGains';
import { SevenDayVO } from './SevenDayVO';

/**
 * Keeps a `SevenDayVO` for each festival and fills it from replies and pushes. A request waits for
 * its reply, writes it to the state and then sends an event with the command's code, so listeners
 * find the new state when they read it. If a request fails, the `await` throws, and neither the
 * state nor the listeners learn of it.
 */
export class SevenDayActivityDyProxy extends ActivityStateProxy<SevenDayVO> {
  static override readonly NAME = 'SevenDayActivityDyProxy';
  protected override readonly types = [CmdEnumActivityType.SevenDayActivity];

  static get re() {
    return registered(this);
  }

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.SevenDayActivityTaskBc, this, this.onTasks);
  }

  /**
   * Hands the reply to `onInfo`, as `sendCmdSevenDayActivityInfoReqMsg` does, so both ways of
   * loading end in the same state and event.
   */
  override getInitReqFns() {
    return {
      cmdCode: CmdCode.SevenDayActivityInfo,
      fn: (reply: CmdSevenDayActivityInfoRspMsg) => this.onInfo(reply),
    };
  }

  protected override make(activityId: string) {
    return new SevenDayVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendCmdSevenDayActivityInfoReqMsg(activityId);
  }

  /** Returns the state of the current festival, or an empty state if there is none. */
  getSevenDayVO() {
    // The empty state is new on each call and isn't kept in `activityMap`, so whatever is written
    // to it is lost.
    return this.find() ?? new SevenDayVO('');
  }

  async sendCmdSevenDayActivityInfoReqMsg(activityId: string) {
    this.onInfo(await SocketClient.it.send(CmdCode.SevenDayActivityInfo, { activityId }));
  }

  /**
   * The reply carries the pack's total purchases, not an increase: after a second purchase,
   * `buyCount` is 2 and replaces the 1.
   */
  async sendCmdSevenDayActivityPurchaseGiftReqMsg(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.SevenDayActivityPurchaseGift, { activityId, refId });
    this.getSevenDayVO().setCmdSevenDayActivityPurchaseGiftRspMsg(reply);
    showGains(reply.reward);
    EventCenter.eventAll(CmdCode.SevenDayActivityPurchaseGift);
  }

  /**
   * The reply holds just the claimed task, which replaces the entry with the same `taskRefId`. The
   * other tasks stay as they are.
   */
  async sendCmdSevenDayActivityTaskRewardReqMsg(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.SevenDayActivityTaskReward, { activityId, refId });
    this.getSevenDayVO().setCmdSevenDayActivityTaskRewardRspMsg(reply);
    showGainTips(reply.reward);
    EventCenter.eventAll(CmdCode.SevenDayActivityTaskReward);
  }

  async sendCmdSevenDayActivityActiveRewardReqMsg(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.SevenDayActivityActiveReward, { activityId, refId });
    showGains(reply.reward);
    // Must come before the event: until the id is recorded, `checkHasPhaseReward` still counts
    // this reward as claimable.
    this.getSevenDayVO().setCmdSevenDayActivityActiveRewardReqMsg(reply);
    EventCenter.eventAll(CmdCode.SevenDayActivityActiveReward);
  }

  async sendCmdSevenDayActivityVipTipsReqMsg(activityId: string, ignoreTips: boolean) {
    const reply = await SocketClient.it.send(CmdCode.SevenDayActivityVipTips, { activityId, ignoreTips });
    this.getSevenDayVO().setCmdSevenDayActivityVipTipsRspMsg(reply);
    EventCenter.eventAll(CmdCode.SevenDayActivityVipTips);
  }

  // ---- replies and pushes

  private onInfo({ infos }: CmdSevenDayActivityInfoRspMsg) {
    // Replaces the tasks, purchases and claimed rewards of each festival in the reply, so entries
    // that the server no longer sends disappear.
    for (const info of infos) this.stateOf(info.activityId).setCmdSevenDayActivityInfoRspMsg(info);
    // Sent once after the loop, even if `infos` is empty, so listeners don't see a half-updated
    // list.
    EventCenter.eventAll(CmdCode.SevenDayActivityInfo);
  }

  /**
   * Merges tasks instead of replacing them: if 2 of 20 tasks arrive, the other 18 keep their
   * state. News about a festival that isn't in `activityMap` changes nothing, because a push
   * creates no state, but the event is still sent.
   */
  private onTasks(news: CmdSevenDayActivityTaskBC) {
    this.activityMap.get(news.activityId)?.setCmdSevenDayActivityTaskBC(news);
    EventCenter.eventAll(CmdCode.SevenDayActivityTaskBc);
  }
}
