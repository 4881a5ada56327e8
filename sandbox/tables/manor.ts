/**
 * Data tables of the manor (家园), the player's house: rooms, furniture, matching sets of furniture, and bonuses for
 * collecting furniture.
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { Minute } from '../../src/core/defs/Constants';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../src/core/defs/eItem';
import type { ItemTypeRef as Kind } from '../../src/model/item/ItemTypeRefMgr';
import type { MainInterfaceDialogRef as Line } from '../../src/model/manor/config/MainInterfaceDialogRefMgr';
import type {
  HomeAreaRef as Area,
  FurnitureCollectRef as Collect,
  FurnitureEffectRef as Effect,
  FurnitureFormulaRef as Formula,
  ManorLayoutRef as Layout,
  FurnitureRef as Row,
  FurnitureSuitRef as SuitRow,
  FurnitureTypeRef as Type,
} from '../../src/model/manor/config/ManorRefMgr';
import { ManorFurnitureType } from '../../src/model/manor/ManorEnum';
import { ROOM, rooms } from '../../src/model/manor/manorPlan';
import { stands } from './support/functions';
import { drawnPieces } from './support/furniturePools';
import { givenBy, item } from './support/itemRows';
import { layoutOf } from './support/manorLayouts';
import { type FormName, forms, house, houseId, inSuits, pieceId, type Suit, suits } from './support/manorPieces';
import { stack, stacks } from './support/stacks';
import { leadsTo } from './support/taskRow';

/**
 * Rows of these three tables carry no `refId`, so the fields listed here tell them apart. An
 * effect row needs both of its fields, because each suit has one row for each step in `steps`, all
 * with the same `suitRefId`.
 */
export const keys = {
  HomeAreaRef: ['area'],
  FurnitureEffectRef: ['suitRefId', 'count'],
  FurnitureCollectRef: ['quality'],
};

/**
 * `HOME_LEVEL_UP_COST` is renamed because this module uses that item as the furniture pattern:
 * `ItemRef` gives it its name and `FurnitureFormulaRef` spends it to unlock formulas.
 */
const { PLANK, HOME_LEVEL_UP_COST: PATTERN, JADE, DOLLAR } = eItem;

export const FunctionOpenRef = [
  stands(eFnId.manor, { name: '布置家园', icon: 'manor', parentId: eFnId.leaf, getWayRefId: eGetWay.home }),
];

/**
 * The task text names one piece of furniture and `target` holds the same number, so the two have
 * to change together.
 */
export const { MainTaskRef, GuideNewRef } = leadsTo(
  eFnId.manor,
  '新置的家园还空着，去摆上1件家具',
  { type: 'placed', target: 1 },
  eGetWay.home,
  CGuideUid.uid121,
);

/**
 * All three ways jump to the same feature and differ only in id and name. Materials refer to
 * `home` and craftable furniture refers to `ManorMake`, so those ids need their rows here.
 */
export const GetAwayRef: Way[] = [
  { id: eGetWay.home, name: '拜访家园', jumpClass: eFnId.manor, showJump: 1 },
  { id: eGetWay.homeBook, name: '家园图鉴', jumpClass: eFnId.manor, showJump: 1 },
  { id: eGetWay.ManorMake, name: '家具制作', jumpClass: eFnId.manor, showJump: 1 },
];

/**
 * The limits are written as numbers for easy reading, then turned into strings, because a row's
 * `value` is text.
 */
export const ConstantRef: Constant[] = Object.entries({
  HOME_MAX_LIKE_COUNT: 5,
  HOME_HELP_CLEAN_COUNT: 5,
  HOME_PRANK_COUNT: 3,
  HOME_MAX_BE_LIKE_COUNT: 50,
  HOME_BE_PRANK_MAX_COUNT: 10,
  HOME_GARBAGE_MAX_COUNT: 4,
  HOME_PRANK_CD: Minute,
}).map(([refId, value]) => ({ refId, value: String(value) }));

// ---- types of furniture

export const ItemTypeRef: Kind[] = [{ refId: eITEM_TYPE.furniture, name: '家具' }];

/**
 * Names of the six groups of types. The keys are the second entries of the tuples in
 * `FurnitureTypeRef`, which copies the group's name into `name2`.
 */
