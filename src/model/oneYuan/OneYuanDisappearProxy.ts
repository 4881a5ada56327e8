/** State and requests of a one-yuan gift (一元转瞬): players pay one yuan, and get all rewards at once. */
import { eFnId } from '../../core/defs/eFnId';
import { registered } from '../../framework/registered';
import type { CmdOneYuanDisappearActivityInfoRspMsg, CmdOneYuanDisappearBuyBC } from '../../gen/proto/oneYuan_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { OneYuanOfferProxy } from './OneYuanOfferProxy';
import { OneYuanState } from './OneYuanState';

/**
 * Feeds server messages into one state object for each activity: the info replies and the purchase
 * broadcast all end in the inherited take, which stores the records and, when it is given a
 * command code, also notifies listeners and refreshes the city icons. The broadcast brings the
 * items along with the purchase, so the inherited claim, which does nothing, isn't overridden.
 */
export class OneYuanDisappearProxy extends OneYuanOfferProxy {
  static override readonly NAME = 'OneYuanDisappearProxy';
  protected override readonly types = [CmdEnumActivityType.OneYuanDisappear];
  protected readonly fnId = eFnId.OneYuanDisappear;
  protected readonly screen = 'OneYuanDisappearMainView';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.OneYuanDisappearBuyBc, this, this.onBought);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.OneYuanDisappearActivityInfo,
      // Without a command code, take only stores this data and sends no notification.
      fn: (reply: CmdOneYuanDisappearActivityInfoRspMsg) => this.take(reply.oneYuanDisappearInfo),
    };
  }

  protected override make(activityId: string) {
    // The kind picks the tables oneYuanDisappearRef and oneYuanDisappearConfigRef. It also makes
    // isDone true as soon as the gift is bought, without a look at claimed days.
    return new OneYuanState(activityId, 'oneYuanDisappear');
  }

  protected override request(activityId: string) {
    return this.sendOneYuanDisappearActivityInfo(activityId);
  }

  async sendOneYuanDisappearActivityInfo(activityId: string) {
    const { oneYuanDisappearInfo } = await SocketClient.it.send(CmdCode.OneYuanDisappearActivityInfo, { activityId });
    this.take(oneYuanDisappearInfo, CmdCode.OneYuanDisappearActivityInfo);
  }

  private onBought({ oneYuanDisappearInfo, reward }: CmdOneYuanDisappearBuyBC) {
    this.take([oneYuanDisappearInfo], CmdCode.OneYuanDisappearBuyBc, reward);
  }
}
