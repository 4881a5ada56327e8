/** State and requests of the pet egg gifts (万宠相送), which players claim at certain levels. */
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdSendWanChongInfoRspMsg } from '../../gen/proto/wanChong_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { portionsOf, type SendWanChongRef, SendWanChongRefMgr } from './SendWanChongRefMgr';

/**
 * The server's replies are the only source of claimed ids: each one replaces the whole list, and
 * the other methods derive their answers from it and the gift table.
 */
export class SendWanChongProxy extends BaseProxy {
  static override readonly NAME = 'SendWanChongProxy';

  static get re() {
    return registered(this);
  }

  /** Ids of the claimed gifts. */
  private refIds: readonly number[] = [];

  override getInitReqFns() {
    return { cmdCode: CmdCode.SendWanChongInfo, fn: (reply: CmdSendWanChongInfoRspMsg) => this.onInfo(reply) };
  }

  /**
   * `ExitProcedure` calls this at logout, so that the next account doesn't start with these
   * claims.
   */
  override clear() {
    this.refIds = [];
  }

  async sendSendWanChongInfoMsg() {
    this.onInfo(await SocketClient.it.send(CmdCode.SendWanChongInfo, {}));
  }

  async sendSendWanChongRewardMsg(refId: number) {
    const { refIds, reward } = await SocketClient.it.send(CmdCode.SendWanChongReward, { refId });
    // Must come before the notifications, so that listeners calling `isClaimed` or `isOpen`
    // already see the new claim. If the request fails, the old list stays.
    this.refIds = refIds;
    showGains(reward);
    this.sendNotification(CmdCode.SendWanChongReward);
    EventCenter.event(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  getRefIds() {
    return this.refIds;
  }

  isClaimed({ refId }: SendWanChongRef) {
    return this.refIds.includes(refId);
  }

  canClaim(row: SendWanChongRef) {
    // A level equal to the requirement is enough.
    return !this.isClaimed(row) && GlobalData.player.level >= row.requirementLevel;
  }

  getCurTotalRewardNum() {
    // Adds up eggs, not gifts: two claimed gifts whose first items have counts 10 and 20 give 30.
    return portionsOf(SendWanChongRefMgr.it.getSendWanChongRefs().filter((row) => this.isClaimed(row)));
  }

  /** Returns true until the player has claimed all gifts, including those for higher levels. */
  isOpen() {
    // Before the first reply no gift counts as claimed, so this is true unless the table is empty.
    return SendWanChongRefMgr.it.getSendWanChongRefs().some((row) => !this.isClaimed(row));
  }

  private onInfo({ refIds }: CmdSendWanChongInfoRspMsg) {
    this.refIds = refIds;
    this.sendNotification(CmdCode.SendWanChongInfo);
  }
}
