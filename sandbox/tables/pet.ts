/**
 * Data tables of pets (灵宠): levels, stars, skills, injections (附灵) that raise their attributes, the handbook, and the
 * eggs from which pets hatch.
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eITEM_SHOW_SALE_TYPE } from '../../src/core/defs/eITEM_SHOW_SALE_TYPE';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { WishType } from '../../src/core/defs/WishType';
import type { PoolInfoRef as Pool } from '../../src/model/lottery/PoolInfoRefMgr';
import type { PoolItemRef as Prize } from '../../src/model/lottery/PoolItemRefMgr';
import type { PoolRef as PrizeClass } from '../../src/model/lottery/PoolRefMgr';
import type { PetBookRef as Book } from '../../src/model/pet/config/PetBookRefMgr';
import type { PetLevelRef as Level } from '../../src/model/pet/config/PetLevelRefMgr';
import type { PetRef as Row } from '../../src/model/pet/config/PetRefMgr';
import type { PetSkillRef as Skill } from '../../src/model/pet/config/PetSkillRefMgr';
import type { PetSoulRef as Stage } from '../../src/model/pet/config/PetSoulRefMgr';
import type { PetStarRef as Star } from '../../src/model/pet/config/PetStarRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import type { EffectRow } from '../../src/model/talent/FightAttributionVO';
import { count } from './support/count';
import { stands } from './support/functions';
import { hints } from './support/guideRows';
import { givenBy, item } from './support/itemRows';
import { goodsOf, shop } from './support/shopRows';
import { stack } from './support/stacks';
import { mainTask } from './support/taskRow';

export const keys = {
  PetLevelRef: ['refId', 'level'],
  PetStarRef: ['refId', 'star'],
  PetSoulRef: ['refId', 'level'],
};

const { operate, minAtk, maxAtk, minHp, maxHp, crit, def } = eAttributeType;

export const FunctionOpenRef = [
  stands(eFnId.pet, { name: '灵宠' }),
  stands(eFnId.petLottery, { name: '灵宠召唤', parentId: eFnId.pet }),
];

/** Attributes that a pet can raise for its talent (staff member). Each pet raises the attributes of one group. */
const [TRADE, FIGHT, GUARD, ALL] = [
  [operate, minAtk, minHp],
  [minAtk, minHp, crit],
  [minAtk, minHp, def],
  [operate, minAtk, minHp, crit],
];

/**
 * Talents (staff members) who benefit from a pet's skill: 1 for all, 2 for certain talents, 3 for talents from certain
 * countries.
 */
type Help = readonly [type: 1 | 2 | 3, targets: string, whom: string];
const everybody: Help = [1, '0', '随行的门客'];

const kinds: readonly (readonly [
  order: number,
  quality: number,
  name: string,
  desc: string,
  attributes: readonly number[],
  skill: string,
  help: Help,
])[] = [
  [1, 1, '团团', '一只小黄鸡，跟着算盘声走，从不走丢。', TRADE, '', everybody],
  [1, 2, '灰豆', '耳朵比胆子大的兔子，听得见三条街外的铜钱响。', GUARD, '', everybody],
  [2, 1, '橘将军', '橘猫一只，蹲在柜上，老鼠与赊账的都绕着走。', FIGHT, '镇店', everybody],
  [2, 2, '来福', '见谁都摇尾巴，唯独对假银子叫。', GUARD, '看门', everybody],
  [2, 3, '慢先生', '驮着一片青苔的老龟，它不急，事情便也不急。', GUARD, '沉稳', everybody],
  [3, 1, '栗球', '刺猬，怀里总藏着一颗不肯分的栗子。', FIGHT, '扎手', [3, '2', '北凉门客']],
  [3, 2, '巧嘴', '会报菜价的鹦哥，偶尔也报东家的私房话。', TRADE, '吆喝', [3, '4', '西越门客']],
  [3, 3, '竹生', '黑白两色的胖子，坐着赚钱的本事无人能及。', GUARD, '坐镇', [3, '1', '南唐门客']],
  [4, 1, '霜翎', '一只仙鹤，落在谁家檐上，谁家便有远客。', ALL, '清唳', [3, '3#4', '东离、西越门客']],
  [4, 2, '锦鲤小红', '池中游一圈，店里便多三桌客人。', TRADE, '招财', [3, '1#2', '南唐、北凉门客']],
  [
    5,
    1,
    '九月',
    '九条尾巴的白狐，每条都记着一个人的好。',
    ALL,
    '灵犀',
    [2, '900001#900031#900007', '柳婆婆、罗千帆、宋知微'],
  ],
  [
    5,
    2,
    '小麒麟',
    '打个喷嚏能点着灯笼，正在学着小声。',
    ALL,
    '祥瑞',
    [2, '900011#900021#900008', '石敢言、陶小满、李重楼'],
  ],
];
const caps = [20, 30, 40, 60, 80];
const idOf = (order: number, quality: number) => 610000 + 100 * order + quality;

