/** Data tables of friends: tasks, limits and error messages. */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { smallIcon, stands } from './support/functions';
import { hints } from './support/guideRows';
import { mainTask, type TaskRow as Task } from './support/taskRow';

/**
 * Holds the button, tasks, limits and error messages for friends. The button, the main task and
 * the daily task all lead to the same place through the number 45, written out each time, so a
 * change must reach all three. The limits fit together: 20 gifts at 10 points each make the 200
 * points of the daily limits.
 */
export const FunctionOpenRef = [
  stands(eFnId.friend, { ...smallIcon, name: '好友', icon: 'friend', order: 1, getWayRefId: 45 }),
];

export const MainTaskRef = [mainTask(10901, '远亲不如近邻，结交1位好友', { type: 'befriend', target: 1 }, 45)];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid196);

/**
 * The target is a string here, whereas the main task takes the same id as a number.
 */
export const DailyTaskRef: Task[] = [
  {
    id: 1021,
    sort: 21,
    desc: '给好友送1份人情',
    count: 1,
    finishCondition: { type: 'friendGift' },
    reward: '1_100005_100,1_100010_10',
    targetLocation: '45',
  },
];

/** Maximum number of friends, and daily limits for gifts between friends. A gift counts as 10 friendship points. */
export const ConstantRef: Constant[] = [
  { refId: 'FRIEND_MAX_SIZE', value: '50' },
  { refId: 'FRIEND_GIFT_REWARD_LIMIT', value: '20' },
  { refId: 'FRIEND_POINT_REWARD_LIMIT', value: '200' },
  { refId: 'FRIEND_POINT_SEND_LIMIT', value: '200' },
];

/**
 * Two messages concern a full list: 1755 for the player's own and 1761 for the other player's.
 */
export const ResultCodeRef: Result[] = [
  { refId: 1752, tip: '你们已经是好友了' },
  { refId: 1754, tip: '请先将对方移出黑名单' },
  { refId: 1755, tip: '好友数已达到上限，无法添加好友' },
  { refId: 1756, tip: '你已向该玩家发出好友请求' },
  { refId: 1757, tip: '暂无送礼可领' },
  { refId: 1758, tip: '这份申请已不在了' },
  { refId: 1759, tip: '这里不能选自己' },
  { refId: 1760, tip: '只能向好友赠送鲜花' },
  { refId: 1761, tip: '对方的好友数已达到上限' },
];
