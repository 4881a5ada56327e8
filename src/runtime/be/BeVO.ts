/** The last tap on one control. */
import { ObjPoolVO } from '../../framework/ObjPool';

export class BeVO extends ObjPoolVO {
  varName = '';
  /** The screen on top at the tap. */
  viewName = '';
  viewId = 0;
  /** The open screens, from bottom to top. */
  viewList = '';
  /** Joins the tap with all that came of it. */
  operationId = '';
  controlType = '';
  eventType = '';
  opTime = Number.NEGATIVE_INFINITY;
  /** What stands behind the control: an item, a task and the like, with its id. */
  f4 = '';
  logGuideId: string | number = '';
  cmdCode = '';
  fromType = '';

  override onRecycle() {
    Object.assign(this, empty);
  }
}

const empty = new BeVO();
