/** Dress-up screen (换装), where the player chooses an outfit: for everyday wear, or for an outfit contest. */
import type { ClothingLabelRef } from '../../../core/config/ClothingLabelRefMgr';
import { type ClothingRef, ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import type { ClothingStyleRef } from '../../../core/config/ClothingStyleRefMgr';
import type { ClothingSuitRef } from '../../../core/config/ClothingSuitRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Second } from '../../../core/defs/Constants';
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eShopId } from '../../../core/defs/eShopId';
import { eSysType } from '../../../core/defs/eSysType';
import { Global } from '../../../core/defs/Global';
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Callback, NodeEvent, type PointerEvent, runCallback, Tween } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { drawsAt, onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import type { CmdClothingCustomizeInfo } from '../../../gen/proto/player_pb';
import { DressMainViewUI } from '../../../gen/ui/ui/dress/DressMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { DressHelper } from '../../../model/dress/DressHelper';
import type { DressModelBox } from '../../../model/dress/DressModelBox';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressSuitUtil } from '../../../model/dress/DressSuitUtil';
import type { DressTween } from '../../../model/dress/DressTween';
import { DressType } from '../../../model/dress/DressType';
import { DressUtil } from '../../../model/dress/DressUtil';
import { isSameLook, lackOf, withClothes } from '../../../model/dress/looks';
import type { SearchCondition } from '../../../model/dress/SearchCondition';
import { FashionCompetitionProxy } from '../../../model/fashionCompetition/FashionCompetitionProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GuildNoctivagantRefMgr } from '../../../model/guild/config/GuildNoctivagantRefMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { MainlineEventClothes } from '../../../model/mainline/events/MainlineEventClothes';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { RankProxy } from '../../../model/rank/RankProxy';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { bbLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { dressCtrl } from './dressCtrl';
import { dressModes } from './dressModes';
import { DressClothTypeItem } from './item/DressClothTypeItem';

/**
 * Gives the bodies of these two notifications a type, so that the handlers in `reactions` get
 * typed arguments. The first body is a fixed pair, the second a list of any length.
 */
declare global {
  interface NewsBodies {
    [NotifyName.DRESS_MAIN_VIEW_CLICK_CLOTH_TYPE]: [tabId: number, stageId: number];
    [NotifyName.DRESS_PUT_ON_CLOTHES]: number[];
  }
}

/**
 * The arguments are positional: `onInitUI` and `shows` take them apart by place, so a new one
 * belongs at the end.
 */
declare global {
  interface ScreenArgs {
    DressMainView: readonly [
      mode: DressType,
      stageId?: number,
      /** Runs when the player saves or submits the outfit. Its arguments are the garment IDs and `from`. */
      handler?: Callback | null,
      from?: unknown,
      /** Depends on the mode: the outfit to start with, or the theme of the night tour or the fashion competition. */
      extra?: unknown,
    ];
  }
}

type Ids = readonly number[];

/** How far the character moves to the left while a list of clothes is open, in layout pixels. */
const ASIDE = -150;
const STEP_TIME = 200;

/**
 * Setup has two stages: `onInitUI` prepares the panels and sends the requests, and `begin` fills
 * them when the worn outfit arrives. Afterwards every change of clothes updates `modelClothes`
 * first, then the character, then the score, list and background through `lookChanged`.
 */
export class DressMainView extends BaseMediator<DressMainViewUI> {
  static override readonly NAME = 'DressMainView';
  override readonly layout = DressMainViewUI;

  /**
   * Garments that the character wears. `viewClothes` keeps a reference to this array, so the array is never replaced.
   */
  readonly modelClothes: number[] = [];
  private mode = DressType.Normal;
  /**
   * ID of the contest stage, or 0 if the screen was opened without one. With 0, the best outfit
   * isn't calculated.
   */
  private levelId = 0;
  private handler: Callback | null = null;
  /**
   * Handed back to `handler` unchanged as its second argument.
   */
  private from: unknown;
  /**
   * Its meaning depends on `mode`. The mode's rules read it as the starting outfit, and `showMode`
   * reads it as a theme, so it stays `unknown` until it is used.
   */
  private otherParam: unknown;
  /**
   * Null until the character has been created, and again after the screen has closed. Clothes can
   * change in the meantime, so code that needs the model checks it first.
   */
  private model: DressModelBox | null = null;
  private isPreviewing = false;
  private slides: DressTween[] | null = null;

  private get rules() {
    return dressModes[this.mode];
  }

  /**
   * Asks the rules again at each use instead of remembering the outfit from the opening. A mode
   * that gives no outfit starts with no clothes.
   */
  private get startLook(): Ids {
    return this.rules.start(this.otherParam) ?? [];
  }

  // ---- opening and closing

  /**
   * Returns true to keep the open screen when it is opened again with `args`. Otherwise the screen is built again, and
   * an outfit contest that is still going on is lost.
   */
  override shows(args: ScreenArgs['DressMainView']) {
    const [mode, , handler] = args;
    // A wardrobe request with a handler can't reuse the open screen here, because `onInitUI` is
    // where the handler is stored. That case and the other modes are left to the base class.
    return (mode === DressType.Normal && !handler) || super.shows(args);
  }

  override onInitUI() {
    const { view } = this;
    const [mode, levelId = 0, handler = null, from, extra] = this.getArgs<'DressMainView'>();
    this.mode = mode;
    this.levelId = levelId;
    this.handler = handler;
    this.from = from;
    this.otherParam = extra;
    // The listener is added before the skin is set, so that an image that loads at once is fitted
    // too.
    view.imgBG.on(NodeEvent.Loaded, this, this.setBg);
    view.imgBG.skin = PathUtil.getDressBackgroundPath(DressProxy.re.getBackgroundId());
    this.fitItemsTopHeight = [view.boxUI, view.btnClose];
    // True only for a contest that the story started. `onClose` sets it back to false in every
    // mode.
    this.setInDressView(mode === DressType.Level && from === MainlineEventClothes.NAME);
    this.bindButtons();
    RPMgr.setNode(view.btnSuit, dressCtrl.getSuitPath());
    RPMgr.setNode(view.btnWardrobe, dressCtrl.getDressBoxPath());
    RankProxy.re.send2203(CmdRankType.clothingCount);
    if (levelId) DressProxy.re.calcBest(levelId);
    this.showMode();
    // Brings the screen to its resting state: no search panel, no list of clothes, and the
    // character in the middle.
    this.closeSearch();
    // A choice in the list takes the same route as the notification for putting on clothes. Only
    // the list can mark it as a whole suit.
    view.viewClothes.setItemCallback((clothes: Ids, isSuit: boolean) => this.choose(clothes, isSuit));
    // Stays hidden until `begin` runs. `onBtnClose` also relies on this to tell whether the worn
    // outfit has loaded.
    view.boxUI.visible = false;
    // Closes the screen if the request fails, because the other buttons only appear after the reply.
    DressProxy.re.requestClothingInfo().catch(() => !this._isClose && this.destroy());
    // The reply isn't used here. It arrives in `reactions` and calls `showPlans`.
    DressProxy.re.requestClothingCustomizeInfoList();
    this.setMusic(eBackgroundMusic.dress);
    const fights = MainLineAutoFightMgr.it;
    if (this.rules.isContest && fights.canAutoFight && fights.isDressEvent) this.autoClose(Second);
    // Fills the labels with what is known now. The count of garments is drawn again when the rank
    // requested above arrives.
    this.showNumbers();
  }

  /**
   * Runs after every load of the background, because a new image can have another size.
   */
  override setBg() {
    ScreenAdapter.adjustBigMap(this.view.imgBG);
  }

  override onClose() {
    const { view } = this;
    super.onClose();
    // Must come before `viewClothes` is disposed of, because it asks that list which type was
    // open.
    this.markSeen();
    view.viewPlan.dispose();
    view.viewClothes.dispose();
    this.setInDressView(false);
    MainlineProxy.re.requestSceneInfo();
  }

  override finalClose() {
    // Code that still runs after closing finds no model and skips the steps that need one.
    this.model = null;
    EventCenter.event(NotifyName.DIALOG_CLOSE, 'DressResultView');
    dressCtrl.checkRedPoint();
  }

  /** Pauses the automatic play of the story while the player chooses an outfit for a contest in the story. */
  private setInDressView(inDressView: boolean) {
    MainLineAutoFightMgr.it.inDressView = inDressView;
  }

  /**
   * Shows the panels that belong to the mode and fills in their goals. It depends only on the
   * arguments and the configuration, so it can run before the outfit has arrived.
   */
  private showMode() {
    const { view, rules, levelId, mode } = this;
    const { viewTarget, viewScore, fcViewTarget, btnAuto, btnShare, btnWardrobe, btnSuit, boxBottom } = view;
    btnWardrobe.visible = btnSuit.visible = !!rules.hasWardrobe;
    btnAuto.visible = !!rules.hasAuto && OpenMgr.checkOpenId(eFnId.AutoClothes);
    btnShare.visible = mode === DressType.Normal && OpenMgr.checkOpenId(eFnId.dressShare);
    boxBottom.visible = mode !== DressType.Observatory;
    // The visibility of `viewScore` is also a switch: `lookChanged` calculates the score only
    // while the panel is visible.
    viewTarget.visible = viewScore.visible = !!rules.isContest || mode === DressType.BuildingNewStar;
    fcViewTarget.visible = mode === DressType.Noctivagant || mode === DressType.Fc;
    if (rules.isContest) {
      viewTarget.setData(levelId);
      viewScore.setPrefectScore(levelId);
    }
    if (mode === DressType.BuildingNewStar) {
      const style = BuildingStarNewProxy.re.getBuildingNewStarMainVO().getCurBuildingStarNewStyleRef();
      if (!style) return;
      viewTarget.setSelectData(style.suggestStyleRefIds, style.suggestLabelRefIds, style.suggestClothingRefIds);
      viewScore.curScoreMiddle(style);
    }
    if (mode === DressType.Noctivagant) {
      // In this mode the extra argument is the ID of a title. If there is no such row, the title
      // is left empty.
      const theme = GuildNoctivagantRefMgr.it.getTitleRef(Number(this.otherParam));
      fcViewTarget.setData(theme?.title ?? '', levelId);
    }
    if (mode === DressType.Fc) {
      // Here the extra argument is the title text itself, while the stage comes from the
      // competition's current theme, which may be absent.
      const { theme } = FashionCompetitionProxy.re;
      fcViewTarget.setData(String(this.otherParam ?? ''), theme?.clothingStageRefId);
    }
  }

  private bindButtons() {
    const { view } = this;
    // The methods are listed without being bound. They work because `on` below gets `this` as the
    // object to call them on.
    const taps: readonly (readonly [keyof DressMainViewUI, (event: PointerEvent) => void])[] = [
      ['btnSave', this.onClickSave],
      ['btnWardrobe', this.onWardrobe],
      ['btnSuit', this.onSuits],
      ['btnShop', this.onShop],
      ['btnShare', this.onShare],
      ['btnSearch', this.onSearch],
      ['btnReset', this.onReset],
      ['btnTips', this.onTips],
      ['btnPreview', this.onPreview],
      ['btnSaveList', this.onSavedLooks],
      ['btnAuto', this.onAuto],
      ['btnPlan', this.onPlans],
      ['imgBG', this.onBackground],
      ['boxAvatar', this.onBackground],
    ];
    // The cast only gives the looked-up field a type that has `on`. The compiler can't check the
    // kind of field, so every name in the table must belong to a node that can be tapped.
    for (const [name, run] of taps) (view[name] as DressMainViewUI).on(NodeEvent.Tap, this, run);
    view.btnShop.visible = !SdkUtils.hideRecharge;
    view.viewPlan.setSelectHandler((plan: CmdClothingCustomizeInfo) => this.wearPlan(plan));
  }

  /**
   * List cells and garments are passed as functions, so that they are looked up later, when the
   * lists have content. Nodes that exist from the start are passed directly.
   */
  override collectGuideNode() {
    const { listType, viewClothes, boxAvatar, btnSave, btnClose, btnAuto, viewTarget } = this.view;
    const { uid3, uid4, uid5, uid6, uid7, uid8, uid9, uid10, uid11, uid42, uid130 } = CGuideUid;
    this.setGuideUI(uid3, () => listType.getCell(0));
    this.setGuideUI(uid4, () => listType.getCell(2));
    this.setGuideUI(uid5, () => listType.getCell(3));
    this.setGuideUI(uid11, () => viewClothes.getClothesItem(0, 0));
    this.setGuideUI(uid10, () => viewClothes.getClothesItem(0, 1));
    this.setGuideUI(uid9, () => viewClothes.getClothesItem(2, 0));
    this.setGuideUI(uid8, boxAvatar);
    this.setGuideUI(uid6, btnSave);
    this.setGuideUI(uid7, btnClose);
    this.setGuideUI(uid42, btnAuto);
    this.setGuideUI(uid130, viewTarget);
  }

  // ---- notifications and loaded data

  private readonly refreshTypes = () => this.view.listType.refresh();

  /**
   * Connects notifications and server replies to the methods that handle them. `refreshTypes` has
   * to be declared above, because fields are initialized in order and this object reads it right
   * away.
   */
  protected override readonly reactions: Reactions = {
    // The body is never treated as a whole suit, so a single ID that is already worn takes that
    // garment off.
    [NotifyName.DRESS_PUT_ON_CLOTHES]: (clothes) => this.choose(clothes, false),
    ...onAny(
      [
        NotifyName.DRESS_MAIN_VIEW_UPDATE_LIST,
        NotifyName.DRESS_CLICK_CLOTH_ITEM,
        NotifyName.DRESS_CLOTH_NEW_UPDATE,
        CmdCode.ClickNewClothing,
        CmdCode.ClothingSuitActiveBc,
      ],
      this.refreshTypes,
    ),
    [NotifyName.DRESS_MAIN_VIEW_CLOSE]: () => this.destroy(),
    [NotifyName.DRESS_MAIN_VIEW_CLICK_CLOTH_TYPE]: ([tabId, stageId]) => this.showType(tabId, stageId),
    [NotifyName.DRESS_MAIN_VIEW_CLICK_CLOTH_SUIT]: () => this.showSuits(),
    // Each such reply sets the outfit back to `startLook`, so changes that haven't been saved are
    // replaced.
    [CmdCode.ClothingInfo]: () => this.begin(),
    [CmdCode.ClothingCustomizeInfoList]: () => this.showPlans(),
    [CmdCode.ClothingChangeBmg]: () => {
      this.showBackground();
      this.refreshTypes();
    },
    // A new garment can change both the best outfit for the stage and the number of garments. The
    // number is only requested here, and `showNumbers` draws it when the rank arrives.
    [CmdCode.NewClothingBc]: () => {
      if (this.levelId) DressProxy.re.calcBest(this.levelId);
      RankProxy.re.send2203(CmdRankType.clothingCount);
    },
    // An empty reply gives a tip instead of opening a dialog without entries.
    [CmdCode.OtherPlayerClothingList]: (reply) => {
      if (reply.infos.length) ViewMgr.it.pushByName('DressSaveListDialog', [reply, this.modelClothes]);
      else UIHelper.showTips(Lang.y195);
    },
    [NotifyName.DRESS_SELECT_OTHER_PLAYER]: (clothes) => this.wear(clothes),
    ...drawsAt([CmdCode.RankInfo], () => this.showNumbers()),
    // `save` disables the button when a contest outfit is submitted. Without this step, the player
    // couldn't submit again after a network error.
    [MGNotifyName.NetError]: () => {
      this.view.btnSave.mouseEnabled = true;
    },
  };

  /** Shows the character and the buttons. Runs when the server has sent the worn outfit. */
  private begin() {
    const { view } = this;
    view.boxUI.visible = true;
    // Has to come before the character is requested, because the callback dresses it in whatever
    // `modelClothes` holds.
    this.setLook(this.startLook);
    DressHelper.putModelCallback(view.boxAvatar, (model: DressModelBox) => {
      // The character may be ready only after the player has left.
      if (this._isClose) return;
      this.model = model;
      this.dressModel();
      view.viewClothes.setClothesList(this.modelClothes);
    });
    GameUtil.setMouseHandlerList(view.listType, DressProxy.re.getTypeListAll(), DressClothTypeItem, null, this.levelId);
    // Stands outside the callback, so the score and the background don't have to wait for the
    // character.
    this.lookChanged();
  }

  private showPlans() {
    const { viewPlan, btnPlan } = this.view;
    const { plans } = this.rules;
    // A mode without saved outfits leaves both controls as they are. The others get either the bar
    // or the button, never both.
    if (!plans) return;
    viewPlan.visible = plans === 'bar';
    btnPlan.visible = plans === 'button';
    if (plans === 'bar') viewPlan.updateChooseIndex();
  }

  private showNumbers() {
    const { lbSj, lbPf, lbZl } = this.view;
    const rank = RankProxy.re.myRankVO(CmdRankType.clothingCount);
    // Until the rank is known, the label keeps its text.
    if (rank) lbSj.text = String(rank.getValue());
    lbPf.text = MathUtil.brief(DressProxy.re.getDressTotal());
    lbZl.text = MathUtil.brief(wardrobePower());
  }

  // ---- clothes that the character wears

  private setLook(clothes: Ids) {
    // Changes the array in place, because `viewClothes` shares it. With [504002, 505002] worn,
    // `setLook([506004])` removes two entries and inserts one. A caller that filters the current
    // outfit must pass the new array that `filter` returns.
    this.modelClothes.splice(0, this.modelClothes.length, ...clothes);
  }

  /** Replaces all clothes that the character wears. */
  private wear(clothes: Ids) {
    this.setLook(clothes);
    this.view.viewClothes.setClothesList(this.modelClothes);
    this.dressModel();
    this.lookChanged();
  }

  private wearPlan(plan: CmdClothingCustomizeInfo | undefined) {
    // A plan without an outfit counts as empty, so choosing it takes everything off.
    this.wear(plan?.look?.clothingRefId ?? []);
  }

  private dressModel(dressed: Callback | null = null) {
    DressHelper.setModelClothes(this.model, this.modelClothes, dressed);
  }

  /**
   * Handles three cases. A suit replaces the whole outfit, a single garment is toggled, and
   * several garments are combined with the worn ones by `withClothes`. An empty list changes
   * nothing, so it can't undress the character.
   */
  private choose(clothes: Ids, isSuit: boolean) {
    if (!clothes.length) return;
    if (isSuit) {
      this.setLook(clothes);
      this.dressModel();
    } else if (clothes.length === 1) {
      this.toggle(clothes[0]);
    } else {
      this.setLook(withClothes(this.modelClothes, clothes));
      // The list is updated only when the character has been dressed. By then the screen may be
      // closed, hence the check. The array is read at that moment, so it contains any later
      // changes too.
      this.dressModel(() => !this._isClose && this.view.viewClothes.setClothesList(this.modelClothes));
    }
    this.lookChanged();
  }

  private toggle(clothingRefId: number) {
    const { model, modelClothes } = this;
    // A garment that is already worn comes off: with [504002, 505002], choosing 504002 leaves
    // [505002]. The function ends here, so nothing is put on.
    if (modelClothes.includes(clothingRefId)) {
      this.setLook(modelClothes.filter((id) => id !== clothingRefId));
      if (model) DressHelper.takeOffClothes(model, clothingRefId);
      return;
    }
    // The data changes even if there is no character yet. The callback in `begin` dresses it in
    // the current outfit later.
    this.setLook(withClothes(modelClothes, [clothingRefId]));
    if (!model) return;
    const off = DressHelper.putOnClothes(model, clothingRefId);
    // `putOnClothes` returns the garments that it had to take off, and they must leave the data as
    // well. The local `modelClothes` is still the shared array, so it already contains the new
    // garment.
    this.setLook(modelClothes.filter((id) => !off.includes(id)));
  }

  /**
   * Has to follow every change of clothes, because the score, the marks in the list and the
   * background all depend on the outfit.
   */
  private lookChanged() {
    if (this.view.viewScore.visible) this.view.viewScore.setCurScore(this.modelClothes);
    this.view.viewClothes.refresh();
    this.showBackground();
  }

  private showBackground() {
    // The index of `boxAvatar` is read anew each time, because it shifts when children are added
    // or removed below it.
    this.setFemaleBg(this.modelClothes, this.view.getChildIndex(this.view.boxAvatar));
  }

  private onReset() {
    // In the other modes the selected slot stays selected, so in the wardrobe the next save still
    // goes there.
    if (this.rules.isContest) this.view.viewPlan.resetChooseIndex();
    this.wear([]);
  }

  /** Puts on the player's best clothes for this outfit contest. */
  private onAuto() {
    // Leaves out what is already worn. This matters when one garment remains: sent alone, a worn
    // garment would be taken off. If the best are A and B and the character wears A, only B is
    // sent.
    const best = DressProxy.re.getBestList().flatMap(({ refId }) => (this.modelClothes.includes(refId) ? [] : refId));
    if (!best.length) return;
    // The view's own reaction to this notification puts the clothes on. It calls `choose`, so the
    // score and the list are updated too.
    this.sendNotification(NotifyName.DRESS_PUT_ON_CLOTHES, best);
    this.sendNotification(NotifyName.DRESS_SUIT_ON_REFRESH, best);
  }

  // ---- saving and submitting

  private checkTipsDressed() {
    // `lackOf` gives the text of the tip, or nothing if the outfit is complete. Both saving and
    // leaving with a save depend on this check.
    const lack = lackOf(this.modelClothes);
    if (lack) UIHelper.showTips(lack);
    return !lack;
  }

  private onClickSave() {
    try {
      if (this.checkTipsDressed()) this.save();
    } catch (error) {
      bbLog.error(`DressMainView.onClickSave exception: ${error}`);
    }
  }

  /**
   * The fashion competition has its own request. The wardrobe stores the outfit in a slot first
   * and calls the handler only if that worked. The other modes call the handler directly.
   */
  private save() {
    const { mode, modelClothes } = this;
    if (mode === DressType.Fc) return this.enterCompetition();
    if (mode === DressType.Normal) {
      if (isSameLook(modelClothes, this.startLook)) UIHelper.showTips(Lang.languageDress.dressNoChange);
      else this.savePlan().then((isSaved) => isSaved && this.handIn());
      return undefined;
    }
    if (mode === DressType.Level) {
      // Prevents a second tap from submitting the outfit again. Only a network error enables the
      // button again.
      this.view.btnSave.mouseEnabled = false;
      // A copy, because `modelClothes` is changed in place when the player goes on dressing.
      Global.plotClothList = [...modelClothes];
    }
    return this.handIn();
  }

  /**
   * The handler gets a copy, so later changes on this screen don't reach the outfit it received.
   */
  private handIn() {
    runCallback(this.handler, [...this.modelClothes], this.from);
  }

  /**
   * Saves the outfit in the selected slot. The player's character then wears it. Returns false if no slot is selected.
   */
  private async savePlan() {
    const planIndex = this.view.viewPlan.getChooseIndex();
    // A negative index means that no slot is selected. Slot 0 is valid.
    if (planIndex < 0) {
      UIHelper.showTips(Lang.t32);
      return false;
    }
    // If the server refuses, the promise rejects here. The tip about success isn't shown, and the
    // steps that callers chained to a successful save don't run.
    await DressProxy.re.requestClothingSaveCustomizeInfo(planIndex, [...this.modelClothes]);
    UIHelper.showTips(Lang.p326);
    // The player may have left while the request was on its way.
    if (!this._isClose) this.view.viewPlan.updateChooseIndex();
    return true;
  }

  private enterCompetition() {
    const { modelClothes } = this;
    const entered = FashionCompetitionProxy.re.getFcDressClothes();
    // Copies the outfit when the request is sent. After a question, that is the moment of the
    // answer.
    const enter = () => FashionCompetitionProxy.re.sendCmdFashionCompetitionDressReqMsg([...modelClothes]);
    // Checks for an unchanged outfit first. A first entry is then sent directly, while replacing
    // an earlier entry needs the player's consent.
    if (isSameLook(modelClothes, entered)) UIHelper.showTips(Lang.languageDress.dressNoChange);
    else if (!entered.length) enter();
    else UIHelper.showConfirmView(Lang.fc13, enter, null, null, null, Lang.fc14, Lang.fc15);
  }

  /**
   * Leaves at once if nothing can be lost. A contest always asks before it is given up, and the
   * wardrobe asks only if the outfit has changed.
   */
  override onBtnClose(event?: PointerEvent) {
    const leave = () => super.onBtnClose(event);
    // The worn outfit hasn't loaded yet, so there is nothing to save or to lose.
    if (!this.view.boxUI.visible) return leave();
    if (this.rules.isContest) {
      UIHelper.showConfirmView(`${Lang.p329}？`, leave);
      return;
    }
    if (this.mode !== DressType.Normal || isSameLook(this.modelClothes, this.startLook)) return leave();
    const saveAndLeave = () => {
      // An incomplete outfit can't be saved, so the screen stays open and the tip says what is
      // missing.
      if (!this.checkTipsDressed()) return;
      // Unlike the save button, this path doesn't call the handler. It closes the screen only
      // after a successful save, and only if it is still open.
      this.savePlan().then((isSaved) => isSaved && !this._isClose && this.destroy());
    };
    // The first callback saves and leaves, the second leaves without saving. Swapping them would
    // lose the outfit of a player who chose to save.
    UIHelper.showConfirmView(`${Lang.p325}?`, saveAndLeave, leave, null, null, Lang.p327, Lang.p328);
  }

  // ---- preview without buttons

  private onPreview(event: PointerEvent) {
    event.stopPropagation();
    // A second tap must not start the animations and the zoom again while the preview is on.
    if (this.isPreviewing) return;
    this.isPreviewing = true;
    const { boxLeftTop, boxLeftBottom, boxBottom, boxRight, btnSave, boxUI, btnClose } = this.view;
    // Creates the animations only at the first preview, because they remember the panels' positions, and these still
    // change while the screen opens.
    this.slides ??= [
      ...[boxLeftTop, boxLeftBottom, boxBottom].map(DressUtil.leftEffect),
      DressUtil.topEffect(boxLeftBottom),
      DressUtil.rightEffect(boxRight),
      DressUtil.bottomEffect(btnSave),
    ];
    for (const slide of this.slides) slide.play();
    for (const part of [boxUI, btnClose]) DressUtil.hideUI(part);
    if (this.model) DressUtil.zoomIn(this.model);
  }

  /**
   * Undoes the steps of `onPreview`. The animations are kept and played again at the next preview.
   */
  private endPreview() {
    this.isPreviewing = false;
    for (const slide of this.slides ?? []) slide.back();
    for (const part of [this.view.boxUI, this.view.btnClose]) DressUtil.showUI(part);
    if (this.model) DressUtil.zoomOut(this.model);
  }

  /**
   * One tap undoes one thing: first the preview, then the search, and only then the open list of
   * clothes.
   */
  private onBackground() {
    if (this.isPreviewing) return this.endPreview();
    if (this.view.viewFilter.visible) return this.closeSearch();
    this.markSeen();
    this.offerClothes(false);
  }

  private markSeen() {
    const type = this.view.viewClothes.getCurSubType();
    // Without an open type there is nothing to mark. This is the case when the screen closes
    // without a list having been used.
    if (type) DressProxy.re.setSubTypeClothesChecked(type);
  }

  // ---- lists of clothes

  /**
   * If `isOffered` is true, makes room for a list of clothes: hides the wardrobe tabs and moves the character aside.
   * Otherwise, hides the list and brings the tabs and the character back.
   */
  private offerClothes(isOffered: boolean) {
    const { listType, viewClothes, boxAvatar } = this.view;
    listType.visible = !isOffered;
    // Only hiding happens here. To show a list, callers fill `viewClothes` first and then call
    // this method with true.
    if (!isOffered) viewClothes.hide();
    // Stops a move that is still running. Otherwise two animations would set `centerX` at once
    // when the player opens and closes a list quickly.
    Tween.clearAll(boxAvatar);
    Tween.to(boxAvatar, { centerX: isOffered ? ASIDE : 0 }, STEP_TIME);
  }

  private showType(tabId: number, stageId: number) {
    const clothes = DressProxy.re.getMyClothesByType(tabId);
    // If the player owns nothing of this type, the tabs stay and no empty list opens.
    if (!clothes.length) {
      UIHelper.showTips(Lang.languageDress.dressNoClothes);
      return;
    }
    this.view.viewClothes.showByType(tabId, clothes, stageId);
    this.offerClothes(true);
  }

  private showSuits() {
    // Ends a search before the suits are shown, so that its panel doesn't stay above a list that
    // no longer shows its result.
    this.closeSearch();
    const suits = DressProxy.re.getMySuit();
    if (!suits.length) {
      UIHelper.showTips(Lang.languageDress.dressNoClothes);
      return;
    }
    this.view.viewClothes.showBySuit(suits);
    this.offerClothes(true);
  }

  private onSearch({ target }: PointerEvent) {
    BeMgr.it.bindView('DressSearchView', BeTransVO.create(target));
    const clothes = DressUtil.getClothesRefById(
      DressProxy.re.getAllClothAttrInfo().map(({ clothingRefId }) => clothingRefId),
    );
    // `showFound` is passed on as a plain function, so it has to be bound to keep access to the
    // view. The search covers the player's own clothes and suits.
    DressUtil.openDressSearchView(this.showFound.bind(this), clothes, true, DressProxy.re.getMySuit());
  }

  /**
   * Receives the result of the search. `isSuits` tells which kind of rows `found` contains, and
   * the casts below rely on it.
   */
  private showFound(
    words: readonly string[],
    found: readonly (ClothingRef | ClothingSuitRef)[],
    isSuits: boolean,
    conditions: readonly SearchCondition[],
    styles: readonly ClothingStyleRef[],
    labels: readonly ClothingLabelRef[],
  ) {
    const { viewFilter, viewClothes } = this.view;
    viewFilter.setData(words, conditions, styles, labels, () => this.closeSearch());
    if (isSuits) viewClothes.showBySuit(found as ClothingSuitRef[]);
    else viewClothes.show(this.withWorn(found as ClothingRef[]));
    this.offerClothes(true);
  }

  /** Adds the worn garments whose type is in the search result, so that the player can still take them off. */
  private withWorn(found: readonly ClothingRef[]) {
    // Suppose the result contains only tops, and the character wears another top and a skirt. The
    // worn top is added at the end, but the skirt isn't, because no skirt was found.
    const types = new Set(found.map(({ typeRefId }) => typeRefId));
    // Garments without a row in the configuration are dropped by the empty array.
    const worn = this.modelClothes.flatMap((id) => ClothingRefMgr.it.getClothingRefById(id) ?? []);
    // `includes` compares the row objects themselves, so a worn garment that was found isn't
    // listed twice as long as both come from the same table.
    return [...found, ...worn.filter((row) => types.has(row.typeRefId) && !found.includes(row))];
  }

  private closeSearch() {
    this.view.viewFilter.hide();
    this.offerClothes(false);
  }

  // ---- buttons that open other screens

  private onWardrobe({ target }: PointerEvent) {
    this.closeSearch();
    // Ties the tapped button to the view by name before the view is opened on the next line.
    BeMgr.it.bindView('DressWardrobeView', BeTransVO.create(target));
    DressUtil.openDressWardrobeView();
  }

  private onSuits(event: PointerEvent) {
    this.closeSearch();
    GetWayMgr.it.pushMediatorOfId(eGetWay.Dress_Suit, DressMainView.NAME, event);
  }

  private onShop({ target }: PointerEvent) {
    this.closeSearch();
    BeMgr.it.bindCode(target, CmdCode.ShopInfo);
    ShopProxy.re.openShopViewById(eShopId.ClothesShop, DressMainView.NAME);
  }

  private onTips() {
    this.closeSearch();
    UIHelper.showSysDescView(this.mode === DressType.Level ? eSysType.level : eSysType.dress);
  }

  private onShare({ target }: PointerEvent) {
    // Only the outfit that the player has saved can be shared. After a change, a tip appears
    // instead.
    if (!isSameLook(this.modelClothes, DressProxy.re.getDressClothes())) {
      UIHelper.showTips(Lang.p1005);
      return;
    }
    // The shared picture gets the current background and a copy of the outfit.
    ViewMgr.it.pushFrom(target, 'DressShareView', [this.view.imgBG.skin, [...this.modelClothes]]);
  }

  private onPlans({ target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, 'DressPlanView', (plan: CmdClothingCustomizeInfo) => this.wearPlan(plan));
  }

  private onSavedLooks() {
    // Only sends the request. The reply in `reactions` opens the dialog, and an outfit chosen
    // there comes back through `DRESS_SELECT_OTHER_PLAYER`.
    DressProxy.re.sendOtherPlayerClothingList();
  }
}

/** Returns the power that clothes and suits add to the talents (staff members) in the battle team. */
function wardrobePower() {
  const all = DressSuitUtil.getAllProp();
  // Power for a single talent: each point of attack counts 4 and each point of health 0.4. With
  // 100 attack and 1000 health, that is 400 + 400 = 800.
  const each =
    4 * all.getAttrVOByType(eAttributeType.maxAtk).attrNum + 0.4 * all.getAttrVOByType(eAttributeType.maxHp).attrNum;
  // Every talent in the team gets the full bonus, so 800 with three talents in battle gives 2400.
  // With nobody in battle, the result is 0.
  return each * TalentProxy.re.getCarListByType(0).filter(({ onBattle }) => onBattle).length;
}
