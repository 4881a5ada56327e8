/**
 * Main street (城坊), a tab of the main city. Its buildings open features. If a feature is locked, the name plate of its
 * building is grey.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { type Image, type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { MainShopViewUI } from '../../../gen/ui/ui/mainCity/MainShopViewUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { ClickUtils } from '../../../mg/view/common/ClickUtils';
import { controlOf } from '../../../mg/view/common/controlOf';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GuildNoctivagantProxy } from '../../../model/guild/GuildNoctivagantProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BigResPathUtils } from '../../../runtime/assets/BigResPathUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { BuildingNewStarTheatreBubble } from '../buildingNewStar/sub/BuildingNewStarTheatreBubble';
import { cityDoors, type Door, type DoorName } from './cityDoors';
import { FortuneBubble } from './FortuneBubble';
import { SpokesmanStand } from './SpokesmanStand';
import { StreetPage } from './StreetPage';
import { fitStreet, placeIn, scrollStreet } from './scrollStreet';

/**
 * Draws the street from `cityDoors`: `prepare` gives each entry its picture, its touch handlers
 * and its plate, and `showGates` later decides the state of the plates from what is open. Start-up
 * and later notifications run the same refresh methods, so these can be repeated at any time after
 * `onInitUI`. The spokesman, the fortune bubble and the theatre bubble are separate objects that
 * draw into nodes of this view. Order matters for the spokesman: `refresh` sets the visibility of
 * `dyrImg`, and `dress` draws nothing while that node is hidden.
 */
const GLOW = '#ffe49d';
const BADGE = { right: -5 };
/** Pictures of buildings that open nothing. `LAST_HOUSE` is at the end of the street. */
const SCENERY = ['kz', 'zhp', 'yf1', 'yf2', 'ee', 'yf4', 'yf5'];
/**
 * Kept apart from `SCENERY` because its image is the last child of `bg`, not a child of
 * `buildingBg`.
 */
const LAST_HOUSE = 'yf3';
/** Distance in pixels between a building and the middle of the screen after the street has scrolled to the building. */
const ASIDE = 40;

/**
 * `Object.entries` types its keys as plain strings. The cast restores `DoorName`, which `prepare`
 * and `plate` require.
 */
const doors = Object.entries(cityDoors) as [DoorName, Door][];
const picture = (name: string) => BigResPathUtils.getBuildingPath(name);

export class MainShopView extends StreetPage<MainShopViewUI> {
  static override readonly NAME = 'MainShopView';
  static readonly fnId = eFnId.industry;
  override readonly layout = MainShopViewUI;

  /**
   * Set in `onInitUI`, as is `fortune`. The handlers in `reactions` read both fields only when a
   * notification arrives, so they can be declared before the objects exist.
   */
  private spokesman!: SpokesmanStand;
  private fortune!: FortuneBubble;
  private readonly theatre = new BuildingNewStarTheatreBubble();

  override onInitUI() {
    const { view } = this;
    this.spokesman = new SpokesmanStand(view);
    this.fortune = new FortuneBubble(view.imgLotteryTalkBg, view.lblLotteryTalk);
    view.theatreBubble.addChild(this.theatre);
    fitStreet(view.mainPanel, view.bg);
    // Must run before `onFunctions`: `prepare` shows each plate that has `hasPlate`, which would
    // bring back a plate that `showGates` has hidden.
    for (const [name, door] of doors) this.prepare(name, door);
    view.dyrImg.on(NodeEvent.Tap, this, this.openSpokesman);
    view.imgTipInvestment.visible = false;
    this.initAssets(view.bgBox);
    // Needs `spokesman` and `fortune`, so both are created above.
    this.onFunctions();
    this.showTheatre();
    // Deferred, so the first scroll runs after the rest of this method.
    timer.callLater(this, this.scrollTo, ['boxBargain']);
  }

