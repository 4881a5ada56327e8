/**
 * Data tables of the wardrobe: garments, suits, and outfit contests, in which the player's clothes are scored. The
 * names and styles of the garments are in `support/garments.ts`.
 */
import type { ActivityCopyPriceRef as Price } from '../../src/core/config/ActivityCopyPriceRefMgr';
import type { ClothingBackgroundRef as Background } from '../../src/core/config/ClothingBackgroundRefMgr';
import type { ClothingLabelRef as Label } from '../../src/core/config/ClothingLabelRefMgr';
import type { ClothingParentTypeRef as Tab } from '../../src/core/config/ClothingParentTypeRefMgr';
import type { ClothingAttrRef as Attributes, ClothingRef as Clothing } from '../../src/core/config/ClothingRefMgr';
import type { ClothingStageRatedRef as Praise } from '../../src/core/config/ClothingStageRatedRefMgr';
import type { ClothingStageRef as Stage } from '../../src/core/config/ClothingStageRefMgr';
import type { ClothingStyleRef as Style } from '../../src/core/config/ClothingStyleRefMgr';
import type {
  AttributeEntry,
  ClothingSuitRef as Suit,
  ClothingSuitAttrRef as SuitAttributes,
  ClothingSuitLvRef as SuitLevel,
  ClothingSuitStageRef as SuitStage,
} from '../../src/core/config/ClothingSuitRefMgr';
import type { ClothingSuitTypeRef as SuitType } from '../../src/core/config/ClothingSuitTypeRefMgr';
import type { ClothingTypeRef as Type } from '../../src/core/config/ClothingTypeRefMgr';
import type { ClothingValueEvaluationRef as Evaluation } from '../../src/core/config/ClothingValueEvaluationRefMgr';
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import type { ByStyle } from '../../src/core/config/styleFields';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eActivityCopyPrice } from '../../src/core/defs/eActivityCopyPrice';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eChatFilterMsgShowType } from '../../src/core/defs/eChatFilterMsgShowType';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGameServerMsgRefId } from '../../src/core/defs/eGameServerMsgRefId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eITEM_SHOW_SALE_TYPE } from '../../src/core/defs/eITEM_SHOW_SALE_TYPE';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { eSysType } from '../../src/core/defs/eSysType';
import type { ClothesTargetRef as Target } from '../../src/model/dress/ClothesTargetMgr';
import { Judge, totalOf } from '../../src/model/dress/judge';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import type { MainTaskRef as Task } from '../../src/model/task/MainTaskRefMgr';
import { CmdTaskType } from '../../src/runtime/net/protocol/enums';
import { event, stands } from './support/functions';
import {
  eliteSuit,
  everydayClothes,
  type Garment,
  garments,
  magpieSuit,
  newcomersClothes,
  suitsOfClothes,
  suitsOfClouds,
  suitsOfDreams,
  suitsOfSeasons,
  suitsOfWishes,
} from './support/garments';
import { hints } from './support/guideRows';
import { givenBy, goods } from './support/itemRows';
import { say } from './support/sayings';
import { goodsOf, LAST_LEVEL, type Line, shop } from './support/shopRows';
import { skies } from './support/skies';
import { stack } from './support/stacks';
import { mainTask } from './support/taskRow';

/**
 * Builds the wardrobe's tables from the lists of garments and suits, deriving attributes, prices,
 * links and scores from each garment's quality, type and styles. The tables point to one another
 * by refId, so rows that have to agree share helpers such as `suitItem` and `placeOf`. The
 * contests pass the finished clothing, type and style tables to a `Judge`, and the score of a
 * newcomer's best outfit sets the points needed for stars. All of this runs while the module
 * loads, so a constant has to stand above the first table that uses it. `keys` lists the field
 * pairs that identify a row where refId repeats.
 */
export const keys = {
  ClothingAttrRef: ['refId', 'level'],
  ClothingSuitLvRef: ['refId', 'expLevel'],
  ClothingSuitStageRef: ['refId', 'stage'],
};

/**
 * Has to equal the number of names in `ClothingStyleRef`, because `byStyle`, `stylesOf` and
 * `contest` count and wrap style ids with it.
 */
const STYLES = 12;
/** Value of `buyType` for shop items that players can buy any number of times. */
const NO_LIMIT = 3;
/** Makes one field for each style, such as `styleValue1`. Styles without a value get an empty text. */
const byStyle = <Name extends string>(name: Name, values: ReadonlyMap<number, number>) =>
  Object.fromEntries(
    Array.from({ length: STYLES }, (_, index) => {
      // Style ids start at 1, hence the shift. A value of 0 counts as no value and gives an empty
      // text; a value of 84 for style 3 gives `3_84`.
      const value = values.get(index + 1);
      return [name + (index + 1), value ? `${index + 1}_${value}` : ''];
    }),
  ) as ByStyle<Name>;

