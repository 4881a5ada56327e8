/** The tab bar at the foot of the main city; a way shows once there is something at its end. */
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { type Button, type Image, NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { MainCityTabView3UI } from '../../../gen/ui/ui/mainCity/MainCityTabView3UI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { cityScreens } from './cityScreens';

export class MainCityTabScript extends MainCityTabView3UI {
  constructor() {
    super();
    for (const [tab, button] of this.tabs) {
      const screen = cityScreens[tab]?.name;
      if (button.parent) button.parent.visible = !screen || ViewMgr.it.isRegistered(screen);
      button.on(NodeEvent.Tap, this, () => EventCenter.event(NotifyName.MAIN_CITY_CHANGE_TAB, tab));
    }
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

  /** Lights the tab that the city shows. */
  refresh() {
    for (const [tab, , light] of this.tabs) light.visible = tab === Global.curMainCityTab;
  }
}
