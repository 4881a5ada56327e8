/** State and requests of a one-yuan gift (一元好礼): players pay one yuan, and claim rewards on several days. */
import { eFnId } from '../../core/defs/eFnId';
import { registered } from '../../framework/registered';
import type { CmdOneYuanGiftActivityInfoRspMsg, CmdOneYuanGiftBuyBC } from '../../gen/proto/oneYuan_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { OneYuanOfferProxy } from './OneYuanOfferProxy';
import { OneYuanState } from './OneYuanState';

/**
 * Tracks a gift that is bought once and then claimed by day, with the server's record as the
 * single source of progress. Info replies, claims and the purchase broadcast go through the
 * inherited take, and OneYuanState derives the due and claimed days from what it stored. Only
 * claims hand over items to show.
 */
export class OneYuanProxy extends OneYuanOfferProxy {
  static override readonly NAME = 'OneYuanProxy';
  protected override readonly types = [CmdEnumActivityType.OneYuan];
  protected readonly fnId = eFnId.OneYuan;
  protected readonly screen = 'OneYuanMainView';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.OneYuanGiftBuyBc, this, this.onBought);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.OneYuanGiftActivityInfo,
      fn: (reply: CmdOneYuanGiftActivityInfoRspMsg) => this.take(reply.oneYuanGiftInfo),
    };
  }

  protected override make(activityId: string) {
    // This kind is the one that can also end unsold: isDone becomes true once the server time
    // reaches the activity's endTime and the gift isn't bought. A buyer's gift stays until every
    // day in oneYuanPurchaseRef is claimed.
    return new OneYuanState(activityId, 'oneYuanPurchase');
  }

  protected override request(activityId: string) {
    return this.sendOneYuanGiftActivityInfo(activityId);
  }

  async sendOneYuanGiftActivityInfo(activityId: string) {
    const { oneYuanGiftInfo } = await SocketClient.it.send(CmdCode.OneYuanGiftActivityInfo, { activityId });
    this.take(oneYuanGiftInfo, CmdCode.OneYuanGiftActivityInfo);
  }

  override claim(activityId: string) {
    return this.sendOneYuanGiftClaim(activityId);
  }

  async sendOneYuanGiftClaim(activityId: string) {
    const { oneYuanGiftInfo, reward } = await SocketClient.it.send(CmdCode.OneYuanGiftClaim, { activityId });
    // The reply holds a single record, so it is wrapped in a list for take. The record is stored
    // before listeners are notified, so they already see the new claimed days.
    this.take([oneYuanGiftInfo], CmdCode.OneYuanGiftClaim, reward);
  }

  private onBought({ oneYuanGiftInfo }: CmdOneYuanGiftBuyBC) {
    this.take([oneYuanGiftInfo], CmdCode.OneYuanGiftBuyBc);
  }
}
