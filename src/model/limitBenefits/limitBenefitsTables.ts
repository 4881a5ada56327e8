/** The tables that limited benefits bring. */

/** A tag, under which packs are listed. */
export interface LimitBenefitsTypeRef {
  refId: number;
  name: string;
}

export interface LimitBenefitsRef {
  refId: number;
  /** Its tag. */
  type: number;
  name: string;
  reward: string;
  /** An item string; empty for none. */
  cost: string;
  /** Above 0 it is sold for money. */
  productId: number;
  /** So many may be bought. */
  maxCount: number;
  /** The packs that have to be bought out before it, joined by "#". */
  preRefs: string;
  /** 0 for no mark. */
  discount: number;
  discounTlabel: string;
  /** Where it stands under its tag: set by whoever sorts them. */
  clientSort?: number;
}

declare global {
  interface ActivityTables {
    limitBenefitsRef: LimitBenefitsRef;
    limitBenefitsTypeRef: LimitBenefitsTypeRef;
  }
}
