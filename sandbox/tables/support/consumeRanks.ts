/** Data tables of the item contests (烟花盛会, 三城品茗): the items that players buy and use for a better rank. */
import { CmdItemType } from '../../../src/runtime/net/protocol/enums';
import { item } from './itemRows';

export interface ScoreItem {
  refId: number;
  name: string;
  desc: string;
  /** Quality of the item, from 1. */
  order: number;
  price: string;
  /** How many of the item each player can buy. */
  amount: number;
  /** Score that players get for using one item. The score decides their rank. */
  score: number;
  /** Points that players get for using one item. They exchange these points for rewards. */
  points: number;
  /** Only for items without a price: players get the item for free if they buy at least this many diamonds today. */
  vipExp?: number;
}

/** Fireworks that players buy and use in the item contest within one server (烟花盛会). */
export const fireworks: readonly ScoreItem[] = [
  {
    refId: 201301,
    name: '小烟花',
    desc: '燃放后得一点热闹，人人都放得起。',
    order: 2,
    price: '1_100001_2000',
    amount: 20,
    score: 1,
    points: 1,
  },
  {
    refId: 201302,
    name: '五彩烟花',
    desc: '燃放后火树银花，得十点热闹。',
    order: 3,
    price: '1_100002_20',
    amount: 200,
    score: 10,
    points: 10,
  },
  {
    refId: 201303,
    name: '满城金雨烟花',
    desc: '燃放后照亮半座城，得六十点热闹。',
    order: 5,
    price: '1_100002_100',
    amount: 100,
    score: 60,
    points: 60,
  },
];

/** Tea that players buy and use in the cross-server item contest (三城品茗). */
export const teas: readonly ScoreItem[] = [
  {
    refId: 201321,
    name: '街边粗茶',
    desc: '奉上一盏，得一点茶名。',
    order: 2,
    price: '1_100001_3000',
    amount: 20,
    score: 1,
    points: 1,
  },
  {
    refId: 201322,
    name: '雨前龙井茶',
    desc: '奉上一盏，得十点茶名。',
    order: 3,
    price: '1_100002_20',
    amount: 300,
    score: 10,
    points: 10,
  },
  {
    refId: 201323,
    name: '御赐贡茶',
    desc: '奉上一盏，得八十点茶名，今日累计充值可领。',
    order: 5,
    price: '',
    amount: 2,
    score: 80,
    points: 80,
    vipExp: 300,
  },
];

export const [FIREWORK_POINTS, FIREWORK_SCORE] = [201310, 201311];

export const scoreRow = ({ refId, name, desc, order }: ScoreItem, obtainMethod: (string | number)[]) =>
  item(refId, name, desc, order, { obtainMethod });

export const [POINTS, SCORE] = [CmdItemType.limitRankPoints, CmdItemType.limitRankScore];