const parents = { 1: '房屋', 2: '景致', 3: '门庭', 4: '花灯', 5: '家具', 6: '挂饰' };
const { Floor, Wall, Stairs, Background, CityGate, CityWall, BulletinBoard } = ManorFurnitureType;

/**
 * Each tuple is type id, group and name: `[55, 5, '屏风']` becomes type 55 in group 5, with `name2`
 * 家具 and icon `type_55`. `as const` keeps the groups as literal types, without which
 * `parents[type]` wouldn't type-check.
 */
export const FurnitureTypeRef: Type[] = (
  [
    [Floor, 1, '地面'],
    [Wall, 1, '墙面'],
    [Stairs, 1, '台阶'],
    [Background, 2, '墙外'],
    [CityGate, 3, '大门'],
    [CityWall, 3, '围墙'],
    [BulletinBoard, 3, '告示'],
    [41, 4, '花木'],
    [42, 4, '灯烛'],
    [51, 5, '床榻'],
    [52, 5, '桌案'],
    [53, 5, '坐具'],
    [54, 5, '柜架'],
    [55, 5, '屏风'],
    [56, 5, '雅玩'],
    [57, 5, '地毯'],
    [61, 6, '壁挂'],
  ] as const
).map(([refId, type, name]) => ({ refId, type, name, name2: parents[type], icon: `type_${refId}` }));

// ---- furniture

const worthOf = [0, 10, 25, 50, 90, 150];
const all = rooms.map(({ area }) => area).join('#');
/**
 * Room numbers without the terraces, joined by `#` like `all`. `rangeOf` uses this list only for
 * wall hangings.
 */
const indoors = rooms
  .filter(({ isTerrace }) => !isTerrace)
  .map(({ area }) => area)
  .join('#');
/** Number of the room that contains the manor's gate, outer wall and notice board. */
const HALL = 1;
/**
 * This order is also the order of the pictures in `iconWall`. Keep the shape `high`: `furniture`
 * uses that picture as the icon of a wall.
 */
const wallShapes = ['low', 'high', 'lowDoor1', 'lowDoor2', 'highDoor1', 'highDoor2'];

/**
 * Returns the rooms in which a form may stand: the hall alone for the gate, outer wall and notice
 * board, the rooms without terraces for hangings, and every room for the rest.
 */
function rangeOf(form: FormName) {
  if (form === 'gate' || form === 'around' || form === 'board') return HALL;
  return form === 'hang' ? indoors : all;
}

/** Returns the pictures of a wall: six shapes for a room's wall, or one with a door for the outer wall. */
function wallPictures(form: FormName, key: string) {
  if (form === 'around') return `around_${key}_door`;
  return form === 'wall' ? wallShapes.map((shape) => `wall_${key}_${shape}`).join('#') : '';
}

/**
 * Builds one row from the measurements of its form and the rank in `order`. Prosperity is the
 * rank's base value times the form's `worth`, rounded to a multiple of 5: with order 2 and a worth
 * of 1.5, 25 × 1.5 = 37.5 becomes 40. `order` must stay within 1 to 5, since a higher one has no
 * entry in `worthOf` and would give NaN. A `suitRefId` of 0 means that the piece belongs to no
 * suit.
 */
function furniture(refId: number, form: FormName, key: string, name: string, order: number, suitRefId = 0): Row {
  const { type, worth, gridWidth, gridHeight, tall, isOnWall } = forms[form];
  return {
    refId,
    name,
    type,
    order,
    suitRefId,
    gridWidth,
    gridHeight,
    tall,
    isOnWall,
    prosperity: 5 * Math.round((worthOf[order] * worth) / 5),
    areaRange: rangeOf(form),
    isShow: true,
    icon: form === 'wall' ? `wall_${key}_high` : `${form}_${key}`,
    iconUP: form === 'gate' || form === 'around' ? `${form}_${key}_up` : '',
    iconWall: wallPictures(form, key),
  };
}

/**
 * Suit pieces come first, then the pieces that belong to no suit. A suit's `pieces` are matched to
 * `inSuits` by position, so reordering either list alone would give names to the wrong forms. The
 * items and formulas below are derived from these rows.
 */
export const FurnitureRef: Row[] = [
  ...suits.flatMap(({ id, key, order, pieces }) =>
    inSuits.map((form, index) => furniture(pieceId(id, form), form, key, pieces[index], order, id)),
  ),
  ...house.map(([form, look, name, order]) => furniture(houseId(look, form), form, look, name, order)),
];