  override setBgSkin() {
    const { bgBox, buildingBg, bg } = this.view;
    // Tiles are numbered from 1 with a leading zero: the child at index 0 gets `01`, the child at
    // index 2 gets `03`. The order of the children in the layout therefore decides which picture
    // goes where.
    (bgBox.children as Image[]).forEach((tile, index) => {
      tile.skin = BigResPathUtils.getMainShopBg(`0${index + 1}`);
    });
    // Children are matched to `SCENERY` by position, so the first one gets `maincity_building_kz`.
    // A child added to `buildingBg` needs an entry at the same index.
    (buildingBg.children as Image[]).forEach((house, index) => {
      house.skin = picture(`maincity_building_${SCENERY[index]}`);
    });
    (bg.children.at(-1) as Image).skin = picture(`maincity_building_${LAST_HOUSE}`);
  }

  override setVisible(visible: boolean) {
    Global.curMainCityTab = MainCityTab.Building;
    super.setVisible(visible);
    // `dress` also ends the covered state that `undress` sets. Until then, `dressAnew` ignores new
    // clothes. `undress` destroys the drawn character, so it is built again on each return.
    if (visible) this.spokesman.dress();
    else this.spokesman.undress();
  }

  override onClose() {
    this.fortune.stop();
  }

  // ---- buildings

  private node<T extends Node>(name: string) {
    return controlOf<T>(this.view, name);
  }

  /**
   * The box of each door must have a child named `building`, because `prepare` sets its skin
   * without a check.
   */
  private house(name: string) {
    return this.node(name).findByName('building') as Image;
  }

  /**
   * Plates are found by name alone: `boxGuild` leads to `boxGuildBg`. Renaming a box in the layout
   * means renaming its plate and its key in `cityDoors` too.
   */
  private plate(name: DoorName) {
    return this.node(`${name}Bg`);
  }

