/**
 * Texts about the four soulmates (知己), characters who like the player more with each present: greetings, clothes,
 * skills, biographies and letters.
 */
import { ESoulmateId } from '../../../src/core/defs/ESoulmateId';

export interface Companion {
  id: ESoulmateId;
  name: string;
  /** Country of the soulmate. Some of his skills strengthen only talents (staff members) from there. */
  country: number;
  /** Description in two lines: the first has exactly 16 Chinese characters, the second at most 16. */
  desc: readonly [string, string];
  /** Text that tells players how to meet the soulmate. */
  unlock: string;
  birthday: string;
  height: string;
  identity: string;
  bg: string;
  /** Instrument that plays when the soulmate greets the player. */
  voice: string;
  /** Greetings by intimacy: the first is for strangers, and each intimacy level adds one. */
  greetings: string[];
  /** Gift that only this soulmate likes. */
  gift: readonly [name: string, desc: string];
  /** Item that players get when they meet the soulmate, and spend on his skills. */
  delight: readonly [name: string, desc: string];
  /** Names and descriptions of his outfits. He wears the first one until the player unlocks another. */
  clothes: readonly (readonly [name: string, desc: string])[];
  /**
   * Names of his skills. Three raise the income, attack and health of all talents (staff members). Two strengthen only
   * the talents from his country.
   */
  skills: readonly [string, string, string, string, string];
  biographies: readonly (readonly [title: string, story: string])[];
  /** Mail that the soulmate sends when he knows the player well. */
  letter: readonly [title: string, text: string];
}

const { MY, SGMY, STH, LY } = ESoulmateId;
const [TANG, LIANG, LI, YUE] = [1, 2, 3, 4];