/** Descriptions of furniture, by its form, such as a bed or a lamp. */
const sayings: Record<FormName, string> = {
  plant: '浇一瓢水，养一季的好心情。',
  lamp: '夜里留一盏，照着回家的路。',
  bed: '帐子一放，天大的事明日再说。',
  table: '摆上茶点，客人便多坐一刻。',
  chair: '坐下来，账可以慢慢算。',
  cabinet: '好东西总要有个去处。',
  screen: '一扇之隔，便是两处光景。',
  curio: '闲来摆弄，一下午就过去了。',
  rug: '赤脚踩上去，云一样软。',
  hang: '白墙添一笔，满室都有了精神。',
  floor: '脚下踏实，日子也踏实。',
  wall: '四壁有了颜色，家便有了脾气。',
  stairs: '抬脚进门，烦恼留在阶下。',
  view: '推开门窗，处处有景。',
  gate: '迎四方客，纳八面财。',
  around: '墙里是家，墙外是江湖。',
  board: '园中大小事，贴出来大家看。',
};

/** Returns true if players can make this set of furniture. The last two sets come from the furniture draw. */
const isMade = (suitRefId: number) => suitRefId > 0 && suitRefId < suits.length - 1;

/**
 * Making takes precedence: a piece from a craftable suit shows only that way, even if it is also
 * in `drawnPieces`. A piece that can be neither made nor drawn gets an empty list.
 */
function waysTo(refId: number, suitRefId: number) {
  if (isMade(suitRefId)) return givenBy(eGetWay.ManorMake);
  return drawnPieces.has(refId) ? givenBy(eGetWay.FurnitureLottery) : [];
}

/**
 * Finds the form again from a row's `type`, because rows don't store their form. This needs a
 * different type for each form; if two shared one, the later form would replace the earlier in the
 * map.
 */
const formOf = new Map(Object.entries(forms).map(([form, { type }]) => [type, form as FormName]));

/**
 * Every material lists the manor as its first source, followed by any extra ways passed in.
 */
const material = (refId: number, name: string, desc: string, order: number, ...ways: eGetWay[]) =>
  item(refId, name, desc, order, { obtainMethod: givenBy(eGetWay.home, ...ways) });

/**
 * Each piece of furniture is also an item with the same `refId`, so the ids of the materials must
 * not overlap with those of the furniture.
 */
export const ItemRef: Item[] = [
  ...FurnitureRef.map(({ refId, name, type, order, icon, suitRefId }) => {
    // Suit ids have to match their positions, starting at 1. Furniture outside a suit has id 0,
    // which reads index -1 and gives undefined, so its description gets no suit name in front.
    const suit = suits[suitRefId - 1];
    return item(refId, name, `${suit ? `「${suit.name}」之一。` : ''}${sayings[formOf.get(type)!]}`, order, {
      type: eITEM_TYPE.furniture,
      group: 0,
      icon: `manor_${icon.replace('_high', '')}`,
      obtainMethod: waysTo(refId, suitRefId),
    });
  }),
  material(PLANK, '良木', '纹理细密的好木料，打家具最合适。', 2, eGetWay.FARM),
  material(PATTERN, '家具图纸', '老匠人留下的图纸，照着便能开新的制作。', 3),
  material(JADE, '美玉', '温润的一小块，镶在家具上，满室生光。', 4),
];

// ---- furniture suits and collections

export const FurnitureSuitRef: SuitRow[] = suits.map(({ id, key, name }) => ({
  refId: id,
  name,
  icon: `suit_${key}`,
  furnitureRefIds: inSuits.map((form) => stack(pieceId(id, form), 1)).join(','),
}));

const steps = [3, 6, 9, 12];

/**
 * Creates one row for each suit and step. The minimum and maximum of an attribute get the same
 * pair of a flat amount and a ratio, so a bonus doesn't widen the range between them.
 */
