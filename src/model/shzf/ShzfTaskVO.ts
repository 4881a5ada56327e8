/** The player's progress in one task of the fortune festival (四海招福), a timed activity. */
import { BaseMsgVO } from '../../framework/BaseMsgVO';
import type { TaskState } from '../../runtime/net/protocol/enums';

export class ShzfTaskVO extends BaseMsgVO {
  declare readonly taskId: number;
  declare readonly state: TaskState;
  declare readonly progress: number;
}