export const PetRef: Row[] = kinds.map(([order, quality, name, , attributes], index) => ({
  refId: idOf(order, quality),
  name,
  order,
  attrId: attributes.join(','),
  activeReward: order < 4 ? stack(eItem.PetExp, 10 * order) : stack(eItem.DIAMONDS, 50 * (order - 3)),
  icon: `pet_${String(index + 1).padStart(2, '0')}`,
}));

const { PET_LOTTERY, PET_LOTTERY_SHOP, PetBag } = eGetWay;

/** Silver for selling a pet, by quality. Pets of the best quality can't be sold. */
const prices = [30, 80, 250, 800];

export const ItemRef = PetRef.map(({ refId, name, order, icon }, index) =>
  item(refId, name, kinds[index][3], order, {
    type: eITEM_TYPE.pet,
    icon,
    group: 0,
    saleType: prices[order - 1] ? eITEM_SHOW_SALE_TYPE.direct : eITEM_SHOW_SALE_TYPE.notSell,
    price: prices[order - 1] ? stack(eItem.GOLD, prices[order - 1]) : '',
    obtainMethod: givenBy(PET_LOTTERY),
  }),
);

export const GetAwayRef: Way[] = [
  { id: PET_LOTTERY, name: '灵宠召唤', jumpClass: eFnId.petLottery, showJump: 1 },
  { id: PET_LOTTERY_SHOP, name: '灵宠小铺', jumpClass: eFnId.pet, showJump: 1 },
  { id: PetBag, name: '灵宠', jumpClass: eFnId.pet, showJump: 1 },
];

// ---- levels, stars and skills of pets

/** Factor for the bonuses of a pet, by its quality. */
const ofOrder = [1, 1.6, 2.4, 3.6, 5.2];
/**
 * Bonuses that a new pet of the lowest quality gives to its owner, a talent (staff member). Pets raise both the lowest
 * and the highest value of attack and health.
 */
const first: Partial<Record<number, readonly EffectRow[]>> = {
  [operate]: [[operate, 4]],
  [minAtk]: [
    [minAtk, 3],
    [maxAtk, 4],
  ],
  [minHp]: [
    [minHp, 10],
    [maxHp, 14],
  ],
  [crit]: [[crit, 2]],
  [def]: [[def, 2]],
};
const valuesOf = ({ attrId }: Row) => attrId.split(',').flatMap((type) => first[Number(type)] ?? []);
const MOST_STARS = 15;
/** Highest level of a pet's skill. The skill rises by one level with every third star. */
const SKILL_LEVELS = 6;

export const PetLevelRef: Level[] = PetRef.flatMap((row) =>
  count(caps[row.order - 1] + 1, (level) => ({
    refId: row.refId,
    level,
    // Each level adds a tenth of the start value, but at least 1.
    effect: valuesOf(row).map(([type, value]): EffectRow => {
      const start = value * ofOrder[row.order - 1];
      return [type, Math.round(start + level * Math.max(1, start / 10)), 0];
    }),
    cost: stack(eItem.PetExp, 1 + Math.ceil(((level + 1) * row.order) / 4)),
  })),
);

const skillIdOf = (index: number, level: number) => 100 * (index + 1) + level;

/**
 * Each star of a pet raises the attributes of its talent (staff member). Attack and health also grow by a share of the
 * talent's own values, in ten-thousandths.
 */
