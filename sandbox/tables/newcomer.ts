/** Items that new players own or can use from the first day on. */
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eEFFECT_TYPE } from '../../src/core/defs/eEFFECT_TYPE';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eITEM_SHOW_SALE_TYPE } from '../../src/core/defs/eITEM_SHOW_SALE_TYPE';
import { eItem } from '../../src/core/defs/eItem';
import { eUSE_TYPE } from '../../src/core/defs/eUSE_TYPE';
import type { ItemComposeRef as Recipe } from '../../src/model/item/ItemComposeRefMgr';
import { stands } from './support/functions';
import { givenBy, item, resource } from './support/itemRows';
import { stack } from './support/stacks';

const { directUse, compose } = eUSE_TYPE;
/**
 * Shared by the chests that are opened directly from the bag. Each one adds its own `effectValue`,
 * which says what it contains.
 */
const chest = { useType: directUse, effectType: eEFFECT_TYPE.treasure };
/** Fields for items that the bag doesn't show, such as coins. */
const { type, group, maxPile } = resource;
/**
 * Copies just these three fields, so that nothing else set in `resource` reaches the items below.
 * An item can still add its own fields after the spread, as `FriendNum` does with its sources.
 */
const refill = { type, group, maxPile };

/**
 * The item row and the recipe at the end both use this id, so they can't drift apart.
 */
export const MAP_PIECE = 200_906;

/**
 * The options decide what a player can do with an item. Chests open directly, while the gift box
 * uses `optionalTreasure`, whose comma-separated `effectValue` lists the choices. The meaning of
 * `price` depends on `saleType`: for the vase, sold directly, it is the payment, and for the old
 * shirt, which is decomposed, it is what the player gets from taking it apart. `itemComposeRefId`
 * of the map piece has to match a `refId` in `ItemComposeRef`.
 */
export const ItemRef = [
  item(eItem.BargainNum, '议价秤', '与客商讨价还价，一回用去一杆，过些时候又有。', 3, refill),
  item(eItem.HOUSE_CONTRACT, '切磋帖', '向城中同行递上一帖，便可比试一场。', 3, refill),
  item(eItem.POSTCARD, '拜帖', '登门拜访名士，先递上一张拜帖。', 3, refill),
  item(eItem.FriendNum, '人情', '欠下的人情攒够了，自有贤才登门。', 3, {
    ...refill,
    obtainMethod: givenBy(eGetWay.Friends, eGetWay.TalentRecruit),
  }),

  item(eItem.OLD_CITY_ITEM2, '营造图', '扩建店铺所用的图样，匠人见了便知如何动工。', 3, {
    obtainMethod: givenBy(eGetWay.mainShop, eGetWay.Diamond_Shop, eGetWay.SUPER_FACTORY_Production),
  }),
  item(eItem.ALUMINIUM, '乌银', '打磨座驾的乌银，越用越亮。', 3, {
    obtainMethod: givenBy(eGetWay.Bargain, eGetWay.Mount_Shop),
  }),
  item(eItem.RefitItem, '座驾图谱', '照着图谱改装，座驾便换了模样。', 4, {
    obtainMethod: givenBy(eGetWay.Bargain, eGetWay.Mount_Shop),
  }),
  item(eItem.EPIGRAPH, '铭文印', '在座驾上钤一方铭文，行路多一分底气。', 4, {
    obtainMethod: givenBy(eGetWay.Mount_Shop),
  }),
  item(eItem.NEEDLEWORK, '绣线荷包', '各色绣线，可为整套衣裳添些针脚。', 3, {
    effectValue: '10',
    obtainMethod: givenBy(eGetWay.Diamond_Shop, eGetWay.FASHION_SHOW_SHOP, eGetWay.FashionCompetition),
  }),
  item(eItem.CLOTH, '云锦', '一寸云锦一寸金，裁衣的上品。', 4, {
    effectValue: '50',
    obtainMethod: givenBy(eGetWay.Diamond_Shop, eGetWay.Arena_Shop, eGetWay.FASHION_SHOW_SHOP),
  }),
  item(eItem.BiTong, '笔筒', '门客案头的笔筒，研习技艺时用得上。', 3, { obtainMethod: givenBy(eGetWay.Arena_Shop) }),
  item(eItem.ZhangPu, '账簿', '老账房手抄的账簿，看懂了便长进一层。', 4, {
    obtainMethod: givenBy(eGetWay.Arena_Shop, eGetWay.SUPER_FACTORY_Production),
  }),
  item(eItem.Miji, '行商秘籍', '前辈走南闯北的心得，门客争相传阅。', 5, { obtainMethod: givenBy(eGetWay.Arena_Shop) }),
  item(eItem.BaoDian, '陶朱宝典', '商家至宝，凭它能悟出独门的本事。', 6, { obtainMethod: givenBy(eGetWay.Arena_Shop) }),
  item(eItem.PET_TICKET, '寻灵券', '凭券可召唤一枚灵宠蛋，碰碰运气。', 4, {
    obtainMethod: givenBy(eGetWay.PET_LOTTERY_SHOP),
  }),
  item(eItem.PetExp, '灵桃', '灵宠最爱的桃子，吃了便长个儿。', 3, { obtainMethod: givenBy(eGetWay.PET_LOTTERY_SHOP) }),
  item(eItem.PetInjectCost, '凝露丹', '晨露炼成，可为灵宠注入灵气。', 4, {
    obtainMethod: givenBy(eGetWay.PET_LOTTERY_SHOP),
  }),

  item(200901, '开业宝箱', '街坊送来的开业贺礼，打开看看。', 4, { ...chest, effectValue: '2_1_3' }),
  item(200902, '自选礼盒', '贺礼几样，任选其一。', 4, {
    useType: directUse,
    effectType: eEFFECT_TYPE.optionalTreasure,
    effectValue: '1_200118_2,1_200002_10,1_200011_3',
  }),
  item(200903, '贵客金冠', '商会赠予贵客的金冠，戴上便是VIP1。', 5, { ...chest, effectValue: '1_100028_10' }),
  item(200904, '旧瓷瓶', '前任店主留下的瓷瓶，当铺肯收。', 2, {
    saleType: eITEM_SHOW_SALE_TYPE.direct,
    price: '1_100001_15',
  }),
  item(200905, '褪色旧衫', '穿是穿不出去了，拆开还能得些绣线。', 2, {
    saleType: eITEM_SHOW_SALE_TYPE.decompose,
    price: '1_200067_2',
  }),
  item(MAP_PIECE, '残缺藏宝图', '五张残图拼在一处，便知宝箱埋在哪里。', 3, {
    useType: compose,
    itemComposeRefId: 2,
    obtainMethod: givenBy(eGetWay.mainShop),
  }),
];

export const FunctionOpenRef = [stands(eFnId.bagFormationDecompose), stands(eFnId.bag)];

export const ResultCodeRef: Result[] = [
  { refId: 1101, tip: '此物不能这样处理' },
  { refId: 1102, tip: '请先选一样' },
];

/**
 * Turns five map pieces into the opening chest, item 200901, which therefore needs its row in
 * `ItemRef`. The description of the map piece also says five, so a different amount here needs a
 * new text there. `refId` 2 is the number that the piece refers to.
 */
export const ItemComposeRef: Recipe[] = [
  { refId: 2, consumeGoods: stack(MAP_PIECE, 5), targetGoods: '1_200901_1', condition: 0, order: 2, show: 1 },
];
