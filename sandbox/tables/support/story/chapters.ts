/**
 * All chapters of the story. The first chapters have files of their own. The stages of later chapters are generated
 * from the lists in this file.
 */
import { TalentRef } from '../../talent';
import { stacks } from '../stacks';
import { chapter1 } from './chapter1';
import { chapter2 } from './chapter2';
import { chapter3 } from './chapter3';
import { chapter4 } from './chapter4';
import { chapter5 } from './chapter5';
import type { Chapter, Choice, Errand, Walk } from './levels';

const [COINS, SILVER, DIAMONDS, STONES, TICKET] = [100001, 100005, 100002, 200002, 200118];

type Stop = readonly [name: string, desc: string];

interface Stretch {
  name: string;
  desc: string;
  /** Player level that unlocks the chapter. */
  level: number;
  stops: readonly Stop[];
}

const road: readonly Stretch[] = [
  {
    name: '丝路铃声',
    desc: '驼铃响一声，沙就退一步',
    level: 26,
    stops: [
      ['驼队', '领头的骆驼不看路，只听铃。'],
      ['沙井', '井水是咸的，请人喝时说的话是甜的。'],
      ['胡饼', '一张饼走了八百里，咬下去还是脆的。'],
      ['月牙泉', '沙山围着它转了千年，没舍得埋。'],
      ['西市', '十二种话，讲的是同一个价钱。'],
    ],
  },
  {
    name: '竹海听风',
    desc: '风过竹林，句句都是商量',
    level: 30,
    stops: [
      ['笋', '昨夜的雨，今早的个头。'],
      ['溪桥', '桥窄，过桥的人便都客气。'],
      ['琴声', '弹琴的人说，风也算他半个弟子。'],
      ['茶亭', '茶凉了就续，话凉了就笑一笑。'],
      ['山门', '门从来不关，只看你敲不敲。'],
    ],
  },
  {
    name: '金陵旧雨',
    desc: '旧雨落在新伞上',
    level: 35,
    stops: [
      ['长桥', '桥上的人换了几茬，雨还是那场雨。'],
      ['画楼', '画师画了半生，只差一扇亮着的窗。'],
      ['棋局', '一局棋下了三年，谁输谁赢早忘了。'],
      ['灯谜', '谜底在灯里，出题的人在灯后。'],
      ['故人', '他不记得你的名字，却记得你爱多放桂花。'],
    ],
  },
  {
    name: '海角市',
    desc: '海的尽头，也有人讲价',
    level: 40,
    stops: [
      ['鱼汛', '鱼来的那几天，全城都不睡觉。'],
      ['珠贝', '开一只贝，许一个愿，价钱另算。'],
      ['船坞', '新船的船头，空着一块旧招牌的位置。'],
      ['季风', '风一年只来两回，脾气一回比一回大。'],
      ['潮信', '潮水从不迟到，迟到的都是人。'],
    ],
  },
  {
    name: '归帆',
    desc: '顺风的时候，要记得看岸',
    level: 45,
    stops: [
      ['启锚', '缆绳一松，岸上的人先红了眼。'],
      ['星图', '星星不收过路钱，只考人的记性。'],
      ['风眼', '四面都是浪，当中却能煮一壶茶。'],
      ['岛', '岛上只有一户人家，檐下挂着一盏旧灯。'],
      ['灯塔', '看塔的人说，等灯的人他见得多了。'],
    ],
  },
  {
    name: '灯满长街',
    desc: '灯亮的地方，就是家',
    level: 50,
    stops: [
      ['渡口', '还是那个渡口，桩子又矮了一截。'],
      ['桅杆', '最高的那一根，一直给一个人留着。'],
      ['旧招牌', '「童叟无欺」四个字，缺了一只角。'],
      ['一桌人', '碗筷摆齐了，才发现少一只。'],
      ['团圆', '灯都亮着，糖藕也刚出锅。'],
    ],
  },
];