export const PetStarRef: Star[] = PetRef.flatMap((row, index) =>
  count(MOST_STARS + 1, (star) => ({
    refId: row.refId,
    star,
    effect: valuesOf(row).map(
      ([type, value]): EffectRow => [
        type,
        Math.round((value * ofOrder[row.order - 1] * star) / 4),
        [minAtk, maxAtk, minHp, maxHp].includes(type) ? 20 * row.order * star : 0,
      ],
    ),
    cost: star < MOST_STARS ? stack(row.refId, 1 + Math.floor(star / 5)) : '',
    skillId: kinds[index][5] ? skillIdOf(index, 1 + Math.min(SKILL_LEVELS - 1, Math.floor(star / 3))) : 0,
  })),
);

export const PetSkillRef: Skill[] = kinds.flatMap(([order, , , , , name, [type, targetId, whom]], index) =>
  name
    ? count(SKILL_LEVELS, (step) => {
        const [force, stamina] = [order * 2 * (step + 1), order * 8 * (step + 1)];
        return {
          refId: skillIdOf(index, step + 1),
          name,
          desc: `${whom}<font color="#2f8a3a">武力+${force}，体力+${stamina}</font>`,
          icon: `petSkill_${index + 1}`,
          level: step + 1,
          type,
          targetId,
          effect: [
            [minAtk, force],
            [maxAtk, force],
            [minHp, stamina],
            [maxHp, stamina],
          ] satisfies EffectRow[],
        };
      })
    : [],
);

// ---- injections (附灵), which raise a pet's attributes up to a limit

const STAGES = 10;
/**
 * Injections (附灵) improve a pet's attributes up to a limit. Each injection stage raises the limits by these numbers,
 * times the pet's quality.
 */
const stageCap = { maxOperate: 4, maxAtk: 4, maxHP: 16, maxCrit: 2, maxDef: 2 };
const capColumn: Partial<Record<number, keyof typeof stageCap>> = {
  [operate]: 'maxOperate',
  [minAtk]: 'maxAtk',
  [minHp]: 'maxHP',
  [crit]: 'maxCrit',
  [def]: 'maxDef',
};

export const PetSoulRef: Stage[] = PetRef.flatMap(({ refId, order, attrId }) =>
  count(STAGES + 1, (level) => {
    const capsAt = (stage: number) =>
      Object.fromEntries(
        Object.entries(stageCap).map(([column, value]) => [column, value * order * stage]),
      ) as typeof stageCap;
    const before = capsAt(level);
    return {
      refId,
      level,
      cost: stack(eItem.PetInjectCost, 1),
      costNext: stack(eItem.PetInjectCost, 5 + 5 * level),
      needLevel: Math.round((caps[order - 1] / STAGES) * (level + 1)),
      ...capsAt(level + 1),
      effect: attrId
        .split(',')
        .map((type): EffectRow => [Number(type), before[capColumn[Number(type)] ?? 'maxAtk'], 0]),
    };
  }),
);

// ---- handbook: bonuses for collecting certain pets

const sets: readonly (readonly [name: string, pets: readonly (readonly [number, number])[], effect: EffectRow[]])[] = [
  [
    '田舍小友',
    [
      [1, 1],
      [1, 2],
    ],
    [
      [minAtk, 2],
      [maxAtk, 2],
    ],
  ],
  [
    '檐下三杰',
    [
      [2, 1],
      [2, 2],
      [2, 3],
    ],
    [
      [minHp, 20],
      [maxHp, 20],
      [def, 4],
    ],
  ],
  [
    '山林野趣',
    [
      [3, 1],
      [3, 2],
      [3, 3],
    ],
    [
      [minAtk, 8],
      [maxAtk, 8],
      [crit, 6],
    ],
  ],
  [
    '云水之间',
    [
      [4, 1],
      [4, 2],
    ],
    [
      [minAtk, 0, 200],
      [maxAtk, 0, 200],
      [minHp, 60],
      [maxHp, 60],
    ],
  ],
  [
    '天降祥瑞',
    [
      [5, 1],
      [5, 2],
    ],
    [
      [minAtk, 0, 400],
      [maxAtk, 0, 400],
      [minHp, 0, 400],
      [maxHp, 0, 400],
    ],
  ],
];

