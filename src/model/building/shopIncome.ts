/**
 * What a shop earns in a minute, line by line: the one formula of the client's figures and of what the game's server
 * pays. Every line is a whole number of coins, so that their sum is the income itself.
 */

/** The groups in which the details show the lines. */
export enum IncomeGroup {
  Workers = 0,
  Bonuses = 1,
  Talents = 2,
  /** What others bring. */
  Gifts = 3,
}

export interface IncomeLine {
  group: IncomeGroup;
  /** Whose line it is: a talent's id, or what players read. */
  source: string | number;
  profit: number;
  /** What it adds, in ten-thousandths. */
  rate: number;
}

/**
 * What a feature adds to a shop's income: a rate in ten-thousandths, or coins that no other line raises. Its proxy has
 * `shopBonuses` for it, its file among the server's features `shopBonus`.
 */
export interface ShopBonus {
  /** What players read of it: the server needs none. */
  title?: string;
  rate?: number;
  coins?: number;
  /** Others bring it. */
  isGift?: boolean;
}

export interface ShopFigures {
  workerNum: number;
  workerProfit: number;
  /** By the shop's level. */
  multiple: number;
  /** The seated talents, with what each adds in ten-thousandths. */
  talents: readonly { refId: number; rate: number }[];
  bonuses: readonly ShopBonus[];
}

/** So that 29 isn't 28 because of a fraction that binary numbers can't hold. */
const ROUNDING = 1e-6;
/** A point of operating is worth so much, and half as much again where the talent does best. */
const OPERATE_RATE = 10;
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
