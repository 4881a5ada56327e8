/** State and requests of a one-yuan gift for VIPs (一元尊礼): players pay one yuan, and claim rewards on several days. */
import { eFnId } from '../../core/defs/eFnId';
import { registered } from '../../framework/registered';
import type { CmdOneYuanNobleActivityInfoRspMsg, CmdOneYuanNobleBuyBC } from '../../gen/proto/oneYuan_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { GlobalData } from '../player/GlobalData';
import { OneYuanOfferProxy } from './OneYuanOfferProxy';
import { OneYuanState } from './OneYuanState';

/**
 * Keeps buying and claiming apart: the purchase broadcast stores the record that marks the gift as
 * bought, and a later claim brings the items. Both replace the whole record of the activity
 * through the inherited take, so the days already claimed come from the server and aren't counted
 * here. A VIP check decides whether the screen may open by itself when the feature is unlocked.
 */
export class OneYuanNobleProxy extends OneYuanOfferProxy {
  static override readonly NAME = 'OneYuanNobleProxy';
  protected override readonly types = [CmdEnumActivityType.OneYuanNoble];
  protected readonly fnId = eFnId.OneYuanNoble;
  protected readonly screen = 'OneYuanNobleMainView';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.OneYuanNobleBuyBc, this, this.onBought);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.OneYuanNobleActivityInfo,
      fn: (reply: CmdOneYuanNobleActivityInfoRspMsg) => this.take(reply.oneYuanNobleInfo),
    };
  }

  protected override make(activityId: string) {
    return new OneYuanState(activityId, 'oneYuanNoble');
  }

  protected override isForHer(state: OneYuanState) {
    // A missing config row or level counts as 0, so everyone passes. With vipLevel 3 in the table,
    // a player at level 2 fails (3 <= 2 is false) and one at level 3 passes.
    return (state.getOneYuanPurchaseConfigRef()?.vipLevel ?? 0) <= GlobalData.player.vipLevel;
  }

  protected override request(activityId: string) {
    return this.sendOneYuanNobleActivityInfo(activityId);
  }

  async sendOneYuanNobleActivityInfo(activityId: string) {
    const { oneYuanNobleInfo } = await SocketClient.it.send(CmdCode.OneYuanNobleActivityInfo, { activityId });
    this.take(oneYuanNobleInfo, CmdCode.OneYuanNobleActivityInfo);
  }

  override claim(activityId: string) {
    return this.sendOneYuanNobleClaim(activityId);
  }

  async sendOneYuanNobleClaim(activityId: string) {
    // The request names no day. The reply tells through its record which days are now claimed.
    const { oneYuanNobleInfo, reward } = await SocketClient.it.send(CmdCode.OneYuanNobleClaim, { activityId });
    this.take([oneYuanNobleInfo], CmdCode.OneYuanNobleClaim, reward);
  }

  private onBought({ oneYuanNobleInfo }: CmdOneYuanNobleBuyBC) {
    // No reward is passed on, so take shows no items at this point; they appear after a claim.
    this.take([oneYuanNobleInfo], CmdCode.OneYuanNobleBuyBc);
  }
}
