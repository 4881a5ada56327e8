/** Badges of offers with rewards to claim after a payment: one-yuan gifts, treasure packs and the fortune festival. */
import { eFnId } from '../../../core/defs/eFnId';
import { OneYuanNobleProxy } from '../../../model/oneYuan/OneYuanNobleProxy';
import type { OneYuanOfferProxy } from '../../../model/oneYuan/OneYuanOfferProxy';
import { OneYuanProxy } from '../../../model/oneYuan/OneYuanProxy';
import { TreasureInfoProxy } from '../../../model/oneYuan/TreasureInfoProxy';
import { ShzfProxy } from '../../../model/shzf/ShzfProxy';
import { activityEnd, type Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { CmdEnumActivityType, TaskState } from '../../../runtime/net/protocol/enums';

/**
 * Lights a badge for each of four paid offers while it has a reward waiting. Each offer gets an
 * OfferFn with its own test, which reads the offer's proxy and returns true if something can be
 * claimed. Server messages, activity ends and newly opened functions lead to throttle(), which
 * asks the offers to check again. No result is stored here, so the badges follow the proxies'
 * current state.
 */
const { OneYuan, OneYuanNoble, TreasureBuyActivity, Shzf } = CmdEnumActivityType;

/**
 * Joins one offer's test to the badge at the path of its function id, so a new offer needs only a
 * new entry in fns.
 */
class OfferFn extends RPBaseFn {
  constructor(
    owner: RPBaseCtrl,
    fnId: eFnId,
    private readonly isWaiting: (fnId: eFnId) => boolean | undefined,
  ) {
    super(owner, fnId);
  }

  protected override onCheck() {
    // The tests return undefined if the offer has no activity state, and the double negation turns
    // that into a hidden badge.
    return this.toggle(!!this.isWaiting(this.fnId), this.prePath());
  }
}

/**
 * Shared by both gifts that are claimed by day; one due day is enough.
 */
const hasGift = (proxy: OneYuanOfferProxy, fnId: eFnId) => {
  const state = proxy.getAcviyityVo(fnId);
  return state?.getChaseRefs().some(({ refId }) => state.isDue(refId));
};

/**
 * Only chests in the Achieved state count, so those in another state don't light the badge.
 */
function hasChest(fnId: eFnId) {
  const state = TreasureInfoProxy.re.getAcviyityVo(fnId);
  return state?.getChaseRefs().some(({ refId }) => state.stateOf(refId) === TaskState.Achieved);
}

function hasFortune(fnId: eFnId) {
  const state = ShzfProxy.re.getAcviyityVo(fnId);
  return state?.getShzfTypeRefs().some(({ refId }) => state.isWaiting(refId));
}

class PaidOffersCtrl extends RPBaseCtrl {
  /**
   * The key names the method to run. A message about one offer makes all four check again. The
   * activity ends are listed as well, so that a badge is checked when its offer runs out.
   */
  override readonly follows: Follows<PaidOffersCtrl> = {
    throttle: [
      ...(['OneYuanGiftActivityInfo', 'OneYuanGiftBuyBc', 'OneYuanGiftClaim'] as const),
      ...(['OneYuanNobleActivityInfo', 'OneYuanNobleBuyBc', 'OneYuanNobleClaim'] as const),
      ...(['TreasureActivityInfo', 'TreasureBuyBc', 'Treasureclaim'] as const),
      ...(['ShzfInfo', 'ShzfBuy', 'ShzfTaskReward', 'ShzfRechargeCount'] as const),
      ...(['ShzfTaskBc', 'ShzfRechargeCountTaskBc', 'ShzfBuyBc'] as const),
      ...[OneYuan, OneYuanNoble, TreasureBuyActivity, Shzf].map(activityEnd),
    ],
  };

  private readonly fns = [
    new OfferFn(this, eFnId.OneYuan, (fnId) => hasGift(OneYuanProxy.re, fnId)),
    new OfferFn(this, eFnId.OneYuanNoble, (fnId) => hasGift(OneYuanNobleProxy.re, fnId)),
    new OfferFn(this, eFnId.TreasureInfo, hasChest),
    new OfferFn(this, eFnId.Shzf, hasFortune),
  ];

  /**
   * Checks just the offer whose function has opened, not all four.
   */
  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    for (const fn of this.fns) wishes.uiFnOpen?.set(fn.fnId, () => fn.throttle());
    return wishes;
  }

  /**
   * Sets the badges at the start, without waiting for the first message.
   */
  override init() {
    this.throttle();
  }

  throttle() {
    for (const fn of this.fns) fn.throttle();
  }
}

export const paidOffersCtrl = new PaidOffersCtrl();
