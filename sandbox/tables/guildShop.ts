/** Data tables of the guild shop, where members pay with guild contribution. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import { ItemRef as portraits } from './neighbours';
import { feastDishes } from './support/feastDishes';
import { goodsOf, type Line, shop } from './support/shopRows';

/**
 * Lists the goods of one shop as short lines, which `goodsOf` turns into the rows of
 * `ShopItemRef`. Besides fixed goods, the list takes in the feast dishes and the portraits from
 * the neighbours' table, so additions there appear for sale here without further work.
 */
export const GetAwayRef: Way[] = [{ id: eGetWay.Guild_Shop, name: '商会商店', jumpClass: eFnId.guild, showJump: 1 }];

const { GUILD_CONTRIBUTION, GOLD, DIAMONDS } = eItem;
const [DAY, EVER, WEEK] = [1, 2, 4];

export const ShopRef: Shop[] = [
  shop(eShopId.GuildShop, '商会商店', {
    desc: '为商会出力的人，自有好货留着',
    funcOpenId: eFnId.guild,
    consumeResources: [GUILD_CONTRIBUTION],
  }),
];

/**
 * Builds the condition and its text from the same number, so the two cannot disagree: level 3
 * gives the parameter `'3'` and a text that names level 3.
 */
const guildLevel = (level: number) => ({
  purchaseAuthority: 3,
  parameter: String(level),
  taskDesc: `商会${level}级可购买`,
});

/**
 * A line holds the name, the goods, the price, the limit with its period and, optionally, a
 * condition. Lines without `guildLevel` carry no such demand. The `Line` return type on the mapped
 * entries has the compiler check them as tuples, not as loose arrays.
 */
const lines: Line[] = [
  ['银两', [GOLD, 300], [GUILD_CONTRIBUTION, 20], 5, DAY],
  ['营造图', [eItem.OLD_CITY_ITEM2, 5], [GUILD_CONTRIBUTION, 40], 3, DAY],
  ['笔筒', [eItem.BiTong, 5], [GUILD_CONTRIBUTION, 50], 3, DAY],
  ['招募令', [eItem.ZhaoMuQuan, 1], [GUILD_CONTRIBUTION, 150], 1, DAY, guildLevel(2)],
  ['账簿', [eItem.ZhangPu, 5], [GUILD_CONTRIBUTION, 120], 3, DAY, guildLevel(2)],
  ['行商秘籍', [eItem.Miji, 3], [GUILD_CONTRIBUTION, 180], 5, WEEK, guildLevel(3)],
  ['云锦', [eItem.CLOTH, 2], [GUILD_CONTRIBUTION, 200], 5, WEEK, guildLevel(4)],
  ['试炼帖', [eItem.GUILD_TRIAL_CARD, 1], [GUILD_CONTRIBUTION, 80], 2, DAY, guildLevel(2)],
  ['钻石', [DIAMONDS, 50], [GUILD_CONTRIBUTION, 400], 2, WEEK, guildLevel(5)],
  // Dishes for the weekly guild feast.
  ...feastDishes.map(({ name, itemId }): Line => [name, [itemId, 1], [GUILD_CONTRIBUTION, 8], 5, DAY]),
  ...portraits.map(({ name, refId }): Line => [name, [refId, 1], [GUILD_CONTRIBUTION, 300], 1, EVER]),
];

export const ShopItemRef: Goods[] = goodsOf(eShopId.GuildShop, lines);
