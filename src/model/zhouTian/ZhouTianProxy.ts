/** State and requests of treasure tasks (周天进宝): players do tasks, and claim the reward of each task once. */
import { registered } from '../../framework/registered';
import type {
  CmdZhouTianActivityTaskInfo,
  CmdZhouTianJinBaoInfoRspMsg,
  CmdZhouTianTaskBC,
} from '../../gen/proto/zhouTianJinBao_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { ZhouTianActivityVO } from './ZhouTianActivityVO';

export class ZhouTianProxy extends ActivityStateProxy<ZhouTianActivityVO> {
  static override readonly NAME = 'ZhouTianProxy';
  protected override readonly types = [CmdEnumActivityType.ZhouTianJinBao];

  static get re() {
    return registered(this);
  }

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.ZhouTianTaskBc, this, this.onTasks);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.ZhouTianJinBaoInfo, fn: (reply: CmdZhouTianJinBaoInfoRspMsg) => this.take(reply) };
  }

  protected override make(activityId: string) {
    return new ZhouTianActivityVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendZhouTianJinBaoInfo(activityId);
  }

  getZhouTianActivityVO(activityId: string) {
    return this.activityMap.get(activityId);
  }

  async sendZhouTianJinBaoInfo(activityId: string) {
    this.take(await SocketClient.it.send(CmdCode.ZhouTianJinBaoInfo, { activityId }));
  }

  /** Saves the tasks, then updates the city screen, because it hides an activity's button until the tasks are known. */
  private take({ zhouTianActivityTaskInfos }: CmdZhouTianJinBaoInfoRspMsg) {
    for (const info of zhouTianActivityTaskInfos) this.replace(info);
    this.announce(CmdCode.ZhouTianJinBaoInfo);
  }

  private replace(info: CmdZhouTianActivityTaskInfo) {
    const state = this.make(info.activityId);
    state.setData(info);
    this.activityMap.set(info.activityId, state);
  }

  /** Claims the reward of a task. Once all rewards are claimed, the city screen hides the button of this activity. */
  async sendZhouTianJinBaoTaskReward(activityId: string, taskId: number) {
    const reply = await SocketClient.it.send(CmdCode.ZhouTianJinBaoTaskReward, { activityId, taskId });
    if (reply.zhouTianTaskInfo) this.activityMap.get(activityId)?.setTask(reply.zhouTianTaskInfo);
    this.announce(CmdCode.ZhouTianJinBaoTaskReward, reply.rewards);
  }

  private onTasks({ zhouTianActivityTaskInfo: info }: CmdZhouTianTaskBC) {
    if (info) this.replace(info);
    this.sendNotification(CmdCode.ZhouTianTaskBc);
  }
}
