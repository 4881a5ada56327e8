/** Data table of triggered packs (机缘礼包), which are offered for a short time, for example after a lost battle. */
import { RefLoader } from '../../core/config/RefLoader';
import { ELimitCustom } from '../../core/defs/ELimitCustom';
import { single } from '../../framework/single';

export interface LimitGiftRef {
  refId: number;
  /** Trigger of the offer: a value of `ELimitCustom` and, for some values, the id of a main task or an item. */
  custom: readonly number[];
  /** Dialog that offers the pack: 0 for `LimitGiftDialog`, 1 for `LimitGiftDialog1`. */
  showView: number;
  /** Id of the next pack in a series. 0 for the last pack, or if there is no series. */
  nextRefId: number;
  name: string;
  reward: string;
  /** 0 if the pack costs items instead of real money. */
  productId: number;
  /** Normal price in real money, which the dialog shows beside the lower price. */
  price: number;
  /** Normal price as an item string such as "1_100002_80" for 80 diamonds. Empty if the pack is sold for real money. */
  oldPrice: string;
  /** Price as an item string such as "1_100002_50" for 50 diamonds. Empty if the pack is sold for real money. */
  cost: string;
  /** Value of the pack in per cent of its price, 0 if the dialog doesn't show it. */
  discounts: number;
  icon: string;
  /** Picture with the heading of the dialog. Despite its name, this field contains no text. */
  desc: string;
}

export class LimitGiftRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<LimitGiftRef>('LimitGiftRef');

  getLimitGiftRefs() {
    return [...this.rows.values()];
  }

  getLimitGiftRefById(refId: number) {
    return this.rows.get(refId);
  }

  /** Ids of items that trigger the offer of a pack when the player has too few of them. */
  get notEnoughItemRefId() {
    const isMeant = ({ custom }: LimitGiftRef) => custom[0] === ELimitCustom.Custom21;
    return this.getLimitGiftRefs()
      .filter(isMeant)
      .map(({ custom }) => custom[1]);
  }
}
