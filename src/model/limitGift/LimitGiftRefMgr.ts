/** The packs that are offered for a while, and after what. */
import { RefLoader } from '../../core/config/RefLoader';
import { ELimitCustom } from '../../core/defs/ELimitCustom';
import { single } from '../../framework/single';

export interface LimitGiftRef {
  refId: number;
  /** An `ELimitCustom`, and what it is about, such as a main task or an item. */
  custom: readonly number[];
  /** 0 for the dialog behind the icon that counts down, 1 for the one with a picture. */
  showView: number;
  /** The gift that follows, 0 for none. */
  nextRefId: number;
  name: string;
  reward: string;
  /** Of the goods for money, 0 where it costs items. */
  productId: number;
  /** The list price. */
  price: number;
  oldPrice: string;
  cost: string;
  /** What comes on top, in per cent. */
  discounts: number;
  icon: string;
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

  /** Items whose lack brings a gift. */
  get notEnoughItemRefId() {
    const isMeant = ({ custom }: LimitGiftRef) => custom[0] === ELimitCustom.Custom21;
    return this.getLimitGiftRefs()
      .filter(isMeant)
      .map(({ custom }) => custom[1]);
  }
}
