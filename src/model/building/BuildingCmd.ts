/**
 * Reacts to notifications about the player's shops: visitors who come or leave, and lucky cats that raise a shop's
 * income.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { Command } from '../../framework/Command';
import { callByName } from '../../framework/callByName';
import type { Notification } from '../../framework/Notification';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SdkUtils } from '../../sdk/SdkUtils';
import { BuildingProxy } from './BuildingProxy';
import { LuckyCatProxy } from './LuckyCatProxy';

/**
 * Ignores the notification's body and doesn't wait for the reply. The proxy is looked up on each
 * call, not when this module loads.
 */
const lookAgain = () => void BuildingProxy.re.sendBuildingRandomEventInfo();

/**
 * Bodies are untyped here, so each handler relies on the shape that the sender passes.
 */
const answers: Record<string, (body: any) => void> = {
  // The body must be an array with the shop first, because it is destructured by position.
  [NotifyName.REMOVE_RANDOM_EVENT]: ([building, event]) => BuildingProxy.re.removeBuildingEvent(building, event),
  [NotifyName.REFRESH_RANDOM_LIST_EVENT]: lookAgain,
  [NotifyName.RefreshNextFixedTime]: lookAgain,
  [CmdCode.BuildingBellReward]: (reward) => callByName('LuckyCatGetBell', 'show', reward),
  [NotifyName.IndustryLuckyCatOpen]: openLuckyCat,
};

function openLuckyCat(buildingRefId: number) {
  if (SdkUtils.hideRecharge) return;
  const cat = LuckyCatProxy.re.getLuckyCatVO(buildingRefId);
  // A missing cat counts like level 0: both open the unlock screen, while level 1 opens
  // `LuckyCatConsecrate`.
  ViewMgr.it.pushByName(cat?.catLevel ? 'LuckyCatConsecrate' : 'LuckyCatUnlock', buildingRefId);
}

export class BuildingCmd extends Command {
  override execute(notification: Notification) {
    // Names without an entry in `answers` are ignored.
    answers[notification.getName()]?.(notification.getBody());
  }
}
