/**
 * Opens another player's shops, so that the player can send a flower basket as a present. If that isn't possible, shows
 * why.
 */
import { ECommonState } from '../../../core/defs/ECommonState';
import { Lang } from '../../../core/text/Lang';
import type { Node } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { FriendProxy } from '../../../model/friend/FriendProxy';

export async function bringBasket(playerId: number, serverId: number, from: Node) {
  const state = IndustryProxy.re.getFlowerInfoVO().isGiveState(playerId);
  if (state === ECommonState.Already) return UIHelper.showTips(Lang.w59);
  if (state === ECommonState.No) return UIHelper.showTips(Lang.w60);
  // If this request fails, the client shows an error message by itself.
  const shops = await FriendProxy.re.sendOtherBuildInfo(playerId, serverId).catch(() => null);
  if (!shops) return;
  const shop = IndustryProxy.re.getCanGiveflowerIndustry(shops.effectInfo, shops.industry);
  if (!shop) return UIHelper.showTips(Lang.w65);
  ViewMgr.it.pushFrom(from, 'IndustryViewOthers', [shops, shop]);
}