export const PetBookRef: Book[] = sets.map(([name, pets, effect], index) => ({
  refId: index + 1,
  name,
  petId: pets.map(([order, quality]) => idOf(order, quality)).join(','),
  effect,
}));

// ---- pets that hatch from eggs

const POOL = WishType.PET;

export const PoolInfoRef: Pool[] = [
  {
    refId: POOL,
    type: POOL,
    sort: 0,
    poolName: '灵宠蛋',
    oncePrice: stack(eItem.DIAMONDS, 100),
    tenPrice: stack(eItem.DIAMONDS, 900),
    callVoucher: String(eItem.PET_TICKET),
    maxNum: 100,
    freeDuration: 24 * 60,
    point: '',
    vipNeed: 0,
    vipWishTreeCostSubExt: 0,
    consumeResources: [eItem.PET_TICKET, eItem.PetExp, eItem.DIAMONDS],
  },
];

/**
 * Groups of pets that hatch from eggs: id, chance in percent, and quality. After a certain number of eggs without a pet
 * of the last group, the next egg contains one.
 */
const classes = [
  [401, 40, 1],
  [402, 34, 2],
  [403, 18, 3],
  [404, 6, 4],
  [407, 2, 5],
] as const;

export const PoolRef: (PrizeClass & { weight: number })[] = classes.map(([refId, weight, star]) => ({
  refId,
  poolRefId: POOL,
  classRefId: refId,
  star,
  specialTimes: refId === 407 ? 49 : 0,
  weight,
}));

export const PoolItemRef: Prize[] = classes
  .flatMap(([classRefId, , order]) =>
    PetRef.filter((row) => row.order === order).map(({ refId }) => ({
      classRefId,
      itemRefId: stack(refId, 1),
      option: [],
    })),
  )
  .map((row, index) => ({ refId: 4001 + index, ...row }));

export const SystemDescRef: Rules[] = [
  {
    refId: 157,
    desc: '每次孵化_绿色灵宠40%，蓝色34%，紫色18%，橙色6%，红色2%。<br><br>必得红色_连续49次未得红色灵宠，第50次必得。',
  },
];

// ---- shop and main task

export const ShopRef: Shop[] = [
  shop(eShopId.PetShop, '灵宠小铺', {
    desc: '灵桃凝露，新鲜到货',
    funcOpenId: eFnId.pet,
    consumeResources: [eItem.GOLD, eItem.DIAMONDS],
    exchange: 6,
  }),
];

export const ShopItemRef: Goods[] = goodsOf(eShopId.PetShop, [
  ['灵桃', [eItem.PetExp, 20], [eItem.GOLD, 400], 5, 1],
  ['灵桃', [eItem.PetExp, 50], [eItem.DIAMONDS, 30], 0, 3],
  ['凝露丹', [eItem.PetInjectCost, 2], [eItem.DIAMONDS, 20], 10, 1],
  ['寻灵券', [eItem.PET_TICKET, 1], [eItem.DIAMONDS, 90], 5, 1],
]);

export const MainTaskRef = [
  mainTask(10321, '灵宠召唤来了一窝新蛋，去孵一枚', { type: 'hatch', target: 1 }, PET_LOTTERY),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid195);

export const ResultCodeRef: Result[] = [
  { refId: 7021, tip: '没有这只灵宠' },
  { refId: 7022, tip: '灵宠已满级' },
  { refId: 7023, tip: '请先卸下灵宠' },
  { refId: 7024, tip: '该灵宠未被强化，无法重置' },
  { refId: 7025, tip: '请先重置灵宠' },
  { refId: 7026, tip: '强化等级不足，无法进阶' },
  { refId: 7027, tip: '附灵已达上限' },
  { refId: 7028, tip: '灵宠已突破至最高星级' },
  { refId: 7029, tip: '未收集齐该组合下所有灵宠' },
  { refId: 7030, tip: '奖励已经领取过了' },
  { refId: 7031, tip: '未获得过该灵宠' },
  { refId: 7032, tip: '红色灵宠不可出售' },
];
