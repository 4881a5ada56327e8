/**
 * Button for one reward in the club for paying players. Shows whether the reward is locked, ready to claim or claimed.
 */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { RPMgr } from '../../../../framework/RPMgr';
import { HouseEliteAccountbookItemUI } from '../../../../gen/ui/ui/houseElite/item/HouseEliteAccountbookItemUI';
import type { HouseEliteTaskRef } from '../../../../model/houseElite/HouseEliteActivityVO';
import { HouseEliteProxy } from '../../../../model/houseElite/HouseEliteProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { stateOf } from '../sub/HouseElitePage';

/**
 * Draws one reward slot from its task and the task's current state, and turns a tap into a
 * selection and, where possible, a claim. The selection is sent as a notification whose body type
 * is declared here, and the account book page reacts by showing that reward large. Slots are
 * reused: setData can give the same button another task, or none.
 */
declare global {
  interface NewsBodies {
    [NotifyName.HouseEliteSelect]: HouseEliteTaskRef;
  }
}

const { Achieved, Finished } = TaskState;

export class HouseEliteAccountbookItem extends HouseEliteAccountbookItemUI {
  override $varName = 'HouseEliteAccountbookItem';
  private task: HouseEliteTaskRef | undefined;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onTap);
  }

  /** Hides this control if `task` is undefined. */
  setData(task: HouseEliteTaskRef | undefined) {
    this.task = task;
    this.visible = !!task;
    if (!task) return;
    const state = stateOf(task.refId);
    // Only the first item of the reward gives the icon, even if the reward has several.
    this.imgIcon.skin = ItemUtils.design2itemList(task.reward)[0]?.getItemIcon() ?? '';
    this.lbPaid.text = StringUtil.format(Lang.x229, task.needCount);
    this.imgBg.skin = `ui/destiny/tmsd_0${state === Achieved ? 8 : 9}_1.png`;
    this.lbPaid.color = state === Achieved ? '#fff3d6' : '#5a3a22';
    // The mask covers claimed and locked rewards alike. The check mark or the lock on top tells
    // them apart, and any state besides Achieved and Finished counts as locked.
    this.imgMask.visible = state !== Achieved;
    this.imgGot.visible = state === Finished;
    this.imgLock.visible = state !== Achieved && state !== Finished;
    RPMgr.setIcon(state === Achieved, this);
  }

  private onTap(event: PointerEvent) {
    const { task } = this;
    if (!task) return;
    // Read again at the tap, since the state may have changed after the button was drawn.
    const state = stateOf(task.refId);
    // Sent in every state, so a claimed reward can still be selected, though the tap does nothing
    // more for it.
    EventCenter.eventAll(NotifyName.HouseEliteSelect, task);
    if (state === Achieved) {
      HouseEliteProxy.re.sendHouseEliteReward(task.refId);
    } else if (state !== Finished) {
      const [item] = ItemUtils.design2itemList(task.reward);
      if (item) ItemUtils.showCustomItemDetailWithLog(item, event);
    }
  }
}
