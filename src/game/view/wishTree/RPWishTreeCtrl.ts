/**
 * Badges of the wish tree (许愿树), a prize draw where players win clothes. Shown for a free draw, for ten draws that the
 * player can pay for, and for wish cards to spend.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { WishType } from '../../../core/defs/WishType';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { PoolInfoRefMgr } from '../../../model/lottery/PoolInfoRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { WishTreeProxy } from '../../../model/wishTree/WishTreeProxy';
import { checkAgainAt } from '../../../redpoint/checkAgainAt';
import { type Follows, itemCount, savedKey } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { wishBadges } from './wishBadges';

/**
 * Keeps the wish tree's badges in step with the player's currencies, free draws and shop. Events
 * listed in follows call one of two throttle methods, each of which schedules its own RPBaseFn.
 * When that runs, onCheck calls back into the controller, whose check methods compute each
 * condition and toggle the badges. Most conditions drive a pair: one badge outside and one inside
 * the wish tree.
 */
const { DIAMAND, SILVER, CARD } = WishType;
const DRAWS_AT_ONCE = 10;
const currencies = [itemCount(eItem.WISH_CARD), itemCount(eItem.WISH_TREE_COIN), itemCount(eItem.WISH_DIAMOND_COIN)];

class WishTreeFn extends RPBaseFn<WishTreeCtrl> {
  /**
   * The badges are set by the owner's toggle calls. The result is true whatever the checks find,
   * so it says nothing about them.
   */
  protected override onCheck() {
    this.owner.checkPools();
    this.owner.checkCard();
    return true;
  }
}

class WishChangeFn extends RPBaseFn<WishTreeCtrl> {
  protected override onCheck() {
    this.owner.checkShop();
    return true;
  }
}

class WishTreeCtrl extends RPFnCtrl {
  /**
   * The keys are names of methods of this class, and each list holds the events that trigger that
   * method. The saved keys are included because checkCard and checkShop also depend on them, so
   * saving one has to run the check again.
   */
  override readonly follows: Follows<WishTreeCtrl> = {
    throttleWishTree: [
      'WishTreeInfo',
      'WishTree',
      savedKey(CommonName.WishTree1),
      savedKey(CommonName.WishTree2),
      savedKey(CommonName.WishTree3),
      ...currencies,
    ],
    throttleWishChange: ['ShopInfo', savedKey(CommonName.WishCardShop), ...currencies],
  };
  protected readonly fn = new WishTreeFn(this, eFnId.wishTree);
  /**
   * Separate from fn so that a shop event rechecks only the shop, and not the pools as well.
   */
  private readonly wishChangeFn = new WishChangeFn(this, eFnId.wishTree);

  override init() {
    this.throttleWishTree();
    this.throttleWishChange();
  }

  throttleWishTree() {
    this.fn.throttle();
  }

  throttleWishChange() {
    this.wishChangeFn.throttle();
  }

  checkPools() {
    // A missing pool gives NaN and an empty voucher gives 0. Both are falsy, so the badge goes off
    // without a cost check.
    const letter = Number(pool(DIAMAND)?.callVoucher);
    this.show(!!letter && ItemUtils.isCostEnough([new ItemVO(letter, DRAWS_AT_ONCE)]), DIAMAND, 'ten');
    this.checkFree(DIAMAND);
    const price = pool(SILVER)?.tenPrice;
    this.show(!!price && ItemUtils.isCostEnough(price), SILVER, 'ten');
    this.checkFree(SILVER);
  }

  private checkFree(type: WishType) {
    const state = WishTreeProxy.re.getWishTreeVO(type);
    // Without data for this pool, its free-draw badges are left as they are.
    if (!state) return;
    this.show(state.freeTime <= TimerUtils.serverTime, type, 'free');
    // No event arrives when the free draw becomes due, so a new check is booked for that time. The
    // method is named in a string, so renaming it or the exported constant means changing this
    // too.
    checkAgainAt(state.freeTime, 'RPWishTreeCtrl.throttleWishTree');
  }

  private show(isOn: boolean, type: WishType, what: 'free' | 'ten') {
    this.toggle(isOn, wishBadges[what](type), { isOptional: what === 'ten' });
    // Builds the key freeInside or tenInside, so wishBadges needs both names.
    this.toggle(isOn, wishBadges[`${what}Inside`](type));
  }

  checkCard() {
    const price = pool(CARD)?.oncePrice;
    const isOn = !!price && ItemUtils.isCostEnough(price);
    this.toggle(isOn, wishBadges.cardInside);
    // The inner badge stays on as long as the player can pay. The outer one also needs
    // getIsDayFirst to return true for this key.
    this.toggle(isOn && CommonProxy.re.getIsDayFirst(CommonName.WishTree3), wishBadges.card);
  }

  checkShop() {
    const isOn = ShopProxy.re.checkWishShopCanBuy();
    this.toggle(isOn, wishBadges.shopInside);
    this.toggle(isOn && CommonProxy.re.getIsDayFirst(CommonName.WishCardShop), wishBadges.shop);
  }
}

const pool = (type: WishType) => PoolInfoRefMgr.it.getPoolInfoRefById(type);

export const RPWishTreeCtrl = new WishTreeCtrl();
