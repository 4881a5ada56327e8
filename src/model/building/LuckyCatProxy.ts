/** State and requests of the lucky cats (招财猫), which increase the income of the player's shops. */
import { Lang } from '../../core/text/Lang';
import { BaseProxy } from '../../framework/BaseProxy';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdBuildingCatInfo } from '../../gen/proto/building_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { RechargeProxy } from '../recharge/RechargeProxy';
import { LuckyCatRefMgr } from './config/LuckyCatRefMgr';
import { withIncomeFrame } from './incomeFrame';
import { LuckyCatVO } from './LuckyCatVO';
import type { ShopBonus } from './shopIncome';

/**
 * Keeps one cat for each shop and replaces it whenever a reply or push contains a newer one. Both
 * kinds of message share this shape and go through `take`, which stores the cat before it sends
 * the notification. Requests that can bring items then show them through `show`. The shop's income
 * and the check for ownership read the same map.
 */
interface CatNews {
  cat?: CmdBuildingCatInfo;
  reward?: CmdItemVO[];
}

export class LuckyCatProxy extends BaseProxy {
  static override readonly NAME = 'LuckyCatProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Cats by the id of their shop. A message replaces the whole object, so look the cat up again
   * instead of keeping a reference.
   */
  private readonly cats = new Map<number, LuckyCatVO>();

  override onRegister() {
    // The code is passed along so that the notification has the same name as the push that caused
    // it.
    for (const code of [CmdCode.BuildingCatActiveBc, CmdCode.BuildingBellCreateBc] as const)
      SocketClient.it.on(code, this, (push: CatNews) => this.take(code, push));
  }

  override clear() {
    this.cats.clear();
  }

  override async dealOClock() {
    // Makes the daily reward available again without asking the server. The notification has no
    // body, unlike those from `take`.
    for (const cat of this.cats.values()) cat.newDay();
    this.sendNotification(CmdCode.BuildingDailyReward);
  }

  setLuckyCatInfos(cats: readonly CmdBuildingCatInfo[]) {
    // Cats that aren't in the list stay, which lets `take` pass a single one.
    for (const cat of cats) this.cats.set(cat.buildingRefId, LuckyCatVO.create(cat));
  }

  getLuckyCatVO(buildingRefId: number) {
    return this.cats.get(buildingRefId);
  }

  isBuyLuckyCat(buildingRefId: number) {
    // A cat can be stored with level 0, so having an entry isn't enough.
    return (this.getLuckyCatVO(buildingRefId)?.catLevel ?? 0) > 0;
  }

  shopBonuses(buildingRefId: number): ShopBonus[] {
    const cat = this.getLuckyCatVO(buildingRefId);
    // The level must be checked first, because `getCatLevelRef` falls back to the first data row
    // for an unknown level, and a cat that isn't owned could then earn coins.
    return cat?.catLevel ? [{ title: '招财猫', coins: cat.getCatLevelRef().makeMoneySpeed }] : [];
  }

  // ---- buying a lucky cat

  productOf(buildingRefId: number) {
    const id = LuckyCatRefMgr.it.getBuildingCatRef(buildingRefId)?.productId;
    return id ? RechargeProxy.re.getRechargeVOByProductId(id) : null;
  }

  /** Returns the price of a shop's lucky cat as text. The text is empty if the cat isn't for sale. */
  unlockText(buildingRefId: number) {
    const product = this.productOf(buildingRefId);
    return product ? `${Lang.local_money_signal}${product.payConfig.price}${Lang.p49}` : '';
  }

  // ---- requests

  async sendBuildingCatLevelUp(buildingRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.BuildingCatLevelUp, { buildingRefId });
    this.take(CmdCode.BuildingCatLevelUp, reply);
    show(reply);
  }

  async sendBuildingDailyReward(buildingRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.BuildingDailyReward, { buildingRefId });
    this.take(CmdCode.BuildingDailyReward, reply);
    show(reply);
  }

  /** Collects a bell in a shop. Players need bells to upgrade the shop's lucky cat. */
  async sendBuildingBellReward(buildingRefId: number, posRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.BuildingBellReward, { buildingRefId, posRefId });
    // The collected bell isn't removed here. The cat in the reply brings the new list of bells.
    this.take(CmdCode.BuildingBellReward, reply);
  }

  private take(code: PlainNews, news: CatNews) {
    const { cat } = news;
    // The cat is replaced inside the callback, so that `withIncomeFrame` encloses the change. A
    // message without a cat skips this but is still announced.
    if (cat) withIncomeFrame(() => this.setLuckyCatInfos([cat]));
    this.sendNotification(code, news);
  }
}

/**
 * A missing `reward` counts as an empty list, and nothing is shown for either.
 */
function show({ reward = [] }: CatNews) {
  if (reward.length) showGains(reward);
}
