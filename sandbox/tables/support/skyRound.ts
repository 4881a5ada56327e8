/**
 * Data tables for one theme of the observatory (观星), where players collect stars to reach levels with rewards. Every
 * second reward needs a pass that costs real money.
 */
import { EObservatoryShopType } from '../../../src/core/defs/EObservatoryShopType';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import type {
  ObservatoryAstrologyRef,
  ObservatoryConfigRef,
  ObservatoryEasyPassRef,
  ObservatoryShopRef,
  ObservatorySignRef,
  ObservatoryStageRef,
  ObservatoryTaskRef,
} from '../../../src/model/observatory/observatoryTables';
import { priced } from './priced';
import { IN_TURN, type Sky } from './skies';
import { stack, stacks } from './stacks';
import { dialogue } from './story/dialogue';

const { DIAMONDS, ObservatoryTicket: TICKET } = eItem;
/**
 * Stars that players need from one level to the next. Don't change this number. Otherwise, the client's progress bar
 * would end at the wrong level.
 */
const STEP = 188;
const PRODUCTS = 5300;
const [PASS, PACK, BOX] = [1, 2, 3];
const [STORY, CONTEST] = [1, 2];
/** Number of outfit contests in the data tables. The stages use them in turn. */
const CONTESTS = 8;

export const productOf = ({ type }: Sky, which: number) => PRODUCTS + 10 * type + which;

export const productsOf = (sky: Sky) => [
  priced(productOf(sky, PASS), `${sky.title}珍藏星轨`, 3000),
  priced(productOf(sky, PACK), `${sky.title}观星礼`, 1200),
  priced(productOf(sky, BOX), `${sky.title}星河宝匣`, 600),
];

export const isPass = (product: number) => product % 10 === PASS;

const configOf = (sky: Sky): ObservatoryConfigRef => ({
  refId: 1,
  fnId: sky.fnId,
  type: sky.type,
  title: sky.title,
  name: `${sky.title}星`,
  productId: productOf(sky, PASS),
  suitRefId: sky.suit.id,
  itemRefId: sky.starId,
  // 1 turns off the ranking contest and feasts. Themes of the clothing rerun (旧梦重裳) have neither.
  feedback: sky.type > IN_TURN ? 1 : 0,
  kfRefId: 0,
  giftCount: 30,
  giftGetCount: 10,
  feastTime: 120,
  inviteTime: 5,
  astrologyCost: stack(DIAMONDS, 30),
});

/** Rewards of every second level, for which players need the pass. The levels between them give pieces of the suit. */
const treasures = [
  stack(TICKET, 5),
  stack(DIAMONDS, 150),
  '1_200118_5',
  '1_200127_8',
  stack(TICKET, 8),
  stack(DIAMONDS, 300),
  '1_200118_10',
];

const levelsOf = ({ suit }: Sky): ObservatoryEasyPassRef[] =>
  suit.garments
    .flatMap(({ refId }, index) => [stack(refId, 1), treasures[index]])
    .filter(Boolean)
    .map((reward, index) => ({ level: index + 1, needExp: STEP * (index + 1), active: index % 2, reward }));

function shopOf(sky: Sky): ObservatoryShopRef[] {
  const { Gift, Star } = EObservatoryShopType;
  const stars = (count: number) => stack(sky.starId, count);
  const row = { type: Star, cost: '', productId: 0, resetType: 1 };
  return [
    {
      refId: 1,
      type: Gift,
      name: '观星礼',
      cost: '',
      count: 2,
      resetType: 0,
      productId: productOf(sky, PACK),
      reward: `${stars(400)},${stack(TICKET, 5)},1_200118_3,1_100005_3000`,
    },
    { ...row, refId: 11, name: '每日星芒', reward: stars(20), count: 1 },
    { ...row, refId: 12, name: '星芒小匣', reward: stars(60), cost: stack(DIAMONDS, 60), count: 3 },
    { ...row, refId: 13, name: '寻星帖', reward: stack(TICKET, 1), cost: stack(DIAMONDS, 30), count: 5 },
    { ...row, refId: 14, name: '星芒锦匣', reward: stars(250), cost: stack(DIAMONDS, 220), count: 4, resetType: 0 },
    { ...row, refId: 15, name: '星河宝匣', reward: stars(300), productId: productOf(sky, BOX), count: 5, resetType: 0 },
  ];
}

const signsOf = ({ starId }: Sky): ObservatorySignRef[] =>
  [40, 40, 60, 60, 60, 60, 120].map((count, index) => ({ day: index + 1, reward: stack(starId, count) }));