export const companions: readonly Companion[] = [
  {
    id: MY,
    name: '傅归砚',
    country: TANG,
    desc: ['隔壁修书的先生，袖口总沾着墨迹，', '替人补全残页，自己却常丢三落四。'],
    unlock: '与您隔一堵墙，早就认识了',
    birthday: '三月初三，书上说宜晒书',
    height: '五尺七寸，够得着书架顶格',
    identity: '归砚斋修书匠',
    bg: 'yefu',
    voice: 'qin',
    greetings: [
      '您来啦。坐那边，那把椅子不咬人，这把咬。',
      '刚补好一页《茶经》，正缺个喝茶的人。',
      '今日有雨。伞我带了……带出去，忘在外头了。',
      '您的账本借我看看？字比我的好，我不服。',
      '这页残了半句：“愿得”……后头是什么，您猜猜？',
      '隔壁灯亮到三更，我便知道您又在算账。早些睡。',
      '给您留了杏仁酥。只剩两块，另外六块……是书吃的。',
      '有人出十两买那卷孤本。我说不卖，要留着念给您听。',
      '修书的规矩是补旧如旧。可见了您，我总想添一笔新的。',
      '墙上若开扇小门，您来我这儿，只要三步。我量过了。',
      '别的书我都肯借。写您的那本，不借。',
    ],
    gift: ['松烟墨', '闻着有松林的味道。傅归砚说，好墨写不出坏字，他例外。'],
    delight: ['书签', '夹在傅归砚书里的一枚书签，记着你们说到哪一页。'],
    clothes: [
      ['月白长衫', '洗得发软的一件长衫，左袖有墨，右袖也有。'],
      ['雨过天青', '那日忘了带伞，回来便染了一身天青。'],
      ['灯下夜读', '深蓝的袍子不显墨迹，他说这叫有备而来。'],
      ['红笺小字', '逢年过节才穿，写喜联时与纸同色。'],
    ],
    skills: ['账清如水', '字有千钧', '细水长读', '金陵旧谊', '同窗之诺'],
    biographies: [
      [
        '第一本书',
        '七岁那年，他把父亲的《千字文》掉进了水缸。捞起来，一页一页贴在窗上晾干，又照着记忆，把洇掉的字补上去。父亲看了半天，说：补错了三个。又说：另外那些，补得很好。',
      ],
      [
        '缺了一角的砚',
        '那方砚是先生留下的，缺了一角。有人说修修吧，他不肯。他说书坏了要修，因为书要给人看；砚缺了不必，因为墨只往低处走，它知道路。',
      ],
      [
        '隔壁的灯',
        '您搬来的头一夜，算盘响到三更。他原想来敲门抱怨，走到门口，听见您自己跟自己说：再算一遍，总会对的。他便回去了，顺手把自己的灯也点着，陪了一夜。',
      ],
      [
        '没有写完的那页',
        '他有一本自己写的书，写了三年，只有开头。问他为何不写下去，他说：后头的事还没发生。说完看了您一眼，耳朵比朱砂还红。',
      ],
    ],
    letter: [
      '隔壁来信',
      '见字如面。其实走过来只要二十步，可有些话，二十步里头就散了。<br><br>昨日您说，账上少了三文，怎么也找不着。今早我在您落下的书里找到了，夹在“春风”二字之间。我便没有还，另添了些，随信奉上。<br><br>三文留作书签。等您来讨。<br><br>归砚',
    ],
  },
  {
    id: SGMY,
    name: '江照晚',
    country: YUE,
    desc: ['青衫客撑一条旧船，三年不曾靠岸，', '偏在这条街上，吃光了所有的点心。'],
    unlock: '通关剧情关卡1-6，有人会来还一盏灯',
    birthday: '腊月十九，船上过的',
    height: '五尺九寸，过桥洞要低头',
    identity: '行船人',
    bg: 'harbour',
    voice: 'xiao',
    greetings: [
      '来了。',
      '船刚靠岸，茶还热。',
      '桂花糕，给你留了一块。',
      '街口那家点心铺，今天多放了糖。',
      '风从东边来，明日会晴。',
      '你话多的时候，河水听着也不吵。',
      '昨夜经过你的铺子，灯还亮着。我等它灭了才走。',
      '从前不记岸上人的名字。如今记得一个。',
      '那盏灯借了我三年。换个还法：我天天来点。',
      '船系好了。结打得很死。',
      '不走了。',
    ],
    gift: ['桂花糕', '街口那家蒸的，三文一块。江照晚能吃六块，不说话。'],
    delight: ['河灯', '江照晚折的纸灯，顺着水漂到您门前。'],
    clothes: [
      ['旧青衫', '洗过许多条河的水，颜色反倒越来越像水。'],
      ['蓑衣听雨', '下雨天他不进屋，说蓑衣里另有一间屋子。'],
      ['夜航', '近乎墨色的一件，走夜路时只看得见他手里的灯。'],
      ['靠岸', '他头一回在岸上裁的新衣。裁缝问穿几年，他想了想，说：一直。'],
    ],
    skills: ['顺水行舟', '一篙破浪', '风雨不歇', '南海旧识', '同舟之人'],
    biographies: [
      [
        '船的名字',
        '船没有名字。别人问，他说叫船。您也问了一回，第二天船头多了一个字，刀刻的，刻得很浅：晚。您说，那是你的名字。他说，是等人的时辰。',
      ],
      [
        '三年前的灯',
        '那夜雾大，几条船都撞在礁上。只有一盏灯，挂在别人的船头，不紧不慢地在前面走。天亮时那人说：借你的，得空还到金陵去。他应了一声。一声，走了三年。',
      ],
      [
        '不说话的缘故',
        '小时候跟着父亲行船，父亲教他：水上声音传得远，话要挑紧要的说。后来父亲不在了，他便觉得，紧要的话也不多。直到有一天，他站在您门外，练了十来遍“借个火”。',
      ],
      [
        '第六块桂花糕',
        '他每回买六块，吃五块。您以为他饱了。其实那一块用油纸包着，揣在怀里，走到您门前还是热的。有时您不在，他便坐在台阶上等，等到凉了，自己吃掉，第二天再买。',
      ],
    ],
    letter: [
      '一封短信',
      '我不会写信。<br><br>今日过了三座桥。第二座桥下有白鹭，想叫你看，回头才想起你不在船上。<br><br>鱼给你。钱是卖鱼的。<br><br>照晚',
    ],
  },
  {
    id: LY,
    name: '楚云章',
    country: LI,
    desc: ['云章班的班主，写戏演戏也爱看戏，', '唯独怕黑怕狗，怕您说不好看三字。'],
    unlock: '角色等级10级，云章班便进城开锣',
    birthday: '八月十五，月亮是他的配角',
    height: '五尺八寸，加冠六尺二',
    identity: '云章班班主',
    bg: 'garden',
    voice: 'luo',
    greetings: [
      '且慢！您先别动，这光打得正好。',
      '来的正是时候，小生方才酝酿好一个回眸。',
      '您说，是左脸俊些，还是右脸？莫急，想好了再答。',
      '新戏缺个结尾。您若肯笑一笑，我便写团圆。',
      '门外可有狗？没有便好。我才不怕，是行头怕。',
      '台下坐满三百人，我只数第三排那张椅子。',
      '今日不唱了，嗓子累。给您讲个不用嗓子的故事。',
      '我演过一百个痴心人，都是假的。练手罢了。',
      '卸了妆便不大好看了。您……还愿意看么？',
      '这出戏没有名字，也没有第二个看客。',
      '幕落了我才敢说真话：幸会，我等您许久了。',
    ],
    gift: ['描金折扇', '扇骨十六根，开合一声脆响，正好压住楚云章的话头。'],
    delight: ['戏票', '楚云章亲手写的戏票，座位永远是第三排正中。'],
    clothes: [
      ['紫绡戏袍', '他说这是家常衣裳。家常衣裳有两丈长的水袖。'],
      ['水墨青衣', '演一位隐士时穿的，演完了忘不掉，又隐了三天。'],
      ['金缕状元', '戏里中过九回状元，回回都穿这一身。'],
      ['素衣', '没有绣花，没有水袖。他穿着它来见您，手不知往哪里放。'],
    ],
    skills: ['满堂喝彩', '金戈一折', '长腔不断', '梨园故交', '同台之谊'],
    biographies: [
      [
        '第一个角色',
        '他演的第一个角色是棵树。师父说树不必有戏，他偏站在那里，从春天演到秋天。台下有个小姑娘喊：它的叶子掉了！他记了一辈子，说那是最好的一句戏评。',
      ],
      [
        '怕黑',
        '班子散过一回。那年冬天没有蜡烛，他在后台抱着行头坐到天亮，把会唱的都唱了一遍，怕一停下来，黑就听见了。如今他的屋里总点着灯。您来时，他才肯吹灭一盏。',
      ],
      [
        '第三排的椅子',
        '有一晚大雨，台下只来了一个人。班里说别唱了，他照旧上妆，唱足了全本。那人睡着了。散场后他给那把椅子系了根红绳，说：敢在我的戏里睡着的人，一定累坏了。那人是您。',
      ],
      [
        '没有对白的一折',
        '他写过一折戏，两个人坐着看月亮，从头到尾没有一句词。班里人说这怎么演。他说：不演。只等一个人来坐。',
      ],
    ],
    letter: [
      '第一折 相思',
      '（灯起。一人独坐，提笔，叹气，再叹，觉得方才那声叹得不够好，重叹。）<br><br>小生有礼！自别后，已有……一日半。这一日半里，我写了三折戏，撕了三折，因为女主角都不像您。<br><br>随信附上赏钱。戏子给看客赏钱，古来未有，正合我意。<br><br>（灯暗。他怕黑，又把灯点上。）<br><br>云章 顿首再顿首',
    ],
  },
  {
    id: STH,
    name: '萧惊鸿',
    country: LIANG,
    desc: ['金陵夜巡的校尉，嗓门比更鼓还响，', '见了您便忘词，剑穗倒打了三个结。'],
    unlock: '角色等级13级，夜巡营会派人来您这条街',
    birthday: '五月初五，在城墙上',
    height: '六尺一寸，不算盔上的红缨',
    identity: '夜巡营校尉',
    bg: 'fireworks',
    voice: 'gu',
    greetings: [
      '掌、掌柜的好！……我是不是喊得太响了？',
      '例行巡查！您这儿一切太平！我再查一遍！',
      '这串糖葫芦是……是缴获的！您替我保管！',
      '昨夜抓了三个小贼，都夸您铺子的锁好！',
      '我练了一早上怎么跟您打招呼。早！……啊，已经下午了。',
      '兄弟们问我怎么总绕这条街，我说这条街……风水好！',
      '您冷不冷？我的披风是干净的，今早洗了两遍！',
      '好听的我不会说。可您若走夜路，我一定在前头举灯。',
      '剑穗是您编的，所以我拔剑都慢半拍，怕碰坏了。',
      '我写了首诗给您！……被校场的马吃了。马没事，诗应当不坏。',
      '从前我守一座城。如今回头一看，是在守一扇窗。',
    ],
    gift: ['烧酒葫芦', '北地的烈酒，一口暖到脚底。萧惊鸿说当值不喝，闻一闻不算。'],
    delight: ['剑穗', '萧惊鸿剑上的红穗。他换得很勤，旧的都悄悄留给了您。'],
    clothes: [
      ['赤缨软甲', '夜巡营的军服，领口扣得太紧，见了您更紧。'],
      ['玄铁夜巡', '走在暗处的一身，只有剑穗是红的。'],
      ['雪原归人', '家乡的皮袍，袖子里藏着一整个冬天。'],
      ['便服', '他买了七件才选中这件。另外六件，兄弟们都穿上了。'],
    ],
    skills: ['保一方安', '剑气如虹', '铁打的营', '北地同乡', '并肩之盟'],
    biographies: [
      [
        '嗓门',
        '家里养羊，他站在这个山头，娘在那个山头。喊小了，晚饭便凉了。进了军营，都统说这嗓子能省十面鼓。只有在您面前，他总想小声些，一小声，就没声了。',
      ],
      [
        '第一次当值',
        '头一夜巡城，他把一只猫当成了贼，追了三条街，翻了五堵墙，最后在屋顶上与猫对坐到天亮。如今那只猫住在营里，领半份军粮，官职是副尉。',
      ],
      [
        '三个结',
        '剑穗上有三个结。第一个，记着不许怕；第二个，记着不许退。第三个他不肯说。有回喝醉了，兄弟们问出来：记着从您门前过时，要走慢些。',
      ],
      [
        '不吹的号角',
        '他有一支号角，是父亲的。敌人来时才吹，他盼着一辈子不必吹。除夕夜满城放烟火，他站在城楼上，忽然举起来，对着您那条街，轻轻吹了一声。没人听见。您听见了。',
      ],
    ],
    letter: [
      '军情急报',
      '掌柜的亲启！急！！<br><br>一、今日城中太平。<br>二、昨日城中也太平。<br>三、我原想写第三条的，写了两个时辰。<br><br>缴获之物随信送上，不是缴获的，是我的军饷。您别告诉别人。您也别不要。<br><br>夜巡营 萧惊鸿 （这个字我练过）',
    ],
  },
];

for (const { name, desc } of companions) {
  if (desc[0].length !== 16 || desc[1].length > 16)
    throw new Error(`the description of ${name} needs 16 letters in its first line, and at most 16 in its second`);
}
