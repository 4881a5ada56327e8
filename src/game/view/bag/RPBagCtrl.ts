/** Badge (red dot) on the third tab of the bag, shown while the player can combine items. */
import { eFnId } from '../../../core/defs/eFnId';
import { ItemComposeRefMgr } from '../../../model/item/ItemComposeRefMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { canCompose } from './composing';

/**
 * Switches the badge on as soon as one of the listed recipes passes canCompose, which needs both
 * enough items and any required destiny bonus. The controller runs this check through `fn` at the
 * start, and follows purchases of a destiny bonus because they can unlock a recipe.
 */
class BagFn extends RPBaseFn<BagCtrl> {
  override isUse() {
    return true;
  }

  protected override onCheck() {
    const isOn = ItemComposeRefMgr.it.getItemComposeRefByShow().some(canCompose);
    return this.toggle(isOn, this.owner.composePath(), { isOptional: true });
  }
}

class BagCtrl extends RPBaseCtrl {
  override readonly follows: Follows<BagCtrl> = { throttle: ['DestinyComeBuy'] };
  private readonly fn = new BagFn(this, eFnId.bag);

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }

  /**
   * BagView attaches its third tab to this same path, so both sides must get it from here to stay
   * connected.
   */
  composePath() {
    return RPPathMgr.p2(RPPathMgr.fnId(eFnId.bag), 'compose');
  }
}

export const RPBagCtrl = new BagCtrl();
