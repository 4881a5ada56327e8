/**
 * Data tables of benefit packs (限时福利), which players buy or claim for free. The server sends these tables with the
 * activity.
 */

/** Tab on the screen for benefit packs. Each pack is listed on one tab. */
export interface LimitBenefitsTypeRef {
  refId: number;
  name: string;
}

export interface LimitBenefitsRef {
  refId: number;
  /** Id of the tab that lists the pack. */
  type: number;
  name: string;
  reward: string;
  /** Price as an item string: "1_100002_50" means 50 diamonds. Empty if the pack is free or sold for real money. */
  cost: string;
  /** 0 if the pack isn't sold for real money. */
  productId: number;
  /** How many times the player can buy this pack. */
  maxCount: number;
  /** Ids of packs that must be sold out before the player can buy this one, with "#" between them. */
  preRefs: string;
  /** Number on the discount label, 0 if the pack has no label. */
  discount: number;
  /** Text after the number on the discount label. With 折, the label "6折" means 60 % of the normal price. */
  discounTlabel: string;
  /** Number by which the packs on a tab are sorted. The client calculates it. */
  clientSort?: number;
}

declare global {
  interface ActivityTables {
    limitBenefitsRef: LimitBenefitsRef;
    limitBenefitsTypeRef: LimitBenefitsTypeRef;
  }
}
