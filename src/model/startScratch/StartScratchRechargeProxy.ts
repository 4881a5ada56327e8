/** State and requests of the gift that players can claim once after their first payment (刮刮有礼, the scratch gift). */
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdStartScratchRechargeGiftInfoRspMsg } from '../../gen/proto/scratchGift_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';

/** ID of the only gift in the data table. */
export const SCRATCH_GIFT = 1;

export class StartScratchRechargeProxy extends BaseProxy {
  static override readonly NAME = 'StartScratchRechargeProxy';

  static get re() {
    return registered(this);
  }

  /** IDs of the gifts that the player has claimed. */
  private refIds: readonly number[] = [];

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.StartScratchRechargeGiftInfo,
      fn: ({ refIds }: CmdStartScratchRechargeGiftInfoRspMsg) =>
        this.take(CmdCode.StartScratchRechargeGiftInfo, refIds),
    };
  }

  override clear() {
    this.refIds = [];
  }

  getRefIds() {
    return this.refIds;
  }

  isOpen() {
    return !this.refIds.includes(SCRATCH_GIFT);
  }

  async sendStartScratchRechargeGiftGetMsg(refId: number) {
    const { refIds, reward } = await SocketClient.it.send(CmdCode.StartScratchRechargeGiftGet, { refId });
    showGains(reward);
    this.take(CmdCode.StartScratchRechargeGiftGet, refIds);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private take(news: PlainNews, refIds: readonly number[]) {
    this.refIds = refIds;
    this.sendNotification(news);
  }
}
