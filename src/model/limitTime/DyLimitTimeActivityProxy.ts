/**
 * State and requests of limited-time goals (限时活动): players claim rewards for what they gain or spend within some days.
 */
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdDyLimitRewardActivityUpdateBC, CmdDyLimitRewardVO } from '../../gen/proto/limitReward_pb';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { showGains } from '../item/showGains';
import { DyLimitTimeActivityVO } from './DyLimitTimeActivityVO';

const { DyLimitRewardActivity } = CmdEnumActivityType;

export class DyLimitTimeActivityProxy extends ActivityStateProxy<DyLimitTimeActivityVO> {
  static override readonly NAME = 'DyLimitTimeActivityProxy';
  protected override readonly types = [DyLimitRewardActivity];

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.DyLimitRewardActivityUpdateBc, this, ({ infos }: CmdDyLimitRewardActivityUpdateBC) =>
      this.take(CmdCode.DyLimitRewardActivityUpdateBc, infos),
    );
  }

  protected override make(activityId: string) {
    return new DyLimitTimeActivityVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendLimitRewardActivityInfoReqMsg(activityId);
  }

  // ---- current activities and their times

  getDyLimitTimeActivityVO() {
    return [...this.activityMap.values()].filter(({ isGoing }) => isGoing);
  }

  getLimitTimeActivityRewardVO(activityId: string) {
    return this.activityMap.get(activityId)?.getRewards() ?? [];
  }

  checkIsShowUI() {
    return this.getDyLimitTimeActivityVO().length > 0;
  }

  /**
   * Returns when the first of the current activities starts, and when the last one ends. Both are 0 if there is none.
   */
  getStartAndEndTime(): [start: number, end: number] {
    const infos = this.getDyLimitTimeActivityVO().flatMap(({ info }) => info ?? []);
    if (!infos.length) return [0, 0];
    return [Math.min(...infos.map(({ startTime }) => startTime)), Math.max(...infos.map(({ endTime }) => endTime))];
  }

  get dynamicActivityVo() {
    return DynamicActivityProxy.re.getActivityVO(DyLimitRewardActivity);
  }

  get activityState() {
    return DynamicActivityProxy.re.getActivityState(this.dynamicActivityVo).state;
  }

  // ---- requests

  async sendLimitRewardActivityInfoReqMsg(activityId: string) {
    const { infos } = await SocketClient.it.send(CmdCode.DyLimitRewardActivityInfo, { activityId });
    this.take(CmdCode.DyLimitRewardActivityInfo, infos);
  }

  /**
   * Claims the reward with this id. Without `giftId`, claims all rewards of the activity that the player has earned.
   */
  async sendLimitRewardActivityRewardReqMsg(activityId: string, giftId?: number) {
    const { info, reward } = await SocketClient.it.send(CmdCode.DyLimitRewardActivityReward, { activityId, giftId });
    this.take(CmdCode.DyLimitRewardActivityReward, info ? [info] : []);
    showGains(reward);
  }

  private take(code: PlainNews, infos: readonly CmdDyLimitRewardVO[]) {
    for (const info of infos) this.activityMap.get(info.activityId)?.setData(info);
    this.sendNotification(code);
    badgeControllers.get('limitActivityCtrl')?.init();
  }
}
