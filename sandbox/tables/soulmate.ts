/**
 * Data tables of soulmates (知己): presents, skills, clothes and stories. Soulmates are characters who like the player
 * more with each present. Their names and texts are in `support/companions.ts`.
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { ESoulmateId } from '../../src/core/defs/ESoulmateId';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eEFFECT_TYPE } from '../../src/core/defs/eEFFECT_TYPE';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eObtainType } from '../../src/core/defs/eObtainType';
import { eShopId } from '../../src/core/defs/eShopId';
import { eUSE_TYPE } from '../../src/core/defs/eUSE_TYPE';
import type { ItemTypeRef as ItemType } from '../../src/model/item/ItemTypeRefMgr';
import type { DialogueRef as Dialogue } from '../../src/model/plot/config/DialogueRefMgr';
import type { SoulmateClothingRef as Clothing } from '../../src/model/plot/config/SoulmateClothingRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import type { SoulmateBiographyRef as Biography } from '../../src/model/soulmate/config/SoulmateBiographyRefMgr';
import type { SoulmateGiftRef as Gift } from '../../src/model/soulmate/config/SoulmateGiftRefMgr';
import type { SoulmateIntimacyLevelRef as Intimacy } from '../../src/model/soulmate/config/SoulmateIntimacyLevelRefMgr';
import type { SoulmateObtainRef as Obtain } from '../../src/model/soulmate/config/SoulmateObtainRefMgr';
import type { SoulmateRef as Row } from '../../src/model/soulmate/config/SoulmateRefMgr';
import type { SoulmateSkillLevelRef as SkillLevel } from '../../src/model/soulmate/config/SoulmateSkillLevelRefMgr';
import type { SoulmateSkillRef as Skill } from '../../src/model/soulmate/config/SoulmateSkillRefMgr';
import type { EffectRow } from '../../src/model/talent/FightAttributionVO';
import { CmdItemType } from '../../src/runtime/net/protocol/enums';
import { companions } from './support/companions';
import { stands } from './support/functions';
import { hints } from './support/guideRows';
import { givenBy, item, resource } from './support/itemRows';
import { goodsOf, type Line, shop } from './support/shopRows';
import { chapterSceneId, soulmateScenes, walkId } from './support/soulmateScenes';
import { stack, stacks } from './support/stacks';
import { dialogue } from './support/story/dialogue';
import { mainTask } from './support/taskRow';

/**
 * Turns the list of companions and their story scenes into the rows of the soulmate tables. Rows
 * refer to one another by ids computed from the soulmate's id, so an outfit has the same id as
 * clothing row, item and shop line, and a scene the same id in its dialogue and in the row that
 * starts it. Positions matter as much as ids: the place of a skill, outfit or biography in a
 * companion's list selects its icon, bonus, price or unlock level from the parallel lists here.
 * `keys` names two fields for the skill levels because those rows have no `refId` and repeat
 * `effectRefId` for each level.
 */
export const keys = { SoulmateSkillLevelRef: ['effectRefId', 'level'] };

/**
 * These are attribute types for the skill effects. `SoulmateClothingRef` reuses four of the names
 * for plain numbers inside its callback.
 */
const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;

// ---- soulmates, their items and story scenes

export const clothingOf = (soulmateId: number, index: number) => 461_000 + 100 * soulmateId + index + 1;
/** Returns the id of the item with which players pay for the soulmate's skills. */
export const delightOf = (soulmateId: number) => 100_130 + soulmateId;
/** Returns the id of the item that counts the player's intimacy with the soulmate. */
export const intimacyOf = (soulmateId: number) => 100_140 + soulmateId;
/**
 * Soulmate 1 gets 200_401. A soulmate with id 9 would get 200_409, the id of `KNOT`, so this
 * formula has room for ids 1 to 8.
 */
const giftOf = (soulmateId: number) => 200_400 + soulmateId;
/**
 * The present that suits all soulmates, unlike those from `giftOf`, which suit one each.
 */
const KNOT = 200_409;

/**
 * Walk ids and endings come from the same list in the same order, so the n-th id in
 * `randomDialogGroupRefIds` belongs to the n-th text in `randomEndDesc`. `sort` follows the order
 * of `companions`. The base cost of a skill is 10 of the soulmate's own delight item; the
 * multiples per level are in `SoulmateSkillLevelRef`.
 */