// ---- names of styles, labels and types

const names = (...all: string[]) => all.map((name, index) => ({ refId: index + 1, name }));

/**
 * The refId is the position in the list, starting at 1, and `ClothingTypeRef` refers to these
 * numbers. A new name belongs at the end, or the existing types move to other tabs.
 */
export const ClothingParentTypeRef: Tab[] = names('发型', '妆容', '衣着', '外套', '配饰', '足部', '景饰');

/**
 * Neighbours in this list are opposites: 1 and 2, 3 and 4, up to 11 and 12. An odd refId points to
 * the next one and an even refId to the previous one, so the list needs an even length and its
 * order carries meaning.
 */
export const ClothingStyleRef: Style[] = names(
  '素雅',
  '华贵',
  '灵动',
  '端庄',
  '娇俏',
  '飒爽',
  '温婉',
  '明艳',
  '清凉',
  '和暖',
  '古雅',
  '新奇',
).map((row) => ({ ...row, oppositeRefId: row.refId % 2 ? row.refId + 1 : row.refId - 1 }));

/**
 * Garments and contests store these labels by position, so reordering the names would change the
 * label of existing clothes.
 */
export const ClothingLabelRef: Label[] = names(
  '宴饮',
  '踏青',
  '书香',
  '舞乐',
  '江湖',
  '仙灵',
  '婚嫁',
  '市井',
  '异域',
  '佳节',
  '雅集',
  '冬日',
);

export const ClothingSuitTypeRef: SuitType[] = names('四时', '雅集', '江湖', '仙乐', '华典');

/**
 * Ids of the three types that exclude each other. `CLOTHING_BASE_TYPE_ID` repeats them as text and
 * has to change along with them.
 */
const [TOP, SKIRT, DRESS] = [4, 5, 6];
/**
 * `own` is spread last so that a row can replace the defaults, such as the empty list of
 * incompatible types.
 */
const type = (refId: number, name: string, parentTypeRefId: number, weight: number, own: Partial<Type> = {}): Type => ({
  refId,
  name,
  parentTypeRefId,
  weight,
  incompatibleType: [],
  hide: 0,
  ...own,
});

/**
 * Incompatibility is entered on both sides: the dress names top and skirt, and each of these names
 * the dress. The dress weighs 3200, as much as top and skirt together, so that neither choice has
 * the greater weight.
 */
export const ClothingTypeRef: Type[] = [
  type(1, '发型', 1, 1000),
  type(2, '面妆', 2, 400),
  type(3, '花钿', 2, 400),
  type(TOP, '上装', 3, 1600, { incompatibleType: [DRESS] }),
  type(SKIRT, '下装', 3, 1600, { incompatibleType: [DRESS] }),
  type(DRESS, '长裙', 3, 3200, { incompatibleType: [TOP, SKIRT] }),
  type(7, '外套', 4, 800),
  type(9, '头饰', 5, 700),
  type(10, '耳饰', 5, 300),
  type(11, '项饰', 5, 400),
  type(8, '披帛', 5, 500),
  type(16, '腰饰', 5, 300),
  type(12, '手持', 5, 500),
  type(13, '鞋履', 6, 600),
  type(14, '袜子', 6, 200),
  type(15, '背景', 7, 300, { hide: 1 }),
  type(21, '前景', 7, 300, { hide: 1 }),
];

// ---- garments

/** Value of a garment's main style, by the garment's quality. */
const worth = [0, 60, 80, 120, 170, 230, 300];
/**
 * True for types 4 to 7, which are top, skirt, dress and coat. These get doubled strength and
 * score in `ClothingAttrRef`.
 */
const isLarge = ({ type }: Garment) => type >= TOP && type <= 7;
/**
 * Packs quality and size into the refId of a row group in `ClothingAttrRef`: a dress of quality 3
 * gets 31, shoes of quality 3 get 30. Both places have to use the same formula.
 */
const attributesOf = (garment: Garment) => garment.quality * 10 + Number(isLarge(garment));
/**
 * Just one of the types that cover the body carries the background. Skirts are left out, since a
 * skirt is worn with a top that can already have it.
 */
const hasBackground = ({ quality, type }: Garment) => quality > 4 && (type === TOP || type === DRESS);

