/**
 * Data tables of soulmate cards (知己卡牌): players buy memories of a soulmate and read them. Each level of a card
 * strengthens the player's talents (staff members).
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { ESoulmateId } from '../../src/core/defs/ESoulmateId';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import type { ItemTypeRef as ItemType } from '../../src/model/item/ItemTypeRefMgr';
import type { DialogueRef as Dialogue } from '../../src/model/plot/config/DialogueRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import type { SoulmateCardLevelRef as Level } from '../../src/model/soulmate/config/SoulmateCardLevelRefMgr';
import type { SoulmateCardRef as Card } from '../../src/model/soulmate/config/SoulmateCardRefMgr';
import { CmdItemType } from '../../src/runtime/net/protocol/enums';
import { companions } from './support/companions';
import { stands } from './support/functions';
import { hints } from './support/guideRows';
import { givenBy, item } from './support/itemRows';
import { goodsOf, shop } from './support/shopRows';
import { cardSceneId, soulmateScenes } from './support/soulmateScenes';
import { stack } from './support/stacks';
import { dialogue } from './support/story/dialogue';
import { mainTask } from './support/taskRow';

/**
 * Builds the cards of all soulmates once, in `cards`, and derives the card, level, dialogue, item
 * and shop rows from that list. A card's `refId` is also the id of its item, so the shop sells the
 * card itself. Players pay hourglasses for a card, then keys for its levels, and a level with a
 * scene names the dialogue to play. The number of scenes sets the number of levels, with one more
 * for a soulmate's second card. Level rows repeat the card's `refId`, so `keys` adds `level` to
 * tell them apart.
 */
export const keys = { SoulmateCardLevelRef: ['refId', 'level'] };

/**
 * Hourglasses buy cards, keys pay for levels, diamonds are the levels' reward, and `DOLLAR` buys
 * hourglasses and keys.
 */
const { MemoryHourglass: HOURGLASS, THE_KEY_OF_MIND: KEY, DIAMONDS, DOLLAR } = eItem;

/**
 * Soulmate 1 gets cards 800_001 and 800_002, soulmate 2 gets 800_003 and 800_004. The formula
 * leaves two ids per soulmate, so a third card would take the id of the next soulmate's first
 * card.
 */
const cards = companions.flatMap(({ id, name }) =>
  soulmateScenes[id].cards.map((card, index) => ({
    ...card,
    refId: 800_000 + 2 * id - 1 + index,
    owner: { id, name },
    index,
  })),
);
/** Each soulmate's second card has an additional last level, which unlocks a second picture for the card. */
const hasOtherPicture = (index: number) => index === 1;

/**
 * `colorEggLevel` is the level after the last scene, or 0 for a card without a second picture. A
 * second card with three scenes has 4 here, the same level that `SoulmateCardLevelRef` adds.
 */
export const SoulmateCardRef: Card[] = cards.map(({ refId, owner, name, desc, scenes, index }) => ({
  refId,
  soulmateRefId: owner.id,
  name,
  desc,
  colorEggLevel: hasOtherPicture(index) ? scenes.length + 1 : 0,
}));

/**
 * Bonuses for talents (staff members) at each level of a soulmate card: lowest and highest attack, lowest and highest
 * health.
 */
const strength = [
  [3, 5, 15, 25],
  [6, 10, 30, 50],
  [10, 16, 50, 80],
  [14, 22, 70, 110],
];

/**
 * A second card with three scenes gets four levels, costing 1, 2, 3 and 5 keys. The first three
 * give 20, 40 and 60 diamonds and play a scene; the fourth has no reward and dialogue 0. Bonuses
 * are doubled for second cards: level 1 gives 6 to 10 attack instead of 3 to 5. `strength` has
 * four rows and `slice` stops there without an error, so a first card can have at most four scenes
 * and a second card three.
 */
export const SoulmateCardLevelRef: Level[] = cards.flatMap(({ refId, owner, scenes, index }) =>
  strength.slice(0, scenes.length + Number(hasOtherPicture(index))).map(([minAtk, maxAtk, minHp, maxHp], at) => ({
    refId,
    level: at + 1,
    cost: stack(KEY, at < scenes.length ? at + 1 : 5),
    reward: at < scenes.length ? stack(DIAMONDS, 20 * (at + 1)) : '',
    dialogGroupRefId: at < scenes.length ? cardSceneId(owner.id, index, at) : 0,
    minAtk: minAtk * (index + 1),
    maxAtk: maxAtk * (index + 1),
    minHp: minHp * (index + 1),
    maxHp: maxHp * (index + 1),
  })),
);

