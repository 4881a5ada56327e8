/**
 * List entry for a level with a welcome gift. Shows whether the player has claimed the gift, can claim it, or needs a
 * higher level.
 */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { EnterGameLevelItemUI } from '../../../../gen/ui/ui/enterGame/item/EnterGameLevelItemUI';
import { EnterGameProxy } from '../../../../model/enterGame/EnterGameProxy';
import type { EnterGameRewardsRef } from '../../../../model/enterGame/EnterGameRewardsRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';

export class EnterGameLevelItem extends EnterGameLevelItemUI {
  setData(row: EnterGameRewardsRef) {
    const { re } = EnterGameProxy;
    const isReady = re.canClaim(row);
    this.boxItem.setData(ItemUtils.design2itemList(row.reward)[0]);
    this.boxItem.setLabNumFontSize(40);
    this.lbLevel.text = StringUtil.format(Lang.x215, row.level);
    this.lbLevel.visible = !isReady;
    this.imgSelect.visible = this.imgReady.visible = isReady;
    this.imgMask.visible = this.imgTaken.visible = re.isClaimed(row.refId);
  }
}
