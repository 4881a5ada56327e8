/** Shopping street (商街), a tab of the main city with the player's shops and the next shop for sale. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eBUILDING_INDUSTRY_STATE } from '../../../core/defs/eBUILDING_INDUSTRY_STATE';
import { eFnId } from '../../../core/defs/eFnId';
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameLogic } from '../../../core/util/GameLogic';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Image, type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdStartActivityRspMsg } from '../../../gen/proto/building_pb';
import { MainHallViewUI } from '../../../gen/ui/ui/building/MainHallViewUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../mg/effect/EffectParams';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { controlOf } from '../../../mg/view/common/controlOf';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import type { BuildingRef } from '../../../model/building/config/BuildingRefMgr';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { calculateTogether } from '../../../model/talent/strengthOf';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BigResPathUtils } from '../../../runtime/assets/BigResPathUtils';
import { SysLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { StreetPage } from '../mainCity/StreetPage';
import { fitStreet, placeIn, scrollStreet } from '../mainCity/scrollStreet';
import { FireworksShow } from './FireworksShow';
import { BuildingRandomEventMarker } from './item/BuildingRandomEventMarker';
import { BuildingWordAnimation } from './item/BuildingWordAnimation';
import type { MainBuildingNameItem } from './item/MainBuildingNameItem';
import { MainLittlePeopleAnimationMgr } from './MainLittlePeopleAnimationMgr';

const { notUnlock, canUnlock, isUnlock } = eBUILDING_INDUSTRY_STATE;
/** The label above each shop shows the income of this many seconds. */
const LABEL_SECONDS = 5;
const GLOW = '#ffdfa2';
/** Value of `BuildingRandomEventRef.type` for visitors who wait in front of a shop. */
const STREET_EVENT = 4;
const OFFER = 'IndustryUnlockTips';
/** Paths behind the shops on which people walk: vertical position of the path, and scale of the people there. */
const WAYS = [
  { y: 590, size: 0.36 },
  { y: 640, size: 0.4 },
];
/** Number of people on each path. */
const PEOPLE = 2;
const ROOF = 70;
/** Offset of the marker above a waiting visitor, measured from the shop's node, such as `buildingEvent3`. */
const MARKER = { left: 40, above: 80 };

export class MainHallView extends StreetPage<MainHallViewUI> {
  static override readonly NAME = 'MainHallView';
  static readonly fnId = eFnId.industry;
  override readonly layout = MainHallViewUI;

  private readonly rows = BuildingUtil.getBuildingRef();
  private readonly labels = new Map<number, BuildingWordAnimation>();
  private show: FireworksShow | null = null;
  /** Name of the feature from which the player followed a link to a shop. Passed on to the shop's screen. */
  private origin = '';
  /** False while another screen covers the street. Animations are paused then. */
  private isSeen = true;

  override onInitUI() {
    const { view } = this;
    fitStreet(view.mainPanel, view.bg);
    this.initAssets(view.bgBox);
    for (const row of this.rows) this.prepare(row);
    // Loads the visitors who wait in front of the shops. If the request fails, there are none.
    BuildingProxy.re.sendBuildingRandomEventInfo();
    this.refresh();
    for (const { y, size } of WAYS) MainLittlePeopleAnimationMgr.it.add(view.boxPeople, PEOPLE, y, size);
    this.showPrank();
    timer.callLater(this, this.scrollHome);
  }

  override setBgSkin() {
    const pictures = this.view.bgBox.children as Image[];
    pictures.forEach((picture, index) => {
      const isBoat = index === pictures.length - 1;
      picture.skin = isBoat ? BigResPathUtils.getMainHallBoat() : BigResPathUtils.getMainHallBg(`0${index + 1}`);
    });
  }

  private prepare(row: BuildingRef) {
    const image = this.part<Image>('building', row);
    image.skin = BigResPathUtils.getBuildingPath(row.imgBuilding);
    ClickEffect.register(this.part('boxBuilding', row));
    this.glowWhilePressed(image, GLOW);
    for (const node of [image, this.plate(row)]) {
      node.on(NodeEvent.Tap, this, (event: PointerEvent) => this.enter(row.refId, event));
    }
    const path = RPPathMgr.p2(RPPathMgr.fnId(eFnId.mainShop), row.refId);
    RPMgr.setNode(this.plate(row), path, null, { right: -24, top: -12, isWay: true });
  }

  /** Returns a shop's control in the layout. Its name ends with the shop's id, for example `boxBuilding3`. */
  private part<T extends Node>(name: string, { refId }: Pick<BuildingRef, 'refId'>) {
    return controlOf<T>(this.view, `${name}${refId}`);
  }

  private plate(row: Pick<BuildingRef, 'refId'>) {
    return this.part<MainBuildingNameItem>('uiBuilding', row);
  }