/** Story events with a decision. Every second stage of the later chapters has one of them. */
const choices: readonly Choice[] = [
  {
    title: '路边茶摊的伙计忙不过来，急得直跺脚。',
    who: 'Uncle',
    bold: ['挽起袖子帮他端茶', '客人都说，这位伙计真大方', COINS, 40000],
    careful: ['替他把账先记上', '一文不差，伙计分了你一份', SILVER, 3000],
  },
  {
    title: '两家铺子抢一块招牌，吵到了你跟前。',
    bold: ['各出一半钱，做块双面的', '两家的客人从此都走两遍', COINS, 40000],
    careful: ['先问问写字的先生', '先生笑着又写了一块', STONES, 20],
  },
  {
    title: '有人牵来一头驴，说它会算账，只卖今天。',
    who: 'Uncle',
    bold: ['买下，请它算给大家看', '它只会点头，看的人却笑着掏了钱', COINS, 50000],
    careful: ['问它三加四是几', '驴跑了，卖驴的人送来赔礼', SILVER, 3500],
  },
  {
    title: '一位新娘的花轿坏在半路，吉时就快到了。',
    who: 'Girl',
    bold: ['把货车铺上红布，送她去', '一路撒的喜糖，够吃到明年', STONES, 20],
    careful: ['派快马去请新郎来接', '新郎跑丢了一只鞋，喜钱给得更多', SILVER, 3500],
  },
  {
    title: '书塾的先生病了，一屋子孩子没有人教。',
    who: 'Boy',
    bold: ['教他们打算盘', '全镇的账，当晚都对上了', SILVER, 4000],
    careful: ['讲你一路走来的故事', '孩子们凑了一罐铜钱，请你明天再讲', COINS, 50000],
  },
  {
    title: '路口立着三块路牌，指着同一个地方。',
    bold: ['三条路都走一走', '三条路上，各有一位老主顾', COINS, 60000],
    careful: ['坐下等一个本地人', '他请你吃饭，还说了条近路', SILVER, 4000],
  },
];

/**
 * Story events for which the player sends a talent (staff member). In the later chapters, stages with these events and
 * stages with `choices` alternate.
 */
const errands: readonly Errand[] = [
  { title: '一车货陷在泥里，要个有力气的。', suits: [[2, 1, 30]], brings: [COINS, 50000] },
  {
    title: '远客听不懂本地话，谁去招呼？',
    suits: [
      [1, 2, 20],
      [1, 4, 20],
    ],
    brings: [SILVER, 4000],
  },
  { title: '客栈的账乱了三个月，掌柜快哭了。', who: 'Uncle', suits: [[2, 3, 30]], brings: [SILVER, 4000] },
  {
    title: '戏班的花旦哑了嗓子，台下坐满了人。',
    who: 'Girl',
    suits: [
      [3, 2, 20],
      [1, 1, 20],
    ],
    brings: [COINS, 60000],
  },
  { title: '要有人守一夜的货，还不能打瞌睡。', suits: [[2, 2, 30]], brings: [STONES, 20] },
  {
    title: '磨坊的水轮停了，全镇等着面粉过节。',
    suits: [
      [1, 3, 30],
      [3, 1, 10],
    ],
    brings: [SILVER, 4500],
  },
];

/** Texts of battles: challenge by the opponents' leader, the player's answer, and the leader's last words. */
const talks: readonly Walk['words'][] = [
  ['远道来的掌柜？先过我这一关。', '请指教。', '名不虚传，里边请。'],
  ['我这儿三年没输过了。', '那今日正好热闹热闹。', '输得高兴，头一回。'],
  ['你的货好，还是你的嘴好？', '您先尝，再听。', '都好，都好。'],
  ['听说你一路从长街走来？', '一路都是熟人了。', '那也算我一个。'],
  ['赢了我，这条街替你扬名。', '不必扬名，替我留盏灯就好。', '灯留着，人也记住了。'],
];

/** Routes through the town, which the stages use in turn. */
const paths: readonly Walk['path'][] = [
  [3, 5, 6, 8],
  [22, 13, 14, 16],
  [10, 11, 12, 19],
  [17, 21, 18, 20],
  [7, 6, 5, 4],
];

/**
 * Factor by which two values grow from stage to stage: the opponents' power, and the coins that the player pays for
 * each step on the map.
 */
const growth = 1.09;
const [FIRST_POWER, FIRST_PRICE] = [1800, 1800];
const round = (value: number, to: number) => Math.round(value / to) * to;

/**
 * Number of stages in chapters 3 to 5. The generated stages continue this count, because their price and the opponents'
 * power depend on it.
 */
const ALREADY = 15;

function made([name, desc]: Stop, number: number): Walk {
  const [leader, friend] = [number * 7, number * 5 + 3].map((n) => TalentRef[n % TalentRef.length].name);
  const turn = number >> 1;
  return {
    name,
    desc,
    face: leader,
    price: round(FIRST_PRICE * growth ** number, 20),
    power: round(FIRST_POWER * growth ** number, 50),
    box: number % 2 ? stacks([TICKET, 3], [SILVER, 3_000]) : stacks([DIAMONDS, 150], [STONES, 20]),
    path: paths[number % paths.length],
    event: number % 2 ? choices[turn % choices.length] : errands[turn % errands.length],
    boss: [leader, friend].filter((who, index, all) => all.indexOf(who) === index).map((who) => [who, who]),
    words: talks[number % talks.length],
  };
}

const farther = road.map(({ stops, ...rest }, index): Chapter => {
  const first = ALREADY + index * stops.length;
  return { ...rest, levels: stops.map((stop, at) => made(stop, first + at)) };
});

export const chapters: readonly Chapter[] = [chapter1, chapter2, chapter3, chapter4, chapter5, ...farther];
