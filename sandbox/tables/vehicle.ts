/**
 * Data tables of vehicles (座驾), which strengthen talents (staff members): levels, bonuses (refits and inscriptions) and
 * production.
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { VehicleEpigraphType } from '../../src/core/defs/VehicleEpigraphType';
import { VehicleOrder } from '../../src/core/defs/VehicleOrder';
import type { RewardGroupRef as Prize } from '../../src/model/item/RewardGroupRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import type { EffectRow } from '../../src/model/talent/FightAttributionVO';
import type { VehicleComposeRef as Recipe } from '../../src/model/vehicle/config/VehicleComposeRefMgr';
import type { VehicleInscriptionLevelRef as Inscription } from '../../src/model/vehicle/config/VehicleInscriptionLevelRefMgr';
import type { VehicleInscriptionRef as Echo } from '../../src/model/vehicle/config/VehicleInscriptionRefMgr';
import type { VehicleLevelRef as Level } from '../../src/model/vehicle/config/VehicleLevelRefMgr';
import type { VehicleRefinementConsumeRef as RefitCost } from '../../src/model/vehicle/config/VehicleRefinementConsumeRefMgr';
import type { VehicleRefinementWeightRef as Refit } from '../../src/model/vehicle/config/VehicleRefinementWeightRefMgr';
import type { VehicleRef as Row } from '../../src/model/vehicle/config/VehicleRefMgr';
import { count } from './support/count';
import { stands } from './support/functions';
import { hints } from './support/guideRows';
import { givenBy, item } from './support/itemRows';
import { RewardGroup } from './support/RewardGroup';
import { goodsOf, shop } from './support/shopRows';
import { stack, stacks } from './support/stacks';
import { mainTask } from './support/taskRow';

/**
 * Derives nearly all vehicle tables from the list `kinds`. `VehicleRef` comes first, one row for
 * each kind in the same order; items, levels, recipes, refit costs and inscription bonuses are
 * then computed from its rows. Some steps link rows by position in the list, so the order of
 * `kinds` matters as much as its content. The shop, task, guide and message rows at the end are
 * written by hand, though the shop takes its vehicle ids from `idOf`. `keys` pairs `refId` with
 * `level` because a vehicle has many level rows that share one `refId`.
 */
export const keys = { VehicleLevelRef: ['refId', 'level'] };

/**
 * These names serve the inscriptions. `levelEffect` doesn't use them: it numbers its bonuses by
 * position.
 */
const { minAtk, maxAtk, minHp, maxHp, crit, def } = eAttributeType;

export const FunctionOpenRef = [stands(eFnId.vehicle, { name: '车马行' }), stands(eFnId.vehicleEpigraph)];

/** Vehicles in the order of their ids. `order` is the quality, `quality` the number of stars. */
const kinds: readonly (readonly [order: number, quality: number, name: string, desc: string])[] = [
  [1, 1, '独轮车', '一个轮子，两只手，走得比脚快些。'],
  [1, 2, '驴板车', '驴子认路，主人便可以打盹。'],
  [1, 3, '青篷车', '一顶青篷，晴遮日，雨遮人。'],
  [2, 1, '竹轿', '两根竹竿一把椅，上山下山都稳当。'],
  [2, 2, '牛车', '慢是慢些，从不曾翻。'],
  [2, 3, '乌篷船', '水乡人家的车，不用喂草。'],
  [2, 4, '骆驼行架', '驼铃一响，货已过了沙丘。'],
  [3, 1, '轻便马车', '两轮一马，赶早市从不迟。'],
  [3, 2, '花轿', '红绸一挂，满街都来看。'],
  [3, 3, '雪爬犁', '关外的冬天，只有它不怕雪。'],
  [3, 4, '画舫', '船头摆酒，船尾听曲，生意在中间谈。'],
  [4, 1, '朱轮马车', '朱红的轮子，走到哪里都有人让路。'],
  [4, 2, '八抬大轿', '八个人一个步子，杯里的茶也不晃。'],
  [4, 3, '飞檐楼车', '一座会走的楼，站得高，看得远。'],
  [4, 4, '白象辇', '白象走得从容，市面也跟着从容。'],
  [5, 1, '四驾金辂', '四匹马一条心，日行千里。'],
  [5, 2, '锦帆龙舟', '龙头昂起，两岸的鼓都响了。'],
  [5, 3, '孔雀香车', '屏开如扇，所过之处，三日有香。'],
  [6, 1, '鹿鸣云车', '白鹿踏云，据说只停在有缘人门前。'],
  [6, 2, '九霄凤辇', '凤凰落在车顶上，从此不肯走了。'],
];
/**
 * Highest level by quality, read with `order - 1`: quality 1 stops at level 40, quality 6 at 200.
 */
