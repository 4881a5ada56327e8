/** State and requests of the lucky draw (鸿运大抽奖), where players do tasks for tickets, and draw rewards with them. */
import { registered } from '../../framework/registered';
import type { CmdLuckyDrawActivityInfoRspMsg, CmdLuckyDrawTaskBC } from '../../gen/proto/luckyDraw_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { type CmdBuyType, CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { KFChallengeRankProxy } from '../kfRankActivity/KFChallengeRankProxy';
import { LuckyDrawActivityVO } from './LuckyDrawActivityVO';

/**
 * Messages from the server are first stored in the `LuckyDrawActivityVO` of their activity, and
 * listeners are notified afterwards, so they can read the new state. The reply with the full info
 * goes through `take()`, whether it was requested at the start or later. Draws, claimed rewards
 * and task broadcasts change just the part that they carry, and skip it if `activityMap` has no
 * entry for the activity.
 */
export class LuckyDrawProxy extends ActivityStateProxy<LuckyDrawActivityVO> {
  static override readonly NAME = 'LuckyDrawProxy';
  protected override readonly types = [CmdEnumActivityType.LuckyDraw];

  static get re() {
    return registered(this);
  }

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    // Nothing is sent if the broadcast has no task info or its activity has no state here. The
    // notification has no body, so listeners read progress from the state.
    SocketClient.it.on(CmdCode.LuckyDrawTaskBc, this, ({ taskInfo }: CmdLuckyDrawTaskBC) => {
      const state = this.activityMap.get(taskInfo?.activityId ?? '');
      if (!state || !taskInfo) return;
      state.setTasks(taskInfo.luckyDrawTaskInfo);
      this.sendNotification(CmdCode.LuckyDrawTaskBc);
    });
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.LuckyDrawActivityInfo, fn: (reply: CmdLuckyDrawActivityInfoRspMsg) => this.take(reply) };
  }

  protected override make(activityId: string) {
    return new LuckyDrawActivityVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendLuckyDrawActivityInfo(activityId);
  }

  getLuckyDrawActivityVO(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  getDynamicActivityRank(kfRefId: number) {
    return KFChallengeRankProxy.re.getDynamicActivityRank(kfRefId);
  }

  /**
   * Handles draws before tasks, because tasks are stored only for activities that are in
   * `activityMap` by then. `setTasks()` merges by task id, so a task that the reply omits keeps
   * its earlier progress.
   */
  private take({ luckyDrawInfos, taskInfos }: CmdLuckyDrawActivityInfoRspMsg) {
    for (const info of luckyDrawInfos) this.stateOf(info.activityId).draw = info;
    for (const { activityId, luckyDrawTaskInfo } of taskInfos)
      this.activityMap.get(activityId)?.setTasks(luckyDrawTaskInfo);
    this.announce(CmdCode.LuckyDrawActivityInfo);
  }

  async sendLuckyDrawActivityInfo(activityId: string) {
    this.take(await SocketClient.it.send(CmdCode.LuckyDrawActivityInfo, { activityId }));
  }

  async sendLuckyDraw(activityId: string, buyType: CmdBuyType) {
    const { luckyDrawInfo, rewards } = await SocketClient.it.send(CmdCode.LuckyDraw, { activityId, buyType });
    // Looks up the state after the reply, because `activityMap` can change during the wait. The
    // rewards are announced even if the state is gone.
    const state = this.activityMap.get(activityId);
    if (state) state.draw = luckyDrawInfo;
    this.announce(CmdCode.LuckyDraw, rewards);
  }

  async sendLuckyDrawTaskReward(activityId: string, taskId: number) {
    const reply = await SocketClient.it.send(CmdCode.LuckyDrawTaskReward, { activityId, taskId });
    // Passing a single task is enough, since `setTasks()` leaves the others as they are.
    if (reply.luckyDrawTaskInfo) this.activityMap.get(activityId)?.setTasks([reply.luckyDrawTaskInfo]);
    this.announce(CmdCode.LuckyDrawTaskReward, reply.rewards);
  }
}
