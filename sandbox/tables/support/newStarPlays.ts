/**
 * Weekly theatre plays of the star tower (造星楼), where players win a role by outfit duels and then act in the play. Each
 * play has the text of its acts, and the clothes and partners that help in the duels.
 */
import type { ClothingStageRef as Stage } from '../../../src/core/config/ClothingStageRefMgr';
import type {
  BuildingStarNewPlayRef as Act,
  BuildingStarNewPlayBuffRef as Buff,
  BuildingStarNewStyleRef as Script,
} from '../../../src/model/buildingStar/newStarTables';
import { ClothingStageRef } from '../dress';

interface Scene {
  title: string;
  desc: string;
  /**
   * Dialogue that is performed in this act of the play. The player chooses once between two answers.
   * `story/dialogue.ts` explains the format.
   */
  story: string;
  /** Choice that the audience prefers. */
  better: 1 | 2;
  /**
   * Id of the outfit contest (`ClothingStageRef`) whose rules score the player's costume. Missing if the act has no
   * costume.
   */
  costume?: number;
}

interface Play {
  name: string;
  /** Id of the outfit contest (`ClothingStageRef`) whose rules score outfits in the auditions. */
  taste: number;
  /** Personalities of talents (staff members) who are good partners for this play. */
  partners: readonly number[];
  acts: readonly Scene[];
}