const caps = [40, 60, 80, 120, 160, 200];
/**
 * Packs quality and stars into one id: (3, 2) gives 600302. Items, recipes, rewards and shop goods
 * refer to vehicles by this number, so a changed formula must reach them all through this
 * function.
 */
const idOf = (order: number, quality: number) => 600000 + 100 * order + quality;

/**
 * The icon number is the place in `kinds`, from vehicle_01 to vehicle_20. A vehicle inserted in
 * the middle shifts the icons of all that follow, and also changes the recipe of the one after it.
 */
export const VehicleRef: Row[] = kinds.map(([order, quality, name], index) => ({
  id: idOf(order, quality),
  name,
  order,
  quality,
  maxEnhanceLevel: caps[order - 1],
  showSpine: 0,
  icon: `vehicle_${String(index + 1).padStart(2, '0')}`,
}));

const { Bargain, Mount_Shop, VEHICLE_GARAGE } = eGetWay;
/** Returns true for the simplest vehicles. Players find or buy them, and make better ones from them. */
const isPlain = (order: number) => order === 1;

/**
 * The item has the same id as its vehicle. `kinds[index]` finds the right description because
 * `VehicleRef` was mapped from `kinds` without filtering or sorting. The price depends on quality
 * alone, not on stars.
 */
export const ItemRef = VehicleRef.map(({ id, name, order, quality, icon }, index) =>
  item(id, name, kinds[index][3], order, {
    type: eITEM_TYPE.vehicle,
    star: quality,
    icon,
    group: 0,
    price: stack(eItem.GOLD, [30, 80, 200, 500, 1500, 5000][order - 1]),
    obtainMethod: isPlain(order) ? givenBy(Bargain, Mount_Shop) : givenBy(VEHICLE_GARAGE),
  }),
);

export const GetAwayRef: Way[] = [
  { id: VEHICLE_GARAGE, name: '车马行', jumpClass: eFnId.vehicle, showJump: 1 },
  { id: Mount_Shop, name: '千里车行', jumpClass: eFnId.vehicle, showJump: 1 },
];

/**
 * Fewer stars mean a larger weight: the three plain vehicles get 4, 3 and 2. A plain vehicle with
 * five stars would get weight 0.
 */
export const RewardGroupRef: Prize[] = kinds
  .filter(([order]) => isPlain(order))
  .map(([order, quality]) => ({
    rewardGroupId: RewardGroup.PlainVehicles,
    itemId: idOf(order, quality),
    amount: 1,
    weight: 5 - quality,
    isShowPreview: 1,
  }));

// ---- vehicle levels and their bonuses

const ofOrder = [1, 1.7, 2.5, 3.5, 5, 7];
/**
 * Bonuses that the simplest vehicle gives at level 0: shop income, lowest and highest attack, lowest and highest
 * health. Each level adds a tenth of these values.
 */
const first = [4, 3, 4, 12, 16];

/**
 * Returns the total bonuses at a level, not the gain over the level before. The rows are computed
 * from the base values each time, so rounding errors don't build up from level to level.
 */
const levelEffect = ({ order, quality }: Row, level: number): EffectRow[] =>
  first.map((value, index) => {
    // A star adds 0.15 to the multiplier of the quality. With at most four stars that is 0.45,
    // less than any gap in `ofOrder`, so at equal levels a higher quality has the larger factor.
    // Quality 3 with two stars at level 10 gives (2.5 + 0.15) × 2 = 5.3.
    const factor = (ofOrder[order - 1] + 0.15 * (quality - 1)) * (1 + level / 10);
    // The position in `first` plus one is the attribute number, so reordering `first` would give
    // values to the wrong attributes. Small values may not grow at once: a base of 4 with factor
    // 1.1 gives 4.4, rounded to 4, and reaches 5 at factor 1.2.
    return [index + 1, Math.round(value * factor), 0];
  });

