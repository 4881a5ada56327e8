/** List entry for a slot in which the player can save the layout of a room. */
import type { CmdHomeContentVO } from '../../../../../gen/proto/home_pb';
import { ManorPlanItemUI } from '../../../../../gen/ui/ui/manor/item/ManorPlanItemUI';
import { readContent } from '../../../../../model/manor/roomContent';
import type { Init } from '../../../../../runtime/net/protocol/protocol';

/**
 * Pairs a slot's type with the plan saved in it, or null if the slot is empty; `setData` draws
 * both cases.
 */
export type PlanSlot = [type: number, plan: Init<CmdHomeContentVO> | null];

export class ManorPlanItem extends ManorPlanItemUI {
  setData([type, plan]: PlanSlot) {
    // Without a plan name, type 0 invites the player to save here and other types read as empty.
    this.txtName.text = plan?.name ?? (type ? '空' : '存到这里');
    this.txtName.color = plan ? '#5a3a22' : '#b9a88a';
    this.txtState.text = plan ? `${readContent(plan.content).l.length}件家具` : '';
    // A missing or zero `contentId` leaves the number blank.
    this.txtNumber.text = plan?.contentId ? String(plan.contentId) : '';
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/common/row${selected ? '_on' : ''}.png`;
  }
}