const plays: readonly Play[] = [
  {
    name: '灯市奇缘',
    taste: 3,
    partners: [1, 3, 5],
    acts: [
      {
        title: '第一幕 寻灯',
        desc: '上元夜，戏里的姑娘丢了一盏兔儿灯。',
        better: 2,
        story: `
【plot_night】
旁白：锣响三声，幕布拉开。满台灯火，只有你的手是空的。
吴铁口！列位看官！今夜金陵城丢了一盏灯！
我：那是一盏兔儿灯，左耳缺了一块。
旁白：台下有个孩子喊：“我看见了！在后台！”满场大笑。
？装作没听见，念完台词／蹲下来问那孩子
1、我：……缺的那一块，是小时候我自己咬的。
1、旁白：台下安静下来，有人轻轻叹了一声。
2、我：小哥哥，后台的人，往哪边跑了？
2、旁白：半场的孩子一齐指向左边。这一幕比排练时热闹十倍。
吴铁口：灯没找着，戏倒是点着了！`,
      },
      {
        title: '第二幕 赴会',
        desc: '灯会上人人盛装，戏里的她也该换一身。',
        better: 1,
        costume: 3,
        story: `
【city】
贺兰朔：琵琶断了一根弦。你还有半盏茶的工夫换装。
我：断的是哪一根？
贺兰朔：最要紧的那一根。
？“那就少弹一半，留给看官去想”／“我去借一把来”
1、贺兰朔：……这话我记下了。往后我的曲子，都只弹一半。
2、贺兰朔：借来的琵琶不认得我的手。也罢，它正好学一学。
旁白：帘子外头，灯会已经开始了。`,
      },
      {
        title: '第三幕 灯谜',
        desc: '猜对了，灯还你；猜错了，戏也得演下去。',
        better: 2,
        story: `
【plot_street】
段飞白：谜面在此：千人看，一人演。打一个字。
旁白：排练时可没有这一句。段飞白朝你眨了眨眼。
我：这……
？猜“戏”／猜“我”
1、段飞白：戏有人看，也有人听。差一点，灯先欠着。
2、段飞白：好一个“我”！千人看的，原来是一颗胆子！
2、旁白：满堂彩。谜底写的其实是“月”，他悄悄把纸揉了。
旁白：一盏兔儿灯从台顶缓缓落下，左耳缺了一块。`,
      },
      {
        title: '第四幕 归灯',
        desc: '满城灯火，终有一盏是来接你的。',
        better: 1,
        costume: 4,
        story: `
【fireworks】
凤九歌：最后一折，我在幕后替你和一段。
我：九歌姐姐不是不唱了？
凤九歌：我不唱给人听。唱给灯听。
？请她走到台前来／把自己的灯递给她
1、凤九歌：……就这一回。你可别哭，妆会花。
1、旁白：名动四国的嗓子一开，连卖糖人的都忘了收钱。
2、凤九歌：缺耳朵的？好，我就唱给它听。
旁白：戏里的灯都亮了。戏外的，也亮了。`,
      },
    ],
  },
  {
    name: '江心月',
    taste: 8,
    partners: [2, 4, 6],
    acts: [
      {
        title: '第一幕 登船',
        desc: '一叶小舟，要渡两岸的心事。',
        better: 1,
        story: `
【riverside】
叶轻舟：这船是真船，水也是真水。台搭在江上，可不能晕。
我：戏文里写，她一上船便吹起笛子。
叶轻舟：笛子呢？
旁白：笛子顺着船舷，漂走了。
？折一片苇叶来吹／清唱一段
1、叶轻舟：苇叶？我小时候也这么吹，吹来过一群鸭子。
1、旁白：果然来了一群鸭子。岸上笑成一片。
2、叶轻舟：嗓子不错，就是把鱼吓跑了。
旁白：船离了岸，戏才算真的开场。`,
      },
      {
        title: '第二幕 对月',
        desc: '月色素净，台上的人也要素净。',
        better: 2,
        costume: 8,
        story: `
【plot_night】
东方既白：今晚子时月亮才出来。你们戏文里，她这会儿就得对月。
我：能不能请月亮早一点？
东方既白：我问过了，她说不行。
？点一盏纸灯当月亮／等，让看官陪着一起等
1、东方既白：这月亮圆得太规矩，不像。也凑合。
2、旁白：全场静静坐着。云一开，江面亮了，没有人说话。
2、东方既白：你瞧，她还是早来了一刻。
旁白：该去换那身月白的衣裳了。`,
      },
      {
        title: '第三幕 问渡',
        desc: '有人要过江，说不出要去找谁。',
        better: 1,
        story: `
【harbour】
白鹭洲：船家，渡我。船钱没有，信有一封。
我：写给谁的？
白鹭洲：写给谁，都还没有写。
？“那我先念，你再写”／“空信不渡”
1、我：见字如面。江上风大，你多穿一件。
1、旁白：第三排有位老先生，掏出手帕擤了擤鼻子。
2、白鹭洲：船家好硬的心。也好，我游过去。
2、旁白：他真跳下去了。幸好水只到膝盖。
旁白：船到江心，两岸都看得见灯。`,
      },
      {
        title: '第四幕 江心',
        desc: '两岸都不靠，月亮正在头顶。',
        better: 2,
        costume: 2,
        story: `
【riverside】
慕容雪：最后一折要站在船头。风大，药我备好了。
我：什么药？
慕容雪：治“忘词”的。其实是糖。
？先吃一颗／留着，演完再吃
1、慕容雪：甜吗？甜就别怕。
2、慕容雪：也好。演完的糖，比较甜。
2、旁白：你把糖攥在手心。这一折，一个字都没有错。
旁白：船停在江心，满江都是月亮。`,
      },
    ],
  },
  {
    name: '关山一骑',
    taste: 5,
    partners: [1, 4, 6],
    acts: [
      {
        title: '第一幕 接镖',
        desc: '一趟没人敢走的镖，一位没走过镖的姑娘。',
        better: 2,
        story: `
【plot_street】
独孤雁：先说好，台上的刀是木头的，我的不是。
我：那我该怕哪一把？
独孤雁：怕台词。我一句都没背。
旁白：鼓点催得紧，她已经翻身上了台。
？替她把词都说了／只管问她真走镖的事
1、我：此去三千里，山匪、风雪、欠账的，样样都有！
1、独孤雁：对。她说得对。
2、我：那年雁门关，你怕过没有？
2、独孤雁：怕过。所以才走得快。
2、旁白：这一句戏文里没有，满场却都记住了。`,
      },
      {
        title: '第二幕 出关',
        desc: '关外风沙大，行头要利落。',
        better: 1,
        costume: 5,
        story: `
【harbour】
阿依娜：马是真的，叫小栗。它不喜欢锣。
我：出关那一段，正好要敲三十六下锣。
阿依娜：那它就真的出关了。
？改成吹口哨／请小栗戴上耳套
1、阿依娜：好！我来吹，它听我的。
1、旁白：一声口哨，小栗绕台三圈，稳稳停在你面前，还鞠了一躬。
2、旁白：红耳套一戴，全场都在看马，没有人看你。
旁白：披风备好了，换上就走。`,
      },
      {
        title: '第三幕 夜守',
        desc: '一个人，一座关，一笼包子。',
        better: 1,
        story: `
【plot_night】
拓跋烈：这一折演的是我。可我守关那夜，没有这么多话。
我：那有什么？
拓跋烈：雪。还有一笼凉了的包子。
？把台词全删掉，一起坐着／让伙计端一笼热的上来
1、旁白：台上两个人望着远处，坐了整整一炷香。没有一位看官离席。
1、拓跋烈：……就是这样。一点不差。
2、拓跋烈！热的！这戏比真的好！
2、旁白：他一口一个，把道具吃完了。
旁白：天快亮了，关门外有马蹄声。`,
      },
      {
        title: '第四幕 还乡',
        desc: '镖送到了，人也该回家了。',
        better: 2,
        costume: 7,
        story: `
【city】
赫连月：最后一折缺一位“千里来迎的人”。我来。
我：您可是北凉的月亮，怎么肯演配角？
赫连月：月亮本来就是配角。
？请她先上台／两人一同走上去
1、旁白：她一出场，台下齐齐站了起来。你在后面多等了半刻。
2、旁白：两匹马并肩上台，铃声一高一低，正好合成一支曲子。
2、赫连月：这才叫迎。
旁白：戏里的城门开了。家家户户，都点着灯。`,
      },
    ],
  },
  {
    name: '雪夜茶',
    taste: 6,
    partners: [2, 3, 5],
    acts: [
      {
        title: '第一幕 叩门',
        desc: '雪下了三天，茶馆来了第一位客人。',
        better: 1,
        story: `
【plot_shop】
顾青棠：戏台上的茶，不能糊弄。水我带来了，是去年的雪。
我：可今天台上撒的雪，是面粉。
顾青棠：面粉也有面粉的喝法。
旁白：门响了三下。戏文里只写了一下。
？问：“谁在敲后两下？”／照词开门
1、旁白：门外是送面粉的伙计。他一脸雪白，被请进来坐了一整折。
1、顾青棠：加一只杯子。今夜都是客。
2、顾青棠：风大，多敲两下也是有的。
旁白：茶烟起来，台下有人搓了搓手。`,
      },
      {
        title: '第二幕 围炉',
        desc: '炉火边的人，穿得暖，说得真。',
        better: 2,
        costume: 6,
        story: `
【yefu】
何不醉：茶馆里，能不能有一位喝酒的客人？
我：戏文里没有。
何不醉：那我演一位想喝酒、却只有茶的客人。
？“这角色准红”／“你先尝尝这杯”
1、何不醉：我也这么想。红在脸上。
2、何不醉：……这茶，有点像二十年前的一个早上。
2、旁白：他没有再说话。那一杯，他喝了一整幕。
旁白：炉子添了炭，该换那身厚实的袄子了。`,
      },
      {
        title: '第三幕 对弈',
        desc: '一局棋，下了三年还没有完。',
        better: 2,
        story: `
【courtyard】
沈观棋：这局棋是真下。输了，戏照演，我照改。
我：我只背了台词，没背棋谱。
沈观棋：巧了，我只背了棋谱，没背台词。
？把子落在正中／问台下的孩子下哪里
1、沈观棋：天元。大胆。三手之后，你会后悔。
2、旁白：一个扎着冲天辫的小姑娘，指了指角落。
2、沈观棋：……我输了。又是孩子。
旁白：雪停了一会儿，又下起来。`,
      },
      {
        title: '第四幕 天明',
        desc: '雪停了，客人要走，茶还温着。',
        better: 1,
        costume: 1,
        story: `
【garden】
秦霜降：最后一折我演雪。站着，不说话，慢慢化掉。
我：这很难。
秦霜降：不难。我管了十年冰窖，天天看它们化。
？把自己的手炉给她／替她念一句词
1、秦霜降：……你这样，我会化得太快。
1、旁白：她真的笑了。第一排有人说，这辈子头一回见冰窖主人笑。
2、我：雪说：我来过了。
2、秦霜降：嗯。我来过了。
旁白：天亮了。茶馆的门开着，台下的人都不肯走。`,
      },
    ],
  },
];

