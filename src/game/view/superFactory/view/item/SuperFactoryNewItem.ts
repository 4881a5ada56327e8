/** List entry for a factory that makes items: shows if it is locked, idle or at work, or has finished its items. */
import { Lang } from '../../../../../core/text/Lang';
import { StringUtil } from '../../../../../core/util/StringUtil';
import { RPMgr } from '../../../../../framework/RPMgr';
import { SuperFactoryNewItemUI } from '../../../../../gen/ui/ui/superFactory/item/SuperFactoryNewItemUI';
import { RPSuperFactoryPath } from '../../../../../model/superFactory/RPSuperFactoryPath';
import { SuperFactoryInfoVO } from '../../../../../model/superFactory/SuperFactoryInfoVO';
import type { SuperFactoryRef } from '../../../../../model/superFactory/SuperFactoryRefMgr';
import { SuperFactoryState } from '../../../../../runtime/net/protocol/enums';

/**
 * Draws a factory from either of two sources: the player's own factory object, which has a state
 * and a row, or a bare row, which has no state. `setData` first brings both to a common row and
 * state, then fills the labels, the lock and the badge. The table gives the text and colour of
 * each state.
 */
const states: Record<SuperFactoryState, [text: string, color: string]> = {
  [SuperFactoryState.free]: ['空闲', '#1f8a3c'],
  [SuperFactoryState.producing]: ['赶工中', '#8a6a4a'],
  [SuperFactoryState.canReceived]: ['可收取', '#b23a22'],
};

export class SuperFactoryNewItem extends SuperFactoryNewItemUI {
  setData(factory: SuperFactoryInfoVO | SuperFactoryRef, isSelected: boolean, isOpen: boolean) {
    // The check needs the class at run time, so `SuperFactoryInfoVO` can't become a type-only
    // import.
    const isHers = factory instanceof SuperFactoryInfoVO;
    const row = isHers ? factory.ref : factory;
    // A bare row counts as free. Its text can only be seen if `isOpen` is true.
    const [text, color] = states[isHers ? factory.state : SuperFactoryState.free];
    this.lbName.text = row?.name ?? '';
    this.imgFactory.skin = `ui/superFactory/new/factory_${factory.refId}.png`;
    this.imgFactory.gray = !isOpen;
    this.imgSelected.visible = isSelected;
    this.lbState.visible = isOpen;
    this.lbState.text = text;
    this.lbState.color = color;
    this.boxLock.visible = !isOpen;
    // The level in the lock text falls back to 0 if the factory has no row.
    this.lbLock.text = StringUtil.format(Lang.p37, row?.level ?? 0);
    RPMgr.setNode(this, RPSuperFactoryPath.itemPath(factory.refId), null, { right: 4, top: 4 });
  }
}
