/**
 * Main tasks for players who have passed chapter 3 of the story. They repeat earlier tasks with higher targets, until
 * the player's level unlocks the next chapter. Progress is counted from the day on which the account was created.
 */
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { hints } from './support/guideRows';
import { stack } from './support/stacks';
import { mainTask } from './support/taskRow';

/** Main task. Its link opens the screen `place`, where the new-player guide then points at `control`. */
type Row = readonly [desc: string, type: string, target: number, place: eGetWay, control: number, condition?: number];

/** Tasks until the player reaches chapter 4. */
const toFourth: readonly Row[] = [
  ['字画斋墨香正浓，把伙计添到25名', 'workers', 25, eGetWay.BUILDING_7, CGuideUid.uid26, 7],
  ['竞技场里人人想与您过招，共切磋5场', 'arenaFight', 5, eGetWay.arena, CGuideUid.uid68],
  ['富豪们口口相传，共说动3位', 'bargain', 3, eGetWay.Bargain, CGuideUid.uid64],
  ['衣橱里的华服别闲着，共挂出2套', 'exhibit', 2, eGetWay.FASHION_SHOW, CGuideUid.uid197],
  ['街坊还想要新鲜东西，共研成2件新品', 'investment', 2, eGetWay.investor, CGuideUid.uid66],
  ['凌云塔上风景更好，共闯过5关', 'climb', 5, eGetWay.Climbing, CGuideUid.uid212],
  ['商号大了，更要用人：共招募50次', 'recruit', 50, eGetWay.TalentRecruit, CGuideUid.uid53],
  ['驼队认得路了，在丝路上共卖出3批货', 'silkSale', 3, eGetWay.SilkRoad, CGuideUid.uid174],
  ['让满城都来看灯，共办6场庆典', 'firework', 6, eGetWay.MARKETING_VIEW, CGuideUid.uid194],
  ['云锦庄的客人排到了街上，把它扩建到4级', 'shopLevel', 4, eGetWay.BUILDING_4, CGuideUid.uid49, 4],
  ['名士们也想见见您，共拜访3次', 'visit', 3, eGetWay.Global_Talent, CGuideUid.uid111],
  ['忙里偷闲，与知己共相遇8次', 'date', 8, eGetWay.Yuan_You_Tian_Ding, CGuideUid.uid98],
  ['炉火不歇，百味坊共开工3次', 'factory', 3, eGetWay.SUPER_FACTORY_Production, CGuideUid.uid72],
  ['整条商街都听您一句话：把身份升为东家', 'identity', 4, eGetWay.IDENTITY_UPGRADE, CGuideUid.uid207],
  ['雁门关外起了风雪，通关剧情4-1', 'story', 1, eGetWay.MAINLINE, CGuideUid.uid205, 401],
];

/** Tasks for chapters 4 and 5. Each task takes a day or two. */
const toFifth: readonly Row[] = [
  ['街上还缺一家金石铺子，把金石堂买下来', 'shopLevel', 1, eGetWay.BUILDING_8, CGuideUid.uid18, 8],
  ['台上的对手换了几轮，共切磋20场', 'arenaFight', 20, eGetWay.arena, CGuideUid.uid68],
  ['雪夜有人敲门，一路通关到剧情4-4', 'story', 1, eGetWay.MAINLINE, CGuideUid.uid205, 404],
  ['您说的话比招牌还响，共说动10位富豪', 'bargain', 10, eGetWay.Bargain, CGuideUid.uid64],
  ['关门冻住了，就等一声号子，通关剧情4-5', 'story', 1, eGetWay.MAINLINE, CGuideUid.uid205, 405],
  ['满堂都是能人，共招募120次', 'recruit', 120, eGetWay.TalentRecruit, CGuideUid.uid53],
  ['骆驼都认得您了，在丝路上共卖出12批货', 'silkSale', 12, eGetWay.SilkRoad, CGuideUid.uid174],
  ['字画斋的墙挂满了，把它扩建到4级', 'shopLevel', 4, eGetWay.BUILDING_7, CGuideUid.uid49, 7],
  ['柜台上又空了一格，共研成6件新品', 'investment', 6, eGetWay.investor, CGuideUid.uid66],
  ['再往上，云就在脚下了，共闯过凌云塔20关', 'climb', 20, eGetWay.Climbing, CGuideUid.uid212],
  ['拜帖写得比账本还厚，共拜访15次', 'visit', 15, eGetWay.Global_Talent, CGuideUid.uid111],
  ['百味坊的灯常亮着，共开工12次', 'factory', 12, eGetWay.SUPER_FACTORY_Production, CGuideUid.uid72],
  ['有些话总也说不完，与知己共相遇40次', 'date', 40, eGetWay.Yuan_You_Tian_Ding, CGuideUid.uid98],
  ['一城的火在等一只碗，通关剧情5-1', 'story', 1, eGetWay.MAINLINE, CGuideUid.uid205, 501],
  ['千窑同熄为一声脆响，一路通关到剧情5-5', 'story', 1, eGetWay.MAINLINE, CGuideUid.uid205, 505],
  ['驼铃响了，往西走走，通关剧情6-1', 'story', 1, eGetWay.MAINLINE, CGuideUid.uid205, 601],
];