function stylesOf({ quality, styles: [first, second], refId }: Garment) {
  // Adds a third style with a small value, so that no two garments are quite alike.
  const other = ((refId + 2 * first) % STYLES) + 1;
  // The order matters: a later entry replaces an earlier one with the same style, so the small
  // third value can't overwrite a main style. For quality 3, refId 100 and first style 3, the
  // third style is (100 + 6) % 12 + 1 = 11 with 18 points, the second style gets 84, and the first
  // gets 120 + 100 % 7 = 122.
  return new Map([
    [other, Math.round(worth[quality] * 0.15)],
    [second, Math.round(worth[quality] * 0.7)],
    [first, worth[quality] + (refId % 7)],
  ]);
}

/**
 * `suitRefId` is 0 for garments whose collection isn't a suit, such as everyday clothes, because a
 * collection id alone doesn't prove that a suit exists.
 */
export const ClothingRef: Clothing[] = garments.map((garment) => ({
  refId: garment.refId,
  name: garment.name,
  typeRefId: garment.type,
  labelRefId: String(garment.label),
  mainStyleRefId: garment.styles.join(','),
  ...byStyle('styleValue', stylesOf(garment)),
  clothingAttrRefId: attributesOf(garment),
  focusConfig: '',
  baseClothes: 0,
  suitRefId: suitsOfClothes.some(({ id }) => id === garment.collection) ? garment.collection : 0,
  bg: hasBackground(garment) ? `suit_${garment.collection}` : '',
}));

const levels = Array.from({ length: 11 }, (_, level) => level);

/** Clothes up to this quality strengthen talents (staff members) only after an upgrade. */
const PLAIN = 2;

export const ClothingAttrRef: Attributes[] = [1, 2, 3, 4, 5, 6].flatMap((quality) =>
  [0, 1].flatMap((large) =>
    levels.map((level) => {
      // Levels 0 and 1 both count as not raised, so the strength starts to grow at level 2. The
      // score already grows from level 0 to level 1.
      const raised = Math.max(0, level - 1);
      // Example for a large garment of quality 4 at level 3: 2 * (2 + 2 * 4 * 0.25) = 8. This
      // gives 2 for `operate` and both attack values, 8 for `minHp` and 10 for `maxHp`. Rounding
      // the minimum attack down and the maximum up keeps them in order when the strength isn't a
      // multiple of 4.
      const strength = (1 + large) * (Math.max(0, quality - PLAIN) + raised * quality * 0.25);
      return {
        refId: quality * 10 + large,
        level,
        score: quality * (1 + large) * (1 + level) * 5,
        operate: [Math.ceil(strength / 4)],
        minAtk: [Math.floor(strength / 4)],
        maxAtk: [Math.ceil(strength / 4)],
        minHp: [Math.ceil(strength)],
        maxHp: [Math.ceil(strength * 1.2)],
      };
    }),
  ),
);

const cloth = { ...goods, type: eITEM_TYPE.clothes, group: 5, saleType: eITEM_SHOW_SALE_TYPE.decompose };

/**
 * Price of a garment in coins, by its quality. It is about a minute's income at the level at which players can first
 * buy such a garment.
 */
const coins = [0, 100, 250, 700, 4_000];

/** Links to the places where players get suits that the clothes shop doesn't sell, by suit id. */
const elsewhere: Record<number, eGetWay> = {
  115: eGetWay.DesignWorkshop,
  119: eGetWay.DesignWorkshop,
  121: eGetWay.FLOP,
  122: eGetWay.DressSale,
  123: eGetWay.DesignWorkshop,
  124: eGetWay.FASHION_SHOW_SHOP,
  125: eGetWay.FASHION_SHOW_SHOP,
  126: eGetWay.DressSale,
  127: eGetWay.DesignWorkshop,
  128: eGetWay.DesignWorkshop,
  129: eGetWay.DressSale,
  130: eGetWay.FASHION_SHOW_SHOP,
};

