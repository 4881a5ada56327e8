/** Asks the player to confirm the price of a soulmate card's next level, then unlocks the level. */
import { Lang } from '../../../../core/text/Lang';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { SoulmateCardLevelRef } from '../../../../model/soulmate/config/SoulmateCardLevelRefMgr';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';

export function payForLevel(card: SoulmateCardVO, row: SoulmateCardLevelRef) {
  const [cost] = ItemUtils.design2itemList(row.cost);
  UIHelper.showSoulmateMeetConfirmDialog(cost, () => {
    if (cost.getBagCount() >= cost.count) SoulmateProxy.re.sendSoulmateCardLevelUnlock(card.cardRefId);
    else UIHelper.showTips(cost.itemName + Lang.p169);
  });
}