  override setVisible(visible: boolean) {
    super.setVisible(visible);
    if (!visible) return;
    Global.curMainCityTab = MainCityTab.mainShop;
    this.owner.setMusic(eBackgroundMusic.Building);
    EventCenter.event(NotifyName.SHOW_MAIN_CITY_EFFECT);
  }

  override onClose() {
    this.show?.stop();
    MainLittlePeopleAnimationMgr.it.clear();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid17, () => this.plate({ refId: 1 }));
    this.setGuideUI(CGuideUid.uid51, () => this.plate({ refId: 2 }));
  }

  private showPrank() {
    const { prank } = GlobalData.player;
    if (!prank?.loginShow) return;
    prank.loginShow = false;
    timer.once(5000, this, () => EffectHelper.playPrankEffect(prank.prankOptId));
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny(
      [
        CmdCode.BuildingLevelUp,
        CmdCode.IndustryRecruitment,
        CmdCode.IndustryTalentOpera,
        CmdCode.IndustryInfoBc,
        CmdCode.IndustryInfoCanUnlockBc,
        CmdCode.BuildingCatActiveBc,
        CmdCode.BuildingDailyReward,
        NotifyName.FIGHT_ATTR_CHANGE,
      ],
      () => this.refresh(),
    ),
    [NotifyName.OpenView]: (name) => {
      // When the dialog that offers a new shop opens, scrolls to this shop, because it may be out of sight.
      if (name === OFFER) this.showHouse(ViewMgr.it.getMediator(OFFER)?.getArgs<typeof OFFER>() ?? 0);
    },
    [CmdCode.BuildingRandomEventInfo]: () => this.placeEvents(),
    [NotifyName.REMOVE_RANDOM_EVENT]: ([building, event]) => BuildingProxy.re.removeBuildingEvent(building, event),
    [NotifyName.BUILDING_SHOW_BUILDING_DETAIL]: (body) => this.enterFrom(body),
    [NotifyName.BUILDING_BUY_SUC_CLOSE]: (refId) => this.celebrate(refId),
    [NotifyName.FIRE_WORKS]: (reply) => this.startFireworks(reply),
    [NotifyName.FIRE_WORKS_END]: () => this.show?.end(),
    [CmdCode.PlayerKick]: () => this.show?.stop(),
    [NotifyName.PAUSE_MAINHALL_ANI]: () => this.see(false),
    [NotifyName.RECOVER_MAINHALL_ANI]: () => this.see(true),
    [CmdCode.PlayerPrankBc]: ({ targetId, prankOptId }) => {
      // Shows pranks that others play on this player. On the tab with the main street (城坊), `MainShopView` shows them.
      if (targetId === GlobalData.player.playerId && Global.curMainCityTab !== MainCityTab.Building) {
        EffectHelper.playPrankEffect(prankOptId);
      }
    },
    [CmdCode.SpokesmanPrankOtherBc]: (optionId) => EffectHelper.playPrankEffect(optionId),
    [NotifyName.MAIN_HALL_STOP_MOVE]: () => this.view.mainPanel.hScrollBar.stop(),
    [NotifyName.SceneBuildingScroll]: (name) => this.scrollTo(name),
  };

  private see(seen: boolean) {
    this.isSeen = seen;
    for (const marker of this.view.boxWordAnimation.children) {
      if (!(marker instanceof BuildingRandomEventMarker)) continue;
      if (seen) marker.playAni();
      else marker.pauseAni();
    }
    if (seen) MainLittlePeopleAnimationMgr.it.reStartAllAni();
    else MainLittlePeopleAnimationMgr.it.pauseAllAni();
  }

  // ---- name plates and income

  private refresh() {
    calculateTogether(() => this.showShops());
  }

  private showShops() {
    for (const row of this.rows) {
      const info = BuildingProxy.re.getIndustryInfoVO(row.refId);
      const plate = this.plate(row);
      if (!info) SysLog.error(`the server has sent no data for shop ${row.refId}`);
      else if (info.state === isUnlock) {
        plate.setData(info);
        this.showIncome(row);
      } else if (info.state === canUnlock) plate.setInitData(row, true);
      else plate.setInitData(row, false, this.isOpen(row.refId - 1));
    }
  }

  private isOpen(refId: number) {
    return (BuildingProxy.re.getIndustryInfoVO(refId)?.state ?? notUnlock) !== notUnlock;
  }

  private showIncome(row: BuildingRef) {
    const label = this.labels.get(row.refId) ?? this.newLabel(row);
    label.originNum = (BuildingProfit.ofBuilding(row.refId) / 60) * LABEL_SECONDS;
    label.num = MathUtil.brief(label.originNum);
  }

  private newLabel(row: BuildingRef) {
    const box = this.part('boxBuilding', row);
    const label = this.view.boxWordAnimation.addChild(new BuildingWordAnimation());
    label.name = `labInexactEnunciation${row.refId}`;
    // Puts the label in front of the shop's roof. Further up, it would cover the name plate of another shop.
    label.pos(box.x + box.width / 2, box.y + ROOF);
    // The label appears with the first income, not as soon as the street opens.
    label.visible = label.mouseEnabled = false;
    this.labels.set(row.refId, label);
    this.cycle(label);
    return label;
  }

  private cycle(label: BuildingWordAnimation) {
    if (this.isSeen) label.playAni();
    else label.stopAni();
    GameLogic.ins().postBuildingMakeMoney(label.originNum);
    label.cycle(() => {
      if (label.destroyed) return;
      label.visible = true;
      this.cycle(label);
    });
  }

  // ---- visitors and fireworks

  private get events() {
    const all = this.rows.flatMap(({ refId }) => BuildingProxy.re.getBuildingEvents(refId) ?? []);
    return all.filter(({ ref }) => ref?.type === STREET_EVENT);
  }

  private placeEvents() {
    const { boxWordAnimation: layer } = this.view;
    for (const event of this.events) {
      const spot = this.part('buildingEvent', { refId: event.buildingRefId });
      const { x, y } = layer.toLocal({ x: 0, y: 0 }, spot);
      event.addBuildingRandomEvent(layer, x - MARKER.left, y - MARKER.above);
      event.addPeopleAni(spot, ...event.getPos());
      event.show(!this.show);
    }
  }

  private startFireworks({ score, reward }: CmdStartActivityRspMsg) {
    const shops = this.rows.filter(({ refId }) => BuildingProxy.re.getIndustryInfoVO(refId)?.isUnlock);
    const boxes = shops.map((row) => this.part('boxBuilding', row));
    Global.isPlayingFire = true;
    EventCenter.eventAll(NotifyName.FIRE_WORKS_EFFECT_VIEW_START);
    this.view.boxWordAnimation.visible = false;
    for (const event of this.events) event.show(false);
    this.scrollToAll(boxes);
    this.show = new FireworksShow(boxes, Number(score), reward, () => {
      this.show = null;
      Global.isPlayingFire = false;
      if (!this.view.destroyed) this.view.boxWordAnimation.visible = true;
      for (const event of this.events) event.show(true);
      EventCenter.eventAll(NotifyName.FIRE_WORKS_EFFECT_VIEW_END);
    });
    void this.show.start();
  }

  /** Plays the opening animation of a shop that the player has just bought. */
  private celebrate(refId: number) {
    this.refresh();
    const box = this.part('boxBuilding', { refId });
    if (!box) return;
    EffectHelper.playSpine(EffectParams.create('building/opening/dpkz_01', { x: 170, y: 180 }, 'lighter'), box);
    EffectHelper.playSpine(EffectParams.create('building/opening/dpkz_02', { x: 170, y: 180 }), box);
  }

  // ---- opening a shop

  /** Opens a shop to which a task or a link leads. `body` may also name the feature from which the player came. */
  private enterFrom(body: number | readonly [refId: number, origin: string]) {
    const [refId, origin = ''] = Array.isArray(body) ? body : [body];
    // Scrolls to the shop, so that the player sees it behind the dialog, and can see its opening animation after the
    // purchase.
    this.showHouse(refId);
    Global.isPlayingFire = false;
    this.origin = origin;
    this.enter(refId);
  }

  private enter(refId: number, event?: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.industry, event) || Global.isPlayingFire) return;
    const info = BuildingProxy.re.getIndustryInfoVO(refId);
    if (!info) return SysLog.error(`the server has sent no data for shop ${refId}`);
    if (info.isUnlock) ViewMgr.it.pushFrom(event?.target, 'IndustryMain', [refId, MainHallView.NAME, this.origin]);
    else ViewMgr.it.pushFrom(event?.target, 'BuildingBuildlDialog', [refId, MainHallView.NAME]);
    this.origin = '';
  }

  // ---- scrolling

  /**
   * Scrolls to the right end, where the first shops are: the street is read from right to left, as old Chinese texts
   * are.
   */
  private scrollHome() {
    this.scrollTo('');
    EventCenter.eventAll(NotifyName.MAIN_HALL_INITED);
  }

  private showHouse(refId: number) {
    const house = this.part('boxBuilding', { refId });
    if (house) this.scrollToAll([house]);
  }

  /** Scrolls to the middle between the first and the last of these shops. */
  private scrollToAll(shops: readonly Node[]) {
    const { mainPanel, bg } = this.view;
    const places = shops.map((shop) => placeIn(bg, shop) + shop.width / 2);
    if (places.length) scrollStreet(mainPanel, bg, (Math.min(...places) + Math.max(...places)) / 2);
  }

  private scrollTo(name: string) {
    const { mainPanel, bg, bgBox } = this.view;
    const target = name ? this.view.findByName(name) : null;
    scrollStreet(mainPanel, bg, target ? placeIn(bg, target) : bgBox.width, 40);
  }
}