export const SoulmateRef: Row[] = companions.map((him, index) => ({
  refId: him.id,
  name: him.name,
  sort: index + 1,
  unlockDesc: him.unlock,
  desc: him.desc.join(''),
  circleHead: `soulmate${him.id}`,
  headSkin: `soulmate${him.id}`,
  bg: him.bg,
  clothingRefId: clothingOf(him.id, 0),
  skillBaseCost: stack(delightOf(him.id), 10),
  giftShopId: eShopId.soulmateShop,
  voice: [`${him.voice}1`, `${him.voice}2`],
  greetings: him.greetings,
  randomDialogGroupRefIds: soulmateScenes[him.id].walks.map((_, walk) => walkId(him.id, walk)).join(','),
  randomEndDesc: soulmateScenes[him.id].walks.map(({ end }) => end),
  birthday: him.birthday,
  height: him.height,
  identity: him.identity,
}));

/** Story scenes of walks with soulmates, and scenes before and after each soulmate chapter (蜜会). */
export const DialogueSoulmateRef: Dialogue[] = companions.flatMap(({ id }) => [
  ...soulmateScenes[id].walks.flatMap(({ scene }, walk) => dialogue(walkId(id, walk), scene)),
  ...soulmateScenes[id].chapters.flatMap(({ before, after }, chapter) => [
    ...dialogue(chapterSceneId(id, chapter, false), before),
    ...dialogue(chapterSceneId(id, chapter, true), after),
  ]),
]);

// ---- presents and intimacy

/** Levels of intimacy: name, necessary intimacy and reward. The gifts that a new player owns are enough for level 3. */
const levels: readonly (readonly [name: string, target: number, reward: string])[] = [
  ['初识', 0, ''],
  ['熟络', 60, stack(eItem.DIAMONDS, 20)],
  ['知心', 150, stacks([eItem.DIAMONDS, 30], [eItem.ENERGY_DAN, 1])],
  ['牵念', 300, stacks([eItem.DIAMONDS, 40], [eItem.THE_KEY_OF_MIND, 1])],
  ['相惜', 520, stacks([eItem.DIAMONDS, 50], [eItem.ENERGY_DAN, 2])],
  ['倾心', 820, stacks([eItem.DIAMONDS, 60], [eItem.THE_KEY_OF_MIND, 2])],
  ['同心', 1_200, stacks([eItem.DIAMONDS, 80], [eItem.ENERGY_DAN, 2])],
  ['相守', 1_700, stacks([eItem.DIAMONDS, 100], [eItem.THE_KEY_OF_MIND, 3])],
  ['不离', 2_400, stacks([eItem.DIAMONDS, 120], [eItem.ENERGY_DAN, 3])],
  ['白首', 3_300, stacks([eItem.DIAMONDS, 200], [eItem.THE_KEY_OF_MIND, 5])],
];

/**
 * The position in `levels` is the level number, so a row inserted in the middle renumbers all
 * later levels and shifts what `BIOGRAPHY_LEVELS` refers to. For example, level 3 is 知心 and needs
 * 150 intimacy.
 */
export const SoulmateIntimacyLevelRef: Intimacy[] = levels.map(([name, targetIntimacy, reward], index) => ({
  refId: index + 1,
  name,
  targetIntimacy,
  reward,
}));

/** Links to the soulmate chapters (蜜会). */
export const clubOf: Record<ESoulmateId, eGetWay> = {
  [ESoulmateId.MY]: eGetWay.mihui_MY,
  [ESoulmateId.SGMY]: eGetWay.mihui_SGMY,
  [ESoulmateId.LY]: eGetWay.mihui_LY,
  [ESoulmateId.STH]: eGetWay.mihui_STH,
};

/**
 * A soulmate's own present lists one id and is worth 20 intimacy; the knot lists all ids and is
 * worth 60. Three own presents or one knot therefore reach the 60 that level 2 needs.
 */
export const SoulmateGiftRef: Gift[] = [
  ...companions.map(({ id }) => ({ refId: giftOf(id), soulmateIds: [id], intimacy: 20 })),
  { refId: KNOT, soulmateIds: companions.map(({ id }) => id), intimacy: 60 },
];

/**
 * The links start with the shop, followed by the chapters. `Object.values` visits integer keys in
 * ascending order, so the chapters follow the soulmates' ids and not the order in which `clubOf`
 * is written.
 */
export const SoulmateObtainRef: Obtain[] = [
  {
    refId: eObtainType.gift,
    desc: '礼轻情意重。去铺子里挑一份他喜欢的，或赴他的蜜会。',
    JumpId: givenBy(eGetWay.SoulmateShop, ...Object.values(clubOf)),
  },
];

