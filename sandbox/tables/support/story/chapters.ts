/** All chapters. Those after the second are told in few words: their levels are made of what people everywhere meet. */
import { TalentRef } from '../../talent';
import { chapter1 } from './chapter1';
import { chapter2 } from './chapter2';
import type { Chapter, Choice, Errand, Walk } from './levels';

const [COINS, SILVER, DIAMONDS, STONES, TICKET] = [100001, 100005, 100002, 200002, 200118];

/** The name of a place, what is said of it, the player's level that it needs, and its levels. */
const road: readonly (readonly [name: string, desc: string, level: number, levels: string])[] = [
  ['糖藕镇', '甜的东西，总要慢慢熬', 14, '桂花巷 灶火 甜水井 赶集 夜市'],
  ['雁门风雪', '风雪不问来路，只问冷不冷', 18, '关下 羊皮袄 烽火台 雪夜 开关'],
  ['千窑火', '一城的火，烧一只碗', 22, '泥 坯 釉 火 开窑'],
  ['丝路铃声', '驼铃响一声，沙就退一步', 26, '驼队 沙井 胡饼 月牙泉 西市'],
  ['竹海听风', '风过竹林，句句都是商量', 30, '笋 溪桥 琴声 茶亭 山门'],
  ['金陵旧雨', '旧雨落在新伞上', 35, '长桥 画楼 棋局 灯谜 故人'],
  ['海角市', '海的尽头，也有人讲价', 40, '鱼汛 珠贝 船坞 季风 潮信'],
  ['归帆', '顺风的时候，要记得看岸', 45, '启锚 星图 风眼 岛 灯塔'],
  ['灯满长街', '灯亮的地方，就是家', 50, '渡口 桅杆 旧招牌 一桌人 团圆'],
];

const choices: readonly Choice[] = [
  {
    title: '路边茶摊的伙计忙不过来，急得直跺脚。',
    bold: ['挽起袖子帮他端茶', '客人都说，这位伙计真大方', COINS, 3000],
    careful: ['替他把账先记上', '一文不差，伙计分了你一份', SILVER, 1000],
  },
  {
    title: '两家铺子抢一块招牌，吵到了你跟前。',
    bold: ['各出一半钱，做块双面的', '两家的客人从此都走两遍', COINS, 3000],
    careful: ['先问问写字的先生', '先生笑着又写了一块', STONES, 5],
  },
];

const errands: readonly Errand[] = [
  {
    title: '一车货陷在泥里，要个有力气的。',
    suits: [[2, 1, 30]],
    brings: [COINS, 3000],
  },
  {
    title: '远客听不懂本地话，谁去招呼？',
    suits: [
      [1, 2, 20],
      [1, 4, 20],
    ],
    brings: [SILVER, 1000],
  },
];

/** Ways through the town, one after another. */
const paths: readonly Walk['path'][] = [
  [3, 5, 6, 8],
  [22, 13, 14, 16],
  [10, 11, 12, 19],
  [17, 21, 18, 20],
  [7, 6, 5, 4],
];

const growth = 1.09;
const [FIRST_POWER, FIRST_PRICE] = [1800, 1800];
const round = (value: number, to: number) => Math.round(value / to) * to;

function made(name: string, place: string, number: number): Walk {
  const [leader, friend] = [number * 7, number * 5 + 3].map((n) => TalentRef[n % TalentRef.length].name);
  return {
    name,
    desc: `${place}的${name}，有人远远地招手。`,
    face: leader,
    price: round(FIRST_PRICE * growth ** number, 20),
    power: round(FIRST_POWER * growth ** number, 50),
    box: number % 2 ? `1_${TICKET}_1,1_${SILVER}_1000` : `1_${DIAMONDS}_50,1_${STONES}_10`,
    path: paths[number % paths.length],
    event: number % 2 ? choices[(number >> 1) % 2] : errands[(number >> 1) % 2],
    boss: [leader, friend].filter((who, index, all) => all.indexOf(who) === index).map((who) => [who, who]),
    words: ['远道来的掌柜？先过我这一关。', '请指教。', '名不虚传，里边请。'],
  };
}

const farther = road.map(([name, desc, level, levels], index): Chapter => {
  const names = levels.split(' ');
  return { name, desc, level, levels: names.map((title, at) => made(title, name, index * names.length + at)) };
});

export const chapters: readonly Chapter[] = [chapter1, chapter2, ...farther];
