/** Rewards for using a mini-game host's own functions: which of them the player has taken. */
import { NotifyName } from '../../core/defs/NotifyName';
import { WxRewardType } from '../../core/defs/WxRewardType';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { host } from '../../framework/host';
import { registered } from '../../framework/registered';
import type { CmdWxRewardInfoRspMsg } from '../../gen/proto/adReward_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemUtils } from '../item/ItemUtils';

export class WxFunctionProxy extends BaseProxy {
  static override readonly NAME = 'WxFunctionProxy';

  static get re() {
    return registered(this);
  }

  /** Those taken already. */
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

  get isPhoneBound() {
    return this.isTaken(WxRewardType.bindPhone);
  }

  isTaken(type: WxRewardType) {
    return this.rewardIds.includes(type);
  }

  async sendWxReward(type: WxRewardType) {
    const { rewardId, reward } = await SocketClient.it.send(CmdCode.WxReward, { rewardId: type });
    UIHelper.showRewardView(ItemUtils.server2itemList(reward));
    if (!this.isTaken(rewardId)) this.rewardIds.push(rewardId);
    this.sendNotification(CmdCode.WxReward);
    EventCenter.event(NotifyName.MAIN_CITY_UPDATE_ICON);
  }
}
