/**
 * Screen of the silk road (丝绸之路): a map on which the player's caravan travels from city to city, trades and meets
 * events.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { glow, type Node, NodeEvent, type PointerEvent, type Skeleton, Tween, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { MapViewUI } from '../../../gen/ui/ui/silkRoad/MapViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { controlOf } from '../../../mg/view/common/controlOf';
import { opener } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { SilkRoadProxy } from '../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadRefMgr } from '../../../model/silkRoad/SilkRoadRefMgr';
import { SilkRoadUtil } from '../../../model/silkRoad/SilkRoadUtil';
import { BigResPathUtils } from '../../../runtime/assets/BigResPathUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { countDown } from '../common/countDown';
import { UnlockTip } from '../common/item/UnlockTip';
import { feedCamels } from './feedCamels';
import { EventItem } from './item/EventItem';
import { routeOf } from './route';
import { showHold } from './showHold';

/**
 * Draws the map from the state in `SilkRoadProxy`: `onInitUI` sends the requests, and `reactions`
 * redraw goods, cities and events when notifications arrive. A tap on another city leads through
 * `onCity` and `askToGo` to a request for the trip. The walk itself begins with the
 * `CmdCode.SilkRoadStart` notification and runs through `travel`, `walk` and `arrive`. Meanwhile
 * `isOnTheWay` keeps redraws from moving the caravan back to a city. The visibility of `btnExit`
 * also serves as the sign that the player is choosing a city.
 */
const CARAVAN = 'effect/silkRoad/luotuo.sk';
const CARAVAN_SIZE = 0.4;
const [STANDS, WALKS] = ['shangdui_idle', 'shangdui_move'];
/** Colour and width of the glow around the city where the caravan is. */
const HERE = ['#ffdd53', 20] as const;
/**
 * Milliseconds between removing the glow from the other cities and lighting the current one.
 */
const GLOWS_AFTER = 100;
/** Milliseconds between the two confirmation dialogs before a trip. */
const ASK_AGAIN_AFTER = 200;
/**
 * Milliseconds for the way to the first point of the road. Unlike the later stretches, it takes
 * the same time whatever its length.
 */
const FIRST_STEP = 500;
/** Speed of the caravan in layout pixels per second. */
const PACE = 500;
/**
 * Limit for the points of one road. The last digit runs from 0 to 9, so an eleventh point would be
 * ignored.
 */
const MOST_POINTS = 10;

/** Locations on the map where events can appear. */
const anchors = [
  { x: 300, y: 510 },
  { x: 365, y: 935 },
  { x: 140, y: 1190 },
  { x: 155, y: 820 },
  { x: 600, y: 1310 },
  { x: 455, y: 430 },
];
/** Distance from an event's location on the map to its button, in layout pixels. */
const ASIDE = { x: -50, y: -100 };

const AUTO_TIP = 'UnlockTip-SilkRoadAuto';
/**
 * Key under which the week of the last display of the leaderboard is saved.
 */
const PUNCH = 'SilkRoadPunch';
const AUTO_DIALOG = 'SilkRoadAutoDialog';

interface Point {
  x: number;
  y: number;
}

export class SilkRoadMainView extends BaseMediator<MapViewUI> {
  static override readonly NAME = 'SilkRoadMainView';
  static override readonly fnId = eFnId.SilkRoad;
  override readonly layout = MapViewUI;

  /**
   * Buttons of the events now on the map. Each one occupies its `anchor` until it is removed from
   * this list.
   */
  private markers: EventItem[] = [];
  /**
   * Null until the animation file has been loaded.
   */
  private caravan: Skeleton | null = null;
  /**
   * True from the start of `travel` until `arrive`.
   */
  private isOnTheWay = false;
  private vipHint: Node | undefined;
  private readonly unlockTip = new UnlockTip();

  override onInitUI() {
    const { view } = this;
    view.imgBg.skin = BigResPathUtils.getSilkRoadMapBg(1);
    view.viewStamina.dataSource = eItem.SILK_ROAD_COIN2;
    view.viewMoney.dataSource = eItem.SILK_ROAD_COIN1;
    view.viewCoin.dataSource = eItem.SILK_ROAD_COIN;
    // Each `cell` lies over the picture of its city, so it receives the taps.
    this.cityNodes.forEach(({ cell }, index) => {
      // City ids start at 1 and follow the order of `cityNodes`, so a tap on `item3` calls
      // `onCity(3)`.
      cell.on(NodeEvent.Tap, this, () => this.onCity(index + 1));
    });
    this.bindButtons();
    view.btnExit.visible = false;
    view.imgShop.visible = view.btnAuto.visible = !SdkUtils.hideRecharge;
    view.btnAuto.addChild(this.unlockTip).pos(view.btnAuto.width / 2 - 90, -65);
    this.showAuto();
    const textOf = (left: number) => TimerUtils.leftTime(left, Lang.m1);
    countDown(view.lblRankTime, TimerUtils.getNextMondayZeroTime, '', textOf);
    GameUtil.loadSkFile(CARAVAN, (caravan: Skeleton) => this.placeCaravan(caravan));
    SilkRoadProxy.re.send7000();
    SilkRoadProxy.re.send7006();
  }

