/** Binds the buttons of the city screen to the screens that they open. */
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Node, PointerEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import type { MainCityViewUI } from '../../../gen/ui/ui/mainCity/MainCityViewUI';
import { Localization } from '../../../login/localization/Localization';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { opener, opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { hasGm } from '../../../model/gm/hasGm';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { MainCityRollingProxy } from '../../../model/mainCity/MainCityRollingProxy';
import { VipProxy } from '../../../model/vip/VipProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { SdkUtils } from '../../../sdk/SdkUtils';

/**
 * Attaches tap handlers to the nodes of the city view, then sets which optional buttons are
 * visible and places the red points. Except for `boxMakeMoneySpeed`, taps go through the local
 * `on`, which hands the view to `ClickEffect.onTap` along with the node. Run this once for each
 * view: while `btnGm` is visible, a second run would subtract its width from the chat lines again.
 * `showVipButton` is separate, so that the VIP button can be updated later without binding
 * anything twice.
 */
export function bindCityButtons(view: MainCityViewUI) {
  const on = (node: Node, tapped: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, view, tapped);
  on(view.viewHead, (event) => {
    // If the feature is locked, `checkTipsOpen` itself shows how to unlock it, so there is no else
    // branch.
    if (OpenMgr.checkTipsOpen(eFnId.player)) ViewMgr.it.pushFrom(event.target, 'IdentityInfoView');
  });
  ClickEffect.register(view.boxMakeMoneySpeed);
  opens(view.boxMakeMoneySpeed, 'BuildingMakeMoneyDialog');
  on(view.txtIdentityName, opener('IdentityPreView'));
  on(view.txtIdentityName1, opener('BuildingNewStarCoffeeTableMainView'));
  on(view.viewMarketing, (event) => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWay.MARKETING_VIEW, event));
  on(view.boxVIP, openVip);
  on(view.imgMakeMoney, (event) => {
    // The flag is read at each tap, not when the button is bound, so a changed value takes effect
    // without reopening the city.
    const isFirst = CommonProxy.re.getJson('FirstOpenMakeMoneyTarget', true);
    ViewMgr.it.pushFrom(event.target, isFirst ? 'MakeMoneyFirstDialog' : 'MakeMoneyTargetDialog');
  });
  on(view.boxMakeTotalTarget, opener('MakeTotalTargetDialog'));
  on(view.boxFuncForeshow, opener('FuncForeshowDialog'));
  on(view.btnChongb, openRanks);
  on(view.btnGm, opener('GmView'));

  showVipButton(view);
  // Must be set before the chat lines are narrowed, because that step depends on whether this
  // button is visible.
  view.btnGm.visible = hasGm();
  // Make the chat preview narrower, so that the button doesn't cover its text.
  if (view.btnGm.visible) for (const line of view.boxChatPreview.children) (line as Node).width -= view.btnGm.width;
  Localization.showMainCityKefu(view.boxKefu);
  RPMgr.setNode(view.viewHead, RPPathMgr.prePath(eFnId.player), null, { right: -4, y: -4, isWay: true });
  RPMgr.setNode(view.tabRank, RPPathMgr.prePath(eFnId.ForwardRank), null, { right: 4, top: -4 });
  RPMgr.setNode(view.boxVIP, RPPathMgr.prePath(eFnId.vip), null, { right: -10, y: -12, isWay: true });
}

/** Shows the VIP button if VIP levels are unlocked. Runs again whenever the player unlocks a feature. */
export function showVipButton({ boxVIP }: MainCityViewUI) {
  // Unlocking VIP levels isn't enough: while `hideRecharge` is true, the button stays hidden.
  boxVIP.visible = OpenMgr.checkOpenId(eFnId.vip) && !SdkUtils.hideRecharge;
}

function openVip(event: PointerEvent) {
  CommonProxy.re.sendPlayerAppendInfoSave('VipGift', String(TimerUtils.serverTime));
  // `openVipDetailView` gets no event, so the tapped node is passed on here, before the screen
  // opens.
  BeMgr.it.bindView('VipDetailView', BeTransVO.create(event.target));
  VipProxy.re.openVipDetailView();
}

function openRanks() {
  // With an empty list, the length is 0 and the player gets a tip instead of a ranking screen
  // without contests.
  if (MainCityRollingProxy.re.rollingList.length) ViewMgr.it.pushByName('DyRankActivityNewView');
  else UIHelper.showTips(Lang.x233);
}
