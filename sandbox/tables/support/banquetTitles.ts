/**
 * Titles for the winners of ranking contests, shown at the winners' banquet (名流宴), where other players ask the winners
 * for advice.
 */
import { suitsOfSeasons } from './garments';

interface Title {
  /** Name of the ranking contest: the first part of its activity ids. */
  contest: string;
  name: string;
  desc: string;
  /** Suit in which the winner is shown. If it is missing, winners wear their own clothes. */
  suit?: number;
}

export const banquetTitles: readonly Title[] = [
  { contest: 'powerRace', name: '势不可当', desc: '势力冲刺第一\n门客如云' },
  { contest: 'recruitRace', name: '慧眼识珠', desc: '招贤冲榜第一\n天下英才尽入门下' },
  { contest: 'seasonClothing', name: '霓裳仙子', desc: '节气华裳第一\n一城风尚由她起', suit: suitsOfSeasons[0].id },
  { contest: 'luckContest', name: '鸿运当头', desc: '三城鸿运榜第一\n福气挡也挡不住' },
  { contest: 'serversPower', name: '三城之巅', desc: '三城势力榜第一\n振臂一呼应者云集' },
  { contest: 'serversIncome', name: '富甲三城', desc: '三城赚钱榜第一\n日进斗金' },
  { contest: 'skyGiftContest', name: '天选之人', desc: '三城祈愿榜第一\n所愿皆成' },
];

/** Returns the position of a contest's title in `banquetTitles`, counted from 1, or 0 if the contest has no title. */
export const banquetTitleOf = (contest: string) => banquetTitles.findIndex((title) => title.contest === contest) + 1;
