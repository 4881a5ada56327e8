/**
 * Data tables of talents (门客, staff members) with their portraits, stories and bonds. How they grow is in
 * `talentGrowth.ts`.
 */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import type { FettersSkillRef as Fetter } from '../../src/model/talent/config/FettersSkillRefMgr';
import type { TalentRef as Row } from '../../src/model/talent/config/TalentRefMgr';
import { givenBy, item } from './support/itemRows';
import { stack } from './support/stacks';
import { type Growth, HIGHEST_LEVEL, startValues } from './support/talentValues';

/**
 * Rows of `TalentRef` have no `id` column, so the column that identifies them is named here.
 */
export const keys = { TalentRef: ['talentId'] };

/**
 * Numbers for the `country` column, assigned by position: 1 is TANG and 4 is YUE. Moving a name in
 * the list changes the country of the talents that use it.
 */
const [TANG, LIANG, LI, YUE] = [1, 2, 3, 4];
const [MAN, WOMAN] = [1, 2];
/**
 * `satisfies Growth[]` makes the compiler reject a number that is not a valid growth type. The
 * chosen number ends up in both `growingType` and `lvId`, and `TalentLevelRef` uses the same
 * numbers 1 to 3 as its `refId`.
 */
const [FORCE, STAMINA, BALANCE] = [1, 2, 3] satisfies Growth[];

/** `shop` is the shop in which the talent earns the most; 0 if all shops are equal. */
type Person = readonly [
  id: number,
  name: string,
  country: number,
  order: number,
  sex: number,
  growth: Growth,
  shop: number,
  desc: string,
];

/** All talents (staff members). The bonds below and `sandbox/game/talents.ts` refer to their ids. */
const people: readonly Person[] = [
  [900001, '柳婆婆', TANG, 1, WOMAN, BALANCE, 1, '在巷口卖了四十年花，嗓门亮得隔河可闻。她说，笑脸是不要本钱的货。'],
  [900002, '周算盘', TANG, 1, MAN, BALANCE, 2, '七岁便替邻里记账，至今没错过一文。谁欠他一碗面，他也记得。'],
  [900003, '苏停云', TANG, 2, WOMAN, STAMINA, 3, '绣坊出身，一幅《停云图》绣了三年，卖了三天，又舍不得，赎了回来。'],
  [900004, '何不醉', TANG, 3, MAN, FORCE, 4, '尝酒辨年份，从未喝醉。有人不信，请他喝了一夜，天亮时替那人结了账。'],
  [900005, '顾青棠', TANG, 3, WOMAN, BALANCE, 5, '退了三门亲的茶商之女，如今手下三条茶路，正好一门换一条。'],
  [900006, '裴照川', TANG, 4, MAN, FORCE, 0, '昔日漕运总把头，一根竹篙挑翻过半江水匪，如今只想安稳过磅。'],
  [900007, '宋知微', TANG, 5, WOMAN, BALANCE, 6, '看一眼货，便知产地；看一眼人，便知来意。偏偏看不懂自己的心事。'],
  [900008, '李重楼', TANG, 6, MAN, BALANCE, 0, '金陵城一半的楼是他画的图。另一半，他说，等有钱了拆掉重画。'],

  [900011, '石敢言', LIANG, 2, MAN, STAMINA, 1, '关外来的牧羊人，半句虚言也不会讲，买主反倒都肯信他。'],
  [900012, '阿依娜', LIANG, 1, WOMAN, FORCE, 2, '骑术比账目好，送货从不误时。马厩里的每匹马都认得她的口哨。'],
  [900013, '独孤雁', LIANG, 3, WOMAN, FORCE, 3, '镖局里最年轻的女镖头。她走的镖，连山匪都肯让一让路。'],
  [900014, '马三更', LIANG, 1, MAN, STAMINA, 4, '打更二十年，城里谁家几时熄灯他都清楚，却从不多嘴。'],
  [900015, '慕容雪', LIANG, 4, WOMAN, STAMINA, 0, '雪原上采药的医者，身上总带着松脂香。诊金随意，迟到要罚。'],
  [900016, '拓跋烈', LIANG, 5, MAN, FORCE, 0, '一人守过一座关。问他为何来做买卖，他说，这里的包子热。'],
  [900017, '贺兰朔', LIANG, 2, MAN, BALANCE, 5, '弹得一手好琵琶的皮货商，货卖完了，曲子却总留半段。'],
  [900018, '赫连月', LIANG, 6, WOMAN, FORCE, 0, '北凉的月亮，也是北凉的刀。她的商队夜里赶路，从不点灯。'],

  [900021, '陶小满', LI, 3, WOMAN, BALANCE, 1, '窑边长大，捏什么像什么。最得意的一只碗，自己吃饭用着。'],
  [900022, '鲁半斤', LI, 1, MAN, FORCE, 3, '木匠，刨花都要称一称。徒弟说他抠，他说，好木头等了一百年呢。'],
  [900023, '白鹭洲', LI, 2, MAN, BALANCE, 6, '名字像风景，人也像。替人写信为生，写哭过三任知县。'],
  [900024, '叶轻舟', LI, 2, WOMAN, STAMINA, 2, '撑了半辈子船，水路比街巷熟。她的船不大，坐过的人都想再坐。'],
  [900025, '沈观棋', LI, 4, MAN, BALANCE, 0, '棋盘上输过一次，输给一个孩子。他请那孩子吃糖，顺便拜了师。'],
  [900026, '秦霜降', LI, 5, WOMAN, STAMINA, 7, '管着三十六口冰窖，盛夏里的金陵靠她续命。脸冷，手却总是热的。'],
  [900027, '谢无衣', LI, 3, MAN, FORCE, 5, '裁缝，只给别人做衣裳。自己一件旧袍穿了十年，说是还没量好。'],
  [900028, '东方既白', LI, 6, MAN, STAMINA, 0, '夜观星象，晨卖早点。他说两件事道理一样：都得赶在天亮之前。'],

  [900031, '罗千帆', YUE, 4, MAN, FORCE, 0, '出海七回，沉过两条船，带回一箱香料和一肚子故事。故事不卖。'],
  [900032, '蓝采薇', YUE, 1, WOMAN, STAMINA, 1, '山里来的采茶女，背篓里装着一座春天，见人先递一杯茶。'],
  [900033, '吴铁口', YUE, 2, MAN, BALANCE, 4, '摆摊说书，一张嘴抵十个伙计。唯独讲到自己时，总是下回分解。'],
  [900034, '黎锦娘', YUE, 2, WOMAN, BALANCE, 3, '染坊的女主人，能染出雨后第三刻的天青。前两刻的，她嫌浅。'],
  [900035, '段飞白', YUE, 3, MAN, STAMINA, 6, '写一手好字，招牌题一块赚一块。错字也有，买主说，那才是真迹。'],
  [900036, '木玲珑', YUE, 3, WOMAN, FORCE, 7, '机关匠人，店里的算盘会自己响。她养了只木鸟，至今不肯认账。'],
  [900037, '凤九歌', YUE, 5, WOMAN, FORCE, 8, '名动四国的歌者，三年前改行卖了酒。她说，听的人醉了才肯说真话。'],
  [900066, '玄鹿先生', YUE, 6, MAN, BALANCE, 0, '牵一头白鹿入城，无人知其来处。他估的价，十年后再看，总是对的。'],
];

