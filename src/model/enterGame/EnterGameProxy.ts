/** State and requests of the welcome gifts (进城贺礼), which players claim at the beginning and at certain levels. */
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

  /** Claims all gifts for which the player's level is high enough. */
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

  /** Returns true if the player can claim a gift now. */
  isAllRed() {
    return EnterGameRewardsRefMgr.it.getRefs().some((row) => this.canClaim(row));
  }

  /** Returns true if there are gifts left, even if the player needs a higher level for them. */
  isOpen() {
    return (
      OpenMgr.checkOpenId(eFnId.EenterGame) &&
      EnterGameRewardsRefMgr.it.getRefs().some(({ refId }) => !this.isClaimed(refId))
    );
  }

  /** True if the player can claim a gift now. Only then does the city screen open the gift dialog by itself. */
  get hasGifts() {
    return this.isOpen() && this.isAllRed();
  }

  /**
   * True if the gift dialog should open right after login. It stays closed if the login shows notices about
   * timed activities.
   */
  get hasGiftsForLogin() {
    return this.hasGifts && !GlobalData.player.activityNoticeSwitch;
  }

  private onInfo({ refIds }: CmdEnterGameRewardInfoRspMsg) {
    this.refIds = refIds;
    this.sendNotification(CmdCode.EnterGameRewardInfo);
  }
}
