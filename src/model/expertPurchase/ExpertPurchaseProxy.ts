/** State and requests of the expert packs (行家甄选), which players buy with real money. */
import { registered } from '../../framework/registered';
import type {
  CmdExpertPurchaseBC,
  CmdExpertPurchaseInfoRspMsg,
  CmdExpertPurchaseVO,
} from '../../gen/proto/expertPurchase_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ResetPackProxy } from '../recharge/ResetPackProxy';

/**
 * Feeds the player's expert packs into the inherited `take`, which every route here ends in. The
 * whole list arrives with the initial request or through `sendExpertPurchaseInfo`, which
 * `dealOClock` also uses. Changes to a single pack arrive as pushes, for which `onRegister` sets
 * up the listener.
 */
export class ExpertPurchaseProxy extends ResetPackProxy<CmdExpertPurchaseVO> {
  static override readonly NAME = 'ExpertPurchaseProxy';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    SocketClient.it.on(CmdCode.ExpertPurchaseBc, this, this.postExpertPurchaseBc);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.ExpertPurchaseInfo,
      fn: ({ vos }: CmdExpertPurchaseInfoRspMsg) => this.take(CmdCode.ExpertPurchaseInfo, vos),
    };
  }

  override async dealOClock() {
    await this.sendExpertPurchaseInfo();
  }

  async sendExpertPurchaseInfo() {
    this.take(CmdCode.ExpertPurchaseInfo, (await SocketClient.it.send(CmdCode.ExpertPurchaseInfo, {})).vos);
  }

  private postExpertPurchaseBc({ vo, reward }: CmdExpertPurchaseBC) {
    // One pack is wrapped in an array to fit the list parameter of `take`. Only this route passes
    // a reward.
    this.take(CmdCode.ExpertPurchaseBc, [vo], reward);
  }
}
