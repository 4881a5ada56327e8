/**
 * Themes of the observatory (观星), where players pass outfit contests to win suits. Each theme has one suit, several
 * stages, and story scenes before and after the stages.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { suitsOfStars } from './garments';

interface Told {
  title: string;
  star: string;
  /** Names of the stages between the two story scenes. */
  stages: readonly [string, string, string, string, string];
  /** Story scene before the stages, and the one after them. `story/dialogue.ts` explains the format. */
  before: string;
  after: string;
}

const told: readonly Told[] = [
  {
    title: '桃津',
    star: '桃花星芒',
    stages: ['初绽', '拂露', '问蕊', '迎风', '满枝'],
    before: `
【garden】
旁白：天将亮未亮，桃林上头只剩七颗星。柳婆婆提着篮子，等您半个时辰了。
柳婆婆：快些！星子要回去睡了。
我：婆婆约我看星，怎么还带着篮子？
柳婆婆：星星掉下来的时候，总得有个东西接着。
旁白：头一颗星正好落进篮里。是一朵桃花。`,
    after: `
【garden】
柳婆婆：七颗都找齐啦？
我：齐了。最后一颗，藏在您的发髻上。
柳婆婆！哎哟，怪不得今早算账格外灵光！
旁白：天亮了，桃林里一地星芒。有人说，那只是花瓣。`,
  },
  {
    title: '荷渚',
    star: '荷露星芒',
    stages: ['照水', '听蛙', '分叶', '摇橹', '并蒂'],
    before: `
【riverside】
叶轻舟：坐稳。今晚不渡人，渡星星。
我：星星也要过河？
叶轻舟：荷叶底下藏着七颗，怕黑，不敢自己走。
？问谁付船钱／问怎么哄它们
1、叶轻舟：它们付过了。你看，满河都是零钱。
2、叶轻舟：穿得好看些。星星也爱热闹。
旁白：竹篙一点，水里的星星都往两边让了让。`,
    after: `
【riverside】
旁白：船靠岸时，河面比天上还亮。
叶轻舟：送到了。船轻了，倒有些不习惯。
我：那我多坐一会儿。
叶轻舟：行。你比星星沉，正好压船。`,
  },
  {
    title: '枫垣',
    star: '枫火星芒',
    stages: ['拾叶', '登阶', '听书', '煮酒', '题红'],
    before: `
【courtyard】
吴铁口：话说这枫垣七星，原是七片红叶，飞得太高，回不来了。
我：后来呢？
吴铁口：后来嘛，下回分解。
我：吴先生，这回可是您约我来的。
吴铁口：那你替我走一遭。下回怎么讲，全看你穿什么去。`,
    after: `
【courtyard】
吴铁口！好！七片叶子，一片不少，这书有结尾了！
我：那您讲讲自己的那一段？
吴铁口：咳。今晚风大，话都吹散了。
旁白：他把一片红叶夹进书里，正好是讲自己的那一页。`,
  },
  {
    title: '雪舆',
    star: '霜雪星芒',
    stages: ['踏雪', '辨药', '围炉', '问灯', '听松'],
    before: `
【plot_night】
慕容雪：雪停之前，有七颗星最亮。我用它们认路，也用它们治病。
我：星星也能入药？
慕容雪：治失眠。数到第七颗，没有不睡着的。
我：那我数快些。
慕容雪：慢慢数。披件斗篷，别把自己数成病人。`,
    after: `
【plot_night】
慕容雪：七颗都数完了，你怎么还醒着？
我：怕错过雪停。
慕容雪：那便再温一壶松针酒。诊金，算你欠着。
旁白：雪停了。谁也没有提回去的事。`,
  },
  {
    title: '海槎',
    star: '潮月星芒',
    stages: ['解缆', '望潮', '逐浪', '举灯', '归帆'],
    before: `
【harbour】
罗千帆：瞧见月亮底下那七颗星么？是我沉过的两条船，在点灯。
我：两条船，怎么有七盏？
罗千帆：大船，讲究排场。
旁白：潮水退下去，露出一条亮闪闪的路。
罗千帆：去吧，替我问声好。`,
    after: `
【harbour】
我：灯都还亮着。他们托我带句话。
罗千帆：什么话？
我：说您欠的酒，利息涨了。
罗千帆！哈哈哈！是他们，是他们！`,
  },
  {
    title: '沙洲',
    star: '流沙星芒',
    stages: ['系铃', '寻泉', '越丘', '夜话', '望归'],
    before: `
【plot_night】
阿依娜：沙漠里没有路牌，只有星星。走错了，骆驼会笑话你。
我：骆驼怎么笑？
阿依娜：它叹气。
？学一声叹气／请她带路
1、阿依娜：像！它回头看你了。
2、阿依娜：路在天上，我只管水囊。
阿依娜：七颗星连起来，就是回家的方向。走吧。`,
    after: `
【plot_night】
阿依娜：到了。你摸摸，沙子还留着白天的暖。
我：骆驼怎么不走了？
阿依娜：它看星星看呆了。
我：那这一回，换我们笑它。`,
  },
  {
    title: '银汉',
    star: '银河星芒',
    stages: ['涉水', '闻机', '架桥', '穿云', '织锦'],
    before: `
【plot_night】
东方既白：今夜银河水浅，正好过河。我带了七个包子。
我：一颗星一个？
东方既白：一颗星一个。走得慢的，只有凉的。
旁白：星河从屋檐上流过去，没有一点声音。`,
    after: `
【plot_night】
东方既白：七颗都点过名了。天也快亮了。
我：包子还剩一个。
东方既白：那是织女的。她织了一夜，早上总该吃口热的。
旁白：晨光里，最后一颗星闪了闪，像是道谢。`,
  },
  {
    title: '竹萤',
    star: '萤火星芒',
    stages: ['掩扉', '逐萤', '听竹', '分茶', '留月'],
    before: `
【garden】
陶小满：嘘，萤火虫和星星正在换班。
我：怎么分得清哪个是哪个？
陶小满：会眨眼的是萤火虫，会等人的是星星。
我：那七颗在等谁？
陶小满：等穿好衣裳的客人呀。快去快去，我的泥还没干呢。`,
    after: `
【garden】
陶小满：我照着它们捏了一只碗。你看，碗底七个小坑。
我：漏么？
陶小满：漏光。盛汤不行，盛月亮正好。
旁白：您把碗举到月亮底下。果然，满的。`,
  },
];

/**
 * Each theme is a timed activity. The first `IN_TURN` themes take place one after another, the others only in the
 * clothing rerun (旧梦重裳).
 */
export const IN_TURN = 5;
const FIRST_STAR = 200_921;

export const skies = told.map((row, index) => ({
  ...row,
  /** Number of the theme, from 1. */
  type: index + 1,
  fnId: (index ? eFnId.Observatory2 + index - 1 : eFnId.Observatory1) as eFnId,
  way: (index ? eGetWay.Observatory2 + index - 1 : eGetWay.Observatory1) as eGetWay,
  starId: FIRST_STAR + index,
  suit: suitsOfStars[index],
}));

export type Sky = (typeof skies)[number];