/**
 * The `+ 1` makes room for level 0 as well as the highest level, so a cap of 40 gives 41 rows. The
 * cost grows with level and quality: quality 1 at level 0 costs 1 + ceil(1/4) = 2, quality 6 at
 * level 199 costs 1 + 300 = 301.
 */
export const VehicleLevelRef: Level[] = VehicleRef.flatMap((row) =>
  count(row.maxEnhanceLevel + 1, (level) => ({
    refId: row.id,
    level,
    effect: levelEffect(row, level),
    cost: stack(eItem.ALUMINIUM, 1 + Math.ceil(((level + 1) * row.order) / 4)),
  })),
);

// ---- production: players make a vehicle from two of the kind before it

const coins = [100, 300, 800, 3000, 12000, 50000];

/**
 * `slice(1)` leaves out the first vehicle, which has no recipe, and shifts the positions by one,
 * so `VehicleRef[index]` is the vehicle just before the one being made. 600201 therefore takes two
 * of 600103 and 300 coins, the coins being set by the quality of the result. Made wholly from the
 * first vehicle, the third takes four of them, the fourth eight.
 */
export const VehicleComposeRef: Recipe[] = VehicleRef.slice(1).map(({ id, order }, index) => ({
  id,
  consumeGoods: stacks([VehicleRef[index].id, 2], [eItem.DOLLAR, coins[order - 1]]),
}));

// ---- refits and inscriptions: extra vehicle bonuses

const fine = VehicleRef.filter(({ order }) => order >= VehicleOrder.ORANGE);

/**
 * Vehicles below the quality limit in `fine` get no row here. The costs are the same for all the
 * others.
 */
export const VehicleRefinementConsumeRef: RefitCost[] = fine.map(({ id }) => ({
  refId: id,
  cost: stack(eItem.RefitItem, 1),
  cost1: stacks([eItem.RefitItem, 1], [eItem.DIAMONDS, 10]),
  cost2: stacks([eItem.RefitItem, 2], [eItem.DIAMONDS, 30]),
}));

/** Possible results of a refit: `refId` is the bonus in percent. High bonuses are rare. */
export const VehicleRefinementWeightRef: Refit[] = count(150, (index) => ({
  refId: index + 1,
  order: 1 + Math.floor(index / 30),
  weight: Math.ceil(400 / (index + 8)),
}));

const { cl, cx, cj, cz } = VehicleEpigraphType;
/**
 * `GRADES` must not exceed the length of `grades`, because both inscription tables look up names
 * there. It also sets how many resonance rows a vehicle gets.
 */
const [GRADES, STEPS] = [6, 5];
const grades = ['入门', '家用', '豪华', '奢华', '殿堂', '传说'];

/** Parts of a vehicle's inscription (铭文), and the attributes that each upgrade of a part increases. */
const parts: readonly (readonly [part: VehicleEpigraphType, perStep: readonly (readonly [number, number])[]])[] = [
  [
    cl,
    [
      [minAtk, 2],
      [maxAtk, 3],
    ],
  ],
  [
    cx,
    [
      [minHp, 8],
      [maxHp, 10],
    ],
  ],
  [cj, [[def, 2]]],
  [cz, [[crit, 2]]],
];

/**
 * Gives each part a chain of 30 rows. The effects are totals: for the first part, step 7 is named
 * 家用·3, costs 2 and gives 2 × 8 = 16 lowest and 3 × 8 = 24 highest attack.
 */
export const VehicleInscriptionLevelRef: Inscription[] = parts.flatMap(([partId, perStep]) =>
  count(GRADES * STEPS, (step) => {
    // Five steps share a grade: steps 0 to 4 give 1, steps 25 to 29 give 6.
    const order = 1 + Math.floor(step / STEPS);
    // Parts lie 1000 apart, so their 30 rows can't overlap, and within a part the next row is
    // simply `refId + 1`.
    const refId = 1000 * partId + step + 1;
    // The last row ends the chain: without this case its `nextId` would point to a row that
    // doesn't exist.
    const isLast = step === GRADES * STEPS - 1;
    return {
      refId,
      partId,
      order,
      name: `${grades[order - 1]}·${1 + (step % STEPS)}`,
      nextId: isLast ? 0 : refId + 1,
      cost: isLast ? '' : stack(eItem.EPIGRAPH, order),
      effect: perStep.map(([type, value]): EffectRow => [type, value * (step + 1), 0]),
    };
  }),
);

