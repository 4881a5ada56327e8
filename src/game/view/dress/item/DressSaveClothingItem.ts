/**
 * List entry for a garment of an outfit that was copied from another player. A lock shows that the player doesn't own
 * it.
 */
import type { ClothingRef } from '../../../../core/config/ClothingRefMgr';
import { GameUtil } from '../../../../core/util/GameUtil';
import { DressSaveClothingItemUI } from '../../../../gen/ui/ui/dress/item/DressSaveClothingItemUI';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { DressLabelItem } from './DressLabelItem';
import { DressStyleItem } from './DressStyleItem';

/**
 * Fills the whole entry from one garment in `setData`, while `select` touches nothing but the
 * selection mark, so the highlight can move without a refill. A single ownership test drives both
 * the grey icon and the lock, so the two can't disagree.
 */
export class DressSaveClothingItem extends DressSaveClothingItemUI {
  override $varName = 'DressSaveClothingItem';

  setData(garment: ClothingRef) {
    // A count of 0 gives a grey icon and a visible lock; 1 or more gives neither.
    const isOwned = ItemUtils.getResItemNum(garment.refId) > 0;
    this.lbName.text = garment.name;
    DressUtil.setStar(this.viewStar, garment, true);
    DressHelper.putClothes(garment.refId, this.boxIcon);
    this.boxIcon.gray = !isOwned;
    this.imgLock.visible = !isOwned;
    GameUtil.setList(this.listStyle, DressUtil.getStyleRefById(garment.mainStyleRefId), DressStyleItem);
    GameUtil.setList(this.listLabel, DressUtil.getLabelList(garment), DressLabelItem);
  }

  select(selected: boolean) {
    this.imgSelect.visible = selected;
  }
}