/** Returns the link to the place where players get a garment or a suit. */
function placeOf(collection: number) {
  // Compares ids rather than objects, since callers pass a garment's collection, which may not
  // belong to a suit at all.
  const isOf = (suits: typeof suitsOfClothes) => suits.some(({ id }) => id === collection);
  if (isOf(suitsOfDreams)) return eGetWay.COLOURED_GLAZE;
  if (isOf(suitsOfClouds)) return eGetWay.YunXiangGe;
  if (isOf(suitsOfWishes)) return eGetWay.DIAMOND_WISH;
  if (isOf(suitsOfSeasons)) return eGetWay.NormalClothing;
  if (isOf([magpieSuit])) return eGetWay.LimitLottery;
  if (isOf([eliteSuit])) return eGetWay.HouseElite;
  const sky = skies.find(({ suit }) => suit.id === collection);
  if (sky) return sky.way;
  // The clothes shop is the fallback for whatever no earlier check claims, including collections
  // that aren't suits. A new suit is therefore sold in the shop until it is added to one of the
  // lists or to `elsewhere`.
  return elsewhere[collection] ?? eGetWay.Fu_Zhuan_Dian;
}

/** Returns the items that players get when they take a garment of this quality apart. */
const material = (quality: number) => {
  // Qualities 1 to 3 give as many pieces of needlework as their quality, quality 4 gives 2 pieces
  // of cloth, and qualities 5 and 6 give 1 and 2 of `FLARESTAR`.
  if (quality < 4) return stack(eItem.NEEDLEWORK, quality);
  return quality < 5 ? stack(eItem.CLOTH, 2) : stack(eItem.FLARESTAR, quality - 4);
};

/**
 * Garment items reuse the garment's refId, so a garment and its item are found by the same number.
 * Clothes that newcomers own from the start get no link to a place.
 */
const garmentItems: Item[] = garments.map(({ refId, name, quality, collection }) => {
  const suit = suitsOfClothes.find(({ id }) => id === collection);
  return {
    ...cloth,
    refId,
    name,
    desc: suit ? `「${suit.name}」一套中的一件，凑齐了另有惊喜。` : '针脚细密，穿着自在，逛街会友都合宜。',
    icon: String(refId),
    order: quality,
    price: material(quality),
    obtainMethod: newcomersClothes.includes(refId) ? [] : givenBy(placeOf(collection)),
  };
});

// ---- suits

const suitItem = (suitId: number) => 2_000_000 + suitId;
/**
 * Decides both the hint in `ClothingSuitRef` and the number of rows in `ClothingSuitStageRef`, so
 * that the hint promises upgrade steps exactly for suits that have them.
 */
const canStage = (quality: number) => quality > 3;

/**
 * A suit has an item of its own, apart from the items of its garments: suit 107 becomes item
 * 2000107. `effectValue` leads from the item back to the suit.
 */
const suitItems: Item[] = suitsOfClothes.map(({ id, name, quality }) => ({
  ...goods,
  type: eITEM_TYPE.suit,
  refId: suitItem(id),
  name,
  desc: '从头到脚，一整套的心思。',
  icon: `suit_${id}`,
  order: quality,
  effectValue: String(id),
  obtainMethod: givenBy(placeOf(id)),
}));

const starDust: Item = {
  ...goods,
  refId: eItem.FLARESTAR,
  name: '流星纱',
  desc: '夜里会发光的纱，最珍贵的套装升阶时少不了它。',
  icon: String(eItem.FLARESTAR),
  order: 5,
  obtainMethod: givenBy(eGetWay.FASHION_SHOW_SHOP),
};

/**
 * Garments, suits and the single material share one list, so their refIds must not overlap. The
 * offset in `suitItem` serves this purpose.
 */
export const ItemRef: Item[] = [...garmentItems, ...suitItems, starDust];

/**
 * Texts for the places that `placeOf` can return. A place without an entry leaves the suit with an
 * empty text, so a new place needs a line here too. The places in `skies` share one text and are
 * added from that list.
 */
const access: Partial<Record<eGetWay, string>> = {
  [eGetWay.Fu_Zhuan_Dian]: '服饰店有售',
  [eGetWay.FASHION_SHOW_SHOP]: '展会商店有售',
  [eGetWay.DesignWorkshop]: '设计工坊裁制',
  [eGetWay.DressSale]: '霓裳特卖所得',
  [eGetWay.FLOP]: '妙手翻牌所得',
  [eGetWay.COLOURED_GLAZE]: '织梦阁所得',
  [eGetWay.YunXiangGe]: '云想阁所得',
  [eGetWay.DIAMOND_WISH]: '许愿树所得',
  [eGetWay.NormalClothing]: '节气华裳所得',
  [eGetWay.LimitLottery]: '鹊桥许愿所得',
  [eGetWay.HouseElite]: '贵客雅集所得',
  ...Object.fromEntries(skies.map(({ way }) => [way, '观星所得'])),
};

/**
 * All suits share one table of levels. A second curve would need another refId here and its own
 * rows in `ClothingSuitLvRef`.
 */
