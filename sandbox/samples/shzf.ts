/**
 * Sample data with which `npm run shot` draws the tabs of the fortune festival (四海招福), where players do tasks, exchange
 * items, and claim rewards for days with payments.
 */
import { ShzfProxy } from '../../src/model/shzf/ShzfProxy';
import { TaskState } from '../../src/runtime/net/protocol/enums';
import { tapTab } from './support/tapTab';

const played = () => {
  const [[activityId, state]] = ShzfProxy.re.activityMap;
  const reached = (taskId: number, state: TaskState) => ({ taskId, state, progress: 5n }) as never;
  state.setShzfTaskInfos([reached(10, TaskState.Finished), reached(20, TaskState.Achieved)]);
  state.setRechargeCountTaskInfo({ refId: 1, continuityDays: 2, rewardedCountIds: [11] } as never);
  state.setShzfExchangeInfoVO({ refId: 1, purchaseCount: 1 } as never);
  return activityId;
};

const tab = (index: number) => () => {
  void tapTab('ShzfMainView', index);
  return played();
};

export const ShzfMainView = played;
export const ShzfMainView$exchange = tab(1);
export const ShzfMainView$days = tab(2);
