/**
 * Data tables of the fortune teller: the fortunes that players draw each day, and the blessings (bonuses) that come
 * with them.
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eItem } from '../../src/core/defs/eItem';
import type {
  BlessLotteryBuffRef as Blessing,
  BlessLotteryRef as Fortune,
} from '../../src/model/blessLottery/BlessLotteryMgr';
import type { Deed } from '../game/kinds';
import { stands } from './support/functions';
import { stack, stacks } from './support/stacks';

export const FunctionOpenRef = [stands(eFnId.blessLottery, { name: '祈福运势' })];

export const ConstantRef: Constant[] = [
  { refId: 'BLESSLOTTERY_TALK', value: '今日宜问吉#心有所求，且来一签#掌柜的，红光满面呀#签筒已温，只等有缘人' },
];

/** Subjects of the fortunes: money, career and people. Each has one verse for every degree of luck, the best first. */
const kinds: readonly (readonly [name: string, verses: readonly (readonly [name: string, desc: string])[]])[] = [
  [
    '财运',
    [
      ['金玉满堂', '春潮带雨船来急，满载明珠入旧津。今日所遇皆是客，笑纳四方万两银。'],
      ['财源广进', '门前车马未曾歇，柜上铜钱落玉盘。莫嫌零碎皆收下，积得小流成大川。'],
      ['稳中有得', '半日风来半日晴，账册清清心自明。所求虽未全如意，袋里犹闻碎银声。'],
      ['细水长流', '井水不满亦不枯，一瓢一饮自安舒。今朝少取留余地，来日方长有丰储。'],
      ['守静待时', '云遮半月莫心焦，且煮新茶听落潮。收好银钱关好柜，明朝又见客如潮。'],
    ],
  ],
  [
    '事业',
    [
      ['大展宏图', '鲲鹏正遇九霄风，一日能行万里程。所谋之事皆成就，城中争说掌柜名。'],
      ['步步高升', '新漆招牌映日红，伙计齐心灶火浓。再添一把勤勉力，楼上还有第三重。'],
      ['渐入佳境', '山路弯弯石级长，回头已在半山冈。且行且看花几树，未到峰顶亦芬芳。'],
      ['水到渠成', '种下青苗莫问期，一场细雨一分肥。手边小事先做好，大事自来叩柴扉。'],
      ['养精蓄锐', '刀藏匣里锋犹在，马卧槽边力自生。今日宜将书卷读，来朝一举便成名。'],
    ],
  ],
  [
    '人缘',
    [
      ['贵人相扶', '隔岸有人执灯待，渡船恰好不须催。一席清茶成莫逆，半生知己不相违。'],
      ['宾至如归', '檐下燕子衔泥到，门外故人踏月来。添双碗筷添盏酒，此间欢笑暖楼台。'],
      ['和气生财', '一句温言三冬暖，满城相识半为邻。今日点头明日友，人情原是聚宝盆。'],
      ['君子之交', '淡淡清风淡淡云，久而不见亦相亲。修书一封寄远道，自有回音报好春。'],
      ['独处亦安', '今日门前足音少，正宜扫地自焚香。心静便闻花落处，何须人语满长廊。'],
    ],
  ],
];
const degrees = ['大吉', '上吉', '中吉', '小吉', '平签'];

export const BlessLotteryRef: Fortune[] = kinds.flatMap(([typeName, verses], kind) =>
  verses.map(([name, desc], degree) => ({
    refId: 100 * (kind + 1) + degree + 1,
    type: kind + 1,
    resultType: degree + 1,
    typeName,
    title: degrees[degree],
    name,
    desc: desc.replace(/([，。])/g, '$1\n').trim(),
  })),
);

/** Rewards for drawing a fortune, from the luckiest fortune to the least lucky one. */
export const fortuneGifts = [60, 50, 40, 30, 20].map((diamonds, degree) =>
  stacks([eItem.DIAMONDS, diamonds], [eItem.GOLD, 200 - 20 * degree]),
);

/** Blessing that gives an additional reward when the player does something, such as hiring workers. */
export interface TrueBlessing extends Blessing {
  /** Action for which the player gets the items in `brings`. */
  deed: Deed;
  /** Items that the player gets for doing `deed`, as text: "1_100002_50" is 50 diamonds. */
  brings: string;
}

const blessings: readonly (readonly [
  kind: number,
  name: string,
  at: string,
  deed: Deed,
  item: eItem,
  count: number,
  what: string,
])[] = [
  [1, '招兵买马', '招募伙计', 'hire', eItem.GOLD, 40, '银两'],
  [1, '采买添新', '在商店购物', 'purchase', eItem.GOLD, 80, '银两'],
  [2, '督导门客', '提升门客', 'train', eItem.MARKETING_POINT, 5, '庆典值'],
  [2, '挑战剧情', '通过剧情关卡', 'story', eItem.SILVER_SURFACE, 1, '银钱袋'],
  [3, '迎客入门', '接待访客', 'visitor', eItem.GOLD, 50, '银两'],
  [3, '赠礼访友', '赠送好友礼物', 'friendGift', eItem.DIAMONDS, 5, '钻石'],
];

export const BlessLotteryBuffRef: TrueBlessing[] = blessings.map(
  ([buffType, name, at, deed, item, count, what], index) => ({
    refId: index + 1,
    buffType,
    title: `${name}，赐福${what}+${count}`,
    name,
    desc: `${at}时，额外获得${what}×${count}，每日{0}次`,
    dayTimes: 5,
    deed,
    brings: stack(item, count),
  }),
);
