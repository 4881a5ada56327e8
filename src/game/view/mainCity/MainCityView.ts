/** The main city: where the player stands after the login, and whenever every other screen is closed. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { REQ } from '../../../core/defs/classes';
import { eItem } from '../../../core/defs/eItem';
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Image, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Notification } from '../../../framework/Notification';
import { MainCityViewUI } from '../../../gen/ui/ui/mainCity/MainCityViewUI';
import { BaseTabMediator, type SubClass } from '../../../mg/view/common/BaseTabMediator';
import { ELayerType } from '../../../mg/view/common/ELayerType';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { incomePerMinute } from '../../../model/player/incomePerMinute';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { cityScreens } from './cityScreens';

interface CityPart {
  /** The page that shows it; what is not built yet leaves the view of the place. */
  page: string;
  place: string;
}

const parts: Partial<Record<MainCityTab, CityPart>> = {
  [MainCityTab.Home]: { page: 'HomeView', place: 'garden' },
  [MainCityTab.mainShop]: { page: 'MainHallView', place: 'maincity_bg_01' },
  [MainCityTab.Building]: { page: 'MainShopView', place: 'maincity_bg_02' },
};

/** Ranks up to each of these share a band and its colour. */
const IDENTITY_TAG: readonly (readonly [upTo: number, skin: string, stroke: string])[] = [
  [6, 'ui/main/fontui_main_img_title_01.png', '#34a7a2'],
  [11, 'ui/main/fontui_main_img_title_02.png', '#5895d6'],
  [16, 'ui/main/fontui_main_img_title_03.png', '#f87070'],
  [Number.POSITIVE_INFINITY, 'ui/main/fontui_main_img_title_04.png', '#d1881f'],
];

const TICK_SECONDS = 5;
const SWAY = { angle: 4, ms: 2400 };

export class MainCityView extends BaseTabMediator<MainCityViewUI> {
  static override readonly NAME = 'MainCityView';

  /** What all shops earn in a minute. */
  private _dollarNum = 0;

  override init() {
    this.setViewComponent(new MainCityViewUI());
  }

  override getLayerType() {
    return ELayerType.MainUI;
  }

  override dealArgs(args: unknown) {
    return super.dealArgs(args ?? TabArgs.create({ tabIndex: MainCityTab.mainShop }));
  }

  override getSubNameList() {
    return Object.values(parts).map(({ page }) => (REQ(page) as SubClass | undefined) ?? null);
  }

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTop];
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.viewRes2.dataSource = eItem.DOLLAR;
    view.viewRes3.dataSource = eItem.SOUL_JADE;
    view.viewRes4.dataSource = eItem.GOD_JADE;
    EventCenter.ED.on(NotifyName.MAIN_CITY_CHANGE_TAB, this, this.onChangeTab);
    EventCenter.ED.on(NotifyName.FIGHT_ATTR_CHANGE, this, this.fightAttrChange);
    EventCenter.ED.on(NotifyName.ITEM_FREQUENTLY_CHANGED, this, this.showMoney);
    EventCenter.ED.on(NotifyName.SHOW_MAIN_CITY_EFFECT, this, this.showEffect);
    this.updatePlayerInfo();
    this.fightAttrChange();
    timer.loop(TICK_SECONDS * 1000, this, this.dollarRefresh);
    this.showEffect();
    sway(view.imgLantern1, SWAY.angle);
    sway(view.imgLantern2, -SWAY.angle);
  }

  override collectGuideNode() {
    const { view } = this;
    const { btnHome, btnMainShop, btnMainCity, btnRencai, btnZhuxian } = view.vTabBtnComponent;
    this.setGuideUI(CGuideUid.uid1, btnHome);
    this.setGuideUI(CGuideUid.uid12, btnZhuxian);
    this.setGuideUI(CGuideUid.uid102, btnMainShop);
    this.setGuideUI(CGuideUid.uid103, btnMainCity);
    this.setGuideUI(CGuideUid.uid154, btnRencai);
    this.setGuideUI(CGuideUid.uid155, view.viewHead);
  }

  private showEffect() {
    UIHelper.topTobottom(this.view.boxTop);
    UIHelper.bottomToTop(this.view.vTabBtnComponent);
  }

  // ---- the player

  override listNotificationInterests() {
    return [CmdCode.PlayerBc, CmdCode.PlayerRename, CmdCode.ChangePlayerPersonality, NotifyName.MAIN_CITY_CHANGE_TAB];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === NotifyName.MAIN_CITY_CHANGE_TAB) {
      const [tab, extra] = notification.getBody<[MainCityTab, unknown]>();
      void this.onChangeTab(tab, extra);
      return;
    }
    this.updatePlayerInfo();
    this.fightAttrChange();
  }

  private updatePlayerInfo() {
    const { view } = this;
    const { nickname, level, identityRefId, avatarId, avatarFrameId } = GlobalData.player;
    view.txtUserName.text = nickname;
    const identity = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId);
    if (!identity) return;
    const [, skin, stroke] = IDENTITY_TAG.find(([upTo]) => identityRefId <= upTo) ?? IDENTITY_TAG[0];
    view.txtIdentityName.text = identity.name;
    view.txtIdentityName.strokeColor = stroke;
    view.imgIdentity.skin = skin;
    view.lbLv.text = String(level);
    view.headItem.setDataById(avatarId, avatarFrameId);
  }

  // ---- the income

  private fightAttrChange() {
    this._dollarNum = incomePerMinute();
    this.view.txtProfit.text = `${MathUtil.brief(this._dollarNum)}/${Lang.p159}`;
  }

  /** The money grows between two words of the server, which stay the truth. */
  private dollarRefresh() {
    ItemProxy.re.setItemNum(eItem.DOLLAR, Math.floor((this._dollarNum / 60) * TICK_SECONDS));
  }

  private showMoney() {
    this.view.viewRes2.dataSource = eItem.DOLLAR;
  }

  // ---- the tabs

  /** Some senders add what the screen behind the tab shall open with. */
  private async onChangeTab(tab: MainCityTab, extra?: unknown) {
    const screen = cityScreens[tab];
    if (!screen) {
      ViewMgr.it.popAllWithoutMainUI();
      this.changeTab(tab);
      return;
    }
    if (screen.fnId && !OpenMgr.checkTipsOpen(screen.fnId)) return;
    await screen.prepare?.();
    ViewMgr.it.pushByName(screen.name, screen.args?.(extra));
  }

  override onTabChanged(_previous: number, tab: MainCityTab) {
    Global.curMainCityTab = tab;
    this.setBg(PathUtil.getBgJpg(parts[tab]?.place ?? ''));
    this.view.boxTop.visible = tab !== MainCityTab.Home;
    this.view.vTabBtnComponent.refresh();
  }
}

/** Like something that hangs in a light wind. */
function sway(lantern: Image, angle: number) {
  lantern.rotation = -angle;
  Tween.to(lantern, { rotation: angle }, SWAY.ms, { ease: 'sineInOut', repeat: true, yoyo: true });
}