function tasksOf({ starId, way }: Sky): ObservatoryTaskRef[] {
  const task = (refId: number, desc: string, type: string, target: number, stars: number, targetLocation: eGetWay) => ({
    refId,
    desc,
    targetLocation,
    condition: JSON.stringify({ type, target }),
    reward: stacks([starId, stars], [TICKET, 1]),
  });
  return [
    task(1, '为来客占星3次', 'reading', 3, 60, way),
    task(2, '为来客占星12次', 'reading', 12, 100, way),
    task(3, '在星图中赢得15颗星', 'starlight', 15, 80, way),
    task(4, '在星图中赢得60颗星', 'starlight', 60, 120, way),
    task(5, '接待20位访客', 'visitor', 20, 60, eGetWay.LeafEvent),
    task(6, '接待60位访客', 'visitor', 60, 100, eGetWay.LeafEvent),
    task(7, '为店铺招募30位伙计', 'hire', 30, 60, eGetWay.BUILDING_RECRUIT),
    task(8, '扩建店铺5次', 'extend', 5, 80, eGetWay.BUILDING_EXTENSION),
    task(9, '招募门客10次', 'recruit', 10, 80, eGetWay.TalentRecruit),
  ];
}

/**
 * Returns how many stars the player wins with the lowest result of a contest. The best result gives three times as
 * many. Themes of the clothing rerun (旧梦重裳) give more, because they end sooner.
 */
const starsIn = ({ type }: Sky) => (type > IN_TURN ? 30 : 12);
const descs = [
  '星光落在衣襟上，想看看您挑了什么颜色。',
  '第二颗星怕生，衣裳合了心意，它才肯走近。',
  '走到半途，风有些凉，也有些挑剔。',
  '云散开一角，四下都在看您。',
  '只差一步。这一颗最亮，眼光也最高。',
];

const sceneOf = ({ type }: Sky, isLast: boolean) => 60_000 + 10 * type + Number(isLast);

function stagesOf(sky: Sky): ObservatoryStageRef[] {
  const names = ['启程', ...sky.stages, '归处'];
  return names.map((barrierName, index) => {
    const isStory = !index || index === names.length - 1;
    const refId = 100 * sky.type + index + 1;
    return {
      refId,
      barrierName,
      type: isStory ? STORY : CONTEST,
      desc: isStory ? '' : descs[index - 1],
      preStageRefId: index ? refId - 1 : 0,
      nextStageRefId: index < names.length - 1 ? refId + 1 : 0,
      conditionRefId: isStory ? sceneOf(sky, index > 0) : 1 + ((2 * sky.type + index) % CONTESTS),
      cost: isStory ? '' : stack(TICKET, 1),
      starCount: isStory ? 0 : starsIn(sky),
      reward: isStory ? '' : '1_100005_100',
    };
  });
}

const scenesOf = (sky: Sky) => [
  ...dialogue(sceneOf(sky, false), sky.before),
  ...dialogue(sceneOf(sky, true), sky.after),
];

// ---- fortune-telling for guests, and data tables

const [EAST, SOUTH, WEST] = [1, 2, 3];
const [DAWN, NIGHT] = [1, 2];

/** Guests who ask the player to read the stars for them. The question hints at the right direction and time. */
const guests: readonly (readonly [talent: number, direction: number, time: number, question: string])[] = [
  [900002, EAST, DAWN, '有一笔账，要等日头刚冒出海面才算得清。替我瞧瞧，今日宜不宜开算盘？'],
  [900003, SOUTH, NIGHT, '南塘的荷花合上花瓣，月亮正好落进水里。那一刻，我想绣下来。'],
  [900006, WEST, DAWN, '旧部的商队从西域回来，说天一亮便进城。我该备几坛酒？'],
  [900012, WEST, NIGHT, '商队天黑才动身，追着落日的方向走。替我看看前头的路。'],
  [900024, SOUTH, DAWN, '渔汛在南边的湾里，头一网要赶在鸡叫之前。撒得满么？'],
  [900031, EAST, NIGHT, '月亮从哪边的海上升起来，我就往哪边扬帆。今晚的风，可还肯帮忙？'],
  [900026, SOUTH, NIGHT, '南风一起冰就化，我得趁夜里把窖门封好。赶得及么？'],
  [900028, EAST, DAWN, '早点摊想支在全城最先晒到太阳的地方。您说，今日包子蒸几笼？'],
];

const observatoryAstrologyRef: ObservatoryAstrologyRef[] = guests.map(([omieId, , , question], index) => ({
  refId: index + 1,
  omieId,
  question,
}));

/**
 * Returns how many of the player's two choices, the direction and the time, are right. Returns undefined if `choice` is
 * invalid. A valid choice has the form "guest#direction#time".
 */
export function fitOf(choice: string): number | undefined {
  const [refId, direction, time, more] = choice.split('#').map(Number);
  const guest = guests[refId - 1];
  if (!guest || ![EAST, SOUTH, WEST].includes(direction) || ![DAWN, NIGHT].includes(time) || more !== undefined)
    return undefined;
  return Number(guest[1] === direction) + Number(guest[2] === time);
}

export const tablesOf = (sky: Sky) => ({
  observatoryConfigRef: [configOf(sky)],
  observatoryEasyPassRef: levelsOf(sky),
  observatoryShopRef: shopOf(sky),
  observatorySignRef: signsOf(sky),
  observatoryTaskRef: tasksOf(sky),
  observatoryStageRef: stagesOf(sky),
  observatoryAstrologyRef,
  observatoryDialogueRef: scenesOf(sky),
});
