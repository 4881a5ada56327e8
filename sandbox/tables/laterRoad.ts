/**
 * The main task's road behind the story's third chapter: what she has learnt by then, on a larger scale, until her level
 * opens the fourth. The targets count from her first day.
 */
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { hints } from './support/guideRows';
import { mainTask } from './support/taskRow';

/** Levels are far apart now. */
const RENOWN = 400;

type Row = readonly [desc: string, type: string, target: number, place: eGetWay, control: number, condition?: number];

const road: readonly Row[] = [
  ['字画斋的匾额已经写好，把它买下来', 'shopLevel', 1, eGetWay.BUILDING_7, CGuideUid.uid18, 7],
  ['竞技场里人人想与您过招，共切磋5场', 'arenaFight', 5, eGetWay.arena, CGuideUid.uid68],
  ['富豪们口口相传，共说动3位', 'bargain', 3, eGetWay.Bargain, CGuideUid.uid64],
  ['衣橱里的华服别闲着，共挂出2套', 'exhibit', 2, eGetWay.FASHION_SHOW, CGuideUid.uid197],
  ['街坊还想要新鲜东西，共研成2件新品', 'investment', 2, eGetWay.investor, CGuideUid.uid66],
  ['凌云塔上风景更好，共闯过5关', 'climb', 5, eGetWay.Climbing, CGuideUid.uid212],
  ['商号大了，更要用人：共招募50次', 'recruit', 50, eGetWay.TalentRecruit, CGuideUid.uid53],
  ['驼队认得路了，在丝路上共卖出3批货', 'silkSale', 3, eGetWay.SilkRoad, CGuideUid.uid174],
  ['让满城都来看灯，共放6场烟花', 'firework', 6, eGetWay.MARKETING_VIEW, CGuideUid.uid194],
  ['云锦庄的客人排到了街上，把它扩建到4级', 'shopLevel', 4, eGetWay.BUILDING_4, CGuideUid.uid49, 4],
  ['名士们也想见见您，共拜访3次', 'visit', 3, eGetWay.Global_Talent, CGuideUid.uid111],
  ['忙里偷闲，与知己共相遇8次', 'date', 8, eGetWay.Yuan_You_Tian_Ding, CGuideUid.uid98],
  ['炉火不歇，百味坊共开工3次', 'factory', 3, eGetWay.SUPER_FACTORY_Production, CGuideUid.uid72],
  ['整条商街都听您一句话：把身份升为东家', 'identity', 4, eGetWay.IDENTITY_UPGRADE, CGuideUid.uid207],
  ['雁门关外起了风雪，通关剧情4-1', 'story', 1, eGetWay.MAINLINE, CGuideUid.uid205, 401],
];

/** One each three minutes. */
const idOf = (index: number) => 10_820 + 30 * index;

export const MainTaskRef = road.map(([desc, type, target, place, , condition], index) =>
  mainTask(idOf(index), desc, { type, target, ...(condition && { condition }) }, place, 3_000 + 300 * index, RENOWN),
);

export const GuideNewRef = hints(
  MainTaskRef,
  0,
  Object.fromEntries(road.map(([, , , , control], index) => [idOf(index), control])),
);
