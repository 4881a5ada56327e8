/** Main city: opens after the login, and stays open below all other screens. Its tabs lead to all features. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Second } from '../../../core/defs/Constants';
import { DynamicActivityNames } from '../../../core/defs/DynamicActivityNames';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { HtmlTextUtil } from '../../../core/util/HtmlTextUtil';
import type { ItemCountChangedVO } from '../../../core/util/ItemCountChangedVO';
import { MathUtil } from '../../../core/util/MathUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { clock, type Node, timer } from '../../../engine';
import { attempt } from '../../../framework/attempt';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ChatDialogViewUI } from '../../../gen/ui/ui/chat/ChatDialogViewUI';
import { GuildMainViewUI } from '../../../gen/ui/ui/guild/GuildMainViewUI';
import { HomeViewUI } from '../../../gen/ui/ui/mainCity/HomeViewUI';
import { MainCityViewUI } from '../../../gen/ui/ui/mainCity/MainCityViewUI';
import { MainShopViewUI } from '../../../gen/ui/ui/mainCity/MainShopViewUI';
import { BaseTabMediator, type SubClass } from '../../../mg/view/common/BaseTabMediator';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { ELayerType } from '../../../mg/view/common/ELayerType';
import { buildAhead, dropAhead } from '../../../mg/view/common/layoutsAhead';
import type { PlainScreen } from '../../../mg/view/common/screenArgs';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { ChangeProxy } from '../../../model/change/ChangeProxy';
import { DressProxy } from '../../../model/dress/DressProxy';
import { FuncOpenProxy } from '../../../model/funcOpen/FuncOpenProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { IdentityProxy } from '../../../model/identity/IdentityProxy';
import { IdentityUtil } from '../../../model/identity/IdentityUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { MainCityRollingProxy } from '../../../model/mainCity/MainCityRollingProxy';
import { TeshanProxy } from '../../../model/partner/TeshanProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { incomePerMinute } from '../../../model/player/incomePerMinute';
import { CustomerProxy } from '../../../model/service/CustomerProxy';
import { ResultsLagMgr } from '../../../model/session/ResultsLagMgr';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { LoadManager } from '../../../runtime/assets/LoadManager';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TabActivityRank } from '../activityRank/TabActivityRank';
import { MainHallView } from '../building/MainHallView';
import { ChangeTip } from '../change/ChangeTip';
import { ChatPreviewView } from '../chat/ChatPreviewView';
import { WidgetGuildFeast } from '../guildFeast/WidgetGuildFeast';
import { LimitGiftIconItem } from '../limitGift/item/LimitGiftIconItem';
import { NewHandGiftIcon } from '../newHandGift/NewHandGiftIcon';
import { WidgetRedpacket } from '../redpacket/WidgetRedpacket';
import { MainTaskView } from '../task/MainTaskView';
import { CityIcons } from './CityIcons';
import { CityTargets } from './CityTargets';
import { bindCityButtons, showVipButton } from './cityButtons';
import { iconNews, popUps } from './cityNews';
import { cityScreens } from './cityScreens';
import { HomeView } from './HomeView';
import { MainCityRollingWidget } from './MainCityRollingWidget';
import { MainShopView } from './MainShopView';
import { MainTaskOffers } from './MainTaskOffers';
import { MarketingIcon } from './MarketingIcon';
import { SevenSignBubble } from './SevenSignBubble';

declare global {
  interface NewsBodies {
    [NotifyName.MAIN_CITY_CHANGE_TAB]: [tab: MainCityTab, from?: string];
  }
}

const pages: Partial<Record<MainCityTab, SubClass>> = {
  [MainCityTab.Home]: HomeView,
  [MainCityTab.mainShop]: MainHallView,
  [MainCityTab.Building]: MainShopView,
};

/**
 * Controls of other features on the city screen. Each key is the name of the box in the layout that contains the
 * control.
 */
const widgets = {
  viewTask: MainTaskView,
  viewMarketing: MarketingIcon,
  uiRolling: MainCityRollingWidget,
  changeTip: ChangeTip,
  tabRank: TabActivityRank,
  limitGiftIconItem: LimitGiftIconItem,
  newHandGiftIcon: NewHandGiftIcon,
  boxChatPreview: ChatPreviewView,
  viewRedpacket: WidgetRedpacket,
  viewGuildFeast: WidgetGuildFeast,
} satisfies Partial<Record<keyof MainCityViewUI, new () => Widget>>;