/**
 * Tasks until the player's level unlocks chapter 6. Most are about visitors and fireworks. Visitors give renown, which
 * raises the level. They also give points, which players spend on fireworks.
 */
const toSixth: readonly Row[] = [
  ['议事堂的门槛又矮了一截，共接待400位访客', 'visitor', 400, eGetWay.LeafEvent, CGuideUid.uid70],
  ['金石堂的拓片挂不下了，把它扩建到3级', 'shopLevel', 3, eGetWay.BUILDING_8, CGuideUid.uid49, 8],
  ['夜空也认得您的招牌，共办25场庆典', 'firework', 25, eGetWay.MARKETING_VIEW, CGuideUid.uid194],
  ['竞技场边的茶摊都认得您，共切磋40场', 'arenaFight', 40, eGetWay.arena, CGuideUid.uid68],
  ['远近都来讨一句主意，共接待650位访客', 'visitor', 650, eGetWay.LeafEvent, CGuideUid.uid70],
  ['富豪们先问您再掏钱，共说动30位', 'bargain', 30, eGetWay.Bargain, CGuideUid.uid64],
  ['邻城的人搬着凳子来看，共办40场庆典', 'firework', 40, eGetWay.MARKETING_VIEW, CGuideUid.uid194],
  ['天下的能人都想来坐坐，共招募200次', 'recruit', 200, eGetWay.TalentRecruit, CGuideUid.uid53],
  ['门外的长凳又添了两条，共接待950位访客', 'visitor', 950, eGetWay.LeafEvent, CGuideUid.uid70],
  ['沙上的脚印踩成了路，在丝路上共卖出60批货', 'silkSale', 60, eGetWay.SilkRoad, CGuideUid.uid174],
  ['月亮也往旁边让了让，共办55场庆典', 'firework', 55, eGetWay.MARKETING_VIEW, CGuideUid.uid194],
  ['一盏灯下聊到天亮，与知己共相遇100次', 'date', 100, eGetWay.Yuan_You_Tian_Ding, CGuideUid.uid98],
  ['孩子们学着您的口气待客，共接待1250位访客', 'visitor', 1250, eGetWay.LeafEvent, CGuideUid.uid70],
  ['君山会上总留着您的座，共拜访45次', 'visit', 45, eGetWay.Global_Talent, CGuideUid.uid111],
];

/** Tasks for the first days after the player has reached chapter 6. */
const beyond: readonly Row[] = [
  ['守夜的更夫不用提灯了，共办70场庆典', 'firework', 70, eGetWay.MARKETING_VIEW, CGuideUid.uid194],
  ['铃声一路响到西市，一路通关到剧情6-5', 'story', 1, eGetWay.MAINLINE, CGuideUid.uid205, 605],
  ['满城的事都绕不开您，共接待1550位访客', 'visitor', 1550, eGetWay.LeafEvent, CGuideUid.uid70],
  ['一城的人等您点火，共办90场庆典', 'firework', 90, eGetWay.MARKETING_VIEW, CGuideUid.uid194],
  ['来客的马车排过了桥，共接待1850位访客', 'visitor', 1850, eGetWay.LeafEvent, CGuideUid.uid70],
  ['灯一熄，天上还亮着，共办115场庆典', 'firework', 115, eGetWay.MARKETING_VIEW, CGuideUid.uid194],
];

/**
 * Ids and rewards of the tasks in the lists above. Ids begin with `first` and rise by `apart`. `own` is one or more
 * purses of coins: a silver purse holds a minute's income, a gold one an hour's.
 */
const stretches = [
  { rows: toFourth, first: 11_071, apart: 30, own: stack(eItem.SILVER_SURFACE, 5), renown: 400 },
  { rows: toFifth, first: 11_521, apart: 30, own: stack(eItem.GOLD_SURFACE, 1), renown: 1_000 },
  { rows: toSixth, first: 11_942, apart: 1, own: stack(eItem.GOLD_SURFACE, 1), renown: 3_000 },
  { rows: beyond, first: 12_001, apart: 30, own: stack(eItem.GOLD_SURFACE, 1), renown: 3_000 },
];

const road = stretches.flatMap(({ rows, first, apart, ...gains }) =>
  rows.map((row, index) => ({ id: first + apart * index, row, ...gains })),
);

export const MainTaskRef = road.map(({ id, row: [desc, type, target, place, , condition], own, renown }) =>
  mainTask(id, desc, { type, target, ...(condition && { condition }) }, place, own, renown),
);

export const GuideNewRef = hints(
  MainTaskRef,
  0,
  Object.fromEntries(road.map(({ id, row: [, , , , control] }) => [id, control])),
);