const CURVE = 1;

/**
 * The first garment in `pieces` determines the main styles of the whole suit, so a suit needs at
 * least one garment and the order of its garments matters.
 */
export const ClothingSuitRef: Suit[] = suitsOfClothes.map(({ id, name, quality, kind, garments: pieces }) => ({
  refId: id,
  name,
  star: quality,
  mainStyleRefId: pieces[0].styles.join(','),
  suitTypeRefId: kind,
  clothingRefIds: pieces.map(({ refId }) => refId),
  itemId: suitItem(id),
  reward: stack(100002, quality * 20),
  acessDesc: access[placeOf(id)] ?? '',
  icon: `suit_${id}`,
  tip: canStage(quality) ? '升阶可提高等级上限，并习得套装技能' : '集齐整套即可升级',
  order: quality,
  expLevelRefId: CURVE,
  clothingSuitShowBuff: quality * 5,
  clothingSuitFreeShowBuff: quality * 2,
}));

/**
 * These stand here, above the suit tables, because the tables are built at once and read the names
 * immediately.
 */
const { operate, minAtk, maxAtk, minHp, maxHp, crit } = eAttributeType;
const effects = (entries: readonly [eAttributeType, number][]): AttributeEntry[] =>
  entries.map(([attribute, value]) => [attribute, value, 0]);

/**
 * Rows for levels 0 to 20. The stage rises after every fifth level: levels 0 to 5 belong to stage
 * 0, 6 to 10 to stage 1, 11 to 15 to stage 2, and 16 to 20 to stage 3. Stage 3 is also the last
 * index of `skills`, so more levels would need more steps there.
 */
export const ClothingSuitLvRef: SuitLevel[] = Array.from({ length: 21 }, (_, expLevel) => ({
  refId: CURVE,
  expLevel,
  exp: (expLevel + 1) * 50,
  effect: effects([
    [operate, expLevel],
    [minAtk, expLevel],
    [maxAtk, expLevel],
    [minHp, expLevel * 4],
    [maxHp, expLevel * 5],
  ]),
  stage: Math.max(0, Math.ceil(expLevel / 5) - 1),
}));

/**
 * How much each upgrade step of a suit adds to the income of all shops, in hundredths of a percent. The text of a step
 * shows the sum of all steps so far.
 */
const skills = [0, 50, 0, 100];
/**
 * The end of `slice` is exclusive, hence the + 1 to include the step itself. Stage 3 gives 0 + 50
 * + 0 + 100 = 150, shown as 1.5%.
 */
const skillUpTo = (stage: number) => skills.slice(0, stage + 1).reduce((sum, skill) => sum + skill, 0);

/**
 * `undefined` as the end keeps all four steps, while 1 keeps just stage 0 for suits that can't be
 * upgraded. Steps that add nothing to the income get empty texts. The row for stage 2 of a suit of
 * quality 4 costs 3 * 4 = 12 pieces of cloth and scores 2 * 4 * 50 = 400.
 */
export const ClothingSuitStageRef: SuitStage[] = suitsOfClothes.flatMap(({ id, quality }) =>
  skills.slice(0, canStage(quality) ? undefined : 1).map((skill, stage) => ({
    refId: id,
    stage,
    cost: stack(quality < 5 ? eItem.CLOTH : eItem.FLARESTAR, (stage + 1) * quality),
    effect: effects([
      [operate, stage * quality],
      [crit, stage * quality],
    ]),
    desc: skill ? `所有店铺收益提高<font color="#b23a22">${skillUpTo(stage) / 100}%</font>` : '',
    skill: skill ? `0_${skill}` : '',
    suitStageScore: stage * quality * 50,
  })),
);

/**
 * Suits need a quality of at least 2 to keep `minAtk` from falling below 0.
 */
export const ClothingSuitAttrRef: SuitAttributes[] = suitsOfClothes.map(({ id, quality }) => ({
  refId: id,
  minAtk: [quality - PLAIN],
  maxAtk: [quality],
  minHp: [quality * 4],
  maxHp: [quality * 5],
  suitScore: quality * 100,
}));

// ---- outfit contests

const dressConstants: Record<string, string> = {
  CLOTHING_COMMON_PARAM: '10000',
  CLOTHING_ORDER_WEIGHT: '1_1#2_1.1#3_1.2#4_1.3#5_1.4#6_1.5',
  CLOTHING_STAGE_PARAM: '200',
  /** Players have to wear one of these groups of garment types: a top with a skirt, or a dress. */
  CLOTHING_BASE_TYPE_ID: '4_5#6',
  CLOTHING_INDEX_COUNT_LIMIT: '6',
  SHARE_SOULMATE_AND_CLOTHING_CD: '60',
  Dress_Decompose_Tips_Item: [eItem.NEEDLEWORK, eItem.CLOTH, eItem.FLARESTAR].join(','),
};

