/** Data tables of leaderboards (排行): their names and order, and the daily reward for greeting the best player. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eRankType } from '../../src/core/defs/eRankType';
import type { RankSortRef as Board, RankWorshipCountRef as Praise } from '../../src/model/rank/RankRefMgr';
import { CmdRankType } from '../../src/runtime/net/protocol/enums';
import { event, stands } from './support/functions';
import { hints } from './support/guideRows';
import { mainTask, type TaskRow as Task } from './support/taskRow';

/**
 * The number 21 ties this row to the `GetAwayRef` row below. The main task passes it as its last
 * argument, and the daily task repeats it as the text '21' in `targetLocation`. Change it in all
 * of these places together.
 */
export const FunctionOpenRef = [
  stands(eFnId.rank, { ...event, name: '排行', icon: 'rank', order: 3, getWayRefId: 21 }),
];

export const GetAwayRef: Way[] = [{ id: 21, name: '排行', jumpClass: eFnId.rank, showJump: 1 }];

export const MainTaskRef = [mainTask(10921, '看看城里谁最有名望，拜访1次榜首', { type: 'worship', target: 1 }, 21)];

/**
 * The hints are built from `MainTaskRef`, so this line must stay below that table.
 */
export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid202);

const { makeMoney, power, clothingCount, charmRank, soulmateIntimacy, vehicleScore, petPower } = CmdRankType;

/** Leaderboards. `praises` are the answers that players get when they greet the best player. */
const boards: readonly (readonly [board: CmdRankType, name: string, ...praises: string[]])[] = [
  [makeMoney, '进账', '生意兴隆的秘诀？<br>早起，算账，对人笑。', '钱如流水，我不过修了条渠。'],
  [power, '势力', '门客们肯跟着我，是我的福气。', '一个人走得快，一屋子人走得稳。'],
  [clothingCount, '衣橱', '衣裳不嫌多，只嫌柜子小。', '今日穿哪件？<br>这是每天头一桩大事。'],
  [charmRank, '魅力', '花我都养着呢，一枝也没舍得扔。', '谢谢你来看我，请收下这片花瓣。'],
  [soulmateIntimacy, '知己', '知己不在多，在灯下有话说。'],
  [vehicleScore, '座驾', '车好不如路熟，路熟不如有人等。'],
  [petPower, '灵宠', '它今天吃了三碗，比我还多一碗。'],
];

/**
 * `sort` comes from the position in `boards`, counted from 1. For example, 势力 is the second row
 * and gets 2. Moving a row therefore changes the order of the leaderboards, but not their ids.
 */
export const RankSortRef: Board[] = boards.map(([refId, name], index) => ({
  refId,
  type: eRankType.None,
  sort: index + 1,
  name,
}));

/**
 * Despite its name, `count` holds the text of an answer. The empty slot in the pattern skips the
 * board's name. A board with the id 3 and two answers would get the rows 30 and 31. The factor 10
 * leaves room for ten answers per board; an eleventh would take the first id of the next board.
 */
export const RankWorshipCountRef: Praise[] = boards.flatMap(([type, , ...praises]) =>
  praises.map((count, index) => ({ refId: 10 * type + index, type, count })),
);

export const SystemDescRef: Rules[] = [
  {
    refId: 13,
    desc: '排行规则_各榜单随时更新。_数值相同者，先到先得。<br><br>拜访榜首_每个榜单每日可拜访榜首一次，获赠薄礼。_跨服榜单另计一次。',
  },
];

export const DailyTaskRef: Task[] = [
  {
    id: 1022,
    sort: 22,
    desc: '拜访1位榜首',
    count: 1,
    finishCondition: { type: 'worship' },
    reward: '1_100005_100,1_100010_10',
    targetLocation: '21',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 2201, tip: '没有这个榜单' },
  { refId: 2202, tip: '今日已经拜访过榜首了' },
  { refId: 2203, tip: '榜上还没有人' },
];