/** Number of roles in a play. All roles have the same acts. */
const ROLES = 5;
/** Base values for the ids of the outfit contests and dialogues in the plays. */
const STAGES = 9000;
const STORIES = 93_000;

const contestOf = (refId: number) => ClothingStageRef.find((row) => row.refId === refId) as Stage;
const stageIdOf = (play: number, act: number) => STAGES + 10 * play + act;
const storyIdOf = (play: number, act: number) => STORIES + 10 * play + act;
/** Plays and acts with their ids, which begin at 1. */
const numbered = plays.map((play, index) => ({
  ...play,
  refId: index + 1,
  acts: play.acts.map((act, index) => ({ ...act, stageId: index + 1 })),
}));

export const scripts: Script[] = numbered.map(({ refId, name, taste, partners }) => {
  const { targetScoreRanges: _, ...wishes } = contestOf(taste);
  return { ...wishes, refId, scriptName: name, scriptPoster: `poster${refId}`, partnerLables: partners.join() };
});

export const acts: Act[] = numbered.flatMap(({ refId, acts }) =>
  Array.from({ length: ROLES }, (_, role) =>
    acts.map(({ stageId, title, desc, costume }) => ({
      refId,
      difficulty: role + 1,
      stageId,
      stageTitle: title,
      stageDesc: desc,
      clothingStageRefId: costume ? stageIdOf(refId, stageId) : 0,
      plotId: storyIdOf(refId, stageId),
    })),
  ).flat(),
);

export const costumes: Stage[] = numbered.flatMap(({ refId, acts }) =>
  acts.flatMap(({ stageId, costume }) => (costume ? { ...contestOf(costume), refId: stageIdOf(refId, stageId) } : [])),
);

export const stories = numbered.flatMap(({ refId, acts }) =>
  acts.map(({ stageId, story, better }) => ({ id: storyIdOf(refId, stageId), story, better })),
);

/** Bonuses for the player's choice in an act: the first if the audience prefers this choice, otherwise the second. */
export const buffs: Buff[] = [
  { refId: 1, desc: '满堂喝彩！本幕得分提高{0}', effect: 15 },
  { refId: 2, desc: '台下会心一笑，本幕得分提高{0}', effect: 5 },
];
