/**
 * State and requests of the fortune festival (四海招福), where players do tasks, exchange items, and get rewards for making
 * payments on several days.
 */
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type {
  CmdShzfBuyBC,
  CmdShzfInfoRspMsg,
  CmdShzfRechargeCountTaskBC,
  CmdShzfTaskBC,
} from '../../gen/proto/shzf_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { ShzfActivityVO } from './ShzfActivityVO';

/**
 * Replies and pushes take one of two paths into the `ShzfActivityVO` states: `take` replaces the
 * whole content of an activity, while `change` merges single records into a state that is already
 * in `activityMap`. Both announce a command code only after the data is stored, so listeners that
 * read the state see the new values.
 */
export class ShzfProxy extends ActivityStateProxy<ShzfActivityVO> {
  static override readonly NAME = 'ShzfProxy';
  protected override readonly types = [CmdEnumActivityType.Shzf];

  static get re() {
    return registered(this);
  }

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    const { it } = SocketClient;
    // The methods are passed unbound, so the proxy goes along as the context in which they use
    // `this.change`.
    it.on(CmdCode.ShzfTaskBc, this, this.onTasks);
    it.on(CmdCode.ShzfRechargeCountTaskBc, this, this.onRechargeDays);
    it.on(CmdCode.ShzfBuyBc, this, this.onBought);
  }

  override getInitReqFns() {
    // Shares `take` with `sendShzfInfo`, so the initial reply and later ones are stored and
    // announced in the same way.
    return { cmdCode: CmdCode.ShzfInfo, fn: (reply: CmdShzfInfoRspMsg) => this.take(reply) };
  }

  protected override make(activityId: string) {
    return new ShzfActivityVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendShzfInfo(activityId);
  }

  getShzfActivityVO(activityId: string) {
    // Undefined if there is no state for this id, so callers have to check.
    return this.activityMap.get(activityId);
  }

  // ---- requests

  async sendShzfInfo(activityId: string) {
    this.take(await SocketClient.it.send(CmdCode.ShzfInfo, { activityId }));
  }

  private take({ shzfInfos }: CmdShzfInfoRspMsg) {
    // `setData` clears the old tasks, payment days and exchanges first, so each info must be
    // complete. Activities that the reply doesn't list are not touched by this loop.
    for (const info of shzfInfos) this.stateOf(info.activityId).setData(info);
    this.announce(CmdCode.ShzfInfo);
  }

  async sendShzfBuy(activityId: string, refId: number) {
    // If the request rejects, nothing below runs: the state stays as it was, and the caller gets
    // the error.
    const reply = await SocketClient.it.send(CmdCode.ShzfBuy, { activityId, refId });
    this.change(CmdCode.ShzfBuy, reply, (state) => state.setShzfExchangeInfoVO(reply.shzfExchangeInfo));
  }

  async sendShzfTaskReward(activityId: string, taskId: number) {
    const reply = await SocketClient.it.send(CmdCode.ShzfTaskReward, { activityId, taskId });
    this.change(CmdCode.ShzfTaskReward, reply, (state) => state.setShzfTaskInfo(reply.shzfTaskInfo));
  }

  async sendShzfRechargeCount(activityId: string, taskId: number) {
    const reply = await SocketClient.it.send(CmdCode.ShzfRechargeCount, { activityId, taskId });
    const { shzfRechargeCountTaskInfo: kind } = reply;
    // The record is stored under its own `refId`, not under `taskId`, and replaces the group's day
    // count and claimed ids together.
    this.change(CmdCode.ShzfRechargeCount, reply, (state) => state.setRechargeCountTaskInfo(kind));
  }

  // ---- pushes

  private onTasks(push: CmdShzfTaskBC) {
    // Merges by task id: with tasks 1, 2 and 3 stored, a push with only task 2 leaves 1 and 3 as
    // they are.
    this.change(CmdCode.ShzfTaskBc, push, (state) => state.setShzfTaskInfos(push.shzfTaskInfos));
  }

  private onRechargeDays(push: CmdShzfRechargeCountTaskBC) {
    const { shzfRechargeCountTaskInfos: kinds } = push;
    this.change(CmdCode.ShzfRechargeCountTaskBc, push, (state) => state.setRechargeCountTaskInfos(kinds));
  }

  private onBought(push: CmdShzfBuyBC) {
    this.change(CmdCode.ShzfBuyBc, push, (state) => state.setShzfExchangeInfoVO(push.shzfExchangeInfo));
  }

  /** Updates the state of an activity, and shows the rewards. Does nothing if the activity is over. */
  private change(
    code: PlainNews,
    { activityId, rewards }: { activityId: string; rewards?: readonly CmdItemVO[] },
    apply: (state: ShzfActivityVO) => void,
  ) {
    const state = this.activityMap.get(activityId);
    // Returning here also drops the rewards, as nothing is announced.
    if (!state) return;
    // The setters for single records ignore undefined, so a message without a record changes
    // nothing, but its rewards are still announced.
    apply(state);
    this.announce(code, rewards);
  }
}
