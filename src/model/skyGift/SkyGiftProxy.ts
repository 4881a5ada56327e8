/** State and requests of the sky gift (天赐福礼): players choose a favourite prize, and draw prizes until they get it. */
import { registered } from '../../framework/registered';
import type {
  CmdSkyGiftActiveTaskBC,
  CmdSkyGiftBuyBC,
  CmdSkyGiftInfoRspMsg,
  CmdSkyGiftRechargeCountTaskBC,
  CmdSkyGiftTaskBC,
} from '../../gen/proto/skyGift_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { type CmdBuyType, CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { SkyGiftActivityVO } from './SkyGiftActivityVO';

/**
 * Every reply and push is written into an activity's `SkyGiftActivityVO` before listeners are
 * notified, so a listener can read the new state at once. Only `take` gets its state from
 * `stateOf`. The other methods look in `activityMap` and skip the write if the activity isn't
 * there, but still notify.
 */
export class SkyGiftProxy extends ActivityStateProxy<SkyGiftActivityVO> {
  static override readonly NAME = 'SkyGiftProxy';
  protected override readonly types = [CmdEnumActivityType.SkyGift];

  static get re() {
    return registered(this);
  }

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    const { it } = SocketClient;
    // The handlers are passed as plain methods, so `this` goes with them. They need it to reach
    // `activityMap`.
    it.on(CmdCode.SkyGiftTaskBc, this, this.onTasks);
    it.on(CmdCode.SkyGiftBuyBc, this, this.onBought);
    it.on(CmdCode.SkyGiftRechargeCountTaskBc, this, this.onStreaks);
    it.on(CmdCode.SkyGiftActiveTaskBc, this, this.onActiveTasks);
  }

  override getInitReqFns() {
    // The first load and later refreshes both end in `take`, so they fill the state in the same
    // way.
    return { cmdCode: CmdCode.SkyGiftInfo, fn: (reply: CmdSkyGiftInfoRspMsg) => this.take(reply) };
  }

  protected override make(activityId: string) {
    return new SkyGiftActivityVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendSkyGiftActivityInfo(activityId);
  }

  getSkyGiftActivityVO(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  // ---- requests

  async sendSkyGiftActivityInfo(activityId: string) {
    this.take(await SocketClient.it.send(CmdCode.SkyGiftInfo, { activityId }));
  }

  private take({ skyGiftInitInfos }: CmdSkyGiftInfoRspMsg) {
    // One reply can describe several activities. `setData` empties the maps first, so entries that
    // are absent from the reply disappear, whereas the pushes below only add or overwrite entries.
    for (const info of skyGiftInitInfos) this.stateOf(info.activityId).setData(info);
    // Sent once after the loop, when all activities in the reply are up to date.
    this.announce(CmdCode.SkyGiftInfo);
  }

  async sendSkyGiftDraw(activityId: string, buyType: CmdBuyType) {
    const { skyGiftDrawInfo, rewards } = await SocketClient.it.send(CmdCode.SkyGiftDraw, { activityId, buyType });
    // Looked up after the reply has arrived, so the result goes to the state that is registered
    // now, not to one from before the wait.
    const state = this.activityMap.get(activityId);
    if (state) state.draw = skyGiftDrawInfo;
    this.announce(CmdCode.SkyGiftDraw, rewards);
  }

  async sendSkyGiftWishAdd(activityId: string, refId: number) {
    const { skyGiftDrawInfo } = await SocketClient.it.send(CmdCode.SkyGiftWish, { activityId, refId });
    const state = this.activityMap.get(activityId);
    // A wish is part of the draw info, so this replaces the same object as a prize draw does.
    if (state) state.draw = skyGiftDrawInfo;
    this.sendNotification(CmdCode.SkyGiftWish);
  }

  async sendSkyGiftBuy(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.SkyGiftBuy, { activityId, refId });
    // Stores the server's entry instead of counting here. If a free pack has `num` 1 and the entry
    // says `purchaseCount` 1, `hasFreePack` tests 1 < 1 and no longer counts this pack.
    if (reply.skyGiftInfo) this.activityMap.get(reply.activityId)?.packs.set(refId, reply.skyGiftInfo);
    this.announce(CmdCode.SkyGiftBuy, reply.reward);
  }

  async sendSkyGiftTaskReward(activityId: string, taskId: number) {
    const reply = await SocketClient.it.send(CmdCode.SkyGiftTaskReward, { activityId, taskId });
    if (reply.skyGiftTaskInfo) this.activityMap.get(reply.activityId)?.takeTasks([reply.skyGiftTaskInfo]);
    this.announce(CmdCode.SkyGiftTaskReward, reply.rewards);
  }

  async sendSkyGiftExchange(activityId: string, refId: number, num: number) {
    const reply = await SocketClient.it.send(CmdCode.SkyGiftExchange, { activityId, refId, num });
    const { skyGiftExchangeInfo: exchange } = reply;
    // The entry replaces the old one, and `num` is not added to it. The exchange count is
    // therefore whatever the server reports.
    if (exchange) this.activityMap.get(reply.activityId)?.exchanges.set(exchange.refId, exchange);
    this.announce(CmdCode.SkyGiftExchange, reply.rewards);
  }

  async sendSkyGiftRechargeCount(activityId: string, taskId: number) {
    const reply = await SocketClient.it.send(CmdCode.SkyGiftRechargeCounttaskReward, { activityId, taskId });
    // `takeStreaks` files the entry under its own `refId`, the id of the reward group, and not
    // under the `taskId` sent above.
    if (reply.rechargeCountTaskInfo) this.activityMap.get(reply.activityId)?.takeStreaks([reply.rechargeCountTaskInfo]);
    this.announce(CmdCode.SkyGiftRechargeCounttaskReward, reply.rewards);
  }

  /** Claims the reward of a daily task. The player also gets points, with which they can open chests. */
  async sendSkyGiftActiveTaskReward(activityId: string, taskId: number) {
    const reply = await SocketClient.it.send(CmdCode.SkyGiftActiveTaskReward, { activityId, taskId });
    const state = this.activityMap.get(reply.activityId);
    // The reply has the new total, not the points gained: with 40 points and a task worth 20,
    // adding the reply's 60 would give 100.
    if (state) state.active.totalValue = reply.totalValue;
    if (reply.skyGiftActiveTaskInfo) state?.takeActiveTasks([reply.skyGiftActiveTaskInfo]);
    this.announce(CmdCode.SkyGiftActiveTaskReward, reply.rewards);
  }

  /** Opens a chest for which the player has enough points. */
  async sendSkyGiftActiveReward(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.SkyGiftActiveReward, { activityId, refId });
    const state = this.activityMap.get(reply.activityId);
    // Replaces the whole list of opened chests. `totalValue` stays as it is, so opening a chest
    // takes no points away here.
    if (state) state.active.takeRefIds = reply.takeRefIds;
    this.announce(CmdCode.SkyGiftActiveReward, reply.rewards);
  }

  // ---- pushes

  private onTasks({ activityId, taskInfos }: CmdSkyGiftTaskBC) {
    this.activityMap.get(activityId)?.takeTasks(taskInfos);
    this.sendNotification(CmdCode.SkyGiftTaskBc);
  }

  private onBought({ activityId, skyGiftInfo, rewards }: CmdSkyGiftBuyBC) {
    // Uses the same map and key as `sendSkyGiftBuy`. If a purchase is reported by both the reply
    // and this push, the later entry overwrites the earlier one and nothing is counted twice.
    if (skyGiftInfo) this.activityMap.get(activityId)?.packs.set(skyGiftInfo.refId, skyGiftInfo);
    this.announce(CmdCode.SkyGiftBuyBc, rewards);
  }

  private onStreaks({ activityId, skyGiftRechargeCountTaskInfos }: CmdSkyGiftRechargeCountTaskBC) {
    this.activityMap.get(activityId)?.takeStreaks(skyGiftRechargeCountTaskInfos);
    this.sendNotification(CmdCode.SkyGiftRechargeCountTaskBc);
  }

  private onActiveTasks({ activityId, skyGiftActiveTaskInfos }: CmdSkyGiftActiveTaskBC) {
    // Updates only the tasks in the push. The points in `active` don't change until a reward is
    // claimed or the whole state is loaded again.
    this.activityMap.get(activityId)?.takeActiveTasks(skyGiftActiveTaskInfos);
    this.sendNotification(CmdCode.SkyGiftActiveTaskBc);
  }
}