/**
 * The judge reads the same `dressConstants`, so the limits calculated below follow any change to
 * these values.
 */
export const ConstantRef: Constant[] = Object.entries(dressConstants).map(([refId, value]) => ({ refId, value }));

/**
 * Builds the index once and returns a lookup, because the judge and `bestOf` look up rows many
 * times.
 */
const find = <Row extends { refId: number }>(rows: readonly Row[]) => {
  // With duplicate refIds the last row wins. An unknown refId gives `undefined`, which callers
  // have to handle.
  const index = new Map(rows.map((row) => [row.refId, row]));
  return (refId: number) => index.get(refId);
};
const clothing = find(ClothingRef);
const qualityOf = find(garments);

/**
 * Has to be created before `ClothingStageRef`, whose contests are scored while the module loads.
 */
const judge = new Judge({
  clothing,
  type: find(ClothingTypeRef),
  styles: ClothingStyleRef,
  // A refId that isn't in `garments` counts as quality 1.
  quality: (refId) => qualityOf(refId)?.quality ?? 1,
  constant: (key) => dressConstants[key],
});

/** Makes an outfit contest that gives many points for two styles, and a few points for some similar styles. */
function contest(refId: number, [first, second]: readonly number[], label: number): Stage {
  // Opposites of the two wanted styles get no points, so they are removed from the similar styles
  // below.
  const opposites = [first, second].map((style) => ClothingStyleRef[style - 1].oppositeRefId);
  // The + 1 turns the remainder back into an id from 1 to 12, so the real distances are 4, 6, 2
  // and 8. They are even, which keeps odd styles odd and even styles even. For styles 1 and 3 this
  // yields 5, 7, 7, 9, 3, 5, 9 and 11.
  const near = [3, 5, 1, 7].flatMap((apart) => [first, second].map((style) => ((style + apart) % STYLES) + 1));
  const others = near.filter((style) => ![first, second, ...opposites].includes(style));
  // The set drops repeated styles but keeps their order, so the distances listed first take
  // precedence. In the example with styles 1 and 3, the styles 5, 7, 9 and 11 remain.
  const ratios = [...new Set(others)].slice(0, 4).map((style) => [style, 3000] as const);
  // The score ranges stay empty at first, because the judge needs a contest to score the outfit
  // from which the ranges are calculated.
  const stage = {
    refId,
    suggestStyleRefIds: `${first},${second}`,
    suggestLabelRefIds: String(label),
    suggestClothingRefIds: garments
      .filter((garment) => garment.label === label && garment.quality > 2 && isLarge(garment))
      .slice(0, 4)
      .map((garment) => garment.refId)
      .join(','),
    matchStageLabelEffect: 15000,
    ...byStyle('styleEffectRatio', new Map([...ratios, [second, 12000], [first, 15000]])),
    targetScoreRanges: '',
  };
  // The best outfit of a newcomer determines how many points players need for each star. It is always enough for the
  // first star.
  const best = totalOf(judge.judge(bestOf(newcomersClothes, stage), stage));
  // Rounds each limit to a multiple of 10. If the best newcomer outfit scores 1234, the result is
  // `860_1#1540_2#2470_3`: the first star lies below that score, and the other two call for better
  // clothes.
  const ranges = [0.7, 1.25, 2].map((part, index) => `${Math.round((best * part) / 10) * 10}_${index + 1}`);
  return { ...stage, targetScoreRanges: ranges.join('#') };
}

/**
 * Returns the outfit with the highest score in a contest: one garment of each type, and either a dress or a top with a
 * skirt.
 */
function bestOf(owned: readonly number[], stage: Stage): number[] {
  // A type without a garment so far has no refId; the default turns this into 0, and the result of
  // that lookup goes to the judge like any other.
  const score = (refId = 0) => judge.scoreOf(clothing(refId), stage);
  const best = new Map<number, number>();
  for (const refId of owned) {
    const type = clothing(refId)?.typeRefId ?? 0;
    // Garments are compared one by one within their type. On a tie the earlier one in `owned`
    // stays, which keeps the result the same on each run.
    if (score(refId) > score(best.get(type))) best.set(type, refId);
  }
  // Top and skirt win only with a strictly higher sum, so a tie goes to the dress.
  const inTwo = score(best.get(TOP)) + score(best.get(SKIRT)) > score(best.get(DRESS));
  // Drops the side that lost, because the types are incompatible and would otherwise both be in
  // the outfit.
  return [...best].flatMap(([type, refId]) => ((inTwo ? [DRESS] : [TOP, SKIRT]).includes(type) ? [] : refId));
}

