/** How far the player is with one of the tasks for treasure. */
import { BaseVO } from '../../framework/BaseVO';
import { TaskState } from '../../runtime/net/protocol/enums';

export class ZhouTianVO extends BaseVO {
  taskId = 0;
  progress = 0;
  state = TaskState.UnAccepted;
}
