/**
 * List entry for an intimacy level and its reward. The level shows how close a soulmate is to the player, and is
 * reached, in progress or locked.
 */
import { Lang } from '../../../../../core/text/Lang';
import { StringUtil } from '../../../../../core/util/StringUtil';
import { SoulmateIntimacyRewardItemUI } from '../../../../../gen/ui/ui/soulmate/view/item/SoulmateIntimacyRewardItemUI';
import { ItemUtils } from '../../../../../model/item/ItemUtils';
import type { SoulmateIntimacyLevelRef } from '../../../../../model/soulmate/config/SoulmateIntimacyLevelRefMgr';

export class SoulmateIntimacyRewardItem extends SoulmateIntimacyRewardItemUI {
  override $varName = 'SoulmateIntimacyRewardItem';

  setData({ refId, name, targetIntimacy, reward }: SoulmateIntimacyLevelRef, isLocked: boolean, intimacy: number) {
    const isReached = targetIntimacy <= intimacy;
    this.heart.visible = this.hboxValue.visible = !isReached && !isLocked;
    this.imgLock.visible = isLocked;
    this.imgReceive.visible = isReached;
    this.item.setData(ItemUtils.design2itemList(reward)[0]);
    this.labName.text = name;
    this.lblLevel.text = StringUtil.format(Lang.p37, refId);
    if (!this.heart.visible) return;
    this.heart.update(intimacy / targetIntimacy, false);
    this.lblValue.text = String(intimacy);
    this.lblMax.text = `/${targetIntimacy}`;
  }
}