// ---- skills

const [FOR_OPERATING, FOR_FORCE, FOR_STAMINA, FOR_TRADE, FOR_FIGHTS] = [1, 2, 3, 4, 5];
/**
 * Each of the five effects gets this many level rows, 300 in all.
 */
const SKILL_LEVELS = 60;
/**
 * The empty first entry makes the country numbers start at 1. Skills for all talents use 0 and
 * never show a name from here.
 */
const countries = ['', '南唐', '北凉', '东离', '西越'];

/**
 * Effects by skill number. Each effect holds an attribute type and two amounts: the first three
 * skills fill the first amount, the last two fill the second. All amounts grow in proportion to
 * the level.
 */
const effects: Record<number, (level: number) => EffectRow[]> = {
  // Level 10 gives 20 in the first amount.
  [FOR_OPERATING]: (level) => [[operate, 2 * level, 0]],
  // Lowest and highest attack rise by the same number, so the gap between them stays as it was.
  // Level 10 adds 30 to both.
  [FOR_FORCE]: (level) => [
    [minAtk, 3 * level, 0],
    [maxAtk, 3 * level, 0],
  ],
  // Health works like attack but with 12 per level: level 10 adds 120 to both ends of the range.
  [FOR_STAMINA]: (level) => [
    [minHp, 12 * level, 0],
    [maxHp, 12 * level, 0],
  ],
  // The same attribute as the first skill, but with the second amount filled: level 10 gives 1_000
  // there.
  [FOR_TRADE]: (level) => [[operate, 0, 100 * level]],
  // One effect for each of the four fighting attributes, all with the same amount: at level 60
  // each has 6_000.
  [FOR_FIGHTS]: (level) => [minAtk, maxAtk, minHp, maxHp].map((type): EffectRow => [type, 0, 100 * level]),
};

/**
 * In the order of the skill numbers 1 to 5, so the icon of skill n is at index n - 1.
 * `skillTargets` and the attribute names in the description follow the same order.
 */
const skillIcons = ['soulmate_trade', 'soulmate_force', 'soulmate_health', 'soulmate_wealth', 'soulmate_guard'];
/** Intimacy that unlocks each skill. */
const skillTargets = [20, 60, 150, 300, 520];

/**
 * A skill's place in the companion's list decides everything but its name, so reordering the names
 * gives them other effects and unlock targets. The parallel lists have five entries; a sixth skill
 * would get no icon, target or effect.
 */
export const SoulmateSkillRef: Skill[] = companions.flatMap(({ id, country, skills }) =>
  skills.map((name, index) => {
    // Matches the constants from `FOR_OPERATING` to `FOR_FIGHTS`: the fourth name, at index 3,
    // gets 4, which is `FOR_TRADE`.
    const effectRefId = index + 1;
    // The fourth and fifth skills help talents of the soulmate's own country; the first three get
    // 0, which stands for all talents. This number hides the list of items called `own` further
    // down.
    const own = effectRefId >= FOR_TRADE ? country : 0;
    // Because 0 counts as false, the description then speaks of all talents instead of a country.
    const whose = own ? `${countries[own]}门客` : '全体门客';
    // Ten ids are set aside for each soulmate: the third skill of soulmate 2 is 23. The
    // biographies use the same pattern in their own table.
    return {
      refId: 10 * id + effectRefId,
      soulmateRefId: id,
      name,
      desc: `${whose}${['经营力', '武力', '体力', '经营力', '武力与体力'][index]}`,
      icon: skillIcons[index],
      targetIntimacy: skillTargets[index],
      targetIntimacyDesc: `亲密度达到${skillTargets[index]}解锁`,
      effectRefId,
      country: own,
    };
  }),
);

/**
 * Object keys are strings, so the effect number is converted back before it is stored. Levels
 * start at 1, and the cost multiple equals the level: level 1 has multiple 1 and level 60 has 60.
 */
export const SoulmateSkillLevelRef: SkillLevel[] = Object.entries(effects).flatMap(([effectRefId, effectOf]) =>
  Array.from({ length: SKILL_LEVELS }, (_, index) => ({
    effectRefId: Number(effectRefId),
    level: index + 1,
    effect: effectOf(index + 1),
    costMultiple: index + 1,
  })),
);

// ---- clothes

/**
 * Bonuses that a soulmate's outfits give to the player's talents (staff members): lowest and highest attack, lowest and
 * highest health. The first outfit adds nothing.
 */