export const FurnitureEffectRef: Effect[] = suits.flatMap(({ id, order }) =>
  steps.map((count, step) => {
    // Bonuses grow evenly with the step and the suit's rank, and health is four times attack. For
    // order 2 at 9 pieces, `step` is 2, so attack is 4 × 2 × 3 = 24 and health is 16 × 2 × 3 = 96.
    const [atk, hp] = [4 * order * (step + 1), 16 * order * (step + 1)];
    // At the last step, when the suit is complete, attack and health also rise by a percentage.
    const ratio = step === steps.length - 1 ? 50 * order : 0;
    // The ratio is in ten-thousandths, so dividing by 100 gives a percentage: order 3 has 150,
    // shown as 1.5%. Earlier steps have 0 and leave this part out.
    const more = ratio ? `，武力体力加成+${ratio / 100}%` : '';
    return {
      suitRefId: id,
      count,
      minAtk: [atk, ratio],
      maxAtk: [atk, ratio],
      minHp: [hp, ratio],
      maxHp: [hp, ratio],
      desc: `集齐${count}件：武力+${atk}，体力+${hp}${more}`,
    } as Effect;
  }),
);

const { minAtk, maxAtk, minHp, maxHp } = eAttributeType;

/**
 * Quality follows the position of the name, from 1 to 5, and scales the effect: quality 5 gives 5
 * attack and 20 health. `{0}` stays in the text as a placeholder for the required number.
 */
export const FurnitureCollectRef: Collect[] = ['寻常', '精巧', '雅致', '华美', '传世'].map((name, index) => ({
  quality: index + 1,
  name: `${name}家具`,
  desc: `拥有{0}件${name}家具可激活`,
  effect: [
    [minAtk, index + 1],
    [maxAtk, index + 1],
    [minHp, 4 * (index + 1)],
    [maxHp, 4 * (index + 1)],
  ],
}));

// ---- making furniture

const FORMULAS = 10_000;

/**
 * Only pieces of craftable suits get a formula. Its id is the furniture's id plus `FORMULAS`, and
 * unlocking it costs as many patterns as the piece's order.
 */
export const FurnitureFormulaRef: Formula[] = FurnitureRef.filter(({ suitRefId }) => isMade(suitRefId)).map(
  ({ refId, order, type }) => {
    const { worth } = forms[formOf.get(type)!];
    // Planks grow with rank and worth: order 2 with a worth of 1.5 needs 24. Jade is added only
    // from order 4 on, so order 4 needs 2 and order 5 needs 3.
    const planks = Math.round(8 * order * worth);
    return {
      refId: refId + FORMULAS,
      furnitureRefId: refId,
      unlockCost: stack(PATTERN, order),
      cost: `${stack(PLANK, planks)}${order > 3 ? `,${stack(JADE, order - 2)}` : ''}`,
    };
  },
);

// ---- rooms

const suitOf = (key: string) => suits.find((suit) => suit.key === key) as Suit;
/**
 * Lists pieces of one suit with their counts. `suitOf` hides a missing suit behind a cast, so a
 * misspelt key throws while this module loads.
 */
const own = (key: string, ...pieces: readonly (readonly [form: FormName, count: number])[]) =>
  pieces.map(([form, count]) => stack(pieceId(suitOf(key).id, form), count));
/**
 * What every room comes with: floor and wall from the given suit, but always the stone stairs,
 * which belong to no suit.
 */
const built = (key: string) => [...own(key, ['floor', 1], ['wall', 1]), stack(houseId('stone', 'stairs'), 1)];

/**
 * The position in this list is the room number, so the order matters to unlocking, names and
 * layouts. An empty cost means that nothing is paid, and a prosperity of 0 means that the room has
 * no unlock conditions.
 */
const homeAreas: readonly (readonly [name: string, desc: string, cost: string, prosperity: number, comes: string[]])[] =
  [
    [
      '锦绣堂',
      '推门就是正堂，迎客、吃茶、算账都在这里。',
      '',
      0,
      [
        ...built('mo'),
        stacks([houseId('wood', 'gate'), 1], [houseId('white', 'around'), 1], [houseId('wood', 'board'), 1]),
        ...own('zhu', ['plant', 1], ['lamp', 1], ['table', 1], ['chair', 2], ['rug', 1]),
      ],
    ],
    [
      '听竹轩',
      '窗外几竿竹，风来时像有人翻书。',
      stack(DOLLAR, 3_000),
      0,
      [...built('zhu'), ...own('zhu', ['bed', 1], ['plant', 1])],
    ],
    [
      '海棠院',
      '一院海棠，开的时候连账本都是香的。',
      stack(PLANK, 60),
      300,
      [...built('tang'), ...own('tang', ['plant', 1], ['chair', 2])],
    ],
    [
      '藏书阁',
      '楼不高，书却一直堆到了梁上。',
      stack(PLANK, 120),
      600,
      [...built('mo'), ...own('mo', ['table', 1], ['chair', 1])],
    ],
    [
      '临水台',
      '半边临着荷塘，适合什么也不做。',
      stack(PLANK, 180),
      1000,
      [...built('lian'), ...own('lian', ['curio', 1])],
    ],
    [
      '望月楼',
      '园中最静的一处，月亮来得最早。',
      stack(PLANK, 260),
      1600,
      [...built('lian'), ...own('lian', ['bed', 1])],
    ],
    [
      '百花坞',
      '荒了几年，收拾出来便是一坞花。',
      stack(PLANK, 360),
      2400,
      [...built('tang'), ...own('tang', ['curio', 1])],
    ],
  ];

