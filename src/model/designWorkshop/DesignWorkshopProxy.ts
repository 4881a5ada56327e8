/** State and requests of the design workshop (设计工坊), where players make fine suits piece by piece. */
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type {
  CmdDesignWorkShopInfoRspMsg,
  CmdDesignWorkShopSuitInfo,
  CmdDesignWorkShopSuitInfoChangeBC,
} from '../../gen/proto/designWorkshop_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { DesignWorkshopVO } from './DesignWorkshopVO';

/**
 * Keeps one progress record per suit, keyed by `suitRefId`. Records arrive with the initial reply,
 * with a server broadcast, and with the reply to a make request. These routes share `store`, which
 * updates the map before a notification goes out, so listeners that read the proxy then see the
 * new progress.
 */
export class DesignWorkshopProxy extends BaseProxy {
  static override readonly NAME = 'DesignWorkshopProxy';

  static get re() {
    return registered(this);
  }

  private readonly suits = new Map<number, DesignWorkshopVO>();

  override onRegister() {
    SocketClient.it.on(
      CmdCode.DesignWorkShopSuitInfoChangeBc,
      this,
      ({ suitInfos }: CmdDesignWorkShopSuitInfoChangeBC) => {
        this.store(suitInfos);
        this.sendNotification(CmdCode.DesignWorkShopSuitInfoChangeBc);
      },
    );
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.DesignWorkShopInfo,
      fn: (reply: CmdDesignWorkShopInfoRspMsg) => this.postDesignWorkShopInfo(reply),
    };
  }

  override clear() {
    this.suits.clear();
  }

  postDesignWorkShopInfo({ suitInfos }: CmdDesignWorkShopInfoRspMsg) {
    this.store(suitInfos);
    this.sendNotification(CmdCode.DesignWorkShopInfo);
  }

  async sendDesignWorkShopMakeClothes(refId: number) {
    const { suitInfo, reward } = await SocketClient.it.send(CmdCode.DesignWorkShopMakeClothes, { refId });
    // The reply may come without a suit record. The stored progress then stays as it is, but the
    // gains and the notification still follow.
    if (suitInfo) this.store([suitInfo]);
    showGains(reward);
    this.sendNotification(CmdCode.DesignWorkShopMakeClothes);
  }

  private store(records: readonly CmdDesignWorkShopSuitInfo[]) {
    for (const record of records) {
      // Updates an existing object in place, so a screen that holds a suit from `getInfoById` sees
      // later progress too. Suits that `records` doesn't mention keep their state, so a message
      // may carry just the changed ones.
      const suit = this.suits.get(record.suitRefId) ?? new DesignWorkshopVO();
      suit.setData(record);
      this.suits.set(record.suitRefId, suit);
    }
  }

  getInfoById(suitRefId: number) {
    return this.suits.get(suitRefId);
  }

  get infos() {
    return [...this.suits.values()];
  }
}
