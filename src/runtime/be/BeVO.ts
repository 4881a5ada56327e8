/** Log record of a tap on a control. The next tap on the same control overwrites it. */
import { ObjPoolVO } from '../../framework/ObjPool';

export class BeVO extends ObjPoolVO {
  varName = '';
  /** Topmost screen when the player tapped. */
  viewName = '';
  viewId = 0;
  /** Names of the open screens from bottom to top, separated by ",". */
  viewList = '';
  /** Id of the tap. Requests and screens that follow from the tap are logged with the same id. */
  operationId = '';
  controlType = '';
  eventType = '';
  opTime = Number.NEGATIVE_INFINITY;
  /** Type and id of what the control shows, such as an item or a task. */
  f4 = '';
  logGuideId: string | number = '';
  cmdCode = '';
  fromType = '';

  override onRecycle() {
    Object.assign(this, empty);
  }
}

const empty = new BeVO();
