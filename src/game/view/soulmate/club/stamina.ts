/** Checks whether the player has enough attempts and stamina for an outfit contest in a soulmate's story. */
import { eItem } from '../../../../core/defs/eItem';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import type { PointerEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';

export const [ENOUGH, TOO_FEW] = ['#57a74f', '#ea4d49'];

export const stamina = () => ItemUtils.getResItemNum(eItem.PHYSICAL);

export const buyStamina = (event?: PointerEvent) =>
  UIHelper.commonBuySelectDialog(eItem.PHYSICAL, eItem.SoulmateHoney, event);

/** Returns true if the player has enough attempts and stamina. Otherwise shows what is missing, and offers stamina. */
export function checkTipsPlay(playsLeft: number, count: number, event?: PointerEvent) {
  if (playsLeft <= 0) {
    UIHelper.showTips(Lang.m215);
    return false;
  }
  if (stamina() >= count) return true;
  UIHelper.showTips(Lang.p680);
  buyStamina(event);
  AppFacade.it.sendNotification(NotifyName.ITEM_NOT_ENOUGH, eItem.PHYSICAL);
  return false;
}
