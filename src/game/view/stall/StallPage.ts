/**
 * Shared parts of the large screens for stalls (摆摊), where players earn items. These parts are the numbers at the top,
 * the chat, and the buttons for rules, leaderboards, shop and battle reports.
 */
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { eSysType } from '../../../core/defs/eSysType';
import type { Node, PointerEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { opener } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { RPStallPath } from '../../../model/stall/RPStallPath';
import { StallProxy } from '../../../model/stall/StallProxy';
import { ChatChannel } from '../../../runtime/net/protocol/enums';
import { ChatKFActPreview } from '../chat/ChatKFActPreview';
import type { TitleResInfoItem } from '../common/item/TitleResInfoItem';

interface StallPageView extends Node {
  viewRes1: TitleResInfoItem;
  viewRes2: TitleResInfoItem;
  viewRes3: TitleResInfoItem;
  btnAdd: Node;
  btnHelp: Node;
  btnRank: Node;
  btnShop: Node;
  btnHistory: Node;
  boxChat: Node;
}

const counted = [eItem.STALL_STRENGTH, eItem.STALL_ITEM, eItem.DIAMONDS];

/**
 * Sets up the numbers at the top, the buttons and the chat of a screen for stalls.
 * `place` says which screen it is: 1 is the list of areas, 2 is a street, and 3 is the cross-server market.
 */
export function buildStallPage(view: StallPageView, screen: string, place: number) {
  [view.viewRes1, view.viewRes2, view.viewRes3].forEach((counter, index) => {
    counter.dataSource = counted[index];
  });
  const on = (node: Node, tapped: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, view, tapped);
  on(view.btnAdd, (event) => StallProxy.re.buyStallStrength(event));
  on(view.btnHelp, () => UIHelper.showSysDescView(eSysType.Stall));
  on(view.btnRank, opener('StallRankNewView'));
  on(view.btnHistory, opener('StallHistoryView'));
  on(view.btnShop, (event) => ShopProxy.re.openShopViewById(eShopId.StallShop, screen, null, event));
  RPMgr.setNode(view.btnHistory, RPStallPath.historyPath(place));
  const chat = view.boxChat.addComponent(ChatKFActPreview);
  chat.channels = [ChatChannel.kuaFuStall, ChatChannel.Guild];
  chat.flush();
}
