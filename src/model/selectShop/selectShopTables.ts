/** Data tables of custom packs (随心礼匣). Players choose the items for a pack from up to three groups ("tiers"). */
export interface SelectShopRef {
  refId: number;
  name: string;
  /** How many times this pack can be bought. */
  count: number;
  /** Above 0 if the pack is shown on the screen. */
  open: number;
  sort: number;
  /**
   * Items that the pack contains in addition to those that players choose. "1_100002_50" means 50 diamonds. The screen
   * shows only the first item.
   */
  reward: string;
  productId: number;
  /** Pack that the player has to buy first, 0 for none. */
  uPunlockRefid: number;
  /** How many items the player chooses for the pack from its first group of items. */
  selectReward1: number;
  selectReward2: number;
  selectReward3: number;
}

export interface SelectShopItemRef {
  refId: number;
  /** Pack into which players can put this item. They choose the items of a pack before they buy it. */
  shopId: number;
  /** Each pack has up to three groups of items to choose from. This is the number of the item's group. */
  order: Tier;
  item: string;
}

export interface SelectShopConfigRef {
  /** Feature (`eFnId`) that opens the screen where players buy these custom packs. */
  fnId: number | string;
  /** Background picture of the screen, empty for the default one. */
  bg: string;
  /** Description that `SelectShopView` shows above the packs. If empty, the screen shows a default text. */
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

/** Item in a slot of a pack, null while the slot is empty. */
export type Choice = SelectShopItemRef | null;

export const getOrderSelectCount = (pack: SelectShopRef, tier: Tier) => pack[`selectReward${tier}`];

/** Returns the chosen items ordered by group, with null for each item that is still missing. */
export const arrange = (pack: SelectShopRef, chosen: readonly Choice[]): Choice[] =>
  tiers.flatMap((tier) => {
    const own = chosen.filter((row) => row?.order === tier);
    return Array.from({ length: getOrderSelectCount(pack, tier) }, (_, place) => own[place] ?? null);
  });

/** Adds an item to the chosen ones. If its group is full, the item that was chosen first is removed. */
export function choose(pack: SelectShopRef, chosen: readonly Choice[], row: SelectShopItemRef): Choice[] {
  const [own, others] = [
    chosen.filter((one) => one?.order === row.order),
    chosen.filter((one) => one?.order !== row.order),
  ];
  const most = getOrderSelectCount(pack, row.order);
  return arrange(pack, [...others, ...(own.length < most ? own : own.slice(own.length - most + 1)), row]);
}
