/** The player's progress in one of the treasure tasks (周天进宝). */
import { BaseVO } from '../../framework/BaseVO';
import { TaskState } from '../../runtime/net/protocol/enums';

export class ZhouTianVO extends BaseVO {
  taskId = 0;
  progress = 0;
  state = TaskState.UnAccepted;
}
