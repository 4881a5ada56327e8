/**
 * Sample data with which `npm run shot` draws the screens of the seven-day festival (七日庆典) on its first and third days.
 * Players do each day's tasks to unlock a suit.
 */
import { create } from '@bufbuild/protobuf';
import { eItem } from '../../src/core/defs/eItem';
import { EventCenter } from '../../src/framework/EventCenter';
import { CmdSevenDayActivityInfoSchema } from '../../src/gen/proto/sevenDayActivity_pb';
import type { SevenDayActivityViewUI } from '../../src/gen/ui/ui/sevenDayActivity/SevenDayActivityViewUI';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { SevenDayActivityDyProxy } from '../../src/model/sevenDayActivity/SevenDayActivityDyProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { TaskState } from '../../src/runtime/net/protocol/enums';
import { festivals } from '../tables/support/sevenDays';

const { Accepted, Achieved, Finished } = TaskState;

/** Returns a function that sets the day of the festival, the player's points and the state of each task. */
const play = (days: number, score: number, stateOf: (index: number) => TaskState) => () => {
  const { re } = SevenDayActivityDyProxy;
  const state = re.getSevenDayVO();
  state.getDayNum = () => days;
  ItemProxy.re.setItemNum(eItem.SEVEN_DAY_ACTIVITY_SCORE, score);
  const taskInfo = festivals[0].tasks.map(({ sevenDayGoalTaskRefId: taskRefId, target }, index) => {
    const task = stateOf(index);
    return { taskRefId, state: task, progress: BigInt(Math.ceil(task === Accepted ? target / 3 : target)) };
  });
  const info = create(CmdSevenDayActivityInfoSchema, {
    activityId: state.getActivityId(),
    taskInfo,
    activeRewardRefId: score ? [1] : [],
    giftInfo: [{ refId: 101, buyCount: 1 }],
  });
  re.sendCmdSevenDayActivityInfoReqMsg = async () => {
    state.setCmdSevenDayActivityInfoRspMsg(info);
    EventCenter.eventAll(CmdCode.SevenDayActivityInfo);
  };
  state.setCmdSevenDayActivityInfoRspMsg(info);
};

const third = play(3, 125, (index) => (index < 8 ? Finished : [Finished, Achieved, Accepted][index % 3]));

export const SevenDayActivityView = () => third();
export const SevenDayActivityView$first = () => play(1, 0, () => Accepted)();
export const SevenDayActivityAllGiftView = () => third();
export const SevenDayActivityView$packs = () => {
  third();
  ViewMgr.it.pushByName('SevenDayActivityView');
  const { view } = ViewMgr.it.getMediator('SevenDayActivityView') as unknown as { view: SevenDayActivityViewUI };
  view.listDay.selectedIndex = 0;
  view.listTab.selectedIndex = 2;
};
