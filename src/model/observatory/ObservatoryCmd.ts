/**
 * Opens the screen of a player's feast in the observatory activity (观星). Also asks players whether they want to hold a
 * feast, after they have won the activity's whole suit of clothes.
 */
import { ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import { Command } from '../../framework/Command';
import type { Notification } from '../../framework/Notification';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { DressUtil } from '../dress/DressUtil';
import type { ObservatoryFeastVO } from './ObservatoryFeastVO';
import { ObservatoryProxy } from './ObservatoryProxy';

export class ObservatoryCmd extends Command {
  override execute(notification: Notification) {
    if (notification.getName() === NotifyName.ObservatoryFeastOpenTips) this.ask(notification.getBody<string>());
    else this.open(notification.getBody<ObservatoryFeastVO | undefined>());
  }

  private ask(activityId: string) {
    const suitRefId = ObservatoryProxy.re.getRefMgr(activityId)?.getConfigRef()?.suitRefId ?? 0;
    const name = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId)?.name ?? '';
    const dress = () =>
      DressUtil.openDressMainViewObservatory(activityId, (clothes: number[], id: string) => this.begin(id, clothes));
    UIHelper.showGameTipsDialog({ content: StringUtil.format(Lang.m104, name), confirmCallback: dress });
  }

  /** Starts the player's feast, and closes the wardrobe. If the server refuses the request, the wardrobe stays open. */
  private async begin(activityId: string, clothes: readonly number[]) {
    await ObservatoryProxy.re.sendObservatoryFeastStart(activityId, clothes);
    ViewMgr.it.popByName('DressMainView');
  }

  private open(feast: ObservatoryFeastVO | undefined) {
    if (feast) ViewMgr.it.pushByName('ObservatoryFeast', feast);
    else UIHelper.showTips(Lang.m112);
  }
}
