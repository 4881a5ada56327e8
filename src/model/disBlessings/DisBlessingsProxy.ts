/** State and requests of the blessing packs (福泽特惠), which players buy with real money. */
import { registered } from '../../framework/registered';
import type { CmdDisBlessingsBC, CmdDisBlessingsInfoRspMsg, CmdDisBlessingsVO } from '../../gen/proto/disBlessings_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ResetPackProxy } from '../recharge/ResetPackProxy';

/**
 * Passes the server's pack records on to the inherited `take`, together with the command that they
 * belong to. The full list comes with the initial reply and again from `dealOClock`, and both use
 * the same command, so listeners can't tell them apart. A broadcast brings one pack and its
 * reward.
 */
export class DisBlessingsProxy extends ResetPackProxy<CmdDisBlessingsVO> {
  static override readonly NAME = 'DisBlessingsProxy';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    SocketClient.it.on(CmdCode.DisBlessingsBc, this, this.postDisBlessingsBc);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.DisBlessingsInfo,
      fn: ({ vos }: CmdDisBlessingsInfoRspMsg) => this.take(CmdCode.DisBlessingsInfo, vos),
    };
  }

  override async dealOClock() {
    await this.sendInvestFundInfo();
  }

  async sendInvestFundInfo() {
    this.take(CmdCode.DisBlessingsInfo, (await SocketClient.it.send(CmdCode.DisBlessingsInfo, {})).vos);
  }

  private postDisBlessingsBc({ vo, reward }: CmdDisBlessingsBC) {
    // `take` expects a list, so the single record is wrapped. This is the one call that also hands
    // over a reward.
    this.take(CmdCode.DisBlessingsBc, [vo], reward);
  }
}