/**
 * The ids must be computed from the same three arguments as `dialogGroupRefId` in the level rows,
 * or a level would point to a scene that is not here.
 */
export const DialogueCardRef: Dialogue[] = cards.flatMap(({ owner, scenes, index }) =>
  scenes.flatMap((scene, at) => dialogue(cardSceneId(owner.id, index, at), scene)),
);

/**
 * The owner's name is put before the card's text. The key's item row is in `soulmate.ts`, although
 * cards are what it pays for.
 */
export const ItemRef: Item[] = [
  ...cards.map(({ refId, owner, name, desc, index }) =>
    item(refId, name, `${owner.name}的回忆。${desc}`, index + 4, {
      type: CmdItemType.soulmateCard,
      group: 0,
      obtainMethod: [eGetWay.SoulmateMeetCard],
    }),
  ),
  item(HOURGLASS, '忆时沙漏', '倒转过来，便能换回一段旧时光。', 4, { obtainMethod: givenBy(eGetWay.SoulmateShop) }),
];

export const ItemTypeRef: ItemType[] = [{ refId: CmdItemType.soulmateCard, name: '知己卡牌' }];

/**
 * The same two values as `EVER` and `DAY` in `soulmate.ts`, since both files write lines for the
 * same shop.
 */
const FOR_EVER = 2;
const DAY = 1;
/**
 * The pairing is written out because it follows no formula that the code states. The `Record` type
 * makes the compiler demand a shop for each soulmate id.
 */
const cardShops: Record<ESoulmateId, eShopId> = {
  [ESoulmateId.MY]: eShopId.SoulmateMeetShop1,
  [ESoulmateId.SGMY]: eShopId.SoulmateMeetShop2,
  [ESoulmateId.STH]: eShopId.SoulmateMeetShop3,
  [ESoulmateId.LY]: eShopId.SoulmateMeetShop4,
};

/**
 * Each soulmate has a separate shop, which takes hourglasses alone.
 */
export const ShopRef: Shop[] = companions.map(({ id, name }) =>
  shop(cardShops[id], `${name}的回忆`, { funcOpenId: eFnId.soulmateCard, consumeResources: [HOURGLASS] }),
);

/**
 * A soulmate's first card costs 5 hourglasses and the second 10, each sold once. `soulmate.ts`
 * also calls `goodsOf` for the gift shop, so the two lines added here move their `id` and `sort`
 * up by 100 to stay apart from the rows built there.
 */
export const ShopItemRef: Goods[] = [
  ...companions.flatMap(({ id }) =>
    goodsOf(
      cardShops[id],
      cards
        .filter(({ owner }) => owner.id === id)
        .map(({ refId, name, index }) => [name, [refId, 1], [HOURGLASS, 5 * (index + 1)], 1, FOR_EVER] as const),
    ),
  ),
  // The shop with gifts for soulmates also sells the two items that players spend on soulmate cards.
  ...goodsOf(eShopId.soulmateShop, [
    ['忆时沙漏', [HOURGLASS, 1], [DOLLAR, 700], 10, DAY],
    ['心扉之钥', [KEY, 1], [DOLLAR, 1_000], 5, DAY],
  ]).map((row) => ({ ...row, id: row.id + 100, sort: row.sort + 100 })),
];

export const FunctionOpenRef = [
  stands(eFnId.soulmateCard, { name: '知己卡牌', getWayRefId: eGetWay.SoulmateMeetCard }),
  stands(eFnId.soulmateYjyytd, { name: '一键缘定' }),
];

export const GetAwayRef: Way[] = [
  { id: eGetWay.SoulmateMeetCard, name: '知己卡牌', jumpClass: eFnId.soulmateCard, showJump: 1 },
];

/**
 * The reward is one key, the price of any card's first level. A second level costs 2, so it needs
 * another key.
 */
export const MainTaskRef = [
  mainTask(10701, '翻开知己卡牌，读完1节往事', { type: 'memory', target: 1 }, eGetWay.SoulmateMeetCard, stack(KEY, 1)),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid213);

export const ResultCodeRef: Result[] = [
  { refId: 1961, tip: '您还没有这张卡牌' },
  { refId: 1962, tip: '请先解锁前置章节' },
  { refId: 1963, tip: '这张卡牌已经读完' },
  { refId: 1964, tip: '还没有读到这一节' },
];
