/**
 * Data tables of the furniture draw (家具赏), where players use tickets to win furniture for their manor. There are two
 * prize pools, each with a shop that sells tickets.
 */
import { eItem } from '../../../src/core/defs/eItem';
import type {
  FurnitureLotteryPoolRef,
  FurnitureLotteryRewardRef,
  FurnitureLotteryShopRef,
  FurnitureLotteryTimeRef,
} from '../../../src/model/furnitureLottery/furnitureLotteryTables';
import { type FormName, houseId, inSuits, pieceId, suits } from './manorPieces';
import { priced } from './priced';
import { stack, stackOf, stacks } from './stacks';

const { PLANK, HOME_LEVEL_UP_COST: PATTERN, JADE, DIAMONDS, GOLD } = eItem;

/** Periods after which a purchase limit starts again: every day, or never during the activity. */
export const [DAILY, IN_ALL] = [1, 2];
const [GOODS, PACK] = [1, 2];

interface Pool {
  /** Key of the furniture suit (matching set) that players can win from this pool, as in `manorPieces.ts`. */
  key: string;
  ticket: number;
  /** Chances in per cent: for a piece of the suit, for a part of the house such as a gate, and for materials. */
  shares: readonly [suit: number, house: number, things: number];
  house: readonly (readonly [look: string, form: FormName])[];
  things: readonly string[];
}

const pools: readonly Pool[] = [
  {
    key: 'yue',
    ticket: eItem.FurnitureLotteryItem2,
    shares: [16, 14, 70],
    house: [
      ['cherry', 'view'],
      ['bamboo', 'view'],
      ['jade', 'stairs'],
      ['stone', 'board'],
    ],
    things: [stack(PLANK, 12), stack(PATTERN, 1), stack(JADE, 1), stack(GOLD, 500)],
  },
  {
    key: 'jin',
    ticket: eItem.FurnitureLotteryItem3,
    shares: [10, 10, 80],
    house: [
      ['lanterns', 'view'],
      ['red', 'gate'],
      ['red', 'around'],
    ],
    things: [stack(PLANK, 18), stack(PATTERN, 2), stack(JADE, 2), stack(GOLD, 800)],
  },
];

const suitOf = ({ key }: Pool) => suits.find((suit) => suit.key === key)!;

/**
 * Returns three lists of rewards, in the order of `shares`: pieces of the pool's suit, parts of the house, and
 * materials.
 */
const rewardsOf = (pool: Pool) => [
  inSuits.map((form) => stack(pieceId(suitOf(pool).id, form), 1)),
  pool.house.map(([look, form]) => stack(houseId(look, form), 1)),
  pool.things,
];

/** Ids of the furniture that players can get only from the furniture draw. */
export const drawnPieces: ReadonlySet<number> = new Set(
  pools.flatMap((pool) =>
    rewardsOf(pool)
      .slice(0, 2)
      .flat()
      .map((reward) => stackOf(reward)[0]),
  ),
);

// ---- items and packs for sale

export const FURNITURE_PRODUCTS = 8240;

const goods = (refId: number, name: string, reward: string, cost: string, count: number, resetType = IN_ALL) => ({
  type: GOODS,
  refId,
  name,
  reward,
  cost,
  count,
  resetType,
  productId: 0,
});

const pack = (refId: number, name: string, reward: string, count: number, productId: number) => ({
  type: PACK,
  refId,
  name,
  reward,
  cost: '',
  count,
  resetType: productId ? IN_ALL : DAILY,
  productId,
});

function shopOf({ ticket }: Pool, index: number): FurnitureLotteryShopRef[] {
  const first = 100 * (index + 1);
  const product = FURNITURE_PRODUCTS + 2 * index;
  const rows = [
    goods(first + 1, '抽签', stack(ticket, 1), stack(PLANK, 60), 2, DAILY),
    goods(first + 2, '抽签', stack(ticket, 1), stack(eItem.DOLLAR, 8_000), 1, DAILY),
    goods(first + 3, '抽签', stack(ticket, 1), stack(DIAMONDS, 60), 60),
    goods(first + 4, '良木', stack(PLANK, 20), stack(DIAMONDS, 20), 10),
    goods(first + 5, '图纸', stack(PATTERN, 1), stack(DIAMONDS, 40), 10),
    goods(first + 6, '美玉', stack(JADE, 1), stack(DIAMONDS, 50), 10),
    pack(first + 11, '每日一签', stack(ticket, 1), 1, 0),
    pack(first + 12, '乔迁小礼', stacks([ticket, 6], [PLANK, 60]), 3, product),
    pack(first + 13, '满堂锦匣', stacks([ticket, 30], [JADE, 5], [DIAMONDS, 100]), 2, product + 1),
  ];
  return rows.map((row) => ({ ...row, furnitureLotteryTimeRefId: index + 1 }));
}

export const furnitureProducts = pools.flatMap((pool, index) => [
  priced(FURNITURE_PRODUCTS + 2 * index, `${suitOf(pool).name} · 乔迁小礼`, 600),
  priced(FURNITURE_PRODUCTS + 2 * index + 1, `${suitOf(pool).name} · 满堂锦匣`, 3_000),
]);

// ---- data tables of the furniture draw

const classId = (pool: number, index: number) => 10 * (pool + 1) + index + 1;

export const furnitureLotteryTables = {
  furnitureLotteryTimeRef: pools.map((pool, index): FurnitureLotteryTimeRef => {
    const [suit, house, things] = pool.shares;
    return {
      refId: index + 1,
      cost: stack(pool.ticket, 1),
      tenCost: stack(pool.ticket, 10),
      imgBigBg: `room_${pool.key}`,
      imgSmallBg: `pool_${pool.key}`,
      desc:
        `每次抽取_「${suitOf(pool).name}」家具${suit}%，门庭与景致${house}%，木料、图纸等${things}%。` +
        '<br><br>同类之中_各物机会相同。',
    };
  }),
  furnitureLotteryPoolRef: pools.flatMap(({ shares }, pool) =>
    shares.map(
      (weight, index): FurnitureLotteryPoolRef => ({ timeRefId: pool + 1, classRefId: classId(pool, index), weight }),
    ),
  ),
  furnitureLotteryRewardRef: pools.flatMap((pool, at) =>
    rewardsOf(pool).flatMap((rewards, index) =>
      rewards.map((reward): FurnitureLotteryRewardRef => ({ classRefId: classId(at, index), reward })),
    ),
  ),
  furnitureLotteryShopRef: pools.flatMap(shopOf),
};