const ranges = [
  [0, 0, 0, 0],
  [2, 4, 10, 20],
  [4, 6, 20, 30],
  [6, 10, 30, 50],
];

/**
 * An outfit's position selects its row in `ranges`, so a companion may have at most four outfits.
 */
export const SoulmateClothingRef: Clothing[] = companions.flatMap(({ id, clothes }) =>
  clothes.map(([name], index) => {
    // With a fifth outfit there would be no row, and taking the numbers out of `undefined` would
    // throw while the tables load.
    const [minAtk, maxAtk, minHp, maxHp] = ranges[index];
    return { refId: clothingOf(id, index), soulmateRefId: id, name, faceDirection: 1, minAtk, maxAtk, minHp, maxHp };
  }),
);

// ---- biographies

const BIOGRAPHY_LEVELS = [2, 3, 5, 7];

/**
 * Title and story share one field, separated by an underscore, so a title should not contain one.
 * Rewards grow by 10 diamonds: the first biography opens at level 2 and gives 10, the fourth opens
 * at level 7 and gives 40.
 */
export const SoulmateBiographyRef: Biography[] = companions.flatMap(({ id, biographies }) =>
  biographies.map(([title, story], index) => ({
    refId: 10 * id + index + 1,
    soulmateId: id,
    content: `${title}_${story}`,
    desc: `亲密度达到${BIOGRAPHY_LEVELS[index]}级解锁`,
    intimacyLevel: BIOGRAPHY_LEVELS[index],
    reward: stack(eItem.DIAMONDS, 10 * (index + 1)),
  })),
);

// ---- items

const fromShop = givenBy(eGetWay.SoulmateShop);

/**
 * Items of each soulmate: a present, the delight item that pays for skills, the intimacy counter
 * and the outfits. `resource` is spread first so that the fields after it win, such as the
 * counter's own `type`. The counter keeps the soulmate's id as text in `effectValue`, which ties
 * it to its owner.
 */
const own = companions.flatMap(({ id, name, gift, delight, clothes }): Item[] => [
  item(giftOf(id), gift[0], gift[1], 3, { obtainMethod: fromShop }),
  {
    ...resource,
    refId: delightOf(id),
    name: delight[0],
    desc: delight[1],
    icon: String(delightOf(id)),
    order: 4,
    obtainMethod: givenBy(eGetWay.Yuan_You_Tian_Ding),
  },
  {
    ...resource,
    refId: intimacyOf(id),
    type: CmdItemType.soulmateIntimacyType,
    effectValue: String(id),
    name: `${name}的心意`,
    desc: `${name}有多喜欢您，他自己说不清，这里记得清。`,
    icon: 'intimacy',
    order: 4,
    obtainMethod: givenBy(eGetWay.Song_Li, clubOf[id]),
  },
  ...clothes.map(([title, desc], index) =>
    item(clothingOf(id, index), title, `${name}的衣裳。${desc}`, index + 3, {
      type: CmdItemType.soulmateClothing,
      group: 0,
      // Soulmates wear the first outfit from the start. The last one is a reward in the soulmate chapters (蜜会).
      obtainMethod: [[], fromShop, fromShop, givenBy(clubOf[id])][index],
    }),
  ),
]);

/**
 * Adds the items that belong to no single soulmate. The pill's `effectValue` is a stack of 5
 * `EDGE`.
 */
export const ItemRef: Item[] = [
  ...own,
  item(KNOT, '同心结', '红线打了九十九道弯，谁收到都舍不得拆。', 5, { obtainMethod: fromShop }),
  item(eItem.ENERGY_DAN, '养神丹', '服下一粒，又有精神出门会友。', 4, {
    useType: eUSE_TYPE.directUse,
    effectType: eEFFECT_TYPE.treasure,
    effectValue: stack(eItem.EDGE, 5),
    obtainMethod: fromShop,
  }),
  item(eItem.THE_KEY_OF_MIND, '心扉之钥', '能打开知己心扉的一把小钥匙。', 4, { obtainMethod: fromShop }),
];

export const ItemTypeRef: ItemType[] = [{ refId: CmdItemType.soulmateClothing, name: '知己服饰' }];

// ---- soulmate shop

const { DOLLAR } = eItem;
/**
 * Values for the last field of a shop line. The outfits use `EVER`; everything else in this shop
 * uses `DAY`.
 */
const [DAY, EVER] = [1, 2];