/** One outfit contest for each kind of clothes that a newcomer owns. */
export const ClothingStageRef: Stage[] = everydayClothes.map(({ id, garments: [{ styles, label }] }) =>
  contest(id, styles, label),
);

/**
 * The position of a group is its level, 0 to 3, from the weakest praise to the strongest.
 */
const praises = [
  ['还差几分火候', '换一身再来', '这身不大应景'],
  ['颇有巧思', '看得出花了心思', '清爽得体'],
  ['满座生辉', '叫人移不开眼', '一身好裁剪'],
  ['惊为天人', '名动金陵', '今日无人能及'],
];

/**
 * Weights fall from 10 to 7 to 4 within a level. A fourth word would still get 1, but a fifth
 * would get a negative weight.
 */
export const ClothingStageRatedRef: Praise[] = praises.flatMap((words, level) =>
  words.map((word, index) => ({ refId: level * 10 + index, level, weight: 10 - index * 3, word })),
);

/**
 * The lowest grade starts at 0, because `index &&` yields 0 for the first entry. The others start
 * at the main style value of the qualities 2 to 6: B at 80, A at 120, up to SSS at 300.
 */
export const ClothingValueEvaluationRef: Evaluation[] = ['C', 'B', 'A', 'S', 'SS', 'SSS'].map((evaluation, index) => ({
  refId: index + 1,
  min: index && worth[index + 1],
  evaluation,
}));

// ---- backgrounds, saved outfits and features

export const ClothingBackgroundRef: Background[] = names('素墙', '花窗', '水榭', '长街', '灯市').map((row) => ({
  refId: 600_000 + row.refId,
  name: row.name,
  path: `dress_${row.refId}`,
}));

/** Prices of additional slots in which players save outfits. */
export const ActivityCopyPriceRef: Price[] = [20, 50, 100, 200, 300].map((diamonds, index) => ({
  refId: 401 + index,
  type: eActivityCopyPrice.outfitPlan,
  time: index + 1,
  cost: stack(100002, diamonds),
}));

/** Template of chat messages that share an outfit. It is empty because the server adds a text to each message. */
export const GameServerMsgRef: Template[] = [say(eGameServerMsgRefId.clothingShare, '', eChatFilterMsgShowType.None)];

/**
 * The goals and the shop are also targets of links in `GetAwayRef`, which name the same `eFnId`
 * values.
 */
export const FunctionOpenRef = [
  stands(eFnId.AutoClothes),
  stands(eFnId.dressShare),
  stands(eFnId.clothesTarget, {
    ...event,
    name: '衣饰目标',
    icon: 'clothesTarget',
    order: 20,
    getWayRefId: eGetWay.CLOTHES_TARGET,
  }),
  stands(eFnId.dressShop, { name: '服饰店' }),
];

// ---- clothes shop

const fromLevel = [0, 1, 1, 1, 12];

export const ShopRef: Shop[] = [
  shop(eShopId.ClothesShop, '服饰店', {
    desc: '先试后买，裁剪到身',
    funcOpenId: eFnId.dressShop,
    consumeResources: [eItem.DOLLAR, eItem.DIAMONDS],
  }),
];

export const ShopItemRef: Goods[] = goodsOf(
  eShopId.ClothesShop,
  garments
    .filter(({ refId, collection }) => {
      // `coins` and `fromLevel` end at quality 4, so a garment of higher quality must not reach
      // this list. Its collection needs a place other than the shop.
      return !newcomersClothes.includes(refId) && placeOf(collection) === eGetWay.Fu_Zhuan_Dian;
    })
    .map(({ name, refId, quality }): Line => {
      // Quality 4 is sold from level 12 and says so in its text. Lower qualities are open from
      // level 1 and need no text.
      const level = fromLevel[quality];
      const own = { parameter: `${level}_${LAST_LEVEL}`, taskDesc: level > 1 ? `角色等级${level}级可购买` : '' };
      return [name, [refId, 1], [eItem.DOLLAR, coins[quality]], 0, NO_LIMIT, own];
    }),
);

// ---- wardrobe goals, tasks and rules

