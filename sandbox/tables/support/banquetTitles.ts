/** What the first of each contest is called at the banquet. */
import { suitsOfSeasons } from './garments';

interface Title {
  /** By the activity's name in the game server's calendar. */
  contest: string;
  name: string;
  desc: string;
  /** Stands for whoever holds it. */
  suit?: number;
}

export const banquetTitles: readonly Title[] = [
  { contest: 'powerRace', name: '势不可当', desc: '势力冲刺第一\n门客如云' },
  { contest: 'recruitRace', name: '慧眼识珠', desc: '招贤冲榜第一\n天下英才尽入门下' },
  { contest: 'seasonClothing', name: '霓裳仙子', desc: '时令新衣第一\n一城风尚由她起', suit: suitsOfSeasons[0].id },
  { contest: 'luckContest', name: '鸿运当头', desc: '三城鸿运榜第一\n福气挡也挡不住' },
  { contest: 'serversPower', name: '三城之巅', desc: '三城势力榜第一\n振臂一呼应者云集' },
  { contest: 'serversIncome', name: '富甲三城', desc: '三城赚钱榜第一\n日进斗金' },
  { contest: 'skyGiftContest', name: '天选之人', desc: '三城祈愿榜第一\n所愿皆成' },
];

/** 0 for a contest that brings none. */
export const banquetTitleOf = (contest: string) => banquetTitles.findIndex((title) => title.contest === contest) + 1;
