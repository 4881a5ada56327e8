/** Data tables of the guild's night tour: each evening, members dress for a theme and walk together. */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { Hour } from '../../src/core/defs/Constants';
import { eGameServerMsgRefId } from '../../src/core/defs/eGameServerMsgRefId';
import { eItem } from '../../src/core/defs/eItem';
import type {
  GuildNoctivagantRewardRef as Reward,
  GuildNoctivagantTitleRef as Theme,
} from '../../src/model/guild/config/GuildNoctivagantRefMgr';
import { link, say } from './support/sayings';
import { stacks } from './support/stacks';

const { GUILD_CONTRIBUTION, DIAMONDS, GOLD } = eItem;

/** Beginning and end of the night tour, in seconds after midnight. */
export const ConstantRef: Constant[] = [
  { refId: 'GuildNoctivagantTime', value: [20, 22].map((hour) => (hour * Hour) / 1000).join('_') },
];

/** Themes for the days of the week. Each theme uses the scoring rules of one outfit contest. */
export const GuildNoctivagantTitleRef: Theme[] = [
  '春江花月夜',
  '灯火夜阑珊',
  '长街踏歌行',
  '花间一壶酒',
  '侠客游金陵',
  '风雪夜归人',
  '月下起清歌',
].map((title, index) => ({ refId: index + 1, title, clothingStageRefId: index + 1 }));

/** Types of rewards: for the score of the player's outfit, and for the number of members who take part. */
const [GRADE, COMPANY] = [1, 2];
const grades = [10, 60, 120, 200, 300, 420, 600];
const company = [3, 6, 10, 16];

export const GuildNoctivagantRewardRef: Reward[] = [
  ...grades.map((param, index) => ({
    refId: index + 1,
    type: GRADE,
    id: index + 1,
    param,
    reward: stacks([GUILD_CONTRIBUTION, 20 + 15 * index], [GOLD, 200 + 100 * index]),
  })),
  ...company.map((param, index) => ({
    refId: 11 + index,
    type: COMPANY,
    id: index + 1,
    param,
    reward: stacks([GUILD_CONTRIBUTION, 20 + 10 * index], [DIAMONDS, 10 + 5 * index]),
  })),
];

export const GameServerMsgRef: Template[] = [
  say(eGameServerMsgRefId.guildNoctivagant, `今夜的夜市缺了%s可不热闹！${link('[同去夜游]')}`),
];

const NIGHT_TOUR = 134;

export const SystemDescRef: Rules[] = [
  {
    refId: NIGHT_TOUR,
    desc: '夜游时辰_每晚20点至22点，按当晚的主题换上一身新装，便可与会友同游。<br><br>评分奖励_按最高评分定等第，等第越高，犒赏越丰。<br><br>参与奖励_同游的会友越多，人人所得越多。奖励于夜游结束后以书信送达。',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 2961, tip: '现在不是夜游的时候' },
  { refId: 2962, tip: '今晚已提醒过两次了' },
];
