/** A hub of offers, tab by tab, as if she had played for a while. */
import { sleep } from '../../src/core/util/sleep';
import type { ShzfMainViewUI } from '../../src/gen/ui/ui/shzf/ShzfMainViewUI';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { ShzfProxy } from '../../src/model/shzf/ShzfProxy';
import { TaskState } from '../../src/runtime/net/protocol/enums';

const played = () => {
  const [[activityId, state]] = ShzfProxy.re.activityMap;
  const reached = (taskId: number, state: TaskState) => ({ taskId, state, progress: 5n }) as never;
  state.setShzfTaskInfos([reached(10, TaskState.Finished), reached(20, TaskState.Achieved)]);
  state.setRechargeCountTaskInfo({ refId: 1, continuityDays: 2, rewardedCountIds: [11] } as never);
  state.setShzfExchangeInfoVO({ refId: 1, purchaseCount: 1 } as never);
  return activityId;
};

/** Once it stands, she taps on a tab. */
const tab = (index: number) => () => {
  void sleep(300).then(() => {
    const view = ViewMgr.it.getMediator('ShzfMainView')?.getViewComponent() as ShzfMainViewUI | undefined;
    if (view) view.listTab.selectedIndex = index;
  });
  return played();
};

export const ShzfMainView = played;
export const ShzfMainView$exchange = tab(1);
export const ShzfMainView$days = tab(2);