/**
 * Returns the ids of a talent's two character traits. Talents whose traits suit a theatre play are good partners for
 * it.
 */
const labelsOf = (id: number) => [1 + (id % 6), 1 + ((id + 2 + (id % 3)) % 6)].join(',');

/** Bonds between talents (羁绊). `ratios` are the bonuses in percent on shop income, attack and health. */
const bonds: readonly (readonly [id: number, name: string, talents: number[], desc: string, ratios: number[]])[] = [
  [1, '街坊四邻', [900001, 900002], '柳婆婆吆喝，周算盘收钱', [3, 0, 0]],
  [2, '茶酒双绝', [900004, 900005], '何不醉的酒，顾青棠的茶', [0, 4, 0]],
  [3, '丝路同行', [900003, 900034], '苏停云落针，黎锦娘调色', [4, 0, 0]],
  [4, '雁门旧友', [900011, 900013, 900014], '一口热酒，三个守过长夜的人', [0, 0, 4]],
  [5, '北风烈马', [900012, 900016], '阿依娜的马，拓跋烈的刀', [0, 6, 0]],
  [6, '雪夜行医', [900015, 900026], '慕容雪采药，秦霜降藏冰', [0, 0, 6]],
  [7, '百工之巧', [900021, 900022, 900036], '泥、木、机关，样样都会动', [5, 0, 0]],
  [8, '水上人家', [900006, 900024, 900031], '江河湖海，都有他们的船', [0, 5, 5]],
  [9, '黑白之间', [900025, 900007], '沈观棋落子，宋知微不语', [8, 0, 0]],
  [10, '四海知音', [900017, 900037, 900023], '一支曲，一首歌，一封信', [0, 5, 5]],
  [11, '天地四方', [900008, 900018, 900028, 900066], '四国的传说，终于坐上同一张桌子', [10, 10, 10]],
];

/**
 * Collects the bonds that list the talent, in the order of `bonds`, as comma-separated ids. Talent
 * 900001 gets '1'. A talent without a bond, such as 900027, gets an empty string.
 */
const bondsOf = (id: number) =>
  bonds
    .filter(([, , talents]) => talents.includes(id))
    .map(([id]) => id)
    .join(',');