/**
 * A room that needs prosperity also needs the room before it. As `index` is one less than `area`,
 * it is that room's number: room 3 requires room 2 and a prosperity of 300. Rooms 1 and 2 get an
 * empty list of conditions.
 */
export const HomeAreaRef: Area[] = homeAreas.map(([name, desc, cost, prosperity, comes], index) => {
  const area = index + 1;
  // Terraces use their own pictures, marked by a `w` before the room number.
  const look = rooms.find((room) => room.area === area)?.isTerrace ? `w${area}` : `${area}`;
  // Undefined for the first room, which doesn't matter as long as that room requires no prosperity
  // and so never shows this name.
  const before = homeAreas[index - 1]?.[0];
  return {
    area,
    name,
    desc,
    cost,
    unlockReward: comes.join(','),
    region: `${ROOM}_${ROOM}`,
    condition: prosperity
      ? [
          { type: 'homeAreaUnlock', target: 0, condition: index },
          { type: 'prosperity', target: prosperity, condition: 0 },
        ]
      : [],
    lockDesc: prosperity ? `先解锁${before}，繁荣度达到${prosperity}` : '收拾妥当，随时可以搬进去',
    icon: `area_${look}`,
    iconMask: `mask_${look}`,
  };
});

/**
 * One preset for every pair of suit and room. The id joins both numbers, such as 205 for suit 2 in
 * room 5, and stays unique while room numbers are below 100. Each room in `rooms` needs an entry
 * in `homeAreas` for its name.
 */
export const ManorLayoutRef: Layout[] = suits.flatMap((suit) =>
  rooms.map(({ area }) => ({
    refId: 100 * suit.id + area,
    area,
    suitRefId: suit.id,
    name: `${suit.name} · ${homeAreas[area - 1][0]}`,
    layout: layoutOf(suit, area),
  })),
);

export const ResultCodeRef: Result[] = [
  { refId: 4350, tip: '没有这个房间' },
  { refId: 4351, tip: '房间尚未解锁' },
  { refId: 4352, tip: '家具数量不足，无法保存' },
  { refId: 4353, tip: '家具摆放的位置不对' },
  { refId: 4354, tip: '家园名字不合规范' },
  { refId: 4355, tip: '对方家园未解锁' },
  { refId: 4356, tip: '今天已经赞过这个家园了' },
  { refId: 4357, tip: '今日次数已用完' },
  { refId: 4358, tip: '这里的垃圾已经太多了' },
  { refId: 4359, tip: '恶作剧太频繁，稍后再试' },
  { refId: 4360, tip: '尚未达到解锁条件' },
  { refId: 4361, tip: '没有这种家具' },
  { refId: 4362, tip: '尚未学会这件家具的制作' },
  { refId: 4363, tip: '尚未达成激活条件' },
  { refId: 4364, tip: '没有这个预设' },
  { refId: 4365, tip: '还未解锁该知己' },
];

/** Lines that soulmates say while they walk around the manor. Mention no furniture, because the room may have none. */
export const MainInterfaceDialogRef: Line[] = [
  '今日的茶，比昨日香些。',
  '你的脚步声，我一听便知。',
  '账先放一放，出来走走。',
  '你一来，这里都亮堂了。',
  '方才有只猫从墙头过去了。',
  '想吃什么糕？明日我带来。',
  '园子大了，人却更近了。',
  '今晚的月亮，留着一起看。',
].map((desc, index) => ({ refId: index + 1, desc }));