  private prepare(name: DoorName, door: Door) {
    const box = this.node(name);
    const house = this.house(name);
    house.skin = picture(door.picture);
    this.glowWhilePressed(house, GLOW);
    box.on(NodeEvent.Down, this, () => ClickUtils.onClickScale(this.plate(name)));
    box.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      event.stopPropagation();
      door.enter(event);
      // The tap hides the investment hint only if the feature is open. While it is locked, the
      // hint stays for later.
      if (name === 'boxInvestment' && OpenMgr.checkOpenId(door.fnId)) this.view.imgTipInvestment.visible = false;
    });
    // Doors without a plate are skipped by `showGates`, so a plate hidden here stays hidden.
    this.plate(name).visible = door.hasPlate;
  }

  private showGates() {
    for (const [name, { fnId, hasPlate }] of doors) {
      if (!hasPlate) continue;
      const plate = this.plate(name);
      // Clears the grey of an earlier run, since the branch for open features leaves without
      // touching it.
      plate.gray = false;
      if (OpenMgr.checkOpenId(fnId)) {
        plate.visible = true;
        RPMgr.setNode(plate, RPPathMgr.prePath(fnId), null, { ...BADGE, isWay: true });
        continue;
      }
      // A locked feature without a row, or with a row that has no `showCondition`, gets a grey
      // plate. The plate disappears instead if the row has `wxGameHide` and the SDK hides
      // recharging.
      const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId);
      if (row?.wxGameHide && SdkUtils.hideRecharge) plate.visible = false;
      else plate.gray = !row?.showCondition || OpenMgr.checkClientIsOpen(row.showCondition);
    }
  }

  private scrollTo(name: string) {
    const { mainPanel, bg, bgBox } = this.view;
    const target = this.node(name) as Node | undefined;
    // Passes the middle of the building: with a place of 600 and a width of 200, that is 700. If
    // no node has the given name, the width of `bgBox` is passed instead.
    scrollStreet(mainPanel, bg, target ? placeIn(bg, target) + target.width / 2 : bgBox.width, ASIDE);
  }

  /** Scrolls to a building for the new-player guide. */
  guideMainPanelTouchMove(name = '') {
    // `scrollTo` reads nodes of the view, so a call from the guide does nothing while there is no
    // view.
    if (this.viewComponent) this.scrollTo(name);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.FuncOpenBc]: () => this.onFunctions(),
    ...onAny([CmdCode.PlayerBc, CmdCode.MainStageCompleteBc], () => this.showGates()),
    // The effect plays only if this player is the target and the street is the current tab.
    [CmdCode.PlayerPrankBc]: ({ targetId, prankOptId }) => {
      if (targetId === GlobalData.player.playerId && Global.curMainCityTab === MainCityTab.Building) {
        EffectHelper.playPrankEffect(prankOptId);
      }
    },
    [CmdCode.InvestmentInvitedBc]: (invitation) => {
      this.view.imgTipInvestment.visible = !!invitation;
    },
    [NotifyName.SceneBuildingScroll]: (name) => timer.callLater(this, this.scrollTo, [name]),
    ...onAny(
      [CmdCode.DynamicActivityAddOrUpdate, CmdCode.DynamicActivityDelete, CmdCode.BuildingStarNewHeatRankInfo],
      () => this.showTheatre(),
    ),
    ...onAny([NotifyName.Noctivagant_Change, NotifyName.Noctivagant_Opening], () => this.showParade()),
    ...onAny([CmdCode.SpokesmanInfo, CmdCode.SpokesmanHistory], () => {
      // `refresh` comes first because `dress` checks the visibility it sets. `dressAnew` compares
      // the clothes as sorted text, so `[3, 1]` and `[1, 3]` count as the same and cause no new
      // drawing.
      this.spokesman.refresh();
      this.spokesman.dressAnew();
    }),
    ...onAny(
      [
        CmdCode.SpokesmanWish,
        CmdCode.SpokesmanRedPackage,
        CmdCode.SpokesmanGuildRedPackage,
        CmdCode.SpokesmanGlobalRedPackage,
        CmdCode.SpokesmanRedPacketGet,
        NotifyName.SpokesmanSettlementTime,
      ],
      () => this.spokesman.refresh(),
    ),
  };

  /**
   * Runs at start-up and whenever a function opens. Everything before the check of
   * `eFnId.spokesman` copes with a locked spokesman; the badge and the character are set only once
   * that feature is open.
   */
  private onFunctions() {
    this.showGates();
    this.fortune.start();
    this.showParade();
    this.spokesman.refresh();
    if (!OpenMgr.checkOpenId(eFnId.spokesman)) return;
    RPMgr.setNode(this.view.dyrImg, RPPathMgr.prePath(eFnId.spokesman), null, BADGE);
    this.spokesman.dress();
  }

  private showTheatre() {
    const { theatreBubble, imgBuildingStarTime } = this.view;
    imgBuildingStarTime.visible = false;
    theatreBubble.visible = OpenMgr.checkOpenId(eFnId.BuildingStar);
    // The bubble gets its data only while its feature is open. A later opening is picked up by the
    // next notification that calls this method.
    if (theatreBubble.visible) this.theatre.setData();
  }

  /** Shows a sign while the guild is on its night tour, if the player can still join. */
  private showParade() {
    const { re } = GuildNoctivagantProxy;
    // The limit is exclusive: with a maximum of 5, the sign shows at 4 participants and is gone at
    // 5. It also disappears once this player has joined.
    this.view.imgGuild.visible = re.isOpening() && re.getJoinCount() < re.getJoinMaxCount() && !re.isJoinActivity();
  }

  private openSpokesman(event: PointerEvent) {
    event.stopPropagation();
    ViewMgr.it.pushFrom(event.target, 'SpokesmanCountView');
  }

  // ---- new-player guide

  override collectGuideNode() {
    // Ties the guide's ids to nodes of this view. `uid63` gets `boxBargainBg`, a name of the form
    // that `plate` builds, while the other ids get whole boxes.
    const { view } = this;
    this.setGuideUI(CGuideUid.uid37, view.boxWishTree);
    this.setGuideUI(CGuideUid.uid52, view.boxTalentShop);
    this.setGuideUI(CGuideUid.uid63, view.boxBargainBg);
    this.setGuideUI(CGuideUid.uid65, view.boxInvestment);
    this.setGuideUI(CGuideUid.uid67, view.boxArena);
    this.setGuideUI(CGuideUid.uid69, view.boxTalkHall);
    this.setGuideUI(CGuideUid.uid71, view.boxBuy);
    this.setGuideUI(CGuideUid.uid110, view.boxGlobalTalent);
    this.setGuideUI(CGuideUid.uid125, view.boxSilkWay);
    this.setGuideUI(CGuideUid.uid146, view.boxGuild);
  }
}
