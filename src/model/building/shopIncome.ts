/**
 * Formula for the income of a shop in coins per minute, used by both client and server.
 * The income is the sum of several lines, which players can see in a dialog. Each line is a whole number of coins, so
 * that the lines add up exactly.
 */

/** Groups of lines in the dialog that explains a shop's income. */
export enum IncomeGroup {
  Workers = 0,
  Bonuses = 1,
  Talents = 2,
  /** Presents from other players, such as flower baskets. */
  Gifts = 3,
}

export interface IncomeLine {
  group: IncomeGroup;
  /** Source of the income: the id of a talent (staff member), or a text that is shown to players. */
  source: string | number;
  profit: number;
  /** Bonus rate of this source in ten-thousandths, shown to players in percent. 0 if the source has no rate. */
  rate: number;
}

/**
 * Bonus that a feature adds to a shop's income: a rate in ten-thousandths, or a number of coins. The client calls
 * `shopBonuses` of the feature's proxy, the server calls `shopBonus` in `sandbox/game/features/`.
 */
export interface ShopBonus {
  /** Name of the bonus on the screen. The server doesn't need it. */
  title?: string;
  rate?: number;
  coins?: number;
  /** True if other players give the bonus. */
  isGift?: boolean;
}

export interface ShopFigures {
  workerNum: number;
  workerProfit: number;
  /** Factor by which the income from workers is multiplied. It depends on the shop's level. */
  multiple: number;
  /** Talents who work in the shop, and how much each adds to the income, in ten-thousandths. */
  talents: readonly { refId: number; rate: number }[];
  bonuses: readonly ShopBonus[];
}

/** Added before a number is rounded down, so that 28.9999999 becomes 29 and not 28. */
const ROUNDING = 1e-6;
/**
 * How much each point of `operate` (经营力) adds to the income, in ten-thousandths. `operate` is an attribute of talents
 * (staff members).
 */
const OPERATE_RATE = 10;
/** Multiplies the income bonus of a talent (staff member) in the kind of shop that suits them best. */
const BEST_PLACE = 1.5;

export function talentRate(operate: number, isBestPlace: boolean) {
  return Math.floor(operate * OPERATE_RATE * (isBestPlace ? BEST_PLACE : 1) + ROUNDING);
}

export function incomeLines(figures: ShopFigures): IncomeLine[] {
  const { workerNum, workerProfit, multiple, talents, bonuses } = figures;
  const workers = workerNum * workerProfit;
  const base = Math.floor(workers * multiple + ROUNDING);
  const share = (rate: number) => Math.floor((base * rate) / 10_000 + ROUNDING);
  return [
    { group: IncomeGroup.Workers, source: '伙计所得', profit: workers, rate: 0 },
    {
      group: IncomeGroup.Bonuses,
      source: '店铺扩建',
      profit: base - workers,
      rate: Math.round((multiple - 1) * 10_000),
    },
    ...talents.map(({ refId, rate }) => ({ group: IncomeGroup.Talents, source: refId, profit: share(rate), rate })),
    ...bonuses.map(({ title = '', rate = 0, coins = 0, isGift }) => ({
      group: isGift ? IncomeGroup.Gifts : IncomeGroup.Bonuses,
      source: title,
      profit: share(rate) + coins,
      rate,
    })),
  ];
}

export function shopIncome(figures: ShopFigures) {
  return incomeLines(figures).reduce((sum, { profit }) => sum + profit, 0);
}