/** Layouts that are built in advance, because most players open these screens soon after the login. */
const SOON = [HomeViewUI, MainShopViewUI, ChatDialogViewUI, GuildMainViewUI];

/** Picture and outline colour of the player's merchant rank, for all ranks up to `upTo`. */
const IDENTITY_TAG: readonly (readonly [upTo: number, skin: string, stroke: string])[] = [
  [6, 'ui/main/fontui_main_img_title_01.png', '#34a7a2'],
  [11, 'ui/main/fontui_main_img_title_02.png', '#5895d6'],
  [16, 'ui/main/fontui_main_img_title_03.png', '#f87070'],
  [Number.POSITIVE_INFINITY, 'ui/main/fontui_main_img_title_04.png', '#d1881f'],
];

/** Seconds between two updates of the player's coins. */
const TICK_SECONDS = 5;
const CHANGE_TIP_TIME = 15 * Second;
const CLOTHES_DELAY = 500;
/** The city screen shows no message when the player gets these items, because other screens show their number. */
const SILENT_ITEMS: readonly number[] = [eItem.DAILY_POINT, eItem.ACHIEVEMENT_POINT];

type Widget = Node & { dispose?(): void; update?(): void; stopAuto?(): void; setRollingData?(list: unknown): void };

export class MainCityView extends BaseTabMediator<MainCityViewUI> {
  static override readonly NAME = 'MainCityView';
  override readonly layout = MainCityViewUI;

  /** Coins that all shops together earn in a minute. */
  private _dollarNum = 0;
  /** Time when the number of coins was last updated, either by the server or by adding the income. */
  private countedAt = clock.now();
  private _oldBattlePower = 0;
  private _oldClothingNum = 0;
  /** Argument of the last tab change, such as the name of the screen from which the player came. */
  private _from: unknown = null;
  private icons!: CityIcons;
  private targets!: CityTargets;
  private bubble!: SevenSignBubble;
  private offers!: MainTaskOffers;
  private readonly widgets = new Map<keyof typeof widgets, Widget>();

  override getLayerType() {
    return ELayerType.MainUI;
  }

  override dealArgs(args: unknown) {
    return super.dealArgs(args ?? TabArgs.create({ tabIndex: MainCityTab.mainShop }));
  }

  /** Adds no second background. The layout has a plain one, which is visible until the ground of the street has loaded. */
  override addDefaultBg() {}

  override getSubNameList() {
    return Object.values(pages);
  }

  // ---- opening and closing

  override onInitUI() {
    const { view } = this;
    const { boxTop, panelLeft, boxMakeMoney, viewMarketing, tabRank } = view;
    const gifts = [view.limitGiftIconItem, view.newHandGiftIcon];
    this.fitItemsTopHeight = [boxTop, panelLeft, boxMakeMoney, viewMarketing, ...gifts, tabRank];
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.viewRes2.dataSource = eItem.DOLLAR;
    view.viewRes3.dataSource = eItem.SOUL_JADE;
    view.viewRes4.dataSource = eItem.GOD_JADE;
    this.placeWidgets();
    this.icons = new CityIcons(view);
    this.targets = new CityTargets(view);
    this.bubble = new SevenSignBubble(view, this.icons);
    this.offers = new MainTaskOffers();
    bindCityButtons(view);
    this.listen();
    this._oldBattlePower = staffPower();
    this._oldClothingNum = clothingScore();
    const first = [
      () => FuncOpenProxy.re.showWaitingDialog(),
      () => this.updatePlayerInfo(),
      () => this.fightAttrChange(),
      () => this.updatePower(),
      () => this.updateClothing(),
      () => this.updateRolling(),
      () => CustomerProxy.re.checkVipCustomer(),
    ];
    // An error in one feature must not keep the city from opening.
    for (const step of first) attempt<unknown>(step);
    timer.loop(TICK_SECONDS * Second, this, this.dollarRefresh);
    timer.once(Second, this, () => EventCenter.eventAll(NotifyName.BUILDING_STAR_OPEN_AUDITION));
    timer.frameOnce(2, this, () => TeshanProxy.re.showPtvqMainSVDialog());
    timer.once(Second, this, buildAhead, [SOON]);
    timer.once(3 * Second, this, () => LoadManager.ins().loadRest());
  }

  override onClose() {
    for (const part of [this.icons, this.bubble, this.offers]) part.dispose();
    for (const widget of this.widgets.values()) widget.dispose?.();
    dropAhead();
    super.onClose();
  }