/**
 * `order` is renamed to `kind` because the rows have an `order` of their own, the grade. Ids
 * append the grade to the vehicle id, as in 6006021 for the first grade of 600602; this leaves
 * room for nine grades. Lowest and highest values rise by the same amount, so the range moves up
 * without widening. The first grade has no `effName`; the others get echo_1 to echo_5.
 */
export const VehicleInscriptionRef: Echo[] = fine.flatMap(({ id, order: kind }) =>
  count(GRADES, (index) => ({
    refId: 10 * id + index + 1,
    vehicleId: id,
    name: `${grades[index]}共鸣`,
    order: index + 1,
    effect: [
      [minAtk, kind * (index + 1)],
      [maxAtk, kind * (index + 1)],
      [minHp, 4 * kind * (index + 1)],
      [maxHp, 4 * kind * (index + 1)],
    ],
    effName: index ? `echo_${index}` : '',
  })),
);

export const ConstantRef: Constant[] = [
  { refId: 'VEHICLE_TURNING_LEVEL_LIMIT', value: '10' },
  { refId: 'VEHICLE_INSCRIPTION_LEVEL_LIMIT', value: '10' },
];

// ---- vehicle shop, main task and messages

export const ShopRef: Shop[] = [
  shop(eShopId.VehicleShop, '千里车行', {
    desc: '新车旧驾，图谱铭印，一应俱全',
    funcOpenId: eFnId.vehicle,
    consumeResources: [eItem.GOLD, eItem.DIAMONDS],
    exchange: 5,
  }),
];

/**
 * Prices use gold and diamonds, the same two currencies that `ShopRef` lists in
 * `consumeResources`.
 */
export const ShopItemRef: Goods[] = goodsOf(eShopId.VehicleShop, [
  ['独轮车', [idOf(1, 1), 1], [eItem.GOLD, 200], 4, 1],
  ['青篷车', [idOf(1, 3), 1], [eItem.GOLD, 600], 2, 1],
  ['竹轿', [idOf(2, 1), 1], [eItem.DIAMONDS, 40], 2, 1],
  ['乌银', [eItem.ALUMINIUM, 20], [eItem.GOLD, 400], 5, 1],
  ['乌银', [eItem.ALUMINIUM, 50], [eItem.DIAMONDS, 30], 0, 3],
  ['座驾图谱', [eItem.RefitItem, 1], [eItem.DIAMONDS, 20], 10, 1],
  ['铭文印', [eItem.EPIGRAPH, 1], [eItem.DIAMONDS, 20], 10, 1],
  ['驴板车', [idOf(1, 2), 1], [eItem.GOLD, 400], 3, 1],
]);

export const MainTaskRef = [
  mainTask(10241, '车马行送来几辆座驾，给门客配上一辆', { type: 'drive', target: 1 }, eGetWay.TALENT),
];

/**
 * The key 10241 must match the id of the task above.
 */
export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid56, {
  10241: [CGuideUid.uid56, CGuideUid.uid83, CGuideUid.uid84],
});

export const ResultCodeRef: Result[] = [
  { refId: 6001, tip: '没有这辆座驾' },
  { refId: 6002, tip: '已达到等级上限' },
  { refId: 6003, tip: '请先卸下座驾' },
  { refId: 6004, tip: '该座驾未被强化，无法重置' },
  { refId: 6005, tip: '这种座驾无法制造' },
  { refId: 6006, tip: '制造材料不足' },
  { refId: 6007, tip: '该座驾暂时无法洗炼' },
  { refId: 6008, tip: '最多可锁定2种属性进行洗炼' },
  { refId: 6009, tip: '没有待保存的洗炼结果' },
  { refId: 6010, tip: '该座驾暂时无法铭刻' },
  { refId: 6011, tip: '铭文尚未达到共鸣的要求' },
  { refId: 6012, tip: '车库已满，请先出售或制造' },
];