  private bindButtons() {
    const { view } = this;
    const on = (node: Node, run: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, this, run);
    on(view.imgRank, opener('SilkRankDialog'));
    on(view.imgPrice, opener('PriceDialog'));
    on(view.btnTips, () => UIHelper.showSysDescView(eSysType.silkRoad));
    on(view.imgShop, () => ShopProxy.re.openShopViewById(eShopId.SilkRoadShop, SilkRoadMainView.NAME));
    on(view.btnBuy, feedCamels);
    on(view.btnExit, () => this.choose(false));
    on(view.btnAuto, (event) => this.openAuto(event));
  }

  /**
   * Stops a walk that is still running. Its last step would otherwise open the exchange dialog
   * after this screen has closed.
   */
  override onClose() {
    Tween.clearAll(this.view.imgCamel);
    super.onClose();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid174, this.view.item1);
    this.setGuideUI(CGuideUid.uid179, this.view.item2);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.SilkRoadBuy, CmdCode.SilkRoadSale, CmdCode.SilkRoadOneKeyDeal], () => this.showTrade()),
    // Ends the choice first, so that the hidden buttons are back when the caravan sets out.
    [CmdCode.SilkRoadStart]: ([from, to]) => {
      this.choose(false);
      this.travel(from, to);
    },
    [CmdCode.SilkRoadInfo]: () => {
      this.showTrade();
      this.showEvents();
      this.showLastWeek();
    },
    [CmdCode.SilkRoadLastRankTipsBc]: () => this.showLastWeek(),
    ...onAny([CmdCode.SilkRoadEventBc, CmdCode.SilkRoadDealEvent], () => this.showEvents()),
    [NotifyName.RPSilkRoadEvent]: () => this.showBadges(),
    // Shares its name with the command above but has another role: this one begins the choice of a
    // city, the command starts the walk.
    [NotifyName.SilkRoadStart]: () => this.choose(true),
    [CmdCode.FuncOpenBc]: () => this.showAuto(),
  };

  // ---- cities and trade goods

  private get cityNodes() {
    const { view } = this;
    return [
      { picture: view.imgCity1, cell: view.item1 },
      { picture: view.imgCity2, cell: view.item2 },
      { picture: view.imgCity3, cell: view.item3 },
      { picture: view.imgCity4, cell: view.item4 },
      { picture: view.imgCity5, cell: view.item5 },
      { picture: view.imgCity6, cell: view.item6 },
    ];
  }

  /**
   * The hint for an empty list depends on the array of `listItem`, so `showHold` comes first. The
   * cities are redrawn too, because each cell shows a hint that depends on the number of goods
   * held.
   */
  private showTrade() {
    const { listItem, lblCount, lblMax, lbEmpty } = this.view;
    showHold(listItem, lblCount, lblMax);
    lbEmpty.visible = !listItem.array.length;
    this.showCities();
  }

  /**
   * Redraws the cells, then puts the caravan beside the current city. That second part is skipped
   * during a walk, whose animation controls the position, and if the current city has no picture
   * here.
   */
  private showCities() {
    const rows = SilkRoadRefMgr.it.getCityRefs();
    const here = SilkRoadProxy.re.getCurCity();
    this.cityNodes.forEach(({ picture, cell }, index) => {
      if (rows[index]) cell.setData(rows[index]);
      if (index + 1 !== here) glow(picture, null);
    });
    timer.once(GLOWS_AFTER, this, this.lightCity);
    const city = this.cityNodes[here - 1]?.picture;
    if (!city || this.isOnTheWay) return;
    // The caravan stands at the right edge of the picture, halfway down. A picture at (200, 300)
    // that measures 100 by 80 gives (300, 340).
    this.view.imgCamel.pos(city.x + city.width, city.y + city.height / 2);
    this.play(STANDS, Lang.w270);
  }

  /**
   * Looks up the current city again, because it may have changed since the timer was set.
   */
  private lightCity() {
    const city = this.cityNodes[SilkRoadProxy.re.getCurCity() - 1]?.picture;
    if (city) glow(city, ...HERE);
  }

  /**
   * The current city opens the exchange. For any other city, a caravan with free space needs an
   * extra confirmation: with 29 goods and room for 30 the player is asked twice, with 30 only
   * once.
   */
  private onCity(cityId: number) {
    const { re } = SilkRoadProxy;
    if (cityId === re.getCurCity()) return ViewMgr.it.pushByName('ExchangeDialog');
    if (re.getItemCount() >= SilkRoadUtil.getTotal()) return this.askToGo(cityId);
    UIHelper.showConfirmView(Lang.w263, () => timer.once(ASK_AGAIN_AFTER, this, this.askToGo, [cityId]));
  }

  private askToGo(cityId: number) {
    const { re } = SilkRoadProxy;
    const cost = SilkRoadRefMgr.it.getMoveCost(re.getCurCity(), cityId);
    // Without a cost for this pair of cities there is no trip, and the tap has no effect.
    if (!cost) return;
    if (cost.isEnough) {
      const name = SilkRoadRefMgr.it.getCityRef(cityId)?.name ?? '';
      // With too little stamina, the player is led to feeding instead. If there is no fodder
      // either, a tip also names what is lacking.
      UIHelper.showConfirmView(StringUtil.format(Lang.w97, name), () => re.send7001(cityId));
    } else if (!feedCamels()) UIHelper.showTips(cost.itemName + Lang.p16);
  }

  /** While the player chooses the next city, hides the buttons for everything else. */
  private choose(isChoosing: boolean) {
    const { imgRank, imgShop, imgPrice, btnAuto, btnExit } = this.view;
    for (const node of [...this.markers, imgRank, imgPrice]) node.visible = !isChoosing;
    // These two buttons have a second condition, so the end of a choice must not reveal them where
    // `hideRecharge` is set.
    for (const node of [imgShop, btnAuto]) node.visible = !isChoosing && !SdkUtils.hideRecharge;
    btnExit.visible = isChoosing;
  }

  // ---- caravan

  private placeCaravan(caravan: Skeleton) {
    const { imgCamel } = this.view;
    // The screen may have closed while the file was loading. Nothing would own the skeleton then,
    // so it is destroyed here.
    if (imgCamel.destroyed) return caravan.destroy();
    this.caravan = imgCamel.addChild(caravan);
    // The skeleton is mirrored inside `imgCamel`. `walk` sets the parent's `scaleX` to -1 for the
    // way to the right, and the two mirrorings cancel out.
    caravan.scale.set(-CARAVAN_SIZE, CARAVAN_SIZE);
    caravan.pos(imgCamel.width / 2, imgCamel.height);
    // Loading may finish during a trip, so the animation has to match the current state.
    caravan.play(this.isOnTheWay ? WALKS : STANDS);
  }

  /** Plays an animation of the caravan. `state` names it in two Chinese characters, one for each label. */
  private play(motion: string, state: string) {
    GameUtil.playSkeletonAnimation(this.caravan, motion);
    [this.view.lblDesc1.text, this.view.lblDesc2.text] = state;
  }

  /**
   * Returns the points of the road that leads to a city. In the layout, those of city 2 are `sP20`, `sP21` and so on.
   */
  private pointsOf(cityId: number): Point[] {
    // The points are placed relative to `boxRoad`, so its offset is added. With the box at (20,
    // 100), a point at (50, 60) becomes (70, 160).
    const { x, y } = this.view.boxRoad;
    const points: Point[] = [];
    for (let index = 0; index < MOST_POINTS; index++) {
      const node = controlOf<Node | undefined>(this.view, `sP${cityId}${index}`);
      // The first gap ends the road, so the points must be numbered from 0 without holes.
      if (!node) break;
      points.push({ x: node.x + x, y: node.y + y });
    }
    return points;
  }

  /**
   * Blocks taps on the whole screen until `arrive` allows them again, so each way out of the walk
   * has to end there. A route without points arrives at once.
   */
  private travel(from: number, to: number) {
    const { view } = this;
    const [first, ...rest] = routeOf(from, to, (cityId) => this.pointsOf(cityId));
    if (!first) return this.arrive();
    this.isOnTheWay = true;
    view.mouseEnabled = false;
    // Hides the mark of the current city, because the caravan has left.
    for (const { cell } of this.cityNodes) cell.boxCurrent.visible = false;
    const setOut = () => {
      this.play(WALKS, Lang.w269);
      this.walk(rest);
    };
    // Removes an older animation, whose `complete` handler would otherwise continue a second walk
    // on the same node.
    Tween.clearAll(view.imgCamel);
    Tween.to(view.imgCamel, first, FIRST_STEP, { complete: setOut });
  }

  /**
   * Walks to the first point and calls itself with the rest until no point is left. The duration
   * follows from the distance, which keeps the speed even: a stretch of 300 by 400 pixels is 500
   * long and takes one second.
   */
  private walk([next, ...rest]: readonly Point[]) {
    const { imgCamel } = this.view;
    if (!next) return this.arrive();
    // Turns the caravan for each stretch: from x 300 to 400 gives -1, while a way to the left or
    // straight up or down gives 1.
    imgCamel.scaleX = next.x > imgCamel.x ? -1 : 1;
    const way = Math.hypot(next.x - imgCamel.x, next.y - imgCamel.y);
    Tween.to(imgCamel, { x: next.x, y: next.y }, (way / PACE) * Second, { complete: () => this.walk(rest) });
  }

  private arrive() {
    const { view } = this;
    // Must be reset before `showCities`, which otherwise returns before it places the caravan and
    // plays the standing animation.
    this.isOnTheWay = false;
    view.mouseEnabled = true;
    view.imgCamel.scaleX = 1;
    this.showCities();
    // Names the city that the proxy reports as current, not the destination passed to `travel`.
    const name = SilkRoadRefMgr.it.getCityRef(SilkRoadProxy.re.getCurCity())?.name ?? '';
    UIHelper.showTips(StringUtil.format(Lang.w108, name));
    ViewMgr.it.pushByName('ExchangeDialog');
  }

  // ---- events on the map

  /** Shows events on the map. Those already shown keep their location. New ones wait until a location is free. */
  private showEvents() {
    const events = SilkRoadProxy.re.getEvents();
    const isWaiting = ({ record }: EventItem) =>
      events.some(({ eventUniqueId }) => eventUniqueId === record.eventUniqueId);
    // Removes finished events before new ones are placed, which frees their locations. The markers
    // are destroyed before the filter drops the last references to them here.
    for (const marker of this.markers) if (!isWaiting(marker)) marker.destroy();
    this.markers = this.markers.filter(isWaiting);
    for (const event of events) {
      if (this.markers.some(({ record }) => record.eventUniqueId === event.eventUniqueId)) continue;
      // Compares by identity, which works because each marker holds one of the objects in
      // `anchors`, not a copy.
      const free = anchors.filter((anchor) => !this.markers.some(({ anchor: taken }) => taken === anchor));
      // With six locations, a seventh event stays off the map until a later call finds a free one.
      if (!free.length) break;
      const marker = new EventItem();
      marker.setData(event);
      marker.anchor = GameUtil.getRandomOne(free);
      marker.pos(marker.anchor.x + ASIDE.x, marker.anchor.y + ASIDE.y);
      // An event that arrives while the player chooses a city starts hidden. `choose(false)` shows
      // it with the others.
      marker.visible = !this.view.btnExit.visible;
      this.markers.push(this.view.img.addChild(marker));
    }
    this.showBadges();
  }

  private showBadges() {
    for (const marker of this.markers) marker.showBadge();
  }

  // ---- last week's leaderboard

  /** Shows last week's leaderboard once a week, if the player traded last week. */
  private showLastWeek() {
    const week = String(TimerUtils.formatTimeWeekly(TimerUtils.serverTime));
    // An empty list returns before the week is saved, so a later notification in the same week can
    // still open the dialog.
    if (CommonProxy.re.getValue(PUNCH) === week || !SilkRoadProxy.re.getLastRankTips().length) return;
    CommonProxy.re.sendPlayerAppendInfoSave(PUNCH, week, true);
    ViewMgr.it.pushByName('SilkRoadPunchDialog');
  }

  // ---- button for automatic trade

  private showAuto() {
    const { btnAuto } = this.view;
    const isOpen = OpenMgr.checkOpenId(eFnId.SilkRoadAuto);
    btnAuto.gray = !isOpen;
    if (isOpen) {
      this.vipHint?.destroy();
      this.vipHint = undefined;
      this.unlockTip.show(AUTO_TIP);
    } else if (!this.vipHint) {
      this.vipHint = UIHelper.addVipUnlockItem(btnAuto, eFnId.SilkRoadAuto);
      if (this.vipHint) this.vipHint.y = btnAuto.height - 40;
    }
  }

  private openAuto(event: PointerEvent) {
    // While the function is locked, the tap ends here and the unlock tip keeps its state.
    if (!OpenMgr.checkTipsOpen(eFnId.SilkRoadAuto, event)) return;
    ViewMgr.it.pushFrom(event.target, AUTO_DIALOG);
    this.unlockTip.hide(AUTO_TIP);
  }
}
