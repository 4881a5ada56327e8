/**
 * State and requests of the temple (五路财神): players summon or buy gods, and raise their level and grade. The gods
 * strengthen talents (staff members) and shops.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdFiveGodsConditionUnlockBC,
  CmdFiveGodsDirectBuyInfoBC,
  CmdFiveGodsDirectBuyInfoRspMsg,
  CmdFiveGodsDirectBuyPayBC,
  CmdFiveGodsInfoRspMsg,
  CmdGodDirectBuyInfo,
  CmdGodInfo,
} from '../../gen/proto/fiveGods_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import type { ShopBonus } from '../building/shopIncome';
import { showGains } from '../item/showGains';
import { TempleUtils } from './TempleUtils';

type Growth = typeof CmdCode.FiveGodsUnlock | typeof CmdCode.FiveGodsStageUp | typeof CmdCode.FiveGodsLevelUp;

export class TempleProxy extends BaseProxy {
  static override readonly NAME = 'TempleProxy';

  static get re() {
    return registered(this);
  }

  private readonly gods = new Map<number, CmdGodInfo>();
  private buyInfo: CmdGodDirectBuyInfo | null = null;

  override onRegister() {
    SocketClient.it.on(CmdCode.FiveGodsConditionUnlockBc, this, this.onConditionUnlockBc);
    SocketClient.it.on(CmdCode.FiveGodsDirectBuyPayBc, this, this.onDirectBuyPayBc);
    SocketClient.it.on(CmdCode.FiveGodsDirectBuyInfoBc, this, this.onDirectBuyInfoBc);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.FiveGodsInfo, fn: (reply: CmdFiveGodsInfoRspMsg) => this.postInfo(reply) },
      {
        cmdCode: CmdCode.FiveGodsDirectBuyInfo,
        fn: (reply: CmdFiveGodsDirectBuyInfoRspMsg) => this.postBuyInfo(reply),
      },
    ];
  }

  override clear() {
    this.gods.clear();
    this.buyInfo = null;
  }

  getInfo(refId: number) {
    return this.gods.get(refId);
  }

  getBuyInfo() {
    return this.buyInfo;
  }

  /**
   * Returns true if the player has bought the offer. Also returns true until the server has sent the purchases, so that
   * no god is offered too early.
   */
  hasBuy(buyRefId: number) {
    return !this.buyInfo || this.buyInfo.buyRefIds.includes(buyRefId);
  }

  shopBonuses(): ShopBonus[] {
    const { coins, rate } = TempleUtils.allSkills();
    return [{ title: '五路财神', coins, rate }];
  }

  // ---- requests

  /** Summons a god into the temple. */
  send961(refId: number) {
    return this.grow(CmdCode.FiveGodsUnlock, refId);
  }

  /** Raises a god's grade (品). */
  send9602(refId: number) {
    return this.grow(CmdCode.FiveGodsStageUp, refId);
  }

  /** Raises a god's level. */
  send9603(refId: number) {
    return this.grow(CmdCode.FiveGodsLevelUp, refId);
  }

  private async grow(code: Growth, refId: number) {
    const { info } = await SocketClient.it.send(code, { refId });
    if (info) this.take([info]);
    this.sendNotification(code);
  }

  // ---- messages from the server

  private postInfo({ infos }: CmdFiveGodsInfoRspMsg) {
    this.take(infos);
    this.sendNotification(CmdCode.FiveGodsInfo);
  }

  private onConditionUnlockBc({ infos }: CmdFiveGodsConditionUnlockBC) {
    this.take(infos);
    this.sendNotification(CmdCode.FiveGodsConditionUnlockBc);
  }

  /** Stores the data of the gods, and notifies other features that the gods' bonuses may have changed. */
  private take(infos: readonly CmdGodInfo[]) {
    for (const info of infos) this.gods.set(info.refId, info);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
  }

  private postBuyInfo({ info }: CmdFiveGodsDirectBuyInfoRspMsg) {
    this.buyInfo = info ?? null;
    this.sendNotification(CmdCode.FiveGodsDirectBuyInfo);
  }

  private onDirectBuyInfoBc({ info }: CmdFiveGodsDirectBuyInfoBC) {
    this.buyInfo = info ?? null;
    this.sendNotification(CmdCode.FiveGodsDirectBuyInfoBc);
  }

  private onDirectBuyPayBc({ buyId, reward }: CmdFiveGodsDirectBuyPayBC) {
    this.buyInfo?.buyRefIds.push(buyId);
    showGains(reward);
    this.sendNotification(CmdCode.FiveGodsDirectBuyPayBc);
  }
}