const [DRESS_UP, TAILOR, STORY] = [eGetWay.DressUp, eGetWay.Fu_Zhuan_Dian, eGetWay.MAINLINE].map(String);
/**
 * Each `suitId` has to be in `suitsOfClothes`, since the reward is the item made there for the
 * suit. With an unknown id the goal would have an empty name and reward an item that this module
 * doesn't define.
 */
const targets: readonly (readonly [desc: string, kind: string, count: number, suitId: number, place: string])[] = [
  ['换上2次新搭配', 'dress', 2, 107, DRESS_UP],
  ['衣橱里有80件服饰', 'clothes', 80, 102, TAILOR],
  ['挑战换装关卡3次', 'contest', 3, 109, STORY],
  ['衣橱里有110件服饰', 'clothes', 110, 111, TAILOR],
  ['衣橱里有150件服饰', 'clothes', 150, 119, TAILOR],
];

/** Goals for the wardrobe, such as a number of garments. The reward for each goal is a whole suit. */
export const ClothesTargetRef: (Target & { finishCondition: { type: string } })[] = targets.map(
  ([desc, type, count, suitId, targetLocation], index) => ({
    id: 14_001 + index,
    sort: index + 1,
    name: suitsOfClothes.find(({ id }) => id === suitId)?.name ?? '',
    desc,
    icon: `suit_${suitId}`,
    count,
    finishCondition: { type },
    reward: stack(suitItem(suitId), 1),
    targetLocation,
  }),
);

/**
 * The shop's link is the one that `placeOf` returns by default. Links to other places, such as the
 * clothing sale, are defined with the tables of those features.
 */
export const GetAwayRef: Way[] = [
  { id: eGetWay.DressUp, name: '换装', jumpClass: eFnId.leaf, showJump: 1 },
  { id: eGetWay.CLOTHES_TARGET, name: '衣饰目标', jumpClass: eFnId.clothesTarget, showJump: 1 },
  { id: eGetWay.Dress_Suit, name: '套装图鉴', jumpClass: eFnId.leaf, showJump: 1 },
  { id: eGetWay.Fu_Zhuan_Dian, name: '服饰店', jumpClass: eFnId.dressShop, showJump: 1 },
  { id: eGetWay.Dress_Decompose, name: '服饰分解', jumpClass: eFnId.leaf, showJump: 1 },
];

export const MainTaskRef: Task[] = [
  mainTask(10008, '回家换一身新衣，再去见客人', { type: 'dress', target: 1 }, eGetWay.HOME),
  mainTask(
    10476,
    '服饰店来了新料子，为衣橱添3件',
    { type: 'purchase', condition: eShopId.ClothesShop, target: 3 },
    eGetWay.Fu_Zhuan_Dian,
  ),
  mainTask(
    10951,
    '整套华服等着您，完成1个衣饰目标',
    { type: 'task', condition: CmdTaskType.clothesTarget, target: 1 },
    eGetWay.CLOTHES_TARGET,
  ),
];

/**
 * The keys 10476 and 10951 are refIds of tasks above and have to change together with them.
 */
export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid2, { 10476: CGuideUid.uid203, 10951: CGuideUid.uid217 });

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.dress,
    desc: '穿搭_点选服饰即可穿上，再点一次脱下。_保存后，家园与各处都以这身新衣示人。<br><br>方案_每个方案各存一身搭配，心形为当前所穿。_更多方案可用钻石开启。',
  },
];

/**
 * Code 1913 words the rule in `CLOTHING_BASE_TYPE_ID`. The rows aren't sorted, so look through the
 * whole list before choosing a new number.
 */
export const ResultCodeRef: Result[] = [
  { refId: 1901, tip: '没有这件服饰' },
  { refId: 1902, tip: '尚未拥有这件服饰' },
  { refId: 1903, tip: '同一处只能穿一件' },
  { refId: 1904, tip: '该方案尚未开启' },
  { refId: 1905, tip: '方案数量已达上限' },
  { refId: 1906, tip: '尚未集齐这套服饰' },
  { refId: 1907, tip: '奖励已经领取过了' },
  { refId: 1908, tip: '已达等级上限' },
  { refId: 1909, tip: '已达最高阶' },
  { refId: 1910, tip: '方案名为一至八个字' },
  { refId: 1911, tip: '没有这套搭配' },
  { refId: 1912, tip: '收藏的搭配已满' },
  { refId: 1914, tip: '刚刚分享过，歇一会儿再来' },
  { refId: 1913, tip: '上装与下装，或是长裙，总要穿一样' },
];
