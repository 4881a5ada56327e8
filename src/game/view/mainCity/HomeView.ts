/** Home (家园), a tab of the main city, with the player's character, a soulmate, and buildings that open features. */
import { ConstantRefMgr } from '../../../core/config/ConstantRefMgr';
import { type FunctionOpenRef, FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { DynamicActivityNames } from '../../../core/defs/DynamicActivityNames';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eFnId } from '../../../core/defs/eFnId';
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { type Image, type Node, NodeEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ERPIconType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import { HomeViewUI } from '../../../gen/ui/ui/mainCity/HomeViewUI';
import { ClickUtils } from '../../../mg/view/common/ClickUtils';
import { controlOf } from '../../../mg/view/common/controlOf';
import { ELayerType } from '../../../mg/view/common/ELayerType';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { DialogueRefMgr } from '../../../model/plot/config/DialogueRefMgr';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { BigResPathUtils } from '../../../runtime/assets/BigResPathUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { badgePath } from './badgePath';
import { favourite, homeEntries } from './homeEntries';
import { MainCityIconCustomChecker } from './MainCityIconCustomChecker';
import { MainCityIconItem } from './MainCityIconItem';
import { StreetPage } from './StreetPage';
import { fitStreet, placeIn, scrollStreet } from './scrollStreet';

/** Value of `type` in the data rows of features whose icon is on this screen. */
const ICONS = 3;
/** Layout pixels by which the player's character and the soulmate beside it overlap. */
const CLOSE = 60;
/** Position of the badge on a building: at the corner of the name plate. */
const PLATE = { right: 46, top: 222 };
const ICON_COLUMNS = 7;
/**
 * Buildings to which the new-player guide can scroll. The guide names the box, such as `boxFarm`, or the picture in it,
 * such as `imgFarm`.
 */
const houses = ['boxHoney', 'boxSoulmate', 'boxManor', 'boxFarm', 'boxDesignWorkshop'];
const houseOf = (name: string) => name.replace(/^img/, 'box');
/** Scroll position if the new-player guide names a building that isn't in `houses`. */
const ELSEWHERE = 900;

export class HomeView extends StreetPage<HomeViewUI> {
  static override readonly NAME = 'HomeView';
  static readonly fnId = eFnId.leaf;
  override readonly layout = HomeViewUI;

  getLayerType() {
    return ELayerType.MainUI;
  }

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTitle, view.listLeftFunc, view.btnClose];
    fitStreet(view.panel, view.bg);
    this.bindEntries();
    view.listLeftFunc.itemRender = MainCityIconItem;
    view.listLeftFunc.renderHandler = (cell: MainCityIconItem, index: number) => this.drawIcon(cell, index);
    for (const event of [DynamicActivityNames.ACTIVITY_ADD, DynamicActivityNames.ACTIVITY_REMOVE])
      EventCenter.ED.on(event, this, this.showIcons);
    // Tells the server that the player has opened this screen. No reply is needed.
    PlayerProxy.re.sendEnterMansion();
    this.showName();
    timer.callLater(this, this.scrollToFigure);
    this.initAssets(view.bgBox);
    this.showStates();
    DialogueRefMgr.it.loadDialogueCardRef();
    this.showIcons();
  }

  override setBgSkin() {
    (this.view.bgBox.children as Image[]).forEach((tile, index) => {
      tile.skin = BigResPathUtils.getHomeBg(`0${index + 1}`);
    });
  }

  override setVisible(visible: boolean) {
    Global.curMainCityTab = MainCityTab.Home;
    super.setVisible(visible);
    if (visible) {
      this.owner.setMusic(eBackgroundMusic.Home);
      return this.showFigures();
    }
    for (const box of [this.view.boxMale, this.view.boxFemale]) box.destroyChildren();
  }

  // ---- buildings

  private node(name: string) {
    return controlOf(this.view, name);
  }

  private bindEntries() {
    for (const { box, image, badge, enter } of homeEntries) {
      const house = this.node(image);
      this.node(box).on(NodeEvent.Down, this, () => ClickUtils.onClickScale(house));
      this.node(box).on(NodeEvent.Tap, this, enter);
      const path = badge();
      if (path) RPMgr.setNode(house, path, null, { ...PLATE, isWay: true });
    }
  }

  /** Greys out the buildings of locked features if their `showCondition` is met, and hides them otherwise. */
  private showStates() {
    for (const { box, image, fnId } of homeEntries) {
      const house = this.node(image);
      if (fnId) showState(house, fnId);
      // A hidden building must not react to taps.
      this.node(box).mouseEnabled = house.visible;
    }
  }

  // ---- characters, and the home's name

  private showFigures() {
    this.dress(DressProxy.re.getDressClothes(true));
    const { boxFemale, boxMale, sp } = this.view;
    const clothes = favourite()?.clothingRefId ?? defaultClothes();
    if (clothes) DressHelper.putMaleModel(clothes, boxMale);
    // Without a soulmate, the player's character is in the middle. Beside a soulmate, it moves to the left so that it
    // doesn't cover the name plate of the wardrobe.
    boxFemale.x = sp.x - (clothes ? boxFemale.width - CLOSE : boxFemale.width / 2);
  }

  private dress(clothes: readonly number[]) {
    DressHelper.putModelWithClothes(this.view.boxFemale, clothes);
  }

  private showName() {
    this.view.titleName.text = PlayerProxy.re.homeName || Lang.p279;
  }

  // ---- icons

  private showIcons() {
    const isShown = (row: FunctionOpenRef) =>
      row.type === ICONS && OpenMgr.checkOpenId(row.refId) && MainCityIconCustomChecker.isShowIcon(row);
    const rows = FunctionOpenRefMgr.it.getFunctionOpenRefList().filter(isShown);
    const { listLeftFunc } = this.view;
    listLeftFunc.repeatX = ICON_COLUMNS;
    listLeftFunc.repeatY = Math.ceil(rows.length / ICON_COLUMNS);
    listLeftFunc.array = rows;
  }

  private drawIcon(cell: MainCityIconItem, index: number) {
    const row = this.view.listLeftFunc.array[index] as FunctionOpenRef;
    cell.setData(row);
    RPMgr.rebind(cell, badgePath(row.refId), row.refId === eFnId.colouredGlaze ? ERPIconType.NewIcon : null, {
      right: -4,
      top: -4,
      isWay: true,
    });
  }

  // ---- scrolling

  private scrollToFigure() {
    this.scrollTo(this.view.sp);
  }

  private scrollTo(target: Node, shift = 0) {
    const { panel, bg } = this.view;
    scrollStreet(panel, bg, placeIn(bg, target) + target.width / 2 + shift);
  }

  /** Scrolls to a building for the new-player guide. */
  guideMainPanelTouchMove(name = '') {
    if (!this.viewComponent) return;
    const house = houseOf(name);
    if (name === 'boxDress') this.scrollTo(this.view.boxDress);
    else if (houses.includes(house)) this.scrollTo(this.node(house));
    else this.view.panel.hScrollBar.value = ELSEWHERE;
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.SoulmateChangeClothing, CmdCode.SoulmateChooseFavorite], () => this.showFigures()),
    [NotifyName.DRESS_CLOTHES_CHANGED]: (clothes) => this.dress(clothes),
    [CmdCode.PlayerMansionSave]: () => this.showName(),
    [NotifyName.SceneBuildingScroll]: (name) => this.guideMainPanelTouchMove(name),
    ...onAny([CmdCode.FuncOpenBc, CmdCode.PlayerBc, CmdCode.MainStageCompleteBc], () => this.showStates()),
    [NotifyName.MAIN_CITY_UPDATE_ICON]: () => this.showIcons(),
  };

  // ---- new-player guide

  override collectGuideNode() {
    const { view } = this;
    this.setGuideUI(CGuideUid.uid2, view.boxDress);
    this.setGuideUI(CGuideUid.uid34, view.btnClose);
    this.setGuideUI(CGuideUid.uid92, view.imgSoulmate);
    this.setGuideUI(CGuideUid.uid113, view.imgFarm);
    this.setGuideUI(CGuideUid.uid160, view.imgDesignWorkshop);
    this.setGuideUI(CGuideUid.uid187, view.imgHoney);
    this.setGuideUI(CGuideUid.uid188, view.imgManor);
  }
}

function showState(house: Node, fnId: eFnId) {
  const isOpen = OpenMgr.checkOpenId(fnId);
  const condition = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.showCondition;
  house.gray = !isOpen && !!condition && OpenMgr.checkClientIsOpen(condition);
  house.visible = isOpen || house.gray;
}

/** Returns the clothes of the soulmate who is shown until the player chooses a favourite. */
function defaultClothes() {
  const id = Number(ConstantRefMgr.it.getConstantRefById('SOULMATE_DEFAULT_FAVORITE_ID')?.value);
  return SoulmateRefMgr.it.getSoulmateRefById(id)?.clothingRefId;
}
