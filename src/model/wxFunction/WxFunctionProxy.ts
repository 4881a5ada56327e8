/**
 * State and requests of host app rewards (专属礼包). The host app is the app in which the game runs. Players get rewards
 * for actions there, such as subscribing to messages.
 */
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { PlatformType } from '../../core/defs/PlatformType';
import { WxRewardType } from '../../core/defs/WxRewardType';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { host } from '../../framework/host';
import { registered } from '../../framework/registered';
import type { CmdWxRewardInfoRspMsg } from '../../gen/proto/adReward_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { showGains } from '../item/showGains';

export class WxFunctionProxy extends BaseProxy {
  static override readonly NAME = 'WxFunctionProxy';

  static get re() {
    return registered(this);
  }

  /** Rewards that the player has claimed. */
  rewardIds: WxRewardType[] = [];

  override getInitReqFns() {
    if (!host.isMiniGame) return null;
    return {
      cmdCode: CmdCode.WxRewardInfo,
      fn: ({ rewardId }: CmdWxRewardInfoRspMsg) => {
        this.rewardIds = rewardId;
      },
    };
  }

  override clear() {
    this.rewardIds = [];
  }

  /**
   * Unclaimed rewards for actions that are possible in the app in which the game runs. Adding the game to the desktop
   * is only possible on Android.
   */
  get openTypes(): WxRewardType[] {
    const isAndroid = Global.platformName === PlatformType.ANDROID;
    const types = [
      [WxRewardType.subscribe, SdkPlatform.hostCan('sendSubscribe')],
      [WxRewardType.addApplets, host.isMiniGame],
      [WxRewardType.addDesktop, host.isMiniGame && isAndroid],
    ] as const;
    return types.flatMap(([type, isHere]) => (isHere && !this.isTaken(type) ? [type] : []));
  }

  get isPhoneBound() {
    return this.isTaken(WxRewardType.bindPhone);
  }

  isTaken(type: WxRewardType) {
    return this.rewardIds.includes(type);
  }

  async sendWxReward(type: WxRewardType) {
    const { rewardId, reward } = await SocketClient.it.send(CmdCode.WxReward, { rewardId: type });
    showGains(reward);
    if (!this.isTaken(rewardId)) this.rewardIds.push(rewardId);
    this.sendNotification(CmdCode.WxReward);
    EventCenter.event(NotifyName.MAIN_CITY_UPDATE_ICON);
  }
}