/**
 * Force and stamina each appear twice in `effect`, because attack and health both have a lower and
 * an upper limit. The position in the list gives the attribute id, so zero bonuses may only be
 * filtered out after the ids are assigned. Bond 8 with [0, 5, 5] yields [2, 0, 500], [3, 0, 500],
 * [4, 0, 500] and [5, 0, 500], where 500 means 5%. Its text likewise leaves out the zero bonus on
 * shop income.
 */
export const FettersSkillRef: Fetter[] = bonds.map(([id, name, condition, desc, [operate, force, stamina]]) => ({
  id,
  name,
  condition,
  desc: `${desc}<br>${[operate && `经营力+${operate}%`, force && `武力+${force}%`, stamina && `体力+${stamina}%`]
    .filter(Boolean)
    .join('，')}`,
  effect: [operate, force, force, stamina, stamina]
    .map((percent, index): [number, number, number] => [index + 1, 0, percent * 100])
    .filter(([, , ratio]) => ratio),
}));

/** Returns the ids of a talent's skills. Talents of higher quality have more of them. */
const skillsOf = (id: number, order: number) => {
  // Ids follow the scheme of `SkillConfigRef`: the hundreds are the kind, and the rest is 1 to 4.
  // Talent 900005 has remainder 1, so its ids are 102, 202, 302 and so on. The divisor must equal
  // the number of names per kind in `talentGrowth.ts`, or some ids would have no row there.
  const [makeMoney, building, battle, passive, onBattle, operateBuilding] = [1, 2, 3, 4, 5, 6].map(
    (kind) => kind * 100 + 1 + (id % 4),
  );
  // Zero means that the talent lacks this skill. Order 1 has only the money and battle skills,
  // each of the orders 2 to 5 adds one more, and from order 5 on a talent has all six.
  return {
    makeMoneySkill: makeMoney,
    buildingMoneySkillId: order >= 2 ? building : 0,
    battleSkill: battle,
    passiveSkill: order >= 3 ? passive : 0,
    onBattleSkill: order >= 4 ? onBattle : 0,
    operateBuildingSkill: order >= 5 ? operateBuilding : 0,
  };
};

/** Returns true for talents of the best quality. Players get them only from the talent exchange (名人雅士). */
const isLegend = (order: number) => order > 5;

/**
 * Talent 900001 has the fragment item 910001. The offset keeps fragments apart from the talents
 * themselves, whose ids also serve as item ids in `ItemRef`.
 */
export const fragmentOf = (talentId: number) => talentId + 10000;

/**
 * Several columns are links to the tables in `talentGrowth.ts`. `qualification` runs from 20 for
 * order 1 to 70 for order 6, and `TalentMaxRef` and `TalentTrainingRef` repeat the same formula
 * for their keys, so all three must change together. `starLvId` is the order, which matches
 * `refId` in `TalentStarRef`. `activeCost` grows with quality too: 10 fragments for order 1, 60
 * for order 6.
 */
export const TalentRef: Row[] = people.map(([talentId, name, country, order, sex, growth, shop, desc]) => ({
  talentId,
  name,
  desc,
  imgTalentBg: String(talentId),
  order,
  qualification: 10 * order + 10,
  growingType: growth,
  lvId: growth,
  starLvId: order,
  activeCost: stack(fragmentOf(talentId), 10 * order),
  available: 1,
  sex,
  country,
  fettersList: bondsOf(talentId),
  ...skillsOf(talentId, order),
  effect: startValues(growth, order),
  maxLevel: HIGHEST_LEVEL,
  recommendBuild: shop,
  recommendBuildPic: shop ? `cyjz_${shop}_1` : 'cyjz_all_1',
  partnerLabel: labelsOf(talentId),
  obtainId: isLegend(order) ? '名人雅士' : '伙伴招募',
}));

const sourceOf = (order: number) => givenBy(isLegend(order) ? eGetWay.BigFour2 : eGetWay.TalentRecruit);
/**
 * Fragments of legends come from the same place as the legends themselves. Other fragments have a
 * source of their own, apart from recruiting.
 */
const tokensFrom = (order: number) => (isLegend(order) ? sourceOf(order) : givenBy(eGetWay.FENG_YA_GE));

/**
 * Each talent yields two items: the talent itself under its own id, and its fragment. The fragment
 * takes the talent's id as its icon, so both share one portrait, and it has the same quality.
 */
export const ItemRef = TalentRef.flatMap(({ talentId, name, desc, order }) => [
  item(talentId, name, desc, order, { type: eITEM_TYPE.talent, group: 0, obtainMethod: sourceOf(order) }),
  item(fragmentOf(talentId), `${name}碎片`, `集齐碎片便可请来${name}，或助其进修。`, order, {
    type: eITEM_TYPE.talentFragment,
    icon: String(talentId),
    group: 4,
    obtainMethod: tokensFrom(order),
  }),
]);
