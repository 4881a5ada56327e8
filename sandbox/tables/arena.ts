/**
 * Data tables of the arena, where players beat others to take their rank: rewards, the arena shop and the leaderboard.
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eRankType } from '../../src/core/defs/eRankType';
import { eShopId } from '../../src/core/defs/eShopId';
import type { ArenaPartitionRef as Partition, ArenaRankRef as Rank } from '../../src/model/arena/ArenaRankRefMgr';
import type { RankSortRef as Board, RankWorshipCountRef as Praise } from '../../src/model/rank/RankRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import { CmdRankType } from '../../src/runtime/net/protocol/enums';
import { stands } from './support/functions';
import { STAR_SAND, ZODIAC_JADE } from './support/growth';
import { hints } from './support/guideRows';
import { givenBy, item } from './support/itemRows';
import { goodsOf, type Line, shop } from './support/shopRows';
import { stack } from './support/stacks';
import { mainTask } from './support/taskRow';

/**
 * Only the table of ranks needs an entry, because its rows are identified by `rank` instead of
 * `refId` or `id`.
 */
export const keys = { ArenaRankRef: ['rank'] };

export const FunctionOpenRef = [stands(eFnId.arena, { name: '竞技场', icon: 'arena', getWayRefId: eGetWay.arena })];

/**
 * Both links open the arena. The shop has its own link id, but no feature of its own to jump to.
 */
export const GetAwayRef: Way[] = [
  { id: eGetWay.arena, name: '竞技场', jumpClass: eFnId.arena, showJump: 1 },
  { id: eGetWay.Arena_Shop, name: '竞技商城', jumpClass: eFnId.arena, showJump: 1 },
];

const { ARENA_CURR, GOLD, DIAMONDS } = eItem;

/**
 * The token that ties this file together: `ArenaRankRef` pays it out by rank, and all goods in the
 * shop below cost it.
 */
export const ItemRef = [
  item(ARENA_CURR, '竞技功牌', '同行比试，胜者多得几枚。竞技商城认牌不认人。', 4, {
    obtainMethod: givenBy(eGetWay.arena),
  }),
];

// ---- ranks, rewards and leaderboard

const LAST = 60;

/** Arena tokens that a player earns each hour: the better the rank, the more. */
export const ArenaRankRef: Rank[] = Array.from({ length: LAST }, (_, index) => ({
  rank: index + 1,
  minRwd: stack(ARENA_CURR, 60 - Math.floor((48 * index) / (LAST - 1))),
}));

/**
 * Only the worst rank of each section is given, so the list must run from the best section to the
 * worst. The last limit is far above the 60 ranks of `ArenaRankRef`, to take in everyone else.
 */
const partitions: readonly (readonly [name: string, worst: number])[] = [
  ['凌云台', 3],
  ['揽月楼', 10],
  ['听涛阁', 20],
  ['问渠斋', 32],
  ['清风亭', 46],
  ['青石巷', 100_000],
];

/**
 * Each section starts one rank after the end of the previous one, so there are no gaps or
 * overlaps. The first starts at 0 + 1 = 1 and ends at 3, the second covers 4 to 10, the third 11
 * to 20. `rankUpperLimit` is the better rank, and so the smaller number.
 */
export const ArenaPartitionRef: Partition[] = partitions.map(([buildingName, rankLowLimit], index) => ({
  refId: index + 1,
  rankUpperLimit: (partitions[index - 1]?.[1] ?? 0) + 1,
  rankLowLimit,
  buildingName,
}));

export const RankSortRef: Board[] = [{ refId: CmdRankType.arena, type: eRankType.None, sort: 8, name: '竞技' }];

/**
 * `count` contains a text here, not a number. Both texts belong to the arena's leaderboard through
 * `type`.
 */
export const RankWorshipCountRef: Praise[] = [
  { refId: 10, type: CmdRankType.arena, count: '高处风大。<br>站稳了，再看风景。' },
  { refId: 11, type: CmdRankType.arena, count: '输过的每一场，我都还记得。' },
];

// ---- arena shop

const [DAY, EVER, WEEK] = [1, 2, 4];
/** Returns the fields of a shop item that players can buy only after they have reached this rank in the arena. */
const bestRank = (rank: number) => ({
  purchaseAuthority: 4,
  parameter: String(rank),
  taskDesc: `竞技场最高排名进入前${rank}名可购买`,
});

export const ShopRef: Shop[] = [
  shop(eShopId.ArenaShop, '竞技商城', {
    desc: '以功牌换货，名次越高，货色越好',
    funcOpenId: eFnId.arena,
    consumeResources: [ARENA_CURR],
    exchange: 7,
  }),
];

/**
 * Each line gives the name, the goods, the price, the purchase limit and its period, and sometimes
 * a required rank. The first line sells 200 `GOLD` for 60 tokens, up to five times a day. The
 * required ranks 46, 32, 20, 10 and 3 are the limits of the sections in `partitions`; if those
 * change, adapt these numbers as well.
 */
const lines: Line[] = [
  ['银两', [GOLD, 200], [ARENA_CURR, 60], 5, DAY],
  ['营造图', [eItem.OLD_CITY_ITEM2, 5], [ARENA_CURR, 80], 3, DAY],
  ['笔筒', [eItem.BiTong, 5], [ARENA_CURR, 100], 3, DAY],
  ['招募令', [eItem.ZhaoMuQuan, 1], [ARENA_CURR, 300], 2, DAY],
  ['账簿', [eItem.ZhangPu, 5], [ARENA_CURR, 240], 3, DAY, bestRank(46)],
  ['行商秘籍', [eItem.Miji, 3], [ARENA_CURR, 360], 5, WEEK, bestRank(32)],
  ['云锦', [eItem.CLOTH, 2], [ARENA_CURR, 400], 5, WEEK, bestRank(20)],
  ['陶朱宝典', [eItem.BaoDian, 2], [ARENA_CURR, 600], 3, WEEK, bestRank(10)],
  ['钻石', [DIAMONDS, 300], [ARENA_CURR, 1_500], 1, EVER, bestRank(3)],
  ['星砂', [STAR_SAND, 1], [ARENA_CURR, 120], 3, DAY],
  ['生肖玉', [ZODIAC_JADE, 1], [ARENA_CURR, 150], 3, DAY],
];

/**
 * Uses the same shop id as the row in `ShopRef`, which connects the goods with their shop.
 */
export const ShopItemRef: Goods[] = goodsOf(eShopId.ArenaShop, lines);

// ---- main task and error messages

export const MainTaskRef = [
  mainTask(10291, '竞技场开门迎客，递上一帖，切磋1场', { type: 'arenaFight', target: 1 }, eGetWay.arena),
];

/**
 * Built from the tasks above, so `MainTaskRef` must be declared first.
 */
export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid68);

/**
 * The text of 2114 spells out the limit of five fights. If that limit changes, this text must
 * change too.
 */
export const ResultCodeRef: Result[] = [
  { refId: 2111, tip: '没有这位对手，请换一批' },
  { refId: 2112, tip: '只能扫荡排名在后的对手' },
  { refId: 2113, tip: '还没有可以领取的收益' },
  { refId: 2114, tip: '一次最多扫荡5场' },
  { refId: 2115, tip: '对方刚被别人击败，排名已在你之后' },
  { refId: 2801, tip: '这场对局已经没有记录了' },
];