  private placeWidgets() {
    for (const [name, Type] of Object.entries(widgets) as [keyof typeof widgets, new () => Widget][]) {
      const widget = attempt(() => new Type());
      const box: Node = this.view[name];
      box.visible = !!widget;
      if (widget) this.widgets.set(name, box.addChild(widget));
    }
    this.view.changeTip.visible = false;
  }

  private listen() {
    const { ED } = EventCenter;
    ED.on(NotifyName.MAIN_CITY_CHANGE_TAB, this, this.onChangeTab);
    ED.on(NotifyName.FIGHT_ATTR_CHANGE, this, this.fightAttrChange);
    ED.on(NotifyName.FIGHT_ATTR_CHANGE_TIP, this, this.showIncomeRise);
    ED.on(NotifyName.ITEM_COUNT_CHANGED, this, this.onItemChanged);
    ED.on(NotifyName.SHOW_MAIN_CITY_EFFECT, this, this.showEffect);
    ED.on(NotifyName.FIRE_WORKS_EFFECT_VIEW_START, this, () => this.showLeftIcons(false));
    ED.on(NotifyName.FIRE_WORKS_EFFECT_VIEW_END, this, () => this.showLeftIcons(true));
    ED.on(NotifyName.MAIN_CITY_OPEN_WEI_XIN_VIEW, this, () => this.invite('WelfareWeiXinPushDialog'));
    ED.on(NotifyName.MAIN_CITY_OPEN_WEI_BO_VIEW, this, () => this.invite('WelfareWeiBoPushDialog'));
    const iconEvents = [
      NotifyName.MAIN_CITY_UPDATE_ICON,
      NotifyName.FUC_OPEN_NEW,
      NotifyName.QUESTION_RED_POINT_REFRESH,
      DynamicActivityNames.ACTIVITY_ALL_REFRESH,
      DynamicActivityNames.ACTIVITY_ADD,
      DynamicActivityNames.ACTIVITY_REMOVE,
    ];
    for (const event of iconEvents) ED.on(event, this, this.updateIconLater);
  }

  /** Invites the player to follow the game on social media. Waits while a battle or the story is open. */
  private invite(screen: PlainScreen) {
    if (IdentityProxy.re.checkWaitingShow()) timer.once(Second, this, this.invite, [screen]);
    else DialogViewManager.ins().pushOffer(screen);
  }

  /** Slides the controls into view after `super.onRegister()` has set their final positions. */
  override onRegister() {
    super.onRegister();
    this.showEffect();
  }

  private showEffect() {
    const { view } = this;
    UIHelper.topTobottom(view.boxTop);
    for (const gift of [view.limitGiftIconItem, view.newHandGiftIcon]) UIHelper.rightToLeft(gift);
    for (const node of [view.boxMakeMoney, view.viewMarketing, view.viewTask]) UIHelper.leftToRightRelative(node);
    UIHelper.bottomToTop(view.vTabBtnComponent);
  }

  override setVisible(visible: boolean) {
    super.setVisible(visible);
    EventCenter.eventAll(visible ? NotifyName.RECOVER_MAINHALL_ANI : NotifyName.PAUSE_MAINHALL_ANI);
    if (visible) {
      this.updateRolling();
      ResultsLagMgr.it.lag(this, this.showReached);
      this.offers.checkAutoOpen(this._from);
      this._from = null;
      return;
    }
    this.widgets.get('uiRolling')?.stopAuto?.();
    this.view.uiRolling.visible = false;
  }

  /** Shows new merchant ranks and new features that had to wait while a battle or the story was open. */
  private showReached() {
    if (!IdentityProxy.re.checkWaitingShow()) IdentityUtil.showWaitingLevelUp();
  }

