/** Lets a test player play the lantern fair (走马灯会), a timed activity, to check which items players can earn there. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import type { Earnings } from './Earnings';

export const earnings: Earnings = {
  async [eGetWay.CYCLICITY_ACTIVITY](her) {
    for (const { activityId, activity } of her.rounds(CmdEnumActivityType.CyclicityActivity)) {
      const { cyclicityActivityTaskRef: tasks = [] } = activity.tables;
      her.fulfil(tasks.map(({ finishCondition }) => JSON.parse(finishCondition)));
      for (const { refId } of tasks) await her.ask(CmdCode.CyclicityActivityTakeTaskReward, { activityId, refId });
    }
  },
};
