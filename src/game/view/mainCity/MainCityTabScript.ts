/** The tab bar at the foot of the main city; a way shows once there is something at its end. */
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { type Button, type Image, type Label, NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { MainCityTabView3UI } from '../../../gen/ui/ui/mainCity/MainCityTabView3UI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { cityScreens } from './cityScreens';

const ON_GOLD = '#5a2a12';
const ON_LACQUER = '#fff3d6';

export class MainCityTabScript extends MainCityTabView3UI {
  constructor() {
    super();
    for (const [tab, button] of this.tabs) {
      const { name: screen, fnId } = cityScreens[tab] ?? {};
      if (fnId) RPMgr.setNode(button, RPPathMgr.prePath(fnId));
      if (button.parent) button.parent.visible = !screen || ViewMgr.it.isRegistered(screen);
      button.on(NodeEvent.Tap, this, () => EventCenter.event(NotifyName.MAIN_CITY_CHANGE_TAB, tab));
    }
  }

  override destroy() {
    if (!this.destroyed) for (const [, button] of this.tabs) RPMgr.release(button);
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

  /** Lights the tab that the city shows. */
  refresh() {
    for (const [tab, button, light] of this.tabs) {
      light.visible = tab === Global.curMainCityTab;
      const name = button.parent?.getChildByName<Label>('lbName');
      if (name) name.color = light.visible ? ON_GOLD : ON_LACQUER;
    }
  }
}