  // ---- controls for the guide and other screens

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid1, () => this.getHomeItem());
    this.setGuideUI(CGuideUid.uid12, () => this.getMainlineItem());
    this.setGuideUI(CGuideUid.uid28, () => this.widgets.get('viewTask'));
    this.setGuideUI(CGuideUid.uid102, () => this.getMainShop());
    this.setGuideUI(CGuideUid.uid103, () => this.getMainCity());
    this.setGuideUI(CGuideUid.uid154, () => this.getTalentItem());
    this.setGuideUI(CGuideUid.uid155, () => this.view.viewHead);
  }

  getHomeItem = () => this.view.vTabBtnComponent.btnHome;
  getMainShop = () => this.view.vTabBtnComponent.btnMainShop;
  getMainCity = () => this.view.vTabBtnComponent.btnMainCity;
  getBagItem = () => this.view.vTabBtnComponent.btnBag;
  getTalentItem = () => this.view.vTabBtnComponent.btnRencai;
  getMainlineItem = () => this.view.vTabBtnComponent.btnZhuxian;
  getMainlineItem1 = () => this.getMainlineItem();

  /** Stage coordinates to which the icon of a new feature flies; null if the city has no button for the feature. */
  funcPoint: CityIcons['funcPoint'] = (row) => this.icons.funcPoint(row);

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...popUps,
    ...onAny(iconNews, () => this.updateIconLater()),
    [NotifyName.MAIN_CITY_CHANGE_TAB]: ([tab, from]) => this.onChangeTab(tab, from),
    ...onAny([CmdCode.PlayerRename, CmdCode.ChangePlayerPersonality, CmdCode.BuildingStarLevelUp], () =>
      this.updatePlayerInfo(),
    ),
    [CmdCode.PlayerBc]: () => {
      this.updatePlayerInfo();
      this.fightAttrChange();
    },
    [CmdCode.ItemBc]: (changed) => {
      if (changed?.includes(eItem.DOLLAR)) this.countedAt = clock.now();
      this.updatePlayerInfo();
      timer.once(CLOTHES_DELAY, this, this.updateClothing);
    },
    ...onAny(
      [CmdCode.TalentPowerBc, NotifyName.postCloseTalentBattleView, NotifyName.postCloseTalentTrainingDialog],
      () => this.updatePower(),
    ),
    [CmdCode.TalentProficiencyLevelUp]: () => this.fightAttrChange(),
    ...onAny([CmdCode.DollarRewardInfo, CmdCode.DollarRewardTake, CmdCode.DollarRewardInfoBc], () =>
      this.targets.updateMakeMoney(),
    ),
    [NotifyName.postBuildingMakeMoney]: () => this.targets.drawMakeMoney(),
    [CmdCode.TaskInfoVobc]: () => {
      this.updateIconLater();
      this.offers.checkGift();
    },
    [NotifyName.ChangeRankTip]: () => {
      if (Global.curMainCityTab === MainCityTab.Building) this.widgets.get('changeTip')?.update?.();
    },
    [NotifyName.MAIN_CITY_ROLLING]: () => this.isVisible() && timer.callLater(this, this.updateRolling),
    [CmdCode.FuncOpenBc]: () => {
      showVipButton(this.view);
      if (this.isVisible()) this.updateRolling();
    },
    [CmdCode.SpokesmanPermissionBc]: ({ vo }) => {
      const { player } = GlobalData;
      if (vo?.targetId !== player.playerId) return;
      ViewMgr.it.updateBackMainCityOpen({ view: 'SpokesmanBanView', args: [vo.time, vo.type, player] });
    },
  };

  /** Removes task points from the list of changes, so that no message about them appears over the city. */
  private onItemChanged(changes: ItemCountChangedVO[]) {
    if (ViewMgr.it.getTop() !== this) return;
    for (let index = changes.length - 1; index >= 0; index--) {
      if (SILENT_ITEMS.includes(changes[index].itemId)) changes.splice(index, 1);
    }
  }

  // ---- player's name, power and clothing score

  private updatePlayerInfo() {
    const { view } = this;
    const { nickname, level, vipLevel, identityRefId, avatarId, avatarFrameId } = GlobalData.player;
    view.txtUserName.text = nickname;
    const identity = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId);
    if (!identity) return;
    const [, skin, stroke] = IDENTITY_TAG.find(([upTo]) => identityRefId <= upTo) ?? IDENTITY_TAG[0];
    const fame = BuildingStarNewProxy.re.getLevelName();
    view.txtIdentityName.text = identity.name;
    view.txtIdentityName1.text = fame ? `|${fame}` : '';
    view.txtIdentityName1.visible = !!fame;
    view.txtIdentityName.strokeColor = view.txtIdentityName1.strokeColor = stroke;
    view.imgIdentity.skin = skin;
    view.txtVip.text = `V${vipLevel}`;
    view.lbLv.text = String(level);
    view.headItem.setDataById(avatarId, avatarFrameId);
  }

  private updatePower() {
    const power = staffPower();
    this.view.boxPower.visible = power > 0;
    this.view.txtPower.text = MathUtil.brief(power);
    tellChange(Lang.p411, power - this._oldBattlePower, 'power');
    this._oldBattlePower = power;
  }

  private updateClothing() {
    const score = clothingScore();
    this.view.boxClothing.visible = score > 0;
    this.view.lbClothingNum.text = MathUtil.brief(score);
    tellChange(Lang.b41, score - this._oldClothingNum, 'clothingNum');
    this._oldClothingNum = score;
  }

  // ---- income

  private fightAttrChange() {
    this._dollarNum = incomePerMinute();
    this.view.txtProfit.text = `${MathUtil.brief(this._dollarNum)}/${Lang.p159}`;
  }

  private showIncomeRise(before: number, after: number) {
    BuildingUtil.showMakeMoneySpeedUpper(before, after, Lang.p541);
  }

  /**
   * Adds the shops' income to the player's coins between two updates from the server. Also adds the income for the time
   * while the game was in the background.
   */
  private dollarRefresh() {
    const now = clock.now();
    const ticks = Math.max(1, Math.floor((now - this.countedAt) / (TICK_SECONDS * Second)));
    this.countedAt = now;
    ItemProxy.re.setItemNum(eItem.DOLLAR, Math.floor((this._dollarNum / 60) * TICK_SECONDS * ticks));
    if (TimerUtils.timeFormat(TimerUtils.serverTime, 'hh:mm:ss') === '00:00:00') this.updateIcon();
  }

  // ---- icons and banners

  /** Updates the icons once, even if several notifications arrive in the same frame. */
  private updateIconLater() {
    timer.callLater(this, this.updateIcon);
  }

  private updateIcon() {
    const isInTown = Global.curMainCityTab === MainCityTab.Building;
    this.view.btnChongb.visible = isInTown && OpenMgr.checkOpenId(eFnId.dyRankActivity);
    this.targets.updateMakeTotalTarget();
    this.targets.showForeshow();
    // Update the icons after the buttons above, which take up space in the same row.
    this.icons.updateIcon();
    this.targets.showMakeMoney();
    this.view.viewMarketing.visible = this.isMarketingShown();
  }

  private isMarketingShown() {
    const isInStreet = Global.curMainCityTab === MainCityTab.mainShop;
    return this.widgets.has('viewMarketing') && isInStreet && OpenMgr.checkOpenId(eFnId.marketing);
  }

  private showLeftIcons(shown: boolean) {
    const { listLeft } = this.view;
    listLeft.visible = shown && listLeft.length > 0 && Global.curMainCityTab === MainCityTab.Building;
  }

  private updateRolling() {
    const widget = this.widgets.get('uiRolling');
    const isShown = !!widget && OpenMgr.checkOpenId(eFnId.rankActivityBanner);
    this.view.uiRolling.visible = isShown;
    if (isShown) widget.setRollingData?.(MainCityRollingProxy.re.rollingList);
  }

  // ---- tabs, and tip about lost ranks

  /** `extra` is an argument for the screen that opens, or the name of the screen from which the player comes. */
  private async onChangeTab(tab: MainCityTab, extra?: unknown) {
    this._from = extra;
    const screen = cityScreens[tab];
    if (!screen) {
      ViewMgr.it.popAllWithoutMainUI();
      this.changeTab(tab);
      return;
    }
    if (screen.fnId && !OpenMgr.checkTipsOpen(screen.fnId)) return;
    await screen.prepare?.();
    screen.open(extra);
  }

  override onTabChanged(_previous: number, tab: MainCityTab) {
    const { view } = this;
    Global.curMainCityTab = tab;
    view.boxTop.visible = tab !== MainCityTab.Home;
    this.updateIcon();
    view.vTabBtnComponent.refresh();
    this.showChangeTip(tab);
  }

  /** Shows for some seconds that the player has lost ranks in a ranking contest, or is close to a better reward. */
  private showChangeTip(tab: MainCityTab) {
    const { changeTip } = this.view;
    timer.clear(this, this.hideChangeTip);
    if (tab === MainCityTab.Home) return this.hideChangeTip();
    if (!ChangeProxy.re.isShowTip) return ChangeProxy.re.showRankTip();
    changeTip.visible = this.widgets.has('changeTip');
    timer.once(CHANGE_TIP_TIME, this, this.hideChangeTip);
  }

  private hideChangeTip() {
    this.view.changeTip.visible = false;
  }
}

const staffPower = () => TalentProxy.re.serverTotalPower;
const clothingScore = () => attempt(() => DressProxy.re.getDressTotal()) ?? 0;

function tellChange(name: string, change: number, kind: string) {
  if (!change) return;
  const amount = `${change > 0 ? '+' : '-'}${Math.abs(change)}`;
  UIHelper.showMoneyTips(name + HtmlTextUtil.color(amount, change > 0 ? '#1ea009' : '#ee423f'), kind);
}
