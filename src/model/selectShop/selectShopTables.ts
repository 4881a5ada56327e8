/** The packs of a shop where she chooses what is in them, and how their places are filled: three tiers, one after the other. */
export interface SelectShopRef {
  refId: number;
  name: string;
  /** So many can be bought. */
  count: number;
  /** Above 0 it is listed. */
  open: number;
  sort: number;
  /** What comes in any case; the first item is shown. */
  reward: string;
  productId: number;
  /** The pack that must be bought first, 0 for none. */
  uPunlockRefid: number;
  /** How many she chooses of each tier. */
  selectReward1: number;
  selectReward2: number;
  selectReward3: number;
}

export interface SelectShopItemRef {
  refId: number;
  /** The pack. */
  shopId: number;
  /** Its tier. */
  order: Tier;
  item: string;
}

export interface SelectShopConfigRef {
  /** The function whose icon and jump lead to it. */
  fnId: number | string;
  /** In place of the screen's own, where they are set. */
  bg: string;
  desc: string;
}

declare global {
  interface ActivityTables {
    selectShopRef: SelectShopRef;
    selectShopItemRef: SelectShopItemRef;
    configRef: SelectShopConfigRef;
  }
}

export type Tier = 1 | 2 | 3;
export const tiers: readonly Tier[] = [1, 2, 3];

/** A place of a pack, filled or not. */
export type Choice = SelectShopItemRef | null;

export const getOrderSelectCount = (pack: SelectShopRef, tier: Tier) => pack[`selectReward${tier}`];

/** Puts choices into the pack's places, each into those of its tier. */
export const arrange = (pack: SelectShopRef, chosen: readonly Choice[]): Choice[] =>
  tiers.flatMap((tier) => {
    const own = chosen.filter((row) => row?.order === tier);
    return Array.from({ length: getOrderSelectCount(pack, tier) }, (_, place) => own[place] ?? null);
  });

/** One more choice; where its tier is full, the oldest one there goes. */
export function choose(pack: SelectShopRef, chosen: readonly Choice[], row: SelectShopItemRef): Choice[] {
  const [own, others] = [
    chosen.filter((one) => one?.order === row.order),
    chosen.filter((one) => one?.order !== row.order),
  ];
  const most = getOrderSelectCount(pack, row.order);
  return arrange(pack, [...others, ...(own.length < most ? own : own.slice(own.length - most + 1)), row]);
}