/**
 * `DOLLAR` is the one currency listed, and all lines of this shop are priced in it, including the
 * two that `soulmateCards.ts` adds.
 */
export const ShopRef: Shop[] = [
  shop(eShopId.soulmateShop, '知己坊', {
    desc: '给他们挑一份心意',
    funcOpenId: eFnId.soulmate,
    consumeResources: [DOLLAR],
    exchange: 10,
  }),
];

/**
 * `slice(1, 3)` takes the second and third outfits, because the first is worn from the start and
 * the last comes from the chapters. Indexes restart at 0 after the slice, so 1 is added to get the
 * outfit's real position: the second costs 4_000 and the third 8_000. Intimacy is cheaper through
 * own presents, at 250 for 20, than through the knot, at 900 for 60.
 */
export const ShopItemRef: Goods[] = goodsOf(eShopId.soulmateShop, [
  ...companions.map(({ id, gift }): Line => [gift[0], [giftOf(id), 1], [DOLLAR, 250], 5, DAY]),
  ['同心结', [KNOT, 1], [DOLLAR, 900], 2, DAY],
  ...companions.flatMap(({ id, clothes }) =>
    clothes
      .slice(1, 3)
      .map(([name], index): Line => [name, [clothingOf(id, index + 1), 1], [DOLLAR, 4_000 * (index + 1)], 1, EVER]),
  ),
  ['养神丹', [eItem.ENERGY_DAN, 1], [DOLLAR, 600], 5, DAY],
  ['桂花蜜', [eItem.SoulmateHoney, 1], [DOLLAR, 800], 5, DAY],
]);

// ---- features, links and tasks

export const FunctionOpenRef = [
  stands(eFnId.soulmate, { name: '知己', getWayRefId: eGetWay.Song_Li }),
  stands(eFnId.chooseByGod, { name: '缘由天定', getWayRefId: eGetWay.Yuan_You_Tian_Ding }),
];

/**
 * Links for giving to one soulmate are counted from `SOUL_MATE_GIFT1`: soulmate 1 gets that id and
 * soulmate 2 the next. The ids after it must therefore stay reserved for the other soulmates.
 */
export const GetAwayRef: Way[] = [
  { id: eGetWay.Yuan_You_Tian_Ding, name: '缘由天定', jumpClass: eFnId.chooseByGod, showJump: 1 },
  { id: eGetWay.Song_Li, name: '知己送礼', jumpClass: eFnId.soulmate, showJump: 1 },
  { id: eGetWay.SoulmateShop, name: '知己坊', jumpClass: eFnId.soulmate, showJump: 1 },
  ...companions.map(({ id, name }) => ({
    id: eGetWay.SOUL_MATE_GIFT1 + id - 1,
    name: `送礼给${name}`,
    jumpClass: eFnId.soulmate,
    showJump: 1,
  })),
];

export const MainTaskRef = [
  // The task's link opens the soulmate's screen instead of the list of gifts, so that the player sees how the soulmate
  // greets and thanks them.
  mainTask(
    10011,
    '隔壁的傅归砚常来照应，送他1份礼物',
    { type: 'gift', target: 1 },
    eGetWay.Song_Li,
    stack(giftOf(1), 1),
  ),
  // The reward is just enough to buy the first soulmate card, which shows a memory of the soulmate.
  mainTask(
    10691,
    '出门走走，与知己相遇3次',
    { type: 'date', target: 3 },
    eGetWay.Yuan_You_Tian_Ding,
    stack(eItem.MemoryHourglass, 5),
  ),
];

/**
 * The key 10011 must equal the id of the first task above. That task has three guide ids of its
 * own here; 10691 has no entry.
 */
export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid98, {
  10011: [CGuideUid.uid93, CGuideUid.uid94, CGuideUid.uid95],
});

/**
 * Soulmate cards continue this series at 1961.
 */
export const ResultCodeRef: Result[] = [
  { refId: 1951, tip: '您与他还不曾相识' },
  { refId: 1952, tip: '这不是送给知己的礼物' },
  { refId: 1953, tip: '他还没有学会这门练技' },
  { refId: 1954, tip: '练技已升至最高级' },
  { refId: 1955, tip: '已达到等级上限' },
  { refId: 1956, tip: '他没有这件衣裳' },
  { refId: 1957, tip: '这件衣裳已经激活' },
  { refId: 1958, tip: '请先激活这件衣裳' },
  { refId: 1959, tip: '这段往事他还不肯说' },
];
