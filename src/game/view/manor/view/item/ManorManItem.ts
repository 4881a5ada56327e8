/** Button for a soulmate beside the manor's map. It names the room where the soulmate lives. */
import { ManorManItemUI } from '../../../../../gen/ui/ui/manor/item/ManorManItemUI';
import { ManorNpcIconPath } from '../../../../../model/manor/ManorEnum';
import { ManorProxy } from '../../../../../model/manor/ManorProxy';
import type { SoulmateRef } from '../../../../../model/soulmate/config/SoulmateRefMgr';
import { SoulmateProxy } from '../../../../../model/soulmate/SoulmateProxy';

/**
 * Joins two lookups: the portrait and its grey state go by `refId`, but the room goes by `index`,
 * so callers must pass the position that `hasShowNpc` expects.
 */
export class ManorManItem extends ManorManItemUI {
  override $varName = 'ManorManItem';

  setData({ refId, name }: SoulmateRef, index: number) {
    const areaId = ManorProxy.re.hasShowNpc(index);
    // Ids count from 1 and the array from 0, so `refId` 3 takes element 2.
    this.imgIcon.skin = ManorNpcIconPath[refId - 1] ?? '';
    this.imgIcon.gray = !SoulmateProxy.re.isHasSoulmate(refId);
    this.txtName.text = name;
    // An area of 0 or less counts as no room.
    this.imgSelect.visible = this.imgRoom.visible = areaId > 0;
    this.roomName.text = ManorProxy.re.getName(areaId);
  }
}
