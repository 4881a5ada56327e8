/** Tab bar at the bottom of the main city. */
import { eFnId } from '../../../core/defs/eFnId';
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { type Button, type Image, type Label, NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { MainCityTabView3UI } from '../../../gen/ui/ui/mainCity/MainCityTabView3UI';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { cityDoors } from './cityDoors';

/** Text colours for the current tab and for the others. */
const ON_GOLD = '#5a2a12';
const ON_LACQUER = '#fff3d6';
const doorFunctions = Object.values(cityDoors).map(({ fnId }) => fnId);

/** Paths of the badges that each tab shows. The tab of the main street shows those of all buildings there. */
const badges: Readonly<Record<MainCityTab, () => string[]>> = {
  [MainCityTab.Home]: () => [RPPathMgr.fnId(eFnId.leaf)],
  [MainCityTab.mainShop]: () => [RPPathMgr.fnId(eFnId.mainShop)],
  [MainCityTab.Building]: () => [eFnId.industry, ...doorFunctions].map(RPPathMgr.prePath),
  [MainCityTab.Bag]: () => [RPPathMgr.fnId(eFnId.bag)],
  [MainCityTab.Talent]: () => [RPTalentPath.basePath()],
  [MainCityTab.Mainline]: () => [MainlineProxy.re.getMainlineRPPath()],
};
/** Features that must be unlocked before a tab can be used. Until then, the tab is grey. */
const gates: Partial<Record<MainCityTab, eFnId>> = {
  [MainCityTab.Home]: eFnId.leaf,
  [MainCityTab.Talent]: eFnId.talent,
};

export class MainCityTabScript extends MainCityTabView3UI {
  constructor() {
    super();
    for (const [tab, button] of this.tabs) {
      for (const path of badges[tab]()) RPMgr.setNode(button, path, null, { isWay: true });
      button.on(NodeEvent.Tap, this, () => EventCenter.event(NotifyName.MAIN_CITY_CHANGE_TAB, tab));
    }
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, this.refresh);
  }

  override destroy() {
    EventCenter.ED.offAllCaller(this);
    super.destroy();
  }

  private get tabs(): readonly (readonly [tab: MainCityTab, button: Button, light: Image])[] {
    return [
      [MainCityTab.Home, this.btnHome, this.homeBg],
      [MainCityTab.mainShop, this.btnMainShop, this.mainShopBg],
      [MainCityTab.Building, this.btnMainCity, this.mainCityBg],
      [MainCityTab.Bag, this.btnBag, this.bagBg],
      [MainCityTab.Talent, this.btnRencai, this.rencaiBg],
      [MainCityTab.Mainline, this.btnZhuxian, this.zhuxianBg],
    ];
  }

  /** Highlights the current tab, and greys out tabs whose feature is still locked. */
  refresh() {
    for (const [tab, button, light] of this.tabs) {
      const gate = gates[tab];
      button.gray = !!gate && !OpenMgr.checkOpenId(gate);
      light.visible = tab === Global.curMainCityTab;
      const name = button.parent?.getChildByName<Label>('lbName');
      if (name) name.color = light.visible ? ON_GOLD : ON_LACQUER;
    }
  }
}
