/**
 * State of the benefit packs (限时福利), which players buy or claim for free: the packs on each tab, and how many of each
 * the player has bought.
 */
import type { CmdLimitBenefitsVO } from '../../gen/proto/limitGift_pb';
import { CmdPayType } from '../../runtime/net/protocol/enums';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { RechargeProxy } from '../recharge/RechargeProxy';
import type { LimitBenefitsRef, LimitBenefitsTypeRef } from './limitBenefitsTables';

const [FREE, FOR_ITEMS, FOR_MONEY, SOLD_OUT] = [1, 2, 3, 4];

export class LimitBeneVO {
  private activity: DynamicActivityVO | null = null;
  private packs: readonly LimitBenefitsRef[] = [];
  private tags: readonly LimitBenefitsTypeRef[] = [];
  private readonly bought = new Map<number, number>();

  setDynamicActivityVO(activity: DynamicActivityVO) {
    this.activity = activity;
    this.packs = activity.rows('limitBenefitsRef');
    this.tags = activity.rows('limitBenefitsTypeRef');
  }

  setCmdLimitBenefitsVOs(infos: readonly CmdLimitBenefitsVO[]) {
    this.bought.clear();
    for (const info of infos) this.setCmdLimitBenefitsVO(info);
  }

  setCmdLimitBenefitsVO({ refId, count }: CmdLimitBenefitsVO) {
    this.bought.set(refId, count);
  }

  getDynamicActivityVO() {
    return this.activity;
  }

  getLimitCount(refId: number) {
    return this.bought.get(refId) ?? 0;
  }

  /** Returns all packs. Despite its name, this method has nothing to do with `LimitLotteryProxy`. */
  getLimitLotteryExchangeRefs() {
    return this.packs;
  }

  getLimitBenefitsTypeRefRefs() {
    return this.tags;
  }

  /** Returns the ids of all tabs that have packs. */
  getTypes() {
    return [...new Set(this.packs.map(({ type }) => type))];
  }

  getTypeLimitLotteryExchangeRef(tag: number) {
    return this.packs.filter(({ type }) => type === tag);
  }

  /** Sorts the packs of a tab: free packs come first, sold-out packs last. */
  getTypeLimitLotteryExchangeSortRef(tag: number) {
    const packs = this.getTypeLimitLotteryExchangeRef(tag);
    const places = new Map(packs.map((pack) => [pack, this.placeOf(pack)]));
    for (const pack of packs) pack.clientSort = places.get(pack);
    return packs.sort((a, b) => places.get(a)! - places.get(b)!);
  }

  private placeOf(pack: LimitBenefitsRef) {
    if (this.isSoldOut(pack)) return SOLD_OUT;
    if (pack.productId > 0) return FOR_MONEY;
    return pack.cost ? FOR_ITEMS : FREE;
  }

  private isSoldOut({ refId, maxCount }: LimitBenefitsRef) {
    return this.getLimitCount(refId) >= maxCount;
  }

  /** Returns the price and other payment data of a product. Undefined until the list of products has been loaded. */
  getPayVO(productId: number) {
    const products = RechargeProxy.re.getRechargeVOByPayType1(CmdPayType.LimitBenefitsActivityType);
    return products.find(({ payConfig }) => payConfig.rechargeId === productId);
  }

  /** Returns true if a pack is still locked, because the packs in `preRefs` aren't all sold out yet. */
  isShowLockDesc(preRefs: string) {
    const before = preRefs ? preRefs.split('#').map(Number) : [];
    return this.packs.some((pack) => before.includes(pack.refId) && !this.isSoldOut(pack));
  }

  /** Returns true if a free pack is left on the tab `tag`, or on any tab if `tag` is omitted. */
  hasRp(tag?: number) {
    const packs = tag === undefined ? this.packs : this.getTypeLimitLotteryExchangeRef(tag);
    return packs.some((pack) => !(pack.productId > 0) && !pack.cost && !this.isSoldOut(pack));
  }
}
