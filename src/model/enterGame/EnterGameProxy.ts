/** Which of the welcome gifts and first levels' rewards the player has claimed. */
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdEnterGameRewardInfoRspMsg } from '../../gen/proto/onlineReward_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { type EnterGameRewardsRef, EnterGameRewardsRefMgr } from './EnterGameRewardsRefMgr';

export class EnterGameProxy extends BaseProxy {
  static override readonly NAME = 'EnterGameProxy';

  static get re() {
    return registered(this);
  }

  private refIds: readonly number[] = [];

  override getInitReqFns() {
    return { cmdCode: CmdCode.EnterGameRewardInfo, fn: (reply: CmdEnterGameRewardInfoRspMsg) => this.onInfo(reply) };
  }

  override clear() {
    this.refIds = [];
  }

  async sendEnterGameRewardInfoMsg() {
    this.onInfo(await SocketClient.it.send(CmdCode.EnterGameRewardInfo, {}));
  }

  /** Claims all that is reached. */
  async sendEnterGameRewardGetMsg() {
    const { refIds, reward } = await SocketClient.it.send(CmdCode.EnterGameRewardGet, {});
    this.refIds = refIds;
    showGains(reward);
    this.sendNotification(CmdCode.EnterGameRewardGet);
    EventCenter.event(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  getRefIds() {
    return this.refIds;
  }

  isClaimed(refId: number) {
    return this.refIds.includes(refId);
  }

  canClaim({ refId, level }: EnterGameRewardsRef) {
    return !this.isClaimed(refId) && GlobalData.player.level >= level;
  }

  /** Something can be claimed. */
  isAllRed() {
    return EnterGameRewardsRefMgr.it.getRefs().some((row) => this.canClaim(row));
  }

  /** Something is left, now or at a later level. */
  isOpen() {
    return (
      OpenMgr.checkOpenId(eFnId.EenterGame) &&
      EnterGameRewardsRefMgr.it.getRefs().some(({ refId }) => !this.isClaimed(refId))
    );
  }

  /** Some can be claimed: the city offers them by itself. Those of levels to come wait behind their icon. */
  get hasGifts() {
    return this.isOpen() && this.isAllRed();
  }

  /** At the first login of a day all wait there: it brings the news and her income already. */
  get hasGiftsForLogin() {
    return this.hasGifts && !GlobalData.player.activityNoticeSwitch;
  }

  private onInfo({ refIds }: CmdEnterGameRewardInfoRspMsg) {
    this.refIds = refIds;
    this.sendNotification(CmdCode.EnterGameRewardInfo);
  }
}
